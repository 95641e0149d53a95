import { rounded, sumOf } from "@/framework/base-models/money";
import { refuse } from "../../server/refusal";
import type { Amount } from "../../server/shape";
import { type Wanted, wantedOf } from "./loan-offers";
import { keepRecords, type Submission } from "./submissions";

interface Purchase extends Wanted {
  propertyDetails?: { purchasePrice?: Amount };
  vehicleDetails?: { purchasePrice?: Amount };
}

export interface FundingItem {
  fundingItemType: string;
  fundingItemDetailKeyDTO?: object;
  totalAmount: Amount;
  [entries: `${string}DTOs`]: object[];
}

/** What the bank charges for a loan: as a part of it, or as a fixed sum. */
const fees: Record<string, [code: string, share: number, sum: number][]> = {
  LOANS: [
    ["MortgRegistrationfee", 0.001, 0],
    ["MortgStampduty", 0.005, 0],
    ["MortgageSolicitorFees", 0, 15_000],
  ],
  AUTOMOBILE: [["Processing Fee", 0.01, 0]],
};

/** Beyond this part of a home's price, a loan is insured. */
const insuredFrom = 80;

/** How a purchase is paid for. There is none as long as the bank doesn't know what is bought. */
export function fundingTableOf(submission: Submission) {
  const { requestedAmount, propertyDetails, vehicleDetails } = wantedOf(submission) as Purchase;
  const price = propertyDetails?.purchasePrice ?? vehicleDetails?.purchasePrice;
  if (!requestedAmount || !price) return undefined;
  const { amount: loan, currency } = requestedAmount;
  const worth = (amount: number): Amount => ({ amount: rounded(amount, currency), currency });
  const sum = (...amounts: Amount[]): Amount =>
    worth(
      sumOf(
        amounts.map(({ amount }) => amount),
        currency,
      ),
    );
  const item = (fundingItemType: string, totalAmount: Amount, entries: Record<`${string}DTOs`, object[]> = {}): FundingItem => ({
    fundingItemType,
    fundingItemDetailKeyDTO: { fundingItemSerialNo: fundingItemType },
    totalAmount,
    ...entries,
  });
  const entry = (directionType: string, totalFeeType: string, totalFeeValue: Amount) => ({ directionType, totalFeeType, totalFeeValue });
  const isHome = !!propertyDetails;
  const ratio = Math.round((loan / price.amount) * 10_000) / 100;
  const legal = worth(isHome ? 12_000 : 0);
  const insurance = worth(isHome && ratio > insuredFrom ? loan / 100 : 0);
  const bankFees = fees[submission.productSubClass!]!.map(([code, share, fixed]) => entry("OUT", code, worth(loan * share + fixed)));
  const totalFees = sum(...bankFees.map(({ totalFeeValue }) => totalFeeValue));
  const totalOutlay = sum(price, legal, insurance, totalFees);
  const own = worth(totalOutlay.amount - loan);
  const { fundingItemDetailKeyDTO, ...bankFee } = item("BANK_FEE", totalFees, { bankFeeFundingItemDTOs: bankFees });
  return {
    productGroupSerialNo: Number(submission.productGroupSerialNumber),
    lvrValue: isHome ? ratio : null,
    totalCost: sum(price, legal),
    totalOutlay,
    fundingItemDetailDTOs: [
      item("CUSTOMER", own, { customerFundingItemDTOs: [entry("IN", "CONTRIBUTION", own)] }),
      ...(isHome ? [item("LEGAL", legal, { legalFundingItemDTOs: [entry("OUT", "LEGAL", legal)] })] : []),
      ...(insurance.amount ? [item("MORTGAGE_INSURANCE", insurance)] : []),
      item("FACILITY", requestedAmount, { facilityFundingItemDTOs: [entry("IN", "FACILITY", requestedAmount)] }),
      bankFee,
      item(isHome ? "PROPERTY_PURCHASE_COST" : "VEHICLE_COST", price, { purchaseFundingItemDTOs: [entry("OUT", "PURCHASE", price)] }),
    ],
    totalCapitalizedFee: worth(0),
  };
}

/** Takes over what was changed in it: the price, and how much is to be lent. */
export function keepFundingTable(submission: Submission, items: readonly Pick<FundingItem, "fundingItemType" | "totalAmount">[]): void {
  const wanted = wantedOf(submission) as Purchase;
  const amountOf = (type: string) => items.find(({ fundingItemType }) => fundingItemType === type)?.totalAmount;
  const details = wanted.propertyDetails ? "propertyDetails" : "vehicleDetails";
  const purchasePrice = amountOf(wanted.propertyDetails ? "PROPERTY_PURCHASE_COST" : "VEHICLE_COST");
  const requestedAmount = amountOf("FACILITY");
  if (!purchasePrice || !(purchasePrice.amount > 0)) refuse("PERN_FTB_0001", "What does the purchase cost?");
  if (!requestedAmount || !(requestedAmount.amount > 0)) refuse("PERN_FTB_0002", "What amount is applied for?");
  keepRecords(submission, "loanApplications", { ...wanted, requestedAmount, [details]: { ...wanted[details], purchasePrice } });
  if (fundingTableOf(submission)!.totalOutlay.amount < requestedAmount!.amount) {
    keepRecords(submission, "loanApplications", wanted);
    refuse("PERN_FTB_0003", "The loan can't be larger than what the purchase costs.");
  }
}
