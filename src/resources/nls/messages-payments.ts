/*
 * Builds the messages of payment and beneficiary forms from shared groups. The groups are defined
 * first and then spread into an object for each kind of beneficiary, so rewording a message in a
 * group changes it for the kinds that use it.
 */
import { bundle } from "@/resources/bundle";

/**
 * Both messages go to four kinds: payeeInternal, payeeAccDomesticIn, payeeAccDomesticUk and
 * payeeAccInternational. The counter and draft groups take the nickname alone.
 */
const account = { accountnumber: "Please enter valid account number", accountnickname: "Please enter valid account nickname" };
const names = { accountname: "Please enter valid account name" };
/**
 * Used under two keys, ifsc for payeeAccDomesticIn and swiftcode in foreignBank, so both codes get
 * the same message.
 */
const networkCode = "Please enter valid network code";
/**
 * Has no accountnumber, so the kinds built from it have no message under that key. Its city text
 * also serves payeeAccInternational.
 */
const counter = {
  accountnickname: account.accountnickname,
  recipientname: "Please enter valid recipient name",
  residentialaddress: "Please enter valid residential address",
  identificationnum: "Please enter valid identification number",
  city: "Please enter valid city",
};
/**
 * Added to the two international kinds. Its keys don't occur in the groups it is combined with, so
 * the order of the spreads doesn't matter.
 */
const foreignBank = { swiftcode: networkCode, bankname: "Please enter valid bank name", bankaddress: "Please enter valid bank address" };
const postalcode = "Please enter a valid postal code";
/**
 * Passed to payeeDDDomestic whole, so a key added here reaches that kind alone.
 */
const draft = {
  accountnickname: account.accountnickname,
  address: "Please enter valid address",
  postalcode,
  city: "Please enter valid city",
};

/** The messages of payment and beneficiary forms for empty or invalid fields. */
export const nls = bundle("messages-payments", {
  payment: {
    email: "Please enter a valid email ID",
    mobile: "Please enter valid mobile number",
    noNetworkSuggested: "We are unable to process your transfer at the moment. Please contact the bank for further information.",
    noNetworkSuggestedLimits: "The amount entered is not within supported network limits. Please enter an amount of a different value.",
    instanceValueError: "Please enter instances value more than 1",
  },
  payeeInternal: { ...account, ...names },
  payeeAccDomesticIn: { ...account, ...names, ifsc: networkCode },
  payeeAccDomesticUk: { ...account, ...names },
  payeeAccDomesticSepa: {
    debtorname: "Please enter valid debtor name",
    debtoraccnumber: "Please enter valid debtor account number",
  },
  payeeAccInternational: { ...account, ...names, ...foreignBank, city: counter.city },
  payeeCounterDomesticIn: { ...counter },
  payeeCounterInternational: { ...counter, ...foreignBank },
  payeeDDDomestic: draft,
  address: {
    country: "Please select country",
  },
});
