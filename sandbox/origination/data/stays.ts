import { today } from "../../server/clock";
import { Refusal } from "../../server/refusal";

/** What is wrong with one entry, by a code of its own. */
export function refuseEntry(errorCode: string, errorMessage: string): never {
  throw new Refusal(400, { code: "PERN_COM_0400", detail: errorMessage, type: "ERROR", validationError: [{ errorCode, errorMessage }] });
}

export function yearsAgo(count: number): string {
  const [year, ...day] = today().split("-");
  return [Number(year) - count, ...day].join("-");
}

/** The bank wants to know where somebody has lived for the last two years. */
export function checkStay(since: string, previous = false): void {
  const recent = since > yearsAgo(2);
  if (since > today()) refuseEntry("PERN_OR_APCNT_CI_0001", "The date since when you live there can't be in the future.");
  if (recent && !previous) refuseEntry("PERN_OR_APCNT_CI_0003", "Please give your previous address, too.");
}
