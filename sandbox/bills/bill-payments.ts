/*
 * Takes bill payments, stores them and returns them to their payer, singly or as a list. A request
 * is first checked against the biller, the customer's registration and the current bill, and a
 * refusal there ends it before anything is stored. It then becomes a pending record that is either
 * carried out at once or kept for a later day, and joins the shared `billPayments`, from which the
 * other requests read. For users whose requests need approval, the same task also describes the
 * waiting request to the approver.
 */
import { spanOf } from "../accounts/data/statement";
import { openKey } from "../data/parties";
import type { User } from "../data/users";
import { containing } from "../server/approval";
import { dayAsked, now, today } from "../server/clock";
import { digits } from "../server/digits";
import { receipt } from "../server/paper";
import { findOrRefuse, where } from "../server/records";
import { newReference } from "../server/reference";
import { refuse } from "../server/refusal";
import { get, locked, post, task } from "../server/resource";
import { listOf, oneOf } from "../server/shape";
import "./data/auto-pay";
import {
  type BillPayment,
  billPayments,
  billPaymentsOf,
  carryOut,
  checkMeans,
  checkPlanned,
  customerAt,
  isFor,
} from "./data/bill-payments";
import { billers, categories } from "./data/billers";
import { receiptOf } from "./data/receipt";
import { costOn, registeredBy, registrationOf } from "./data/registered-billers";

/**
 * Flags arrive as text, so they have to be compared with "true"; the text "false" would count as
 * true in a plain condition.
 */
const flagText = oneOf("true", "false");

const takes = {
  debitAccount: "id",
  "customerName?": "text",
  "billerRegistrationId?": "text",
  billAmount: "amount",
  paymentDate: "date",
  "planId?": "text",
  billerId: "text",
  "location?": "text",
  "billerName?": "text",
  "billId?": "text",
  "partyId?": "text",
  "cardExpiryDate?": "date",
  paymentStatus: oneOf("COM"),
  billPaymentRelDetails: listOf({ labelId: "text", "value?": "text" }),
  paymentType: oneOf("CASA", "CREDITCARD", "DEBITCARD"),
  payLater: flagText,
  recurring: flagText,
  billerType: oneOf("PAYMENT", "PRESENTMENT", "PRESENTMENT_PAYMENT", "RECHARGE", "QUICK_RECHARGE"),
  "locationId?": "text",
  "categoryId?": "text",
  "category?": "text",
  "id?": "text",
  "paymentHostStatus?": "text",
  "billerRegistration?": { "billerNickName?": "text", "autopayInstructions?": { "frequency?": "text", "endDate?": "date" } },
} as const;

type Sent = Pick<
  BillPayment,
  "billerId" | "billerRegistrationId" | "billId" | "billAmount" | "paymentDate" | "paymentType" | "debitAccount" | "billPaymentRelDetails"
> & {
  billerType: string;
  payLater: string;
  categoryId?: string;
};

/** Refuses a payment that the biller doesn't accept, or that doesn't match the customer's registration or bill. Returns the biller. */
function check(user: User, sent: Sent) {
  // The code after each refusal relies on `refuse` not returning. The order decides which message
  // the customer gets: first the biller, then the registration, then the bill.
  const { billerId, billerRegistrationId, billAmount, paymentType, billerType, billId, billPaymentRelDetails } = sent;
  const biller = findOrRefuse(billers, billerId);
  const { partPayment, excessPayment, latePayment, quickBillPayment, quickRecharge } = biller.paymentOptions;
  if (biller.status !== "ACTIVE") refuse("PERN_BIL_0011", "This biller is not active.");
  if (user.segment === "CORP" && paymentType !== "CASA") refuse("PERN_BIL_0012", "Companies can pay from accounts only.");
  if (!biller.paymentMethodsList.some((method) => method.paymentType === paymentType))
    refuse("PERN_BIL_0005", "The biller doesn't accept this payment method.");
  // Written as a negation so that NaN is refused as well as zero and negative amounts.
  if (!(billAmount.amount > 0)) refuse("PERN_BIL_0013", "Amount should be greater than 0");
  if (!billerRegistrationId) {
    // QUICK_RECHARGE needs the biller's `quickRecharge`; other types without a registration need
    // `quickBillPayment`.
    if (!(billerType === "QUICK_RECHARGE" ? quickRecharge : quickBillPayment))
      refuse("PERN_BIL_0014", "This biller is only paid by customers who have added it.");
    // A payment by number may still concern a bill of the user's own registrations, so what is
    // already scheduled for that bill counts here too.
    for (const own of registeredBy(user)) if (own.ebill && isFor(sent, own)) checkPlanned(own, billAmount);
    return biller;
  }
  const registration = registrationOf(user, billerRegistrationId);
  const { registrationStatus, ebill, billerId: registered, relationshipDetails } = registration;
  if (registered !== billerId) refuse("PERN_BIL_0015", "This isn't the biller you added.");
  if (registrationStatus !== "APPROVED") refuse("PERN_BIL_0016", "This biller is not approved yet.");
  // Compares the customer numbers rather than the whole lists, so other details may differ. A
  // request that waited for approval while the number changed ends here.
  if (customerAt(billerId, billPaymentRelDetails) !== customerAt(billerId, relationshipDetails))
    refuse("PERN_BIL_0022", "Your number with this biller has changed since this request. Please make a new request.");
  // Also applies when the registration has no bill at all. A payment that names no `billId`
  // passes.
  if (billId && ebill?.billId !== billId) refuse("PERN_BIL_0020", "This bill is already paid.");
  if (!ebill) return biller;
  // What a bill costs can depend on the day, so a later payment is measured on both the day asked
  // and the chosen day. With costs of 100 and 110, the upper bound below is 110 and the lower
  // bound is 100.
  const days = [dayAsked(), ...(sent.payLater === "true" ? [sent.paymentDate.slice(0, 10)] : [])];
  const costs = days.map((day) => costOn(day, ebill).amount);
  checkPlanned(registration, billAmount, { ...ebill.totalAmount, amount: Math.max(...costs) });
  // Compares days without their time, so a payment on the due day isn't late.
  if (ebill.dueDate.slice(0, 10) < dayAsked() && !latePayment)
    refuse("PERN_BIL_0017", "Last Date of Bill Payment has Passed. Late Payment not allowed by Biller!");
  // With part payment alone the bill is the upper bound, with excess payment alone it is the lower
  // one. If the biller allows both, neither bound applies.
  if (partPayment && !excessPayment && billAmount.amount > Math.max(...costs))
    refuse("PERN_BIL_0018", "Modified  amount can not exceed the original bill amount");
  if (excessPayment && !partPayment && billAmount.amount < Math.min(...costs))
    refuse("PERN_BIL_0019", "Modified amount can not be less than the original bill amount");
  return biller;
}

