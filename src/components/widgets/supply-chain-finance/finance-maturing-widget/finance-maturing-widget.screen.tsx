/*
 * Charts the financed amounts that fall due, grouped into spans of days, in a currency that the
 * user picks. Opening the screen reads the finances for the local currency, and a change of the
 * currency field goes through the same method. The result carries the currency it was read for, so
 * the bars and their label use that one and not the field's current value.
 */
import { reading } from "@/base-models/calls/reading";
import { format, joinTexts } from "@/base-models/formatters";
import { localCurrency } from "@/base-models/money";
import { bySpan, fetchMaturing } from "@/components/supply-chain-finance/overview";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Bars } from "@/framework/elements/api/display/bars";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { ScreenLink } from "@/framework/elements/api/links/screen-button";
import { screen, viewModel } from "@/framework/screen";
import { fetchBankCurrencies } from "@/records/currencies";
import { nls as form } from "@/resources/nls/form";
import { nls } from "./texts";

/**
 * Finances without a known rate come back as a list of currencies apart from the ones due. The
 * empty state needs both lists to be empty: with nothing due but one unknown currency, only the
 * note about that currency appears.
 */
const financeMaturing = () =>
  viewModel({
    currency: localCurrency(),
    currencies: reading(fetchBankCurrencies),
    finances: reading(async (currency: string) => ({ currency, ...(await fetchMaturing(currency)) })),
    opened() {
      this.show();
    },
    // An empty currency is skipped, so nothing is requested until one is chosen. The method works
    // through `this`, so it has to be called on the view model, as the field's callback does.
    show() {
      if (this.currency) this.finances.read(this.currency);
    },
  });

/** When the company has to pay back what the bank has lent on its invoices. */
export default screen(
  financeMaturing,
  (vm) => (
    <PageSection heading={nls.heading} caption={nls.equivalent}>
      <SelectField label={nls.currency} required options={vm.currencies} {...field(vm, "currency", () => vm.show())} />
      <Loaded reading={vm.finances}>
        {({ due, unknown, currency }) => (
          <>
            {due.length ? (
              <Bars
                label={nls.financedInvoices}
                named={form.tenure.days}
                series={[{ key: "amount", label: format(nls.amount, { currency }) }]}
                bars={bySpan(due, currency).map((amount, at) => ({
                  name: Object.values(nls.spans)[at]!,
                  figures: { amount: { value: { amount, currency } } },
                }))}
              />
            ) : (
              !unknown.length && <EmptyState title={nls.none} text={nls.noFinances} />
            )}
            {unknown.length > 0 && <p role="status">{format(nls.noRate, { currencies: joinTexts(unknown) })}</p>}
          </>
        )}
      </Loaded>
      <ScreenLink mt="sm" to="view-finances">
        {nls.viewAll}
      </ScreenLink>
    </PageSection>
  ),
  { reads: "currencies" },
);
