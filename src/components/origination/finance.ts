import type { Enumerated } from "@/base-models/calls/enumeration";
import { baseService, fetchOnlyList } from "@/base-models/service-base";
import type { RowHints } from "@/framework/elements/api/fields/rows-field";
import type { ApplicationKeys } from "@/records/applications";
import { fetchPrimaryEmployment, saveEmployments } from "./employments";
import type { StepContext } from "./step";

/** Details in which markets differ. */
export interface FinanceSettings {
  /** How many records there may be. */
  most: number;
  /** True if each record can have its own currency. */
  foreign: boolean;
  /** True if the second amount is asked for. Otherwise, it's the same as the first. */
  second: boolean;
  /** True if the applicant's share is asked for. */
  shared: boolean;
  /** The frequency of all records, if it isn't asked for. Null if it is. */
  frequency: string | null;
  /** Name of the member that contains the name of the type. Null if it isn't sent. */
  describedAs: string | null;
}

/** A category of financial details, such as income: how the bank stores it, and its texts. */
export interface FinanceKind {
  /** The category's code, as in the flows. */
  group: "INCOME" | "EXPENSE" | "ASSET" | "LIABILITY";
  /** Name of the list in its address, below the applicant's financial profile. */
  list: "assets" | "expenses" | "incomes" | "liabilities";
  /**
   * Names of the members that contain the record: in the request, and in the response to a new record. `answered` is missing if the
   * response doesn't contain the record's ID.
   */
  names: { sent: string; answered?: string };
  /** Address of the list of types, and the name of the list in the response. */
  types: { url: `financial${"Asset" | "Expense" | "Income" | "Liability"}Types`; name: string };
  /** The members that contain amounts. The second can't be higher than the first. With `follows`, it starts with the same amount. */
  amounts: readonly [first: AmountField, second?: AmountField & { above: string; follows?: true }];
  frequency?: { member: string; label: string; missing: string; usual: string };
  share: { member: string; label: string; missing: string; above: string; below: string };
  texts: Record<
    "all" | "primary" | "additional" | "add" | "another" | "none" | "limit" | "type" | "missingType" | "help" | "submit",
    string
  > & {
    /** Shown to the primary applicant instead of `none`, if a co-applicant can enter the details later. */
    theirs?: string;
    /** Tooltips of the buttons. */
    hints: RowHints;
  };
  /** True if an applicant needs at least one record. The bank's rules for an employment take precedence. */
  needed?: boolean;
}

interface AmountField {
  member: string;
  label: string;
}

/** An income, expense, asset or liability, as stored at the bank. Its other members depend on the category. */
export interface Finance {
  id?: string;
  type: string;
  // biome-ignore lint/suspicious/noExplicitAny: the members depend on the category
  [member: string]: any;
}

/** The entries in one category. */
export interface Finances {
  records: Finance[];
  /** Only entered if the bank doesn't know any employment of the applicant. */
  employment: { type: string; startDate: string };
}

export type AskingFinances = StepContext<FinanceSettings>;

/** True for a co-applicant who isn't employed, or whose type of employment isn't listed. They may have no income. */
export const mayEarnNothing = ({ applicant, application, employment }: AskingFinances): boolean =>
  applicant !== application.applicants[0] && ["UN", "OTHERS"].includes(employment?.type?.toUpperCase() ?? "");

export const newFinance = (
  { amounts, frequency, share }: FinanceKind,
  { application: { currency }, settings }: AskingFinances,
): Finance => ({
  type: "",
  ...Object.fromEntries(amounts.map((amount) => [amount!.member, { amount: null, currency }])),
  ...(frequency && { [frequency.member]: settings.frequency ?? frequency.usual }),
  ...(settings.shared && { [share.member]: 100 }),
});

/** Lists the types to choose from: those that the bank asks about for the applicant's employment or, if it names none, all types. */
export async function fetchTypes({ group, types: { url, name } }: FinanceKind, about: AskingFinances): Promise<readonly Enumerated[]> {
  const employment = about.employment?.groups?.[group];
  if (employment) return employment;
  const answer: Record<string, Enumerated[] | undefined> = await baseService.fetch({
    url,
    query: { productType: about.application.productType },
    optional: 404,
  });
  return answer[name] ?? answer.parameter ?? []; // the name in some markets
}

const below = "submissions/{submissionId}/applicants/{applicantId}/financialProfile";
const placeOf = ({ submissionId, applicantId, employment }: AskingFinances) => ({ submissionId, applicantId, profileId: employment!.id });

