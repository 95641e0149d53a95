import { rounded } from "@/base-models/money";
import type { Amount, Identifier } from "@/base-models/values";
import type { AutoPayInstructions, Bill, RegisterBillerDetails } from "@/records/biller-registrations";
import { inr } from "../../data/amounts";
import { maskedCard } from "../../data/cards";
import { day } from "../../data/dates";
import { type Party, parties } from "../../data/parties";
import { type User, users } from "../../data/users";
import { isDueOn } from "../../payments/data/schedule";
import { daily, today } from "../../server/clock";
import { digits } from "../../server/digits";
import { findOrRefuse } from "../../server/records";
import { refuse } from "../../server/refusal";
import { stored } from "../../server/state";
import { billers, categories, type SourceKind } from "./billers";

/** A customer's instructions for auto pay or a schedule. Members without a value are missing. */
export interface Instructions extends Partial<Omit<AutoPayInstructions, "debitAccount" | "limitAmount" | "paymentType">> {
  paymentType?: SourceKind;
  debitAccount?: Partial<Identifier>;
  limitAmount?: Partial<Amount>;
}

/** A biller that a customer has added, as the bank keeps it. */
export interface RegisteredBiller
  extends Omit<RegisterBillerDetails, "autopay" | "schedulePayment" | "autopayInstructions" | "relationshipDetails"> {
  id: string;
  partyId: string;
  /** The user whose limits apply to automatic payments. */
  createdBy: string;
  registeredOn: string;
  registrationStatus: "APPROVED" | "PENDING" | "REJECTED" | "SUSPENDED";
  autopay: boolean;
  schedulePayment: boolean;
  autopayInstructions: Instructions;
  relationshipDetails: { labelId: string; value: string }[];
  ebill?: Bill;
}

function bill(number: string, amount: number, dueInDays: number, currency = "INR"): Bill {
  const presented = {
    billId: `B${number}`,
    billNumber: number,
    billPeriod: "Last month",
    billDate: day(dueInDays - 20),
    dueDate: day(dueInDays),
    totalAmount: { amount, currency },
    earlyPayDate: day(dueInDays - 10),
    earlyPayDiscount: { amount: 10, currency },
    earlyPayBillAmount: { amount: amount - 10, currency },
    latePayCharges: { amount: 50, currency },
    latePayBillAmount: { amount: amount + 50, currency },
    description: "Monthly bill",
  };
  return { ...presented, totalAmount: costOn(today(), presented) };
}

/** The price of a bill on a day: lower if it's paid early, higher once it's late. `totalAmount` is today's price. */
export function costOn(day: string, { dueDate, earlyPayDate, earlyPayDiscount, earlyPayBillAmount, latePayBillAmount }: Bill): Amount {
  if (day > dueDate.slice(0, 10)) return { ...latePayBillAmount! };
  const { amount, currency } = earlyPayBillAmount!;
  return { amount: day > earlyPayDate!.slice(0, 10) ? rounded(amount + earlyPayDiscount!.amount, currency) : amount, currency };
}

function added(
  id: string,
  { id: partyId, personalDetails }: Party,
  billerId: string,
  billerNickName: string,
  more: Partial<RegisteredBiller> = {},
): RegisteredBiller {
  const biller = findOrRefuse(billers, billerId);
  const [place] = biller.areaCategoryDetails;
  return {
    id,
    partyId: partyId.value,
    createdBy: users.find(({ party }) => party.id === partyId)!.userName,
    registeredOn: day((Number(id) - 525) * 10),
    billerId,
    billerNickName,
    customerName: personalDetails.fullName,
    category: { id: place!.categoryId },
    location: { id: place!.operationalAreaId },
    billerType: biller.type,
    registrationStatus: "APPROVED",
    autopay: false,
    schedulePayment: false,
    relationshipDetails: biller.specifications
      .filter(({ required }) => required)
      .map((label) => ({ labelId: label.id, value: label.datatype === "DATE" ? "1986-04-12" : `${id}00412` })),
    ...more,
    autopayInstructions: { frequency: "ONE_TIME", limitAmount: { currency: biller.currency }, ...more.autopayInstructions },
  };
}

