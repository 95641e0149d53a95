import { Component } from "@/framework/component";
import { AccountInput } from "@/framework/elements/api/account-input";
import { field } from "@/framework/elements/api/field";
import { FormPage } from "@/framework/elements/api/form-page";
import { FormSection } from "@/framework/elements/api/form-section";
import { RadioField } from "@/framework/elements/api/radio-field";
import { TextField } from "@/framework/elements/api/text-field";
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/cheque-stop-unblock";
import { nls as generic } from "@/resources/nls/generic";
import { chequeStopUnblock } from "./view-model";

const { stopUnblockCheque: labels } = nls;

export const actions = [
  { value: "STOP", label: labels.common.stop },
  { value: "UNBLOCK", label: labels.common.unblock },
] as const;

export default screen(chequeStopUnblock, (vm) => (
  <FormPage onSubmit={vm.review} submit={generic.common.review}>
    <FormSection>
      <AccountInput label={labels.selectAccount} taskCode="CH_N_CIN" required preselected={vm.id} {...field(vm, "account")} />
      <RadioField label={labels.action} options={actions} {...field(vm.stopUnblockCheque, "chequeInstructionType")} />
      <Component name="cheque-details" family="demand-deposits" rootModel={vm.stopUnblockCheque} />
      <TextField label={labels.common.reason} validator="COMMENTS" maxLength={80} {...field(vm.stopUnblockCheque, "reason")} />
    </FormSection>
  </FormPage>
));
