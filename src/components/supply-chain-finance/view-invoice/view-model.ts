import { observable, toJS } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { localCurrency } from "@/base-models/money";
import { dependentOptions } from "@/framework/elements/api/fields/dependent-options";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { Invoice, SupplyRole } from "@/records/supply-chain";
import {
  downloadInvoices,
  fetchInvoiceCurrencies,
  type InvoiceCriteria,
  invoiceStatuses,
  noCriteria as nothingAsked,
  paymentStatuses,
  searchInvoices,
} from "../invoices";
import { partyOptions, programOptions } from "../model";
import { isInvoiceOutstanding } from "../reckoning";

interface InvoiceParams {
  role?: SupplyRole;
  /** Initial filters, if the list is opened from a party's row in a program. */
  programCode?: string;
  currency?: string;
  showOutstanding?: boolean;
  spokeId?: string;
}

export interface InvoiceSearch
  extends Pick<
    InvoiceCriteria,
    | "invoiceRefNo"
    | "currency"
    | "invoiceStatus"
    | "invoiceAmountFrom"
    | "invoiceAmountTo"
    | "invoiceDueDateFrom"
    | "invoiceDueDateTo"
    | "paymentStatus"
    | "programCode"
  > {
  /** The party on the other side of the invoices. */
  party: string;
}

export const noCriteria = (): InvoiceSearch => ({
  party: "",
  programCode: "",
  invoiceRefNo: "",
  currency: localCurrency(),
  invoiceStatus: "",
  invoiceAmountFrom: null,
  invoiceAmountTo: null,
  invoiceDueDateFrom: "",
  invoiceDueDateTo: "",
  paymentStatus: "",
});

export const viewInvoice = ({ params, dashboard }: ComponentParams<InvoiceParams>) => {
  const { spokeId: party = "", programCode = "", currency = localCurrency() } = params;
  const criteria = observable<InvoiceSearch>({ ...noCriteria(), party, programCode, currency });
  const vm = viewModel({
    role: params.role ?? ("B" as SupplyRole),
    criteria,
    places: dependentOptions(criteria, { party: partyOptions, programCode: ({ party }) => programOptions(party, vm.role) }),
    isOutstanding: !!params.showOutstanding,
    hasMore: false,
    showNote: false,
    invoiceStatuses: reading(invoiceStatuses),
    paymentStatuses: reading(paymentStatuses),
    currencies: reading(fetchInvoiceCurrencies),
    found: reading(async (given: InvoiceSearch): Promise<readonly Invoice[]> => {
      const invoices = await searchInvoices(vm.asked(given));
      return vm.isOutstanding ? invoices.filter(isInvoiceOutstanding) : invoices;
    }),
    /**
     * Converts the criteria for the request. The currency is only sent if both ends of the amount range are entered, or while the list
     * still shows the party, program and currency with which it was opened.
     */
    asked({ party, currency, ...given }: InvoiceSearch): Partial<InvoiceCriteria> {
      const isRow = currency === params.currency && party === params.spokeId && given.programCode === params.programCode;
      const isRange = given.invoiceAmountFrom !== null && given.invoiceAmountTo !== null;
      return {
        ...nothingAsked,
        ...given,
        role: vm.role,
        [vm.role === "B" ? "supplierId" : "buyerId"]: party,
        currency: isRange || isRow ? currency : "",
        // The app filters the found invoices itself, but a download contains whatever matches these criteria.
        outstandingAmountFrom: vm.isOutstanding ? 0.001 : null,
      };
    },
    /** Searches again at each showing, as the user may have decided on an invoice. */
    opened() {
      vm.search();
    },
    search: () => vm.found.read(toJS(criteria)),
    /** Clears the party and the program, as those of the other role may differ. */
    changeRole() {
      Object.assign(criteria, { party: "", programCode: "" });
      vm.search();
    },
    open: ({ invoiceRefNo }: Invoice) => {
      dashboard.loadComponent("view-invoice-details", { invoiceNo: invoiceRefNo, role: vm.role });
    },
    async download() {
      await downloadInvoices(vm.asked(toJS(criteria)));
      vm.showNote = true;
    },
  });
  return vm;
};
