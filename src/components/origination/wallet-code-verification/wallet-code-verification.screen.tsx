/*
 * Lets a visitor enter the code sent to the mobile number, and moves the sign-up on once the code
 * is accepted. The number comes from the root model, where the page before has put it. Asking for
 * another code uses the same number and counts up `resends`, which also decides which notice is
 * shown.
 */
import { showMessages } from "@/base-models/messages";
import { AnotherCode } from "@/framework/elements/api/access/another-code";
import { field } from "@/framework/elements/api/fields/field";
import { PasswordField } from "@/framework/elements/api/fields/password-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls as otp } from "@/resources/nls/otp-screen";
import { nls as messages } from "../wallet-messages.texts";
import { nls as start } from "../wallet-mobile-verification/texts";
import type { WalletSignUp } from "../wallet-product/wallet-product.screen";
import { checkCode, resendCode } from "../wallet-sign-up";
import { nls } from "./texts";

const most = 3;

const codeVerification = ({ name, rootModel, dashboard }: ComponentParams<object, WalletSignUp>) =>
  viewModel({
    code: "",
    /** How often another code was asked for. */
    resends: 0,
    // After Back and a new number, Forward can still open this page. If "9811122255" is entered
    // but the code went to "9811122244", the page must not stay open.
    opened() {
      if (rootModel.isOvertaken) dashboard.hideDetails();
    },
    // A missing `tokenValid` counts as wrong, just like false, and the sign-up then stays at this
    // stage.
    async check() {
      const { tokenValid } = await checkCode(rootModel.entered.mobileNumber, this.code);
      if (!tokenValid) return showMessages(null, [messages.wrongVerificationCode]);
      await rootModel.next(name);
    },
    async resend() {
      if (this.resends < most) {
        this.code = "";
        await resendCode(rootModel.entered.mobileNumber);
      }
      // Refused clicks count too: the fourth sends nothing but raises `resends` to 4, and 4 > 3
      // switches the notice. If `resendCode` fails, this line isn't reached, so that try isn't
      // counted.
      this.resends++;
    },
  });

/** Checks the code that was sent to the mobile number. */
export default screen(
  codeVerification,
  (vm) => (
    <FormPage submit={nls.continue} onSubmit={vm.check}>
      <FormSection heading={nls.signupmsg}>
        <PasswordField
          label={nls.verificationcodemsg}
          required={messages.verificationCode}
          rule={(code) => /\D/.test(code) && messages.verificationCode}
          autoComplete="one-time-code"
          inputMode="numeric"
          autoFocus
          {...field(vm, "code")}
        />
        <AnotherCode onClick={vm.resend} said={vm.resends > 0 && (vm.resends > most ? nls.resendMsg : nls.codeResendMsg)}>
          {otp.resendcode}
        </AnotherCode>
      </FormSection>
    </FormPage>
  ),
  { heading: start.header },
);
