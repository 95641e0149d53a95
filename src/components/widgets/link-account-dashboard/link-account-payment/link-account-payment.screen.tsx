import { IconArrowsExchange } from "@tabler/icons-react";
import { mayOpen } from "@/framework/component";
import { Card } from "@/framework/elements/api/display/card";
import { registerComponent } from "@/framework/registry";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "@/resources/nls/aggregate-register-payment";

export default screen(
  ({ dashboard }: ComponentParams) => {
    registerComponent("account-aggregation-payment", "account-aggregation");
    return {
      transfer() {
        dashboard.loadComponent("account-aggregation-payment", {}, this);
      },
    };
  },
  (vm) =>
    mayOpen("account-aggregation-payment") && (
      <Card
        title={nls.header.transferMoney}
        icon={<IconArrowsExchange aria-hidden />}
        linkText={nls.transfer}
        onClick={() => vm.transfer()}
      />
    ),
);
