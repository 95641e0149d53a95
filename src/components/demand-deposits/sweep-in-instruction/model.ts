import { nls } from "@/components/demand-deposits/sweep-in-instruction.texts";
import type { Answer } from "@/framework/base-models/request";
import { baseService, fetchList } from "@/framework/base-models/service-base";
import type { Account } from "@/records/accounts";
import type { Identifier } from "@/records/values";

/** A link between two accounts: what the beneficiary account lacks is taken from the provider. */
export interface SweepInInstruction {
  providerAccountId: Identifier;
  instructionNumber: string;
}

/** Where the layers differ. */
export interface SweepInRules {
  /** What the bank must allow a current or savings account for. */
  taskCode?: string;
  version?: string;
  /** Where a new link is sent, below the beneficiary account. */
  resource: string;
}

const { errorMessage, noAccountsMessage } = nls;

/** The accounts that can provide: how many of a kind a customer needs at least, and what is said without them. */
export const kinds = {
  casa: {
    list: "demandDeposit",
    modules: undefined,
    least: 2,
    none: errorMessage.noCasaAccountAvailable,
    unlinked: noAccountsMessage.noCasaAccountAvailable,
  },
  td: {
    list: "deposit",
    modules: { noDepositNumber: true, module: ["CON", "ISL"] },
    least: 1,
    none: errorMessage.noTdAccountAvailable,
    unlinked: noAccountsMessage.noTdAccountAvailable,
  },
};
export type SweepInKind = keyof typeof kinds;

export async function fetchProviders(kind: SweepInKind, taskCode?: string): Promise<Account[]> {
  const { list, modules } = kinds[kind];
  const query = modules ?? { taskCode: taskCode || undefined };
  const answer: { accounts?: Account[] } = await baseService.fetch({ url: `accounts/${list}`, query });
  return answer.accounts ?? [];
}

export const fetchSweepInInstructionslist = (accNum: string): Promise<SweepInInstruction[]> =>
  fetchList("sweepInInstructions", { url: "accounts/demandDeposit/{accNum}/sweepInInstructions" }, { accNum });

export const deleteSweepInInstructions = (accNum: string, instructionNo: string): Promise<Answer<{ externalReferenceId?: string }>> =>
  baseService.remove({ url: "accounts/demandDeposit/{accNum}/sweepInInstructions/{instructionNo}" }, { accNum, instructionNo });

export interface Created {
  status?: { referenceNumber?: string };
  message?: { detail?: string };
  /** The host's own number of this link. */
  externalReferenceId?: string;
}

/** Links the providers to an account at once. Each link has an answer of its own, in the order of the providers. */
export async function confirmSweepInInstructions({ resource, version }: SweepInRules, accNum: string, providers: readonly Account[]) {
  const { batchDetailResponseDTOList } = await baseService.batch<Created>(
    { url: "batch", version, tellsParts: true },
    {},
    {
      batchDetailRequestList: providers.map(({ id }, at) => ({
        methodType: "POST",
        headers: { "Content-Id": at + 1, "Content-Type": "application/json" },
        uri: { value: `/accounts/demandDeposit/{accNum}/${resource}`, params: { accNum } },
        payload: JSON.stringify({ providerAccountId: id }),
      })),
    },
  );
  return batchDetailResponseDTOList;
}
