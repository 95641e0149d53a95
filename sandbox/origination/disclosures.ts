import { get } from "../server/resource";
import { ofSubmission, submissionOf } from "./data/submissions";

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

export default ofSubmission([
  get("submissions/{submissionId}/applicants/{applicantId}/disclosures", ({ submissionId, visit }) => ({
    documentsList: disclosures[submissionOf(visit, submissionId).productClass] ?? [],
  })),
]);
