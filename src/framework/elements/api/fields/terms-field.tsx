import { Anchor } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { type ReactNode, useState } from "react";
import { Modal } from "../display/modal";
import { AgreementField, type AgreementProps } from "./agreement-field";
import styles from "./terms-field.module.css";

interface Props extends AgreementProps {
  /** Text of the link that opens the terms in a window. Without it, the terms are shown above the checkbox. */
  link?: string;
  /** Help that tells the user to read the terms. If they accept them without having opened the window, it opens then. */
  unread?: string;
  children: ReactNode;
}

/** Terms to read and accept. */
export const TermsField = observer(({ link, unread, children, onChange, ...props }: Props) => {
  const [reading, setReading] = useState(false);
  const [opened, setOpened] = useState(!unread);
  const open = () => {
    setReading(true);
    setOpened(true);
  };
  const accept = (text: string) => {
    onChange(text);
    if (text && !opened) open();
  };
  return (
    <div className={styles.terms}>
      {!link && (
        // biome-ignore lint/a11y/noNoninteractiveTabindex: the keyboard can only scroll an element that has the focus
        <section className={styles.text} aria-label={props.label} tabIndex={0}>
          {children}
        </section>
      )}
      <AgreementField help={unread} onChange={accept} {...props} />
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
});
