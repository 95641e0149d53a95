import { Button } from "@mantine/core";
import { useDashboard } from "@/framework/component";
import type { DashboardContext } from "@/framework/dashboard-context";
import type { ScreenName } from "@/framework/screen";
import { nls } from "@/resources/nls/service-base";

/** What customers don't find among the entries of their accounts, or not at once. */
const places: [deed: RegExp, screen: ScreenName][] = [
  [/ wallets\//, "wallet-activity"],
  [/ ebillPayments/, "payment-history"],
  [/ payments\/instructions/, "scheduled-payments"],
  [/investmentAccounts/, "order-status"],
  [/cards\/credit/, "card-details"],
  [/debitCards/i, "debit-card-list"],
];

/** Where a user sees what the bank has carried out: customers where it belongs, all others among their requests. */
const lookUp = ({ appData, loadNamed }: DashboardContext, deed: string) =>
  loadNamed(
    appData.segment === "RETAIL" ? (places.find(([kind]) => kind.test(deed))?.[1] ?? "demand-deposit-transactions") : "work-box-maker",
  );

/** The way to find out whether something was done whose answer was lost. A visitor has none. */
export function LookUp({ deed }: { deed: string }) {
  const dashboard = useDashboard();
  return (
    dashboard.userData.userProfile && (
      <Button variant="subtle" size="compact-md" onClick={() => lookUp(dashboard, deed)}>
        {nls.lookUp}
      </Button>
    )
  );
}
