import { entry } from "../server/collection";
import { listOf } from "../server/shape";
import { ofSubmission } from "./data/submissions";

export default ofSubmission(
  entry("submissions/{submissionId}/applicants/{applicantId}/accountConfiguration", "savingsHolderConfiguration", {
    accountHolderPreferenceDTO: listOf({
      debitCardRequired: "flag",
      "embossName?": "text",
      "cardType?": "text",
      chequeBookRequired: "flag",
      "chequeBookLeaves?": "text",
      statementRequired: "flag",
      "statementFrequency?": "text",
    }),
  }),
);
