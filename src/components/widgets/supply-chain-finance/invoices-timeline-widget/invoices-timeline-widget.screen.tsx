/*
 * Charts the open receivables and payables by due date in a currency that the user picks. Opening
 * the screen or changing the currency clears the old invoices, reads both sides and then picks the
 * tab to show. One result holds both sides with their currency, so switching tabs only changes
 * which list is drawn and needs no request.
 */
import { reading } from "@/base-models/calls/reading";
import { getDate } from "@/base-models/dates";
import { format, formatCurrency, formatDate } from "@/base-models/formatters";
import { localCurrency, sumOf } from "@/base-models/money";
import { bySpan, fetchOpenInvoices } from "@/components/supply-chain-finance/overview";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Bars } from "@/framework/elements/api/display/bars";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { screen, viewModel } from "@/framework/screen";
import { fetchBankCurrencies } from "@/records/currencies";
import type { Invoice } from "@/records/supply-chain";
import { nls } from "./texts";

/**
 * Derived from the tab texts, so the tab ids, their labels and the keys of the result can't drift
 * apart.
 */
type Side = keyof typeof nls.tabs;

/**
 * Used for the tab totals as well as the bars, so that both add up the same figure.
 */
const localOutstanding = ({ localCurrencyEquivalentOutstandingAmount }: Invoice) => localCurrencyEquivalentOutstandingAmount;

const invoicesTimeline = () => {
  const vm = viewModel({
    currency: localCurrency(),
    side: "RECEIVABLES" as Side,
    currencies: reading(fetchBankCurrencies),
    /**
     * The receivables and payables in one currency. They're read together, so that a late response for another currency is ignored as a
     * whole.
     */
    invoices: reading(async (currency: string) => {
      // The sides are read one after the other, so if this request fails, the next one isn't sent.
      const RECEIVABLES = await fetchOpenInvoices("S", currency);
      const PAYABLES = await fetchOpenInvoices("B", currency);
      // The check against `Side` stops compilation if a tab is added to the texts without its
      // invoices here.
      return { currency, sides: { RECEIVABLES, PAYABLES } satisfies Record<Side, Invoice[]> };
    }),
    opened() {
      vm.show();
    },
    async show() {
      if (!vm.currency) return;
      // Drops the old invoices before the new request, so that amounts in the previous currency
      // don't stay on display meanwhile.
      vm.invoices.clear();
      // Has to be awaited, as the choice of the tab depends on the lists it brings.
      await vm.invoices.readValue(vm.currency);
      // Receivables win if there are any. Otherwise the payables are shown, even if they're empty
      // too: 0 receivables and 3 payables open the payables tab. A change of currency thus also
      // replaces the tab that the user had picked.
      vm.side = vm.invoices.value?.sides.RECEIVABLES.length ? "RECEIVABLES" : "PAYABLES";
    },
  });
  return vm;
};

/**
 * The tabs appear in the order of these keys. The cast is needed because `Object.keys` returns
 * plain strings.
 */
const sides = Object.keys(nls.tabs) as Side[];

/** The company's receivables and payables, by due date. */
export default screen(
  invoicesTimeline,
  (vm) => (
    <PageSection heading={nls.heading} caption={format(nls.asOn, { date: formatDate(getDate()) })}>
      <SelectField label={nls.currency} required options={vm.currencies} {...field(vm, "currency", () => void vm.show())} />
      <Loaded reading={vm.invoices}>
        {({ currency, sides: invoices }) => (
          <NavBar<Side>
            label={nls.heading}
            fullWidth
            options={sides.map((id) => ({
              id,
              label: format(nls.tabs[id], { amount: formatCurrency(sumOf(invoices[id].map(localOutstanding), currency), currency) }),
            }))}
            {...field(vm, "side")}
          >
            {invoices[vm.side].length ? (
              <Bars
                label={nls.heading}
                series={[{ key: "amount", label: nls.amount }]}
                bars={bySpan(
                  invoices[vm.side].map((invoice) => ({ date: invoice.invoiceDueDate, amount: localOutstanding(invoice) })),
                  currency,
                ).map((amount, at) => ({ name: Object.values(nls.spans)[at]!, figures: { amount: { value: { amount, currency } } } }))}
              />
            ) : (
              <EmptyState title={nls.none} text={nls.noInvoices} />
            )}
          </NavBar>
        )}
      </Loaded>
    </PageSection>
  ),
  { reads: "currencies" },
);
