import { IconCalculator, IconPigMoney } from "@tabler/icons-react";
import { mayOpen } from "@/framework/component";
import { Card, CardGrid } from "@/framework/elements/api/display/card";
import { findComponent } from "@/framework/registry";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

const { open, calculator } = nls.termDeposit;

/** What can be done without having a deposit. */
export default screen(
  () => ({}),
  (_, dashboard) => (
    <CardGrid>
      {mayOpen("td-open") && <Card {...open} icon={<IconPigMoney aria-hidden />} onClick={() => dashboard.loadComponent("td-open")} />}
      <Card
        {...calculator}
        icon={<IconCalculator aria-hidden />}
        onClick={() => dashboard.loadNamed(findComponent("open-fd-calculator") ? "open-fd-calculator" : "td-calculator")}
      />
    </CardGrid>
  ),
);
