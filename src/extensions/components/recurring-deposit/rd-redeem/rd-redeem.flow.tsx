/*
 * Extends the shared redemption of recurring deposits with more details and a question before an
 * early closure. The shared rules are spread first, so the members after them replace theirs,
 * while `namesOf` and `rowsOf` still call the shared versions and add to them. What `namesOf`
 * collects for the review is used again for the confirmation, which differs by the `isClosed`
 * flag.
 */
import { dayOf, daysBetween, getDate } from "@/base-models/dates";
import { rateText } from "@/base-models/formatters";
import { askUser } from "@/base-models/questions";
import redemption from "@/components/recurring-deposit/rd-redeem/rd-redeem.flow";
import { nls } from "@/components/recurring-deposit/rd-redeem/texts";
import { nls as depositTexts } from "@/components/term-deposits/td-details/texts";
import { optionsOf } from "@/framework/elements/api/display/options";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { flow } from "@/framework/elements/api/forms/flow";
import {
  type DepositDetails,
  type DepositRedemption,
  depositBalanceOf,
  fetchClosingFigures,
  fetchClosingTerms,
  fetchRecurringDeposit,
  type RedeemedDeposit,
} from "@/records/deposits";
import { nls as generic } from "@/resources/nls/generic";

const texts = nls.redemptionDetails;

/** Returns how many days the deposit has run, at most until it matured. Undefined if the opening date isn't known. */
const daysOf = ({ openingDate, maturityDate }: DepositDetails): number | undefined => {
  if (!openingDate) return undefined;
  // ISO dates sort chronologically as text, so the first one is the earlier of today and the
  // maturity date. For a deposit opened on 2024-03-01 and maturing on 2025-03-01, the end on
  // 2024-03-10 is that same day, which gives 9 days. After maturity the number stays the same.
  const end = [getDate("ISO_DATE"), dayOf(maturityDate!)].sort()[0]!;
  return daysBetween(openingDate, end);
};

/**
 * Calls the shared `reviewData` as well, because the shared rows at the end of `rowsOf` need its
 * `priced`. All four calls run at once, and a failure of one fails the review.
 */
async function namesOf(request: DepositRedemption) {
  const { value } = request.accountId;
  const [{ priced }, { termDepositDetails: details }, figures, closure] = await Promise.all([
    redemption.rules.reviewData!(request),
    fetchRecurringDeposit(value),
    fetchClosingFigures(value),
    fetchClosingTerms(value),
  ]);
  // The rate comes from the closing terms and is added to the closing figures, so that `rowsOf`
  // finds both in one place.
  return { priced, details, figures: { ...figures, rate: closure.interestRate } };
}

type Known = Awaited<ReturnType<typeof namesOf>>;

/** Returns the rows about the deposit. For a closed one, they contain no balance and no maturity. */
const rowsOf = (request: DepositRedemption, { priced, details, figures }: Known, isClosed = false): SectionedRows => [
  { heading: texts.depositDetails },
  { label: texts.depositType, value: details?.productDTO.name },
  { label: texts.currentBalance, value: !isClosed && details && depositBalanceOf(details) },
  { label: texts.installmentAmount, value: details?.installmentDetails?.installmentAmount },
  { label: texts.interestRate, value: details && rateText(details.interestRate) },
  { label: texts.maturityAmount, value: !isClosed && details?.maturityAmount },
  { label: texts.depositDate, value: details?.openingDate },
  { label: texts.maturityDate, value: !isClosed && details?.maturityDate },
  { label: texts.status, value: isClosed ? "CLOSED" : details?.status, options: optionsOf(depositTexts.termDepositDetails.cardStatus) },
  { heading: texts.recurringDepositExtraDetails },
  { label: texts.noOfInstallments, value: details?.installmentDetails?.noOfPaidInstallments?.toString() },
  { label: texts.originalDepRate, value: figures && rateText(figures.rate) },
  { label: texts.actualPeriod, value: details && daysOf(details) },
  { label: texts.penaltyInterest, value: figures && { amount: figures.interestPenalty, currency: details.currencyCode } },
  { label: texts.netInterest, value: figures && { amount: figures.netInterest, currency: details.currencyCode } },
  ...redemption.rules.rows(request, { priced }),
];

/** Redeems a recurring deposit. The review shows its details, and the user is asked before a deposit is closed early. */
export default flow({
  ...redemption.rules,
  // Only an active deposit leads to the question. With any other status the first condition is
  // already true, and the redemption continues without asking.
  consent: async ({ deposit }) =>
    deposit!.status !== "ACTIVE" || askUser(nls.header.redemption, nls.popup, { final: true, yes: generic.common.ok }),
  reviewData: namesOf,
  // Passes on two arguments only, so that `isClosed` keeps its default of false during the review.
  rows: (request, about: Known) => rowsOf(request, about),
  // Nothing is read again here: the rows show the values from before the redemption, without those
  // that no longer apply to a closed deposit. The reference number is undefined if the response
  // has no redemption detail.
  confirmation: ({ redemptionDetail }: RedeemedDeposit, request, about) => ({
    hostReferenceNumber: redemptionDetail?.[0]?.redeemReferenceNo,
    confirmScreenDetails: rowsOf(request, about, true),
  }),
});
