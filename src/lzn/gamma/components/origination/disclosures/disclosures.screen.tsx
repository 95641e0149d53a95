/*
 * Reads the cost of a loan from the bank and shows it as a table of figures, followed by a
 * sentence about the payments. `fetchCost` supplies the step's `cost`, which is null at first.
 * `figuresOf` and `scheduleOf` turn that record into texts, and both the form and `rows` use them,
 * so the two places can't differ. Without a cost, the form shows a notice and `rows` is empty.
 */
import { parseDate } from "@/base-models/dates";
import { bidi, calendarNames, format, formatCurrency, formatDate, formatNumber } from "@/base-models/formatters";
import { fetchRecord } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { step } from "@/components/origination/step";
import { PageSection } from "@/framework/elements/api/display/page-section";
import type { ApplicationKeys, LoanCost } from "@/records/applications";
import styles from "./disclosures.module.css";
import { nls } from "./texts";

async function fetchCost({ submissionId, applicantId }: ApplicationKeys): Promise<{ cost: LoanCost } | undefined> {
  const cost: LoanCost | undefined = await fetchRecord(
    "federalDisclosure",
    { url: "submissions/{submissionId}/applicants/{applicantId}/disclosures", throttle: false },
    { submissionId, applicantId },
  );
  // Without a record this returns undefined, not an object whose `cost` is undefined.
  return cost && { cost };
}

const money = ({ amount, currency }: Amount) => formatCurrency(amount, currency);

/**
 * The rate comes in percent, but the format takes a fraction: 12 becomes 0.12, which is shown as
 * "12.00%".
 */
const percent = (rate: number) => formatNumber(rate / 100, "percent");

/**
 * The placeholder gets the currency code: for USD, "Total Due in {dollar}" becomes "Total Due in
 * USD".
 */
const inCurrency = (text: string, { currency: dollar }: Amount) => format(text, { dollar });

/** Returns each figure with its explanation. Amounts also have a text that names their currency. */
const figuresOf = ({ annualPercentageRate: rate, financeCharge, amountFinanced, totalOfPayments }: LoanCost) => [
  { label: nls.annualPercentageRate, meaning: nls.theCreditCost, value: percent(rate) },
  {
    label: nls.financeCharge,
    meaning: nls.theCreditDollarAmount,
    unit: inCurrency(nls.dollarCost, financeCharge),
    value: money(financeCharge),
  },
  {
    label: nls.amountFinanced,
    meaning: nls.creditAmount,
    unit: inCurrency(nls.loanAmountDollar, amountFinanced),
    value: money(amountFinanced),
  },
  {
    label: nls.totalOfPayments,
    meaning: nls.paidAmount,
    unit: inCurrency(nls.totalDue, totalOfPayments),
    value: money(totalOfPayments),
  },
];

function scheduleOf({ paymentSchedule: { numberOfPayments: count, amount, dueDate } }: LoanCost): string {
  // `getDay()` returns 0 for Sunday, so this relies on a list of weekdays that starts with Sunday.
  const day = calendarNames("weekdays")[parseDate(dueDate).getDay()];
  return format(count > 1 ? nls.monthlyPayments : nls.onePayment, {
    count,
    amount: money(amount),
    date: bidi`${day}, ${formatDate(dueDate)}`,
  });
}

/** Shows the information that the law requires before a loan. */
export default step({
  onlyTells: true,
  // The cost follows from the requirements, so figures for an earlier amount must not stay after
  // these change.
  resetOn: ({ application }) => application.requirements,
  initialValues: () => ({ cost: null as LoanCost | null }),
  read: fetchCost,
  fields: ({ cost }) => (
    <PageSection heading={nls.federalTruth}>
      {cost ? (
        <>
          <table className={styles.figures}>
            <caption>{nls.tableHeading}</caption>
            <tbody>
              {figuresOf(cost).map(({ label, meaning, unit, value }) => (
                <tr key={label}>
                  <th scope="row">
                    {label}
                    <p>{meaning}</p>
                  </th>
                  <td>
                    {unit && <p>{unit}</p>}
                    {value}
                  </td>
                </tr>
              ))}
            </tbody>
          </table>
          <h3>{nls.paymentSchedule}</h3>
          <p>{scheduleOf(cost)}</p>
        </>
      ) : (
        <p>{nls.notYet}</p>
      )}
    </PageSection>
  ),
  // The figures keep their order, and the payment schedule comes last as a row without `meaning`
  // or `unit`.
  rows: ({ cost }) => (cost ? [...figuresOf(cost), { label: nls.paymentSchedule, value: scheduleOf(cost) }] : []),
});
