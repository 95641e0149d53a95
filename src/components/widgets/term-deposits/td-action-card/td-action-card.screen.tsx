/*
 * Shows two cards, one for opening a deposit and one for a calculator. The second leads to
 * `open-fd-calculator` if the registry has it, and to `td-calculator` otherwise.
 */
import { IconCalculator, IconPigMoney } from "@tabler/icons-react";
import { CardGrid } from "@/framework/elements/api/display/card";
import { ScreenCard } from "@/framework/elements/api/links/screen-button";
import { findComponent } from "@/framework/registry";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

/**
 * Both objects are spread into the cards, so their keys must be names of card properties.
 */
const { open, calculator } = nls.termDeposit;

/** Links for opening a term deposit and for calculating its returns. */
export default screen(
  () => ({}),
  () => (
    <CardGrid>
      <ScreenCard {...open} icon={<IconPigMoney aria-hidden />} to="td-open" />
      <ScreenCard
        {...calculator}
        icon={<IconCalculator aria-hidden />}
        to={findComponent("open-fd-calculator") ? "open-fd-calculator" : "td-calculator"}
      />
    </CardGrid>
  ),
);
