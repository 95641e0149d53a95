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

/** The entries for a new term deposit. Markets add steps that edit the same record. */
export interface DepositForm {
  productType: DepositProductType;
  product: DepositProduct | null;
  source: Account | null;
  /** Returns an error if the account can't pay for the deposit. */
  sourceRule?: (account: Account | null, productType: DepositProductType) => string | false;
  /** Returns further data for the bank that depends on the paying account, e.g. the branch that keeps the deposit. */
  more?: (source: Account) => Partial<NewDeposit>;
  amount: number | null;
  currency: string;
  /** How the customer enters the term: by its length or by the maturity date. */
  termBy: "TENURE" | "DATE";
  tenure: Tenure;
  maturityDate: string;
  maturity: Maturity;
  /** Only in markets where a nominee can be named at once. Undefined until the customer is asked. */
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

/**
 * Returns the possible currencies of the deposit, with their limits. For customers who have returned from abroad (`RFC`), it has to be the
 * currency of the paying account, once that is chosen.
 */
export const currenciesOf = ({ product, productType, source }: DepositForm) =>
  product?.amountParameters.filter(({ currency }) => productType !== "RFC" || !source || currency === source.currencyCode) ?? [];

/** Replaces the currency if the deposit can't be in it. */
export function settleCurrency(opening: DepositForm): void {
  const currencies = currenciesOf(opening).map(({ currency }) => currency);
  if (!currencies.includes(opening.currency)) opening.currency = currencies[0] ?? localCurrency();
}

/** Resets the entries after another product was chosen. They start with its currency and its shortest term. */
export function productChanged(opening: DepositForm, days = opening.product?.tenureParameter.minTenure.days): void {
  const { product } = opening;
  settleCurrency(opening);
  opening.amount = null;
  opening.termBy = "TENURE";
  opening.tenure = { ...product?.tenureParameter.minTenure, days };
  opening.maturityDate = "";
  opening.maturity.rollOverType = "";
}

/**
 * True if there is only one possible term. The user then can't choose the maturity date instead, as the term starts when the deposit is
 * opened, and an approval can delay that.
 */
export const isFixed = (shortest: Tenure, longest: Tenure): boolean =>
  (["years", "months", "days"] as const).every((unit) => Number(shortest[unit] ?? 0) === Number(longest[unit] ?? 0));

export const limitsOf = (opening: DepositForm) => currenciesOf(opening).find(({ currency }) => currency === opening.currency);

/** Returns the data that the bank needs to calculate the interest and the maturity amount. */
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

/** Returns a message if the calculation still needs an entry. Undefined if nothing is missing. */
export function missingOf({ amount, termBy, tenure, maturityDate }: DepositForm): string | undefined {
  if (!amount) return texts.enterAmount;
  if (termBy === "DATE") return maturityDate ? undefined : texts.enterDate;
  return tenure.years || tenure.months || tenure.days ? undefined : texts.enterTenure;
}

/** Converts the entries to the request for a new deposit. A joint deposit has no nominee. */
export const depositOf = (opening: DepositForm): NewDeposit => ({
  ...termsOf(opening),
  ...maturityRequest(opening.maturity, opening.currency),
  nomineeDTO: (opening.source!.holdingPattern !== "JOINT" && opening.nominee) || null,
});

/** Reads the bank's calculation for a new deposit. `of` contains the data that it was made for, as JSON. */
export const newFigures = () =>
  reading(
    async (deposit: NewDeposit): Promise<PlannedDeposit & { of: string }> => ({
      ...(await calculateMaturityAmount(deposit)),
      of: JSON.stringify(deposit),
    }),
  );
