import { stored } from "../../server/state";

const entry = (fieldName: string, editable: "Y" | "N" = "N") => ({ fieldName, determinantValue: fieldName, displayValue: "Y", editable });

/** Which details users see of themselves, and which they may change. */
export const configuration = stored(() => ({
  personalDetails: ["DOB", "PAN", "AADHAAR"].map((name) => entry(name)),
  contactDetails: [entry("EMAIL", "Y"), entry("PHONENO", "Y"), entry("ADDRESS", "Y")],
}));
