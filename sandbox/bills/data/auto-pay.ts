import type { Amount, Identifier } from "@/base-models/values";
import type { Frequency } from "@/records/payments";
import { later } from "../../data/dates";
import { isDueOn } from "../../payments/data/schedule";
import { daily, today } from "../../server/clock";
import { digits } from "../../server/digits";
import { findOrRefuse } from "../../server/records";
import { type BillPayment, billPayments, fail, pay } from "./bill-payments";
import { billers } from "./billers";
import { costOn, type RegisteredBiller, registeredBillers } from "./registered-billers";

const frequencies: Record<string, Frequency> = {
  DAILY: "20",
  WEEKLY: "30",
  FORTNIGHTLY: "40",
  MONTHLY: "50",
  BIMONTHLY: "60",
  QUARTERLY: "70",
  SEMIANNUALLY: "80",
  YEARLY: "90",
};

/**
 * The amount of the bill that auto pay can pay today. The bank tries from some days before the due date until that date. Undefined if there
 * is no such bill.
 */
function presented({ billerId, ebill }: RegisteredBiller): Amount | undefined {
  if (!ebill) return undefined;
  const due = ebill.dueDate.slice(0, 10);
  const first = later(due, { days: -(findOrRefuse(billers, billerId).paymentOptions.autoPayBufferDays ?? 0) });
  return first <= today() && today() <= due ? ebill.totalAmount : undefined;
}

/** True if a bill is above the customer's limit for auto pay, so that it isn't paid automatically. */
const isAbove = ({ ebill, autopayInstructions: { limitAmount } }: RegisteredBiller): boolean =>
  !!ebill && !!limitAmount?.amount && ebill.totalAmount.amount > limitAmount.amount;

function scheduled({ autopayInstructions: { startDate, endDate, frequency, limitAmount } }: RegisteredBiller): Amount | undefined {
  const schedule = startDate && { startDate, endDate: endDate ?? undefined, frequency: frequencies[frequency ?? ""] };
  return schedule && isDueOn(schedule, today()) ? (limitAmount as Amount) : undefined;
}

/** Makes the payments of auto pay and of customers' schedules. */
daily(() => {
  for (const registration of registeredBillers.filter(({ registrationStatus }) => registrationStatus === "APPROVED")) {
    const { id, partyId, createdBy, billerId, category, autopay, schedulePayment, autopayInstructions, relationshipDetails } = registration;
    const bill = autopay ? presented(registration) : undefined;
    const billAmount = bill ?? (schedulePayment && scheduled(registration));
    const billId = bill && registration.ebill?.billId;
    const isRefused = bill && isAbove(registration);
    if (!billAmount || (isRefused && billPayments.some((told) => told.billId === billId && told.paymentStatus === "ERR"))) continue;
    const { name, areaCategoryDetails } = findOrRefuse(billers, billerId);
    const payment: BillPayment = {
      id: digits(10),
      referenceNumber: digits(14),
      partyId,
      createdBy,
      billerId,
      billerName: name,
      category: areaCategoryDetails.find(({ categoryId }) => categoryId === category.id)?.categoryName ?? "",
      billAmount,
      billId,
      paymentDate: today(),
      paymentStatus: "PND",
      paymentType: autopayInstructions.paymentType!,
      debitAccount: autopayInstructions.debitAccount as Identifier,
      billerRegistrationId: id,
      billPaymentRelDetails: relationshipDetails,
      isAutomatic: true,
    };
    billPayments.push(isRefused ? fail(payment, "The bill is above the limit of your auto pay.") : pay(payment));
  }
});

/** Updates the amounts of bills to the next day's discounts and late charges. This has to come after the day's payments. */
daily(() => {
  const tomorrow = later(today(), { days: 1 });
  for (const { ebill } of registeredBillers) if (ebill) ebill.totalAmount = costOn(tomorrow, ebill);
});
