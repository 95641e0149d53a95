import { nls } from "@/extensions/resources/nls/update-email";
import { field } from "@/framework/elements/api/field";
import { FormPage } from "@/framework/elements/api/form-page";
import { Loaded } from "@/framework/elements/api/loaded";
import { ReadOnly } from "@/framework/elements/api/read-only";
import { TextField } from "@/framework/elements/api/text-field";
import { screen } from "@/framework/screen";
import { emailProof } from "../email-proof";
import { submitUpdatedEmail } from "../model";
import { OtpForm } from "../otp-form";

const updateEmail = emailProof({ header: nls.registerHeader, submit: submitUpdatedEmail, successMessage: nls.updateConfirm });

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
