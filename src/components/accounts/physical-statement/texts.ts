/*
 * Holds the texts for a statement by post. Two keys differ only in their capital: Statement heads
 * the form, statement the review.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("physical-statement", {
  accountActivity: {
    Statement: "Request Statement",
    physicalStatementRequest: "You will receive the statement at your registered address.",
    physicalStatementReview: "Please confirm the period of the statement.",
    statement: "Request statement",
  },
  common: { reviewHeader: "You initiated a request for statement. Please review details before you confirm!" },
});
