import { today } from "../../server/clock";
import { Refusal } from "../../server/refusal";

/** Refuses a request because of one entry, which gets an error code of its own. */
export function refuseEntry(errorCode: string, errorMessage: string): never {
  throw new Refusal(400, { code: "PERN_COM_0400", detail: errorMessage, type: "ERROR", validationError: [{ errorCode, errorMessage }] });
}

export function yearsAgo(count: number): string {
  const [year, ...day] = today().split("-");
  return [Number(year) - count, ...day].join("-");
}

/**
 * The bank wants to know where applicants have lived for the last two years: after a more recent move, they have to enter their previous
 * address.
 */
export function checkStay(since: string, previous = false): void {
  const recent = since > yearsAgo(2);
  if (since > today()) refuseEntry("PERN_OR_APCNT_CI_0001", "The date you moved there can't be in the future.");
  if (recent && !previous) refuseEntry("PERN_OR_APCNT_CI_0003", "Please enter your previous address, too.");
}
