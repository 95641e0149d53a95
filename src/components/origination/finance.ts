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
  /** Each record may have a currency of its own. */
  foreign: boolean;
  /** The second amount is asked for; else it is the same as the first. */
  second: boolean;
  /** Whether only a part of it may be the applicant's. */
  shared: boolean;
  /** How often all of it comes or goes, where nobody is asked. */
  frequency: string | null;
  /** The member that tells the bank what the type is called; null where it isn't told. */
  describedAs: string | null;
}

/** One kind of finances: how the bank keeps it and what the applicant reads. */
export interface FinanceKind {
  /** The part of the finances, as a flow names it. */
  group: "INCOME" | "EXPENSE" | "ASSET" | "LIABILITY";
  /** Its list below the applicant's financial profile. */
  list: "assets" | "expenses" | "incomes" | "liabilities";
  /** The names of a record that is sent and of what tells how a new one was numbered, where the bank tells it. */
  names: { sent: string; answered?: string };
  /** The list of its types, and the name under which that is answered. */
  types: { url: `financial${"Asset" | "Expense" | "Income" | "Liability"}Types`; name: string };
  /** The members that hold amounts. The second may not be above the first, and may be the same unless something else is entered. */
  amounts: readonly [first: AmountField, second?: AmountField & { above: string; follows?: true }];
  frequency?: { member: string; label: string; missing: string; usual: string };
  share: { member: string; label: string; missing: string; above: string; below: string };
  texts: Record<
    "all" | "primary" | "additional" | "add" | "another" | "none" | "limit" | "type" | "missingType" | "help" | "submit",
    string
  > & {
    /** Said where a second applicant's part may be left to him. */
    theirs?: string;
    /** Of the buttons. */
    hints: RowHints;
  };
  /** An applicant has at least one, unless the bank says otherwise of an employment. */
  needed?: boolean;
}

interface AmountField {
  member: string;
  label: string;
}

/** An income, expense, asset or debt as the bank holds it. Its other members are named by the kind. */
export interface Finance {
  id?: string;
  type: string;
  // biome-ignore lint/suspicious/noExplicitAny: which members there are, only the kind knows
  [member: string]: any;
}

/** What is entered of a kind. */
export interface Finances {
  records: Finance[];
  /** Of an applicant whom the bank doesn't know to be employed. */
  employment: { type: string; startDate: string };
}

export type AskingFinances = StepContext<FinanceSettings>;

/** Whoever applies with somebody else, and works for nobody, may have no income to state. */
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

/** The types to choose from: those that the bank asks for in this employment, else all that it offers. */
export async function fetchTypes({ group, types: { url, name } }: FinanceKind, about: AskingFinances): Promise<readonly Enumerated[]> {
  const employment = about.employment?.groups?.[group];
  if (employment) return employment;
  const answer: Record<string, Enumerated[] | undefined> = await baseService.fetch({
    url,
    query: { productType: about.application.productType },
    optional: 404,
  });
  return answer[name] ?? answer.parameter ?? []; // as some markets call them
}

const below = "submissions/{submissionId}/applicants/{applicantId}/financialProfile";
const placeOf = ({ submissionId, applicantId, employment }: AskingFinances) => ({ submissionId, applicantId, profileId: employment!.id });

const fetchRecords = ({ list }: FinanceKind, about: AskingFinances): Promise<Finance[]> => {
  const { profileId, ...place } = placeOf(about);
  return fetchOnlyList({ url: `${below}/${list}` as const, query: { profileId } }, place);
};

/** Whether the bank holds anything that was stated for an employment. */
export async function hasFinances({ submissionId, applicantId }: ApplicationKeys, profileId: string): Promise<boolean> {
  const lists = (["incomes", "expenses", "assets", "liabilities"] as const).map(
    (list): Promise<Finance[]> => fetchOnlyList({ url: `${below}/${list}` as const, query: { profileId } }, { submissionId, applicantId }),
  );
  return (await Promise.all(lists)).some(({ length }) => length);
}

/** What the bank holds, as far as the types are still offered. A customer's income of nothing is one that it doesn't know. */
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

/** Finances belong to an employment. Where the bank knows of none, the applicant has stated one. */
async function employ(about: AskingFinances, { type, startDate }: Finances["employment"]): Promise<void> {
  const [known] = await fetchPrimaryEmployment(about);
  const [made] = known
    ? [known]
    : await saveEmployments(about, [{ type: type || undefined, startDate, primary: true, profileStatus: "CURRENT" as const }]);
  about.employment = { id: made!.id, type: known?.type ?? type };
  about.applicant.employments = [about.employment];
}

/** Keeps one record at the bank. By the others that are known, a new one is found there whose answer was lost. */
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
  // By its number it is changed and deleted.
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
