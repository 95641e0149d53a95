/*
 * Helps tests send requests through `baseService` and check what comes of them. Tests call
 * `callAnything` first, which signs in anew before each test; requests then go to the simulated
 * bank, whose recorded calls can be counted, until `answerWith` replaces the global `fetch`. The
 * cheque helpers share one default account, so that address and order agree.
 */
import { cheques } from "@sandbox/accounts/data/cheques";
import { beforeEach, vi } from "vitest";
import { configuration } from "@/base-models/constants/constants";
import { messages } from "@/base-models/messages";
import type { Answer, FailedCall } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { bank, signIn } from "./bank";
import { askAnything } from "./contract";

/** Prepares tests of how the service layer calls the bank: they may send any request. */
export function callAnything(): void {
  askAnything();
  beforeEach(() => {
    signIn("retail");
    configuration.currentEntity = "";
    vi.restoreAllMocks();
  });
}

/**
 * Compares the whole address and ignores the method: a read and a write of the same address count
 * as 2.
 */
export const count = (address: string): number => bank.calls.filter((call) => call.address === address).length;
export const messageTexts = (): string[] => messages.map(({ detail }) => detail);

/** Returns the error of a request that has to fail. */
export const failure = (call: Promise<unknown>): Promise<FailedCall> =>
  call.then(
    () => Promise.reject(new Error("The call did not fail.")),
    (failed) => failed,
  );

export const fetchPreferences = (): Promise<{ colour?: string }> => baseService.fetch({ url: "me/preferences" });
export const savePreferences = (colour: string): Promise<Answer> => baseService.update({ url: "me/preferences", body: { colour } });

export const address = (account: string): string => `accounts/demandDeposit/${account}/issuedCheques`;
export const savings = "100100004121";
/**
 * Takes the account's first cheque with status "N". If it has none, the destructuring throws, so
 * another `account` needs such a cheque in the sandbox data.
 */
export const stopOrder = (account = savings): string => {
  const { chequeNumber } = cheques.find(({ accountId, status }) => accountId.value === account && status === "N")!;
  return JSON.stringify({ chequeInstructionType: "STOP", startChequeNumber: chequeNumber, reason: "Lost" });
};
export const stopCheque = (error?: (failed: FailedCall) => void): Promise<Answer> =>
  baseService.patch({ url: address(savings), data: stopOrder(), error });

/** Gives every request this response, instead of the bank's. */
export const answerWith = (answer: () => Response | Promise<Response>) => {
  // Calls `answer` anew for each request, because a `Response` body can be read only once. If
  // `answer` throws, the request rejects, as when the network fails.
  const fetch = vi.fn<typeof globalThis.fetch>(async () => answer());
  vi.stubGlobal("fetch", fetch);
  baseService.props("nonceEnabled", false);
  return fetch;
};

/** The bank's response to a successful write. */
export const done = { status: { result: "SUCCESSFUL" } };
