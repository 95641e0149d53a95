/*
 * Asks the bank which monthly instalment leads to a target amount, and passes the result on to the
 * form for a new deposit. `wanted` and `term` hold the entries, and `installment` holds the bank's
 * last answer. An instalment on display must belong to the current entries, so changing any of
 * them clears it. `createRd` relies on that, because it combines the instalment with the product
 * and the term from the entries.
 */
import { Button, Group } from "@mantine/core";
import { observable } from "mobx";
import type { Enumerated } from "@/base-models/calls/enumeration";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { localCurrency } from "@/base-models/money";
import { baseService } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Results } from "@/framework/elements/api/calls/results";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { valueAsText } from "@/framework/elements/api/display/value";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { DepositProduct } from "@/records/deposits";
import { nls as generic } from "@/resources/nls/generic";
import { currencyWith, fetchRecurringProducts } from "../model";
import { TenureChoice, type Term } from "../tenure-choice";
import { nls } from "./texts";

interface Goal {
  productId: string;
  maturityAmount: Amount;
  /** In per cent. */
  inflationRate: number;
  /**
   * The numbers are sent as text. `day` is constant, as the term consists of years and months
   * only.
   */
  tenure: { year: string; month: string; day: "0" };
}

/** The monthly instalment that reaches the goal, in whole units. */
async function calculateInstallment(goal: Goal): Promise<Amount> {
  const { installmentAmount }: { installmentAmount: Amount } = await baseService.add({
    url: "calculators/deposit/installments",
    body: goal,
    readOnly: true,
  });
  // The rounded amount is used from here on, for the display as well as for the new deposit: 104.5
  // becomes 105, and 104.4 becomes 104. The currency stays as the bank returned it.
  return { ...installmentAmount, amount: Math.round(installmentAmount.amount) };
}

/**
 * The values at the start and after a reset. As a function, it looks up the local currency anew
 * each time. `target` and `inflation` can be null, which stands for an empty field.
 */
const blank = () => ({ productId: "", target: null as number | null, currency: localCurrency(), inflation: 1 as number | null });

