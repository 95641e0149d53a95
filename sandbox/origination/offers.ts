/*
 * Shows the offers for an application, tells which one is chosen and on what terms, and records
 * the choice. Every call first matches the product's serial number in the address with the
 * submission. The same list of offers then serves for showing, for finding the chosen one and for
 * refusing an offer that belongs elsewhere. Choosing another offer also discards the loan account
 * that was configured for the previous one.
 */
import { offers, toldOf } from "../products/data/product-catalogue";
import { findOrRefuse } from "../server/records";
import { refuse, say } from "../server/refusal";
import { get, post } from "../server/resource";
import { checkOpen, forgetLoanAccount } from "./data/loan-accounts";
import { offerOf, offersFor } from "./data/loan-offers";
import { checkDraft, checkPrimary, ofSubmission, type Submission, submissionOf } from "./data/submissions";

const address = "submissions/{submissionId}/products/{productGroupSerialNumber}";

/** The offers for an application. Those for accounts, deposits and cards come from the product catalogue. */
const offersOf = (submission: Submission): { offerId: string; offerName: string }[] =>
  submission.productClass === "LOANS"
    ? offersFor(submission)
    : offers.filter(({ groupId }) => groupId === submission.productGroupCode).map(toldOf);

/**
 * An address with another product's serial number is answered like one for a missing record, so
 * the callers can rely on submission and product belonging together.
 */
function submissionWith(visit: Parameters<typeof submissionOf>[0], id: string, serialNumber: string): Submission {
  const submission = submissionOf(visit, id);
  return submission.productGroupSerialNumber === serialNumber
    ? submission
    : refuse("PERN_COM_0404", say`There is no record "${serialNumber}".`, 404);
}

export default [
  ofSubmission([
    get(`${address}/offers`, ({ submissionId, productGroupSerialNumber, visit }) => ({
      offerDetails: offersOf(submissionWith(visit, submissionId, productGroupSerialNumber)),
    })),
    get(`${address}/selectedOffer`, ({ submissionId, productGroupSerialNumber, visit }) => {
      const submission = submissionWith(visit, submissionId, productGroupSerialNumber);
      // The answer remains a list even for a single choice. It is empty as long as no offer has
      // been chosen.
      return { offerDetails: offersOf(submission).filter(({ offerId }) => offerId === submission.offerId) };
    }),
    /** The terms on which a loan account can be configured. */
    get(`${address}/offers/{offerId}`, ({ submissionId, productGroupSerialNumber, offerId, visit }) => {
      const submission = submissionWith(visit, submissionId, productGroupSerialNumber);
      // Called for its refusal only. Offers are numbered by offerId, so the member to search by
      // has to be named.
      findOrRefuse(offersOf(submission), offerId, "offerId");
      // An offer without terms for repayment is answered with its number alone, as spreading
      // undefined adds nothing.
      return { loanApplicationOfferDetails: { offerId, ...offerOf({ offerId })?.repayment } };
    }),
  ]),
  ofSubmission(
    [
      post(`${address}/selectedOffer`, { offerId: "text" }, ({ submissionId, productGroupSerialNumber, visit, body: { offerId } }) => {
        const submission = submissionWith(visit, submissionId, productGroupSerialNumber);
        // The caller and the state of the application are checked before the offer itself, and
        // nothing is changed until all of these checks have passed.
        checkPrimary(submission, visit);
        // The offer for a home loan is chosen after the application, together with its account.
        if (submission.productSubClass === "LOANS") checkOpen(submission);
        else checkDraft(submission);
        if (!offersOf(submission).some((offer) => offer.offerId === offerId))
          refuse("PERN_OFF_0001", "This offer isn't for this application.");
        // Has to run before the new number is stored, because afterwards the two would always be
        // equal. Choosing the same offer again keeps the account as configured.
        if (submission.offerId !== offerId) forgetLoanAccount(submission);
        submission.offerId = offerId;
      }),
    ],
    { afterwards: true },
  ),
];
