import { today } from "../../server/clock";
import { Refusal } from "../../server/refusal";

/** The bank wants to know where somebody has lived for the last two years. */
export function checkStay(since: string, previous = false): void {
  const [year, ...day] = today().split("-");
  const recent = since > [Number(year) - 2, ...day].join("-");
  const refuseDate = (errorCode: string, errorMessage: string) => {
    throw new Refusal(400, {
      code: "PERN_COM_0400",
      detail: errorMessage,
      type: "ERROR",
      validationError: [{ errorCode, errorMessage }],
    });
  };
  if (since > today()) refuseDate("PERN_OR_APCNT_CI_0001", "The date since when you live there can't be in the future.");
  if (recent && !previous) refuseDate("PERN_OR_APCNT_CI_0003", "Please give your previous address, too.");
}
