import { addRequirements, type Requirements } from "@/components/origination/application";
import { type AskingFinances, type Finance, type Finances, fetchFinances, keepFinance, newFinance } from "@/components/origination/finance";
import { income } from "@/components/origination/income-info/kind";

/** The applicant's pay from one source, and the paydays. */
export interface Pay {
  type: string;
  amount: number | null;
  frequency: string;
  nextPayDate: string;
  secondPayDate: string;
  alternatePayDay: NonNullable<Requirements["alternatePayDay"]> | "";
  /** All incomes that are stored at the bank. */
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

/** Returns true for the first applicant, on whose paydays the loan is due. */
export const asksPaydays = ({ applicant, application }: AskingFinances): boolean => applicant === application.applicants[0];

/** Fills in the income that the bank has stored for the chosen source. The fields are empty if there is none. */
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
