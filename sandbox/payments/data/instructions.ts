import type { Instruction as AppInstruction, KeptPayment, Schedule } from "@/records/payments";
import { accounts } from "../../data/accounts";
import { raise, unpaid } from "../../data/alerts";
import { suffices } from "../../data/cover";
import { day } from "../../data/dates";
import { everyUser, type User } from "../../data/users";
import { cameOf } from "../../server/approval";
import { daily, dayAsked, today } from "../../server/clock";
import { digits } from "../../server/digits";
import { beforeDiscard, findOrRefuse } from "../../server/records";
import { newReference } from "../../server/reference";
import { Refusal, refuse } from "../../server/refusal";
import { stored } from "../../server/state";
import { checkLimits, taskCodes } from "./limit-use";
import { checkPayee, notePaid, orderTo, type Payee, payeeOf, payees } from "./payees";
import { carryOut, type Order, type Payment, prepare } from "./payments";
import { dayOf } from "./schedule";

/** An order for a later day, once or repeated. */
export interface Instruction
  extends Order,
    Omit<AppInstruction, keyof KeptPayment | "executions">,
    Pick<AppInstruction, "referenceNumber" | "creationDate"> {
  /** Number of payments that have fallen due so far. */
  count: number;
}

export const instructions = stored((): Instruction[] => []);

const payerOf = ({ createdBy }: Order): User => findOrRefuse(everyUser(), createdBy, "userName");

/**
 * Refuses an order that exceeds the account's balance or the user's limits. For a payment on a later day, only that day's limits are
 * checked: the balance is checked when it's made.
 */
export function checkMeans(order: Order, on?: string): void {
  const { transactionType, amount, debitAmount = amount, debitAccountId, network, payeeId, task = taskCodes[transactionType] } = order;
  if (!on && !suffices(findOrRefuse(accounts, debitAccountId.value), debitAmount.amount))
    refuse("PERN_PAY_0001", "The account's balance is too low.");
  const user = payerOf(order);
  const payee = payeeId && !on ? payeeOf(user, payeeId) : undefined; // a new payee can be sent more by a later day
  checkLimits(user, amount, { task, network, payee, on });
}

/**
 * Finds the payee of an order that may have been waiting. Refused if the payee was deleted or has got another account since. Undefined if
 * the order has no saved payee.
 */
function presentPayee(order: Order & Pick<Payment, "creationDate">): Payee | undefined {
  const payee = order.payeeId ? payeeOf(payerOf(order), order.payeeId) : undefined;
  if (payee?.movedOn && payee.movedOn > order.creationDate)
    refuse("PERN_PY_0009", "This beneficiary's account has changed since this request. Please make a new request.");
  return payee;
}

/** Sends scheduled payments to the payee's new account. */
export function follow(payee: Payee): void {
  const { otherDetails, ...to } = orderTo(payee);
  for (const instruction of instructions)
    if (instruction.payeeId === payee.id && instruction.status === "ACT")
      Object.assign(instruction, to, { otherDetails: { ...instruction.otherDetails, ...otherDetails } });
}

/**
 * Makes a payment that the customer has confirmed. Refused if the customer's limits or balance don't allow it any more, or if the payee was
 * deleted, has got another account or can't be sent as much.
 */
export function execute(payment: Payment): Payment {
  const payee = presentPayee(payment);
  if (payee) checkPayee(payee, payment.amount);
  checkMeans(payment);
  carryOut(payment);
  if (payee) notePaid(payee, payment.amount);
  return payment;
}

/** Stores an order for a later day until the customer confirms it. */
export function plan(order: Order, schedule: Schedule): Instruction {
  const nextDate = dayOf(schedule, 0) ?? refuse("PERN_PAY_0012", "The instruction can't end before it begins.");
  if (nextDate <= dayAsked()) refuse("PERN_PAY_0013", "The first day must be in the future.");
  checkMeans(order, nextDate);
  return noted({ ...order, ...schedule, nextDate });
}

/** Prepares the payment that an instruction has due, and notes when the next one is. */
function nextPayment(instruction: Instruction): Payment {
  const { frequency, startDate, endDate, instances, count, nextDate, ...order } = instruction;
  instruction.nextDate = dayOf(instruction, ++instruction.count);
  if (!instruction.nextDate) instruction.status = "END";
  return prepare(order);
}

/**
 * Makes all payments that an instruction has due, including those that fell due before it was approved. If one fails, the customer is
 * alerted.
 */
function payDue(instruction: Instruction): void {
  while (instruction.status === "ACT" && instruction.nextDate && instruction.nextDate <= today()) {
    const payment = nextPayment(instruction);
    try {
      execute(payment);
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      Object.assign(payment, { status: "ERR", failureReason: error.message });
      const { transactionType, creditAccountId, payeeNickName, payeeAccountName = "", amount } = payment;
      const payee = transactionType === "SELFFT" ? `your account ${creditAccountId?.displayValue}` : (payeeNickName ?? payeeAccountName);
      raise(payerOf(payment), "PC_UNPAID", unpaid(payee, amount, error.message));
    }
    if (!instruction.frequency) cameOf(instruction.referenceNumber, payment.failureReason);
  }
}

/**
 * Starts an instruction that the customer has confirmed. Payments that fell due before it was approved are made at once. If it has only one
 * payment and that is refused, the instruction is refused, too.
 */
export function begin(instruction: Instruction): void {
  if (instruction.status !== "PVN") refuse("PERN_PAY_0010", "This instruction is already confirmed.");
  presentPayee(instruction);
  checkMeans(instruction, instruction.nextDate);
  Object.assign(instruction, { status: "ACT", referenceNumber: newReference(14) });
  if (instruction.frequency) payDue(instruction);
  else if (instruction.nextDate! <= today()) execute(nextPayment(instruction));
}

beforeDiscard(payees, ({ id }) => {
  if (instructions.some(({ payeeId, status }) => payeeId === id && status === "ACT"))
    refuse("PERN_PY_0008", "A payment to this beneficiary is scheduled. Please stop it first.");
});

/** Stores an instruction without any checks. */
export function noted(instruction: Order & Schedule & Partial<Instruction>): Instruction {
  const kept = { instructionId: digits(10), referenceNumber: digits(14), creationDate: day(0), status: "PVN" as const, count: 0 };
  const made: Instruction = { ...kept, ...instruction };
  instructions.push(made);
  return made;
}

daily(() => instructions.forEach(payDue));

export const instructionsOf = ({ party }: User): Instruction[] =>
  instructions.filter(({ partyId, status }) => partyId === party.id.value && status !== "PVN");
