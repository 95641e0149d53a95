import { ActionIcon } from "@mantine/core";
import { IconKeyboard } from "@tabler/icons-react";
import { type ComponentProps, useState } from "react";
import { later } from "@/framework/component";
import type { VirtualKeyboard as Keyboard } from "@/framework/elements/api/virtual-keyboard";
import { nls } from "@/resources/nls/virtual-keypad";
import styles from "./sign-in-form.module.css";

const opener = (onClick?: () => void) => (
  <ActionIcon variant="subtle" color="gray" size="lg" aria-label={nls.openKeyboard} title={nls.openKeyboard} onClick={onClick}>
    <IconKeyboard size={20} />
  </ActionIcon>
);

type KeyboardProps = ComponentProps<typeof Keyboard>;

const VirtualKeyboard = later<KeyboardProps>(
  () => import("@/framework/elements/api/virtual-keyboard").then((module) => ({ default: module.VirtualKeyboard })),
  opener(),
);

/** The way to the keys on the screen. Few need them, so they are loaded at the first press. */
export function Keys(props: KeyboardProps) {
  const [wanted, setWanted] = useState(false);
  return <div className={styles.keys}>{wanted ? <VirtualKeyboard {...props} opened offset={52} /> : opener(() => setWanted(true))}</div>;
}
