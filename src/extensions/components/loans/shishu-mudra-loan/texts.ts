import { bundle } from "@/resources/bundle";

export const nls = bundle("shishu-mudra-loan", {
  heading: "Apply for Shishu Mudra Loan",
  note: "The loan is given without security to a small business or one that has just begun.",
  banner: "You initiated a request for a Shishu Mudra loan. Please review details before you confirm!",
  purpose: "Business to be financed",
});
