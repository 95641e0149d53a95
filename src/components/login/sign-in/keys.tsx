import { ActionIcon } from "@mantine/core";
import { IconKeyboard } from "@tabler/icons-react";
import type { ComponentProps } from "react";
import type { VirtualKeyboard as Keyboard } from "@/framework/elements/api/fields/virtual-keyboard";
import { lazyPopup } from "@/framework/lazy-popup";
import { nls } from "@/resources/nls/virtual-keypad";
import styles from "./sign-in-form.module.css";

const opener = (onClick?: () => void) => (
  <ActionIcon
    variant="subtle"
    color="gray"
    size="lg"
    tabIndex={-1} // the Tab key leads straight to the next field
    aria-label={nls.openKeyboard}
    title={nls.openKeyboard}
    onClick={onClick}
  >
    <IconKeyboard size={20} />
  </ActionIcon>
);

type KeyboardProps = ComponentProps<typeof Keyboard>;

const VirtualKeyboard = lazyPopup<KeyboardProps>(
  () => import("@/framework/elements/api/fields/virtual-keyboard").then((module) => ({ default: module.VirtualKeyboard })),
  opener,
);

/** The button for the on-screen keyboard. Few users need it, so it's loaded on demand. */
export const Keys = (props: KeyboardProps) => (
  <div className={styles.keys}>
    <VirtualKeyboard {...props} opened offset={52} />
  </div>
);
