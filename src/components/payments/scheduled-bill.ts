import { addDays, addMonths, dayOf, getDate } from "@/base-models/dates";
import type { Amount } from "@/base-models/values";
import { isScheduled } from "@/components/bill-payments/status";
import type { AutoPayInstructions, BillerRegistration, BillFrequency } from "@/records/biller-registrations";
import type { Instruction } from "@/records/payments";

/** The next payment of a biller's schedule, listed beside the instructions. */
export interface ScheduledBill extends Pick<Instruction, "transactionType" | "payeeNickName" | "nextDate"> {
  /** Missing if it pays only once. */
  frequency?: BillFrequency;
  amount?: Amount;
  registration: BillerRegistration;
}

const inDays = { DAILY: 1, WEEKLY: 7, FORTNIGHTLY: 14 } as const;
const inMonths = { MONTHLY: 1, BIMONTHLY: 2, QUARTERLY: 3, SEMIANNUALLY: 6, YEARLY: 12 } as const;

/** The day of the payment with this number, counted from 0. A schedule that starts on the 31st pays on the last day of shorter months. */
function dayOfPayment(start: string, frequency: Exclude<BillFrequency, "ONE_TIME">, number: number): string {
  return frequency in inDays
    ? addDays(start, inDays[frequency as "DAILY"] * number)
    : addMonths(start, inMonths[frequency as "MONTHLY"] * number);
}

/** The next day on which a schedule pays, today included. Undefined once it has ended. */
function nextPayment({ startDate, endDate, frequency }: Partial<AutoPayInstructions>): string | undefined {
  if (!startDate) return undefined;
  const today = getDate("ISO_DATE");
  let day = dayOf(startDate);
  if (frequency && frequency !== "ONE_TIME") for (let number = 1; day < today; number++) day = dayOfPayment(startDate, frequency, number);
  return day < today || (endDate && day > dayOf(endDate)) ? undefined : day;
}

/** Returns the next payment of a biller's schedule. Undefined if it has none in force. */
export function scheduledBill(registration: BillerRegistration): ScheduledBill | undefined {
  const { registrationStatus, autopayInstructions, billerNickName } = registration;
  const nextDate =
    isScheduled(registration) && registrationStatus === "APPROVED" && autopayInstructions && nextPayment(autopayInstructions);
  if (!nextDate) return undefined;
  const { frequency, limitAmount } = autopayInstructions;
  return {
    transactionType: "BILLPAYMENT",
    payeeNickName: billerNickName,
    frequency: frequency && frequency !== "ONE_TIME" ? frequency : undefined,
    amount: limitAmount?.amount ? (limitAmount as Amount) : undefined,
    nextDate,
    registration,
  };
}
