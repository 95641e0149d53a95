/*
 * Asks for a product, an amount and a tenure, has the bank calculate the yield, and splits the
 * maturity amount into what is renewed and what is paid out. The products load first, since they
 * supply the limits and currency for the other fields. Changing the product, amount or tenure
 * clears the result, because the bank calculated it from them. The maturity instruction isn't sent
 * to the bank, so changing it keeps the result and only splits it anew.
 */
import { observable } from "mobx";
import { enumeration } from "@/base-models/calls/enumeration";
import { reading } from "@/base-models/calls/reading";
import { rateText } from "@/base-models/formatters";
import { localCurrency } from "@/base-models/money";
import type { Tenure } from "@/base-models/values";
import { maturityInstructions } from "@/components/term-deposits/maturity";
import { Calculation } from "@/components/widgets/calculators/calculation";
import { tenureHelp } from "@/components/widgets/calculators/calculator";
import { nls as product } from "@/components/widgets/calculators/calculator.texts";
import { Frame } from "@/components/widgets/calculators/frame";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { Rows } from "@/framework/elements/api/display/rows";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TenureField } from "@/framework/elements/api/fields/tenure-field";
import { screen, viewModel } from "@/framework/screen";
import type { DepositProduct } from "@/records/deposits";
import { calculateAmount, type DepositYield, mockedUrl, prepareCalculator } from "./model";
import { nls } from "./texts";

const { labels, validate } = product.calculator;

/** The amount of a deposit that each instruction renews when it matures. The rest is paid out. */
const renewals: Record<string, (outcome: DepositYield) => number> = {
  // Nothing is renewed, so the whole maturity amount is paid out.
  A: () => 0,
  // Principal and interest are both renewed. With 107,100 at maturity, all of it goes into the new
  // deposit.
  I: ({ maturityAmount }) => maturityAmount.amount,
  // Only the principal is renewed. With 107,100 at maturity, of which 7,100 is interest, 100,000
  // is renewed and 7,100 paid out.
  P: ({ maturityAmount, interestAmount }) => maturityAmount.amount - interestAmount.amount,
  // Only the interest is renewed. In the same example 7,100 is renewed and 100,000 paid out.
  T: ({ interestAmount }) => interestAmount.amount,
};

const tdCalculator = () => {
  // Kept as an object of its own, so that the readings below can use the values through the
  // closure, without needing the view model. The initial instruction "A" must remain a key of
  // renewals.
  const input = observable({
    productId: "",
    amount: null as number | null,
    tenure: { months: null, days: null } as Tenure,
    instruction: "A",
  });
  return viewModel({
    input,
    products: reading(prepareCalculator, ([first]) => {
      // Preselects the first product so that limits apply at once. A product that is already
      // chosen stays, and an empty list leaves the ID empty.
      input.productId ||= first?.productId ?? "";
    }),
    instructions: reading(() => enumeration("rollOverType", undefined, mockedUrl)),
    result: reading(() => calculateAmount(input.productId, input.amount!, input.tenure.months ?? 0, input.tenure.days ?? 0)),
    // Undefined until the products have loaded or while no ID matches. The fields then have no
    // limits, and the amount falls back to the local currency.
    get product(): DepositProduct | undefined {
      return this.products.value?.find(({ productId }) => productId === input.productId);
    },
  });
};

/** Calculates what a deposit yields at the bank's own rate. */
export default screen(
  tdCalculator,
  ({ input, products, instructions, product, result }) => (
    <Frame heading={labels.tdCalcHeader}>
      <Loaded reading={products}>
        {(all) => (
          <Calculation
            heading={labels.depositHeader}
            submit={labels.calculate}
            result={result}
            shown={(outcome) => {
              // The assertion holds because the instructions on offer are filtered to the keys of
              // renewals. Offering another code without adding it there would make this call fail.
              const renewed = renewals[input.instruction]!(outcome);
              const { amount: total, currency } = outcome.maturityAmount;
              // The two parts always add up to the maturity amount. A part of 0 gets no row below:
              // "A" shows only what is paid out, "I" only what is renewed.
              const paidOut = total - renewed;
              return (
                <Rows
                  rows={[
                    { label: nls.interestRate, value: rateText(outcome.interestRate) },
                    { label: nls.maturityDate, value: outcome.maturityDate },
                    { label: labels.interestEarned, value: outcome.interestAmount },
                    { label: labels.totalReturns, value: outcome.maturityAmount },
                    renewed > 0 && { label: nls.renewed, value: { amount: renewed, currency } },
                    paidOut > 0 && { label: nls.paidOut, value: { amount: paidOut, currency } },
                  ]}
                />
              );
            }}
          >
            <SelectField
              label={labels.product}
              required
              options={all.map(({ productId, name }) => ({ value: productId, label: name }))}
              {...field(input, "productId", result.clear)}
            />
            <AmountInput
              label={labels.amount}
              required
              currency={product?.amountParameters[0]?.currency ?? localCurrency()}
              min={product?.amountParameters[0]?.minAmount.amount}
              max={product?.amountParameters[0]?.maxAmount.amount}
              {...field(input, "amount", result.clear)}
            />
            <TenureField
              label={labels.tenure}
              required={validate.tenureError}
              invalid={validate.tenureError}
              parts={["months", "days"]}
              min={product?.tenureParameter.minTenure}
              max={product?.tenureParameter.maxTenure}
              help={tenureHelp(product?.tenureParameter.minTenure, product?.tenureParameter.maxTenure)}
              {...field(input, "tenure", result.clear)}
            />
            <SelectField
              label={nls.maturityInstruction}
              required
              options={optionsFrom(instructions, (all) =>
                maturityInstructions(product?.module, all).filter(({ value }) => value in renewals),
              )}
              {...field(input, "instruction")}
            />
          </Calculation>
        )}
      </Loaded>
    </Frame>
  ),
  { heading: () => labels.tdCalcHeader, reads: ["products", "instructions"] },
);
