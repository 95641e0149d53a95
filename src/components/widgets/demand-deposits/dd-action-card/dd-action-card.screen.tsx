/*
 * Renders a card that leads to the forex calculator. Its view model is merely the card's texts.
 */
import { IconCurrencyDollar } from "@tabler/icons-react";
import { ScreenCard } from "@/framework/elements/api/links/screen-button";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

export default screen(
  () => nls.demandDeposit.calculator,
  ({ title }) => <ScreenCard title={title} icon={<IconCurrencyDollar aria-hidden />} to="forex-calculator" />,
);
