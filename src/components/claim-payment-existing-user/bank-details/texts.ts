/*
 * Holds the texts of the account form and its review. `globalpayee` labels the review's rows, but
 * also the form's account number and IFSC fields, so rewording those changes both places.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("bank-details", {
  payments: {
    peertopeer: {
      accountInformation: "Claim Money",
      claimPayment: {
        accountWith: "Account With",
        thisBank: "This Bank",
        otherBank: "Other Bank",
        confirmAccount: "Confirm Account Number",
        accountNoValidation: "Account Numbers do not match.",
      },
      globalpayee: {
        firstName: "First Name",
        lastName: "Last Name",
        email: "Email",
        accountNumber: "Account Number",
        ifsc: "IFSC Code",
        from: "Sent By",
        amount: "Amount",
      },
    },
  },
});
