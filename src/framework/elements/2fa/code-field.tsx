import { ActionIcon, PinInput } from "@mantine/core";
import { IconEye, IconEyeOff } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { useEffect, useRef, useState } from "react";
import { FieldGroup } from "@/framework/elements/api/fields/field-group";
import type { FieldProps } from "@/framework/elements/api/fields/field-state";
import { unwritten } from "@/framework/elements/api/fields/unwritten";
import { useField } from "@/framework/elements/api/fields/use-field";
import { nls } from "@/resources/nls/otp-screen";
import styles from "./2fa.module.css";

interface Props extends FieldProps<string> {
  length: number;
  /** Said when digits are missing. */
  incomplete?: string;
  /** A code that stays the same: it is hidden until the user wants to see it. */
  secret?: boolean;
  autoFocus?: boolean;
  onComplete?: () => void;
}

/** A code of digits, one in each box. */
export const CodeField = observer((props: Props) => {
  const { length, incomplete = nls.correctOTPMsg, secret = false, autoFocus, onComplete } = props;
  const { value, change, control } = useField({ required: incomplete, ...props }, { rule: (code) => code.length < length && incomplete });
  const [hidden, setHidden] = useState(secret);
  const first = useRef<HTMLInputElement>(null);
  // A code that was refused is typed anew.
  useEffect(() => {
    if (!value && document.getElementById(control.id)?.contains(document.activeElement)) first.current?.focus();
  }, [value, control.id]);
  return (
    <FieldGroup control={control}>
      <div ref={unwritten} className={styles.code}>
        <PinInput
          ref={first}
          length={length}
          type="number"
          oneTimeCode={!secret}
          placeholder=""
          size="md"
          error={!!control.error}
          disabled={props.disabled}
          readOnly={props.readOnly}
          variant={control.variant}
          classNames={{ root: styles.boxes, pinInput: styles.box, input: hidden ? styles.hidden : undefined }}
          value={value ?? ""}
          onChange={change}
          onComplete={onComplete}
          autoFocus={autoFocus}
          getInputProps={(at) => ({
            "aria-label": `${props.label} ${at + 1}`,
            "data-autofocus": (autoFocus && at === 0) || undefined,
            // A code is typed from its start.
            onClick: () => first.current?.focus(),
          })}
        />
        <ActionIcon
          variant="subtle"
          color="gray"
          c="dimmed"
          size="lg"
          aria-label={nls.togglePasswordAlt}
          title={nls.togglePasswordTitle}
          aria-pressed={!hidden}
          onClick={() => setHidden(!hidden)}
        >
          {hidden ? <IconEye size={20} /> : <IconEyeOff size={20} />}
        </ActionIcon>
      </div>
    </FieldGroup>
  );
});
