import type { Amount } from "@/base-models/values";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { optionsOf } from "@/framework/elements/api/display/options";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { childScreen } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import { nls } from "./texts";

/** A payment and its method. Cards and passwords of other banks are entered at the gateway, never here. */
export interface GatewayPayment {
  description: string;
  amount: Amount;
  method: keyof typeof nls.methods;
  /** The account that pays, if it's at this bank. */
  account: Account | null;
}

/** The choice of the payment method. It edits the record of the component that opens it. */
export default childScreen<GatewayPayment>((payment) => (
  <FormSection>
    <ReadOnly label={nls.paymentDescription} value={payment.description} />
    <ReadOnly label={nls.paymentAmount} value={payment.amount} />
    <RadioField
      label={nls.paymentMethod}
      options={optionsOf(nls.methods)}
      help={payment.method !== "OWN" && nls.outside}
      {...field(payment, "method")}
    />
    {payment.method === "OWN" && (
      <AccountInput label={nls.account} taskCode="WL_F_ADD" required preselected="first" {...field(payment, "account")} />
    )}
  </FormSection>
));
