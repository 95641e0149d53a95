import { bundle } from "@/resources/bundle";

export const nls = bundle("review", {
  beforesubmit: "Please review your information before submitting your application.",
  /** For co-applicants, who can't submit the application. */
  beforeFinishing: "Please review your information. The primary applicant submits the application.",
  disclosuresAndConsents: "Disclosures and Consents",
  readDisclosure: "Read the {title}",
  readAgreement: "Read the agreement",
  accepted: "I have read the {title} and accept it.",
  acceptedBy: "{name} has read the {title} and accepts it.",
  reviewEdit: "Click here to edit {title}",
  /** The section's full name, for its edit button. */
  featuresAndSpecifications: "Features and Specifications",
});
