/*
 * Works out how a home or vehicle purchase is paid for, and takes back the figures an applicant
 * edits. The table is never stored: fundingTableOf derives it at each call from the stored wishes
 * and the loan's fees. keepFundingTable therefore writes just the price and the loan amount, and
 * the other rows follow from them.
 */
import { rounded, sumOf } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import type { FundingItem as AppFundingItem } from "@/records/applications";
import { loanMonths } from "@/records/loan-term";
import { local } from "../../data/market";
import { refuse } from "../../server/refusal";
import { wholly } from "../../server/state";
import { keepWanted } from "./agreement";
import { feesOf } from "./loan-fees";
import { frequencies, type Wanted, wantedOf } from "./loan-offers";
import type { Submission } from "./submissions";

interface Purchase extends Wanted {
  propertyDetails?: { purchasePrice?: Amount };
}

export type Part = Pick<AppFundingItem, "fundingItemType" | "totalAmount">;

/**
 * Each kind of item keeps its entries under its own key ending in DTOs, e.g. legalFundingItemDTOs.
 */
interface FundingItem extends Part {
  fundingItemDetailKeyDTO?: object;
  [entries: `${string}DTOs`]: object[];
}

/** If a loan is higher than this percentage of a home's price, it's insured. */
const insuredFrom = 80;

/**
 * The type doubles as serial number, which stays unique because a table has at most one item of
 * each type.
 */
const item = (fundingItemType: string, totalAmount: Amount, entries: Record<`${string}DTOs`, object[]> = {}): FundingItem => ({
  fundingItemType,
  fundingItemDetailKeyDTO: { fundingItemSerialNo: fundingItemType },
  totalAmount,
  ...entries,
});

const entry = (directionType: "IN" | "OUT", totalFeeType: string, totalFeeValue: Amount) => ({
  directionType,
  totalFeeType,
  totalFeeValue,
});

/**
 * How a purchase is paid for. Until the price is known, this lists only the loan and its fees. Undefined if no amount has been requested
 * yet.
 */
export function fundingTableOf(submission: Submission) {
  const { requestedAmount, propertyDetails, vehicleDetails } = wantedOf(submission) as Purchase;
  if (!requestedAmount) return undefined;
  const { amount: loan, currency } = requestedAmount;
  const worth = (...amounts: number[]): Amount => ({ amount: rounded(sumOf(amounts, currency), currency), currency });
  const fees = feesOf(submission).map(({ code, description, amount }) => entry("OUT", code ?? description, amount));
  const totalFees = worth(...fees.map(({ totalFeeValue }) => totalFeeValue.amount));
  // The bank fee item goes out without its detail key, unlike the others.
  const { fundingItemDetailKeyDTO, ...bankFee } = item("BANK_FEE", totalFees, { bankFeeFundingItemDTOs: fees });
  const lent = [item("FACILITY", requestedAmount, { facilityFundingItemDTOs: [entry("IN", "FACILITY", requestedAmount)] }), bankFee];
  const price = propertyDetails?.purchasePrice ?? vehicleDetails?.purchasePrice;
  if (!price) return { fundingItemDetailDTOs: lent };
  // The loan as a percentage of the price, to two decimals: 4,250,000 of 5,000,000 gives 85.
  const ratio = Math.round((loan / price.amount) * 10_000) / 100;
  const legal = worth(propertyDetails ? local(12_000).amount : 0);
  // Insurance costs 1% of the loan, for homes only. At 85% a loan of 4,250,000 adds 42,500; at
  // exactly 80% nothing is added.
  const insurance = worth(propertyDetails && ratio > insuredFrom ? loan / 100 : 0);
  const totalOutlay = worth(price.amount, legal.amount, insurance.amount, totalFees.amount);
  // The applicant covers what the loan leaves open. With a price of 5,000,000, legal costs of
  // 12,000, insurance of 42,500 and fees of 10,000, the outlay is 5,064,500, so a loan of
  // 4,250,000 leaves 814,500.
  const own = worth(totalOutlay.amount, -loan);
  return {
    productGroupSerialNo: Number(submission.productGroupSerialNumber),
    lvrValue: propertyDetails ? ratio : null,
    totalCost: worth(price.amount, legal.amount),
    totalOutlay,
    fundingItemDetailDTOs: [
      item("CUSTOMER", own, { customerFundingItemDTOs: [entry("IN", "CONTRIBUTION", own)] }),
      ...(propertyDetails ? [item("LEGAL", legal, { legalFundingItemDTOs: [entry("OUT", "LEGAL", legal)] })] : []),
      ...(insurance.amount ? [item("MORTGAGE_INSURANCE", insurance)] : []),
      ...lent,
      item(propertyDetails ? "PROPERTY_PURCHASE_COST" : "VEHICLE_COST", price, {
        purchaseFundingItemDTOs: [entry("OUT", "PURCHASE", price)],
      }),
    ],
    totalCapitalizedFee: worth(0),
  };
}

/** Stores the price and the loan amount that the applicant has changed in the table. */
export function keepFundingTable(submission: Submission, items: readonly Part[]): void {
  const wanted = wantedOf(submission) as Purchase;
  // Other rows that are sent along are ignored, since they are derived again from these two
  // amounts.
  const amountOf = (type: string) => items.find(({ fundingItemType }) => fundingItemType === type)?.totalAmount;
  const details = wanted.propertyDetails ? "propertyDetails" : "vehicleDetails";
  const purchasePrice = amountOf(wanted.propertyDetails ? "PROPERTY_PURCHASE_COST" : "VEHICLE_COST");
  const requestedAmount = amountOf("FACILITY");
  if (!purchasePrice || !(purchasePrice.amount > 0)) refuse("PERN_FTB_0001", "What does the purchase cost?");
  if (!requestedAmount || !(requestedAmount.amount > 0)) refuse("PERN_FTB_0002", "How much would you like to borrow?");
  // The repayment frequencies on offer depend on the amount, so a frequency chosen earlier has to
  // be checked against the new one.
  const offered = frequencies(requestedAmount.amount, loanMonths(wanted.requestedTenure));
  if (wanted.frequency && !offered.some(({ code }) => code === wanted.frequency))
    refuse("PERN_REQ_0005", "This loan can't be repaid this way.");
  // The figures are stored before the last check because fundingTableOf reads them from the
  // submission. A refusal thus comes after the write, which is why both run inside wholly. The
  // loan is compared with the total outlay, including legal costs, insurance and fees; a loan
  // equal to it passes and leaves a contribution of 0.
  wholly(() => {
    keepWanted(submission, { ...wanted, requestedAmount, [details]: { ...wanted[details], purchasePrice } });
    if (fundingTableOf(submission)!.totalOutlay!.amount < requestedAmount.amount)
      refuse("PERN_FTB_0003", "The loan can't be larger than the purchase price.");
  });
}
