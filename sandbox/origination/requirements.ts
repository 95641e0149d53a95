import { entry } from "../server/collection";
import { ofSubmission } from "./data/submissions";

/** What is applied for. Products and markets ask for some of it only. */
export default ofSubmission(
  entry("submissions/{submissionId}/loanApplications", "loanApplicationRequirementDTO", {
    "requestedAmount?": "amount",
    "requestedTenure?": { "years?": "number", "months?": "number", "days?": "number" },
    "purchasePrice?": "amount",
    "downpaymentAmount?": "amount",
    "inPrincipalApproval?": "flag",
    "capitalizeFeesOpted?": "flag",
    "settlementRequired?": "flag",
    "purpose?": { code: "text" },
    "purposeType?": "text",
    "frequency?": "text",
    "noOfCoApplicants?": "number",
    "productGroupCode?": "text",
    "productGroupName?": "text",
    "productGroupSerialNumber?": "text",
    "productClass?": "text",
    "productSubClass?": "text",
    "productId?": "text",
    "offerId?": "text",
    "facilityId?": "text",
    "state?": "text",
    "vehicleDetails?": "record",
    "propertyDetails?": "record",
  }),
);
