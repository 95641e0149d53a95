/*
 * Converts an amount of foreign currency into a local one at the bank's buying rate for transfers.
 * Opening the view model reads the currency pairs, which fill the select fields; submitting the
 * form then reads the rates for the chosen pair. The converted sum is never stored but derived on
 * each render from the amount and the rate, so typing an amount needs no further call. Changing
 * either currency clears the rates, because those on screen belong to the former pair.
 */
import { observer } from "mobx-react-lite";
import { reading } from "@/base-models/calls/reading";
import { format, formatCurrency } from "@/base-models/formatters";
import { currencyOptions, localOf } from "@/components/widgets/calculators/forex-calculator/model";
import { nls } from "@/components/widgets/calculators/forex-calculator/texts";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { ValidationGroup } from "@/framework/elements/api/fields/validation-group";
import { ValidationTracker } from "@/framework/elements/api/fields/validation-tracker";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { viewModel } from "@/framework/screen";
import { fetchCurrencyPairs } from "@/records/currencies";
import styles from "./converter.module.css";
import { fetchPairRates } from "./model";

const { forexCalculator: labels } = nls;

/**
 * Creates fresh state for one calculator. The amount may be null while its field is empty, and the
 * view then counts it as 0.
 */
export const converter = () =>
  viewModel({
    pairs: reading(fetchCurrencyPairs),
    foreign: "",
    local: "",
    amount: 1 as number | null,
    rates: reading(fetchPairRates),
    tracker: new ValidationTracker(),
    opened() {
      this.pairs.read();
    },
    // Runs once the foreign currency has changed. It picks the first local currency offered with
    // it, puts the amount back to 1 and drops the old rates. Going from USD with 250 entered to
    // EUR thus shows "@ 1 EUR = 0 INR" and an amount of 1.
    foreignChanged() {
      const offered = localOf(this.pairs.value ?? [], this.foreign);
      // An empty string when no pair has this foreign currency, so a local currency from the
      // former pair can't linger.
      this.local = offered[0] ?? "";
      this.amount = 1;
      this.rates.clear();
    },
    /** The bank's buying rate for incoming transfers. 0 while it isn't known. */
    get rate() {
      return this.rates.value?.transfer.buyRate ?? 0;
    },
  });

/** Rounds to six decimals. Two would turn the rate of a small currency in a large one into 0. */
const roundRate = (rate: number): number => Number(rate.toFixed(6));

interface Props {
  vm: ReturnType<typeof converter>;
}

/** Reads the day's rates of a currency, and converts the amount while the user types. */
export const Converter = observer(({ vm }: Props) => {
  const { rates, tracker, foreign, local, rate } = vm;
  // Null both before the rates are read and when the bank lacks either the transfer or the cash
  // rates. In both cases the converted sum and the four rates are left out.
  const table = rates.value;
  // Fills the gaps in the rate line, with the fields' labels standing in for currencies not yet
  // chosen. Rounding applies only to what is displayed here; the conversion below multiplies by
  // the full rate.
  const line = {
    currencyForeignStr: foreign || labels.foreign_placeHolder,
    showCurRate: roundRate(rate),
    currencyLocalStr: local || labels.local_placeHolder,
  };
  // The amount field sits outside the form, so that it also works after the rates have arrived,
  // and shares the form's tracker through its ValidationGroup.
  return (
    <PageSection heading={labels.forex_calculator}>
      <Loaded reading={vm.pairs}>
        {(pairs) => (
          <FormPage
            losesNothing
            submit={labels.calculateRate}
            onSubmit={() => rates.read(foreign, local)}
            onCancel={null}
            tracker={tracker}
          >
            <FormSection>
              <SelectField
                label={labels.foreign_placeHolder}
                required={labels.currencyforeignError}
                options={currencyOptions(pairs.map(({ ccy1 }) => ccy1))}
                {...field(vm, "foreign", vm.foreignChanged)}
              />
              {foreign && (
                <SelectField
                  label={labels.local_placeHolder}
                  required={labels.currencylocalError}
                  options={currencyOptions(localOf(pairs, foreign))}
                  {...field(vm, "local", rates.clear)}
                />
              )}
            </FormSection>
          </FormPage>
        )}
      </Loaded>
      <div className={styles.conversion}>
        <ValidationGroup tracker={tracker}>
          <AmountInput
            label={labels.amount}
            required={labels.amountError}
            tooLow={labels.amountError}
            currency={foreign}
            keepAmount
            {...field(vm, "amount")}
          />
        </ValidationGroup>
        <div role="status">
          <span>{format(labels.currentRateInfo, line)}</span>
          {table && <strong>{formatCurrency((vm.amount ?? 0) * rate, local)}</strong>}
        </div>
        {table && (
          <Rows
            rows={[
              { label: labels.ttbuy, value: roundRate(table.transfer.buyRate) },
              { label: labels.ttsell, value: roundRate(table.transfer.sellRate) },
              { label: labels.cashbuy, value: roundRate(table.cash.buyRate) },
              { label: labels.cashsell, value: roundRate(table.cash.sellRate) },
            ]}
          />
        )}
      </div>
    </PageSection>
  );
});