const fetchRecords = ({ list }: FinanceKind, about: AskingFinances): Promise<Finance[]> => {
  const { profileId, ...place } = placeOf(about);
  return fetchOnlyList({ url: `${below}/${list}` as const, query: { profileId } }, place);
};

/** True if the bank has financial details for an employment. */
export async function hasFinances({ submissionId, applicantId }: ApplicationKeys, profileId: string): Promise<boolean> {
  const lists = (["incomes", "expenses", "assets", "liabilities"] as const).map(
    (list): Promise<Finance[]> => fetchOnlyList({ url: `${below}/${list}` as const, query: { profileId } }, { submissionId, applicantId }),
  );
  return (await Promise.all(lists)).some(({ length }) => length);
}

/**
 * Reads the stored records, except for those whose type is no longer offered. If a customer's income is 0, the bank doesn't know the
 * amount, and it's left empty. Undefined if there are no records.
 */
export async function fetchFinances(kind: FinanceKind, about: AskingFinances): Promise<{ records: Finance[] } | undefined> {
  if (!about.employment) return undefined;
  const { amounts } = kind;
  const [types, held] = await Promise.all([fetchTypes(kind, about), fetchRecords(kind, about)]);
  const records = held
    .filter(({ type }) => !types.length || types.some(({ code }) => code === type))
    .map((record) => ({ ...newFinance(kind, about), ...record }));
  if (!records.length) return undefined;
  if (kind.group === "INCOME" && !about.applicant.newApplicant)
    for (const record of records.filter((record) => !record[amounts[0].member].amount))
      for (const amount of amounts) record[amount!.member].amount = null;
  return { records };
}

/**
 * Saves the employment that the applicant has entered, as financial details always belong to one. If the bank already knows an employment,
 * that one is used instead.
 */
async function employ(about: AskingFinances, { type, startDate }: Finances["employment"]): Promise<void> {
  const [known] = await fetchPrimaryEmployment(about);
  const [made] = known
    ? [known]
    : await saveEmployments(about, [{ type: type || undefined, startDate, primary: true, profileStatus: "CURRENT" as const }]);
  about.employment = { id: made!.id, type: known?.type ?? type };
  about.applicant.employments = [about.employment];
}

/**
 * Saves one record at the bank. If the response to a new one is lost, it's looked up in the bank's list, where `others` are the records
 * that were already known.
 */
export async function keepFinance(
  kind: FinanceKind,
  about: AskingFinances,
  { id, ...finance }: Finance,
  description: string,
  employment: Finances["employment"],
  others: readonly Finance[],
): Promise<Finance> {
  const { list, names, amounts } = kind;
  const { describedAs, second: asksSecond } = about.settings;
  const [first, second] = amounts;
  if (!about.employment) await employ(about, employment);
  const { amount, currency } = finance[first.member];
  const record: Partial<Finance> = {
    ...finance,
    type: finance.type || undefined,
    ...(second && { [second.member]: { amount: (asksSecond && finance[second.member].amount) || amount, currency } }),
    ...(describedAs && { [describedAs]: description }),
  };
  const place = placeOf(about);
  const body: object = { profileId: place.profileId, [names.sent]: { id, ...record } };
  const findOutcome = async () => {
    const found = (await fetchRecords(kind, about)).find(
      (one) => one.type === record.type && one[first.member].amount === amount && others.every((other) => other.id !== one.id),
    );
    return found && { [names.answered ?? names.sent]: found, status: { result: "SUCCESSFUL" } };
  };
  const answer: Record<string, { id?: string } | undefined> = id
    ? await baseService.update({ url: `${below}/${list}/{id}` as const, body }, { ...place, id })
    : await baseService.add({ url: `${below}/${list}` as const, findOutcome, body }, place);
  about.onPartSaved?.();
  const number = id ?? (names.answered && answer[names.answered]?.id);
  // The ID is needed to change or delete the record later.
  return {
    ...record,
    type: finance.type,
    id: number || (await fetchRecords(kind, about)).findLast(({ type }) => type === record.type)?.id,
  };
}

export async function deleteFinance({ list }: FinanceKind, about: AskingFinances, { id }: Finance): Promise<void> {
  const { profileId, ...place } = placeOf(about);
  await baseService.remove({ url: `${below}/${list}/{id}` as const, query: { profileId } }, { ...place, id });
  about.onPartSaved?.();
}
