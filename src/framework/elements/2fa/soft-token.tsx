/*
 * Builds the soft token screens, which differ only in their texts and in the member that carries
 * the code. `softToken` creates the view model, whose state the fields edit directly.
 * `softTokenScreen` renders it, and submitting the form sends that state through `submit2fa`.
 */
import { observable } from "mobx";
import type { SyntheticEvent } from "react";
import type { AuthViewModel } from "@/base-models/second-factor";
import { field } from "@/framework/elements/api/fields/field";
import { PasswordField } from "@/framework/elements/api/fields/password-field";
import { SwitchField } from "@/framework/elements/api/fields/switch-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { nls as otp } from "@/resources/nls/otp-screen";
import styles from "./2fa.module.css";
import { ChallengeForm } from "./challenge-form";

interface Texts {
  softTokenVerification: string;
  softTokenMessage: string;
  /** The steps that the user has to follow, separated by commas. */
  instructions: string;
  verificationcode: string;
  referenceNo: string;
  /**
   * Shown as soon as the code contains anything but digits: "12a4" breaks the rule, "1234"
   * doesn't.
   */
  numberMsg: string;
  correctOTPMsg: string;
  /**
   * If it's missing, the row with the challenge's `randomNumber` is left out.
   */
  authorizationCode?: string;
}

/**
 * Takes the member first and returns the function that `screen` calls with the component's
 * parameters. `referenceNo` is copied from the challenge, so edits by the user change the view
 * model and leave the challenge as it was.
 */
const softToken =
  (member: "hotp" | "totp") =>
  ({ rootModel: authentication }: ComponentParams<object, AuthViewModel>) =>
    viewModel({
      authentication,
      typed: observable({ code: "" }),
      referenceNo: authentication.challenge.referenceNo,
      editReferenceNo: false,

      complete() {
        // The member's name becomes the key: for "totp" and the code "123456", this submits `totp:
        // "123456"` along with the reference number, edited or not.
        return authentication.submit2fa({ [member]: this.typed.code, referenceNo: this.referenceNo });
      },
    });

/**
 * Attached to the element around the code field, as these events bubble up from the input. The
 * context menu is included because it offers the same clipboard commands.
 */
const refuse = (event: SyntheticEvent) => event.preventDefault();

/**
 * Creates the screen for a code from the user's soft token, which is an app or a device. The code has to be typed: it can't be pasted or
 * copied.
 */
export const softTokenScreen = (member: "hotp" | "totp", nls: Texts) =>
  screen(softToken(member), (vm) => {
    const { randomNumber, scope } = vm.authentication.challenge;
    // Any scope but "USER", even a missing one, shows the reference number. It stays read-only
    // until the user turns on the switch.
    const editable = scope !== "USER";
    return (
      <ChallengeForm
        authentication={vm.authentication}
        heading={nls.softTokenVerification}
        message={nls.softTokenMessage}
        typed={vm.typed}
        invalid={otp.invalidOTpMsg}
        onSubmit={vm.complete}
        ownReference={editable}
        rows={[!!nls.authorizationCode && { label: nls.authorizationCode, value: randomNumber }]}
      >
        <ol className={styles.steps}>
          {nls.instructions.split(",").map((step) => (
            <li key={step}>{step}</li>
          ))}
        </ol>
        {editable && (
          <>
            <TextField label={nls.referenceNo} required readOnly={!vm.editReferenceNo} {...field(vm, "referenceNo")} />
            <SwitchField label={generic.common.edit} {...field(vm, "editReferenceNo")} />
          </>
        )}
        {/* biome-ignore lint/a11y/noStaticElementInteractions: catches the events of the field inside */}
        <div onCut={refuse} onCopy={refuse} onPaste={refuse} onContextMenu={refuse}>
          <PasswordField
            label={nls.verificationcode}
            required={nls.correctOTPMsg}
            rule={(code) => /\D/.test(code) && nls.numberMsg}
            autoComplete="one-time-code"
            inputMode="numeric"
            autoFocus
            {...field(vm.typed, "code")}
          />
        </div>
      </ChallengeForm>
    );
  });
