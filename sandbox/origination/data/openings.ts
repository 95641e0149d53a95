/*
 * Opens what an application asked for, with one function per product class. Savings, checking and
 * term deposit accounts are built here: the customer comes first, then the account with its terms,
 * and then `openAccount` receives it with its first entries. Loans and cards are handed to their
 * own modules. The helpers for terms, rates and names read the submission without changing it.
 */
import type { Amount, Identifier } from "@/base-models/values";
import { demandDeposit, deposit, firstAccountOf } from "../../data/accounts";
import { later, months } from "../../data/dates";
import { newNumber, openAccount } from "../../data/ledger";
import { localCurrency } from "../../data/market";
import { depositProducts, rateFor } from "../../deposits/data/deposit-products";
import { reckon } from "../../deposits/data/deposits";
import { payInterest } from "../../deposits/data/maturities";
import { offers } from "../../products/data/product-catalogue";
import { now, today } from "../../server/clock";
import { findOrRefuse } from "../../server/records";
import { equip, issueCards } from "./card-openings";
import { firstPayment } from "./funding";
import { offerOf, wantedOf } from "./loan-offers";
import { openLoan } from "./loan-openings";
import { customerOf } from "./new-customers";
import { type Applicant, recordsOf, type Submission } from "./submissions";

/** Amount, term and payout frequency of a requested deposit. */
interface DepositTerms {
  requestedAmount: number;
  currency: string;
  requestedTenure: { years?: number; months?: number; days?: number };
  frequency?: string;
}

/** How often a deposit's interest can be paid out. */
export const payouts: Record<string, string> = { MONTHLY: "Monthly", QUARTERLY: "Quarterly", MATURITY: "At Maturity" };

/** Some flows send these terms with the deposit's account, others only with the requirements of the application. */
export function depositTermsOf(submission: Submission): DepositTerms | undefined {
  if (submission.productClass !== "TERM_DEPOSITS") return undefined;
  const { requestedAmount, requestedTenure, frequency } = wantedOf(submission);
  // Undefined unless both amount and term are known. The record of the deposit's account takes
  // precedence as a whole; the two sources aren't merged.
  const wanted = requestedAmount &&
    requestedTenure && { requestedAmount: requestedAmount.amount, currency: requestedAmount.currency, requestedTenure, frequency };
  return recordsOf<DepositTerms>(submission, "depositApplications/account") ?? wanted;
}

/**
 * The term is measured in dates from today, so the same terms can give another rate on another
 * day.
 */
export const depositRate = ({ requestedTenure }: DepositTerms): number =>
  rateFor(findOrRefuse(depositProducts, "TD01", "productId"), today(), later(today(), requestedTenure));

/** Months between two interest payments, by payout frequency. */
const payingMonths: Record<string, number> = { MONTHLY: 1, QUARTERLY: 3 };

interface SavingsTerms {
  minimumBalanceAmount?: Amount;
  minimumInitialDepositAmount?: Amount;
  checkBookAllowed?: boolean;
  atmAccess?: boolean;
  overdraftAllowed?: boolean;
}

/** The terms of the chosen offer for a savings or checking account. */
export const savingsTermsOf = ({ offerId }: Submission): SavingsTerms =>
  offers.find((offer) => offer.offerId === offerId)?.details.demandDepositOfferDetails ?? {};

/**
 * An `offerId` can belong to the product catalogue or to the loan offers, so both are searched
 * before the product group's name is used.
 */
export const offerNameOf = ({ offerId, productGroupName }: Submission): string =>
  offers.find((offer) => offer.offerId === offerId)?.offerName ?? offerOf({ offerId })?.offerName ?? productGroupName;

/**
 * Trimming removes the space that a missing first or last name leaves. The result is empty if both
 * are missing.
 */
export const nameOf = ({ personalInfo = {} }: Applicant): string => `${personalInfo.firstName ?? ""} ${personalInfo.lastName ?? ""}`.trim();

