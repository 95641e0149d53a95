/*
 * Asks whether the applicant is employed and, if so, for the employer and the work phone. The
 * answers start from newWork, fetchWork fills in the first stored employment, and saveWork writes
 * it back. Answering no runs changeEmployed, so a later yes starts with empty fields.
 */
import { nls as employments } from "@/components/origination/occupation-info/texts";
import { step } from "@/components/origination/step";
import { yesOrNo } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { MobileInput } from "@/framework/elements/api/fields/mobile-input";
import { diallingCodeOf } from "@/framework/elements/api/fields/mobile-number";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { YesNo } from "@/framework/elements/api/fields/yes-no";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls } from "./texts";
import { changeEmployed, fetchWork, newWork, saveWork } from "./work";

/** Asks whether an applicant is employed, and by whom. */
export default step({
  initialValues: newWork,
  read: fetchWork,
  // The employer and phone only matter for someone who is employed: "Deccan Tools" without a phone
  // number is incomplete.
  isComplete: ({ employed, employerName, phone }) => !employed || !!(employerName && phone.number),
  fields: (work) => (
    <FormSection help={nls.aboutEmployment}>
      <YesNo label={nls.employmentStatus} {...field(work, "employed", () => changeEmployed(work))}>
        <TextField
          label={employments.employerName}
          maxLength={80}
          required={employments.messages.employerName}
          {...field(work, "employerName")}
        />
        <MobileInput label={nls.workPhone} country={nls.diallingCode} mobile={work.phone} landline invalid={nls.invalidPhone} />
      </YesNo>
    </FormSection>
  ),
  save: saveWork,
  // Without a number the value stays empty, so that no lone dialling code is shown. With one it
  // reads like +1 5125550100.
  rows: ({ employed, employerName, phone }) => [
    { label: nls.employmentStatus, value: yesOrNo(employed) },
    { label: employments.employerName, value: employerName },
    { label: nls.workPhone, value: phone.number && `+${diallingCodeOf(phone)} ${phone.number}` },
  ],
});
