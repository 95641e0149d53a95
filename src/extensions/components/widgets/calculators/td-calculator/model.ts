/*
 * Wraps the two calls of the deposit calculator's service: one lists the products with their
 * limits, the other works out the yield for a product, amount and tenure.
 */
import { baseService, fetchOnlyList } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import type { DepositProduct } from "@/records/deposits";

const version = "cz/v1";

/**
 * Exported because the screen reads its maturity instructions with the same location.
 */
export const mockedUrl = "design-dashboard/data/calculators/td-calculator";

export const prepareCalculator = (): Promise<readonly DepositProduct[]> =>
  fetchOnlyList({
    url: "tdcalculator/prepare",
    version,
    mockedUrl,
    lists: ["amountParameters", "tdinterestRate.slabs", "tdinterestRate.slabs.interestRateList"],
  });

export interface DepositYield {
  interestRate: number;
  maturityDate: string;
  interestAmount: Amount;
  /**
   * Includes the interest: the screen subtracts interestAmount from it to get the principal.
   */
  maturityAmount: Amount;
}

/**
 * Sends the product under two names and both parts of the tenure, so twelve months go out as 12
 * months and 0 days.
 */
export const calculateAmount = (productId: string, amount: number, months: number, days: number): Promise<DepositYield> =>
  baseService.add({
    url: "tdcalculator/calculate",
    version,
    readOnly: true,
    body: {
      tdDepositAmt: amount,
      productCode: productId,
      tdCodProd: productId,
      tdDepositTermMths: months,
      tdDepositTermDays: days,
      flagTermUnit: "C",
    },
  });
