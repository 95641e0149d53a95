import { dayOf, getDate } from "@/base-models/dates";
import type { Amount } from "@/base-models/values";
import { billStatus, isScheduled } from "@/components/bill-payments/status";
import type { AutoPayInstructions, BillerRegistration, BillFrequency } from "@/records/biller-registrations";
import type { Instruction } from "@/records/payments";
import { billIntervals } from "./intervals";

/** The next automatic payment to a biller, listed beside the instructions. */
export interface ScheduledBill extends Pick<Instruction, "transactionType" | "payeeNickName" | "nextDate"> {
  /** Missing if it pays only once. */
  frequency?: BillFrequency;
  amount?: Amount;
  registration: BillerRegistration;
}

/** The next day on which a schedule pays, today included. Undefined once it has ended. */
function nextPayment({ startDate, endDate, frequency }: Partial<AutoPayInstructions>): string | undefined {
  if (!startDate) return undefined;
  const today = getDate("ISO_DATE");
  const [add, count = 0] = (frequency && billIntervals[frequency]) || [];
  let day = dayOf(startDate);
  // Counts from the first day, as a schedule that starts on the 31st pays on the last day of shorter months.
  for (let number = 1; add && day < today; number++) day = add(startDate, count * number);
  return day < today || (endDate && day > dayOf(endDate)) ? undefined : day;
}

/** Returns the next payment of a biller's schedule, or that of its bill if auto pay will pay it. Undefined if there is none. */
export function scheduledBill(registration: BillerRegistration): ScheduledBill | undefined {
  const { registrationStatus, autopayInstructions, billerNickName, ebill } = registration;
  const payment = { transactionType: "BILLPAYMENT", payeeNickName: billerNickName, registration } as const;
  // If the customer has planned a payment of the bill, that one is listed.
  if (ebill && !ebill.payOn && billStatus(registration) === "AUTOPAY")
    return { ...payment, amount: ebill.totalAmount, nextDate: dayOf(ebill.dueDate) };
  const nextDate =
    isScheduled(registration) && registrationStatus === "APPROVED" && autopayInstructions && nextPayment(autopayInstructions);
  if (!nextDate) return undefined;
  const { frequency, limitAmount } = autopayInstructions;
  return {
    ...payment,
    frequency: frequency && frequency !== "ONE_TIME" ? frequency : undefined,
    amount: limitAmount?.amount ? (limitAmount as Amount) : undefined,
    nextDate,
  };
}
