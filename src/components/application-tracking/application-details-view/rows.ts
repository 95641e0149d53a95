/*
 * Turns an application into labelled rows for display. `applicationRows` selects the rows by the
 * product's class and treats each class that it doesn't name as a deposit. Nothing is read here:
 * the card's details are passed in, and a callback creates the element for balance transfers, so
 * that this module needs no component. Parts that the summary lacks default to empty objects,
 * which leaves values blank instead of throwing.
 */
import type { ReactElement } from "react";
import { format } from "@/base-models/formatters";
import { yesOrNo } from "@/framework/elements/api/display/options";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import type { Row } from "@/framework/elements/api/display/rows";
import { tenureText } from "@/framework/elements/api/fields/tenure";
import type { ApplicantAddress } from "@/records/applications";
import type { LoanTerm } from "@/records/loan-term";
import { addressText } from "../address-text";
import { holderName } from "../holder-name";
import type { Tracked } from "../tracked";
import type { CardDetails } from "./model";
import { nls } from "./texts";

/**
 * Widened to plain string keys, so that a mode from the application can be looked up. An unknown
 * one gives `undefined`, which `delivery` turns into an empty text.
 */
const modes: Record<string, string> = nls.deliveryMode;

/**
 * Holders of add-on cards are left out, as they don't apply themselves. With an applicant, a
 * co-applicant and an add-on holder, it returns the first two names.
 */
const namesOf = ({ summary: { coApplicants = [] } }: Tracked) =>
  coApplicants.filter(({ applicantRelationshipType }) => applicantRelationshipType !== "ADDON_CARDHOLDER").map(holderName);

/** Formats the term of a deposit, which may include days. */
const termOf = (tenure?: LoanTerm & { days?: number }) =>
  tenure?.days ? tenureText(tenure) : tenure && format(nls.tenureWithDays, tenure);

/**
 * The fields that the summaries of both kinds of accounts share, so that the same rows serve both.
 */
interface Account {
  offerName?: string;
  accountTitle?: string;
  netInterestRate?: number;
}

/**
 * A count of 1 is shown as individual and 3 as joint. With 0, the type stays blank.
 */
const accountRows = ({ offerName, accountTitle }: Account, count: number): Row[] => [
  { label: nls.offer, value: offerName },
  { label: nls.accountType, value: count === 1 ? nls.individual : count > 1 ? nls.joint : "" },
  { label: nls.accountHolder, value: accountTitle },
];

/**
 * A rate of 0 is treated like a missing one and stays blank. The rate is renamed because `format`
 * receives it under the property's name.
 */
const rateRow = ({ netInterestRate: interestRate }: Account): Row => ({
  label: nls.interestRate,
  value: interestRate ? format(nls.interestRatePercent, { interestRate }) : "",
});

function loanRows(tracked: Tracked): SectionedRows {
  // An application without a loan summary still gets all rows, with undefined values. For the
  // tenure, `tenureText` only serves as a test: if it returns nothing, `format` isn't called,
  // which is why the tenure can be asserted there.
  const { purposeType, requestedAmount, approvedAmount, requestedTenure, loanApplicationDate } = tracked.summary.loanSummaryResponse ?? {};
  return [
    { label: nls.applicantFullName, value: namesOf(tracked) },
    { label: nls.purposeType, value: purposeType },
    { label: nls.requestedAmount, value: requestedAmount },
    { label: nls.approvedAmount, value: approvedAmount },
    { label: nls.tenure, value: tenureText(requestedTenure) && format(nls.tenureWithDays, requestedTenure!) },
    { label: nls.loanDate, value: loanApplicationDate },
  ];
}

/** Returns the delivery method, followed by the places that are known. */
const delivery = (mode: string | undefined, ...places: (string | false | null | undefined)[]) => [
  modes[mode ?? ""] ?? "",
  ...places.filter((place) => !!place),
];

/**
 * Without an address, the branch's name is dropped too, and `delivery` then shows the mode alone.
 */
