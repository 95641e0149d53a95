import { bundle } from "@/resources/bundle";

export const nls = bundle("segment-review", {
  reviewMessage: "You initiated a request for {product}. Please review details before you confirm!",
  showMore: "Show More",
  showLess: "Show Less",
  accept: "I accept the terms and conditions",
  terms: "Terms and Conditions",
  errorForTermsAndCondition: "Please accept the terms and conditions",
  clauses: {
    truth: "What this application and its documents say is true and complete, and you may apply on behalf of the company.",
    checks: "The bank may check it, and ask others about the company's credit, before it decides.",
    decision: "The application binds neither side. The terms of the bank's offer hold from when both have signed it.",
    charges: "The charges for processing are those of the bank's current list, also where the application is refused.",
  },
});
