import { nls } from "@/extensions/resources/nls/transfer-casa";
import { AccountInput } from "@/framework/elements/api/account-input";
import { field } from "@/framework/elements/api/field";
import { FormPage } from "@/framework/elements/api/form-page";
import { FormSection } from "@/framework/elements/api/form-section";
import { SelectField } from "@/framework/elements/api/select-field";
import { screen } from "@/framework/screen";
import { transferCasa } from "./view-model";

const { transferCASA: labels, messages } = nls;

export default screen(transferCasa, (vm) => (
  <FormPage onSubmit={vm.review} submit={labels.next}>
    <FormSection help={labels.confirmInfo}>
      <AccountInput label={labels.selectAccount} required {...field(vm, "account")} />
      <SelectField label={labels.city} required={messages.selectCity} {...vm.choices.field("city")} />
      <SelectField label={labels.branch} required={messages.selectBranch} {...vm.choices.field("branchCode")} />
    </FormSection>
  </FormPage>
));