const placeText = (address: ApplicantAddress | undefined, branch?: string) => address && addressText(address, branch);

/**
 * Cards and PINs go to the addresses in the card's account, but statements go to the party's
 * postal address. For statements, "BOTH" lists the mode, the postal address and the email; "POST"
 * leaves out the email, and "ONLINE" the address.
 */
function cardRows(tracked: Tracked, card: CardDetails, balances: (isMoved: boolean) => ReactElement): SectionedRows {
  const { coApplicants = [], creditCardSummaryResponse: summary = {} } = tracked.summary;
  const { balanceTransferDetails, membershipDetails, creditCardAccount: account } = summary;
  const hasAddOns = coApplicants.some(({ applicantRelationshipType }) => applicantRelationshipType === "ADDON_CARDHOLDER");
  const primary = coApplicants.find(({ applicantRelationshipType }) => applicantRelationshipType === "APPLICANT");
  const statements = account?.statementDeliveryMode;
  // The number decides, even if there is a membership name. Where this is true, the compiler also
  // knows that `membershipDetails` exists, so the rows can read it directly.
  const isLinked = !!membershipDetails?.membershipNumber;
  return [
    { label: nls.offerName, value: card.name },
    { label: nls.cardType, value: card.type },
    { label: nls.approvedLimit, value: summary.approvedAmount },
    { label: nls.applicantFullName, value: namesOf(tracked) },
    { label: nls.applicationFee, value: card.fee },
    { heading: nls.cardCustomizations },
    { label: nls.addOnCardOpted, value: yesOrNo(hasAddOns) },
    { label: nls.balanceTransferOpted, value: balances(!!balanceTransferDetails?.transferCards?.length) },
    { heading: nls.deliveryPreferences },
    { label: nls.cardDelivery, value: delivery(account?.cardDeliveryMode, placeText(account?.cardDeliveryAddress, card.cardBranch)) },
    { label: nls.pinDelivery, value: delivery(account?.pinDeliveryMode, placeText(account?.pinDeliveryAddress, card.pinBranch)) },
    {
      label: nls.statementDelivery,
      value: delivery(
        statements,
        ["POST", "BOTH"].includes(statements ?? "") && placeText(card.postalAddress),
        ["ONLINE", "BOTH"].includes(statements ?? "") && primary?.personalInfo?.email,
      ),
    },
    { heading: nls.membershipLinkage },
    { label: nls.membershipName, value: isLinked ? membershipDetails.membershipName : nls.noMembership },
    { label: nls.membershipNumber, value: isLinked && membershipDetails.membershipNumber },
  ];
}

/** Returns the details of an application, as requested and as approved by the bank. They depend on the class of the product. */
export function applicationRows(tracked: Tracked, card: CardDetails, balances: (isMoved: boolean) => ReactElement): SectionedRows {
  const { summary, productClass, noOfApplicants } = tracked;
  // The defaults keep the rows below from failing if the summary has no such account.
  const { demandDepositSummaryResponse: account = {}, termDepositSummaryResponse: deposit = {} } = summary;
  if (productClass === "LOANS") return loanRows(tracked);
  if (productClass === "CREDIT_CARD") return cardRows(tracked, card, balances);
  // The minimum balance is shown only along with an interest rate. If the rate is 0 or missing,
  // both rows are blank.
  if (productClass === "CASA")
    return [
      ...accountRows(account, noOfApplicants),
      rateRow(account),
      { label: nls.minimumBalance, value: account.netInterestRate ? account.minimumBalance : "" },
    ];
  // Reached for each class that wasn't returned above, so a new class needs its own branch before
  // this line.
  return [
    ...accountRows(deposit, noOfApplicants),
    { label: nls.depositAmount, value: deposit.approvedAmount },
    { label: nls.term, value: termOf(deposit.approvedTenure) },
    rateRow(deposit),
    { label: nls.interestPayout, value: deposit.payoutFrequency },
    { label: nls.maturityDate, value: deposit.maturityDate },
  ];
}
