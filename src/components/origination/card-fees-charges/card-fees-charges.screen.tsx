import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Application } from "../application";
import { cardCurrency } from "../card-account/model";
import { step } from "../step";
import { nls } from "./texts";

/** In the bank's own words, where it has some. */
function feeOf(application: Application) {
  const { terms, applicationFees } = application.offer ?? {};
  return terms?.remarks?.[0] || (applicationFees !== undefined && { amount: applicationFees, currency: cardCurrency(application) });
}

/** What a credit card costs. */
export default step({
  start: () => ({}),
  optional: true,
  fields: (_, { application }) => (
    <FormSection>
      <ReadOnly label={nls.applicationFees} value={feeOf(application)} />
    </FormSection>
  ),
  rows: (_, __, { application }) => [{ label: nls.applicationFees, value: feeOf(application) }],
});
