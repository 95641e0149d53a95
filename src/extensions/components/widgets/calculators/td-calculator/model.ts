import { baseService, fetchList } from "@/framework/base-models/service-base";
import type { DepositProduct } from "@/records/deposits";
import type { Amount } from "@/records/values";

export const mockedUrl = "design-dashboard/data/calculators/td-calculator";

export const prepareCalculator = (): Promise<readonly DepositProduct[]> =>
  fetchList("tdProductDTOList", {
    url: "tdcalculator/prepare",
    version: "cz/v1",
    mockedUrl,
  });

export interface DepositYield {
  interestRate: number;
  maturityDate: string;
  interestAmount: Amount;
  maturityAmount: Amount;
}

export const calculateAmount = (productId: string, amount: number, months: number, days: number): Promise<DepositYield> =>
  baseService.add({
    url: "tdcalculator/calculate",
    version: "cz/v1",
    onlyAsks: true,
    data: JSON.stringify({
      tdDepositAmt: amount,
      productCode: productId,
      tdCodProd: productId,
      tdDepositTermMths: months,
      tdDepositTermDays: days,
      flagTermUnit: "C",
    }),
  });
