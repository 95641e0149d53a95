/*
 * Lists the deposit products on offer and works out what a deposit would yield, without opening
 * one. A calculation turns the term into a maturity date, checks the terms, looks up the rate for
 * those dates and adds the interest to the amount.
 */
import { later } from "../data/dates";
import { today } from "../server/clock";
import { findOrRefuse } from "../server/records";
import { by, get, post } from "../server/resource";
import { oneOf } from "../server/shape";
import { interestOn } from "./data/deposit-interest";
import { checkTerms, depositProducts, productShown, rateFor } from "./data/deposit-products";
import { money } from "./data/deposits";

/** The calculator only offers conventional term deposits in the bank's own currency. */
const offered = () => depositProducts.filter(({ kind, type, module }) => kind === "TD" && type === "CON" && module === "CON");

export default by("anyone", [
  get("cz/v1/tdcalculator/prepare", () => ({ tdProductDTOList: offered().map(productShown) })),
  post(
    "cz/v1/tdcalculator/calculate",
    {
      tdDepositAmt: "number",
      productCode: "text",
      tdCodProd: "text",
      tdDepositTermMths: "number",
      tdDepositTermDays: "number",
      flagTermUnit: oneOf("C"),
    },
    ({ body }) => {
      // Searches the offered products, so the code of any other deposit product is refused here
      // too.
      const product = findOrRefuse(offered(), body.productCode, "productId");
      const amount = Number(body.tdDepositAmt);
      const maturityDate = later(today(), { months: body.tdDepositTermMths, days: body.tdDepositTermDays });
      checkTerms(product, money(amount), maturityDate);
      const interestRate = rateFor(product, today(), maturityDate);
      // At 7 percent, 100,000 compounded for a year earns 7,185.91, so the maturity amount is
      // 107,185.91.
      const interest = interestOn({ amount, since: today() }, interestRate, maturityDate, product.compounding);
      return { interestRate, maturityDate, interestAmount: money(interest), maturityAmount: money(amount + interest) };
    },
  ),
]);
