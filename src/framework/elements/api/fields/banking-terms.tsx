import { nls } from "@/resources/nls/terms-and-conditions";
import type { AgreementProps } from "./agreement-field";
import { TermsField } from "./terms-field";

interface Props extends Omit<AgreementProps, "label"> {
  texts: { terms: string; termsAndConditionsPopUp: string; agreementCheck: string; unread?: string };
}

/** The terms of internet banking: a link that opens them in a window, and a checkbox to accept them. */
export const BankingTerms = ({ texts, ...props }: Props) => (
  <TermsField label={texts.terms} link={texts.termsAndConditionsPopUp} required={texts.agreementCheck} unread={texts.unread} {...props}>
    <ol>
      {Object.values(nls.clauses).map((clause) => (
        <li key={clause}>{clause}</li>
      ))}
    </ol>
  </TermsField>
);
