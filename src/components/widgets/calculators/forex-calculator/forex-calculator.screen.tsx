import { format } from "@/framework/base-models/formatters";
import { baseService } from "@/framework/base-models/service-base";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { reading } from "@/framework/elements/api/calls/reading";
import { Results } from "@/framework/elements/api/calls/results";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { calculate } from "../calculator";
import { nls } from "./texts";

const { forexCalculator: labels } = nls;

interface CurrencyPairs {
  /** Each currency with those that it can be converted to. */
  exchangeRateCurrency: { ccy1: string; ccy2: string[] }[];
}

interface Conversion {
  sellingCurrency: { amount: number };
  /** What one of the foreign currency is worth. */
  midRateAmountReciprocal: number;
}

const fetchCurrency = (): Promise<CurrencyPairs> =>
  baseService.fetchWidget({ url: "forex/currencyPairs", mockedUrl: "design-dashboard/data/calculators/forex-calculator" });

const names: Record<string, string> = labels.currencyDescription;
const optionsOf = (codes: string[]) => codes.map((value) => ({ value, label: `${value} - ${names[value] ?? value}` }));

const forexCalculator = ({ dashboard }: ComponentParams) => {
  const vm = viewModel({
    pairs: reading(async () => (await fetchCurrency()).exchangeRateCurrency),
    foreign: "",
    local: "",
    amount: null as number | null,
    conversion: reading(
      (): Promise<Conversion> =>
        calculate<Conversion>("foreignExchange", {
          sellCurrency: { currency: vm.local, amount: null },
          buyCurrency: { currency: vm.foreign, amount: vm.amount },
        }),
    ),
    opened() {
      if (!dashboard.isDashboard) dashboard.headerName = labels.forex_calculator;
      this.pairs.read();
    },
    foreignChanged() {
      const { ccy2 = [] } = this.pairs.value?.find(({ ccy1 }) => ccy1 === this.foreign) ?? {};
      if (!ccy2.includes(this.local)) this.local = ccy2.length === 1 ? ccy2[0]! : "";
      this.conversion.clear();
    },
  });
  return vm;
};

/** What an amount is worth in another currency. */
export default screen(forexCalculator, (vm) => (
  <Loaded reading={vm.pairs}>
    {(pairs) => (
      <>
        <FormPage submit={labels.convert} onSubmit={() => vm.conversion.read()} onCancel={null}>
          <FormSection>
            <SelectField
              label={labels.from}
              required={labels.currencyforeignError}
              options={optionsOf(pairs.map(({ ccy1 }) => ccy1))}
              {...field(vm, "foreign", vm.foreignChanged)}
            />
            <SelectField
              label={labels.to}
              required={labels.currencylocalError}
              options={optionsOf(pairs.find(({ ccy1 }) => ccy1 === vm.foreign)?.ccy2 ?? [])}
              {...field(vm, "local", vm.conversion.clear)}
            />
            <AmountInput
              label={labels.amount}
              required={labels.amountError}
              currency={vm.foreign}
              {...field(vm, "amount", vm.conversion.clear)}
            />
          </FormSection>
        </FormPage>
        <Results reading={vm.conversion}>
          <Loaded reading={vm.conversion}>
            {({ sellingCurrency, midRateAmountReciprocal }) => {
              const rate = { currencyForeignStr: vm.foreign, showCurRate: midRateAmountReciprocal, currencyLocalStr: vm.local };
              return (
                <PageSection caption={labels.note}>
                  <Rows rows={[{ label: format(labels.currentRateInfo, rate), value: { ...sellingCurrency, currency: vm.local } }]} />
                </PageSection>
              );
            }}
          </Loaded>
        </Results>
      </>
    )}
  </Loaded>
));
