/*
 * Builds the model and the view of a screen on which a secret unlocks the login. The caller
 * supplies the texts and a function that draws the entry field. That field hands the entry to
 * `attempt`, which passes it to the parent form's `unlock` and shows the result.
 */
import { Alert, Button } from "@mantine/core";
import type { ReactNode } from "react";
import { type ComponentParams, type Screen, screen, viewModel } from "@/framework/screen";
import type { LoginFormMobile } from "../login-form-mobile/view-model";
import styles from "../sign-in/sign-in-form.module.css";

interface Texts {
  close: string;
  closeAlt: string;
  invalidPin: string;
  loading: string;
  maximumRetrysExceeded: string;
}

/**
 * Binding the texts first leaves a function that takes just the parameters that `screen` passes.
 */
const phoneSecret =
  ({ invalidPin, maximumRetrysExceeded }: Texts) =>
  ({ rootModel: login }: ComponentParams<object, LoginFormMobile>) =>
    viewModel({
      login,
      secret: "",
      message: "",
      busy: false,

      async attempt(secret: string) {
        // An entry that arrives while another is being checked is dropped.
        if (this.busy) return;
        Object.assign(this, { secret, message: "", busy: true });
        const refusal = await login.unlock(secret);
        Object.assign(this, { secret: "", message: refusal === "invalid" ? invalidPin : "", busy: false });
        if (refusal !== "locked") return;
        // Reached for "locked" alone: the text goes to the parent's form, while this screen's own
        // `message` stays empty.
        login.form.message = maximumRetrysExceeded;
        login.closeAlternateLogin();
      },
    });

type PhoneSecret = ReturnType<ReturnType<typeof phoneSecret>>;

/** Creates the screen for a PIN or a pattern. An entry is checked as soon as it's complete. */
export const phoneSecretScreen = (heading: string, texts: Texts, field: (vm: PhoneSecret) => ReactNode): Screen =>
  screen(phoneSecret(texts), (vm) => (
    <div className={styles.form}>
      <h1>{heading}</h1>
      {vm.message && (
        <Alert color="red" role="alert">
          {vm.message}
        </Alert>
      )}
      {field(vm)}
      {vm.busy && <p role="status">{texts.loading}</p>}
      <Button variant="default" title={texts.closeAlt} onClick={vm.login.closeAlternateLogin}>
        {texts.close}
      </Button>
    </div>
  ));
