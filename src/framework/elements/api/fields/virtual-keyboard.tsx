import { ActionIcon, Button, Popover } from "@mantine/core";
import { IconKeyboard } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { nls } from "@/resources/nls/virtual-keypad";
import { type BindingProps, fieldValue } from "./field-state";
import styles from "./virtual-keyboard.module.css";

const plain = ["1234567890", "qwertyuiop", "asdfghjkl`", "zxcvbnm,./", "-=[]\\;'"];
const shifted = ["!@#$%^&*()", "QWERTYUIOP", "ASDFGHJKL~", "ZXCVBNM<>?", '_+{}|:"'];

interface Props extends BindingProps<string> {
  /** The id of the field that the keys type into. */
  element: string;
  /** Open from the start. */
  opened?: boolean;
  /** How far below its button the keys appear, so that they leave the field in sight. */
  offset?: number;
}

/** An on-screen keyboard: programs that record the device's own keys don't learn what is typed. */
export const VirtualKeyboard = observer(({ element, opened = false, offset, ...bound }: Props) => {
  const [open, setOpen] = useState(opened);
  const [caps, setCaps] = useState(false);
  const [shift, setShift] = useState(false);
  const text = fieldValue(bound) ?? "";
  const target = () => document.getElementById(element) as HTMLInputElement | null;

  const type = (character: string) => {
    bound.onChange(text + character);
    setShift(false);
  };
  const keyAt = (row: number, at: number) => {
    const [low, high] = [plain[row]![at]!, shifted[row]![at]!];
    return shift !== (caps && /[a-z]/.test(low)) ? high : low;
  };
  const next = () => {
    setOpen(false);
    const controls = [...(target()?.form?.querySelectorAll<HTMLElement>("input, select, textarea, button[type=submit]") ?? [])];
    controls[controls.indexOf(target()!) + 1]?.focus();
  };
  /** Submits the form. The keypad closes, so that it doesn't cover the form's messages. */
  const send = () => {
    setOpen(false);
    target()?.form?.requestSubmit();
  };
  const special = [
    { label: nls.capsLock, pressed: caps, press: () => setCaps(!caps) },
    { label: nls.shift, pressed: shift, press: () => setShift(!shift) },
    { label: nls.space, press: () => type(" ") },
    { label: nls.delete, press: () => bound.onChange(text.slice(0, -1)) },
    { label: nls.tab, press: next },
    { label: nls.return, press: send },
    { label: nls.enter, press: send },
  ];

  return (
    <Popover opened={open} onChange={setOpen} position="bottom-end" offset={offset} shadow="md" returnFocus>
      <Popover.Target>
        <ActionIcon
          variant="subtle"
          color="gray"
          size="lg"
          tabIndex={-1} // the Tab key skips this button and leads to the next field
          aria-label={nls.openKeyboard}
          title={nls.openKeyboard}
          onClick={() => setOpen(!open)}
        >
          <IconKeyboard size={20} />
        </ActionIcon>
      </Popover.Target>
      <Popover.Dropdown className={styles.keypad} dir="ltr">
        {plain.map((keys, row) => (
          <div key={keys} className={styles.row}>
            {[...keys].map((key, at) => (
              <Button key={key} variant="default" onClick={() => type(keyAt(row, at))}>
                {keyAt(row, at)}
              </Button>
            ))}
          </div>
        ))}
        <div className={styles.row}>
          {special.map(({ label, pressed, press }) => (
            <Button key={label} variant={pressed ? "filled" : "default"} aria-pressed={pressed} onClick={press}>
              {label}
            </Button>
          ))}
        </div>
      </Popover.Dropdown>
    </Popover>
  );
});
