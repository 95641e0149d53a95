/*
 * Texts for the review step before a request is confirmed, with the terms that the user has to
 * accept there.
 */
import { bundle } from "@/resources/bundle";

/**
 * {product} stands for a value inside the sentence. The clauses are separate entries, so each can
 * be changed or translated on its own.
 */
export const nls = bundle("segment-review", {
  reviewMessage: "You initiated a request for {product}. Please review details before you confirm!",
  showMore: "Show More",
  showLess: "Show Less",
  accept: "I accept the terms and conditions",
  terms: "Terms and Conditions",
  errorForTermsAndCondition: "Please accept the terms and conditions",
  clauses: {
    truth: "This application and its documents are true and complete, and you may apply on the company's behalf.",
    checks: "The bank may verify them, and ask others about the company's credit, before it decides.",
    decision: "The application is not binding. The terms of the bank's offer apply once both sides have signed it.",
    charges: "Processing charges follow the bank's current list, and apply even if the application is rejected.",
  },
});
