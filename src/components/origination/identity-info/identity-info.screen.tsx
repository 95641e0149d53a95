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
  /** The country whose states issue documents. */
  country: string;
  /** True if a social security number is mandatory. */
  ssnNeeded: boolean;
  /** True if the document's date of issue is asked for. */
  issued: boolean;
  /** True if the expiry date is kept when another type of document is chosen. */
  keepsExpiry: boolean;
  /** True if the IDs of stored entries are sent back, so that the bank changes these entries. */
  numbered: boolean;
}

/** An applicant's social security number and identity document. */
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
