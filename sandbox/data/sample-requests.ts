/*
 * Describes requests as the calls that users' pages would make, so that they go through the same
 * handling as real ones. Loading the list sends nothing: each sample holds a function that runs
 * when a caller passes it a `send`. The builders at the top cover the calls that several samples
 * share, and those with more than one step wait for an ID from one answer to address the next
 * call.
 */
import type { ApprovalDecision } from "@/records/transactions";
import { registeredBillers } from "../bills/data/registered-billers";
import { findOrRefuse } from "../server/records";
import { inr } from "./amounts";
import { day } from "./dates";
import { identifier } from "./parties";

/** Sends a call as a user's page does: `send("maker", "PATCH payments/…", body)`. */
export type Send = (userName: string, call: string, body?: object) => Promise<Record<string, string>>;

interface Sample {
  request(send: Send): Promise<unknown>;
  daysAgo?: number;
  /**
   * Who decided on the request and how, in order. Samples without this field bring no decision
   * along.
   */
  decisions?: [userName: string, decision: ApprovalDecision, remarks?: string][];
}

/**
 * The company account that payments, the loan repayment and the bill are paid from. `stop` and
 * `statement` repeat its number in their addresses, so a change here must be made there too.
 */
const operations = identifier("100300009001");
const payroll = identifier("100300009002");

/** A payment is first created for the review, then confirmed. */
const payment = (userName: string, way: string, order: object) => async (send: Send) => {
  // The order is spread last, so a sample could name another account to debit.
  const { paymentId } = await send(userName, `POST payments/${way}`, { debitAccountId: operations, ...order });
  await send(userName, `PATCH payments/${way}/${paymentId}`);
};
const stop = (userName: string, startChequeNumber: string, reason: string) => (send: Send) =>
  send(userName, "PATCH accounts/demandDeposit/100300009001/issuedCheques", { chequeInstructionType: "STOP", startChequeNumber, reason });
/**
 * Covers 90 days and ends yesterday: from `day(-90)` to `day(-1)`, both included. The dates are
 * worked out when the request is sent, and cut to their first ten characters, which leaves out any
 * time of day.
 */
const statement = (userName: string, medium: string) => (send: Send) =>
  send(userName, "POST accounts/100300009001/statementRequests", {
    fromDate: day(-90).slice(0, 10),
    toDate: day(-1).slice(0, 10),
    medium,
  });

/**
 * Takes three calls in a fixed order: the group gives the ID under which the payee is created, and
 * the payee's own ID is needed to confirm it.
 */
const payee = (userName: string, payeeName: string, accountNumber: string) => async (send: Send) => {
  // `Send` promises an answer of plain strings, but this one contains a nested object, hence the
  // cast.
  const { payeeGroup } = (await send(userName, "POST payments/payeeGroup", { name: payeeName })) as unknown as {
    payeeGroup: { groupId: string };
  };
  const address = `payments/payeeGroup/${payeeGroup.groupId}/payees/internal`;
  const { payeeId } = await send(userName, `POST ${address}`, { payeeName, nickName: payeeName, accountNumber });
  await send(userName, `PATCH ${address}/${payeeId}`);
};

/** Oldest first. The approved ones change nothing that the other samples need. */
export const sampleRequests: Sample[] = [
  { daysAgo: 12, request: statement("clerk", "PHYSICAL"), decisions: [["director", "APPROVE"]] },
  {
    daysAgo: 9,
    request: payment("maker", "payouts/domestic", { payeeId: "7101", amount: inr(86_400), network: "IMPS" }),
    decisions: [["approver", "REJECT", "The mill's invoice isn't due before next month."]],
  },
  {
    daysAgo: 5,
    request: payment("clerk", "payouts/domestic", { payeeId: "7111", amount: inr(19_750.5), network: "IMPS" }),
    decisions: [["auditor", "MODIFY", "Please enter the invoice number in the remarks."]],
  },
  { daysAgo: 2, request: stop("clerk", "900114", "Lost") },
  { daysAgo: 1, request: payment("clerk", "payouts/domestic", { payeeId: "7111", amount: inr(48_500), network: "IMPS" }) },
  { daysAgo: 1, request: payee("clerk", "Kiran Joshi", "100400007341") },
  {
    daysAgo: 1,
    // The loan's number appears in the address and in the body, and both must name the same loan.
    request: (send) =>
      send("maker", "POST accounts/loan/100350009051/repayments", {
        loanAccountId: identifier("100350009051"),
        casaAcctNo: operations,
        amt: 180_000,
      }),
  },
  {
    daysAgo: 1,
    // The bill is looked up only when the request is sent, so the amount is the one that applies
    // then. If registration 513 is there but has no bill, 84,200.75 is paid instead.
    request: (send) =>
      send("clerk", "POST ebillPayments", {
        billerRegistrationId: "513",
        billId: "B4513",
        location: "Pune ,Maharashtra ,India",
        billerId: "303",
        billerType: "PRESENTMENT_PAYMENT",
        // Includes a late fee if the bill is overdue.
        billAmount: findOrRefuse(registeredBillers, "513").ebill?.totalAmount ?? inr(84_200.75),
        billPaymentRelDetails: [{ labelId: "3031", value: "51300412" }],
        debitAccount: operations,
        paymentType: "CASA",
        paymentDate: day(0),
        paymentStatus: "COM",
        payLater: "false",
        recurring: "false",
      }),
  },
  {
    daysAgo: 1,
    // Registers the same biller as the bill above, 303 with label 3031, but with another value for
    // the label.
    request: (send) =>
      send("clerk", "POST registeredBillers", {
        billerId: "303",
        billerNickName: "Dye house water",
        category: { id: "14" },
        location: { id: "22" },
        billerType: "PRESENTMENT_PAYMENT",
        relationshipDetails: [{ labelId: "3031", value: "DYE0090012" }],
        autopay: "false",
        schedulePayment: "false",
        autopayInstructions: { limitAmount: { currency: "INR" }, frequency: "ONE_TIME" },
      }),
  },
  { request: statement("maker", "ELECTRONIC") },
  { request: payment("maker", "payouts/domestic", { payeeId: "7101", amount: inr(212_000), network: "IMPS" }) },
  { request: payment("maker", "transfers/self", { creditAccountId: payroll, amount: inr(2_400_000) }) },
  {
    daysAgo: 1,
    // A group of customers names its party, whereas the staff group below has none.
    request: (send) =>
      send("corpadminmaker", "POST userGroups", {
        name: "TREASURY",
        description: "Treasury",
        type: "CUSTOMER",
        partyId: "000900",
        unary: false,
        users: [{ userId: "director" }],
      }),
  },
  {
    daysAgo: 3,
    request: (send) =>
      send("adminmaker", "POST userGroups", {
        name: "NIGHT SHIFT",
        description: "Approvers at night",
        type: "ADMIN",
        unary: false,
        users: [{ userId: "adminapprover" }],
      }),
  },
];