const household = { value: "100100004121", displayValue: "xxxxxxxx4121" };

/** Sample registrations for the different rules about lists, payments and refusals. */
export const registeredBillers = stored((): RegisteredBiller[] => {
  const { asha, ravi, tara, company } = parties;
  return [
    added("501", asha, "302", "Home electricity", { ebill: bill("4501", 2_480.5, 6) }),
    added("502", asha, "301", "Shop electricity", { ebill: bill("4502", 1_120, -3) }),
    added("503", asha, "302", "Parents electricity", {
      autopay: true,
      autopayInstructions: { paymentType: "CASA", debitAccount: household, limitAmount: inr(5_000) },
      ebill: bill("4503", 980, -1),
    }),
    added("504", asha, "303", "Water", { ebill: bill("4504", 640, 0) }),
    added("505", asha, "303", "Water at the farm"),
    added("506", asha, "304", "Life insurance", {
      schedulePayment: true,
      autopayInstructions: {
        paymentType: "DEBITCARD",
        debitAccount: maskedCard("4000100100004121"),
        limitAmount: inr(12_000),
        startDate: day(12),
        endDate: day(400),
        frequency: "QUARTERLY",
      },
    }),
    added("507", asha, "305", "My mobile"),
    added("508", asha, "301", "New flat", { registrationStatus: "PENDING" }),
    added("509", asha, "305", "Old mobile", { registrationStatus: "SUSPENDED" }),
    added("510", asha, "306", "Phone in Singapore", { registrationStatus: "REJECTED" }),
    added("511", asha, "307", "Gas", { ebill: bill("4511", 300, 9) }),
    added("512", ravi, "302", "Electricity", { ebill: bill("4512", 1_760, 4) }),
    added("513", company, "303", "Mill water", { ebill: bill("4513", 84_200.75, 8) }),
    added("514", company, "306", "Singapore office"),
    added("515", company, "304", "Group insurance"),
    added("516", ravi, "303", "Water", { ebill: bill("4516", 410, 7) }),
    added("517", ravi, "307", "Gas", { ebill: bill("4517", 655.5, 12) }),
    added("520", ravi, "301", "Workshop electricity", { ebill: bill("4520", 2_905, 14) }),
    added("521", ravi, "303", "Parents water", { ebill: bill("4521", 290, 17) }),
    added("518", tara, "302", "Electricity", { ebill: bill("4518", 1_320, 3) }),
    added("519", tara, "303", "Water", { ebill: bill("4519", 380, 8) }),
  ];
});

/** Billers present a bill each month, counted from the day on which their customer was added, unless the last one isn't paid yet. */
daily(() => {
  for (const registration of registeredBillers) {
    const { id, billerId, registeredOn, registrationStatus, ebill } = registration;
    const { type, currency } = findOrRefuse(billers, billerId);
    if (ebill || registrationStatus !== "APPROVED" || !type.startsWith("PRESENTMENT")) continue;
    if (today() === registeredOn.slice(0, 10) || !isDueOn({ startDate: registeredOn, frequency: "50" }, today())) continue;
    registration.ebill = bill(digits(8), 800 + Number(id.slice(-2)) * 10, 20, currency);
  }
});

export const registeredBy = ({ party }: User): RegisteredBiller[] => registeredBillers.filter(({ partyId }) => partyId === party.id.value);

export const registrationOf = (user: User, id: string): RegisteredBiller =>
  registeredBy(user).find((one) => one.id === id) ?? refuse("PERN_BIL_0001", "You haven't added this biller.", 404);

/** A registration as it's returned, with the name and icon of its category. */
export function toRegistration({ partyId, createdBy, registeredOn, ...registration }: RegisteredBiller) {
  const category = categories.find(({ id }) => id === registration.category.id);
  return {
    ...registration,
    category: category && { id: category.id, name: category.name, logo: category.icon && { value: category.icon } },
  };
}
