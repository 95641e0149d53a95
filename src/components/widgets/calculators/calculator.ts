import { format } from "@/base-models/formatters";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Amount, Tenure } from "@/base-models/values";
import { type SingularTenure, tenureText } from "@/framework/elements/api/fields/tenure";
import { fetchBankConfiguration } from "@/records/banks";
import { nls } from "./calculator.texts";

/** Returns a hint with the shortest and the longest term. Undefined unless both are known. */
export const tenureHelp = (min?: Tenure, max?: Tenure) =>
  min && max && format(nls.calculator.validate.helpInstruction, { min: tenureText(min), max: tenureText(max) });

/** Requests a calculation from the bank. */
export const calculate = <Result extends object, Name extends string, Asked extends object>(
  resource: Name,
  request: Asked,
): Promise<Answer<Result>> =>
  baseService.add<Result>({ url: `calculators/${resource}` as const, readOnly: true, body: request, selfLoader: true });

/** Reads the currency of the bank's country. While a dashboard is being designed, it comes from the calculator's sample data. */
export const fetchLocalCurrency = async (sample: string): Promise<string> =>
  (await fetchBankConfiguration(`design-dashboard/data/calculators/${sample}`)).localCurrency;

interface Deposit {
  amount: number | null;
  currency: string | undefined;
  interestRate: number | null;
  tenure: SingularTenure;
}

export interface Maturity {
  totalReturns: Amount;
  interestEarned: Amount;
}

/** Calculates the value of a deposit at maturity for a given interest rate. */
export const calculateMaturity = ({ amount, currency, interestRate, tenure: { year, month, day } }: Deposit): Promise<Maturity> =>
  calculate("deposit/maturity", {
    initialDepositAmount: { amount, currency },
    interestRate,
    tenure: { year: year ?? 0, month: month ?? 0, day: day ?? 0 },
  });
