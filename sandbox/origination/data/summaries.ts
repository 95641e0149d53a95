/*
 * Turns a submission and its application into a product-specific summary, an entry for the tracker
 * and the contents of the application form. Everything is worked out anew on each call from the
 * records of the submission, and nothing is written back. A table keyed by product class picks the
 * builder for the summary, while detailsOf gathers the title, names, dates and amount for the
 * tracker. The form is built on top of detailsOf, so a change to the tracker entry reaches the
 * form too. The application supplies the outcome: account number, status and dated history.
 */
import type { Amount } from "@/base-models/values";
import type { ApplicationSummary, TrackedDetails, VehicleRecord } from "@/records/applications";
import { accounts, type Deposit } from "../../data/accounts";
import { savingsRate } from "../../data/ledger";
import { offers } from "../../products/data/product-catalogue";
import { dayWritten } from "../../server/sheet";
import { deliveryOf, holdersOf } from "./card-applications";
import { wantedOf } from "./loan-offers";
import { purposesOf } from "./loan-purposes";
import { depositRate, depositTermsOf, offerNameOf, payouts, savingsTermsOf } from "./openings";
import { stageOf } from "./progress";
import { type Application, recordsOf, type Submission } from "./submissions";
import { makes } from "./vehicles";

/**
 * The part of an offer's card details that limitOf reads. The cast there isn't checked at run
 * time, so both levels have to cope with absent data.
 */
interface CardLimits {
  creditCardLimitDetail?: { maximumCreditLimit: Amount }[];
}

/**
 * Missing name parts default to empty text and trim removes the gap they leave, so an applicant
 * with just a last name shows without a leading space. Applicants with no name at all are filtered
 * out, which avoids stray commas.
 */
const nameOf = ({ applicants }: Submission) =>
  applicants
    .map(({ personalInfo: { firstName = "", lastName = "" } = {} }) => `${firstName} ${lastName}`.trim())
    .filter(Boolean)
    .join(", ");

/**
 * Undefined if the submission has no offer or the catalogue doesn't list it, so callers need
 * optional chaining.
 */
const termsOf = ({ offerId }: Submission) => offers.find((offer) => offer.offerId === offerId)?.details;

/**
 * The history runs from newest to oldest: its last entry is the submission, and detailsOf takes
 * entry 0 as the latest update. The history must not be empty, or this throws.
 */
const submittedOn = ({ history }: Application) => history.at(-1)!.statusUpdatedOn;

/** Description of a loan's purpose. */
export const purposeOf = (submission: Submission): string | undefined =>
  purposesOf(submission).find(({ code }) => code === wantedOf(submission).purpose?.code)?.description;

/** Details of an application and of its outcome, by product class. */
const summaries: Record<string, (submission: Submission, application: Application) => ApplicationSummary> = {
  // Checking accounts show a rate of 0, and other accounts of this class show the common savings
  // rate.
  CASA: (submission, { accountId }) => ({
    demandDepositSummaryResponse: {
      accountId,
      offerName: offerNameOf(submission),
      accountTitle: nameOf(submission),
      netInterestRate: submission.productSubClass === "CHECKING" ? 0 : savingsRate,
      minimumBalance: savingsTermsOf(submission).minimumBalanceAmount,
    },
  }),
  TERM_DEPOSITS(submission, { accountId }) {
    // Without terms, each field guarded by them below stays undefined, and the rest of the summary
    // is still returned.
    const terms = depositTermsOf(submission);
    // Only an opened account has a maturity date. Until the application has an account number
    // nothing matches, and the date stays undefined.
    const opened = accounts.find(({ id }) => id.value === accountId?.value) as Deposit | undefined;
    return {
      termDepositSummaryResponse: {
        accountId,
        offerName: offerNameOf(submission),
        accountTitle: nameOf(submission),
        approvedAmount: terms && { amount: terms.requestedAmount, currency: terms.currency },
        approvedTenure: terms && { years: 0, months: 0, ...terms.requestedTenure },
        netInterestRate: terms && depositRate(terms),
        payoutFrequency: terms && payouts[terms.frequency ?? ""],
        maturityDate: opened?.maturityDate,
      },
    };
  },
  LOANS(submission, application) {
    // A tenure may name just some units. The zeros spread before it below fill in the others, so {
    // months: 6 } becomes 0 years and 6 months.
    const { requestedAmount, requestedTenure } = wantedOf(submission);
    // The approved amount depends on this progress: at 39, or without a stage, it's undefined, and
    // from 40 on it equals the requested amount.
    const { progress } = stageOf(submission) ?? {};
    return {
      loanSummaryResponse: {
        id: application.accountId,
        purposeType: purposeOf(submission),
        requestedAmount,
        approvedAmount: progress && progress >= 40 ? requestedAmount : undefined,
        requestedTenure: requestedTenure && { years: 0, months: 0, ...requestedTenure },
        loanApplicationDate: submittedOn(application),
      },
    };
  },
  // The approved amount is the limit of the chosen offer and not a figure from the submission.
  // Balance transfers and memberships are passed on as they were recorded.
  CREDIT_CARD: (submission, { accountId }) => ({
    creditCardSummaryResponse: {
      id: accountId,
      offerId: submission.offerId,
      approvedAmount: limitOf(submission),
      balanceTransferDetails: recordsOf(submission, "balanceTransfer"),
      membershipDetails: recordsOf(submission, "membership"),
      creditCardAccount: deliveryOf(submission),
    },
  }),
};

