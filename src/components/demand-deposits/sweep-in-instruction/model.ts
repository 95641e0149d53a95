import type { Answer } from "@/base-models/request";
import { type BatchResult, batchCalls } from "@/base-models/service/batch-calls";
import { baseService, fetchList } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { type Account, fetchDemandDeposits } from "@/records/accounts";
import { fetchDeposits } from "@/records/deposits";
import { nls } from "../sweep-in-instruction.texts";

/** A link between two accounts: what the beneficiary account lacks is taken from the provider. */
export interface SweepInInstruction {
  providerAccountId: Identifier;
  instructionNumber: string;
}

/** Where the layers differ. */
export interface SweepInRules {
  /** What the bank must allow a current or savings account for. */
  taskCode?: string;
  /** Links the account that provides to the beneficiary's. */
  link: (accNum: string, providerAccountId: Identifier) => Promise<Created>;
}

const { errorMessage, noAccountsMessage } = nls;

/** The accounts that can provide: how many of a kind a customer needs at least, and what is said without them. */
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
  /** The host's own number of this link. */
  externalReferenceId?: string;
}

/** Links the providers to an account at once. The bank takes each link for itself. */
export const confirmSweepInInstructions = (
  { link }: SweepInRules,
  accNum: string,
  providers: readonly Account[],
): Promise<Answer<{ parts: BatchResult<Created>[] }>> =>
  batchCalls(() => providers.map(({ id }) => link(accNum, id)), { showsResults: true });
