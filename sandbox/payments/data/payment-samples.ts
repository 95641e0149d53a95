/*
 * Gives the sandbox its starting payments and instructions. Ledger entries are matched by account
 * and description and turned into completed payments; repeated ones also get an instruction that
 * their payments refer to. Two failed payments, one payment abroad that goes through `settle`, and
 * instructions still to run follow. The sample tables look up accounts and payees while the module
 * loads, so both must be filled by then.
 */
import type { Schedule } from "@/records/payments";
import { accounts } from "../../data/accounts";
import { inr } from "../../data/amounts";
import { day } from "../../data/dates";
import { book, type Entry, ledger } from "../../data/ledger";
import { openKey } from "../../data/parties";
import { seed } from "../../server/state";
import { noted } from "./instructions";
import { payees } from "./payees";
import { type Order, type Payment, payments, settle } from "./payments";
import { dayOf } from "./schedule";

/**
 * Throws if there is no such account, so a mistyped sample fails at once instead of giving an
 * order without an account.
 */
const accountId = (number: string) => accounts.find(({ id }) => id.value === number)!.id;

/** The part of an order that comes from a saved payee. */
function to(payeeId: string): Partial<Order> {
  const payee = payees.find(({ id }) => id === payeeId)!;
  // Payees without an account number, such as those paid by VPA, get no credit account.
  const number = payee.accountNumber;
  return {
    payeeId,
    payeeGroupId: payee.groupId,
    payeeNickName: payee.nickName,
    payeeAccountName: payee.accountName,
    creditAccountId: number ? openKey(number) : undefined,
    bankDetails: payee.bankDetails,
  };
}

/**
 * These pairs match the owners and creators of the sample payees. `to` doesn't check ownership, so
 * each order must name a payee of its own party.
 */
const asha = { partyId: "000412", createdBy: "retail" };
const company = { partyId: "000900", createdBy: "maker" };

/**
 * Statement entries that were payments, by account and description, with the order for each. The repeated ones were made by an instruction.
 */
const origins: [account: string, words: string, order: Partial<Order> & typeof asha, isRepeated?: boolean][] = [
  [
    "100100004121",
    "UPI transfer",
    {
      ...asha,
      transactionType: "UPI",
      payeeNickName: "Corner Bakery",
      payeeAccountName: "Corner Bakery",
      otherDetails: { debitVpaId: "asha@HollinBank", creditVpaId: "cornerbakery@HollinBank" },
    },
  ],
  [
    "A4122",
    "School fees",
    {
      ...asha,
      transactionType: "DOMESTICFT",
      network: "NEFT",
      ...to("7011"),
      purpose: "OTH",
      otherPurposeText: "School fees",
      remarks: "School fees",
    },
    true,
  ],
  ["100300009001", "Supplier payment, Cotton Mills", { ...company, transactionType: "DOMESTICFT", network: "RTGS", ...to("7101") }],
  ["100300009001", "Supplier payment, Dye Works", { ...company, transactionType: "DOMESTICFT", network: "RTGS", ...to("7111") }],
  [
    "100300009001",
    "To payroll account",
    { ...company, transactionType: "SELFFT", creditAccountId: accountId("100300009002"), payeeAccountName: "Sample Textiles Ltd" },
    true,
  ],
];

/**
 * The entry's amount and dates replace those of the order, so repeated payments may differ in
 * amount. The payment's number is the first ten characters of the entry's reference.
 */
const paymentBy = (order: Order, { key, date, amount }: Entry, instructionId?: string): Payment => ({
  ...order,
  paymentId: key.transactionReferenceNumber.slice(0, 10),
  referenceNumber: key.transactionReferenceNumber,
  status: "COM",
  creationDate: date,
  valueDate: date,
  amount,
  rrn: order.transactionType === "UPI" ? key.transactionReferenceNumber.slice(2) : undefined,
  instructionId,
});

