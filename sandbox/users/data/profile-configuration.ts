import { refuse } from "../../server/refusal";
import { stored } from "../../server/state";

const entry = (fieldName: string, editable: "Y" | "N" = "N") => ({ fieldName, determinantValue: fieldName, displayValue: "Y", editable });

/** Which details users see of themselves, and which they may change. */
export const configuration = stored(() => ({
  personalDetails: ["DOB", "PAN", "AADHAAR"].map((name) => entry(name)),
  contactDetails: [entry("EMAIL", "Y"), entry("PHONENO", "Y"), entry("ADDRESS", "Y")],
}));

/** Refuses to change a contact detail that staff have made read-only. Every page that changes one is subject to this. */
export function checkEditable(name: string): void {
  if (!configuration.contactDetails.some(({ fieldName, editable }) => fieldName === name && editable === "Y"))
    refuse("PERN_PRF_0001", "This can't be changed here.", 403);
}
