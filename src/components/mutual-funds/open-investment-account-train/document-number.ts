import { getValidator, validate } from "@/base-models/validations";
import { personal as texts } from "./texts";

/** The documents whose numbers all have the same form, by their kinds at the bank. */
const forms = { PAN: getValidator("PANVALIDATION"), AADHAAR: getValidator("AADHAAR_VALIDATE") };

/** Says that a number can't be one of such a document. */
export const wrongNumber = (document: string, number: string): string | false =>
  document in forms && validate(forms[document as keyof typeof forms], number) !== undefined && texts.numberError;
