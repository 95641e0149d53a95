import { unlessLate } from "@/base-models/calls/unless-late";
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
  /** One of the two says how long it runs. */
  tenure?: Tenure;
  maturityDate?: string;
  interestRate?: number;
  maturityAmount?: Amount;
  payInInstruction?: { accountId: Identifier }[];
  nomineeDTO?: Nominee | null;
  /** Whether it keeps its interest or pays it out, for whoever only reckons. */
  interestPayPlan?: "MATURITY" | "QUARTERLY";
  /** The branch that keeps it. */
  dictionaryArray?: { nameValuePairDTOArray: { genericName: string; value: string }[] }[];
}

interface OpenAnswer extends Answer {
  termDepositDetails?: PlannedDeposit;
}

/** With "X-Validate-Only": the rate and the amount at maturity that the bank would give; nothing is opened. */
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

/** Opens a deposit. The bank may have opened it without its nominee, and doesn't say so then. */
export async function openDeposit(deposit: NewDeposit): Promise<OpenAnswer & { hasNominee?: boolean }> {
  const answer: OpenAnswer = await baseService.add({ url: "accounts/deposit", dedupeKey: [], body: emptyToNull(deposit) });
  const id = answer.termDepositDetails?.id;
  return id && deposit.nomineeDTO ? Object.assign(answer, { hasNominee: await unlessLate(() => hasNominee(id.value)) }) : answer;
}

/** What an amount costs in another currency, if that isn't its own. */
export async function costOf({ amount, currency }: Amount, from: string): Promise<Amount | undefined> {
  const rate = from === currency ? undefined : await fetchExchangeRate(from, currency);
  return rate ? { amount: rounded(rate * amount, from), currency: from } : undefined;
}

/** What one unit of a currency costs in another. */
export async function fetchExchangeRate(sell: string, buy: string): Promise<number | undefined> {
  const data = { sellCurrency: { currency: sell, amount: null }, buyCurrency: { currency: buy, amount: 1 } };
  const answer: { sellingCurrency?: { amount: number } } = await baseService.add({
    url: "calculators/foreignExchange",
    readOnly: true,
    body: data,
  });
  return answer.sellingCurrency?.amount;
}
