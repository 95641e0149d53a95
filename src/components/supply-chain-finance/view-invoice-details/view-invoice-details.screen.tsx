/*
 * Loads one invoice together with its loans, and shows it with the actions that the user's role
 * and the invoice's status allow. The view model holds the loaded invoice, the remarks for a
 * rejection and two flags for the dialog and the password note. Accepting and editing hand the
 * loaded invoice to another screen, and cancelling is decided from the action itself. Rejecting
 * takes two steps: the action only opens the dialog, and submitting its form sends the decision
 * and then loads the confirm screen.
 */
import { Button } from "@mantine/core";
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { confirmParams } from "@/framework/elements/api/confirm-screen/confirm-params";
import { Modal } from "@/framework/elements/api/display/modal";
import { PasswordNote } from "@/framework/elements/api/display/password-note";
import { field } from "@/framework/elements/api/fields/field";
import { TextArea } from "@/framework/elements/api/fields/text-area";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { PendingApproval } from "@/framework/elements/api/forms/pending-approval";
import { RecordPage } from "@/framework/elements/api/forms/record-page";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { Invoice, SupplyRole } from "@/records/supply-chain";
import { nls as generic } from "@/resources/nls/generic";
import { toldStatus } from "@/resources/nls/told-statuses";
import { withLoans } from "../finances";
import { Commodities, invoiceRows } from "../invoice-rows";
import { decisionConfirmation } from "../invoice-update-status-review/confirmation";
import { decideOnInvoice, downloadInvoice, fetchInvoice, oneInvoice } from "../invoices";
import { fetchProgram } from "../model";
import { PartyHeader } from "../party-header";
import { nls as password } from "../view-invoice/texts";
import { nls } from "./texts";

/**
 * Spreads the params into the view model, so that the page can read vm.role and vm.invoiceNo,
 * while the calls in here take them from params. The members after the spread would replace a
 * param of the same name.
 */
const invoiceDetails = ({ params, dashboard }: ComponentParams<{ invoiceNo: string; role: SupplyRole }>) =>
  viewModel({
    ...params,
    invoice: reading(async () => {
      // Has to come first, as the program code is only known from the invoice. An error here fails
      // the whole reading, since nothing catches it.
      const invoice = await fetchInvoice(params.invoiceNo, params.role);
      // The program only supplies the financing percentage, so the page can do without it:
      // `program?.` then passes undefined to withLoans instead of throwing.
      const program = await unlessFailed(() => fetchProgram(invoice.programCode, params.role));
      // withLoans works on lists, so the invoice goes in as a list of one and comes out as its
      // first entry. The `!` checks nothing at runtime: it relies on getting one entry back for
      // the one passed in.
      return (await withLoans([invoice], program?.maxFinancePercentage))[0]!;
    }),
    isRejecting: false,
    rejection: observable({ comments: "" }),
    showNote: false,
    // Sends the decision, closes the dialog and then shows the confirmation, in that order. The
    // loaded invoice comes from the page as an argument, because `this.invoice` is the reading and
    // not the invoice itself.
    async reject(invoice: Invoice) {
      // Taken once before the call, so that the confirmation shows the same remarks that were
      // sent, even if the field changes in the meantime.
      const { comments } = this.rejection;
      const answer = await decideOnInvoice(invoice, params.role, "REJECTED", comments);
      // Only reached if the decision went through. If the call throws, the dialog stays open with
      // the remarks still in it.
      this.isRejecting = false;
      await dashboard.loadComponent(
        "confirm-screen",
        confirmParams(answer, { transactionName: nls.reject, ...decisionConfirmation("REJECTED", invoice, comments) }),
      );
    },
    // The download button receives this method bare, as vm.download, so `this` must already be
    // bound to the view model for the note to appear.
    async download() {
      // Set before the call, so the user can read how the password is made up while the document
      // is still being fetched.
      this.showNote = true;
      await downloadInvoice(params.invoiceNo, params.role);
    },
  });

/**
 * Compares the raw status and not the translated one that the page displays. The match is exact:
 * any other value, even "RAISED", leaves both roles without their actions.
 */
const isRaised = ({ invoiceStatus }: Invoice) => invoiceStatus === "Raised";

