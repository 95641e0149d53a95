import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { showMessages } from "@/base-models/messages";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { fetchOwnParty } from "@/records/parties";
import type { InvoiceDecision } from "@/records/supply-chain";
import type { ChosenInvoice } from "../decisions";
import { downloadInvoices, noCriteria, searchInvoices } from "../invoices";
import { nls } from "./texts";

/** An invoice in the list, with what the list can be searched by. */
export interface Raised extends ChosenInvoice {
  supplierName: string;
  programName?: string;
}

/** Decisions are looked for by less than invoices are. */
const { invoiceRefNo: _, currency: __, invoiceDueDateFrom: ___, invoiceDueDateTo: ____, role: _____, ...criteria } = noCriteria;

const ownRaised = async () => ({ ...criteria, buyerId: (await fetchOwnParty()).id.value, invoiceStatus: "RAISED" });

const room = 10;

export const acceptReject = ({ dashboard }: ComponentParams) => {
  const vm = viewModel({
    /** The invoices that suppliers have raised on the company. Its own are for others to decide on. */
    raised: reading(async (): Promise<readonly Raised[]> => {
      const invoices = await searchInvoices(await ownRaised());
      return invoices.map((invoice) =>
        observable({ invoice, supplierName: invoice.supplierName, programName: invoice.programName, remarks: "" }, {}, { deep: false }),
      );
    }),
    chosen: [] as readonly Raised[],
    /** The fields for it are wanted: they would push the buttons out of sight at the first tick. */
    isCommenting: false,
    /** For how many there is room for comments: a thousand can be chosen at once. */
    room,
    /** The invoices that can be commented on. What was said already stays. */
    get commented(): readonly Raised[] {
      return this.chosen.filter(({ remarks }, at) => at < this.room || remarks);
    },
    commentMore() {
      vm.room += room;
    },
    showNote: false,
    async download() {
      await downloadInvoices(await ownRaised());
      vm.showNote = true;
    },
    /** Anew at each showing after a decision; on the way back from the review the choice is kept. */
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
