import { compareStructural, observable, toJS } from "mobx";
import { readForEntry } from "@/base-models/calls/read-for-entry";
import { showMessages } from "@/base-models/messages";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { NewInvoice } from "@/records/supply-chain";
import { blankInvoice, type EnteredInvoice, enteredOf, invoiceEntryOf } from "../invoice-entry";
import { isNameFree } from "./templates";
import { nls } from "./texts";

/** One of the invoices in the form. All have to be saved there before they can be sent. */
export interface InvoiceEntry {
  formId: number;
  isNewInvoice: boolean;
  invoice: EnteredInvoice;
}

export type MultipleInvoices = ReturnType<typeof multipleInvoices>;

/** Fills in an invoice from a template, except for the number, the dates and the purchase order, which differ each time. */
const fromTemplate = (invoice: NewInvoice): EnteredInvoice => ({
  ...enteredOf(invoice),
  invoiceNumber: "",
  invoiceDate: "",
  invoiceDueDate: "",
  shipmentDate: "",
  poNumber: "",
  purchaseOrderDate: "",
});

interface Params {
  /** Initial values: invoices from a request that was sent back, or those that the bank has refused. */
  invoices?: readonly NewInvoice[];
}

export const multipleInvoices = ({ dashboard, params: { invoices = [] } }: ComponentParams<Params>) => {
  let lastId = 0;
  const entry = (invoice = blankInvoice()): InvoiceEntry =>
    observable({ formId: ++lastId, isNewInvoice: true, invoice: invoiceEntryOf(invoice) }, {}, { deep: false });
  const vm = viewModel({
    menuSelection: "new_invoice" as "new_invoice" | "template",
    invoicesArray: observable(invoices.length ? invoices.map((one) => entry(enteredOf(one))) : [entry()], { deep: false }),
    template: observable({
      save: "N" as "Y" | "N",
      name: "",
      /** True if the template's name is available. Null until the bank has been asked. */
      isFree: null as boolean | null,
    }),

    opened: () => dashboard.askBeforeLoss(() => vm.begun.length > 0),
    get saved(): InvoiceEntry[] {
      return vm.invoicesArray.filter(({ isNewInvoice }) => !isNewInvoice);
    },
    /** The invoices that have entries which could be lost, whether they are saved or not. */
    get begun(): InvoiceEntry[] {
      return vm.invoicesArray.filter(({ invoice }) => !compareStructural(toJS(invoice), blankInvoice()));
    },
    get savesTemplate(): boolean {
      return vm.template.save === "Y";
    },
    add() {
      vm.invoicesArray.push(entry());
    },
    remove(one: InvoiceEntry) {
      vm.invoicesArray.remove(one);
      if (!vm.invoicesArray.length) vm.add();
    },
    checkName: () =>
      readForEntry(
        () => vm.template.name,
        (name) => isNameFree(name.trim()),
        (isFree) => {
          vm.template.isFree = isFree;
        },
      ),
    /** Takes over the invoices of a template. They replace those that were entered, or are added to them. */
    take(invoices: readonly NewInvoice[], clearData: boolean) {
      vm.invoicesArray.replace([...(clearData ? [] : vm.begun), ...invoices.map((invoice) => entry(fromTemplate(invoice)))]);
      vm.menuSelection = "new_invoice";
    },
    async submit() {
      const { isFree } = vm.template;
      const { errors } = nls;
      const problem =
        (vm.saved.length < vm.invoicesArray.length && errors.unsaved) ||
        (vm.savesTemplate && isFree === null && errors.unchecked) ||
        (vm.savesTemplate && !isFree && errors.taken);
      if (problem) return showMessages(null, [problem]);
      await dashboard.loadComponent("review-multiple-invoices", {
        invoices: vm.saved.map(({ invoice }) => toJS(invoice)),
        templateName: vm.savesTemplate ? vm.template.name.trim() : undefined,
      });
    },
  });
  return vm;
};
