/*
 * Collects a user type, a password type and a number, shows them for review and has generateKits
 * create the batch. The same option lists serve the fields and the review rows, so a code entered
 * in the form is shown with the same label later.
 */
import { format } from "@/base-models/formatters";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type Batch, generateKits, passwordTypes, userTypes } from "../kits";
import { nls } from "../pre-print.texts";

const { fieldname: labels, messages } = nls;

/** Generates passwords that are assigned to users later. */
export default flow({
  transactionName: nls.pageTitle.generate,
  // All three values start out empty and are required, so nothing is preselected. The number is
  // null until entered and then has to lie between 1 and 500: 500 is accepted, 501 isn't.
  initialValues: (): Batch => ({ userType: "", passwordType: "", noOfPasswords: null }),
  fields: (batch) => (
    <FormSection>
      <SelectField label={labels.userType} required={messages.userTypeMandatory} options={userTypes} {...field(batch, "userType")} />
      <SelectField label={labels.passwordType} required options={passwordTypes} {...field(batch, "passwordType")} />
      <NumberField label={labels.passwordNum} required min={1} max={500} {...field(batch, "noOfPasswords")} />
    </FormSection>
  ),
  // Copies the values, so the request is a separate object from the form's batch.
  request: (batch) => ({ ...batch }),
  rows: ({ userType, passwordType, noOfPasswords }) => [
    { label: labels.userType, value: userType, options: userTypes },
    { label: labels.passwordType, value: passwordType, options: passwordTypes },
    { label: labels.passwordNum, value: noOfPasswords },
  ],
  buttons: { review: nls.buttons.generate },
  send: generateKits,
  // Without a batch ID no message is set here, which avoids a sentence with a gap where the number
  // belongs.
  confirmation: ({ batchId }) => (batchId ? { successMessage: format(messages.batchGenerated, { batchId }) } : {}),
});
