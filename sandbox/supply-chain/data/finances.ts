/*
 * Keeps the loans that the bank gives on invoices, from the check of a request to the repayment. A
 * loan comes about through `lend`, either on request after `checkFinance` or straight from
 * `accept` if the program finances automatically. Lending changes the invoices too, so that the
 * same share isn't lent twice. Daily jobs accept invoices, settle them and collect loans. Interest
 * isn't stored while a loan runs: `toFinance` works it out from the dates whenever it's needed.
 */
import { compare, divideAmount, rounded, sumOf } from "@/base-models/money";
import type { InvoiceFinance } from "@/records/supply-chain";
import { day, daysBetween } from "../../data/dates";
import { priceOf } from "../../data/forex";
import { parties } from "../../data/parties";
import { collect, payOut } from "../../data/settling";
import type { User } from "../../data/users";
import { daily, today } from "../../server/clock";
import { refuse, say } from "../../server/refusal";
import { stored } from "../../server/state";
import { nameOf } from "./counterparties";
import { invoices, lendableOn, outstandingOf, paymentOf, type StoredInvoice, sideOf, toInvoice } from "./invoices";
import { isActive, placeIn, programOf, programs, programsOf, typeOf } from "./programs";

/** A loan on invoices. */
interface StoredFinance {
  financeRefNo: string;
  borrowerId: string;
  otherId: string;
  programCode: string;
  amount: number;
  currency: string;
  rate: number;
  financeDate: string;
  maturityDate: string;
  /**
   * Principal only. Interest and penalty are kept apart in the fields below.
   */
  repaid: number;
  /** The interest and the penalty that were paid when the loan was repaid. */
  interestPaid?: number;
  penaltyPaid?: number;
  comments?: string;
  /** True once the bank's staff have authorised it. */
  isAuthorized: boolean;
  invoiceRefs: string[];
}

const sample = (financeRefNo: string, amount: number, since: number, until: number, more: Partial<StoredFinance>): StoredFinance => ({
  financeRefNo,
  borrowerId: parties.company.id.value,
  otherId: parties.retailer.id.value,
  programCode: "PRG1002",
  amount,
  currency: "INR",
  rate: 9.5,
  financeDate: day(since).slice(0, 10),
  maturityDate: day(until).slice(0, 10),
  repaid: 0,
  isAuthorized: true,
  invoiceRefs: [],
  ...more,
});

/**
 * The loans with `invoiceRefs` mirror the `financed` amounts of those invoices: 120,000 on
 * INV0000107 and 80,000 on INV0000110. Change them together.
 */
const finances = stored((): StoredFinance[] => [
  sample("FIN0000501", 120_000, -20, 35, { invoiceRefs: ["INV0000107"] }),
  sample("FIN0000502", 80_000, -10, 95, { programCode: "PRG2001", invoiceRefs: ["INV0000110"], comments: "For the winter range" }),
  sample("FIN0000503", 60_000, -100, -8, { repaid: 20_000 }),
  sample("FIN0000504", 45_000, -1, 60, { isAuthorized: false }),
]);

/**
 * One more than the highest number in use, so FIN0000504 is followed by FIN0000505. The list must
 * not be empty, as there would be no highest number.
 */
const newReference = (): string => {
  const last = Math.max(...finances.map(({ financeRefNo }) => Number(financeRefNo.slice(3))));
  return `FIN${String(last + 1).padStart(7, "0")}`;
};

/** The number of days since a date. 0 if it's still to come. */
const daysSince = (date: string) => Math.max(0, daysBetween(date, today()));

/** How much higher the interest rate of an overdue loan is, in % per year. */
const penalty = 2;

export function toFinance(finance: StoredFinance): InvoiceFinance {
  const { amount, currency, repaid, interestPaid = 0, penaltyPaid = 0, rate, financeDate, maturityDate, programCode } = finance;
  // Simple interest on the principal that is still open, with a year of 365 days; 36,500 also
  // turns the percentage into a fraction. For 60,000 with 20,000 repaid, 100 days at 9.5% give
  // 40,000 × 9.5 × 100 / 36,500 = 1,041.10.
  const interestFor = (days: number, yearly: number) => rounded(((amount - repaid) * yearly * days) / 36_500, currency);
  const principalOSAmount = sumOf([amount, -repaid], currency);
  const interestOSAmount = interestFor(daysSince(financeDate), rate);
  // Comes on top of the normal interest, which keeps running after the due date. In the example
  // above, 8 days overdue add 40,000 × 2 × 8 / 36,500 = 17.53, so 41,058.63 is outstanding.
  const overdueInterestOSAmount = interestFor(daysSince(maturityDate), penalty);
  return {
    financeRefNo: finance.financeRefNo,
    referenceNo: finance.financeRefNo,
    counterPartyName: nameOf(finance.otherId),
    programCode,
    programName: programs.find((one) => one.programCode === programCode)!.programName,
    financeAmt: amount,
    financeAmtCcy: currency,
    principalOSAmount,
    interestOSAmount,
    overdueInterestOSAmount,
    outstandingAmount: sumOf([principalOSAmount, interestOSAmount, overdueInterestOSAmount], currency),
    repaidAmount: sumOf([repaid, interestPaid, penaltyPaid], currency),
    repaidPrincipal: repaid,
    repaidInterest: interestPaid,
    repaidOverdueInterest: penaltyPaid,
    interestRate: rate,
    financeDate,
    maturityDate,
    status: principalOSAmount <= 0 ? "Repaid" : maturityDate < today() ? "Overdue" : "Active",
    comments: finance.comments ?? null,
    invoiceList: invoices.filter(({ invoiceRefNo }) => finance.invoiceRefs.includes(invoiceRefNo)).map((one) => toInvoice(one)),
  };
}

