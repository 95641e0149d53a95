/*
 * Turns a payment instruction into the label and value rows of a review. Bills get a short list of
 * their own here, while other instructions go to `paymentRows`, which the money transfers use too.
 */
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import type { PaymentPurpose } from "@/records/payment-purposes";
import type { Frequency, Instruction } from "@/records/payments";
import { isBill, kindOf, payeeOf } from "./instruction";
import { wayOf } from "./payments";
import { paymentRows, type Words } from "./payments-money-transfer/payment-rows";
import { nls as review } from "./payments-money-transfer/review-payment.texts";
import { nls as upcoming } from "./upcoming.texts";

/** Returns the review rows of an instruction. */
export function instructionRows(
  instruction: Instruction,
  purposes: readonly PaymentPurpose[],
  often?: (frequency: Frequency) => string,
  own?: Partial<Words>,
): SectionedRows {
  // A transaction type for which `wayOf` finds no way is shown as a "self" transfer.
  if (!isBill(instruction)) return paymentRows(wayOf(instruction.transactionType) ?? "self", instruction, purposes, often, own);
  // In the labels below, the later spreads win: a word in `own` replaces the one from the review
  // texts.
  const { amount, debitAccountId, startDate } = instruction;
  const labels: Words = { date: review.internal.date, ...review.paymentDetails, ...own };
  return [
    { label: labels.transferTo, value: payeeOf(instruction), main: true },
    { label: upcoming.upcomingTnPDetails.labels.type, value: kindOf(instruction) },
    { label: labels.amount, value: amount, main: true },
    { label: labels.date!, value: startDate },
    { label: labels.transferFrom, value: debitAccountId },
  ];
}
