/*
 * Holds sample data for a depository account and derives its statements from it. Quantities aren't
 * stored anywhere: held adds up the signed movements until a given day, and both the holdings and
 * the balances in the transaction list come from it. A changed movement therefore changes all of
 * them, while requests and instructions are separate lists that have to be kept in line with the
 * movements by hand. Dates are relative to today.
 */
import { rounded } from "@/base-models/money";
import { inr } from "../../data/amounts";
import { day, later } from "../../data/dates";
import { identifier, parties } from "../../data/parties";

/** Depository accounts for securities. */
export const dematAccounts = [
  {
    partyId: parties.asha.id.value,
    dpId: "IN300999",
    accountNumber: identifier("10455821"),
    firstHolder: parties.asha.personalDetails.fullName,
    secondHolder: "Rohan Verma",
    accountStatus: "Active",
  },
];

/**
 * Every security gets today as the date of its rate and the same registrar; only the identity and
 * the price differ.
 */
const security = (isin: string, companyName: string, shortName: string, price: number) => ({
  isin,
  companyName,
  shortName,
  scripType: "Equity",
  marketRate: inr(price),
  marketRateDate: day(0),
  registrarCode: "RG07",
  registrarName: "Konkan Registry Services",
  registrarPhone: "022 55500250",
  registrarFax: "022 55500251",
});

export const securities = [
  security("INE900A01011", "Tungabhadra Power Limited", "TBPOWER", 212.4),
  security("INE900B01019", "Neelgiri Tea Company Limited", "NLGTEA", 88.05),
  security("INE900C01017", "Deccan Wagon Works Limited", "DCNWAGON", 1430),
];

/**
 * The assertion relies on every ISIN in this module being listed in securities. A movement or
 * request with another one would make holding fail.
 */
const securityOf = (isin: string) => securities.find((one) => one.isin === isin)!;

/**
 * The sign of the quantity carries the direction: negative is a debit. The reference is derived
 * from the age, so 400 days ago gives DT800400, and two movements on the same day would share one.
 */
const movement = (daysAgo: number, isin: string, quantity: number, description: string) => ({
  date: day(-daysAgo),
  referenceNumber: `DT${String(800_000 + daysAgo)}`,
  isin,
  quantity,
  description,
});

/**
 * The 300 from dematerialisation match the credited quantity and date of the first request below.
 */
const movements = [
  movement(400, "INE900A01011", 150, "Purchase on the market"),
  movement(210, "INE900C01017", 12, "Purchase on the market"),
  movement(90, "INE900B01019", 300, "Dematerialisation"),
  movement(20, "INE900A01011", -50, "Sale on the market"),
];

/** Requests to convert paper certificates to electronic securities. The last one is still being checked. */
export const dematRequests = [
  { drnNumber: "DRN4410021", drnDate: day(-97), isin: "INE900B01019", credited: 300, rejected: 20, pending: 0, dematDate: day(-90) },
  { drnNumber: "DRN4410088", drnDate: day(-6), isin: "INE900B01019", credited: 0, rejected: 0, pending: 75, dematDate: undefined },
].map((request) => ({ ...request, debosReferenceNumber: `DB${request.drnNumber.slice(3)}` }));

/**
 * Execution is one day after the instruction. The one from 21 days ago is executed 20 days ago,
 * the day of the sale of 50 above; yesterday's is due today and has no movement yet.
 */
export const instructions = [
  { daysAgo: 21, isin: "INE900A01011", direction: "Debited", quantity: 50, slipNumber: "SL00217", statusDescription: "Executed" },
  { daysAgo: 1, isin: "INE900C01017", direction: "Debited", quantity: 2, slipNumber: "SL00218", statusDescription: "Accepted" },
].map(({ daysAgo, ...instruction }) => ({
  ...instruction,
  instructionDate: day(-daysAgo),
  executionDate: day(1 - daysAgo),
  referenceNumber: `DI${String(500_000 + daysAgo)}`,
  marketDescription: "Normal market",
}));

/**
 * The last day is included. For INE900A01011 the sum is 150 until 21 days ago and 100 from the
 * sale on. An opening balance is asked for with the day before the period, so that movements on
 * its first day count as part of it.
 */
const held = (isin: string, until: string) =>
  movements
    .filter((line) => line.isin === isin && line.date.slice(0, 10) <= until.slice(0, 10))
    .reduce((sum, { quantity }) => sum + quantity, 0);

const holding = (isin: string, quantity: number, statusDescription: string) => {
  // The value is always calculated from the current rate: 100 shares at 212.4 are worth 21240.
  const { companyName, scripType, marketRate } = securityOf(isin);
  return {
    isin,
    companyName,
    scripType,
    quantity,
    marketRate,
    marketValue: inr(rounded(quantity * marketRate.amount, marketRate.currency)),
    statusDescription,
  };
};

/**
 * Securities whose movements add up to zero are left out. Pending quantities come from the
 * requests, not from movements, so the 75 still being checked appear separately and aren't part of
 * the free balance.
 */
export const holdings = () => ({
  freeBalance: securities.map(({ isin }) => holding(isin, held(isin, day(0)), "Free")).filter(({ quantity }) => quantity),
  pendingBalance: dematRequests.filter(({ pending }) => pending).map(({ isin, pending }) => holding(isin, pending, "Pending")),
});

/** The movements in a period, with the balance of each security before and after it. */
export const transactionsBetween = (from: string, to: string) =>
  movements
    .filter(({ date }) => date.slice(0, 10) >= from && date.slice(0, 10) <= to)
    .map(({ quantity, ...line }) => ({
      ...line,
      accountDescription: "Free Balance",
      openingBalance: held(line.isin, later(from, { days: -1 })),
      closingBalance: held(line.isin, to),
      debitQuantity: quantity < 0 ? -quantity : undefined,
      creditQuantity: quantity > 0 ? quantity : undefined,
    }));

/** The charges for a month, and their payment from the billing account. */
export const bill = {
  billDate: day(-15),
  billingMonth: day(-30),
  openingBalance: inr(0),
  transactionCharges: inr(45),
  dematCharges: inr(150),
  otherCharges: inr(0),
  interest: inr(0),
  serviceTax: inr(35.1),
  cess: inr(0),
  amountDebited: inr(230.1),
  credits: inr(230.1),
  netBalance: inr(0),
  transactions: [
    { amount: inr(230.1), direction: "Debited", dueDate: day(-5), remarks: "Charges of the month" },
    { amount: inr(230.1), direction: "Credited", dueDate: day(-5), remarks: "Paid from the billing account" },
  ],
};