/**
 * Lends money on accepted invoices of one program, currency and party. The amount is split among the invoices by how much can still be lent
 * on each.
 */
export function lend(borrowerId: string, wanted: readonly StoredInvoice[], amount: number, currency: string): StoredFinance {
  // Doesn't check anything itself. The caller must pass at least one invoice, and an `amount` in
  // the currency of the invoices; `currency` is that of the loan.
  const [first] = wanted as [StoredInvoice];
  const { maxFinancePercentage } = programs.find(({ programCode }) => programCode === first.programCode)!;
  // Worked out before the loop below raises `financed`, which would lower what is left.
  const shares = wanted.map((one) => lendableOn(one, maxFinancePercentage));
  const parts = divideAmount(
    amount,
    shares.map(({ left }) => left),
    first.currency,
  );
  // If 30,000 and 10,000 can still be lent, a loan of 20,000 is split into 15,000 and 5,000. The
  // limit is saved along with it because `statusOf` compares the two to tell full from partial
  // financing.
  wanted.forEach((one, at) => {
    one.financed = sumOf([one.financed, parts[at]], one.currency);
    one.financeable = shares[at]!.most;
  });
  // The amount is converted to the currency of the loan, while the invoices keep their shares in
  // their own. The loan falls due with the latest of its invoices; ISO dates sort correctly as
  // text.
  const finance: StoredFinance = {
    financeRefNo: newReference(),
    borrowerId,
    otherId: first.supplierId === borrowerId ? first.buyerId : first.supplierId,
    programCode: first.programCode,
    amount: rounded(amount * priceOf(first.currency, currency), currency),
    currency,
    rate: 9.5,
    financeDate: today(),
    maturityDate: wanted
      .map(({ invoiceDueDate }) => invoiceDueDate)
      .sort()
      .at(-1)!,
    repaid: 0,
    isAuthorized: true,
    invoiceRefs: wanted.map(({ invoiceRefNo }) => invoiceRefNo),
  };
  // The newest loan comes first.
  finances.unshift(finance);
  payOut(borrowerId, { amount: finance.amount, currency }, `Finance ${finance.financeRefNo}`);
  return finance;
}

/** Marks an invoice as accepted. If the program says so, it's also financed at once. */
export function accept(invoice: StoredInvoice, remarks?: string): void {
  // Overwrites earlier remarks, even with `undefined` if none are given.
  Object.assign(invoice, { decision: "ACCEPTED", decidedOn: today(), remarks });
  const program = programs.find(({ programCode }) => programCode === invoice.programCode)!;
  const { left } = lendableOn(invoice, program.maxFinancePercentage);
  // The invoice stays accepted, just without a loan.
  if (!program.autoFinanceApplicable || left <= 0 || paymentOf(invoice) === "OVERDUE") return;
  const parties = [invoice.supplierId, invoice.buyerId];
  // The type of program decides whether the supplier or the buyer borrows, so the side whose role
  // matches is looked up. If neither matches, nothing is lent. The local `parties` hides the
  // import.
  const borrower = parties.find((party) => placeIn(program, party)?.relation === typeOf(program).borrower);
  if (borrower) lend(borrower, [invoice], left, invoice.currency);
}

/** Accepts invoices that their buyers haven't decided on after some days, if the program says so. */
daily(() => {
  for (const invoice of invoices) {
    const { autoAcceptanceApplicable, autoAcceptanceDays } = programs.find(({ programCode }) => programCode === invoice.programCode)!;
    const age = daysBetween(invoice.raisedOn, today());
    // `>=` also catches invoices that passed the limit earlier. As accepting changes the decision,
    // an invoice isn't accepted again on the next day.
    if (invoice.decision === "RAISED" && autoAcceptanceApplicable && age >= autoAcceptanceDays!) accept(invoice);
  }
});

/**
 * If the program says so, buyers pay accepted invoices automatically, on the due date or on the day of acceptance if that is later. The
 * bank only tries once: if the buyer doesn't have enough money, the two parties settle the invoice themselves.
 */
