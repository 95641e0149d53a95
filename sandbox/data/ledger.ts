import { rounded } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import type { AccountTransaction } from "@/records/accounts";
import { daily, now, today } from "../server/clock";
import { digits } from "../server/digits";
import { newReference } from "../server/reference";
import { refuse } from "../server/refusal";
import { written } from "../server/sheet";
import { seed, stored } from "../server/state";
import { type Account, accounts, checkCurrency } from "./accounts";
import { raiseOn } from "./alerts";
import { cover } from "./cover";
import { later, months } from "./dates";
import { numberOf } from "./parties";

/** A line of an account's statement. */
export interface Entry extends AccountTransaction {
  key: { transactionReferenceNumber: string; accountId: string };
  valueDate: string;
  runningBalance: Amount;
}

/** The entries of all accounts, in the order in which they were booked. */
export const ledger = stored((): Entry[] => []);

/** Books an amount on an account, negative for a debit, and updates the account's balances. */
export function book(account: Account, amount: number, description: string, date = now().toISOString()): Entry {
  const currency = account.currencyCode;
  const balance = rounded(account.currentBalance.amount + amount, currency);
  account.currentBalance = { amount: balance, currency };
  account.availableBalance = { amount: rounded(balance - account.holdAmount.amount, currency), currency };
  if (account.type === "TRD") account.currentPrincipalAmount = { amount: balance, currency };
  if (account.type === "LON") account.outstandingAmount = { amount: -balance, currency };
  const isTaken = (number: string) =>
    ledger.some(({ key }) => key.transactionReferenceNumber === number && key.accountId === account.id.value);
  const entry: Entry = {
    key: { transactionReferenceNumber: newReference(14, isTaken), accountId: account.id.value },
    date,
    valueDate: date,
    description,
    transactionType: amount < 0 ? "D" : "C",
    amount: { amount: rounded(Math.abs(amount), currency), currency },
    runningBalance: { amount: balance, currency },
  };
  ledger.push(entry);
  if (account.type === "CSA") {
    const values = { amount: written(entry.amount), account: account.id.displayValue };
    raiseOn(account, amount < 0 ? "CH_DEBIT" : "CH_CREDIT", values, entry.amount.amount);
  }
  return entry;
}

/** Debits an account. If it doesn't have enough money, linked accounts fill it up first. Refused if even that isn't enough. */
export function pay(account: Account, { amount, currency }: Amount, description: string): Entry {
  checkCurrency(account, currency);
  if (amount < 0) refuse("PERN_PAY_0023", "This amount can't be paid.");
  if (!cover(account, amount)) refuse("PERN_PAY_0001", "The account's balance is too low.");
  return book(account, -amount, description);
}

/** Interest rate of savings accounts, in % per year. */
export const savingsRate = 3.5;

/** Pays a month's interest on the balance of a savings account at the end of the month. */
function payInterest(account: Account, date?: string): void {
  if (account.type !== "CSA" || account.ddaAccountType !== "SAVINGS" || account.status !== "ACTIVE") return;
  const interest = rounded((account.currentBalance.amount * savingsRate) / 1200, account.currencyCode);
  if (interest > 0) book(account, interest, "Interest", date);
}

daily(() => {
  if (later(today(), { days: 1 }).endsWith("-01")) for (const account of accounts) payInterest(account);
});

const kinds = { CSA: "00", TRD: "30", LON: "50" };

/** A free account number of a branch. Its last four digits are unique, because lists show only these. */
export function newNumber(branchCode: string, type: Account["type"]): string {
  const number = `${branchCode}${kinds[type]}${digits(6)}`;
  return accounts.some(({ id }) => numberOf(id).slice(-4) === number.slice(-4)) ? newNumber(branchCode, type) : number;
}

/**
 * Takes a new account into the books, with its first entries:
 * `openAccount(deposit(user.party, newNumber("1001", "TRD"), "Term Deposit", 0, 12, 7.1), [50_000, "Deposit opened"])`.
 */
export function openAccount<Opened extends Account>(
  account: Opened,
  ...entries: [amount: number, description: string, date?: string][]
): Opened {
  accounts.push(account);
  for (const [amount, description, date] of entries) book(account, amount, description, date);
  if (account.type !== "CSA" && !account.principalAmount.amount)
    account.principalAmount = { ...account.currentBalance, amount: Math.abs(account.currentBalance.amount) };
  return account;
}

