import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Application } from "../application";
import { cardCurrency } from "../card-account/model";
import { step } from "../step";
import { feeOf } from "./fee";
import { nls } from "./texts";

const feeRow = (application: Application) => ({
  label: nls.applicationFees,
  value: feeOf(application.offer?.terms, application.offer?.applicationFees, cardCurrency(application)),
});

/** What a credit card costs. */
export default step({
  start: () => ({}),
  optional: true,
  fields: (_, { application }) => (
    <FormSection>
      <ReadOnly {...feeRow(application)} />
    </FormSection>
  ),
  rows: (_, __, { application }) => [feeRow(application)],
});