daily(() => {
  for (const invoice of invoices) {
    const { decision, decidedOn = "", invoiceDueDate, invoiceNumber, supplierId, buyerId, currency } = invoice;
    // The later of the two dates must be today. An invoice due on the 10th but accepted on the
    // 12th is paid on the 12th. Any other day is skipped, which is why there is no second try.
    if (decision !== "ACCEPTED" || [decidedOn, invoiceDueDate].toSorted().at(-1) !== today()) continue;
    const amount = { amount: outstandingOf(invoice), currency };
    const { autoSettlementApplicable } = programs.find(({ programCode }) => programCode === invoice.programCode)!;
    if (!autoSettlementApplicable || amount.amount <= 0) continue;
    const payee = nameOf(supplierId);
    // The supplier is only paid once the buyer's money has been collected. Otherwise the invoice
    // remains unpaid.
    if (!collect(buyerId, { amount, since: today(), payee, description: `Invoice ${invoiceNumber} of ${payee}` })) continue;
    payOut(supplierId, amount, `Invoice ${invoiceNumber} paid by ${nameOf(buyerId)}`);
    invoice.paid = sumOf([invoice.paid, amount.amount], currency);
  }
});

/** Collects the loans that are due, as soon as the borrower has enough money. Until then, they're overdue. */
daily(() => {
  // Includes loans whose due date has passed, so a failed collection is tried again on each run.
  for (const finance of finances.filter(({ maturityDate, isAuthorized }) => isAuthorized && maturityDate <= today())) {
    // Must be read before `repaid` changes: with the whole principal repaid, `toFinance` would
    // give no interest.
    const { outstandingAmount, interestOSAmount, overdueInterestOSAmount } = toFinance(finance);
    const { borrowerId, amount, currency, maturityDate, financeRefNo } = finance;
    if (!outstandingAmount) continue;
    const due = { amount: { amount: outstandingAmount, currency }, since: maturityDate, payee: `finance ${financeRefNo}` };
    if (!collect(borrowerId, { ...due, description: `Finance ${financeRefNo} paid back` })) continue;
    // `repaid` becomes the full principal, so the outstanding amount is 0 from now on and the loan
    // is skipped next time. The interest and penalty just collected are saved since they can't be
    // derived any more.
    Object.assign(finance, { repaid: amount, interestPaid: interestOSAmount, penaltyPaid: overdueInterestOSAmount });
  }
});

/**
 * Being the borrower isn't enough: the user must also have access to the program.
 */
export const financesOf = (user: User): StoredFinance[] => {
  const reached = programsOf(user).map(({ programCode }) => programCode);
  return finances.filter(({ borrowerId, programCode }) => borrowerId === user.party.id.value && reached.includes(programCode));
};

/** Refuses a loan that the bank doesn't give to the user's company on these invoices. */
export function checkFinance(user: User, wanted: readonly StoredInvoice[], amount: number): void {
  const party = user.party.id.value;
  const first = wanted[0] ?? refuse("PERN_SCF_0060", "There is no invoice to finance.");
  // The first invoice sets the program, currency and other party that the rest must share, as
  // `lend` takes these from the first one only.
  const other = first.supplierId === party ? first.buyerId : first.supplierId;
  const program = programOf(user, first.programCode);
  if (wanted.some((one) => one.programCode !== first.programCode || one.currency !== first.currency || !sideOf(one, other)))
    refuse("PERN_SCF_0061", "The invoices must have the same program, party and currency.");
  if (!isActive(program)) refuse("PERN_SCF_0022", "This program is closed.");
  if (typeOf(program).borrower !== placeIn(program, party)!.relation)
    refuse("PERN_SCF_0062", "You are not allowed to request finance against invoices as you are not the borrower.");
  // Stops at the first invoice that can't be financed, so the message names that one. The result
  // is what can still be lent on each.
  const shares = wanted.map((one) => {
    if (one.decision !== "ACCEPTED") refuse("PERN_SCF_0063", say`Invoice ${one.invoiceNumber} isn't accepted.`);
    if (paymentOf(one) === "OVERDUE") refuse("PERN_SCF_0066", say`Invoice ${one.invoiceNumber} is overdue.`);
    if (paymentOf(one) === "PAID") refuse("PERN_SCF_0069", say`Invoice ${one.invoiceNumber} is paid.`);
    const { left } = lendableOn(one, program.maxFinancePercentage);
    if (left <= 0) refuse("PERN_SCF_0064", say`Invoice ${one.invoiceNumber} is already financed.`);
    return left;
  });
  const most = sumOf(shares, first.currency);
  // Written as `!(amount > 0)` so that `NaN` is refused as well. The limit is the sum of the
  // shares: 30,000 and 10,000 allow up to 40,000.
  if (!(amount > 0) || compare(amount, most, first.currency) > 0)
    refuse("PERN_SCF_0065", say`The program finances up to ${first.currency} ${most} for this.`);
}
