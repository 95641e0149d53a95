import { baseService, fetchRecord } from "@/framework/base-models/service-base";
import { fetchInvestmentAccounts } from "@/records/mutual-funds";
import type { Amount } from "@/records/values";
import type { SchemeSearch } from "../held-scheme-fields";
import type { PlacedPurchase } from "../purchase-mutual-fund-train/view-model";
import type { PlacedRedemption } from "../redeem-funds-global/view-model";
import type { PlacedSwitch } from "../switch-funds-global/order";

/** An order as the search tells it, with the account that it's of. */
export interface OrderLine {
  investmentAccount: string;
  txnRefId: string;
  instructionRefId: string;
  referenceNumber: string;
  date: string;
  schemeName: string;
  fundHouseCode: string;
  status: string;
  orderType: string;
  transactionTypeCode: string;
  amount: Amount;
  /** The customer may still change or delete it. */
  cancellationAllowed: boolean;
}

interface OrderSearch extends SchemeSearch {
  orderType: string;
  referenceNumber: string;
  fromDate: string;
  toDate: string;
}

/** The orders of one investment account or, before one is chosen, of all. */
export async function searchOrders({ investmentAccount, ...wanted }: OrderSearch): Promise<readonly OrderLine[]> {
  if (!investmentAccount) {
    const accounts = await fetchInvestmentAccounts();
    return (await Promise.all(accounts.map(({ accountId }) => searchOrders({ ...wanted, investmentAccount: accountId.value! })))).flat();
  }
  const { orderinstructiondtos }: { orderinstructiondtos?: Omit<OrderLine, "investmentAccount">[] } = await baseService.fetch(
    { url: "accounts/investmentAccounts/{investmentAccount}/instructions", query: wanted },
    { investmentAccount },
  );
  return (orderinstructiondtos ?? []).map((line) => ({ ...line, investmentAccount }));
}

/** An order in the record of its kind. */
export interface OrderInstruction {
  accountHoldingPurchaseDTO?: PlacedPurchase;
  accountHoldingRedeemDTO?: PlacedRedemption;
  switchResponseDTO?: PlacedSwitch;
}

export const fetchInstruction = ({ investmentAccount, instructionRefId }: OrderLine): Promise<OrderInstruction> =>
  fetchRecord(
    "orderInstructionDTO",
    { url: "accounts/investmentAccounts/{investmentAccount}/instructions/{instructionRefId}" },
    { investmentAccount, instructionRefId },
  );
