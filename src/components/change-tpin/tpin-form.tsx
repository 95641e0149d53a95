/*
 * Builds the screens on which a transaction password is set, with or without asking for the
 * current one. The form's entries are encrypted and given to the caller's `send`, which decides on
 * the request. The bank's answer then goes to the confirmation screen. New passwords follow the
 * same policy as the user's login password.
 */
import { type Encrypted, encrypt } from "@/base-models/plugins/encrypt";
import type { Answer } from "@/base-models/request";
import { NewPassword } from "@/framework/elements/api/access/new-password";
import { field } from "@/framework/elements/api/fields/field";
import { PasswordField } from "@/framework/elements/api/fields/password-field";
import { ValidationTracker } from "@/framework/elements/api/fields/validation-tracker";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { type ComponentParams, type Screen, screen, viewModel } from "@/framework/screen";
import { fetchOwnPasswordPolicy } from "@/records/authentication";
import { nls as passwords } from "@/resources/nls/change-password";
import { nls } from "./transaction-password.texts";

/**
 * What differs between the screens: their texts, whether they ask for the current password, and
 * their request.
 */
interface Rules {
  heading: string;
  /** A text above the fields. */
  note?: string;
  /** True if the user also has to enter the current transaction password. */
  withCurrent?: boolean;
  /**
   * Receives both values encrypted. Without `withCurrent` the second holds nothing that the user
   * entered, so such a screen should leave it out of its request.
   */
  send: (tpin: Encrypted, current: Encrypted) => Promise<Answer>;
}

/** Creates a screen on which users set a new transaction password. */
export const tpinForm = ({ heading, note, withCurrent = false, send }: Rules): Screen =>
  screen(
    ({ dashboard }: ComponentParams) =>
      viewModel({
        current: "",
        next: "",
        fields: new ValidationTracker(),
        /** Clears the passwords, whether they were sent or not. */
        closed() {
          this.current = "";
          this.next = "";
        },
        // Depends on the user's roles, so the profile must have been loaded before the form asks
        // for the policy.
        async policy() {
          return fetchOwnPasswordPolicy(dashboard.userData.userProfile!.roles);
        },
        // Returns false if there is nothing to object to. Without `withCurrent`, `current` is
        // never filled in, so it isn't compared.
        differs(password: string) {
          return withCurrent && password === this.current && nls.same;
        },
        async submit() {
          // The results come in the order of the input. If the encryption fails, the entries stay
          // in the form, as the clearing is only attached to `send`.
          const [next, current] = await encrypt([this.next, this.current]);
          // Clears the fields after success and failure alike. A failure still ends the method
          // here, so the confirmation appears only after an answer.
          const transactionResponse = await send(next, current).finally(() => this.fields.clear());
          await dashboard.loadComponent("confirm-screen", { transactionResponse, transactionName: heading, successMessage: nls.changed });
        },
      }),
    (vm) => (
      <FormPage tracker={vm.fields} onSubmit={vm.submit}>
        {note && <p>{note}</p>}
        {withCurrent && <PasswordField label={nls.current} required autoComplete="off" {...field(vm, "current")} />}
        <NewPassword
          label={nls.next}
          repeat={nls.repeat}
          mismatch={nls.mismatch}
          policy={vm.policy}
          rule={vm.differs}
          further={passwords.changePassword.messages.loginCheck}
          {...field(vm, "next")}
        />
      </FormPage>
    ),
    { heading },
  );