/** Calculates how much to save each month for a goal, and opens the form for such a deposit. */
export default screen(
  ({ dashboard }: ComponentParams) =>
    viewModel({
      products: reading(fetchRecurringProducts),
      wanted: observable(blank()),
      term: observable<Term>({ years: null, months: null }),
      installment: reading(calculateInstallment),
      /** Number of resets. As the form's key, it makes all fields start again. */
      round: 0,
      // Derived from the list and the chosen ID, so it can't contradict them. It's undefined while
      // the list is loading or nothing is chosen, and the form then has no field for the term.
      get product(): DepositProduct | undefined {
        return this.products.value?.find(({ productId }) => productId === this.wanted.productId);
      },
      // The code also serves as the description. The form offers a choice only if there are at
      // least two currencies.
      get currencies(): Enumerated[] {
        return this.product?.amountParameters.map(({ currency }) => ({ code: currency, description: currency })) ?? [];
      },
      /** Clears the term and the result, as they belonged to the previous product. The currency stays if the new product allows it. */
      productChanged() {
        Object.assign(this.term, { years: null, months: null });
        this.installment.clear();
        // `product` is derived from `wanted.productId`, so this has to run after the ID has
        // changed. Otherwise the currency would be compared with those of the previous product.
        this.wanted.currency = currencyWith(this.product, this.wanted.currency);
      },
      changeInflation(by: number) {
        const { inflation } = this.wanted;
        // Keeps the rate between 0 and 100, so 0.5 reduced by 1 gives 0. An empty field counts as
        // 0 and becomes 1 when increased. Rounding to two decimals, the precision of the field,
        // removes the noise of binary fractions: 2.3 - 1 is 1.2999999999999998 in JavaScript and
        // becomes 1.3.
        this.wanted.inflation = Math.min(Math.max(Number(((inflation ?? 0) + by).toFixed(2)), 0), 100);
        // The buttons change the value directly, without the field's own change handler, so the
        // old result has to be cleared here.
        this.installment.clear();
      },
      // Called when the form is submitted, as it needs complete entries. The assertions check
      // nothing at run time, and a term that's still null would turn into the text "null".
      calculate() {
        const { productId, target, currency, inflation } = this.wanted;
        return this.installment.read({
          productId,
          maturityAmount: { currency, amount: target! },
          inflationRate: inflation!,
          tenure: { year: `${this.term.years}`, month: `${this.term.months}`, day: "0" },
        });
      },
      reset() {
        // The existing objects are filled with the first values instead of being replaced, as the
        // fields and `TenureChoice` are bound to them.
        Object.assign(this.wanted, blank());
        Object.assign(this.term, { years: null, months: null });
        this.installment.clear();
        this.round++;
      },

      createRd() {
        // The button for this appears only with a loaded instalment, and any change of the product
        // clears that one. Both assertions depend on it.
        const { amount, currency } = this.installment.value!;
        const limits = this.product!.amountParameters.find((one) => one.currency === currency);
        // The bank calculates an instalment for the goal, but the product may not accept that
        // amount. The limits themselves are allowed: with a range from 500 to 10000, 500 opens the
        // form and 499 leads to the message below. If the product has no limits for this currency,
        // there's nothing to compare and the form opens.
        if (!limits || (amount >= limits.minAmount.amount && amount <= limits.maxAmount.amount)) {
          // The product is passed as an ID, which the form looks up in its own list. The amount is
          // the monthly instalment, not the target.
          const prepared = { productId: this.wanted.productId, amount, currency, years: this.term.years!, months: this.term.months! };
          return dashboard.loadComponent("create-rd", { prepared });
        }
        // The message shows both limits in the currency of the instalment, by which they were
        // found.
        const minAmount = valueAsText({ ...limits.minAmount, currency });
        const maxAmount = valueAsText({ ...limits.maxAmount, currency });
        showMessages(null, [format(nls.errors.outside, { minAmount, maxAmount })]);
      },
    }),
  (vm) => (
    <>
      <PageSection>
        <p>{nls.question}</p>
        <ScreenButton variant="default" to="create-rd">
          {nls.knowInstallments}
        </ScreenButton>
      </PageSection>
      <FormPage
        losesNothing
        key={vm.round}
        submit={nls.calculate}
        onSubmit={() => vm.calculate()}
        more={
          <Button variant="default" size="md" onClick={vm.reset}>
            {generic.common.reset}
          </Button>
        }
      >
        <FormSection heading={nls.calculateInstallments}>
          <SelectField
            label={nls.product}
            required={nls.errors.product}
            options={optionsFrom(vm.products, (all) => all.map(({ productId, name }) => ({ value: productId, label: name })))}
            {...field(vm.wanted, "productId", vm.productChanged)}
          />
          <AmountInput
            label={nls.targetAmount}
            required
            currency={field(vm.wanted, "currency", vm.installment.clear)}
            currencies={vm.currencies.length > 1 ? vm.currencies : undefined}
            {...field(vm.wanted, "target", vm.installment.clear)}
          />
          {vm.product && <TenureChoice term={vm.term} product={vm.product} label={nls.tenure} onChange={vm.installment.clear} />}
          <NumberField
            label={nls.inflationRate}
            required={nls.errors.inflation}
            invalid={nls.errors.inflation}
            unit="%"
            precision={2}
            max={100}
            {...field(vm.wanted, "inflation", vm.installment.clear)}
          />
          <Group gap="xs">
            <Button variant="subtle" size="compact-sm" onClick={() => vm.changeInflation(-1)}>
              {nls.reduceInflation}
            </Button>
            <Button variant="subtle" size="compact-sm" onClick={() => vm.changeInflation(1)}>
              {nls.increaseInflation}
            </Button>
          </Group>
        </FormSection>
      </FormPage>
      <Results reading={vm.installment}>
        <Loaded reading={vm.installment}>
          {(installment) => (
            <PageSection>
              <Rows rows={[{ label: nls.installment, value: format(nls.perMonth, { amount: valueAsText(installment) }) }]} />
              <Button mt="md" onClick={() => vm.createRd()}>
                {nls.proceed}
              </Button>
            </PageSection>
          )}
        </Loaded>
      </Results>
    </>
  ),
  { heading: nls.header, reads: "products" },
);
