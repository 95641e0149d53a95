import { Anchor, Button, Group } from "@mantine/core";
import { useState } from "react";
import { showMessages } from "@/framework/base-models/messages";
import { Component } from "@/framework/component";
import { Modal } from "@/framework/elements/api/display/modal";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "./texts";

/** The rates of the chosen product, in a window over the form. */
export function InterestSlabs({ productId }: { productId: string | undefined }) {
  const [open, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <div>
      <Anchor component="button" type="button" onClick={() => (productId ? setOpen(true) : showMessages(null, [nls.validate.product]))}>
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
