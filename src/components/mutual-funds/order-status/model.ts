import { fetchList, fetchRecord } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { fetchFundHoldings, fetchInvestmentAccounts } from "@/records/mutual-funds";
import type { SchemeSearch } from "../held-scheme-fields";
import type { PlacedPurchase } from "../purchase-mutual-fund-train/view-model";
import type { PlacedRedemption, RedemptionToChange } from "../redeem-funds-global/view-model";
import type { PlacedSwitch } from "../switch-funds-global/order";

/** An order, as returned by the search, with its investment account. */
export interface OrderLine {
  investmentAccount: string;
  txnRefId: string;
  instructionRefId: string;
  referenceNumber: string;
  date: string;
  schemeName: string;
  fundHouseCode: string;
  status: string;
  /** The reason why the order, or its latest instalment, wasn't carried out. */
  failureReason?: string;
  orderType: string;
  transactionTypeCode: "PURCHASE" | "REDEEM" | "SWITCH" | (string & {});
  amount: Amount;
  /** True if the customer can still change or delete the order. */
  cancellationAllowed: boolean;
}

interface OrderSearch extends SchemeSearch {
  orderType: "PURCHASE" | "REDEEM" | "SWITCH" | "";
  referenceNumber: string;
  fromDate: string;
  toDate: string;
}

/** Finds the orders of one investment account or, if none is chosen, of all. */
export async function searchOrders({ investmentAccount, ...wanted }: OrderSearch): Promise<readonly OrderLine[]> {
  if (!investmentAccount) {
    const accounts = await fetchInvestmentAccounts();
    return (await Promise.all(accounts.map(({ accountId }) => searchOrders({ ...wanted, investmentAccount: accountId.value! })))).flat();
  }
  const lines: Omit<OrderLine, "investmentAccount">[] = await fetchList(
    "orderinstructiondtos",
    { url: "accounts/investmentAccounts/{investmentAccount}/instructions", query: wanted },
    { investmentAccount },
  );
  return lines.map((line) => ({ ...line, investmentAccount }));
}

/** An order, in the member for its kind. */
interface ToldInstruction {
  accountHoldingPurchaseDTO?: PlacedPurchase;
  accountHoldingRedeemDTO?: PlacedRedemption;
  switchResponseDTO?: PlacedSwitch;
}

export interface OrderInstruction extends ToldInstruction {
  accountHoldingRedeemDTO?: RedemptionToChange;
}

export async function fetchInstruction(line: OrderLine): Promise<OrderInstruction> {
  const { investmentAccount, instructionRefId, fundHouseCode, schemeName } = line;
  const instruction: ToldInstruction = await fetchRecord(
    "orderInstructionDTO",
    { url: "accounts/investmentAccounts/{investmentAccount}/instructions/{instructionRefId}" },
    { investmentAccount, instructionRefId },
  );
  const { accountHoldingRedeemDTO: redemption } = instruction;
  if (!redemption || redemption.accountHoldingId) return instruction;
  const held = await fetchFundHoldings(investmentAccount);
  // The bank doesn't return the order's folio, so any holding of the same scheme is used.
  const ofScheme = held.filter((holding) => holding.fundHouseCode === fundHouseCode && holding.scheme.schemeName === schemeName);
  const [{ accountHoldingId } = { accountHoldingId: "" }] = ofScheme;
  return { accountHoldingRedeemDTO: { ...redemption, accountHoldingId, folioUntold: ofScheme.length > 1 } };
}
