/*
 * Opens an investment account from the application form and provides the code lists for some of
 * its fields. The shape below checks the form's structure, and the handler then applies the bank's
 * rules one after another, each ending the request if it is broken. Only after the last one is the
 * account created and added to the shared list, from which the next application is counted.
 */
import { totalPercentage } from "@/base-models/money";
import { today } from "../server/clock";
import { digits } from "../server/digits";
import { enumeration } from "../server/lookup";
import { refuse, say } from "../server/refusal";
import { post, task } from "../server/resource";
import { listOf, oneOf } from "../server/shape";
import { account, allowed, investmentAccounts, investmentAccountsOf, shownAccount } from "./data/investment-accounts";

/**
 * A question mark at the end of a key makes the field optional; all others must be sent. The const
 * assertion keeps the literal types, which give the handler its typed body.
 */
const takes = {
  personalDetails: {
    birthDate: "date",
    "gender?": oneOf("M", "F", "O"), // the form leaves these two out if it can't load their lists
    "maritalStatus?": "text",
    fullName: "text",
    spouseName: "text",
    motherName: "text",
  },
  identityInfo: listOf({ value: "text", taxId: "text", "partyId?": "text", "identificationType?": "text" }),
  contactDetails: listOf({ contactType: "text", "phoneNumber?": "text", "email?": "text" }),
  addressDetails: listOf({
    address1: "text",
    "address2?": "text",
    "email?": "text",
    "mobileNumber?": "text",
    city: "text",
    state: "text",
    country: "text",
    pin: "text",
  }),
  nominees: listOf({
    nomineeName: "text",
    relation: "text",
    dateOfBirth: "date",
    "taxId?": "text",
    sharePercentage: "number",
    "temp_nomrelationship?": "text",
  }),
  fatcaDetails: {
    addressType: oneOf("PERMANENT", "RESIDENTIAL", "OTHER"),
    nationality: oneOf("DOMESTIC", "OTHER"),
    countryOfBirth: "text",
    cityOfBirth: "text",
    "pepStatus?": "text",
    grossAnnualIncome: "amount",
    occupation: "text",
    sourceOfWealth: "text",
    spouseName: "text",
    taxResidencyInfoDTO: {
      nonDomesticTaxResidencyInfo: listOf({ taxResidenceCountry: "text", taxIdentifierType: "text", taxIdentifier: "text" }),
    },
  },
  additionalDetails: {
    assets: listOf({ assetType: "text", value: "amount", assetRequired: "flag" }),
    liability: listOf({ liabilityType: "text", totalAmount: "amount", balanceDue: "amount", repaymentFrequency: "text" }),
    investments: listOf({ investmentType: "text", investmentDate: "date", marketValue: "amount" }),
    relatives: listOf({
      relationship: "text",
      name: "text",
      age: "number",
      dependent: oneOf("Yes", "No"),
      relativeRequired: "flag",
      "temp_invRelationship?": "text",
    }),
  },
} as const;

export default [
  enumeration("taxIdentificationDocType", { TIN: "Tax Identification Number", PAN: "PAN", SSN: "Social Security Number" }),
  enumeration("installmentRepaymentFrequency", { MONTHLY: "Monthly", QUARTERLY: "Quarterly", HALFYEARLY: "Half-yearly", YEARLY: "Yearly" }),
  enumeration("investmentType", { EQUITY: "Shares", BOND: "Bonds", FUND: "Mutual Funds", GOLD: "Gold", PROPERTY: "Property" }),
  task(
    "WM_N_OIA",
    "Open Investment Account",
    post("accounts/investmentAccounts", takes, ({ user, body }) => {
      const { nominees, personalDetails, fatcaDetails } = body;
      // Just the countries are needed, to check below that there is at least one and that none is
      // repeated.
      const residencies = fatcaDetails.taxResidencyInfoDTO.nonDomesticTaxResidencyInfo.map(
        ({ taxResidenceCountry }) => taxResidenceCountry,
      );
      // Counts the accounts before the new one, hence >=. With a maximum of three, a customer with
      // two may go on and one with three is refused.
      if (investmentAccountsOf(user).length >= allowed.accounts)
        refuse("PERN_WM_0001", "You already have the maximum number of investment accounts.");
      // ISO days compare correctly as text. Today itself is accepted.
      if (personalDetails.birthDate.slice(0, 10) > today()) refuse("PERN_WM_0002", "The date of birth can't be in the future.");
      if (nominees.length > allowed.nominees) refuse("PERN_WM_0003", say`An account can have up to ${allowed.nominees} nominees.`);
      // Nominees are optional, so an empty list skips this check. Shares of 50, 30 and 20 pass, 50
      // and 40 don't.
      if (nominees.length && totalPercentage(nominees.map(({ sharePercentage }) => sharePercentage)) !== 100)
        refuse("PERN_WM_0004", "The shares of the nominees must add up to 100%.");
      // An empty list is refused as well as a repeated country: two entries for the same country
      // make a set of one, which is smaller than two.
      if (!residencies.length || new Set(residencies).size < residencies.length)
        refuse("PERN_WM_0005", "Please enter each country of tax residence only once.");
      // The prefix and seven digits give numbers of the same length as those of the existing
      // accounts. Of the nominees, only the names are kept.
      const opened = account(user.party, `10016${digits(7)}`, { nominees: nominees.map(({ nomineeName }) => nomineeName) });
      investmentAccounts.push(opened);
      // shownAccount leaves out the party ID and the nominees, which the stored account needs but
      // the answer doesn't carry.
      return { investmentAccountDTO: shownAccount(opened) };
    }),
    { approval: false },
  ),
];
