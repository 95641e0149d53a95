/*
 * Holds the spend categories and decides which one a spend falls into. sorted goes by the
 * description, first with the word rules and then with the billers' names, and spendsOf relies on
 * it where the customer has chosen nothing. categoriesFor narrows the shared list to one customer,
 * and checkedCategory turns a sent category into its stored form without changing the list.
 */
import type { SpendSubCategory } from "@/records/personal-finance";
import { billers } from "../../bills/data/billers";
import { parties } from "../../data/parties";
import type { User } from "../../data/users";
import { digits } from "../../server/digits";
import { refuse, say } from "../../server/refusal";
import { stored } from "../../server/state";

export interface SpendCategory extends SpendSubCategory {
  /** The customer who created it. Missing for the bank's own categories. */
  partyId?: string;
  subCategoryList: SpendSubCategory[];
}

/**
 * Each run of characters other than letters, digits and underscores becomes one underscore: "Phone
 * and Internet" gets the code PHONE_AND_INTERNET.
 */
const entry = (categoryId: string, name: string, code = name.toUpperCase().replace(/\W+/g, "_")) => ({
  categoryId,
  code,
  name,
  description: name,
});

/**
 * A subcategory's id is the parent's id plus its position from 1, so Restaurants is SC012. The
 * rules below name these ids, so reordering the names would make them point elsewhere.
 */
const category = (categoryId: string, name: string, ...subs: string[]): SpendCategory => ({
  ...entry(categoryId, name),
  subCategoryList: subs.map((sub, at) => entry(`${categoryId}${at + 1}`, sub)),
});

export const spendCategories = stored((): SpendCategory[] => [
  category("SC01", "Food", "Groceries", "Restaurants"),
  category("SC02", "Bills", "Electricity", "Phone and Internet"),
  category("SC03", "Home", "Rent"),
  category("SC04", "Education"),
  category("SC05", "Loans and Savings", "Installments"),
  category("SC06", "Cash"),
  {
    ...entry("UC01", "Gifts", "Gifts_U"),
    partyId: parties.asha.id.value,
    subCategoryList: [entry("UC011", "Birthdays", "Birthdays")],
  },
]);

/** Categories of spends by words in the entry's description. */
const rules: [words: RegExp, categoryId: string, subcategoryId?: string][] = [
  [/groceries/i, "SC01", "SC011"],
  [/restaurant/i, "SC01", "SC012"],
  [/electricity/i, "SC02", "SC021"],
  [/mobile|broadband/i, "SC02", "SC022"],
  [/^rent$/i, "SC03", "SC031"],
  [/school/i, "SC04"],
  [/installment/i, "SC05", "SC051"],
  [/deposit|repayment|rupellia|^goal /i, "SC05"],
  [/ATM/, "SC06"],
];

/** Categories of spends by the biller's category. Payments to all other billers count as household bills. */
const ofBillers: Record<string, string> = { 15: "SC04" };

export function sorted(description: string): { categoryId?: string; subcategoryId?: string } {
  // The first matching rule wins, so their order matters. "Goal Our first car" gets as far as the
  // rule for SC05, which has no subcategory.
  const [, categoryId, subcategoryId] = rules.find(([words]) => words.test(description)) ?? [];
  if (categoryId) return { categoryId, subcategoryId };
  const kind = billers.find(({ name }) => description.includes(name))?.areaCategoryDetails[0]?.categoryId;
  // Without a matching biller `kind` is undefined, and so is the category. Kind 15 gives SC04,
  // other kinds SC02.
  return { categoryId: kind && (ofBillers[kind] ?? "SC02") };
}

/** The bank's categories and the customer's own. */
export const categoriesFor = ({ party }: Pick<User, "party">): SpendCategory[] =>
  spendCategories.filter(({ partyId }) => !partyId || partyId === party.id.value);

interface Sent {
  code: string;
  name: string;
  description?: string;
  subCategoryList?: { categoryId?: string; code: string; name: string; description?: string }[];
}

/** Checks a category that was sent, and returns it as the bank stores it. Refused if another one in `among` has the same name or code. */
export function checkedCategory(sent: Sent, among: SpendCategory[], own?: SpendCategory): Omit<SpendCategory, "partyId"> {
  const { code, name, description = name, subCategoryList = [] } = sent;
  for (const text of [name, ...subCategoryList.map((sub) => sub.name)])
    if (!text.trim() || text.length > 40) refuse("PERN_SPC_0001", "Category names must have 1 to 40 characters.");
  const same = (one: string, other: string) => one.trim().toLowerCase() === other.trim().toLowerCase();
  // This compares identity, so `own` must be the very object in `among`, or a category would clash
  // with its own name.
  const others = among.filter((other) => other !== own);
  if (others.some((other) => same(other.name, name))) refuse("PERN_SPC_0002", "A category with this name already exists.");
  if (others.some((other) => same(other.code, code))) refuse("PERN_SPC_0003", "A category with this code already exists.");
  // Names that differ only in case or outer spaces collapse in the set: "Rent" and " rent " leave
  // one entry for two subcategories.
  if (new Set(subCategoryList.map((sub) => sub.name.trim().toLowerCase())).size < subCategoryList.length)
    refuse("PERN_SPC_0004", "Two sub categories have the same name.");
  // An existing category keeps its id because customers' chosen spends refer to it. The owner
  // isn't part of the result.
  return {
    categoryId: own?.categoryId ?? digits(6),
    code,
    name,
    description,
    subCategoryList: subCategoryList.map((sub) => {
      // Ids are looked up only in the category being changed, so a new category can't bring any.
      // Stored subcategories that aren't sent drop out of the result.
      const ownPart = own?.subCategoryList.find(({ categoryId }) => categoryId === sub.categoryId);
      if (sub.categoryId && !ownPart) refuse("PERN_COM_0404", say`There is no record "${sub.categoryId}".`, 404);
      return { categoryId: ownPart?.categoryId ?? digits(6), code: sub.code, name: sub.name, description: sub.description ?? sub.name };
    }),
  };
}
