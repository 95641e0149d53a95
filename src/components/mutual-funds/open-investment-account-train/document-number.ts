import { getValidator, validate } from "@/base-models/validations";
import { personal as texts } from "./texts";

/** The validators for documents whose numbers have a fixed format, by the document's code at the bank. */
const forms = { PAN: getValidator("PANVALIDATION"), AADHAAR: getValidator("AADHAAR_VALIDATE") };

/** Returns an error if a number can't belong to this kind of document. Otherwise false. */
export const wrongNumber = (document: string, number: string): string | false =>
  document in forms && validate(forms[document as keyof typeof forms], number) !== undefined && texts.numberError;
