/*
 * Holds the texts for identifying a customer by card or account. Labels are grouped by the kind of
 * account, as their wording differs slightly.  The two `mandatory` messages are passed as the
 * `required` property of the debit card fields, in place of a plain `true`. The example in
 * `expiryInvalid` has to stay in the form that `isExpiry` accepts, with two digits each for month
 * and year.
 */
import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

export const nls = bundle("registration", {
  headerName: "Registration",
  pagetitle: {
    getOnline: "Get Online!!",
  },
  buttons: {
    continueButton: "Continue",
  },
  creditCardDetails: {
    cardNoLabel: "Credit Card Number",
    nameLabel: "Name as on Card",
    expiryDateLabel: "Credit Card Expiry Date",
    cvvLabel: "CVV Number",
    emailLabel: "Email Id",
    dobLabel: "Date of Birth",
  },
  accountDetails: {
    customerIdLabel: "Customer ID",
    acctNoLabel: "Account Number",
    firstNameLabel: "First Name",
    lastNameLabel: "Last Name",
    emailLabel: "Email ID",
    dobLabel: "Date of Birth",
    debitCardNoLabel: "Debit Card Number",
    debitCardPinLabel: "Debit Card Pin",
  },
  messages: {
    usernamePlaceholder: "Please enter your email ID",
    haveAcct: `Have an account with ${bank.name}?`,
    accountDetail: "Great! Give us some details about your account, so we can look you up!",
    accountType: "Account Type",
    debitcardPlaceholder: "8888 8989 8989 9898 989",
    creditcardPlaceholder: "8888 8989 8989 9898",
    mandatoryDebitCardNumber: "Debit Card Number is mandatory",
    mandatoryDebitPin: "Debit Card Pin is mandatory",
    emailInvalid: "Invalid email",
    expiryPlaceholder: "MM/YY",
    expiryInvalid: "Enter the month and year as on the card, such as 08/29",
  },
});