/** Shows an invoice. The buyer can accept or reject it. Until then, the supplier can change or cancel it. */
export default screen(
  invoiceDetails,
  (vm, dashboard) => (
    <>
      <PartyHeader text={nls.partyId} />
      <PendingApproval endpoint={[oneInvoice, { invoiceRefNo: vm.invoiceNo }]} />
      <Loaded reading={vm.invoice}>
        {(invoice) => {
          const { currency, paymentTerms, remarks } = invoice;
          // At most one of the two flags is true, as they ask for different roles. For a raised
          // invoice, "B" gets Accept and Reject, and "S" gets Edit and Cancel Invoice. With any
          // other status both are false, and the list of actions holds nothing but false entries.
          const decides = vm.role === "B" && isRaised(invoice);
          const changes = vm.role === "S" && isRaised(invoice);
          // The two optional amounts treat zero differently. An accepted amount of 0 is still
          // passed as an amount, as it's only compared with null, whereas a financed amount of 0
          // turns into false, just like a missing one.
          return (
            <RecordPage
              rows={[
                { label: nls.invoiceNo, value: invoice.invoiceNumber },
                { label: nls.hostReferenceNo, value: invoice.invoiceRefNo },
                { label: nls.supplier, value: invoice.supplierName },
                { label: nls.buyer, value: invoice.buyerName },
                { label: nls.programName, value: invoice.programName },
                { label: nls.status, value: toldStatus(invoice.invoiceStatus) },
                { label: nls.paymentStatus, value: toldStatus(invoice.paymentStatus) },
                { label: nls.outstandingAmount, value: { amount: invoice.outstandingAmount, currency } },
                { label: nls.acceptedAmount, value: invoice.acceptanceAmount != null && { amount: invoice.acceptanceAmount, currency } },
                { label: nls.acceptedOn, value: invoice.invAcceptanceDate },
                { label: nls.financedAmount, value: !!invoice.financedAmount && { amount: invoice.financedAmount, currency } },
                { label: nls.remarks, value: remarks },
                { label: nls.paymentTerms, value: paymentTerms },
                ...invoiceRows(invoice),
              ]}
              onEdit={changes ? () => dashboard.loadComponent("invoice-update-form", { invoice }) : undefined}
              actions={[
                decides && {
                  label: nls.accept,
                  opens: "invoice-accept-reject",
                  // Sends no decision yet: it passes the loaded invoice on to the next screen.
                  onClick: () => dashboard.loadComponent("invoice-update-status-review", { invoice }),
                },
                decides && {
                  label: nls.reject,
                  opens: "invoice-accept-reject",
                  // Only opens the dialog. Nothing is sent until its form is submitted, which
                  // calls vm.reject.
                  onClick: () => {
                    vm.isRejecting = true;
                  },
                },
                changes && {
                  label: nls.cancelInvoice,
                  final: true,
                  yes: generic.common.yes,
                  question: nls.cancelQuestion,
                  transactionName: nls.cancelInvoice,
                  // Returns the promise, so that the action can go on with the bank's answer. The
                  // empty text stands for the remarks, and the confirmation below must get the
                  // same status and remarks as this call.
                  onClick: () => decideOnInvoice(invoice, vm.role, "CANCELLED", ""),
                  ...decisionConfirmation("CANCELLED", invoice, ""),
                },
              ]}
              cancels={!changes}
              onBack={() => dashboard.loadComponent("view-invoice", { role: vm.role })}
            >
              <Commodities invoice={invoice} />
              <ScreenButton variant="subtle" to="preview-invoice-details" params={{ invoiceRefNo: invoice.invoiceRefNo, role: vm.role }}>
                {nls.preview}
              </ScreenButton>
              <CallButton variant="subtle" onClick={vm.download}>
                {nls.download}
              </CallButton>
              {vm.isRejecting && (
                <Modal
                  title={nls.reject}
                  onClose={() => {
                    // Only hides the dialog. The remarks stay in vm.rejection, so they're still
                    // there if it's opened again.
                    vm.isRejecting = false;
                  }}
                >
                  <FormPage
                    submit={generic.common.yes}
                    onSubmit={() => vm.reject(invoice)}
                    onCancel={null}
                    more={
                      <Button
                        variant="default"
                        size="md"
                        onClick={() => {
                          // The form gets null for onCancel, so this button takes that place. It
                          // closes the dialog without sending anything.
                          vm.isRejecting = false;
                        }}
                      >
                        {generic.common.no}
                      </Button>
                    }
                  >
                    <p>{nls.rejectQuestion}</p>
                    <TextArea
                      label={nls.remarks}
                      required={nls.remarksError}
                      invalid={nls.remarksError}
                      validator={"COMMENTS"}
                      maxLength={80}
                      {...field(vm.rejection, "comments")}
                    />
                  </FormPage>
                </Modal>
              )}
            </RecordPage>
          );
        }}
      </Loaded>
      {vm.showNote && (
        <PasswordNote
          texts={password}
          onClose={() => {
            // Must go back to false, or the next download couldn't make the note appear again.
            vm.showNote = false;
          }}
        />
      )}
    </>
  ),
  { heading: nls.componentHeader, reads: "invoice" },
);
