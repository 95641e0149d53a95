import type { Amount } from "@/records/values";
import { type Account, accounts, demandDeposit, deposit, loan } from "../../data/accounts";
import { months } from "../../data/dates";
import { book, newNumber, openAccount } from "../../data/ledger";
import { localCurrency } from "../../data/market";
import { later } from "../../deposits/data/deposit-interest";
import { depositProducts, rateFor } from "../../deposits/data/deposit-products";
import { reckon } from "../../deposits/data/deposits";
import { offers } from "../../products/data/product-catalogue";
import { now, today } from "../../server/clock";
import { one } from "../../server/records";
import { firstPayment } from "./funding";
import { feesOf, feesSettled } from "./loan-fees";
import { monthsOf, offerOf, wantedOf } from "./loan-offers";
import { customerOf } from "./new-customers";
import { recordsOf, type Submission } from "./submissions";

/** What the customer has settled for a deposit. */
export interface DepositTerms {
  requestedAmount: number;
  currency: string;
  requestedTenure: { years?: number; months?: number; days?: number };
  frequency?: string;
}

/** How often a deposit's interest can be paid out. */
export const payouts: Record<string, string> = { MONTHLY: "Monthly", QUARTERLY: "Quarterly", MATURITY: "At Maturity" };

export const depositTermsOf = (submission: Submission): DepositTerms | undefined =>
  recordsOf<DepositTerms>(submission, "depositApplications/account");

export const depositRate = ({ requestedTenure }: DepositTerms): number =>
  rateFor(one(depositProducts, "TD01", "productId"), today(), later(today(), requestedTenure));

export const offerNameOf = ({ offerId, productGroupName }: Submission): string =>
  offers.find((offer) => offer.offerId === offerId)?.offerName ?? offerOf({ offerId })?.offerName ?? productGroupName;

const holdingOf = ({ applicants }: Submission) => ({ holdingPattern: applicants.length > 1 ? ("JOINT" as const) : ("SINGLE" as const) });

/** Where a finished application leads: to an account of its applicants. Cards are made elsewhere. */
const openings: Record<string, (submission: Submission) => Account | undefined> = {
  CASA: (submission) =>
    openAccount(
      demandDeposit(customerOf(submission, submission.applicants[0]!), newNumber("1001", "CSA"), offerNameOf(submission), {
        ddaAccountType: submission.productSubClass === "CHECKING" ? "CURRENT" : "SAVINGS",
        openingDate: months(0),
        currencyCode: wantedOf(submission).currency ?? localCurrency(),
        ...holdingOf(submission),
      }),
      ...firstPayment(submission),
    ),
  TERM_DEPOSITS(submission) {
    const terms = depositTermsOf(submission);
    if (!terms) return undefined;
    const paid = firstPayment(submission);
    const maturityDate = later(today(), terms.requestedTenure);
    return reckon(
      openAccount(
        deposit(customerOf(submission, submission.applicants[0]!), newNumber("1001", "TRD"), "Term Deposit", 0, 0, depositRate(terms), {
          currencyCode: terms.currency,
          openingDate: now().toISOString(),
          maturityDate,
          tenure: { years: 0, months: 0, days: 0, ...terms.requestedTenure },
          ...holdingOf(submission),
        }),
        ...(paid.length ? paid : [[terms.requestedAmount, "Deposit opened"] as [number, string]]),
      ),
    );
  },
  LOANS(submission) {
    const { requestedAmount, requestedTenure } = wantedOf(submission);
    const rate = offerOf(submission)?.interestRate ?? 0;
    const account = loan(
      customerOf(submission, submission.applicants[0]!),
      newNumber("1001", "LON"),
      submission.productGroupName,
      0,
      monthsOf(requestedTenure),
      rate,
      { openingDate: now().toISOString(), currencyCode: requestedAmount?.currency ?? localCurrency(), ...holdingOf(submission) },
    );
    const fees = feesOf(submission);
    const payer = accounts.find(({ id }) => id.value === feesSettled(submission).account?.id.value);
    if (payer)
      for (const { amount, description, collectionType } of fees)
        if (collectionType === "COLLECT") book(payer, -amount.amount, description);
    return openAccount(
      account,
      [-(requestedAmount as Amount).amount, "Disbursement"],
      ...fees
        .filter(({ collectionType }) => collectionType === "CAPITALIZE")
        .map(({ amount, description }): [number, string] => [-amount.amount, description]),
    );
  },
};

export const openFor = (submission: Submission): Account | undefined => openings[submission.productClass]?.(submission);
