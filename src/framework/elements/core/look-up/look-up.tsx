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
  [/ goals$/, "list-goal"],
  [/cards\/credit/, "card-details"],
  [/debitCards/i, "debit-card-list"],
  [/ servicerequest/, "service-request-list"],
  [/issuedCheques/, "cheque-status-inquiry"],
];

/** What stands in the statement of an account. Payees, requests for money and the like don't. */
const movesMoney =
  / payments\/(transfers|payouts|claims)|transfer|topup|redemption|redeem|withdrawal|repayment|refund|relieffund|loandeposit|accounts\/deposit|insurance|LPG/i;

/** Where a user sees what the bank has carried out: customers where it belongs, all others among their requests. */
const placeOf = ({ appData }: DashboardContext, deed: string): ScreenName | undefined =>
  appData.segment === "RETAIL"
    ? (places.find(([kind]) => kind.test(deed))?.[1] ?? (movesMoney.test(deed) ? "demand-deposit-transactions" : undefined))
    : "work-box-maker";

async function lookUp({ loadNamed }: DashboardContext, place: ScreenName): Promise<void> {
  // Credit cards have one of their own.
  if (place === "service-request-list") (await import("@/framework/registry")).registerComponent(place, "demand-deposits");
  await loadNamed(place);
}

/** The way to find out whether something was done whose answer was lost. A visitor has none. */
export function LookUp({ deed }: { deed: string }) {
  const dashboard = useDashboard();
  const place = dashboard.userData.userProfile && placeOf(dashboard, deed);
  return (
    place && (
      <Button variant="subtle" size="compact-md" onClick={() => lookUp(dashboard, place)}>
        {nls.lookUp}
      </Button>
    )
  );
}
