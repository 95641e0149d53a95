/*
 * Checks for a product on the click and asks for one if there's none. The window and the separate
 * page both show the component `view-rd-interest-rate` for the same product ID, so a change to
 * that component affects both. Whether the window is open is local state, which the surrounding
 * form doesn't need to know.
 */
import { Anchor, Button, Group } from "@mantine/core";
import { useState } from "react";
import { device } from "@/base-models/device";
import { showMessages } from "@/base-models/messages";
import { Component, useDashboard } from "@/framework/component";
import { Modal } from "@/framework/elements/api/display/modal";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "./texts";

/** A link to the interest rates of the chosen product. They open in a window on large screens, and otherwise on a page of their own. */
export function InterestSlabs({ productId }: { productId: string | undefined }) {
  const [open, setOpen] = useState(false);
  const dashboard = useDashboard();
  const close = () => setOpen(false);
  const show = () => {
    if (!productId) return showMessages(null, [nls.validate.product]);
    // The screen size is checked at the click. Rates that are already open in the window stay
    // there if the size changes later.
    if (device.large) setOpen(true);
    else dashboard.loadComponent("view-rd-interest-rate", { productId });
  };
  return (
    <div>
      <Anchor component="button" type="button" onClick={show}>
        {nls.depositDetail.viewRates}
      </Anchor>
      {open && productId && (
        <Modal title={nls.depositDetail.viewRates} onClose={close}>
          <Component name="view-rd-interest-rate" family="recurring-deposit" params={{ productId }} />
          <Group justify="end">
            <Button onClick={close}>{generic.common.ok}</Button>
          </Group>
        </Modal>
      )}
    </div>
  );
}
