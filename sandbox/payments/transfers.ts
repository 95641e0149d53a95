import { rounded } from "@/base-models/money";
import { isLater, now } from "../server/clock";
import "./data/payment-samples";
import { type BillPayment, billPayments, billPaymentsOf, plannedBy } from "../bills/data/bill-payments";
import { accountNumbered, accountOf } from "../data/accounts";
import { day } from "../data/dates";
import { countedIn } from "../data/forex";
import { localCurrency } from "../data/market";
import type { User } from "../data/users";
import { dealFor } from "../forex-deals/data/deals";
import { cameOf, containing } from "../server/approval";
import { checkTask } from "../server/gate";
import { receipt } from "../server/paper";
import { discard, findOrRefuse, where } from "../server/records";
import { refuse, say } from "../server/refusal";
import { get, type Listed, patch, post, remove, task } from "../server/resource";
import { oneOf, type Shaped } from "../server/shape";
import { begin, checkMeans, execute, type Instruction, instructions, instructionsOf, plan } from "./data/instructions";
import { available, taskCodes } from "./data/limit-use";
import { type Network, networksFor } from "./data/networks";
import { otherReceipt } from "./data/other-receipts";
import { checkPayee, orderTo, type Payee, type PayeeType, payeeOf } from "./data/payees";
import { type Order, type Payment, paymentOf, payments, paymentsOf, prepare } from "./data/payments";
import { purposesOf } from "./data/purposes";
import { quote } from "./data/quote";
import { receiptOf } from "./data/receipt";
import { frequencies } from "./data/schedule";

const takes = {
  debitAccountId: "id",
  amount: "amount",
  /** The receiver: a saved beneficiary, a one-time beneficiary or an own account. */
  "payeeId?": "text",
  "beneficiary?": {
    name: "text",
    "accountNumber?": "text",
    "bankCode?": "text",
    "bankName?": "text",
    "transferMode?": oneOf("EMAIL", "MOBILE"),
    "transferValue?": "text",
    "payAtCity?": "text",
    "payAtCountry?": "text",
  },
  "creditAccountId?": "id",
  "network?": oneOf("IMPS", "NEFT", "RTGS"),
  "charges?": oneOf("OUR", "SHA", "BEN"),
  /** A forex deal, whose rate replaces the current one. */
  "dealNumber?": "text",
  "purpose?": "text",
  "otherPurposeText?": "text",
  "paymentDetails?": "text",
  "remarks?": "text",
  "delivery?": { mode: oneOf("BRN", "MAI", "OTH"), "branchCode?": "text", "address?": "record" },
  /** Only for a payment on a later day. */
  "schedule?": { "frequency?": oneOf(...frequencies), startDate: "date", "endDate?": "date", "instances?": "number" },
} as const;

type Sent = Shaped<typeof takes>;

const payeeKinds: Partial<Record<Order["transactionType"], PayeeType>> = {
  INTERNALFT: "INTERNAL",
  DOMESTICFT: "DOMESTIC",
  INTERNATIONALFT: "INTERNATIONAL",
  PEERTOPEER: "PEERTOPEER",
  DOMESTICDRAFT: "DEMANDDRAFT",
  INTERNATIONALDRAFT: "DEMANDDRAFT",
};

/** Returns the receiver of the money: a saved payee or a one-time beneficiary. */
function payeeFor(user: User, { payeeId, beneficiary }: Sent, way: Order["transactionType"]): Partial<Payee> & { payeeName: string } {
  if (payeeId) {
    const payee = payeeOf(user, payeeId);
    const isOfKind = payee.payeeType !== "DEMANDDRAFT" || (payee.demandDraftPayeeType === "INT") === way.startsWith("INT");
    return payee.payeeType === payeeKinds[way] && isOfKind ? payee : refuse("PERN_PAY_0020", "This beneficiary can't be paid this way.");
  }
  if (!beneficiary) return refuse("PERN_PAY_0021", "The beneficiary is missing.");
  const { name, bankCode, bankName = "", ...fields } = beneficiary;
  const bankDetails = bankCode ? { code: bankCode, name: bankName, city: "", country: "" } : undefined;
  return { payeeName: name, nickName: name, accountName: name, bankDetails, ...fields };
}

