import { addRequirements, type Requirements } from "@/components/origination/application";
import { type AskingFinances, type Finance, type Finances, fetchFinances, keepFinance, newFinance } from "@/components/origination/finance";
import { income } from "@/components/origination/income-info/kind";

/** What an applicant earns by one source, and when. */
export interface Pay {
  type: string;
  amount: number | null;
  frequency: string;
  nextPayDate: string;
  secondPayDate: string;
  alternatePayDay: NonNullable<Requirements["alternatePayDay"]> | "";
  /** All incomes that the bank knows, by source. */
  known: Finance[];
}

export const newPay = (): Pay => ({
  type: "",
  amount: null,
  frequency: "",
  nextPayDate: "",
  secondPayDate: "",
  alternatePayDay: "",
  known: [],
});

/** The loan is due on the first applicant's paydays. */
export const asksPaydays = ({ applicant, application }: AskingFinances): boolean => applicant === application.applicants[0];

/** Shows the income that the bank knows of a source. */
export function chooseSource(pay: Pay): void {
  const held = pay.known.find(({ type }) => type === pay.type);
  Object.assign(pay, { amount: held?.grossAmount.amount ?? null, frequency: held?.frequency ?? "" });
}

export async function fetchPay(about: AskingFinances): Promise<Partial<Pay> | undefined> {
  const finances = await fetchFinances(income, about);
  if (!finances) return undefined;
  const { records: known } = finances;
  const { type, grossAmount, frequency } = known[0]!;
  const { nextPayDate = "", secondPayDate = "", alternatePayDay = "" as const } = about.application.requirements ?? {};
  return {
    known,
    type,
    amount: grossAmount.amount,
    frequency,
    ...(asksPaydays(about) && { nextPayDate, secondPayDate, alternatePayDay }),
  };
}

const employed: Finances["employment"] = { type: "EM", startDate: "" };

export async function savePay(pay: Pay, about: AskingFinances, description: string): Promise<void> {
  const { type, amount, frequency, nextPayDate, secondPayDate, alternatePayDay } = pay;
  const held = pay.known.find((finance) => finance.type === type);
  const { currency } = about.application;
  const finance = { ...(held ?? newFinance(income, about)), type, frequency, grossAmount: { amount, currency } };
  const kept = await keepFinance(income, about, finance, description, employed, pay.known);
  pay.known = [kept, ...pay.known.filter((finance) => finance.type !== type)];
  if (asksPaydays(about)) await addRequirements(about.application, { nextPayDate, secondPayDate, alternatePayDay });
}
