import { enumeration } from "@/base-models/calls/enumeration";
import { field } from "@/framework/elements/api/fields/field";
import { homeCountry } from "@/framework/elements/api/fields/mobile-number";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { step } from "../step";
import { DocumentFields } from "./document-fields";
import { fetchIdentity, type Identity, placeOfIssueName, saveIdentity } from "./model";
import { maskedNumber, SocialSecurityField } from "./social-security";
import { nls, wordsOf } from "./texts";

interface Settings {
  /** Whose states issue documents. */
  country: string;
  /** Whether nobody can apply without a social security number. */
  ssnNeeded: boolean;
  /** Whether the document's day of issue is asked for. */
  issued: boolean;
  /** Another type of document keeps the day on which it expires. */
  keepsExpiry: boolean;
  /** What is sent again says by its number that it is the same. */
  numbered: boolean;
}

/** How an applicant proves who he is. */
export default step({
  settings: { country: homeCountry, ssnNeeded: true, issued: true, keepsExpiry: false, numbered: true } as Settings,
  lists: { types: () => enumeration("identityDocument") },
  initialValues: (): Identity => ({ ssn: "", type: "", id: "", placeOfIssue: "", issueDate: "", expiryDate: "", known: {} }),
  read: fetchIdentity,
  isComplete: ({ id }) => !!id,
  known: true,
  submit: nls.submitIdentity,
  submitTitle: nls.submitIdentityTitle,
  fields: (identity, { settings: { country, ssnNeeded, issued, keepsExpiry } }) => (
    <FormSection>
      <SocialSecurityField help={nls.ssnHelp} required={ssnNeeded} hidesWhole {...field(identity, "ssn")} />
      <DocumentFields identity={identity} country={country} issued={issued} keepsExpiry={keepsExpiry} />
    </FormSection>
  ),
  save: (identity, about) => saveIdentity(about, identity, about.settings.numbered),
  rows: (identity, { types }, { settings: { country } }) => [
    { label: nls.ssn, value: maskedNumber(identity.ssn) },
    { label: nls.idType, value: identity.type, options: types },
    { label: wordsOf(identity.type).number, value: identity.id },
    { label: wordsOf(identity.type).place, value: placeOfIssueName(identity, country) },
    { label: nls.dateOfIssue, value: identity.issueDate },
    { label: nls.expiryDate, value: identity.expiryDate },
  ],
});
