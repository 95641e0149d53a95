import { ChallengeForm } from "@/framework/elements/2fa/challenge-form";
import { CodeField } from "@/framework/elements/2fa/code-field";
import { Resend } from "@/framework/elements/2fa/resend";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { ValidationGroup } from "@/framework/elements/api/fields/validation-group";
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/otp-screen";
import { offlineCode } from "./offline-code";
import { nls as tpin } from "./otp-tpin-screen.texts";

/**
 * Creates a screen that asks for a code from the bank's app, which works offline, or for one sent by SMS instead. With `passcode`, it also
 * asks for the transaction passcode.
 */
export const offlineTokenScreen = (passcode: boolean) =>
  screen(offlineCode(passcode), (vm) => (
    <ChallengeForm
      authentication={vm.authentication}
      heading={nls.otpPageSection}
      message={(vm.online && vm.delivery?.message) || nls.enterOfflineOtpMsg}
      typed={vm.typed}
      invalid={nls.invalidOTpMsg}
      onSubmit={vm.completeOTP}
      notes={[nls.note3, nls.note2]}
    >
      {passcode && (
        <CodeField
          label={tpin.verificationcodeTpass}
          length={7}
          secret
          incomplete={tpin.correctOTPMsgTpin}
          autoFocus
          {...field(vm.typed, "tpin")}
        />
      )}
      <ValidationGroup tracker={vm.code}>
        {vm.online ? (
          <CodeField label={(passcode ? tpin : nls).verificationcode} length={6} autoFocus {...field(vm.typed, "otp")} />
        ) : (
          <>
            <TextField label={nls.tokennumbernew} required autoComplete="off" autoFocus={!passcode} {...field(vm.typed, "tokenNumber")} />
            <CodeField label={tpin.offlineOtp} length={9} {...field(vm.typed, "offlineOTP")} />
            <div>
              <CallButton variant="default" title={tpin.smsotpTitle} onClick={vm.OnlineOTP}>
                {nls.smsotp}
              </CallButton>
            </div>
          </>
        )}
        {vm.delivery && <Resend key={vm.asked} delivery={vm.delivery} onCall={passcode ? vm.delivery.call : undefined} />}
      </ValidationGroup>
    </ChallengeForm>
  ));
