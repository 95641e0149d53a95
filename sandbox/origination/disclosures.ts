import { isThirdMarket } from "../data/market";
import { get } from "../server/resource";
import { paperFor } from "./data/documents";
import { costOf } from "./data/loan-cost";
import { ofSubmission, type Submission, submissionOf } from "./data/submissions";

/** What applicants have to accept, by the class of the product. */
const disclosures: Record<string, { disclosureCode: string; description: string }[]> = {
  LOANS: [
    {
      disclosureCode: "LOANACCOUNTAGREEMENT",
      description: "I have read the loan agreement. I will repay the loan with its interest and charges as agreed there.",
    },
  ],
  CREDIT_CARD: [
    {
      disclosureCode: "CARDAGREEMENT",
      description: "I have read the card agreement, and agree that the bank asks a credit bureau about me.",
    },
  ],
};

/** Where states of residence matter, each has a document of its own. */
const papers = [
  ["ACCOUNTAGREEMENT", "Account Agreement", "The terms on which the bank keeps the account, and its fees."],
  ["ESIGNACTDISCLOSURE", "E-Sign Act Disclosure", "The bank sends its notices electronically. Paper copies can be asked for at any time."],
  ["CONSUMERPRIVACYNOTICE", "Consumer Privacy Notice", "What the bank does with personal information, and with whom it shares it."],
  ["TAXDISCLOSURE", "Tax Disclosure", "The bank reports the interest that it pays."],
] as const;

const loanPapers = [
  ["LOANACCOUNTAGREEMENT", "Loan Account Agreement", "The terms on which the bank lends, and what happens if a payment is late."],
  ["ESIGNDISCLOSURE", "E-Sign Disclosure", "The bank sends its notices electronically. Paper copies can be asked for at any time."],
  ["PRIVACYPOLICY", "Privacy Policy", "What the bank does with personal information, and with whom it shares it."],
] as const;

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
    const submission = submissionOf(visit, submissionId);
    return {
      documentsList: submission.state ? await papersFor(submission) : (disclosures[submission.productClass] ?? []),
      ...(submission.productClass === "LOANS" && { federalDisclosure: costOf(submission) }),
    };
  }),
]);
