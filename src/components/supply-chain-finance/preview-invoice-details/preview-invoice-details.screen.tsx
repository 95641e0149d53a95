/*
 * Loads one invoice by reference number and role, and renders it as a sheet with buttons to
 * download, print or go back. The view model holds the reading and a flag for the password note.
 * Download raises the flag and closing the note lowers it, so the note can come up again with the
 * next download.
 */
import { Group } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PasswordNote } from "@/framework/elements/api/display/password-note";
import { PrintButton } from "@/framework/elements/api/display/print-button";
import { BackButton } from "@/framework/elements/api/links/back-button";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { SupplyRole } from "@/records/supply-chain";
import { InvoiceSheet } from "../invoice-sheet";
import { downloadInvoice, fetchInvoice } from "../invoices";
import { nls as invoiceTexts } from "../review-invoice-creation-form/texts";
import { nls as password } from "../view-invoice/texts";
import { nls } from "./texts";

/**
 * The same reference and role go to the reading and to the download, so both ask for the same
 * invoice.
 */
const previewInvoice = ({ params: { invoiceRefNo, role } }: ComponentParams<{ invoiceRefNo: string; role: SupplyRole }>) =>
  viewModel({
    invoice: reading(() => fetchInvoice(invoiceRefNo, role)),
    showNote: false,
    async download() {
      // Set before the await, so the note is there while the download is still running and doesn't
      // depend on its result.
      this.showNote = true;
      await downloadInvoice(invoiceRefNo, role);
    },
  });

/** Shows a stored invoice as it would be printed. The user can print or download it. */
export default screen(
  previewInvoice,
  (vm) => (
    <Loaded reading={vm.invoice}>
      {(invoice) => (
        <>
          <InvoiceSheet invoice={invoice} />
          <Group mt="md">
            <CallButton onClick={vm.download}>{nls.download}</CallButton>
            <PrintButton>{nls.print}</PrintButton>
            <BackButton size="sm" />
          </Group>
          {vm.showNote && (
            <PasswordNote
              texts={password}
              text={nls.downloadNote}
              onClose={() => {
                vm.showNote = false;
              }}
            />
          )}
        </>
      )}
    </Loaded>
  ),
  { heading: invoiceTexts.previewInvoice, reads: "invoice" },
);
