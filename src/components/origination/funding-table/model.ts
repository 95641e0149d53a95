import { runInAction } from "mobx";
import type { Enumerated } from "@/base-models/calls/enumeration";
import { baseService } from "@/base-models/service-base";
import { type FundingItem, type FundingTable, fetchFundingTable } from "@/records/applications";
import { addRequirements, fetchRequirements } from "../application";
import { fetchFrequencies } from "../requirements/model";
import type { StepContext } from "../step";

export interface Funding {
  table: FundingTable | null;
  /** True if the applicant agrees to their own contribution. Otherwise, they change the price or the loan. */
  isAccepted: boolean;
  /** The entered price. `loan` is the entered amount of the loan. */
  price: number | null;
  loan: number | null;
  /** Repayment frequencies to choose from, if the previous one isn't available for the new loan amount. Otherwise null. */
  frequencies: readonly Enumerated[] | null;
  frequency: string;
}

const itemOf = ({ fundingItemDetailDTOs }: FundingTable, ...types: string[]): FundingItem | undefined =>
  fundingItemDetailDTOs.find(({ fundingItemType }) => types.includes(fundingItemType));

const purchases = ["PROPERTY_PURCHASE_COST", "VEHICLE_COST"];

/** Returns the table's figures by name, as the bank returns them in any order. */
export const figuresOf = (table: FundingTable) => {
  const purchase = itemOf(table, ...purchases);
  const fees = itemOf(table, "BANK_FEE");
  const customer = itemOf(table, "CUSTOMER");
  return {
    isProperty: purchase?.fundingItemType === purchases[0],
    price: purchase?.totalAmount,
    legal: itemOf(table, "LEGAL")?.totalAmount,
    insurance: itemOf(table, "MORTGAGE_INSURANCE")?.totalAmount,
    fees: fees?.bankFeeFundingItemDTOs ?? [],
    totalFees: fees?.totalAmount,
    total: table.totalOutlay,
    loan: itemOf(table, "FACILITY")?.totalAmount,
    contribution: customer?.customerFundingItemDTOs?.[0]?.totalFeeValue ?? customer?.totalAmount,
    ratio: table.lvrValue,
  };
};

/** True if the loan is larger than the total cost of the purchase. */
export const isTooMuch = (table: FundingTable): boolean => (figuresOf(table).contribution?.amount ?? 0) < 0;

const unchanged = { isAccepted: true, frequencies: null, frequency: "" };

export const newFunding = (): Funding => ({ table: null, ...unchanged, price: null, loan: null });

export async function fetchFunding({ submissionId }: StepContext): Promise<Funding> {
  const table = await fetchFundingTable(submissionId);
  if (!table?.totalOutlay) return newFunding(); // until the purchase is known, the bank only has the loan and its fees
  const { price, loan } = figuresOf(table);
  return { table, ...unchanged, price: price?.amount ?? null, loan: loan?.amount ?? null };
}

const keep = (fundingTableDetailDTO: FundingTable, { submissionId }: StepContext): Promise<unknown> =>
  baseService.update({ url: "submissions/{submissionId}/fundingTable", body: { fundingTableDetailDTO } }, { submissionId });

export async function saveFunding({ table, frequencies, frequency }: Funding, about: StepContext): Promise<void> {
  if (frequencies) await addRequirements(about.application, { frequency });
  if (table) await keep(table, about);
}

/** Returns the table with the entered price and loan. The applicant's contribution is 0 until the bank has recalculated it. */
const editedOf = (table: FundingTable, price: number, loan: number): FundingTable => ({
  ...table,
  fundingItemDetailDTOs: table.fundingItemDetailDTOs.map((item) => {
    const changed = purchases.includes(item.fundingItemType) ? price : item.fundingItemType === "FACILITY" ? loan : undefined;
    if (changed !== undefined) return { ...item, totalAmount: { ...item.totalAmount, amount: changed } };
    if (item.fundingItemType !== "CUSTOMER" || !item.customerFundingItemDTOs) return item;
    const [first, ...others] = item.customerFundingItemDTOs;
    return {
      ...item,
      customerFundingItemDTOs: first ? [{ ...first, totalFeeValue: { ...first.totalFeeValue, amount: 0 } }, ...others] : [],
    };
  }),
});

/**
 * Checks whether the loan can still be repaid as often as the applicant wanted. Returns the change to the requirements and, if another
 * frequency has to be chosen, those available.
 */
async function frequencyFor(funding: Funding, { application, submissionId }: StepContext) {
  const { frequency, requestedTenure } = application.requirements!;
  if (!frequency && !funding.frequencies) return { change: {} }; // this loan is applied for without one
  const available = await fetchFrequencies(submissionId, funding.loan!, requestedTenure ?? { years: 0, months: 0 });
  const wanted = frequency || funding.frequency;
  return available.some(({ code }) => code === wanted)
    ? { change: { frequency: wanted } }
    : { change: { frequency: undefined }, available };
}

/** Changes price and loan amount at the bank, which calculates the other figures. The application then has the new values, too. */
export async function reckon(funding: Funding, about: StepContext): Promise<void> {
  const { application } = about;
  const [price, loan] = [funding.price!, funding.loan!];
  const { change, available } = await frequencyFor(funding, about);
  // The bank checks the requirements before it takes the table, and refuses the table if the loan can't be repaid at their frequency.
  await addRequirements(application, change);
  await keep(editedOf(funding.table!, price, loan), about);
  const [calculated, stored] = await Promise.all([fetchFunding(about), fetchRequirements(about.submissionId)]);
  runInAction(() => {
    Object.assign(funding, calculated, available && { frequencies: available });
    Object.assign(application, { requirements: { ...application.requirements, ...stored }, revised: [price, loan] });
  });
  about.onPartSaved?.();
  // Some loans also have the price among their requirements, where the table doesn't change it.
  const { purchasePrice } = application.requirements!;
  if (purchasePrice?.amount && purchasePrice.amount !== price)
    await addRequirements(application, { purchasePrice: { ...purchasePrice, amount: price } });
}
