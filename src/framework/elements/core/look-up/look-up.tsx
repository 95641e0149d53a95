import { Button } from "@mantine/core";
import { isAuthorised, useDashboard } from "@/framework/component";
import type { DashboardContext } from "@/framework/dashboard-context";
import type { ScreenName } from "@/framework/screen";
import { nls } from "@/resources/nls/service-base";

type Place = [screen: ScreenName, params?: object];

/**
 * The screens on which customers find the outcome of a request, by its address. They are for requests that don't appear in an account's
 * transactions, or not at once.
 */
const places: [deed: RegExp, ...Place][] = [
  [/ wallets\//, "wallet-activity"],
  [/ ebillPayments/, "payment-history"],
  [/ payments\/instructions/, "scheduled-payments"],
  [/investmentAccounts/, "order-status"],
  [/ goals$/, "list-goal"],
  [/chequeBook/, "cheque-book-request-tracking"],
  [/ registeredBillers/, "biller-list"],
  [/ sweepOrders/, "sweep-view-transaction"],
  [/ virtualPaymentAddresses/, "manage-vpa"],
  [/cards\/credit/, "card-details"],
  [/debitCards/i, "debit-card-list"],
  [/ servicerequest/, "service-request-list"],
  [/issuedCheques/, "cheque-status-inquiry", { stopped: true }],
];

/** Matches requests that appear in an account's transactions. Payees, requests for money and the like don't. */
const movesMoney = new RegExp(
  [
    "payments/(drafts|payouts|claims)|PATCH payments/fundRequests|transfer(?!SA|s/upi/(requests|splitBills)$)",
    "accounts/deposit|rdOpen|topup|arrearsadvpay|redemption|redeem|withdrawal",
    "loandeposit|repayment|refund|relieffund|insurance|LPG",
  ].join("|"),
  "i",
);

/**
 * Returns the screen on which the user can see whether the bank has carried out a request. For customers, it depends on the request; all
 * others have a list of their requests. Undefined if there is none.
 */
function placeOf({ appData }: DashboardContext, deed: string): Place | undefined {
  if (appData.segment !== "RETAIL") return ["work-box-maker"];
  const [, ...place] = places.find(([kind]) => kind.test(deed)) ?? [];
  return place.length ? (place as Place) : movesMoney.test(deed) ? ["demand-deposit-transactions"] : undefined;
}

async function lookUp({ loadNamed }: DashboardContext, [place, params]: Place): Promise<void> {
  // Credit cards have a list of this name, too.
  await loadNamed(place === "service-request-list" ? `demand-deposits/${place}` : place, params);
}

/** Shows a button that opens the screen with the outcome of a request whose response was lost. Visitors have no such screen. */
export default function LookUp({ deed }: { deed: string }) {
  const dashboard = useDashboard();
  const place = dashboard.userData.userProfile && placeOf(dashboard, deed);
  return (
    place &&
    isAuthorised(place[0]) && (
      <Button variant="subtle" size="compact-md" onClick={() => lookUp(dashboard, place)}>
        {nls.lookUp}
      </Button>
    )
  );
}
