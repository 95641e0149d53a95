/*
 * Asks for an amount of a foreign currency and shows what it costs in the local one. The currency
 * pairs are loaded first, and the form appears inside `Loaded` once they are there. The entries
 * and the last conversion live in one view model, and a change to an entry clears the conversion,
 * so a result isn't shown next to entries that it wasn't calculated from.
 */
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Rows } from "@/framework/elements/api/display/rows";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { screen, viewModel } from "@/framework/screen";
import { fetchCurrencyPairs } from "@/records/currencies";
import { Calculation } from "../calculation";
import { calculate } from "../calculator";
import { Frame } from "../frame";
import { currencyOptions, localOf } from "./model";
import { nls } from "./texts";

const { forexCalculator: labels } = nls;

interface Conversion {
  /**
   * Comes with a bare number. The screen adds `vm.local` as its currency before showing it.
   */
  sellingCurrency: { amount: number };
  /** The value of one unit of the foreign currency in the local currency. */
  midRateAmountReciprocal: number;
}

const forexCalculator = () => {
  // The user enters the amount to buy, so the request leaves the amount to sell as null and the
  // answer supplies it as `sellingCurrency`.
  const vm = viewModel({
    pairs: reading(fetchCurrencyPairs),
    foreign: "",
    local: "",
    amount: null as number | null,
    conversion: reading(
      (): Promise<Conversion> =>
        calculate("foreignExchange", {
          sellCurrency: { currency: vm.local, amount: null },
          buyCurrency: { currency: vm.foreign, amount: vm.amount },
        }),
    ),
    // Keeps the local currency if the new foreign one can still be converted to it. Otherwise a
    // single offer is selected at once, e.g. ["USD"] gives "USD", while none or several give ""
    // and leave the choice to the user.
    foreignChanged() {
      const offered = localOf(this.pairs.value ?? [], this.foreign);
      if (!offered.includes(this.local)) this.local = offered.length === 1 ? offered[0]! : "";
      this.conversion.clear();
    },
  });
  return vm;
};

/** Converts an amount into another currency. */
export default screen(
  forexCalculator,
  (vm) => (
    <Frame heading={labels.forex_calculator}>
      <Loaded reading={vm.pairs}>
        {(pairs) => (
          <Calculation
            submit={labels.convert}
            result={vm.conversion}
            shown={({ sellingCurrency, midRateAmountReciprocal }) => {
              // Reading the current selection is enough here, because changing either currency
              // clears the conversion.
              const rate = { currencyForeignStr: vm.foreign, showCurRate: midRateAmountReciprocal, currencyLocalStr: vm.local };
              return (
                <>
                  <Rows rows={[{ label: format(labels.currentRateInfo, rate), value: { ...sellingCurrency, currency: vm.local } }]} />
                  <small>{labels.note}</small>
                </>
              );
            }}
          >
            <SelectField
              label={labels.from}
              required={labels.currencyforeignError}
              options={currencyOptions(pairs.map(({ ccy1 }) => ccy1))}
              {...field(vm, "foreign", vm.foreignChanged)}
            />
            <SelectField
              label={labels.to}
              required={labels.currencylocalError}
              options={currencyOptions(localOf(pairs, vm.foreign))}
              {...field(vm, "local", vm.conversion.clear)}
            />
            <AmountInput
              label={labels.amount}
              required={labels.amountError}
              tooLow={labels.amountError}
              currency={vm.foreign}
              keepAmount
              {...field(vm, "amount", vm.conversion.clear)}
            />
          </Calculation>
        )}
      </Loaded>
    </Frame>
  ),
  { heading: () => labels.forex_calculator, reads: "pairs" },
);
