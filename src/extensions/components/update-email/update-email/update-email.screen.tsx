/*
 * Lets a customer add or change an email address. The registered address is read first; if it's
 * empty, the wording switches from updating to adding and the line with the current address is
 * left out. Sending the code sets vm.sentTo, which replaces the address form with the code form on
 * the same screen.
 */
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { screen } from "@/framework/screen";
import { emailProof } from "../email-proof";
import { submitUpdatedEmail } from "../model";
import { OtpForm } from "../otp-form";
import { nls } from "../update-email.texts";

const updateEmail = emailProof({ header: nls.registerHeader, submit: submitUpdatedEmail, successMessage: nls.updateConfirm });

/**
 * The rule trims the entry and ignores case, so the registered address typed in capitals with a
 * space behind it still counts as the same. For a different address it yields false, which means
 * no error.
 */
export default screen(updateEmail, (vm) => (
  <Loaded reading={vm.registered}>
    {({ email }) =>
      vm.sentTo ? (
        <OtpForm vm={vm} message={nls.otpMessage} />
      ) : (
        <FormPage submit={email ? nls.update : nls.add} onSubmit={vm.sendOTP}>
          {email && <ReadOnly label={nls.emailId} value={email} />}
          <TextField
            label={email ? nls.newEmail : nls.addNewEMail}
            required
            validator="EMAIL"
            inputMode="email"
            autoComplete="email"
            rule={(entered) => entered.trim().toLowerCase() === email.toLowerCase() && nls.sameEmailIdError}
            {...field(vm, "newEmail")}
          />
        </FormPage>
      )
    }
  </Loaded>
));
