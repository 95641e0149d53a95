import { Button } from "@mantine/core";
import { useDashboard } from "@/framework/component";
import type { DashboardContext } from "@/framework/dashboard-context";
import { nls } from "@/resources/nls/service-base";

/** Where a user sees what the bank has carried out: customers in their accounts, all others among their requests. */
const lookUp = ({ appData, loadComponent }: DashboardContext) =>
  appData.segment === "RETAIL" ? loadComponent("demand-deposit-transactions") : loadComponent("work-box-maker");

/** The way to find out whether something was done whose answer was lost. A visitor has none. */
export function LookUp() {
  const dashboard = useDashboard();
  return (
    dashboard.userData.userProfile && (
      <Button variant="subtle" size="compact-md" onClick={() => lookUp(dashboard)}>
        {nls.lookUp}
      </Button>
    )
  );
}
