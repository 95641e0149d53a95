import { AccountInput } from "@/framework/elements/api/account-input";
import { AccountSelect } from "@/framework/elements/api/account-select";
import { AmountInput } from "@/framework/elements/api/amount-input";
import { CommentBox } from "@/framework/elements/api/comment-box";
import { field } from "@/framework/elements/api/field";
import { FormPage } from "@/framework/elements/api/form-page";
import { FormSection } from "@/framework/elements/api/form-section";
import { SelectField } from "@/framework/elements/api/select-field";
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/aggregate-register-payment";
import { linkedAccountPayment } from "./view-model";

/** Brings money home from an account at another bank. */
export default screen(linkedAccountPayment, (vm) => (
  <FormPage submit={nls.transfer} onSubmit={vm.review}>
    <FormSection>
      <AccountSelect label={nls.fromAccount} required accounts={vm.sources} {...field(vm, "from")} />
      <AccountInput label={nls.toAccount} required {...field(vm, "to")} />
      <AmountInput
        label={nls.amount}
        required
        currency={vm.from?.currencyCode ?? ""}
        max={vm.from?.availableBalance?.amount}
        {...field(vm, "amount")}
      />
      <SelectField label={nls.purpose} options={vm.purposes.value} {...field(vm, "purpose")} />
      <CommentBox label={nls.comment} {...field(vm, "comment")} />
    </FormSection>
  </FormPage>
));
