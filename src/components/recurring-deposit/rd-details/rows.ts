/*
 * Turns what is known about a recurring deposit into labelled rows under headings, in the order in
 * which they are displayed. Values come from the deposit itself, from its additional fields
 * through extendedField, and from the closure if there is one. Holding, payout and maturity
 * instruction rows are shared with term deposits.
 */
import { rateText } from "@/base-models/formatters";
import { maturityInstructions } from "@/components/term-deposits/maturity";
import { knownPayoutRows } from "@/components/term-deposits/payouts";
import { holdingRows } from "@/components/term-deposits/td-details/rows";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { extendedField, type KnownDeposit } from "@/records/deposits";
import { formatTenure } from "../tenure";
import { nls } from "./texts";

const texts = nls.rdDepositDetails;

/** Returns the rows with all details of a recurring deposit. */
export function recurringRows(known: KnownDeposit): SectionedRows {
  const { termDepositDetails: deposit, payouts, closure } = known;
  const { installmentDetails, charges } = deposit;
  // Decides between the labels for maturity and those for closing, and leaves out the redeemable
  // amount of a closed deposit.
  const closed = deposit.status === "CLOSED";
  // Additional fields hold amounts as text without a currency, so the deposit's currency is added:
  // "1500" becomes 1500 in that currency. A missing amount gives null instead of NaN. The text "0"
  // still counts as an amount, unlike a numeric 0 in the available balance or the charges, which
  // gives null.
  const money = (amount: string | undefined) => (amount ? { amount: Number(amount), currency: deposit.currencyCode } : null);
  // Date and amount of the closure take precedence over those planned for maturity, which remain
  // the fallback if the closure lacks them. The next instalment date is given for active deposits
  // alone.
  return [
    { heading: texts.accountDetails },
    ...holdingRows(deposit),
    { label: texts.branch, value: known.branch?.branchName },
    { label: texts.availableBalance, value: deposit.availableBalance?.amount ? deposit.availableBalance : null },
    { heading: texts.depositDetails },
    { label: texts.product, value: deposit.productDTO.name },
    { label: texts.depositStartDate, value: deposit.openingDate },
    { label: texts.depositTerm, value: deposit.tenure && formatTenure(deposit.tenure) },
    { label: texts.rateOfInterest, value: rateText(deposit.interestRate) },
    { label: texts.installmentAmount, value: installmentDetails?.installmentAmount },
    { label: texts.totalInstallments, value: installmentDetails?.noOfPaidInstallments?.toString() },
    { label: texts.nextInstallmentDate, value: deposit.status === "ACTIVE" && installmentDetails?.nextInstallmentDate },
    { label: texts.penalty, value: charges?.amount ? charges : null },
    { label: texts.redeemamt, value: !closed && money(extendedField(known, "redeemamt")) },
    { label: texts.total_installments, value: extendedField(known, "total_no_installments") },
    { label: texts.amt_paid, value: money(extendedField(known, "amt_paid")) },
    { label: texts.installemnt_count, value: extendedField(known, "installemnt_count") },
    { heading: texts.maturityDetails },
    { label: closed ? texts.closingDate : texts.maturityDate, value: closure?.date ?? deposit.maturityDate },
    { label: closed ? texts.closeMaturityAmount : texts.maturityAmount, value: closure?.netCreditAmt ?? deposit.maturityAmount },
    { label: texts.maturityInstruction, value: deposit.rollOverType, options: maturityInstructions() },
    ...knownPayoutRows(payouts, texts.creditAccountNum),
  ];
}
