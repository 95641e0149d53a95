import type { Rule } from "@/framework/base-models/validations";

/** What the bank demands in place of, or beside, the standard sets of the same names. */
export const bankSets: Record<string, Rule[]> = {
  MOBILE_NO: [{ type: "regExp", options: { pattern: "[5-9][0-9]{9}", messageDetail: "Invalid mobile number" } }],
};
