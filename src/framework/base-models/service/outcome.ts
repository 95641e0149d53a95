import type { ServerMessage } from "@/framework/base-models/request";

/** What became of a call: whether the bank did what it asks for. */
export type Outcome = "made" | "refused" | "unknown";

/** An answer's own words for its outcome. Hosts behind the bank's server have theirs. */
interface Told {
  status?: { result?: string; message?: ServerMessage };
  message?: ServerMessage;
  paramForRU?: string;
  refLinks?: { rel: string }[];
}

/** Reads how a call ended. Nothing but this decides whether something was done: a status of 200 only says that there is an answer. */
export function outcomeOf(status: number, record: object = {}): Outcome {
  if (status === 204 || (status >= 400 && status < 500 && status !== 408)) return "refused";
  // Who fails half-way may have done it, whatever reason is given.
  if (status < 200 || status >= 300) return "unknown";
  const { status: told, message, paramForRU, refLinks, ...rest } = record as Told;
  if (paramForRU?.includes("ERROR") || refLinks?.[0]?.rel === "FAILURE") return "refused";
  if (told?.result) return /^success/i.test(told.result) ? "made" : /^(fail|error|reject)/i.test(told.result) ? "refused" : "unknown";
  if (isError(told?.message) || (isError(message) && saysNothing(rest))) return "refused";
  return saysNothing(record) ? "unknown" : "made";
}

const isError = (message?: ServerMessage) => message?.type?.toUpperCase() === "ERROR";

const saysNothing = (value: unknown): boolean =>
  value == null ||
  value === "" ||
  typeof value === "function" ||
  (typeof value === "object" && !Array.isArray(value) && Object.values(value).every(saysNothing));
