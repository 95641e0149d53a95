import { nls } from "@/extensions/resources/nls/register-track-compliance";
import { AccountInput } from "@/framework/elements/api/account-input";
import { field } from "@/framework/elements/api/field";
import { FormPage } from "@/framework/elements/api/form-page";
import { FormSection } from "@/framework/elements/api/form-section";
import { SelectField } from "@/framework/elements/api/select-field";
import { TextArea } from "@/framework/elements/api/text-area";
import { TextField } from "@/framework/elements/api/text-field";
import { screen } from "@/framework/screen";
import { createRegisterRequest } from "./view-model";

const { registerTrack: labels } = nls;

export const states = [
  { value: labels.id1, label: labels.state1 },
  { value: labels.id2, label: labels.state2 },
];

export default screen(createRegisterRequest, (vm) => {
  const { complaint } = vm;
  return (
    <FormPage submit={labels.review} onSubmit={vm.review}>
      <FormSection>
        <AccountInput required preselected={vm.id} {...field(vm, "account")} />
        <SelectField
          label={labels.natureOfComplaint}
          required
          options={vm.natures.value}
          {...field(complaint, "broadcodeId", vm.natureChanged)}
        />
        {complaint.broadcodeId && (
          <SelectField label={labels.subject} required options={vm.subjects.value} {...field(complaint, "subjectId")} />
        )}
        <SelectField label={labels.state} required options={states} {...field(complaint, "state")} />
        <TextField label={labels.branchOffice} required maxLength={100} {...field(complaint, "branchOffice")} />
        <TextArea
          label={labels.description}
          required={labels.complaintValidate}
          validator="COMMENTS"
          maxLength={80}
          {...field(complaint, "description")}
        />
      </FormSection>
    </FormPage>
  );
});
