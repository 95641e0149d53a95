import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { showMessages } from "@/base-models/messages";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { InvoiceDecision } from "@/records/supply-chain";
import type { ChosenInvoice } from "../decisions";
import { downloadInvoices, noCriteria, searchInvoices } from "../invoices";
import { nls } from "./texts";

/** A row of the list: an invoice with the values by which the list is searched. */
export interface Raised extends ChosenInvoice {
  supplierName: string;
  programName?: string;
}

/** The criteria that this search sends, without values. It omits some that other searches send. */
const { invoiceRefNo: _, currency: __, invoiceDueDateFrom: ___, invoiceDueDateTo: ____, role: _____, ...criteria } = noCriteria;

const room = 10;

export const acceptReject = ({ dashboard }: ComponentParams) => {
  const ownRaised = { ...criteria, buyerId: dashboard.userData.userProfile!.partyId.value, invoiceStatus: "RAISED" };
  const vm = viewModel({
    /** Invoices from suppliers that await the company's decision. Those that the company has sent itself are decided on by their buyers. */
    raised: reading(async (): Promise<readonly Raised[]> => {
      const invoices = await searchInvoices(ownRaised);
      return invoices.map((invoice) =>
        observable({ invoice, supplierName: invoice.supplierName, programName: invoice.programName, remarks: "" }, {}, { deep: false }),
      );
    }),
    chosen: [] as readonly Raised[],
    /**
     * True once the user has asked for the comment fields. If these appeared with the first selected invoice, they would push the buttons
     * out of sight.
     */
    isCommenting: false,
    /**
     * The number of invoices with a comment field. It's limited, as a thousand invoices can be selected at once, but the user can ask for
     * more.
     */
    room,
    /** The selected invoices with a comment field. Those that already have a comment are always included. */
    get commented(): readonly Raised[] {
      return this.chosen.filter(({ remarks }, at) => at < this.room || remarks);
    },
    commentMore() {
      vm.room += room;
    },
    showNote: false,
    async download() {
      await downloadInvoices(ownRaised);
      vm.showNote = true;
    },
    /**
     * Loads the invoices the first time and after a decision. When the user returns from the review, the list and the selection are kept.
     */
    opened() {
      if (!vm.raised.value || dashboard.isConfirmScreenVisited) {
        vm.chosen = [];
        vm.isCommenting = false;
        vm.raised.read();
      }
    },
    async decide(decision: Exclude<InvoiceDecision, "CANCELLED">) {
      if (vm.raised.value?.length === 0) return showMessages(null, [nls.noInvoicesError]);
      if (!vm.chosen.length) return showMessages(null, [nls.noInvoicesSelectedError]);
      const selectedInvoices = vm.chosen.map(({ invoice, remarks }): ChosenInvoice => ({ invoice, remarks }));
      await dashboard.loadComponent("invoice-approval-review", { decision, selectedInvoices });
    },
  });
  return vm;
};
