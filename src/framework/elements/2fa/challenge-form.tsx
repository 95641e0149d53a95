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
  /** Shown below the reference number and the attempts left. */
  rows?: (Row | false)[];
  /** The reference number is one of the fields. */
  ownReference?: boolean;
  /** What the user types. A wrong answer empties it. */
  typed: Record<string, string>;
  /** Hands the answer over. */
  onSubmit: () => Promise<void>;
  submit?: string;
  /** Said of a wrong answer where the bank says nothing. */
  invalid?: string;
  notes?: string[];
  children?: ReactNode;
}

/** What every challenge screen has: what it is about, its fields, and another try after a wrong answer. */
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
            {/* The room of what is said until the bank has told where the code is: nothing moves then. */}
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
