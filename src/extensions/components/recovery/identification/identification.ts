import { type Encrypted, encrypt } from "@/base-models/plugins/encrypt";
import { getValidator } from "@/base-models/validations";
import { nls } from "../identification.texts";

const { details, error, messages } = nls;

/** The documents by which customers can identify themselves, with the format of their numbers. */
export const documents = {
  PAN: { label: details.pan, help: messages.enterPan, validator: getValidator("PANVALIDATION", error.invalidPan) },
  PASSPORT: { label: details.passport, help: "", validator: getValidator("ALPHANUMERIC", error.invalidPass) },
  AADHAAR: { label: details.aadhaar, help: messages.enterAadhaar, validator: getValidator("AADHARNUMBER", error.invalidAadhaar) },
  DEBITCARD: { label: details.debitcard, help: messages.enterDebitCard, validator: getValidator("NUMBERS", error.invalidCard) },
};

export type DocumentType = keyof typeof documents;

export interface Identification {
  userType: "RETAIL" | "CORP";
  userId: string;
  /** For companies, this is the date of incorporation. */
  dateOfBirth: string;
  accountNumber: string;
  identificationType: DocumentType;
  identificationValue: string;
}

export const newIdentification = (): Identification => ({
  userType: "RETAIL",
  userId: "",
  dateOfBirth: "",
  accountNumber: "",
  identificationType: "PAN",
  identificationValue: "",
});

/** The identification in the form in which it is sent. */
export interface SealedIdentification extends Omit<Identification, "accountNumber" | "identificationValue"> {
  accountNumber: Encrypted;
  identificationValue: Encrypted;
}

/** Encrypts the numbers that others could misuse, so that the record can be sent. */
export async function sealed(identification: Identification): Promise<SealedIdentification> {
  const [accountNumber, identificationValue] = await encrypt([identification.accountNumber, identification.identificationValue]);
  return { ...identification, accountNumber, identificationValue };
}
