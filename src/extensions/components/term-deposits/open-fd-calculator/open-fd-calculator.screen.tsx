/*
 * Lets the customer enter a category, a product, an amount, a tenure and a payout plan, and shows
 * what such a deposit would yield. The inputs live in `wanted`, and the products and the
 * calculated figures are separate readings. A new category or customer type reads the products
 * again, and submitting the form sends the inputs to the calculation. A change to an input also
 * clears the figures, so the result below the form belongs to the inputs above it.
 */
import { observable } from "mobx";
import { enumeration } from "@/base-models/calls/enumeration";
import { reading } from "@/base-models/calls/reading";
import { format, rateText } from "@/base-models/formatters";
import { localCurrency } from "@/base-models/money";
import type { Tenure } from "@/base-models/values";
import { calculateMaturityAmount, type NewDeposit } from "@/components/term-deposits/td-open/model";
import { nls as openingTexts } from "@/components/term-deposits/td-open/texts";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Results } from "@/framework/elements/api/calls/results";
import { optionsFrom, optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { valueAsText } from "@/framework/elements/api/display/value";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TenureField } from "@/framework/elements/api/fields/tenure-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { screen, viewModel } from "@/framework/screen";
import type { DepositProduct, DepositProductType } from "@/records/deposits";
import { isRupee } from "@/resources/bank";
import { fetchMappedProducts, tellUnmapped } from "../td-open/model";
import { nls } from "./texts";

/** Returns the shortest and the longest tenure, as a sentence each. */
const tenureHelp = ({ tenureParameter: { minTenure, maxTenure } }: DepositProduct) =>
  [
    format(nls.minTenureMessage, { minYears: minTenure.years ?? 0, minMonths: minTenure.months ?? 0, minDays: minTenure.days ?? 0 }),
    format(nls.maxTenureMessage, { maxYears: maxTenure.years ?? 0, maxMonths: maxTenure.months ?? 0, maxDays: maxTenure.days ?? 0 }),
  ].join(" ");

