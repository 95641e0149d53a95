/*
 * Shows an entered invoice in two ways: as rows with its commodities, and on demand as a full
 * sheet in a window. Both are built from the same payload conversion, so they show the data in the
 * form in which it is sent.
 */
import { Anchor } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { Modal } from "@/framework/elements/api/display/modal";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { childScreen } from "@/framework/screen";
import { type EnteredInvoice, payloadOf } from "../invoice-entry";
import { Commodities, invoiceRows } from "../invoice-rows";
import { InvoiceSheet } from "../invoice-sheet";
import { useOwnParty } from "../own-party";
import { nls } from "./texts";

/** Shows the invoice as the buyer will see it, with the user's company as the supplier. */
const Preview = observer(({ entered }: { entered: EnteredInvoice }) => {
  // Undefined while the own party isn't known, in which case the sheet gets no supplier name.
  const supplierName = useOwnParty()?.personalDetails.fullName;
  return <InvoiceSheet invoice={{ ...payloadOf(entered), programName: entered.programName, supplierName }} />;
});

const Entered = observer(({ entered }: { entered: EnteredInvoice }) => {
  // The preview is mounted only while this is true, so the own party isn't asked for until the
  // user opens it.
  const [isShown, show] = useState(false);
  const invoice = payloadOf(entered);
  return (
    <>
      <RowSections rows={invoiceRows(invoice)} />
      <Commodities invoice={invoice} />
      <Anchor component="button" type="button" onClick={() => show(true)}>
        {nls.previewInvoice}
      </Anchor>
      {isShown && (
        <Modal title={nls.previewInvoice} size="xl" onClose={() => show(false)}>
          <Preview entered={entered} />
        </Modal>
      )}
    </>
  );
});

/** Shows the details of an invoice that hasn't been sent yet. */
export default childScreen((entered: EnteredInvoice) => <Entered entered={entered} />);
