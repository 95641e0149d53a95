/*
 * Turns a payment or a scheduled instruction into the label and value rows of its review and
 * confirmation. The caller passes the way of paying and the order, and can add the known purposes,
 * its own wording for frequencies and labels that replace the default ones. The main function
 * builds the list in a fixed order and delegates the date part, which in turn delegates the end of
 * a repetition. Nothing is stored or changed here, so the same order gives the same rows whenever
 * it's called with the same arguments.
 */
import { joinTexts } from "@/base-models/formatters";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import type { Row } from "@/framework/elements/api/display/rows";
import { addressLines, countryName } from "@/framework/elements/api/places/postal-address";
import { payeeByMobile } from "@/records/payees";
import type { PaymentPurpose } from "@/records/payment-purposes";
import type { Frequency, Instruction, Payment, Schedule } from "@/records/payments";
import { inWords } from "@/resources/in-words/in-words";
import { nls as common } from "@/resources/nls/payments-common";
import { costRateText } from "../cost";
import type { Way } from "../payments";
import { nls } from "./review-payment.texts";
import { nls as transferTexts } from "./texts";

const { paymentDetails: words, demandDraft } = nls;

/** The labels of the rows, which a screen can replace. `date` is the label of the payment date. */
export type Words = typeof words & { date?: string };

/** Returns the row for the end of a repeated payment: its last day or, if there is none, the number of payments. */
export function endRow({ endDate, instances }: Schedule, label: string): Row {
  // An end date wins over a number of payments. If there is neither, the row still exists, with an
  // undefined value.
  if (endDate || !instances) return { label, value: endDate };
  // The label decides the form. With the default label the count and its unit share one value. A
  // screen that passes its own label gets the bare number under a separate label instead, so
  // changing the default text on only one side changes the row.
  return label === words.stop
    ? { label, value: `${instances} ${words["instances-2"]}` }
    : { label: transferTexts.instances, value: instances };
}

/** Returns the rows with the payment date or, for a repeated payment, with its frequency, start and end. */
function whenOf(way: Way, order: Payment | Instruction, often: (frequency: Frequency) => string, labels: Words): SectionedRows {
  const { date = nls[way].date } = labels;
  // Only an instruction has a start date, so this check tells the two types apart. A payment ends
  // here with its value date.
  if (!("startDate" in order)) return [{ label: date, value: order.valueDate }];
  const { frequency, startDate, executions } = order;
  if (!frequency) return [{ label: date, value: executions?.[0]?.valueDate ?? startDate }]; // approval may have delayed it
  return [{ label: labels.frequency, value: often(frequency) }, { label: labels.start, value: startDate }, endRow(order, labels.stop)];
}

/** Returns the rows that describe a payment or an instruction in its review and confirmation. */
export function paymentRows(
  way: Way,
  order: Payment | Instruction,
  purposes: readonly PaymentPurpose[] = [],
  often = (frequency: Frequency): string => common.frequency[frequency],
  own?: Partial<Words>,
): SectionedRows {
  const labels: Words = { ...words, ...own };
  const { payeeNickName, payeeAccountName, creditAccountId, bankDetails, otherDetails = {}, amount, exchangeRate } = order;
  const { mobileNo, mmid, transferMode, transferValue, payAtCity, payAtCountry, paymentDetails, delivery } = otherDetails;
  const isDraft = way.endsWith("Draft");
  // The nickname comes first. Without one, this is the account name, and the row for the account
  // name below then gets the value false, so the same name isn't given twice.
  const name = payeeNickName ?? payeeAccountName;
  // Rows that don't apply are still listed, with a value such as undefined or false. For example,
  // the amount in words is false unless the way is "self", and the account number is false for
  // payees who are paid by mobile number.
  return [
    { label: isDraft ? demandDraft.favouring : labels.transferTo, value: way === "self" ? creditAccountId : name, main: true },
    { label: labels.accountType, value: nls[way].type },
    { label: labels.accountNumber, value: way !== "self" && creditAccountId?.value !== payeeByMobile && creditAccountId },
    { label: labels.accountName, value: payeeAccountName !== name && payeeAccountName },
    { label: labels.accountBranch, value: bankDetails && joinTexts([bankDetails.name, bankDetails.code]) },
    { label: labels.recipientMobile, value: mobileNo },
    { label: labels.mmid, value: mmid },
    { label: labels.payVia, value: transferMode && nls.transferMode[transferMode] },
    { label: transferMode ? nls.transferMode[transferMode] : "", value: transferValue },
    { label: demandDraft.payableAt, value: joinTexts([payAtCity, payAtCountry && countryName(payAtCountry)]) },
    { label: labels.amount, value: amount, main: true },
    { label: labels.amountInWords, value: way === "self" && inWords(amount) },
    {
      label: labels.exchangeRate,
      value: exchangeRate && [
        costRateText(exchangeRate, amount, order.debitAmount),
        "startDate" in order && !order.executions?.length && !order.dealNumber && transferTexts.rateOfDay,
      ],
    },
    { label: labels.dealNumber, value: order.dealNumber },
    { label: labels.charges, value: [transferTexts[order.charges as "SHA"], order.chargesAmount] },
    { label: labels.total, value: order.debitAmount },
    { label: labels.network, value: order.network },
    ...whenOf(way, order, often, labels),
    { label: labels.transferFrom, value: order.debitAccountId },
    {
      label: labels.purpose,
      value: order.otherPurposeText || (purposes.find(({ code }) => code === order.purpose)?.description ?? order.purpose),
    },
    { label: labels.paymentDetails, value: paymentDetails },
    { label: demandDraft.deliveryMode, value: delivery && demandDraft.modes[delivery.mode as "BRN"] },
    { label: demandDraft.address, value: delivery?.address && addressLines(delivery.address) },
    { label: labels.note, value: order.remarks },
  ];
}
