import { IconCurrencyDollar } from "@tabler/icons-react";
import { Card } from "@/framework/elements/api/display/card";
import { isOffered } from "@/framework/elements/api/links/offered";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

export default screen(
  () => nls.demandDeposit.calculator,
  ({ title }, dashboard) =>
    isOffered("forex-calculator") && (
      <Card
        title={title}
        icon={<IconCurrencyDollar aria-hidden />}
        onClick={() => dashboard.loadComponent("forex-calculator", {}, dashboard)}
      />
    ),
);
