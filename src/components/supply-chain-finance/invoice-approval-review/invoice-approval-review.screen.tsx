import { reading } from "@/base-models/calls/reading";
import { batchCalls } from "@/base-models/service/batch-calls";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { transactionStatus } from "@/framework/elements/api/confirm-screen/transaction-status";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { InvoiceDecision } from "@/records/supply-chain";
import { nls as reviewed } from "@/resources/nls/looked-through";
import { endOf, isRefused, type Part, refusalsOf, wordsFor } from "../batch";
import { type ChosenInvoice, ChosenInvoices, confirmedRows } from "../decisions";
import { nls as details } from "../invoice-update-details/texts";
import { onwards } from "../invoice-update-status-review/confirmation";
import { decideOnInvoice, fetchInvoice } from "../invoices";
import { nls } from "./texts";

/** A decision on one invoice, as stored at the bank. */
interface Stored {
  invoiceNo: string;
  invoiceStatus: InvoiceDecision;
  remarks?: string;
}

interface Params {
  decision?: InvoiceDecision;
  selectedInvoices?: readonly ChosenInvoice[];
  /** The stored decision, if it is opened for approval. */
  data?: Stored;
}

const decisionReview = ({ params: { data, selectedInvoices = [], decision = "ACCEPTED" } }: ComponentParams<Params>) =>
  viewModel({
    decision: data?.invoiceStatus ?? decision,
    /** True if an approver opens the request. It then contains only one invoice. */
    isStored: !!data,
    chosen: reading(
      async (): Promise<readonly ChosenInvoice[]> =>
        data ? [{ invoice: await fetchInvoice(data.invoiceNo, ""), remarks: data.remarks ?? "" }] : selectedInvoices,
    ),
    parts: [] as readonly Part[],
    async confirm() {
      const answer = await batchCalls(
        () => selectedInvoices.map(({ invoice, remarks }) => decideOnInvoice(invoice, "B", decision, remarks)),
        {
          showsResults: true,
        },
      );
      this.parts = answer.parts;
      return answer;
    },
    get refusals(): string[] {
      return refusalsOf(
        this.parts,
        selectedInvoices.map(({ invoice }) => invoice),
      );
    },
    /** The invoices that the bank hasn't refused, or all if it has refused every one. */
    get taken(): readonly ChosenInvoice[] {
      return this.parts.every(isRefused) ? selectedInvoices : selectedInvoices.filter((_, at) => !isRefused(this.parts[at]!));
    },
    /**
     * The message on the confirm screen. Undefined if decisions await approval and none has failed: the usual message applies then, as no
     * invoice is accepted yet.
     */
    get message() {
      if (this.parts.some(({ status }) => status === 202) && !this.parts.some(({ status }) => status >= 400)) return undefined;
      const texts =
        decision === "REJECTED"
          ? { success: nls.rejectConfirmMessage, failure: nls.rejectFailureMessage }
          : { success: nls.acceptConfirmMessage, failure: nls.acceptFailureMessage };
      return wordsFor(this.parts, nls.componentHeader, texts);
    },
  });

const decision = (value: InvoiceDecision) => ({ label: nls.decision, value, options: optionsOf(nls.decisions) });

/** Review of a decision on invoices, for the maker and the approver. */
export default screen(
  decisionReview,
  (vm) => (
    <Loaded reading={vm.chosen}>
      {(chosen) => (
        <Review
          transactionName={nls.componentHeader}
          banner={vm.decision === "REJECTED" ? nls.reviewHeaderReject : nls.reviewHeaderAccept}
          rows={[decision(vm.decision)]}
          submit={reviewed.confirm}
          onConfirm={vm.confirm}
          messages={vm.isStored ? undefined : () => vm.message}
          atEachStatus
          confirmation={(answer) => ({
            ...endOf(vm.parts),
            confirmScreenDetails: [
              // A refused decision isn't repeated: it would look as if it had been carried out.
              transactionStatus(answer) !== "REJECT_BY_HOST" && decision(vm.decision),
              { label: details.reason, value: vm.refusals },
              ...confirmedRows((vm.isStored ? chosen : vm.taken).map(({ invoice }) => invoice)),
            ],
            actions: [
              !vm.isStored && {
                label: nls.viewMore,
                onClick: ({ dashboard }) =>
                  dashboard.loadComponent("invoice-update-details", {
                    decision: vm.decision,
                    parts: vm.parts,
                    invoices: chosen.map(({ invoice }) => invoice),
                  }),
              },
              ...(onwards("B") ?? []),
            ],
          })}
        >
          <PageSection heading={nls.ReviewPage.SelectedInvoices}>
            <ChosenInvoices chosen={chosen} decision={vm.decision} />
          </PageSection>
        </Review>
      )}
    </Loaded>
  ),
  { reads: "chosen" },
);
