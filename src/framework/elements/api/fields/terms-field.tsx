import { Anchor } from "@mantine/core";
import { type ReactNode, useState } from "react";
import { Modal } from "../display/modal";
import { CheckField } from "./check-field";
import type { FieldProps } from "./field-state";
import styles from "./terms-field.module.css";

interface Props extends FieldProps<boolean> {
  /** The words that open the terms in a window. Without them the terms stand above the box to tick. */
  link?: string;
  /** Said to who accepts the terms without having opened that window. */
  unread?: string;
  children: ReactNode;
}

/** Terms to read and accept. */
export function TermsField({ link, unread, children, ...props }: Props) {
  const [reading, setReading] = useState(false);
  const [opened, setOpened] = useState(!unread);
  const open = () => {
    setReading(true);
    setOpened(true);
  };
  return (
    <div className={styles.terms}>
      {!link && (
        // biome-ignore lint/a11y/noNoninteractiveTabindex: the keyboard scrolls what has the focus
        <section className={styles.text} aria-label={props.label} tabIndex={0}>
          {children}
        </section>
      )}
      <CheckField required rule={() => !opened && unread} {...props} />
      {link && (
        <Anchor component="button" type="button" onClick={open}>
          {link}
        </Anchor>
      )}
      {reading && link && (
        <Modal title={link} size="lg" onClose={() => setReading(false)}>
          {children}
        </Modal>
      )}
    </div>
  );
}
