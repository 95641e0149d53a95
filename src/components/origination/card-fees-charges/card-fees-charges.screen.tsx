import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Application } from "../application";
import { cardCurrency, needCardAccount } from "../card-account/model";
import { step } from "../step";
import { feeOf } from "./fee";
import { nls } from "./texts";

const feeRow = (application: Application) => ({
  label: nls.applicationFees,
  value: feeOf(application.offer?.terms, application.offer?.applicationFees, cardCurrency(application)),
});

/** The fees for a credit card. */
export default step({
  initialValues: () => ({}),
  optional: true,
  fields: (_, { application }) => (
    <FormSection>
      <ReadOnly {...feeRow(application)} />
    </FormSection>
  ),
  /** Opens the card's account if it doesn't exist yet, as the steps that usually open it can be skipped. */
  save: (_, about) => needCardAccount(about),
  rows: (_, __, { application }) => [feeRow(application)],
});
