import { IconReceipt } from "@tabler/icons-react";
import { nls } from "@/components/creditcard/card-statement/texts";
import { Card } from "@/framework/elements/api/display/card";
import { registerComponent } from "@/framework/registry";
import { type ComponentParams, screen } from "@/framework/screen";

const { statements } = nls;

/** Leads to the accounts' statements. */
export default screen(
  ({ dashboard }: ComponentParams) => ({
    open() {
      registerComponent("account-activity", "accounts");
      dashboard.loadComponent("account-activity");
    },
  }),
  ({ open }) => <Card title={statements.card_title} linkText={statements.card_viewall} icon={<IconReceipt aria-hidden />} onClick={open} />,
);
