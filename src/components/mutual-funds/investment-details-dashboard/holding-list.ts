import { totalsOf } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import { type Column, cellValue } from "@/framework/elements/api/display/columns";
import type { FundCategory, FundHolding } from "@/records/mutual-funds";
import { nls } from "../investment-details.texts";

export const all = "ALL";

/** The filters for a list of holdings. */
export interface WantedHoldings {
  /** True if holdings that were sold are included. */
  historic: boolean;
  scheme: string;
  category: string;
}

export const everything = (): WantedHoldings => ({ historic: false, scheme: all, category: all });

interface Choice {
  value: string;
  label: string;
}

const once = (choices: Choice[]): Choice[] => [
  { value: all, label: nls.allSchemes },
  ...new Map(choices.map((choice) => [choice.value, choice])).values(),
];

export const schemesOf = (holdings: readonly FundHolding[]): Choice[] =>
  once(holdings.map(({ scheme }) => ({ value: scheme.schemeCode, label: scheme.schemeName })));

/** The names of categories and subcategories, by their code. Holdings contain only the codes. */
export type CategoryNames = ReadonlyMap<string, string>;

export const namesOf = (categories: readonly FundCategory[] = []): CategoryNames =>
  new Map(
    categories.flatMap(({ fundCategoryCode, fundCategoryDesc, subCategories = [] }) => [
      [fundCategoryCode, fundCategoryDesc] as const,
      ...subCategories.map(({ subCategoryCode, subCategoryDesc }) => [subCategoryCode, subCategoryDesc] as const),
    ]),
  );

export const categoriesOf = (holdings: readonly FundHolding[], names: CategoryNames): Choice[] =>
  once(
    holdings
      .flatMap(({ scheme: { fundCategory } }) => [fundCategory.fundCategoryCode, fundCategory.subCategories?.[0]?.subCategoryCode ?? []])
      .flat()
      .map((code) => ({ value: code, label: names.get(code) ?? code })),
  );

const isOf =
  (category: string) =>
  ({ scheme: { fundCategory } }: FundHolding) =>
    [all, fundCategory.subCategories?.[0]?.subCategoryCode, fundCategory.fundCategoryCode].includes(category);

/** Returns the holdings of one scheme, and of one category or subcategory. `ALL` stands for any. */
export const filtered = (
  holdings: readonly FundHolding[],
  { scheme, category }: Pick<WantedHoldings, "scheme" | "category">,
): FundHolding[] => holdings.filter(isOf(category)).filter((holding) => [all, holding.scheme.schemeCode].includes(scheme));

/** Groups the holdings by category, in the order in which the bank returns them. */
export function grouped(holdings: readonly FundHolding[], names: CategoryNames): { heading: string; holdings: FundHolding[] }[] {
  const groups = new Map<string, { heading: string; holdings: FundHolding[] }>();
  for (const holding of holdings) {
    const { fundCategoryCode } = holding.scheme.fundCategory;
    const group = groups.get(fundCategoryCode) ?? { heading: names.get(fundCategoryCode) ?? fundCategoryCode, holdings: [] };
    group.holdings.push(holding);
    groups.set(fundCategoryCode, group);
  }
  return [...groups.values()];
}

/** Returns the totals of the holdings by column, one for each currency. */
export const sumsOf = (holdings: readonly FundHolding[], summed: readonly Column<FundHolding>[]): Record<string, Amount[]> =>
  Object.fromEntries(summed.map((column) => [column.key, totalsOf(holdings.map((holding) => cellValue(holding, column) as Amount))]));
