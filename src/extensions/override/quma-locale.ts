import type { Rule } from "@/base-models/validations";
import { bankDataTypes } from "@/base-models/validations/data-types";
import { nls } from "@/resources/nls/quma-locale";

/** What the bank demands in place of, or beside, the standard sets of the same names. */
export const validations: Record<string, Rule[]> = {
  MOBILE_NO: [{ type: "regExp", options: { pattern: bankDataTypes.MOBILE_NUMBER, messageDetail: nls.MOBILE_NO } }],
};
