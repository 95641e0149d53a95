import { format } from "@/base-models/formatters";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Amount, Tenure } from "@/base-models/values";
import { type SingularTenure, tenureText } from "@/framework/elements/api/fields/tenure";
import { fetchBankConfiguration } from "@/records/banks";
import { nls } from "./calculator.texts";

/** How long the time that is asked for may be. */
export const tenureHelp = (min?: Tenure, max?: Tenure) =>
  min && max && format(nls.calculator.validate.helpInstruction, { min: tenureText(min), max: tenureText(max) });

/** Has the bank reckon: the app itself never does. */
export const calculate = <Result extends object, Name extends string, Asked extends object>(
  resource: Name,
  request: Asked,
): Promise<Answer<Result>> =>
  baseService.add<Result>({ url: `calculators/${resource}` as const, readOnly: true, body: request, selfLoader: true });

/** The currency of the bank's country. In the designer's preview it is that of the calculator's sample. */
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

/** What a deposit grows to at a given rate. */
export const calculateMaturity = ({ amount, currency, interestRate, tenure: { year, month, day } }: Deposit): Promise<Maturity> =>
  calculate("deposit/maturity", {
    initialDepositAmount: { amount, currency },
    interestRate,
    tenure: { year: year ?? 0, month: month ?? 0, day: day ?? 0 },
  });
