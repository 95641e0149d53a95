import type { Rule } from "@/base-models/validations";
import { bankDataTypes } from "@/base-models/validations/data-types";
import { nls } from "@/resources/nls/quma-locale";

/** The bank's own input rules. They replace the standard rules of the same names, or are added to them. */
export const validations: Record<string, Rule[]> = {
  MOBILE_NO: [{ type: "regExp", options: { pattern: bankDataTypes.MOBILE_NUMBER, messageDetail: nls.MOBILE_NO } }],
};
