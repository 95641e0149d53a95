import { nls } from "@/resources/nls/terms-and-conditions";
import type { FieldProps } from "./field-state";
import { TermsField } from "./terms-field";

/** The terms of banking on the internet, to read in a window and to accept. */
export const BankingTerms = (props: FieldProps<boolean> & { link: string }) => (
  <TermsField {...props}>
    <ol>
      {Object.values(nls.clauses).map((clause) => (
        <li key={clause}>{clause}</li>
      ))}
    </ol>
  </TermsField>
);
