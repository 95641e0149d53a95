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

/** What a credit card costs. */
export default step({
  initialValues: () => ({}),
  optional: true,
  fields: (_, { application }) => (
    <FormSection>
      <ReadOnly {...feeRow(application)} />
    </FormSection>
  ),
  /** Nobody may have asked for the card's account: where it goes can be left out, as can what else goes with it. */
  save: (_, about) => needCardAccount(about),
  rows: (_, __, { application }) => [feeRow(application)],
});