/** Refuses a payment that its network doesn't accept. Leave out the time for a payment on a later day. */
function checkNetwork({ amount, bankDetails, network }: Pick<Order, "amount" | "bankDetails" | "network">, at?: Date): void {
  const offer = networksFor(amount.amount, bankDetails?.code ?? "", at).find(({ networkType }) => networkType === network);
  if (!offer || offer.refusal) refuse("PERN_PAY_0027", "The payment network isn't accepting this payment now.");
}

/** Makes an order from a request. It's checked as far as possible before the customer confirms it. */
function orderOf(user: User, transactionType: Order["transactionType"], sent: Sent): Order {
  const { debitAccountId, amount, payeeId, network, charges, purpose, otherPurposeText, paymentDetails, remarks, delivery, schedule } =
    sent;
  const from = accountOf(user, debitAccountId.value, "CSA");
  if (from.status !== "ACTIVE") refuse("PERN_PAY_0022", "You can't pay from this account.");
  if (amount.amount <= 0 || amount.amount !== rounded(amount.amount, amount.currency))
    refuse("PERN_PAY_0023", "This amount can't be paid.");
  if (purpose && !purposesOf(taskCodes[transactionType]).some(({ code }) => code === purpose))
    refuse("PERN_PAY_0029", "This purpose isn't offered for this payment.");
  const isAbroad = transactionType.startsWith("INTERNATIONAL");
  const order: Order = {
    transactionType,
    partyId: user.party.id.value,
    createdBy: user.userName,
    amount,
    debitAccountId: from.id,
    purpose,
    otherPurposeText,
    remarks,
  };

  if (!payeeKinds[transactionType]) {
    const to = accountOf(user, sent.creditAccountId?.value ?? "", "CSA", amount.currency);
    if (to === from) refuse("PERN_PAY_0024", "Choose two different accounts.");
    if (to.status !== "ACTIVE") refuse("PERN_PAY_0025", "You can't pay into this account.");
    Object.assign(order, { creditAccountId: to.id, payeeAccountName: to.partyName });
  } else {
    const payee = payeeFor(user, sent, transactionType);
    const { accountNumber = "", bankDetails, mmid } = payee;
    // A new beneficiary can be sent more by a later day, but one that was never confirmed can't be paid at all.
    if (payeeId) checkPayee(payee as Payee, schedule ? { ...amount, amount: 0 } : amount);
    if (transactionType === "INTERNALFT") {
      const to = accountNumbered(accountNumber);
      if (to?.type !== "CSA" || to.status === "CLOSED") refuse("PERN_PAY_0026", "The bank has no such account.");
      if (to === from) refuse("PERN_PAY_0024", "Choose two different accounts.");
    }
    if (transactionType === "DOMESTICFT") {
      order.network = mmid ? "IMPS" : network;
      checkNetwork({ ...order, bankDetails }, schedule ? undefined : now());
    }
    if (!isAbroad && amount.currency !== localCurrency()) refuse("PERN_PAY_0030", say`Domestic payments must be in ${localCurrency()}.`);
    const { otherDetails, ...to } = orderTo(payee);
    Object.assign(order, { payeeId, payeeGroupId: payee.groupId, ...to, otherDetails: { ...otherDetails, paymentDetails, delivery } });
  }
  if (isAbroad) {
    const { dealNumber } = sent;
    const deal = dealNumber ? dealFor(order.partyId, dealNumber, amount, from.currencyCode, schedule) : undefined;
    Object.assign(order, { charges, dealNumber, ...quote(amount, from.currencyCode, charges ?? "SHA", deal?.exchangeRate) });
  } else if (amount.currency !== from.currencyCode) Object.assign(order, quote(amount, from.currencyCode));
  return order;
}

/** Returns a function that says if a network's limits no longer allow a payment, although another network could take it. */
function spentBy(user: User, on: string, amount = 0.01): (network: Network) => boolean {
  const leftBy = (network?: Network) => {
    const free = available(user, { task: taskCodes.DOMESTICFT, network, on });
    return free ? countedIn(localCurrency(), free.most) * Math.min(1, free.count) : Infinity;
  };
  return (network) => leftBy(network) < amount && amount <= leftBy();
}