/** The highest limit that the chosen card can have. */
function limitOf(submission: Submission): Amount | undefined {
  // Both defaults matter: a submission without an offer, or an offer without card details, ends up
  // with an empty list and so with no limit.
  const { creditCardLimitDetail = [] } = (termsOf(submission)?.cardOfferDetails ?? {}) as CardLimits;
  // Only the first entry counts, so the order of the limits in the catalogue matters.
  return creditCardLimitDetail[0]?.maximumCreditLimit;
}

/** Personal details with the salutation in words, e.g. "Ms" for `MS`. */
function inWords({ salutation = "", otherSalutation, suffix, ...info }: Record<string, unknown> = {}) {
  // Splits the text into its first character and the rest, so that only the rest is put in lower
  // case: "MRS" gives "M" and "RS", then "Mrs". An empty salutation gives an empty title, which
  // becomes undefined below.
  const [first = "", ...rest] = `${salutation}`;
  // For `OTH` the applicant's own wording is used unchanged.
  const title = salutation === "OTH" ? otherSalutation : `${first}${rest.join("").toLowerCase()}`;
  // The salutation fields and the suffix are taken out of the rest, so they appear only under
  // their new names.
  return { ...info, prefixPrimaryName: title || undefined, suffixName: suffix };
}

/**
 * A product class that isn't in the table adds nothing, and the common fields are still returned.
 * The list of people starts with the applicants, followed by the add-on cardholders, who have no
 * partyId and get a fixed relationship type.
 */
export const summaryOf = (submission: Submission, application: Application) => ({
  applicationId: application.applicationId,
  ...summaries[submission.productClass]?.(submission, application),
  coApplicants: [
    ...submission.applicants.map(({ applicantId, partyId, applicantRelationshipType, personalInfo }) => ({
      applicantId,
      partyId,
      applicantRelationshipType,
      personalInfo: inWords(personalInfo),
    })),
    ...holdersOf(submission).map(({ applicantId, personalInfo }) => ({
      applicantId,
      applicantRelationshipType: "ADDON_CARDHOLDER",
      personalInfo: inWords(personalInfo),
    })),
  ],
});

/** The name of an application in the tracker. Accounts are named after their offer, and an approval in principle is marked as such. */
export const titleOf = (submission: Submission): string =>
  (submission.productClass === "CASA" ? offerNameOf(submission) : submission.productGroupName) +
  (wantedOf(submission).inPrincipalApproval ? ": In Principle Approval" : "");

/**
 * A card has no requested amount to show, so its limit takes that place.
 */
export const detailsOf = (submission: Submission, application: Application): TrackedDetails & { applicationStatus: string } => ({
  productType: titleOf(submission),
  applicationId: { displayValue: application.applicationId.displayValue },
  remarks: nameOf(submission),
  submissionDate: submittedOn(application),
  lastUpdatedDate: application.history[0]!.statusUpdatedOn,
  applicationStatus: application.applicationStatus,
  productAmount: submission.productClass === "CREDIT_CARD" ? limitOf(submission) : amountOf(submission),
});

/**
 * Deposit terms win over loan wishes. Both may be absent, which leaves the amount undefined.
 */
function amountOf(submission: Submission): Amount | undefined {
  const terms = depositTermsOf(submission);
  return terms ? { amount: terms.requestedAmount, currency: terms.currency } : wantedOf(submission).requestedAmount;
}

/** Writes a term, e.g. "2 years 1 month". Undefined if it's empty. */
const lengthOf = (tenure: object = {}): string | undefined =>
  Object.entries(tenure)
    .filter(([, count]) => count > 0)
    .map(([unit, count]) => `${count} ${count === 1 ? unit.slice(0, -1) : unit}`)
    .join(" ") || undefined;

/** Contents of the application form: what was applied for and by whom, without anything that changes later. */
export function formOf(submission: Submission, application: Application) {
  const { productType: product, submissionDate: submittedOn, productAmount: amount } = detailsOf(submission, application);
  // Loans keep their tenure here, whereas deposits keep it in their terms, which the form tries
  // first.
  const { requestedTenure, vehicleDetails } = wantedOf(submission);
  const { vehicleMakeType: make, vehicleModel, vehicleYear } = (vehicleDetails ?? {}) as Partial<VehicleRecord>;
  // Writes each applicant as one line of name, birth date and email, leaving out what is missing.
  // Only the first two applicants get a place on the form.
  const [firstApplicant, secondApplicant] = submission.applicants.map(({ personalInfo: { firstName, lastName, birthDate, email } = {} }) =>
    [`${firstName ?? ""} ${lastName ?? ""}`.trim(), birthDate && `born on ${dayWritten(`${birthDate}`)}`, email].filter(Boolean).join(", "),
  );
  return {
    product,
    submittedOn,
    amount,
    term: lengthOf(depositTermsOf(submission)?.requestedTenure ?? requestedTenure),
    purpose: purposeOf(submission),
    vehicle: [makes[make as keyof typeof makes], vehicleModel, vehicleYear].filter(Boolean).join(" ") || undefined,
    firstApplicant,
    secondApplicant,
  };
}
