/*
 * Holds the state and actions of a password change. `passwordChange` first takes what differs
 * between its uses and then the screen's parameters, and returns the view model that
 * `PasswordForm` renders. On submit, the passwords are prepared, sent and cleared, in this order,
 * and then a first login moves on to its next step.
 */
import { shellDevice } from "@/base-models/device";
import { encrypt } from "@/base-models/plugins/encrypt";
import { ValidationTracker } from "@/framework/elements/api/fields/validation-tracker";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { fetchOwnPasswordPolicy } from "@/records/authentication";
import type { PasswordPolicy } from "@/records/password-policies";
import { nls } from "@/resources/nls/change-password";
import { changePassword, type SentPassword } from "./model";

const { messages } = nls.changePassword;

/** The first login, if changing the password is one of its steps. */
interface Opener {
  readonly step?: { mandatory: boolean };
  loadNextComponent(): Promise<void>;
}

/**
 * What a screen has to supply, or may replace, to reuse the view model.
 */
interface Difference {
  fetchPolicy: (roles: string[]) => Promise<PasswordPolicy>;
  /** Converts the passwords before they are sent, e.g. encrypts them. By default they are sent as entered. */
  prepare?: (passwords: [old: string, changed: string]) => Promise<[SentPassword, SentPassword]>;
  /** True if the first login offers other ways to log in after the change, before its next step. */
  showLoginOptions?: boolean;
}

export const passwordChange =
  ({ fetchPolicy, prepare = async (passwords) => passwords, showLoginOptions = false }: Difference) =>
  ({ rootModel: flow, dashboard }: ComponentParams<object, Opener>) =>
    viewModel({
      oldPassword: "",
      newPassword: "",
      fields: new ValidationTracker(),
      enterPassword: true,
      flow: dashboard.userData.firstLoginFlowDone === false ? flow : null,
      showLoginOptions,

      opened() {
        dashboard.headerName = messages.heading;
      },
      // Keeps the typed passwords from staying in memory after the screen is left.
      closed() {
        this.oldPassword = "";
        this.newPassword = "";
      },
      async fetchPasswordPolicy() {
        return fetchPolicy(dashboard.userData.userProfile!.roles);
      },
      // Returns the message if the passwords are equal, and otherwise false, which means that the
      // rule is met.
      differs(password: string) {
        return password === this.oldPassword && messages.passwordMissMatch;
      },
      async changePassword() {
        // Stays outside the `finally` below, so that the entries survive if the preparation fails
        // and the user can simply submit again.
        const [oldPassword, changedPassword] = await prepare([this.oldPassword, this.newPassword]);
        // Calls the imported function, not this method. The fields are cleared after a refusal
        // too, but the error still goes on to the caller and the form stays.
        await changePassword({ oldPassword, changedPassword }).finally(() => this.fields.clear());
        // From here on the password has been changed. The form must go even if the next step can't
        // be loaded, because the current password in it would now be wrong.
        try {
          if (!showLoginOptions) await this.flow?.loadNextComponent();
        } finally {
          this.enterPassword = false;
        }
      },
    });

/**
 * Two return types deep, because `passwordChange` returns a function that creates the view model.
 */
export type PasswordChange = ReturnType<ReturnType<typeof passwordChange>>;

export const changePasswordScreen = passwordChange({
  fetchPolicy: fetchOwnPasswordPolicy,
  prepare: (typed) => encrypt(typed, "bare"),
  showLoginOptions: !!shellDevice,
});
