import { observable } from "mobx";
import { nls as messages } from "@/components/claim-payment-existing-user/messages-claim-payment.texts";
import { type AliasType, verifyCode } from "@/components/claim-payment-existing-user/model";
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { PasswordField } from "@/framework/elements/api/fields/password-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "./texts";

const { peertopeer: labels } = nls.payments;

const longest = 16;
const isRight: Partial<Record<AliasType, [RegExp, string]>> = {
  EMAIL: [/^\S+@\S+\.\S+$/, messages.peertopeer.email],
  MOBILE: [/^\d{10}$/, messages.peertopeer.mobileNumber],
};

/** Money that was sent to an e-mail address or mobile number is claimed with the code that came with it. */
export default screen(
  ({ dashboard }: ComponentParams) => ({
    proof: observable({ paymentId: "", aliasType: "" as AliasType, aliasValue: "", securityCode: "" }),
    opened() {
      dashboard.headerName = labels.claimPaymentHeader;
      this.proof.securityCode = "";
    },
    async verify() {
      const { paymentId, aliasType, aliasValue } = this.proof;
      const { amount, senderName } = await verifyCode({ ...this.proof });
      await dashboard.loadComponent("bank-details", { paymentId, aliasType, aliasValue, amount, senderName });
    },
  }),
  (vm) => {
    const { proof } = vm;
    const rule = isRight[proof.aliasType];
    return (
      <FormPage submit={generic.common.verify} onSubmit={() => vm.verify()}>
        <FormSection>
          <TextField
            label={labels.paymentId}
            required
            rule={(id) => id.length > longest && labels.paymentIdErrorMessage}
            {...field(proof, "paymentId")}
          />
          <SelectField
            label={labels.selectmode}
            required={messages.blank.aliasType}
            options={optionsOf(labels.aliasType.mode)}
            {...field(proof, "aliasType")}
          />
          {proof.aliasType && (
            <TextField
              key={proof.aliasType}
              label={labels.aliasType.value[proof.aliasType]}
              required={proof.aliasType === "MOBILE" ? messages.blank.mobileNumber : messages.blank.email}
              maxLength={60}
              rule={(text) => rule && !rule[0].test(text) && rule[1]}
              {...field(proof, "aliasValue")}
            />
          )}
          <PasswordField
            label={labels.enterSecurityCode}
            required={messages.blank.securityCode}
            autoComplete="one-time-code"
            {...field(proof, "securityCode")}
          />
        </FormSection>
      </FormPage>
    );
  },
);
