import { bundle } from "@/resources/bundle";

/** Statements that every borrower has to accept. */
export const nls = bundle("loan-statements", {
  wireless: "The bank may call and text me on my wireless phone about this application and the loan.",
  acceptAll: "I have read all of the above, and accept it.",
});
