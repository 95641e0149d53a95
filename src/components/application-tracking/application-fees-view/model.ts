import { totalsOf } from "@/base-models/money";
import { fetchList } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { feeName } from "@/components/origination/funding-table/texts";
import { fetchFundingTable } from "@/records/applications";
import type { Tracked } from "../tracked";

interface Fees {
  fees: readonly { type: string; amount: Amount }[];
  /** One total for each currency. */
  totals?: readonly Amount[];
}

interface Fee {
  /** The purpose of the fee. */
  description?: string;
  collectionType?: string;
  amount: Amount;
}

async function fetchOwnFees({ submissionId, applicationId }: Tracked): Promise<Fees> {
  const fees: Fee[] = await fetchList(
    "fees",
    { url: "submissions/{submissionId}/applications/{applicationId}/fees" },
    { submissionId, applicationId },
  );
  return {
    fees: fees.map(({ description, collectionType = "", amount }) => ({ type: description ?? collectionType, amount })),
    totals: totalsOf(fees.map(({ amount }) => amount)),
  };
}

/** Reads the bank's fees from the funding table. The bank's own total is shown, even if it differs from the sum of the fees. */
async function fetchBankFees({ submissionId }: Tracked): Promise<Fees> {
  const table = await fetchFundingTable(submissionId);
  const item = table?.fundingItemDetailDTOs?.find(({ fundingItemType }) => fundingItemType === "BANK_FEE");
  if (!item) return { fees: [], totals: [] };
  const { bankFeeFundingItemDTOs: fees = [], totalAmount } = item;
  return {
    fees: fees.map(({ totalFeeType, totalFeeValue }) => ({ type: feeName(totalFeeType), amount: totalFeeValue })),
    totals: [totalAmount],
  };
}

export const fetchFees = (tracked: Tracked): Promise<Fees> =>
  tracked.settings.fees === "funding" ? fetchBankFees(tracked) : fetchOwnFees(tracked);
