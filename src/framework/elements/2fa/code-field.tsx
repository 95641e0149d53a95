import { ActionIcon, TextInput } from "@mantine/core";
import { IconEye, IconEyeOff } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { type CSSProperties, useState } from "react";
import { type FieldProps, fieldValue } from "@/framework/elements/api/fields/field-state";
import { unwritten } from "@/framework/elements/api/fields/unwritten";
import { useField } from "@/framework/elements/api/fields/use-field";
import { nls } from "@/resources/nls/otp-screen";
import styles from "./code-field.module.css";

interface Props extends FieldProps<string> {
  length: number;
  /** The error if digits are missing, or if there are too many. */
  incomplete?: string;
  /** True for a code that stays the same, such as a passcode. It's hidden until the user chooses to see it. */
  secret?: boolean;
  autoFocus?: boolean;
  onComplete?: () => void;
}

/**
 * A field for a code of digits, with a box for each. If the user types or pastes too many digits, all of them are shown: without the last
 * ones it would be a different code.
 */
export const CodeField = observer((props: Props) => {
  const { length, incomplete = nls.correctOTPMsg, secret = false, autoFocus, onComplete } = props;
  const { length: typed = 0 } = fieldValue(props) ?? "";
  const { value, change, control } = useField(
    { required: incomplete, eager: typed > length, ...props },
    { rule: (code) => code.length !== length && incomplete },
  );
  const [hidden, setHidden] = useState(secret);
  const boxes = Array.from({ length: Math.max(length, typed) }, (_, at) => at + 1);
  const next = Math.min(typed + 1, boxes.length);

  const enter = (entry: string) => {
    const code = entry.replace(/\D/g, "");
    if (code === (value ?? "")) return;
    change(code);
    if (code.length === length && typed < length) onComplete?.();
  };

  return (
    <TextInput
      {...control}
      ref={unwritten}
      type="tel"
      autoComplete={secret ? "off" : "one-time-code"}
      autoFocus={autoFocus}
      data-autofocus={autoFocus}
      style={{ "--boxes": boxes.length } as CSSProperties}
      variant="unstyled"
      classNames={{ wrapper: styles.code, input: styles.digits, section: styles.section }}
      data-hidden={hidden || undefined}
      value={value ?? ""}
      // Selects the whole code, so that typing or pasting replaces it.
      onClick={(event) => event.currentTarget.select()}
      onPaste={(event) => event.currentTarget.select()}
      onChange={(event) => enter(event.currentTarget.value)}
      leftSection={boxes.map((place) => (
        <span key={place} className={styles.box} data-next={place === next || undefined} data-beyond={place > length || undefined} />
      ))}
      rightSection={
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
      }
    />
  );
});
