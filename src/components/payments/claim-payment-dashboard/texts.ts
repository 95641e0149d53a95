/*
 * Texts for claiming money. Under `aliasType`, `mode` names the options of the select field and
 * `value` labels the address field that follows, so a new mode needs an entry in both.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("security-code-verification", {
  payments: {
    peertopeer: {
      claimPaymentHeader: "Claim Money",
      existing: "Existing Customer",
      newUser: "New to Bank",
      paymentId: "Payment ID",
      selectmode: "Select Mode",
      enterSecurityCode: "Security Code",
      paymentIdErrorMessage: "Payment Id cannot be greater than 16 characters",
      claim: "{name} has sent you {amount}. Choose where to receive it.",
      aliasType: {
        mode: { EMAIL: "Email", MOBILE: "Mobile", FACEBOOK: "Facebook", TWITTER: "Twitter" },
        value: { EMAIL: "Email Address", MOBILE: "Mobile Number", FACEBOOK: "Name", TWITTER: "Twitter Handle" },
      },
    },
  },
});