/** The payment's own reference number replaces that of the request, since receipts and statements show it. */
const answered = ({ referenceNumber, ...payment }: Payment) => ({
  status: { result: "SUCCESSFUL", referenceNumber },
  externalReferenceId: referenceNumber,
  payment: { referenceNumber, ...payment },
});

const listed = ({ amount, debitAccountId, creditAccountId, payeeAccountName }: Order): Listed => ({
  amount,
  accountId: debitAccountId,
  creditAccountId,
  creditAccountName: payeeAccountName,
});

/** Resources for one way to pay. A payment is created for the review, read, and then confirmed. The last step is the transaction. */
function way(at: string, transactionType: Order["transactionType"], code: string, name: string) {
  const address = `payments/${at}` as const;
  const single = `${address}/{paymentId}` as const;
  return [
    post(address, takes, ({ user, body }) => {
      checkTask(user, code);
      const order = orderOf(user, transactionType, body);
      if (body.schedule) return { instructionId: plan(order, body.schedule).instructionId };
      checkMeans(order);
      return { paymentId: prepare(order).paymentId };
    }),
    /** With the query `media`, the receipt is returned as a document. */
    get(single, ({ user, paymentId, query }) => {
      const other = query.has("media") && otherReceipt(user, paymentId);
      if (other) return receipt(other.task, other.paper);
      const payment = paymentOf(user, paymentId);
      return query.has("media") ? receipt(taskCodes[payment.transactionType], receiptOf(payment)) : { payment };
    }),
    task(
      code,
      name,
      patch(single, ({ user, paymentId }) => {
        const payment = paymentOf(user, paymentId);
        // The network may have closed since the review was opened. The time that approvers take doesn't count.
        if (transactionType === "DOMESTICFT" && !isLater()) checkNetwork(payment, now());
        return answered(execute(payment));
      }),
      { lists: ({ user, paymentId }) => listed(paymentOf(user, paymentId)), single: true },
    ),
  ];
}

/**
 * A bill that is to be paid on a later day, in the form of an instruction: it can be read and stopped like one. It can still be read once
 * it's paid, since a request to stop it may be pending until then.
 */
const asInstruction = (bill: BillPayment): Instruction => ({
  instructionId: bill.id,
  transactionType: "BILLPAYMENT",
  partyId: bill.partyId,
  createdBy: bill.createdBy,
  referenceNumber: bill.referenceNumber,
  creationDate: bill.paymentDate,
  amount: bill.billAmount,
  debitAccountId: bill.debitAccount,
  payeeNickName: bill.billerName,
  payeeAccountName: bill.billerName,
  billerCategory: bill.category,
  status: bill.paymentStatus === "PND" ? "ACT" : "END",
  count: 0,
  startDate: bill.paymentDate.slice(0, 10),
  nextDate: bill.paymentDate.slice(0, 10),
});

const instructionOf = (user: User, id: string): Instruction =>
  findOrRefuse(
    [...instructions.filter(({ partyId }) => partyId === user.party.id.value), ...billPaymentsOf(user).map(asInstruction)],
    id,
    "instructionId",
  );

/** The outcome of a bill that was to be paid on a later day. Empty until that day. */
const billPaidBy = (instruction: Instruction) =>
  billPayments
    .filter(({ id, paymentStatus }) => id === instruction.instructionId && paymentStatus !== "PND")
    .map(({ id: paymentId, paymentStatus: status, paymentDate: valueDate, failureReason }) => ({
      ...instruction,
      paymentId,
      status,
      valueDate,
      failureReason,
    }));

/** An instruction with the payments that it has made, newest first. */
const withExecutions = (instruction: Instruction) => ({
  ...instruction,
  executions: [
    ...payments.filter(({ instructionId }) => instructionId === instruction.instructionId).toReversed(),
    ...billPaidBy(instruction),
  ],
});

