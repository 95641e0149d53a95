/*
 * Checks a claim for money and passes it on, with the amount and sender that the bank returns, to
 * the component that asks for bank details. The form's fields all write to one observable,
 * `proof`, and submitting it calls `verify`, which reads the claim from there. The chosen mode
 * decides the label and the check of the address field. Someone without a user profile gets two
 * buttons instead of the form.
 */
import { Button, Group } from "@mantine/core";
import { observable } from "mobx";
import { nls as messages } from "@/components/claim-payment-existing-user/messages-claim-payment.texts";
import type { DashboardContext } from "@/framework/dashboard-context";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { PasswordField } from "@/framework/elements/api/fields/password-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, fromAddress, screen } from "@/framework/screen";
import { type AliasType, verifyClaimCode } from "@/records/claims";
import { payeeAddresses } from "@/records/payees";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "./texts";

const { peertopeer: labels } = nls.payments;

/**
 * An ID of 16 characters passes, one of 17 gets the error message. That message names the number
 * too, so both have to change together.
 */
const longest = 16;
/**
 * Messages and pattern for the modes whose address can be checked. `FACEBOOK` and `TWITTER` have
 * no entry, so any text is accepted for them, though the field stays required.
 */
const addresses: Partial<Record<AliasType, { missing: string; form: RegExp; wrong: string }>> = {
  EMAIL: { missing: messages.blank.email, form: payeeAddresses.EMAIL, wrong: messages.peertopeer.email },
  MOBILE: { missing: messages.blank.mobileNumber, form: payeeAddresses.MOBILE, wrong: messages.peertopeer.mobileNumber },
};

/** Asks visitors to log in or to become customers, as the bank must know who receives the money. */
const Visitor = ({ dashboard }: { dashboard: DashboardContext }) => (
  <PageSection heading={labels.claimPaymentHeader}>
    <Group>
      <Button onClick={() => dashboard.loadNamed("login-page", { landingModule: "payments", landingComponent: "claim-payment-dashboard" })}>
        {labels.existing}
      </Button>
      <Button variant="default" onClick={() => dashboard.loadNamed("bank-products")}>
        {labels.newUser}
      </Button>
    </Group>
  </PageSection>
);

/** Claims money that was sent to an email address or mobile number. The user needs the code that came with it. */
const claim = screen(
  ({ dashboard }: ComponentParams) => ({
    proof: observable({ paymentId: "", aliasType: "" as AliasType, aliasValue: "", securityCode: "" }),
    // Only the code is emptied. Payment ID, mode and address stay in `proof`, so they needn't be
    // entered again.
    opened() {
      this.proof.securityCode = "";
    },
    // The three values are taken before the request, so the next component gets what was sent for
    // checking even if a field changes meanwhile. If the check fails, the error leaves this method
    // and nothing is loaded. The security code isn't passed on.
    async verify() {
      const { paymentId, aliasType, aliasValue } = this.proof;
      const { amount, senderName } = await verifyClaimCode({ ...this.proof });
      await dashboard.loadComponent("bank-details", { paymentId, aliasType, aliasValue, amount, senderName });
    },
  }),
  (vm, dashboard) => {
    if (!dashboard.userData.userProfile) return <Visitor dashboard={dashboard} />;
    const { proof } = vm;
    // Looked up again at each rendering, so the rule follows the mode. The field's `key` changes
    // with it, which makes React mount a new field instead of reusing the old one.
    const address = addresses[proof.aliasType];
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
              required={address?.missing ?? true}
              maxLength={60}
              rule={(text) => address && !address.form.test(text) && address.wrong}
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
  { heading: labels.claimPaymentHeader },
);

export default fromAddress({}, claim, true);