/** A payment as it's returned to its payer. */
const told = ({ partyId, createdBy, ...payment }: BillPayment) => payment;

/**
 * The start belongs to the period and the end doesn't. A code without a span matches nothing,
 * except "SPD", which matches every payment and leaves the choice to the date filters.
 */
function inPeriod({ paymentDate }: BillPayment, code: string): boolean {
  const [from, to] = spanOf(code) ?? [];
  return from ? paymentDate >= from && paymentDate < to! : code === "SPD"; // the user chooses the dates
}

export default [
  task(
    "PC_F_BLPMT",
    "Bill Payment",
    post("ebillPayments", takes, ({ user, body }) => {
      const biller = check(user, body);
      // A payment "for later" that is dated today or earlier is made at once.
      const isPlanned = body.payLater === "true" && body.paymentDate.slice(0, 10) > today();
      // The body is spread first so that the server's values win: the "COM" that was sent becomes
      // "PND" until the payment is carried out. An unknown or absent category id falls back to the
      // biller's first category.
      const payment: BillPayment = {
        ...body,
        id: digits(10),
        referenceNumber: newReference(14),
        partyId: user.party.id.value,
        createdBy: user.userName,
        billerName: biller.name,
        category: categories.find(({ id }) => id === body.categoryId)?.name ?? biller.areaCategoryDetails[0]!.categoryName,
        paymentStatus: "PND",
        paymentDate: isPlanned ? body.paymentDate : now().toISOString(),
      };
      // A planned payment has its means checked but moves no money yet. Both calls come before the
      // record is stored, so a payment they refuse never appears in the history.
      if (isPlanned) checkMeans(payment, body.paymentDate);
      else carryOut(payment);
      billPayments.push(payment);
      const { referenceNumber } = payment;
      // The customer finds the payment in the history by this number.
      const answer = {
        status: { result: "SUCCESSFUL", referenceNumber },
        referenceNumber,
        externalReferenceId: referenceNumber,
        billPayment: payment,
      };
      // The function reads the list and the status when it is called, not now. It gives an entry
      // while the payment is pending, and none once it was made or removed.
      return containing(answer, () => (billPayments.includes(payment) && payment.paymentStatus === "PND" ? [{}] : []));
    }),
    {
      discriminator: "ELECTRONIC_BILL_PAYMENTS",
      // For bill B4501 this is "v1/ebillPayments?billId=B4501"; without a `billId` it is falsy.
      single: ({ body }) => body.billId && `v1/ebillPayments?billId=${body.billId}`,
      // Worked out from the request body alone, so it needs no stored payment. A value date is
      // given just for payments that were asked for a later day.
      lists: ({ body }) => {
        const customer = customerAt(body.billerId, body.billPaymentRelDetails);
        return {
          amount: body.billAmount,
          accountId: body.debitAccount,
          creditAccountId: openKey(customer),
          creditAccountName: findOrRefuse(billers, body.billerId).name,
          valueDate: body.payLater === "true" ? body.paymentDate : undefined,
        };
      },
    },
  ),
  /** With `media`, it returns the payment's receipt. */
  get("ebillPayments/{referenceNumber}", ({ user, referenceNumber, query }) => {
    // The search covers this user's payments, so the reference number of somebody else's payment
    // is refused like an unknown one.
    const payment = findOrRefuse(billPaymentsOf(user), referenceNumber, "referenceNumber");
    return query.has("media") ? receipt("PC_F_BLPMT", receiptOf(payment)) : told(payment);
  }),
  locked(
    get("ebillPayments", ({ user, query }) => ({
      billPaymentDTOs: where(billPaymentsOf(user), query, {
        searchBy: inPeriod,
        // The dates count for "SPD" alone; with other codes both filters let everything through.
        // Cutting to ten characters leaves the day, so payments made at any hour of the first or
        // last day are included.
        fromDate: ({ paymentDate }, from) => query.get("searchBy") !== "SPD" || paymentDate.slice(0, 10) >= from.slice(0, 10),
        toDate: ({ paymentDate }, to) => query.get("searchBy") !== "SPD" || paymentDate.slice(0, 10) <= to.slice(0, 10),
      }).map(told),
    })),
    "userName",
  ),
];
