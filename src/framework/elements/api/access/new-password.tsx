import { Button, VisuallyHidden } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useContext, useEffect, useId, useLayoutEffect, useState } from "react";
import type { Reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { device } from "@/base-models/device";
import { Dashboard } from "@/framework/component";
import { fetchPolicyFor } from "@/records/authentication";
import { brokenPasswordRules, holdsDetail, type PasswordPolicy, strengthOf } from "@/records/password-policies";
import { nls } from "@/resources/nls/change-password";
import { Loaded } from "../calls/loaded";
import { useReading } from "../calls/use-reading";
import { FloatingPanel } from "../display/floating-panel";
import { BeingSent } from "../fields/closed-while-sent";
import { type FieldProps, fieldValue } from "../fields/field-state";
import { TwiceField } from "../fields/twice-field";
import { Tracker } from "../fields/validation-group";
import styles from "./new-password.module.css";
import { fetchOwnDetails, type PasswordOwner, personalDetailsOf } from "./own-details";
import { PolicyRules } from "./policy-rules";

const { changePassword } = nls;
const { messages } = changePassword;

interface Props extends Pick<FieldProps<string>, "name" | "value" | "onChange" | "required" | "rule" | "disabled"> {
  label?: string;
  /** The second field's label. */
  repeat?: string;
  mismatch?: string;
  /** The error if the second field is left empty. */
  missing?: string;
  /** Runs if the user submits the form while the two entries differ. Both fields are cleared before. */
  onDiffer?: () => void;
  /** Reads the password policy that applies to the user. By default, it's the one for visitors who haven't logged in. */
  policy?: () => Promise<PasswordPolicy>;
  /** The details of the user whose password it is. By default, those of the user who is logged in. */
  owner?: PasswordOwner;
  /** An additional rule, which only the bank can check. */
  further?: string;
}

const fetchVisitorPolicy = () => fetchPolicyFor();

/**
 * A new password, entered twice, with the bank's rules for it. A password that breaks a rule can still be sent, as the bank decides. Only
 * on a phone, where the rules are hidden, they are shown instead.
 */
export const NewPassword = observer(({ policy: fetchPolicy = fetchVisitorPolicy, owner, further, ...props }: Props) => {
  // If the rules can't be read again, the known ones stay.
  const policy: Reading<PasswordPolicy> = useReading(() => (policy.value ? unlessFailed(fetchPolicy, policy.value) : fetchPolicy()));
  const isSent = useContext(BeingSent);
  useEffect(() => {
    if (!isSent && policy.value) policy.retry(); // the bank may have refused the password because its rules have changed
  }, [isSent, policy]);
  const password = fieldValue(props) ?? "";
  const dashboard = useContext(Dashboard);
  const signedIn = useReading(() => fetchOwnDetails(dashboard?.userData ?? {}, dashboard?.appData?.segment));
  const isPersonal = policy.value && holdsDetail(password, policy.value, personalDetailsOf(owner ?? signedIn.value ?? {}));
  const broken =
    password && policy.value ? [...brokenPasswordRules(password, policy.value), ...(isPersonal ? (["personal"] as const) : [])] : null;
  const [open, setOpen] = useState(false);
  const id = useId();
  const tracker = useContext(Tracker);
  const isHidden = device.small;

  useLayoutEffect(() => {
    if (!isHidden || !broken?.length) return;
    const check = () => {
      setOpen(true);
      return false;
    };
    return tracker?.add({ id, check, clear() {} });
  });

  const rules = (
    <Loaded reading={policy}>
      {(value) => <PolicyRules policy={value} broken={broken} isPersonalOpen={isPersonal === undefined} further={further} />}
    </Loaded>
  );
  return (
    <TwiceField
      label={messages.newPasswordLabel}
      repeat={messages.reEnterPasswordLabel}
      mismatch={messages.passwordMatch}
      required
      {...props}
      password
    >
      <div className={isHidden ? undefined : styles.rules}>
        <div className={styles.head}>
          {isHidden ? (
            <Button id={id} variant="transparent" size="compact-md" px={0} onClick={() => setOpen(true)}>
              {changePassword.passwordPolicyAlt}
            </Button>
          ) : (
            messages.passwordPolicy
          )}
          <span role="status">
            {broken && (
              <>
                <VisuallyHidden>{messages.strength} </VisuallyHidden>
                {messages.strengths[strengthOf(broken)]}
              </>
            )}
          </span>
        </div>
        {!isHidden && rules}
      </div>
      {open && (
        <FloatingPanel title={messages.passwordPolicy} onClose={() => setOpen(false)}>
          {rules}
        </FloatingPanel>
      )}
    </TwiceField>
  );
});
