/*
 * Draws the first step of the login form from the view model, which holds the typed values, the
 * captcha and the count of refusals. Each field and its on-screen keyboard are bound to the same
 * property, so both edit one value. The focus starts at the user ID, but goes to the password
 * after a refused or cancelled login or if the user ID is fixed.
 */
import { Skeleton } from "@mantine/core";
import { observer } from "mobx-react-lite";
import type { ReactNode, SyntheticEvent } from "react";
import { lazyComponent } from "@/framework/component";
import type { Captcha } from "@/framework/elements/api/access/captcha";
import { field } from "@/framework/elements/api/fields/field";
import { PasswordField } from "@/framework/elements/api/fields/password-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { nls } from "@/resources/nls/login-form";
import { Keys } from "./keys";
import styles from "./sign-in-form.module.css";
import type { SignInForm } from "./view-model";

const { labels } = nls.loginForm;

/**
 * Fills the captcha's place after an earlier refusal while its model is fetched, and then while
 * the component itself loads.
 */
const loading = <Skeleton h={175} />;
/**
 * The module exports the field by name, so it's mapped to the `default` that a lazy component
 * expects.
 */
const CaptchaField = lazyComponent<{ captcha: Captcha }>(
  () => import("@/framework/elements/api/access/captcha-field").then((module) => ({ default: module.CaptchaField })),
  loading,
);

export interface CredentialsProps {
  vm: SignInForm;
  /** True if the browser must not fill in the fields. Copying from them and pasting a password are then disabled, too. */
  guarded?: boolean;
  placeholders?: { username: string; password: string };
}

/** The fields for user ID and password, each with an on-screen keyboard. */
export const Credentials = observer(({ vm, guarded = false, placeholders }: CredentialsProps) => (
  <>
    {guarded && <Decoys />}
    <Guarded guards={guarded && copying}>
      <TextField
        id="login_username"
        label={labels.username}
        placeholder={placeholders?.username}
        required={nls.userIdRequired}
        autoComplete={guarded ? "off" : "username"}
        autoCapitalize="none"
        spellCheck={false}
        autoFocus={!vm.refused && !vm.usernameLocked}
        readOnly={vm.usernameLocked}
        {...field(vm, "username")}
      />
      {!vm.usernameLocked && <Keys element="login_username" {...field(vm, "username")} />}
    </Guarded>
    <Guarded guards={guarded && { ...copying, onPaste: refuse }}>
      <PasswordField
        id="login_password"
        label={labels.password}
        placeholder={placeholders?.password}
        required={nls.passwordRequired}
        autoComplete={guarded ? "off" : "current-password"}
        autoFocus={vm.refused > 0 || vm.usernameLocked}
        {...field(vm, "password")}
      />
      <Keys element="login_password" {...field(vm, "password")} />
    </Guarded>
    {vm.captcha ? <CaptchaField captcha={vm.captcha} /> : vm.wasRefused && loading}
  </>
));

/**
 * Cancels the browser's own action for the event, so nothing is copied, cut or pasted and no
 * context menu opens.
 */
const refuse = (event: SyntheticEvent) => event.preventDefault();
/**
 * Both fields get these when guarded. The password adds `onPaste`, so a user ID can still be
 * pasted.
 */
const copying = { onCopy: refuse, onCut: refuse, onContextMenu: refuse };

/**
 * Spreading `false` adds no properties, so an unguarded field gets a plain wrapper. The handlers
 * sit on the wrapper and receive the events that bubble up from the field.
 */
const Guarded = ({ guards, children }: { guards: object | false; children: ReactNode }) => (
  <div className={styles.field} {...guards}>
    {children}
  </div>
);

/** Hidden fields for browsers that ignore `autocomplete="off"`: they fill in the first fields that they find. */
const Decoys = () => (
  <div hidden>
    <input type="text" name="usernameremembered" autoComplete="off" tabIndex={-1} />
    <input type="password" name="passwordremembered" autoComplete="off" tabIndex={-1} />
  </div>
);