/** An entry that recurs each month: its day, its amount and its description. If the amount varies, it's up to 10% higher or lower. */
type Habit = [day: number, amount: number, description: string, varies?: boolean];

const household: Habit[] = [
  [2, 125_000, "Salary"],
  [7, -2_400, "Electricity bill", true],
  [9, -6_500, "Groceries", true],
  [14, -3_000, "ATM withdrawal"],
  [18, -4_200, "Groceries", true],
  [21, -1_100, "Mobile and broadband"],
  [24, -3_800, "Card payment, restaurant", true],
  [27, -9_000, "UPI transfer", true],
];
const dollars: Habit[] = [
  [1, 4_800, "Salary"],
  [3, -1_650, "Rent"],
  [12, -820, "Card payment"],
];
const business: Habit[] = [
  [2, 1_800_000, "NEFT credit, Northern Retail", true],
  [6, -620_000, "Supplier payment, Cotton Mills", true],
  [10, 950_000, "RTGS credit, Harbour Exports", true],
  [15, -180_000, "Working Capital Loan installment"],
  [16, -240_000, "GST payment", true],
  [20, -310_000, "Supplier payment, Dye Works", true],
  [28, -880_000, "To payroll account"],
];

const homeLoan = 31_500;
const vehicleLoan = 19_800;
const recurringDeposit = 5_000;

/**
 * The opening balance of each account, and its monthly entries in the past year. A transfer between two of these accounts is in the list of
 * both.
 */
const histories: Record<string, [opening: number, habits: Habit[]]> = {
  "100100004121": [
    85_000,
    [
      ...household,
      [5, -recurringDeposit, "Recurring Deposit installment"],
      [10, -homeLoan, "Home Loan installment"],
      [10, -vehicleLoan, "Vehicle Loan installment"],
    ],
  ],
  A4122: [
    12_000,
    [
      [4, 22_000, "Rent received"],
      [16, -9_000, "School fees"],
    ],
  ],
  "100130004131": [400_000, []],
  D4132: [150_000, []],
  D4141: [0, [[5, recurringDeposit, "Installment"]]],
  "100150004151": [-3_200_000, [[10, homeLoan, "Installment"]]],
  "100150004152": [-620_000, [[10, vehicleLoan, "Installment"]]],
  "100200005271": [140_000, [...household, [3, -24_000, "Rent"]]],
  "100230005273": [250_000, []],
  "100500006131": [25_000, []],
  "100400007341": [60_000, household],
  "100500009511": [6_500, dollars],
  "100100004124": [6_500, dollars],
  "100200005272": [6_500, dollars],
  "100500006132": [6_500, dollars],
  "100300009001": [4_500_000, business],
  "100300009002": [
    900_000,
    [
      [28, 880_000, "From operations"],
      [29, -850_000, "Salaries", true],
    ],
  ],
  "100300009003": [48_000, []],
  D9031: [2_500_000, []],
  "100350009051": [-5_000_000, [[15, 180_000, "Installment"]]],
};

/** Returns a generator of numbers that look random but are the same at every start. */
function steady() {
  let state = 7;
  return () => {
    state = (state * 48_271) % 2_147_483_647;
    return state / 2_147_483_647;
  };
}

/** Books the past year's entries for every account. */
seed(() => {
  const random = steady();
  const present = now();
  for (const account of accounts) {
    const [opening = 0, habits = []] = histories[account.id.value] ?? [];
    const begins = account.type === "TRD" ? account.openingDate : months(-12);
    if (opening) book(account, opening, account.type === "LON" ? "Disbursement" : "Opening balance", begins);
    const inOrder = habits.toSorted(([day], [other]) => day - other);
    for (let month = -11; month <= 0; month++) {
      for (const [day, amount, description, varies] of inOrder) {
        const date = new Date(present.getFullYear(), present.getMonth() + month, day, 10);
        if (date > present) continue;
        const interest =
          account.type === "LON" &&
          book(account, (account.currentBalance.amount * account.interestRate) / 1200, "Interest", date.toISOString());
        const entry = book(account, varies ? amount * (0.9 + random() * 0.2) : amount, description, date.toISOString());
        if (interest) entry.key = { ...interest.key }; // an instalment and its interest have the same number
      }
      if (month < 0) payInterest(account, new Date(present.getFullYear(), present.getMonth() + month + 1, 0, 18).toISOString());
    }
    if (account.type === "TRD" || account.type === "LON")
      account.principalAmount = { amount: Math.abs(opening) || 120_000, currency: account.currencyCode };
  }
});