export default [
  way("transfers/self", "SELFFT", "PC_F_SELF", "Self Transfer"),
  way("transfers/internal", "INTERNALFT", "PC_F_INTRNL", "Internal Transfer"),
  way("payouts/domestic", "DOMESTICFT", "PC_F_DOM", "Domestic Transfer"),
  way("payouts/international", "INTERNATIONALFT", "PC_F_IT", "International Transfer"),
  way("transfers/peerToPeer", "PEERTOPEER", "PC_F_P2P", "Peer to Peer Transfer"),
  way("drafts/domestic", "DOMESTICDRAFT", "PC_F_DOMDRAFT", "Domestic Demand Draft"),
  way("drafts/international", "INTERNATIONALDRAFT", "PC_F_ID", "International Demand Draft"),

  /** For the payment form: the bank's date, the networks that can take a payment, and the cost of one in another currency. */
  get("payments/currentDate", () => ({ currentDate: { valueDate: now().toISOString() } })),
  get("payments/networks", ({ user, query }) => {
    const amount = Number(query.get("amount")) || undefined;
    const bankCode = query.get("bankCode") ?? "";
    const isLater = query.get("later") === "true";
    return { networks: networksFor(amount, bankCode, isLater ? undefined : now(), spentBy(user, day(isLater ? 1 : 0), amount)) };
  }),
  get("payments/quote?amount={amount}&currency={currency}&from={from}", ({ user, amount, currency, from, query }) => {
    const wanted = { amount: Number(amount), currency };
    const dealNumber = query.get("dealNumber");
    const deal = dealNumber ? dealFor(user.party.id.value, dealNumber, wanted, from) : undefined;
    return quote(wanted, from, (query.get("charges") as "SHA") || undefined, deal?.exchangeRate);
  }),

  get("payments", ({ user, query }) => ({
    payments: where(paymentsOf(user), query, "payeeId", "status", "transactionType", {
      fromDate: ({ valueDate }, from) => valueDate.slice(0, 10) >= from.slice(0, 10),
      toDate: ({ valueDate }, to) => valueDate.slice(0, 10) <= to.slice(0, 10),
      rrn: ({ rrn }, wanted) => rrn === wanted,
    }),
  })),

  get("payments/instructions", ({ user, query }) => ({
    instructions: where([...instructionsOf(user), ...plannedBy(user).map(asInstruction)], query, "status", {
      type: ({ frequency }, wanted) => (frequency ? "REC" : "NONREC") === wanted,
      toDate: ({ nextDate }, to) => !!nextDate && nextDate <= to.slice(0, 10),
    }),
  })),
  get("payments/instructions/{instructionId}", ({ user, instructionId }) => ({
    instruction: withExecutions(instructionOf(user, instructionId)),
  })),
  task(
    "PC_F_SI",
    "Standing Instruction",
    patch("payments/instructions/{instructionId}", ({ user, instructionId }) => {
      const instruction = instructionOf(user, instructionId);
      begin(instruction);
      return containing({ externalReferenceId: instruction.referenceNumber, instruction: withExecutions(instruction) }, () => [
        ...withExecutions(instruction).executions.map(({ status, failureReason: reason }) => ({ succeeded: status !== "ERR", reason })),
        ...(instruction.status === "ACT" ? [{}] : []),
      ]);
    }),
    {
      lists: ({ user, instructionId }) => {
        const instruction = instructionOf(user, instructionId);
        const { frequency, startDate: valueDate } = instruction;
        return { ...listed(instruction), valueDate, name: frequency ? undefined : "Scheduled Payment" };
      },
      single: true,
    },
  ),
  task(
    "PC_F_CSI",
    "Stop Standing Instruction",
    remove("payments/instructions/{instructionId}", ({ user, instructionId }) => {
      const instruction = instructionOf(user, instructionId);
      if (instruction.status !== "ACT") refuse("PERN_PAY_0028", "This instruction has ended.");
      if (!withExecutions(instruction).executions.length)
        cameOf(instruction.referenceNumber, "This payment was stopped before its due date.");
      if (instruction.transactionType === "BILLPAYMENT") {
        discard(billPayments, instructionId);
        instructions.push(instruction); // so that the approver of this stop can still read what was stopped
      }
      instruction.status = "STP";
      instruction.nextDate = undefined;
    }),
    {
      lists: ({ user, instructionId }) => {
        const instruction = instructionOf(user, instructionId);
        return { ...listed(instruction), amount: undefined, name: instruction.frequency ? undefined : "Delete Upcoming Payment" };
      },
      single: true,
    },
  ),
];
