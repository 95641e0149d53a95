/*
 * Shows a small dialog after a mail was sent; closing it is left to the caller through onClose.
 * Both the dialog itself and its button use that callback.
 */
import { Button, Group } from "@mantine/core";
import { format } from "@/base-models/formatters";
import { Modal } from "@/framework/elements/api/display/modal";
import type { Sent } from "./letters";
import { nls } from "./mailbox.texts";

/** Confirms that a mail was sent, with the reference number if the bank returned one. */
export function SentNotice({ answer, onClose }: { answer: Sent; onClose: () => void }) {
  // An answer without a mail gives undefined here, which selects the message that has no reference
  // number.
  const { interactionId } = answer.mail ?? {};
  const { sentSuccessMessage, sentSuccessMessageLocal } = nls.labels;
  return (
    <Modal title={nls.headers.successHeader} size="sm" onClose={onClose}>
      <p>{interactionId ? format(sentSuccessMessage, { interactionId }) : sentSuccessMessageLocal}</p>
      <Group justify="end">
        <Button data-autofocus onClick={onClose}>
          {nls.buttons.ok}
        </Button>
      </Group>
    </Modal>
  );
}
