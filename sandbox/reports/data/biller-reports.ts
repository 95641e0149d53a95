/*
 * Fills the reports on billers: single payments, totals for each biller and customers'
 * registrations. The three share the filter `isBiller`, and the first two also share `billsOf`.
 * The user is ignored, so the rows aren't limited to one party.
 */
import { billPayments } from "../../bills/data/bill-payments";
import { type Biller, billers } from "../../bills/data/billers";
import { billSources, billStates } from "../../bills/data/receipt";
import { registeredBillers } from "../../bills/data/registered-billers";
import { findOrRefuse } from "../../server/records";
import { type Asked, type Content, during, holds, is, worded } from "./asked";

/**
 * Takes the parameters first and returns the test for a biller. ID and account number must be
 * equal, while a part of the name is enough; a missing parameter lets any biller pass.
 */
const isBiller =
  ({ billerId, billerAccountNumber, billerName }: Asked) =>
  (biller: Biller) =>
    is(biller.id, billerId) && is(biller.accountNumber, billerAccountNumber) && holds(biller.name, billerName);

const billsOf = (asked: Asked, { id }: Biller) =>
  billPayments.filter(({ billerId, paymentDate }) => billerId === id && during(asked, paymentDate));

/**
 * Goes through the billers and not the payments, so rows are grouped by biller, and a biller
 * without payments in the period has none.
 */
export const billPayment: Content = (asked) =>
  billers.filter(isBiller(asked)).flatMap((biller) =>
    billsOf(asked, biller).map(({ paymentDate, referenceNumber, billerName, partyId, billAmount, paymentStatus, paymentType }) => ({
      paymentDate,
      referenceNumber,
      billerId: biller.id,
      billerName,
      partyId,
      billAmount,
      paymentType: billSources[paymentType],
      paymentStatus: billStates[paymentStatus],
    })),
  );

/** The payments that each biller should have received, and how many others are open or have failed. */
export const billerReconciliation: Content = (asked) =>
  billers.filter(isBiller(asked)).map((biller) => {
    const bills = billsOf(asked, biller);
    // Only completed payments count towards the amount. Those in other states are merely counted
    // below.
    const paid = bills.filter(({ paymentStatus }) => paymentStatus === "COM");
    const amount = paid.reduce((sum, { billAmount }) => sum + billAmount.amount, 0);
    // Two completed bills of 100 and 50, one pending and one failed give 2 paid, an amount of 150,
    // 1 open and 1 failed. A biller without bills still gets a row, with zeros.
    return {
      billerId: biller.id,
      billerName: biller.name,
      accountNumber: biller.accountNumber,
      paid: paid.length,
      paidAmount: { amount, currency: biller.currency },
      open: bills.filter(({ paymentStatus }) => ["SNT", "PND", "TOT"].includes(paymentStatus)).length,
      failed: bills.filter(({ paymentStatus }) => paymentStatus === "ERR").length,
    };
  });

/**
 * A registration holds only the biller's ID, so the biller is looked up both for the filter and
 * for its name.
 */
export const billerRegistration: Content = (asked) =>
  registeredBillers
    .filter(({ billerId, registeredOn }) => isBiller(asked)(findOrRefuse(billers, billerId)) && during(asked, registeredOn))
    .map(({ registeredOn, billerId, billerNickName, partyId, customerName, registrationStatus, autopay }) => ({
      registeredOn,
      billerId,
      billerName: findOrRefuse(billers, billerId).name,
      billerNickName,
      partyId,
      customerName,
      registrationStatus: worded(registrationStatus),
      autopay: autopay ? "Yes" : "No",
    }));
