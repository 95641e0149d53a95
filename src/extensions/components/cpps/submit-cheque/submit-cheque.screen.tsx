import { getDate } from "@/framework/base-models/dates";
import { getValidator } from "@/framework/base-models/validations";
import { AccountInput } from "@/framework/elements/api/account-input";
import { AmountInput } from "@/framework/elements/api/amount-input";
import { DateField } from "@/framework/elements/api/date-field";
import { field } from "@/framework/elements/api/field";
import { FormPage } from "@/framework/elements/api/form-page";
import { FormSection } from "@/framework/elements/api/form-section";
import { TextField } from "@/framework/elements/api/text-field";
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/submit-cheque";
import { earliest } from "../positive-pay";
import { submitChequeForm } from "./view-model";

const { submitCheque: labels, messages } = nls;

const digits = (count: number, message: string) =>
  getValidator("NUMBERS", message, { type: "length", options: { min: count, max: count, messageDetail: message } });
const payeeName = getValidator("ALPHANUMERIC_WITH_SPACE", messages.payeeName, { type: "length", options: { min: 1, max: 100 } });

export default screen(submitChequeForm, (vm) => (
  <FormPage onSubmit={vm.review} submit={labels.review}>
    <FormSection>
      <AccountInput label={labels.selectAccount} required preselected={vm.accountId} {...field(vm, "account")} />
      <AmountInput
        label={labels.amount}
        currency={vm.account?.currencyCode ?? ""}
        required={messages.amount}
        min={1}
        max={1e14 - 0.01}
        help={messages.amountHint}
        {...field(vm, "chequeAmount")}
      />
      <TextField
        label={labels.chequeNumber}
        required={messages.chequeNumber}
        validator={digits(6, messages.chequeNumber)}
        maxLength={6}
        inputMode="numeric"
        {...field(vm, "chequeNum")}
      />
      <TextField label={labels.payeeName} required={messages.payeeName} validator={payeeName} maxLength={100} {...field(vm, "Payee")} />
      <DateField label={labels.chequeDate} required min={earliest(getDate())} max={getDate()} {...field(vm, "fromDate")} />
      <TextField
        label={labels.micrCode}
        required={messages.micrError}
        validator={digits(9, messages.micrError)}
        maxLength={9}
        inputMode="numeric"
        {...field(vm, "micrCode")}
      />
    </FormSection>
  </FormPage>
));
