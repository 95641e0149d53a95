/*
 * Sends a top-up to the bank in two ways that differ in the simulation parameter: simulate asks
 * for the deposit's revised values, and topUp carries the request out.
 */
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";

export interface TopUp {
  amount: Amount;
  sourceAccountId: Identifier;
  /** The deposit that gets the money. */
  account: Identifier;
  currentPrincipal: Amount;
  narration: string;
}

/** The deposit's values after the top-up. */
interface Revised {
  revisedPrincipal: Amount;
  revisedMaturityAmount: Amount;
  revisedInterestRate: number;
}

/**
 * Marked readOnly, unlike topUp, because with simulation=true the bank just calculates the revised
 * values.
 */
export const simulate = (topUp: TopUp): Promise<Revised> =>
  baseService.add(
    { url: "accounts/deposit/{accountId}/topUps?simulation=true", body: topUp, readOnly: true },
    { accountId: topUp.account.value },
  );

export const topUp = (request: TopUp): Promise<Answer> =>
  baseService.add({ url: "accounts/deposit/{accountId}/topUps?simulation=false", body: request }, { accountId: request.account.value });
