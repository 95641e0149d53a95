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
   * The configuration value that holds the page's address, or a call that asks for it, and maybe for what the page is told by a form. The phone's
   * browser takes none from the app: there the call writes what is no secret into the address.
   */
  property: string | (() => Promise<string | Posted | undefined>);
  /** What must hold before the customer is asked. */
  check?: () => Promise<boolean>;
  /** Follows once the page is open. */
  then?: () => unknown;
  disabled?: boolean;
  /** One of several ways beside each other. */
  oneOfMany?: boolean;
  texts: { heading: string; question: string; confirm: string; cancel: string };
}

async function configured(property: string): Promise<string | undefined> {
  const address = await bankProperty("dayoneconfig", property);
  return address && pageAddress(address);
}

/** Leads to an outside page, in a new window, once the customer has agreed. Only then is the bank asked where that page is. */
export function HandOver({ label, property, check, then, disabled, oneOfMany, texts }: Props) {
  const [asking, setAsking] = useState(false);
  /** Whoever says no while the bank still looks for the address stays here. */
  const agreed = useRef(false);
  const close = () => {
    agreed.current = false;
    setAsking(false);
  };
  const leave = async () => {
    agreed.current = true;
    const address = await (typeof property === "string" ? configured(property) : property());
    if (!address || !agreed.current) return; // another try may find it
    if (typeof address === "string") openWindow(address);
    else submitForm(address, "_blank");
    close();
    await then?.();
  };
  const staff = typeof property === "function" && !!helpDesk(); // the partner may be told who comes, and staff would act as the customer there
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
