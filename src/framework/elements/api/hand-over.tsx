import { Button, Group } from "@mantine/core";
import { useState } from "react";
import { openPortal } from "@/framework/base-models/portal";
import { CallButton } from "./call-button";
import { Modal } from "./modal";

interface Props {
  label: string;
  /** The configuration value that holds the page's address. */
  property: string;
  /** Follows once the page is open. */
  then?: () => unknown;
  texts: { heading: string; question: string; confirm: string; cancel: string };
}

/** Leads to an outside page, in a new window, once the customer knows about it. */
export function HandOver({ label, property, then, texts }: Props) {
  const [asking, setAsking] = useState(false);
  const close = () => setAsking(false);
  const open = async () => {
    if (!(await openPortal(property))) return;
    close();
    await then?.();
  };
  return (
    <>
      <Button size="md" onClick={() => setAsking(true)}>
        {label}
      </Button>
      {asking && (
        <Modal title={texts.heading} size="sm" onClose={close}>
          <p>{texts.question}</p>
          <Group justify="end">
            <Button variant="default" onClick={close}>
              {texts.cancel}
            </Button>
            <CallButton onClick={open} data-autofocus>
              {texts.confirm}
            </CallButton>
          </Group>
        </Modal>
      )}
    </>
  );
}
