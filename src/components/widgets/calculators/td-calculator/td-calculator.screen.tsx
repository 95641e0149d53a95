/*
 * Calculates the total returns and the interest of a term deposit for a product that the user
 * picks. The products are loaded first, and the first one is preselected. The selected product
 * then determines the currency of the amount and the limits of the term, while the interest rate
 * is entered freely between 0 and 100 percent. A change to an entry clears the result, because it
 * belongs to the earlier entries.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Rows } from "@/framework/elements/api/display/rows";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import type { SingularTenure } from "@/framework/elements/api/fields/tenure";
import { TenureField } from "@/framework/elements/api/fields/tenure-field";
import { screen, viewModel } from "@/framework/screen";
import { type DepositProduct, fetchDepositProducts } from "@/records/deposits";
import { Calculation } from "../calculation";
import { calculateMaturity, type Maturity, tenureHelp } from "../calculator";
import { nls } from "../calculator.texts";
import { Frame } from "../frame";

const { labels, validate } = nls.calculator;

const tdCalculator = () => {
  // Holds just the id of the product. The product itself is looked up in the loaded list, so the
  // two can't drift apart.
  const input = observable({
    productId: "",
    amount: null as number | null,
    tenure: { year: null, month: null, day: null } as SingularTenure,
    interestRate: null as number | null,
  });
  // `result` can refer to `vm` inside its own definition because the function runs later, when a
  // calculation is requested. It sends the entries together with the currency of the selected
  // product.
  const vm = viewModel({
    input,
    products: reading(
      () => fetchDepositProducts("CON"),
      ([first]) => {
        // Runs with the loaded products and fills in a selection only if there is none, so an
        // existing choice survives. With an empty list the id stays "".
        input.productId ||= first?.productId ?? "";
      },
    ),
    result: reading((): Promise<Maturity> => calculateMaturity({ ...input, currency: vm.product?.amountParameters[0]?.currency })),
    // Undefined until the products are loaded, or if the id matches none of them. The form then
    // has no currency and no limits for the term, which is why its uses are guarded with `?.`. The
    // currency is taken from the first entry of `amountParameters`.
    get product(): DepositProduct | undefined {
      return this.products.value?.find(({ productId }) => productId === input.productId);
    },
  });
  return vm;
};

/** Calculates the value of a term deposit at maturity. */
export default screen(
  tdCalculator,
  ({ input, products, product, result }) => (
    <Frame heading={labels.tdCalcHeader}>
      <Loaded reading={products}>
        {(all) => (
          <Calculation
            heading={labels.depositHeader}
            submit={labels.calculate}
            result={result}
            shown={({ totalReturns, interestEarned }) => (
              <Rows
                rows={[
                  { label: labels.totalReturns, value: totalReturns },
                  { label: labels.interestEarned, value: interestEarned },
                ]}
              />
            )}
          >
            <SelectField
              label={labels.product}
              required
              options={all.map(({ productId, name }) => ({ value: productId, label: name }))}
              {...field(input, "productId", result.clear)}
            />
            <AmountInput
              label={labels.amount}
              required={validate.amount}
              currency={product?.amountParameters[0]?.currency ?? ""}
              {...field(input, "amount", result.clear)}
            />
            <TenureField
              label={labels.tenure}
              required={validate.emptyYear}
              rule={({ year }) => year == null && validate.emptyYear}
              invalid={validate.tenureError}
              min={product?.tenureParameter.minTenure}
              max={product?.tenureParameter.maxTenure}
              help={tenureHelp(product?.tenureParameter.minTenure, product?.tenureParameter.maxTenure)}
              {...field(input, "tenure", result.clear)}
            />
            <NumberField
              label={labels.interestRate}
              required={validate.emptyInterest}
              precision={2}
              min={0}
              max={100}
              unit="%"
              {...field(input, "interestRate", result.clear)}
            />
          </Calculation>
        )}
      </Loaded>
    </Frame>
  ),
  { heading: () => labels.tdCalcHeader, reads: "products" },
);
