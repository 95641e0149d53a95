/*
 * Turns the loaded details of an account into labelled rows, grouped under headings for the
 * account page. The functions only read the account and compute no amounts. They list their rows
 * even if a field is missing, and leave it to the page to drop a section in which no row is shown.
 * Smaller groups of rows are exported as well as the sections built from them, so they can be
 * combined in different ways.
 */
import { format, joinTexts } from "@/base-models/formatters";
import { optionsOf, yesOrNo } from "@/framework/elements/api/display/options";
import type { Row } from "@/framework/elements/api/display/rows";
import { countryName } from "@/framework/elements/api/places/postal-address";
import { bankingOf, productName } from "@/records/accounts";
import type { AccountDetails } from "./model";
import { nls } from "./texts";

const { demandDepositDetails: labels } = nls;

/** Formats the branch's address on one line. */
const addressOf = (address: AccountDetails["branchAddress"]) =>
  address && joinTexts([address.line1, address.line2, address.city, countryName(address.country)]);

/**
 * A headed group of rows. The account page uses the heading as the React key.
 */
export interface Section {
  heading: string;
  rows: readonly Row[];
}

/**
 * Coded values such as the status carry `options`, which supply the texts for the codes. The
 * branch has two parts, its name and its address, which appear on separate lines: “1001-Pune Main
 * Branch”, then “12 Station Road, Pune, India”. Either part may be missing. The name is formatted
 * from the account itself, so the placeholders in that text have to be fields of the account.
 */
const basics = (account: AccountDetails): Row[] => [
  { label: labels.customerId, value: account.partyId },
  { label: labels.customerName, value: account.partyName },
  { label: labels.accountType, value: productName(account) },
  { label: nls.status, value: account.status, options: optionsOf(labels.status) },
  { label: labels.HoldingPattern, value: account.holdingPattern, options: optionsOf(labels.holdingPattern) },
  { label: labels.jointAccHolder, value: account.jointHolders },
  { label: labels.mode, value: account.modeOfOperation, options: optionsOf(labels.modeOfOperation) },
  { label: labels.accountRelationship, value: account.relationship },
  { label: labels.Branch, value: [account.branchName && format(labels.branchName, account), addressOf(account.branchAddress)] },
  { label: labels.accountCurrency, value: account.currencyCode },
  { label: labels.openingDate, value: account.openingDate },
];

/**
 * A missing product or flag reaches `yesOrNo` as undefined rather than as false. `servicesOf`
 * differs: it counts a missing cheque book flag as true.
 */
export const facilities = (account: AccountDetails): Row[] => [
  { label: labels.chequeBook, value: yesOrNo(account.productDTO?.demandDepositProductFacilitiesDTO?.hasChequeBookFacility) },
  { label: labels.overdraftAllowed, value: yesOrNo(account.overdraftAllowed) },
  { label: labels.sweepIn, value: yesOrNo(account.sweepIn) },
];

/**
 * The order here is the order on the page. Amounts are passed on as they were received, and one
 * that is missing stays undefined instead of becoming zero.
 */
export const balances = (account: AccountDetails): Row[] => [
  { label: labels.availableBalance, value: account.availableBalance },
  { label: labels.netAvailableBalanceForWithdrawal, value: account.withdrawableBalance },
  { label: labels.currentBalance, value: account.currentBalance },
  { label: labels.netBalance, value: account.netBalance },
  { label: labels.Amounthold, value: account.holdAmount },
  { label: labels.lienAmount, value: account.lienAmount },
  { label: labels.Unclearfunds, value: account.unclearFunds },
  { label: labels.minimumBalanceRequired, value: account.minimumBalance },
  { label: labels.averageBalance, value: account.averageBalance },
  { label: labels.averageMonthlyBalance, value: account.averageMonthlyBalance },
  { label: labels.averageQuarterlyBalance, value: account.averageQuarterlyBalance },
];

/**
 * The overdraft's label depends on the kind of banking, so `labels.Overdraft` needs an entry for
 * each result of `bankingOf`.
 */
export const limits = (account: AccountDetails): Row[] => [
  { label: labels.Overdraft[bankingOf(account)], value: account.overdraftLimit },
  { label: labels.Advance, value: account.advanceLimit },
  { label: labels.sweepInAmount, value: account.sweepInAmount },
];

/**
 * Puts the 11 balances before the 3 limits, under one heading.
 */
export const balanceDetails = (account: AccountDetails): Section => ({
  heading: labels.BalNLimits,
  rows: [...balances(account), ...limits(account)],
});

/**
 * Puts the facilities after the basic rows, under the same heading.
 */
export const basicDetails = (account: AccountDetails): Section => ({
  heading: labels.basics,
  rows: [...basics(account), ...facilities(account)],
});

/** Returns the details of the nominee. If the bank doesn't say whether there is one, they are left out. */
export const nomination = ({ nominee, nomineeRegistered = nominee && true }: AccountDetails): Section => ({
  heading: labels.casaNomination,
  rows: [
    { label: labels.nomination, value: nomineeRegistered !== undefined && labels.nomineeStatus[`${nomineeRegistered}`] },
    { label: labels.nominationNumber, value: nominee?.registrationNumber },
    { label: labels.nominationName, value: nominee?.name },
  ],
});

/**
 * Inside the function, `monthlyBalance` means the account's field, which hides the function's own
 * name. If the field is missing, all four values are undefined, not zero.
 */
export const monthlyBalance = ({ monthlyBalance }: AccountDetails): Section => ({
  heading: labels.monthlyBalDetails,
  rows: [
    { label: labels.monthlyBalReq, value: monthlyBalance?.required },
    { label: labels.balAccu, value: monthlyBalance?.accumulated },
    { label: labels.balReqMonth, value: monthlyBalance?.remaining },
    { label: labels.shortfallMonth, value: monthlyBalance?.shortfall },
  ],
});
