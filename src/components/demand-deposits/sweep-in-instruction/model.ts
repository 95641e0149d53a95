import type { Answer } from "@/base-models/request";
import { type BatchResult, batchCalls } from "@/base-models/service/batch-calls";
import { baseService, fetchList } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { type Account, fetchDemandDeposits } from "@/records/accounts";
import { fetchDeposits } from "@/records/deposits";
import { nls } from "../sweep-in-instruction.texts";

/** A link between two accounts: if the beneficiary account runs short, money is taken from the provider. */
export interface SweepInInstruction {
  providerAccountId: Identifier;
  instructionNumber: string;
}

/** The differences between the layers. */
export interface SweepInRules {
  /** The task that the bank must allow for a current or savings account. */
  taskCode?: string;
  /** Links a provider to the account `accNum`. */
  link: (accNum: string, providerAccountId: Identifier) => Promise<Created>;
}

const { errorMessage, noAccountsMessage } = nls;

/**
 * The types of accounts that can provide money. `least` is how many of them the customer needs, `none` the message if there are fewer, and
 * `unlinked` the text if none is linked.
 */
export const kinds = {
  casa: {
    least: 2,
    none: errorMessage.noCasaAccountAvailable,
    unlinked: noAccountsMessage.noCasaAccountAvailable,
  },
  td: {
    least: 1,
    none: errorMessage.noTdAccountAvailable,
    unlinked: noAccountsMessage.noTdAccountAvailable,
  },
};
export type SweepInKind = keyof typeof kinds;

export const fetchProviders = (kind: SweepInKind, taskCode?: string): Promise<readonly Account[]> =>
  kind === "td" ? fetchDeposits(["CON", "ISL"], true) : fetchDemandDeposits({ taskCode: taskCode || undefined });

export const fetchSweepInInstructionslist = (accNum: string): Promise<SweepInInstruction[]> =>
  fetchList("sweepInInstructions", { url: "accounts/demandDeposit/{accNum}/sweepInInstructions" }, { accNum });

export const deleteSweepInInstructions = (accNum: string, instructionNo: string): Promise<Answer<{ externalReferenceId?: string }>> =>
  baseService.remove({ url: "accounts/demandDeposit/{accNum}/sweepInInstructions/{instructionNo}" }, { accNum, instructionNo });

export interface Created {
  status?: { referenceNumber?: string };
  /** The number of the link in the bank's host system. */
  externalReferenceId?: string;
}

/** Links providers to an account, all in one batch. The bank accepts or refuses each link separately. */
export const confirmSweepInInstructions = (
  { link }: SweepInRules,
  accNum: string,
  providers: readonly Account[],
): Promise<Answer<{ parts: BatchResult<Created>[] }>> =>
  batchCalls(() => providers.map(({ id }) => link(accNum, id)), { showsResults: true });
