/*
 * Lists the documents that applicants have to be shown before they accept a product. If the
 * submission has a state, a fixed set of papers is used, chosen by market; otherwise the agreement
 * for the product class is written from the current terms. Both ways go through paperFor, which
 * supplies the documentId for each entry. Loans also carry their cost disclosure in either case.
 */
import type { Disclosure } from "@/records/applications";
import { loanMonths } from "@/records/loan-term";
import { isThirdMarket } from "../data/market";
import { get } from "../server/resource";
import { written } from "../server/sheet";
import { paperFor } from "./data/documents";
import { costOf } from "./data/loan-cost";
import { feesOf } from "./data/loan-fees";
import { wantedOf } from "./data/loan-offers";
import { termsOf } from "./data/loan-openings";
import { offerNameOf } from "./data/openings";
import { ofSubmission, type Submission, submissionOf } from "./data/submissions";

/**
 * Besides the fixed wording, says works out the lines of the document from the submission each
 * time it's called.
 */
interface Agreement extends Required<Omit<Disclosure, "documentId">> {
  says: (submission: Submission) => Record<string, string>;
}

/** Agreements that applicants have to accept, by product class. */
const agreements: Record<string, Agreement> = {
  LOANS: {
    disclosureCode: "LOANACCOUNTAGREEMENT",
    description: "I have read the loan agreement. I will repay the loan with its interest and charges as agreed there.",
    title: "Loan Agreement",
    says(submission) {
      // Amount and term may not be known yet. Their lines are then left out, so the agreement
      // never shows an empty amount or "0 months".
      const { requestedAmount, requestedTenure } = wantedOf(submission);
      return {
        loan: offerNameOf(submission),
        ...(requestedAmount && { amount: written(requestedAmount) }),
        ...(loanMonths(requestedTenure) > 0 && { term: `${loanMonths(requestedTenure)} months` }),
        interest: `${termsOf(submission).rate}% a year on the outstanding balance`,
        charges: feesOf(submission)
          .map(({ description, amount }) => `${description} ${written(amount)}`)
          .join(", "),
        latePayment: "Interest is charged on late installments until they are paid.",
      };
    },
  },
  CREDIT_CARD: {
    disclosureCode: "CARDAGREEMENT",
    description: "I have read the card agreement, and agree that the bank asks a credit bureau about me.",
    title: "Card Agreement",
    // These lines don't depend on amounts, so only a different offer name changes the card
    // agreement.
    says: (submission) => ({
      card: offerNameOf(submission),
      creditBureau: "The bank checks your record with one before it decides.",
      payment: "Your balance is due on the date shown on each statement. Interest is charged on late payments.",
    }),
  },
};

/**
 * Returns the agreement for the current terms: if they change, a new one is written. An approval in principle needs none, since nothing is
 * lent yet.
 */
async function agreementFor(submission: Submission) {
  const agreement = agreements[submission.productClass];
  // Product classes without an agreement, such as deposits, give an empty list too.
  if (!agreement || wantedOf(submission).inPrincipalApproval) return [];
  const { disclosureCode, description, title, says } = agreement;
  const terms = says(submission);
  // The terms are part of the key: joined by commas, they follow the disclosure code. A loan whose
  // term goes from 24 to 36 months therefore asks for a paper under another key. Anything added to
  // says that varies from call to call would change the key each time.
  const documentId = await paperFor(submission, `${disclosureCode} ${Object.values(terms)}`, title, terms);
  return [{ disclosureCode, description, documentId }];
}

/** Disclosures for products that depend on the state of residence. Each is a document of its own. */
const papers = [
  ["ACCOUNTAGREEMENT", "Account Agreement", "The terms of the account, and its fees."],
  ["ESIGNACTDISCLOSURE", "E-Sign Act Disclosure", "The bank sends its notices electronically. Paper copies can be asked for at any time."],
  ["CONSUMERPRIVACYNOTICE", "Consumer Privacy Notice", "How the bank uses personal information, and who it shares it with."],
  ["TAXDISCLOSURE", "Tax Disclosure", "The bank reports the interest that it pays."],
] as const;

/**
 * The set for the third market. Its codes differ from those above even where the text is the same,
 * so the two lists can't be merged by code.
 */
const loanPapers = [
  ["LOANACCOUNTAGREEMENT", "Loan Account Agreement", "The terms of the loan, and what happens if a payment is late."],
  ["ESIGNDISCLOSURE", "E-Sign Disclosure", "The bank sends its notices electronically. Paper copies can be asked for at any time."],
  ["PRIVACYPOLICY", "Privacy Policy", "How the bank uses personal information, and who it shares it with."],
] as const;

/**
 * The papers are requested together, but the result keeps the order of the list. If one fails, the
 * whole request fails. The key here is just the disclosure code, since the text is fixed.
 */
const papersFor = (submission: Submission) =>
  Promise.all(
    (isThirdMarket() ? loanPapers : papers).map(async ([disclosureCode, title, description]) => ({
      disclosureCode,
      title,
      description,
      documentId: await paperFor(submission, disclosureCode, title, { description }),
    })),
  );

export default ofSubmission([
  get("submissions/{submissionId}/applicants/{applicantId}/disclosures", async ({ submissionId, visit }) => {
    // The applicant in the address isn't used: all applicants of a submission get the same list.
    const submission = submissionOf(visit, submissionId);
    // For other products the spread of false adds no field, so federalDisclosure is absent and not
    // null.
    return {
      documentsList: await (submission.state ? papersFor(submission) : agreementFor(submission)),
      ...(submission.productClass === "LOANS" && { federalDisclosure: costOf(submission) }),
    };
  }),
]);