/** Sample instructions, with the number of days until they are next due. */
const planned: [days: number, order: Order, schedule?: Partial<Schedule>][] = [
  [
    0,
    {
      ...asha,
      transactionType: "DOMESTICFT",
      network: "NEFT",
      ...to("7011"),
      amount: inr(2_500),
      debitAccountId: accountId("100100004121"),
    },
    { frequency: "50", instances: 12 },
  ],
  [
    3,
    {
      ...asha,
      transactionType: "INTERNALFT",
      ...to("7001"),
      amount: inr(1_500.5),
      debitAccountId: accountId("100100004121"),
      remarks: "Birthday",
    },
  ],
  [
    12,
    {
      ...asha,
      transactionType: "SELFFT",
      creditAccountId: accountId("A4122"),
      payeeAccountName: "Asha Verma",
      amount: inr(4_000),
      debitAccountId: accountId("100100004121"),
    },
    { frequency: "70" },
  ],
];

seed(() => {
  for (const [account, words, order, isRepeated] of origins) {
    const debitAccountId = accountId(account);
    const entries = ledger.filter(({ key, description }) => key.accountId === account && description === words);
    const [first] = entries;
    // The description must match exactly. If it's changed in the ledger alone, the sample
    // disappears without an error.
    if (!first) continue;
    const whole = { amount: first.amount, debitAccountId, ...order } as Order;
    const schedule = { frequency: "50", startDate: first.date.slice(0, 10) } as const;
    const count = entries.length;
    // Noted before the payments, since each of them carries the instruction's number. Entries
    // already made count as its past runs: with three of them, `count` is 3 and the next date is
    // worked out from 3.
    const instruction = isRepeated ? noted({ ...whole, ...schedule, count, status: "ACT", nextDate: dayOf(schedule, count) }) : undefined;
    // The ledger already holds these entries, so the payments are only recorded, not settled
    // again.
    payments.push(...entries.map((entry) => paymentBy(whole, entry, instruction?.instructionId)));
  }
  payments.push(
    failed(10, "ERR", 75_000, "The beneficiary's account is closed."),
    failed(1, "TOT", 1_200, "The beneficiary's bank did not answer."),
  );
  // Needed because the payments were added account by account, with the failed ones last. Dates
  // are compared as text.
  payments.sort((a, b) => (a.valueDate < b.valueDate ? -1 : 1));
  book(accounts.find(({ id }) => id.value === "A4122")!, 2_889, "Refund of travel costs"); // covers the payment below
  // The debit includes the charges: 20 × 106.95 = 2,139, plus 750 makes 2,889. The refund above is
  // the same sum, so change these figures together.
  settle({
    ...asha,
    ...to("7021"),
    transactionType: "INTERNATIONALFT",
    amount: { amount: 20, currency: "GBP" },
    debitAmount: inr(2_889),
    chargesAmount: inr(750),
    exchangeRate: 106.95,
    charges: "SHA",
    debitAccountId: accountId("A4122"),
    purpose: "FAM",
    remarks: "Book",
  });
  for (const [days, order, schedule] of planned) {
    const startDate = day(days).slice(0, 10);
    // Nothing has been paid yet, so the first due date is the start date. An order without a
    // schedule gets no frequency.
    noted({ ...order, startDate, ...schedule, nextDate: startDate, status: "ACT" });
  }
});

/** A payment by IMPS that moved no money. */
function failed(daysAgo: number, status: "ERR" | "TOT", amount: number, failureReason: string): Payment {
  const date = day(-daysAgo);
  // Adding 10 keeps the ending at two digits for up to 89 days: 1 gives 11 and 10 gives 20. Two
  // failures on the same day would share their numbers.
  return {
    ...asha,
    ...to("7011"),
    transactionType: "DOMESTICFT",
    network: "IMPS",
    amount: inr(amount),
    debitAccountId: accountId("100100004121"),
    paymentId: `41210000${daysAgo + 10}`,
    referenceNumber: `412100000000${daysAgo + 10}`,
    rrn: `4121000000${daysAgo + 10}`,
    status,
    failureReason,
    creationDate: date,
    valueDate: date,
  };
}
