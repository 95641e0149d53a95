/*
 * Lets the user choose a category, a product, a tenure and an amount, and shows what such a
 * recurring deposit yields. The products are read for the page and filtered by category in the
 * browser, and the chosen one supplies the limits for tenure and amount. Submitting calls
 * `calculate`, which fills `outcome`, and the view then shows the result instead of the form.
 * Going back clears only `outcome`, so the entries are still there.
 */
import { Button, Group } from "@mantine/core";
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { format, rateText } from "@/base-models/formatters";
import { localCurrency } from "@/base-models/money";
import { baseService, fetchOnlyList } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { formatTenure, monthsOf } from "@/components/recurring-deposit/tenure";
import { TenureChoice, type Term } from "@/components/recurring-deposit/tenure-choice";
import { optionsFrom, optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { valueAsText } from "@/framework/elements/api/display/value";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { screen, viewModel } from "@/framework/screen";
import type { DepositProduct } from "@/records/deposits";
import { inCurrency } from "@/resources/bank";
import { nls } from "./texts";

const version = "cz/v1";

/**
 * Body of the calculation request. `years` and `months` together make up one tenure: 18 months can
 * be given as 1 and 6.
 */
interface Savings {
  productId: string;
  amount: number;
  years: number;
  months: number;
}

interface Outcome {
  interestRate: number;
  maturityDate: string;
  maturityAmount: Amount;
}

/**
 * The screen takes the first entry of `amountParameters`, which is why that path has to arrive as
 * a list.
 */
const fetchCalculatorProducts = (): Promise<readonly DepositProduct[]> =>
  fetchOnlyList({
    url: "DepositProducts/listRDProduct?productModule=RD&depositProductType=CON",
    version,
    lists: ["amountParameters", "tdinterestRate.slabs", "tdinterestRate.slabs.interestRateList"],
  });

/**
 * Sent with `add` because the values travel in a body, but marked as read-only since it is just a
 * calculation.
 */
const fetchDetails = (savings: Savings): Promise<Outcome> =>
  baseService.add({ url: "rdcalculator/calculate", version, body: savings, readOnly: true });

/**
 * The category is derived from the product's name, as no other field is consulted. Any name
 * containing "rupellia", in upper or lower case, counts as "rupeli", and every other product as
 * "general". Renaming a product can therefore move it to the other category. The results have to
 * be keys of `nls.categories`, as they are compared with the chosen option.
 */
const categoryOf = ({ name }: DepositProduct): keyof typeof nls.categories => (/rupellia/i.test(name) ? "rupeli" : "general");

/** Calculates how much a monthly instalment yields by the maturity date. */
export default screen(
  () =>
    viewModel({
      products: reading(fetchCalculatorProducts),
      wanted: observable({ category: "" as keyof typeof nls.categories | "", productId: "", amount: null as number | null }),
      term: observable<Term>({ years: null, months: null }),
      outcome: reading(fetchDetails),
      // Derived from the chosen ID instead of being stored, so it can't disagree with the
      // selection. It is undefined while the products are loading or if none matches, and the view
      // then hides the tenure and the amount.
      get product(): DepositProduct | undefined {
        return this.products.value?.find(({ productId }) => productId === this.wanted.productId);
      },
      // Relies on the form to have required the amount and the tenure, as null values would be
      // passed on unchecked.
      calculate() {
        const { productId, amount } = this.wanted;
        return this.outcome.read({ productId, amount: amount!, years: this.term.years!, months: this.term.months! });
      },
    }),
  (vm) => {
    const { wanted, term, product } = vm;
    const outcome = vm.outcome.value;
    // Undefined until a product is chosen. If a product has several amount parameters, only the
    // first one sets the limits.
    const limits = product?.amountParameters[0];
    // The currency comes from the product's limits. The bank's own currency stands in for it if
    // there are none, so that the label and the result can still be formatted.
    const currency = limits?.currency ?? localCurrency();
    const amountLabel = inCurrency(currency, nls.amount);
    // The result and the form exclude each other: as long as there is an outcome, the form isn't
    // rendered.
    if (outcome)
      return (
        <>
          <PageSection>
            <Rows
              rows={[
                { label: nls.category, value: wanted.category && nls.categories[wanted.category] },
                { label: nls.product, value: product?.name },
                { label: amountLabel, value: { amount: wanted.amount!, currency } },
                { label: nls.interestRate, value: rateText(outcome.interestRate) },
                { label: nls.tenure, value: formatTenure(term) },
                { label: nls.maturityDate, value: outcome.maturityDate },
                { label: nls.maturityAmount, value: outcome.maturityAmount },
              ]}
            />
          </PageSection>
          <Group>
            <Button variant="default" onClick={vm.outcome.clear}>
              {nls.back}
            </Button>
          </Group>
        </>
      );
    // The allowed tenure depends on the product, so a term chosen for the previous one may be out
    // of range. The object is changed in place because `TenureChoice` and `calculate` share it.
    const renew = () => void Object.assign(term, { years: null, months: null });
    return (
      <FormPage losesNothing submit={nls.calculate} onSubmit={() => vm.calculate()}>
        <FormSection>
          <SelectField
            label={nls.category}
            required
            options={optionsOf(nls.categories)}
            {...field(wanted, "category", () => {
              // The product list is filtered by category, so a product kept from the previous
              // category would stay selected without being among the options.
              wanted.productId = "";
              renew();
            })}
          />
          {wanted.category && (
            <SelectField
              label={nls.product}
              required
              options={optionsFrom(vm.products, (all) =>
                all.filter((one) => categoryOf(one) === wanted.category).map(({ productId, name }) => ({ value: productId, label: name })),
              )}
              {...field(wanted, "productId", renew)}
            />
          )}
          {product && (
            <>
              <TenureChoice
                term={term}
                product={product}
                label={nls.tenure}
                help={format(nls.tenureMessage, {
                  minTenure: monthsOf(product.tenureParameter.minTenure),
                  maxTenure: monthsOf(product.tenureParameter.maxTenure),
                })}
              />
              <AmountInput
                label={amountLabel}
                required={nls.invalidAmount}
                invalid={nls.invalidAmount}
                currency={currency}
                precision={0}
                min={limits?.minAmount.amount}
                max={limits?.maxAmount.amount}
                help={
                  limits &&
                  format(nls.amountMessage, {
                    minAmt: valueAsText({ ...limits.minAmount, currency }),
                    maxAmt: valueAsText({ ...limits.maxAmount, currency }),
                  })
                }
                {...field(wanted, "amount")}
              />
            </>
          )}
        </FormSection>
      </FormPage>
    );
  },
  { heading: nls.heading, reads: "products" },
);
