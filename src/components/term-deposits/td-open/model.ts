import { forConfirmation } from "@/base-models/calls/unless-late";
import { emptyToNull } from "@/base-models/left-out";
import { rounded } from "@/base-models/money";
import type { Answer, CallOptions } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Amount, Identifier, Tenure } from "@/base-models/values";
import { hasNominee } from "@/components/nominee/model";
import { type DepositProduct, type MaturityRequest, onlyReckon, type PlannedDeposit } from "@/records/deposits";
import type { Nominee } from "@/records/nominees";

/** A new deposit as it is sent. */
export interface NewDeposit extends Partial<MaturityRequest> {
  productDTO: { productId: string; name: string };
  module: DepositProduct["module"];
  principalAmount: Amount;
  /** The length of the term. Either this or the maturity date is sent. */
  tenure?: Tenure;
  maturityDate?: string;
  interestRate?: number;
  maturityAmount?: Amount;
  payInInstruction?: { accountId: Identifier }[];
  nomineeDTO?: Nominee | null;
  /** When the interest is paid. Only sent if the bank is just to calculate a deposit. */
  interestPayPlan?: "MATURITY" | "QUARTERLY";
  /** Additional fields. They contain the branch that is to keep the deposit. */
  dictionaryArray?: { nameValuePairDTOArray: { genericName: string; value: string }[] }[];
}

interface OpenAnswer extends Answer {
  termDepositDetails?: PlannedDeposit;
}

// This only calculates the interest rate and the maturity amount. No deposit is opened.
export async function calculateMaturityAmount(
  { payoutInstructions: _, ...deposit }: NewDeposit,
  how?: CallOptions,
): Promise<PlannedDeposit> {
  const answer: { termDepositDetails: PlannedDeposit } = await baseService.add({
    url: "accounts/deposit",
    headers: onlyReckon,
    readOnly: true,
    ...how,
    body: deposit,
  });
  return answer.termDepositDetails;
}

/** Opens a deposit. The bank may open it without the nominee, and its response doesn't say so. */
export async function openDeposit(deposit: NewDeposit): Promise<OpenAnswer & { hasNominee?: boolean }> {
  const answer: OpenAnswer = await baseService.add({ url: "accounts/deposit", dedupeKey: [], body: emptyToNull(deposit) });
  const id = answer.termDepositDetails?.id;
  return id && deposit.nomineeDTO ? Object.assign(answer, { hasNominee: await forConfirmation(() => hasNominee(id.value)) }) : answer;
}

/** Returns the price of an amount in another currency. Undefined if both currencies are the same, or the bank returns no rate. */
export async function costOf({ amount, currency }: Amount, from: string): Promise<Amount | undefined> {
  const rate = from === currency ? undefined : await fetchExchangeRate(from, currency);
  return rate ? { amount: rounded(rate * amount, from), currency: from } : undefined;
}

/** Reads the price of one unit of a currency in another currency. */
export async function fetchExchangeRate(sell: string, buy: string): Promise<number | undefined> {
  const data = { sellCurrency: { currency: sell, amount: null }, buyCurrency: { currency: buy, amount: 1 } };
  const answer: { sellingCurrency?: { amount: number } } = await baseService.add({
    url: "calculators/foreignExchange",
    readOnly: true,
    body: data,
  });
  return answer.sellingCurrency?.amount;
}
