import { ActionIcon } from "@mantine/core";
import { IconKeyboard } from "@tabler/icons-react";
import { type ComponentProps, lazy, useState } from "react";
import { Place } from "@/framework/component";
import type { VirtualKeyboard as Keyboard } from "@/framework/elements/api/virtual-keyboard";
import { nls } from "@/resources/nls/virtual-keypad";
import styles from "./sign-in-form.module.css";

const VirtualKeyboard = lazy(() =>
  import("@/framework/elements/api/virtual-keyboard").then((module) => ({ default: module.VirtualKeyboard })),
);

/** The way to the keys on the screen. Few need them, so they are loaded at the first press. */
export function Keys(props: ComponentProps<typeof Keyboard>) {
  const [wanted, setWanted] = useState(false);
  const button = (
    <ActionIcon
      variant="subtle"
      color="gray"
      size="lg"
      aria-label={nls.openKeyboard}
      title={nls.openKeyboard}
      onClick={() => setWanted(true)}
    >
      <IconKeyboard size={20} />
    </ActionIcon>
  );
  return (
    <div className={styles.keys}>
      {wanted ? (
        <Place placeholder={button}>
          <VirtualKeyboard {...props} opened offset={52} />
        </Place>
      ) : (
        button
      )}
    </div>
  );
}
