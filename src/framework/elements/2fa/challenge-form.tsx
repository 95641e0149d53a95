import { observer } from "mobx-react-lite";
import { type ReactNode, useState } from "react";
import { closeNotificationMessages, messages, showMessages } from "@/base-models/messages";
import type { AuthViewModel } from "@/base-models/second-factor";
import { type Row, Rows } from "@/framework/elements/api/display/rows";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { bundle } from "@/resources/bundle";
import { nls } from "@/resources/nls/otp-screen";
import styles from "./2fa.module.css";
import { cancelAuthenticationScreen } from "./cancel";

const { wrong } = bundle("challenge-form", { wrong: "That's not right. Please try again." });

interface Props {
  authentication: AuthViewModel;
  heading: string;
  message?: string;
  /** Further rows below the reference number and the attempts left. */
  rows?: (Row | false)[];
  /** True if the reference number is one of the form's fields. It isn't shown as a row then. */
  ownReference?: boolean;
  /** The user's entries. They're cleared after a wrong answer. */
  typed: Record<string, string>;
  /** Sends the user's second factor. */
  onSubmit: () => Promise<void>;
  submit?: string;
  /** The error for a wrong answer if the bank gives no reason. */
  invalid?: string;
  notes?: string[];
  children?: ReactNode;
}

/**
 * The form that all challenge screens use. It shows the challenge's details and the screen's fields, and lets the user try again after a
 * wrong answer.
 */
export const ChallengeForm = observer((props: Props) => {
  const {
    authentication,
    heading,
    message,
    rows = [],
    ownReference,
    typed,
    onSubmit,
    submit,
    invalid = wrong,
    notes = [],
    children,
  } = props;
  const [attempt, setAttempt] = useState(0);
  const [first] = useState(message);
  const { authType, referenceNo, attemptsLeft } = authentication.challenge;

  const send = async () => {
    const challenge = authentication.serverResponse;
    closeNotificationMessages("error");
    await onSubmit();
    if (authentication.serverResponse === challenge) return;
    for (const name of Object.keys(typed)) typed[name] = "";
    setAttempt(attempt + 1);
    const explained = messages.some(({ severity }) => severity === "error");
    if (!explained && authentication.challenge.authType === authType) showMessages(null, [invalid]);
  };

  return (
    <>
      <FormPage
        key={attempt}
        heading={heading}
        onSubmit={send}
        submit={submit}
        autoFocus={!children}
        onCancel={() => cancelAuthenticationScreen(authentication)}
      >
        {message && (
          <p className={styles.message}>
            <span>{message}</span>
            {/* Keeps the room of the first message, so that nothing moves when the message changes. */}
            {message !== first && <span aria-hidden>{first}</span>}
          </p>
        )}
        <Rows
          rows={[
            !ownReference && { label: nls.referenceNo, value: referenceNo },
            { label: nls.allowedAttempts, value: attemptsLeft },
            ...rows,
          ]}
        />
        {children}
      </FormPage>
      <ul className={styles.notes}>
        {notes.map((note) => (
          <li key={note}>{note}</li>
        ))}
      </ul>
    </>
  );
});
