/*
 * Shows a text button that opens a dialog with four rules for uploading, and keeps in its own
 * state whether the dialog is open.
 */
import { Button } from "@mantine/core";
import { useState } from "react";
import { Modal } from "@/framework/elements/api/display/modal";
import { nls } from "@/resources/nls/application-documents";

/** A button that opens the rules for uploading documents. */
export const Instructions = () => {
  const [open, setOpen] = useState(false);
  // The dialog is rendered only while `open` is true, so closing it takes it off the page.
  return (
    <>
      <Button variant="transparent" size="compact-md" px={0} onClick={() => setOpen(true)}>
        {nls.uploadDocumentText2}
      </Button>
      {open && (
        <Modal title={nls.uploadDocumentPolicyTitle} onClose={() => setOpen(false)}>
          <ul>
            {[nls.documentIns1, nls.documentIns2, nls.documentIns3, nls.documentIns4].map((text) => (
              <li key={text}>{text}</li>
            ))}
          </ul>
        </Modal>
      )}
    </>
  );
};
