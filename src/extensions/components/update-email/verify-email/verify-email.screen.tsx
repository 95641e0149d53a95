/*
 * Lets a customer prove that the registered email address is theirs. Unlike the update screen it
 * has no field for an address: the customer just continues, and the code form follows once
 * vm.sentTo is set.
 */
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { screen } from "@/framework/screen";
import { emailProof } from "../email-proof";
import { submitVerifiedEmail } from "../model";
import { OtpForm } from "../otp-form";
import { nls } from "../update-email.texts";

const { header, verifyConfirm, otpMessage, emailIdNotExist, alreadyVerified } = nls.verify;

const verifyEmail = emailProof({ header, submit: submitVerifiedEmail, successMessage: verifyConfirm });

export default screen(verifyEmail, (vm) => (
  <Loaded reading={vm.registered}>
    {({ email, verified }) => {
      // Has to come first, since without an address there is nothing a code could be sent to.
      if (!email) return <EmptyState title={emailIdNotExist} />;
      // Checked before sentTo, so an address that is read as verified ends here even if a code was
      // sent.
      if (verified) return <EmptyState title={alreadyVerified} text={email} />;
      if (vm.sentTo) return <OtpForm vm={vm} message={otpMessage} />;
      return (
        <FormPage submit={nls.continue} onSubmit={vm.sendOTP}>
          <ReadOnly label={nls.emailId} value={email} />
        </FormPage>
      );
    }}
  </Loaded>
));
