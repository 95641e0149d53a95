import { Button, Group } from "@mantine/core";
import { useRef, useState } from "react";
import { bankProperty } from "@/base-models/bank-property";
import { openWindow, pageAddress } from "@/base-models/portal";
import { type Posted, submitForm } from "@/base-models/post-form";
import { helpDesk } from "@/framework/session/help-desk";
import { CallButton } from "../calls/call-button";
import { clickGuard } from "../calls/click-guard";
import { Modal } from "../display/modal";
import { nls } from "./outside-pages.texts";

interface Props {
  label: string;
  /**
   * The configuration value with the page's address, or a call that returns the address. The call may also return a form to send to the
   * page. The phone's browser can't receive a form from the app, so there the call adds to the address whatever isn't secret.
   */
  property: string | (() => Promise<string | Posted | undefined>);
  /** Runs before the question is asked. If it returns false, there is no question. */
  check?: () => Promise<boolean>;
  /** Runs once the page is open. */
  then?: () => unknown;
  disabled?: boolean;
  /** True if the button is one of several next to each other. */
  oneOfMany?: boolean;
  texts: { heading: string; question: string; confirm: string; cancel: string };
}

async function configured(property: string): Promise<string | undefined> {
  const address = await bankProperty("dayoneconfig", property);
  return address && pageAddress(address);
}

/** A button that opens an external page in a new window, after the customer has agreed. Only then is the page's address requested. */
export function HandOver({ label, property, check, then, disabled, oneOfMany, texts }: Props) {
  const [asking, setAsking] = useState(false);
  /** Becomes false if the customer cancels while the address is still being requested. The page isn't opened then. */
  const agreed = useRef(false);
  const close = () => {
    agreed.current = false;
    setAsking(false);
  };
  const leave = async () => {
    agreed.current = true;
    const address = await (typeof property === "string" ? configured(property) : property());
    if (!address || !agreed.current) return; // if there is no address, the question stays open for another try
    if (typeof address === "string") openWindow(address);
    else submitForm(address, "_blank");
    close();
    await then?.();
  };
  // The partner may learn who the customer is, and the help desk would act as the customer there.
  const staff = typeof property === "function" && !!helpDesk();
  return (
    <>
      <CallButton
        size="md"
        variant={oneOfMany ? "default" : undefined}
        disabled={disabled || staff}
        title={staff ? nls.customerOnly : undefined}
        onClick={async () => setAsking(!check || (await check()))}
      >
        {label}
      </CallButton>
      {asking && (
        <Modal title={texts.heading} size="sm" onClose={close}>
          <p>{texts.question}</p>
          <Group justify="end">
            <Button variant="default" onClick={close}>
              {texts.cancel}
            </Button>
            <CallButton data-autofocus onClick={leave} {...clickGuard}>
              {texts.confirm}
            </CallButton>
          </Group>
        </Modal>
      )}
    </>
  );
}
