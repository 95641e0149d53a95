import { IconCurrencyDollar } from "@tabler/icons-react";
import { Card } from "@/framework/elements/api/display/card";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

export default screen(
  () => nls.demandDeposit.calculator,
  ({ title }, dashboard) => (
    <Card
      title={title}
      icon={<IconCurrencyDollar aria-hidden />}
      onClick={() => dashboard.loadComponent("forex-calculator", {}, dashboard)}
    />
  ),
);
