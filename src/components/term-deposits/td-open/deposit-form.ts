import { reading } from "@/base-models/calls/reading";
import { localCurrency } from "@/base-models/money";
import type { Tenure } from "@/base-models/values";
import type { Account } from "@/records/accounts";
import type { DepositProduct, DepositProductType, PlannedDeposit } from "@/records/deposits";
import type { Nominee } from "@/records/nominees";
import { type Maturity, maturityRequest, newMaturity } from "../maturity";
import { calculateMaturityAmount, type NewDeposit } from "./model";
import { nls } from "./texts";

const texts = nls.openTermDeposit;

/** A new term deposit as it is being entered. Markets add their steps on it. */
export interface DepositForm {
  productType: DepositProductType;
  product: DepositProduct | null;
  source: Account | null;
  /** Says why an account can't pay. */
  sourceRule?: (account: Account | null, productType: DepositProductType) => string | false;
  /** What else the bank is told of it, such as the branch that keeps it. */
  more?: (source: Account) => Partial<NewDeposit>;
  amount: number | null;
  currency: string;
  /** The term is given by its length or by its end. */
  termBy: "TENURE" | "DATE";
  tenure: Tenure;
  maturityDate: string;
  maturity: Maturity;
  /** Where the market lets one be named at once. Undefined until the customer is asked. */
  nominee: Nominee | null | undefined;
}

export const newOpening = (): DepositForm => ({
  productType: "CON",
  product: null,
  source: null,
  amount: null,
  currency: localCurrency(),
  termBy: "TENURE",
  tenure: { years: null, months: null, days: null },
  maturityDate: "",
  maturity: newMaturity(),
  nominee: undefined,
});

/** The currencies that the deposit may be in, with their limits. Whoever came back from abroad keeps that of the account that pays. */
export const currenciesOf = ({ product, productType, source }: DepositForm) =>
  product?.amountParameters.filter(({ currency }) => productType !== "RFC" || !source || currency === source.currencyCode) ?? [];

/** Leaves a currency that the deposit can't be in. */
export function settleCurrency(opening: DepositForm): void {
  const currencies = currenciesOf(opening).map(({ currency }) => currency);
  if (!currencies.includes(opening.currency)) opening.currency = currencies[0] ?? localCurrency();
}

/** A product brings its currency, and its shortest term to begin with. */
export function productChanged(opening: DepositForm, days = opening.product?.tenureParameter.minTenure.days): void {
  const { product } = opening;
  settleCurrency(opening);
  opening.amount = null;
  opening.termBy = "TENURE";
  opening.tenure = { ...product?.tenureParameter.minTenure, days };
  opening.maturityDate = "";
  opening.maturity.rollOverType = "";
}

/** A single term leaves no end to choose: it is counted from the day on which the deposit is opened, which its approvers may put off. */
export const isFixed = (shortest: Tenure, longest: Tenure): boolean =>
  (["years", "months", "days"] as const).every((unit) => Number(shortest[unit] ?? 0) === Number(longest[unit] ?? 0));

export const limitsOf = (opening: DepositForm) => currenciesOf(opening).find(({ currency }) => currency === opening.currency);

/** What the figures of a deposit depend on. */
export function termsOf({ product, amount, currency, termBy, tenure, maturityDate, source, more }: DepositForm): NewDeposit {
  const { productId, name, module } = product!;
  return {
    productDTO: { productId, name },
    module,
    principalAmount: { amount: amount!, currency },
    ...(termBy === "DATE" ? { maturityDate } : { tenure: { ...tenure } }),
    ...(source && { payInInstruction: [{ accountId: source.id }], ...more?.(source) }),
  };
}

/** Says what the bank needs yet to reckon a deposit. */
export function missingOf({ amount, termBy, tenure, maturityDate }: DepositForm): string | undefined {
  if (!amount) return texts.enterAmount;
  if (termBy === "DATE") return maturityDate ? undefined : texts.enterDate;
  return tenure.years || tenure.months || tenure.days ? undefined : texts.enterTenure;
}

/** What the bank is told of it. */
export const depositOf = (opening: DepositForm): NewDeposit => ({
  ...termsOf(opening),
  ...maturityRequest(opening.maturity, opening.currency),
  nomineeDTO: (opening.source!.holdingPattern !== "JOINT" && opening.nominee) || null,
});

/** What the bank makes of an entry, and of which. */
export const newFigures = () =>
  reading(
    async (deposit: NewDeposit): Promise<PlannedDeposit & { of: string }> => ({
      ...(await calculateMaturityAmount(deposit)),
      of: JSON.stringify(deposit),
    }),
  );
