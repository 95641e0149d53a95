import { Anchor } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { type ReactNode, useContext, useId, useLayoutEffect, useState } from "react";
import { Modal } from "../display/modal";
import { Note } from "../display/question";
import { AgreementField, type AgreementProps } from "./agreement-field";
import { currentOf } from "./field-state";
import styles from "./terms-field.module.css";
import { Tracker } from "./validation-group";

interface Props extends AgreementProps {
  /** The words that open the terms in a window. Without them the terms stand above the box to tick. */
  link?: string;
  /** Said to whoever accepts the terms without having opened that window, once the form is to be sent. It opens then, and he accepts them anew. */
  unread?: string;
  children: ReactNode;
}

/** Terms to read and accept. */
export const TermsField = observer(({ link, unread, children, ...props }: Props) => {
  const [reading, setReading] = useState(false);
  const [opened, setOpened] = useState(!unread);
  const [reminded, setReminded] = useState(false);
  const id = useId();
  const tracker = useContext(Tracker);
  const accepted = currentOf(props);
  const { onChange } = props;
  useLayoutEffect(() => {
    if (opened || !accepted) return;
    const refused = () => {
      onChange("");
      setReminded(true);
    };
    return tracker?.add({ id, check: () => false, refused, clear() {} });
  }, [opened, accepted, onChange, tracker, id]);
  const open = () => {
    setReminded(false);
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
      <AgreementField {...props} />
      {link && (
        <Anchor component="button" type="button" onClick={open}>
          {link}
        </Anchor>
      )}
      {reminded && (
        <Note title={link ?? props.label} onClose={open}>
          {unread}
        </Note>
      )}
      {reading && link && (
        <Modal title={link} size="lg" onClose={() => setReading(false)}>
          {children}
        </Modal>
      )}
    </div>
  );
});
