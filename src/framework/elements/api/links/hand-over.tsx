import { Button, Group } from "@mantine/core";
import { useState } from "react";
import { findPortal, openWindow } from "@/framework/base-models/portal";
import { type Posted, submitForm } from "@/framework/base-models/post-form";
import { CallButton } from "../calls/call-button";
import { Modal } from "../display/modal";

interface Props {
  label: string;
  /** The configuration value that holds the page's address, or a call that asks for it, and maybe for what the page is told. */
  property: string | (() => Promise<string | Posted | undefined>);
  /** Follows once the page is open. */
  then?: () => unknown;
  disabled?: boolean;
  texts: { heading: string; question: string; confirm: string; cancel: string };
}

/** Counts what was pressed: only the last is asked about, however late the bank answers. */
let pressed = 0;

/** Leads to an outside page, in a new window, once the customer knows about it. */
export function HandOver({ label, property, then, disabled, texts }: Props) {
  // Known before the question, so that the window opens with the answer's own click: browsers block any other.
  const [address, setAddress] = useState<string | Posted>();
  const close = () => setAddress(undefined);
  return (
    <>
      <CallButton
        size="md"
        disabled={disabled}
        onClick={async () => {
          const own = ++pressed;
          const found = await (typeof property === "string" ? findPortal(property) : property());
          if (own === pressed) setAddress(found);
        }}
      >
        {label}
      </CallButton>
      {address && (
        <Modal title={texts.heading} size="sm" onClose={close}>
          <p>{texts.question}</p>
          <Group justify="end">
            <Button variant="default" onClick={close}>
              {texts.cancel}
            </Button>
            <CallButton
              data-autofocus
              onClick={async () => {
                if (typeof address === "string") openWindow(address);
                else submitForm(address, "_blank");
                close();
                await then?.();
              }}
            >
              {texts.confirm}
            </CallButton>
          </Group>
        </Modal>
      )}
    </>
  );
}
