import { localCurrency, rounded } from "@/framework/base-models/money";
import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { Tenure } from "@/framework/elements/api/fields/tenure";
import type { Account } from "@/records/accounts";
import type { Amount, Identifier } from "@/records/values";

/** What the bank tells of a record beyond its own fields, by name. */
export interface Extended {
  dictionaryArray?: { nameValuePairDTOArray: { name?: string; genericName?: string; value: string }[] }[];
}

export const extension = ({ dictionaryArray }: Extended, wanted: string): string | undefined =>
  dictionaryArray?.[0]?.nameValuePairDTOArray.find(({ name, genericName }) => name === wanted || genericName === wanted)?.value;

/** A term or recurring deposit as the bank lists it. */
export interface Deposit extends Account, Extended {
  type: "TRD" | (string & {});
  depositNumber?: string;
  nomineeRegistered?: boolean;
  productDTO: NonNullable<Account["productDTO"]> & { name: string };
}

export interface DepositHolder {
  partyName: string;
  partyId: Identifier;
  relationship: string;
}

export interface DepositDetails extends Deposit {
  interestRate: number;
  maturityAmount: Amount;
  openingDate: string;
  tenure: Tenure;
  rollOverType: string;
  rollOverAmount?: Amount;
  parties?: DepositHolder[];
  currentBalance: Amount;
  /** Of a recurring deposit. */
  installmentDetails?: { installmentAmount: Amount; noOfPaidInstallments?: number; nextInstallmentDate?: string };
  charges?: Amount;
  topUpUnit?: Amount;
  maximumTopUp?: Amount;
  valueDate?: string;
  accruedInterest?: Amount;
  lastInterestAccrualDate?: string;
  certificateNumber?: string;
}

export interface DepositAnswer extends Extended {
  termDepositDetails: DepositDetails;
}

export const fetchDeposit = (accountId: string): Promise<DepositAnswer> =>
  baseService.fetch({ url: "accounts/deposit/{accountId}" }, { accountId });

export const fetchRecurringDeposit = (accountId: string): Promise<DepositAnswer> =>
  baseService.fetch({ url: "accounts/deposit/{accountId};module=RD" }, { accountId });

/** The rate steps of a product: from each length of time on a deposit bears the step's rate. */
export interface RateStep {
  years: number;
  months: number;
  days: number;
  rate: number;
}

export interface DepositProduct {
  productId: string;
  name: string;
  module: "CON" | "ISL" | "RD";
  tenureParameter: { minTenure: Tenure; maxTenure: Tenure };
  amountParameters: { currency: string; minAmount: { amount: number }; maxAmount: { amount: number } }[];
  tdinterestRate?: { slabs: { interestRateList: RateStep[] }[] };
}

interface Products {
  tdProductDTOList?: DepositProduct[];
}

export async function fetchRates(productId: string, module: string): Promise<readonly RateStep[]> {
  const answer: Products = await baseService.fetch(
    { url: "products/deposit/{productId}/interestRates", query: { accountModule: module } },
    { productId },
  );
  return answer.tdProductDTOList?.[0]?.tdinterestRate?.slabs[0]?.interestRateList ?? [];
}

const primary = ["JAF", "JOF"];

/** Who holds a deposit first, and who holds it with him. */
export function holdersOf(parties: readonly DepositHolder[] = []): { primary?: DepositHolder; others: DepositHolder[] } {
  return {
    primary: parties.findLast(({ relationship }) => primary.includes(relationship)),
    others: parties.filter(({ relationship }) => !primary.includes(relationship)),
  };
}

/** What is in a deposit, also where it secures a loan and isn't available. */
export const balanceOf = ({ currentPrincipalAmount, availableBalance }: Deposit) => currentPrincipalAmount ?? availableBalance;

/** What a deposit is worth in rupees, if the bank tells it or it is kept in rupees. */
export function rupeesOf(deposit: Deposit): number | undefined {
  const told = extension(deposit, "inrequivalent");
  const value = told ? Number(told) : deposit.currencyCode === localCurrency() ? balanceOf(deposit)?.amount : undefined;
  return value === undefined ? undefined : rounded(value);
}

export type Sent = Promise<Answer>;