/** Calculates what a deposit would yield, without opening one. */
export default screen(
  () =>
    viewModel({
      wanted: observable({
        category: "",
        customerType: "CON" as DepositProductType,
        productId: "",
        plan: "" as NonNullable<NewDeposit["interestPayPlan"]>,
        amount: null as number | null,
        tenure: { years: null, months: null, days: null } as Tenure,
      }),
      categories: reading(() => enumeration("depositCategory")),
      products: reading(fetchMappedProducts, tellUnmapped),
      figures: reading(async (deposit: NewDeposit) => ({ ...deposit, ...(await calculateMaturityAmount(deposit)) })),
      // Looked up in the product list at each access instead of being stored, so it can't disagree
      // with the chosen `productId`. It is undefined until the products have arrived and one of
      // them is chosen, and the limits, the currency and the tenure's range then have no product
      // to come from.
      get product(): DepositProduct | undefined {
        return this.products.value?.find(({ productId }) => productId === this.wanted.productId);
      },
      // Runs when the category or the customer type changes, as the product list depends on both.
      // It takes the two values from `wanted`, so the field has to store its new value before it
      // calls this.
      listProducts() {
        const { category, customerType } = this.wanted;
        // The chosen product may not be in the next list, so the customer has to choose again. The
        // amount, the tenure and the plan are kept.
        this.wanted.productId = "";
        // The figures were calculated for the previous product and would otherwise stay on the
        // page beside the new choice.
        this.figures.clear();
        // Without a category nothing is read, and `products` keeps its earlier answer. The product
        // field therefore checks the category itself and offers no options while it is empty.
        if (category) this.products.read(category, customerType);
      },
      // Sends the inputs to the calculation. The reading merges the answer over the request, so
      // the result can show the product's name and the amount as they were sent, while a property
      // that the bank returns as well takes the bank's value.
      calculate() {
        // A product has to be chosen and an amount entered before this runs. Without a product,
        // taking its properties apart throws an error.
        const { productId, name, module, amountParameters } = this.product!;
        // The currency comes from the product's first amount limits, or is the local one if the
        // product has none. The tenure is copied, so a later change to the form doesn't alter the
        // deposit that the figures are shown with.
        return this.figures.read({
          productDTO: { productId, name },
          module,
          principalAmount: { amount: this.wanted.amount!, currency: amountParameters[0]?.currency ?? localCurrency() },
          tenure: { ...this.wanted.tenure },
          interestPayPlan: this.wanted.plan,
        });
      },
    }),
  (vm) => {
    // `figures.clear` is handed to the fields as it is, whereas `listProducts` and `calculate` are
    // called on `vm`, because they use `this`.
    const { wanted, product, figures } = vm;
    // Only the first entry of the amount limits counts. Both ends are allowed: with limits of 1000
    // and 50000, 1000 passes and 999 gets the message with the range. While there are no limits,
    // the rule reports nothing.
    const limits = product?.amountParameters[0];
    // The results stand outside the form page and are drawn from the reading, not from `wanted`. A
    // unit of the tenure that was left empty is shown as 0, so one year alone appears as 1, 0 and
    // 0.
    return (
      <>
        <FormPage losesNothing submit={nls.calculate} onSubmit={() => vm.calculate()}>
          <FormSection>
            <SelectField label={nls.category} required options={vm.categories} {...field(wanted, "category", () => vm.listProducts())} />
            <SelectField
              label={nls.customerType}
              required
              options={optionsOf(openingTexts.review.types)}
              {...field(wanted, "customerType", () => vm.listProducts())}
            />
            <SelectField
              label={nls.depositType}
              required
              options={
                wanted.category
                  ? optionsFrom(vm.products, (all) => all.map(({ productId, name }) => ({ value: productId, label: name })))
                  : []
              }
              empty={nls.maperror}
              {...field(wanted, "productId", figures.clear)}
            />
            <AmountInput
              label={nls.amount}
              required
              currency={limits?.currency ?? localCurrency()}
              help={isRupee(localCurrency()) ? nls.depositAmtMessage : undefined}
              rule={(amount) =>
                !!limits &&
                (amount! < limits.minAmount.amount || amount! > limits.maxAmount.amount) &&
                format(nls.amountSelection, {
                  minAmt: valueAsText({ ...limits.minAmount, currency: limits.currency }),
                  maxAmt: valueAsText({ ...limits.maxAmount, currency: limits.currency }),
                })
              }
              {...field(wanted, "amount", figures.clear)}
            />
            <TenureField
              label={nls.tenure}
              units={nls.tenureIn}
              required={nls.chooseTenureError}
              min={product?.tenureParameter.minTenure}
              max={product?.tenureParameter.maxTenure}
              help={product && tenureHelp(product)}
              {...field(wanted, "tenure", figures.clear)}
            />
            <SelectField label={nls.plan} required options={optionsOf(nls.plans)} {...field(wanted, "plan", figures.clear)} />
          </FormSection>
        </FormPage>
        <Results reading={figures}>
          <Loaded reading={figures}>
            {({ productDTO, interestRate, tenure, principalAmount, maturityAmount, interestAmount }) => (
              <PageSection>
                <Rows
                  rows={[
                    { label: nls.productCode, value: productDTO.productId },
                    { label: nls.productName, value: productDTO.name },
                    { label: nls.rate, value: rateText(interestRate) },
                    { label: nls.years, value: `${tenure?.years ?? 0}` },
                    { label: nls.months, value: `${tenure?.months ?? 0}` },
                    { label: nls.days, value: `${tenure?.days ?? 0}` },
                    { label: nls.principal, value: principalAmount },
                    { label: nls.interest, value: interestAmount },
                    { label: nls.maturity, value: maturityAmount },
                  ]}
                />
              </PageSection>
            )}
          </Loaded>
        </Results>
      </>
    );
  },
  { heading: nls.heading, reads: "categories" },
);
