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
  /** How many payments were due so far. */
  count: number;
}

export const instructions = stored((): Instruction[] => []);

const payerOf = ({ createdBy }: Order): User => findOrRefuse(everyUser(), createdBy, "userName");

/** Refuses what the account or the user's limits don't cover. What is paid later needs that day's limits; whether the money is there shows then. */
export function checkMeans(order: Order, on?: string): void {
  const { transactionType, amount, debitAmount = amount, debitAccountId, network, payeeId, task = taskCodes[transactionType] } = order;
  if (!on && !suffices(findOrRefuse(accounts, debitAccountId.value), debitAmount.amount))
    refuse("PERN_PAY_0001", "The account's balance doesn't suffice.");
  const user = payerOf(order);
  const payee = payeeId && !on ? payeeOf(user, payeeId) : undefined; // by a later day more may be sent to a new one
  checkLimits(user, amount, { task, network, payee, on });
}

/** The payee of an order that may have waited: whoever has gone isn't paid, nor is an account that another one has replaced since. */
function presentPayee(order: Order & Pick<Payment, "creationDate">): Payee | undefined {
  const payee = order.payeeId ? payeeOf(payerOf(order), order.payeeId) : undefined;
  if (payee?.movedOn && payee.movedOn > order.creationDate)
    refuse("PERN_PY_0009", "This beneficiary's account was changed after this was asked for. Please ask for it again.");
  return payee;
}

/** What is scheduled goes to the account that its payee has by then. */
export function follow(payee: Payee): void {
  const { otherDetails, ...to } = orderTo(payee);
  for (const instruction of instructions)
    if (instruction.payeeId === payee.id && instruction.status === "ACT")
      Object.assign(instruction, to, { otherDetails: { ...instruction.otherDetails, ...otherDetails } });
}

/** Pays what a customer has confirmed, unless he may do so no more, or its payee has gone, has moved or may be sent less. */
export function execute(payment: Payment): Payment {
  const payee = presentPayee(payment);
  if (payee) checkPayee(payee, payment.amount);
  checkMeans(payment);
  carryOut(payment);
  if (payee) notePaid(payee, payment.amount);
  return payment;
}

/** Keeps an order for its day until the customer confirms it. */
export function plan(order: Order, schedule: Schedule): Instruction {
  const nextDate = dayOf(schedule, 0) ?? refuse("PERN_PAY_0012", "The instruction ends before it begins.");
  if (nextDate <= dayAsked()) refuse("PERN_PAY_0013", "The first day must lie in the future.");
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

/** Makes the payments that an instruction has due: that of the day, and those that were over before it was approved. */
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

/** Begins an instruction that the customer has confirmed. What was due before it was approved is paid at once; a single payment may be refused. */
export function begin(instruction: Instruction): void {
  if (instruction.status !== "PVN") refuse("PERN_PAY_0010", "This instruction was confirmed before.");
  presentPayee(instruction);
  checkMeans(instruction, instruction.nextDate);
  Object.assign(instruction, { status: "ACT", referenceNumber: newReference(14) });
  if (instruction.frequency) payDue(instruction);
  else if (instruction.nextDate! <= today()) execute(nextPayment(instruction));
}

beforeDiscard(payees, ({ id }) => {
  if (instructions.some(({ payeeId, status }) => payeeId === id && status === "ACT"))
    refuse("PERN_PY_0008", "A scheduled payment goes to this beneficiary. Stop it first.");
});

/** Lists an instruction as it is. */
export function noted(instruction: Order & Schedule & Partial<Instruction>): Instruction {
  const kept = { instructionId: digits(10), referenceNumber: digits(14), creationDate: day(0), status: "PVN" as const, count: 0 };
  const made: Instruction = { ...kept, ...instruction };
  instructions.push(made);
  return made;
}

daily(() => instructions.forEach(payDue));

export const instructionsOf = ({ party }: User): Instruction[] =>
  instructions.filter(({ partyId, status }) => partyId === party.id.value && status !== "PVN");
