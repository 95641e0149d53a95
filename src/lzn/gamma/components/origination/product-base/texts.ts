import { bundle } from "@/resources/bundle";

/** What every borrower agrees to. */
export const nls = bundle("loan-statements", {
  wireless: "The bank may call and text me on my wireless phone about this application and the loan.",
  acceptAll: "I have read all of the above, and accept it.",
});
