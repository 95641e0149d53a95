/*
 * Holds the texts for customers who have forgotten their login user ID, from the request through
 * the check to the result. The headings come in one variant for each of these steps.
 */
import { bundle } from "@/resources/bundle";

/**
 * The customer ID and mobile number have two labels each, with an asterisk and, under the keys
 * ending in "verify", without one. The notes carry their numbers in the text, so adding or moving
 * one means renumbering the others. "usernameEmail" is worded for one or several user IDs, as a
 * customer may have more than one.
 */
export const nls = bundle("bank-forgot-user", {
  messages: {
    clickHere: "Click here to go to Login Page",
    usernameEmail: "Thank you for using the facility. Internet Banking Login User ID assigned to your Customer ID is/are:",
    enterDetails: "To retrieve your Login User ID, please enter your registered Customer ID and Mobile number.",
    confirmmobilenumber: "Kindly verify the details and click on Submit button to get OTP for authentication.",
    notes: "Note:",
    firstnote: "1. Customer ID and Mobile Number are mandatory.",
    secondnote: "2. You can modify existing User ID using the menu present under Profile after login in Internet Banking.",
    thirdnote: "3. By default, Login User ID is your Customer ID.",
    customerIdPopup: "If you do not know your customer ID, kindly check your passbook for the same.",
    mobileNoPopup3:
      "IF FACING PROBLEM WITH MOBILE NUMBER DURING REGISTRATION, PLEASE CONTACT BRANCH TO REGISTER YOUR MOBILE NUMBER IN CORRECT FORMAT.",
  },
  details: {
    mobileNumberverify: "Mobile Number",
    mobileNumber: "Mobile Number*",
    customerId: "Customer ID*",
    customerIdverify: "Customer ID",
    retrievedUserName: "Your user name are as follows",
    countryCode: "Country",
  },
  header: {
    forgotUserName: "Retrieve/Forgot Internet Banking Login User ID",
    forgotUserNameVerify: "Retrieve/Forgot Internet Banking Login User ID - Verify",
    forgotUserNameConfirm: "Retrieve/Forgot Internet Banking Login User ID - Confirm",
    success: "Successful",
  },
});
