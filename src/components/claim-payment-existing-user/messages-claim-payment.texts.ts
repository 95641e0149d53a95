import { bundle } from "@/resources/bundle";

/** Messages for empty or invalid fields when a payment is claimed. */
export const nls = bundle("messages-claim-payment", {
  peertopeer: {
    email: "Please enter a valid email ID",
    mobileNumber: "Please enter valid mobile number",
    bankCode: "Please enter valid bank code",
  },
  blank: {
    mobileNumber: "Please enter mobile number",
    email: "Please enter email id",
    securityCode: "Please enter security code",
    aliasType: "Please select Alias Type",
    accountId: "Please enter account number",
    bankCode: "Please enter bank code",
  },
});
