/*
 * Turns what is known of a deposit into rows under headings, for its page to display. `termRows`
 * puts the sections in order and takes the holders from `holdingRows` and the payouts from
 * `knownPayoutRows`. Details of the closing come first if there are any, and a closed deposit has
 * no section about its maturity. Values that are missing or don't apply are passed on as null,
 * undefined or false, with their labels still in the list.
 */
import { format, rateText } from "@/base-models/formatters";
import { sumOf } from "@/base-models/money";
import type { Amount, Tenure } from "@/base-models/values";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { bankingOf } from "@/records/accounts";
import { type DepositDetails, depositBalanceOf, depositHoldersOf, extendedField, type KnownDeposit } from "@/records/deposits";
import { earningsOf, maturityInstructions } from "../maturity";
import { knownPayoutRows } from "../payouts";
import { nls as payoutTexts } from "../td-payout.texts";
import { nls } from "./texts";

const texts = nls.termDepositDetails;
/**
 * Typed by plain strings, so that any `rollOverType` the bank sends can be looked up. For a code
 * without a message, `termRows` uses an empty text.
 */
const messages: Record<string, string> = texts.instructionMessages;
/**
 * The start of the names under which the bank sends the nominee's details, completed in
 * `holdingRows` with `.nomineename` and `.nomineeregno`. These are keys in the bank's answer, so
 * they have to be kept letter for letter.
 */
const entity = "com.welk.pern.cz.bnk.domain.td.entity.TermDepositAccount";

/**
 * Parts that are left out count as 0, so a tenure of 1 year and 6 months is written with 0 days.
 */
const termText = ({ years, months, days }: Tenure) => format(texts.termText, { years: years ?? 0, months: months ?? 0, days: days ?? 0 });

/** Returns the rows about a deposit's holders, its nominee and its status. */
export function holdingRows(deposit: DepositDetails): SectionedRows {
  // Other holders are listed only for "JOINT", and are numbered from 1 as `at` starts at 0. A
  // missing `nomineeRegistered` counts as false, which picks the text for no nominee and leaves
  // the nominee's name and number without a value. A status without a text of its own is shown as
  // the bank sends it.
  const { partyId, holdingPattern, parties, nomineeRegistered, status } = deposit;
  return [
    { label: texts.customerId, value: partyId },
    { label: texts.holdingPattern.label, value: holdingPattern && texts.holdingPattern[holdingPattern] },
    ...(holdingPattern === "JOINT" ? depositHoldersOf(parties).others : []).map(({ partyName }, at) => ({
      label: format(texts.jointHolder, { count: at + 1 }),
      value: partyName,
    })),
    { label: texts.nomination, value: texts.nomineeStatus[`${!!nomineeRegistered}`] },
    { label: texts.nomineeName, value: nomineeRegistered && extendedField(deposit, `${entity}.nomineename`) },
    { label: texts.nomineeNumber, value: nomineeRegistered && extendedField(deposit, `${entity}.nomineeregno`) },
    { label: texts.status, value: texts.cardStatus[status as keyof typeof texts.cardStatus] ?? status },
  ];
}

/** Returns the earnings of a closed deposit before charges. The principal and the earnings, less the charges, are what was credited. */
const earnedBy = ({ redemptionAmount: { amount, currency }, charges, netCreditAmt }: NonNullable<KnownDeposit["closure"]>): Amount => ({
  amount: sumOf([netCreditAmt.amount, charges.amount, -amount], currency),
  currency,
});

/** Returns the rows with all details of a term deposit. For an Islamic deposit, they speak of profit instead of interest. */
export function termRows({ termDepositDetails: deposit, payouts, closure, branch }: KnownDeposit): SectionedRows {
  // Picks the wording for the rate and for the earnings, so both speak of either interest or
  // profit.
  const kind = bankingOf(deposit);
  // Controls the balance, the accrued earnings and the maturity section, while the closing section
  // depends on `closure` being there. For a closing with a principal of 1,000, charges of 20 and
  // 1,080 credited, `earnedBy` gives 1,080 + 20 - 1,000 = 100. A hold of 0 is treated like no
  // hold.
  const isClosed = deposit.status === "CLOSED";
  return [
    ...(closure
      ? [
          { heading: texts.closingDetails },
          { label: texts.closedDate, value: closure.date },
          { label: texts.closedPrincipal, value: closure.redemptionAmount },
          { label: texts.accrued[kind], value: earnedBy(closure) },
          { label: texts.charges, value: closure.charges },
          { label: texts.netCredit, value: closure.netCreditAmt },
        ]
      : []),
    { heading: texts.accountDetails },
    { label: texts.product, value: deposit.productDTO.name },
    { label: texts.branch, value: branch?.branchName },
    { label: texts.currency, value: deposit.currencyCode },
    { label: texts.certificate, value: deposit.certificateNumber },
    { heading: texts.holdingDetails },
    ...holdingRows(deposit),
    { heading: texts.depositDetails },
    { label: texts.originalPrincipal, value: deposit.principalAmount },
    { label: texts.currentBalance, value: isClosed ? null : depositBalanceOf(deposit) },
    { label: texts.lien, value: deposit.holdAmount?.amount ? deposit.holdAmount : null },
    { label: texts.depositDate, value: deposit.openingDate },
    { label: texts.valueDate, value: deposit.valueDate },
    { label: texts.term, value: deposit.tenure && termText(deposit.tenure) },
    { heading: texts.interestDetails },
    { label: texts.rate[kind], value: rateText(deposit.interestRate) },
    { label: texts.accrued[kind], value: isClosed ? null : deposit.accruedInterest },
    { label: texts.lastAccrual, value: deposit.lastInterestAccrualDate },
    ...(isClosed
      ? []
      : [
          { heading: texts.maturityDetails },
          { label: texts.maturityDate, value: deposit.maturityDate },
          { label: texts.maturityAmount, value: deposit.maturityAmount },
          { label: texts.maturityInstruction, value: deposit.rollOverType, options: maturityInstructions(deposit.module) },
          {
            label: texts.redemptionInstructions,
            value: format(messages[deposit.rollOverType] ?? "", { interestType: earningsOf(deposit.module).toLowerCase() }),
          },
          { label: texts.rollOverAmount, value: deposit.rollOverAmount },
          ...knownPayoutRows(payouts, payoutTexts.payoutInstructions.creditAccount, deposit.module),
        ]),
  ];
}