/**
 * The first applicant is the main holder and is skipped. Two applicants give a `JOINT` holding
 * with one co-holder, whose `partyId` is taken as it stands, since no customer record is created
 * here.
 */
const holdingOf = ({ applicants: [, ...others] }: Submission) =>
  others.length
    ? { holdingPattern: "JOINT" as const, coHolders: others.map((one) => ({ partyName: nameOf(one), partyId: one.partyId })) }
    : { holdingPattern: "SINGLE" as const };

/** Opens the account or card that was applied for and returns its key, by product class. */
const openings: Record<string, (submission: Submission) => Identifier | undefined> = {
  CASA(submission) {
    const currencyCode = wantedOf(submission).currency ?? localCurrency();
    // An offer that says nothing about cards or cheque books allows both, while a missing
    // overdraft setting is passed on as undefined. The minimum balance is used only if it's in the
    // account's currency, because the amount isn't converted.
    const { minimumBalanceAmount: least, overdraftAllowed, atmAccess = true, checkBookAllowed = true } = savingsTermsOf(submission);
    const account = demandDeposit(customerOf(submission, submission.applicants[0]!), newNumber("1001", "CSA"), offerNameOf(submission), {
      ddaAccountType: submission.productSubClass === "CHECKING" ? "CURRENT" : "SAVINGS",
      openingDate: months(0),
      currencyCode,
      minimumBalance: least?.currency === currencyCode ? least : undefined,
      overdraftAllowed,
      ...holdingOf(submission),
    });
    account.productDTO.demandDepositProductFacilitiesDTO = { hasATMFacility: atmAccess, hasChequeBookFacility: checkBookAllowed };
    openAccount(account, ...firstPayment(submission));
    equip(submission, account);
    return account.id;
  },
  TERM_DEPOSITS(submission) {
    const terms = depositTermsOf(submission);
    // Without an amount and a term no deposit is opened, and the caller gets no key.
    if (!terms) return undefined;
    const { currency: currencyCode, requestedTenure, requestedAmount, frequency = "" } = terms;
    const party = customerOf(submission, submission.applicants[0]!);
    const paid = firstPayment(submission);
    // The principal starts at zero and comes from the entries passed to `openAccount` below. The
    // tenure is filled up with zeros, so a term of `{ months: 18 }` becomes 0 years, 18 months and
    // 0 days.
    const account = deposit(party, newNumber("1001", "TRD"), "Term Deposit", 0, 0, depositRate(terms), {
      currencyCode,
      openingDate: now().toISOString(),
      maturityDate: later(today(), requestedTenure),
      tenure: { years: 0, months: 0, days: 0, ...requestedTenure },
      ...holdingOf(submission),
    });
    // Interest is paid out along the way only if the frequency has an interval and the customer
    // has an account in the deposit's currency. `MATURITY` has no interval, so no payout is
    // arranged for it.
    const earner = payingMonths[frequency] && firstAccountOf(party.id.value, currencyCode);
    if (earner) payInterest(account, payingMonths[frequency]!, earner);
    // If `firstPayment` gives no entries, the requested amount is booked as the opening entry, so
    // that the deposit doesn't start empty. `reckon` comes last because it needs the opened
    // account.
    return reckon(openAccount(account, ...(paid.length ? paid : [[requestedAmount, "Deposit opened"] as [number, string]]))).id;
  },
  // The holding pattern is passed as extra loan fields; `openLoan` finds the customer itself.
  LOANS: (submission) => openLoan(submission, holdingOf(submission)).id,
  CREDIT_CARD: issueCards,
};

/**
 * A product class without an entry gives undefined instead of an error. Each call for a known
 * class opens something new, so callers must keep the returned key and not call again once they
 * have it.
 */
export const openFor = (submission: Submission): Identifier | undefined => openings[submission.productClass]?.(submission);
