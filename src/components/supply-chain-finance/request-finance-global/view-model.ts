import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { showMessages } from "@/base-models/messages";
import { sumOf } from "@/base-models/money";
import { toSelectOption } from "@/framework/elements/api/display/options";
import { dependentOptions } from "@/framework/elements/api/fields/dependent-options";
import { Progress } from "@/framework/elements/api/forms/progress";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { Invoice, ListedSupplyProgram, SupplyProgramEntry } from "@/records/supply-chain";
import { type FinanceRequest, withLoans } from "../finances";
import { fetchInvoiceCurrencies, searchInvoices } from "../invoices";
import { fetchProgram, fetchProgramsWith, fetchProgramType, partyOptions } from "../model";
import { financeableOf } from "../reckoning";
import { nls } from "./texts";

export type RequestFinance = ReturnType<typeof requestFinanceGlobal>;

interface Params {
  /** A request that an approver has sent back. The form is filled in from it. */
  request?: FinanceRequest;
}

export const requestFinanceGlobal = ({ dashboard, params: { request } }: ComponentParams<Params>) => {
  const details = observable({
    financeFor: "INVOICE" as keyof typeof nls.kinds,
    associatedParty: "",
    program: "",
    disbursementCcy: request?.disbursementCcy ?? "",
  });
  let chosen: SupplyProgramEntry | undefined;
  const vm = viewModel({
    progress: new Progress(),
    details,
    choices: dependentOptions(
      details,
      {
        associatedParty: partyOptions,
        async program({ associatedParty }) {
          const sides = await Promise.all([fetchProgramsWith(associatedParty, "S"), fetchProgramsWith(associatedParty, "B")]);
          return Promise.all(
            sides.flat().map(async (listed) => {
              const type = await unlessFailed(() => fetchProgramType(listed.productCode!));
              const borrows = !type?.borrower || !listed.relation || type.borrower === listed.relation;
              return { value: listed.programCode, label: listed.programName, listed, borrows };
            }),
          );
        },
      },
      {
        associatedParty(parties) {
          const [first] = request?.invoiceList ?? [];
          if (!first) return;
          // One side of the invoice is the company itself, which isn't an option. The other side is the party to choose.
          const other = parties.map(toSelectOption).find(({ value }) => [first.supplierId, first.buyerId].includes(String(value)));
          if (other) Object.assign(details, { associatedParty: other.value, program: first.programCode });
        },
      },
    ),
    currencies: reading(fetchInvoiceCurrencies),
    /** The chosen program, once the first step is done. */
    program: undefined as ListedSupplyProgram | undefined,
    /** Invoices that the bank still lends something on. */
    invoices: reading(
      async ({ programCode, role, maxFinancePercentage }: ListedSupplyProgram): Promise<readonly Invoice[]> => {
        const found = await withLoans(searchInvoices({ spokeId: details.associatedParty, programCode, role }), maxFinancePercentage);
        return found.filter(
          (invoice) =>
            ["Accepted", "Partially Financed"].includes(invoice.invoiceStatus) &&
            invoice.paymentStatus !== "Overdue" &&
            financeableOf(invoice, maxFinancePercentage).left > 0,
        );
      },
      (offered) => vm.keepSelected(offered),
    ),
    selected: [] as readonly Invoice[],
    request: observable({ financeAmt: null as number | null }),

    get invoiceCurrency(): string {
      return vm.selected[0]?.currency ?? "";
    },
    /** The most that can be borrowed on the selected invoices. */
    get most(): number {
      return sumOf(
        vm.selected.map((invoice) => financeableOf(invoice, vm.program!.maxFinancePercentage).left),
        vm.invoiceCurrency,
      );
    },
    /** Counts how often the form was cleared. Its fields are then created again, so that the empty ones show no errors yet. */
    round: 0,
    clear() {
      Object.assign(details, { financeFor: "INVOICE", associatedParty: "", program: "", disbursementCcy: "" });
      vm.round++;
    },
    /** Selects invoices, and proposes the maximum amount unless the user has entered another one. */
    select(invoices: readonly Invoice[]) {
      const { financeAmt } = vm.request;
      const isOffered = !financeAmt || financeAmt === vm.most;
      vm.selected = invoices.filter(({ currency }) => currency === invoices[0]!.currency);
      if (isOffered || !vm.selected.length) vm.request.financeAmt = vm.most || null;
    },
    /** Keeps the selection after the invoices were reloaded, as far as they are still available. */
    keepSelected(offered: readonly Invoice[]) {
      const numbers = vm.selected.map(({ invoiceRefNo }) => invoiceRefNo);
      const still = offered.filter(({ invoiceRefNo }) => numbers.includes(invoiceRefNo));
      if (still.length < numbers.length) vm.select(still);
      else vm.selected = still;
    },
    async keepDetails() {
      const { listed } = vm.choices.chosen("program")!;
      if (chosen !== listed) {
        const program = await fetchProgram(listed.programCode, listed.role!); // lists don't contain the percentage that it finances
        const isAsked = !vm.program && request?.invoiceList[0]?.programCode === program.programCode;
        chosen = listed;
        vm.program = program;
        vm.invoices.clear();
        vm.select(isAsked ? request.invoiceList : []);
        if (isAsked) vm.request.financeAmt = request.financeAmt;
      }
      vm.invoices.read(vm.program!);
      return true;
    },
    entered: () => [details, vm.selected, vm.request],
    async review() {
      if (!vm.selected.length) return showMessages(null, [nls.noneSelected]);
      const data: FinanceRequest = {
        invoiceList: [...vm.selected],
        disbursementCcy: details.disbursementCcy,
        maxFinancePercentage: vm.program!.maxFinancePercentage,
        financeAmt: vm.request.financeAmt!,
      };
      await dashboard.loadComponent("request-finance-review", { data, financeFor: details.financeFor });
    },
  });
  return vm;
};
