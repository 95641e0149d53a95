import { dayFromToday, isWithin } from "@/base-models/dates";
import { type Answer, type CallOptions, FailedCall, type Numbered, omitEmpty } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import { fetchDomesticNetworks } from "@/records/banks";
import type { DeliveryAddress } from "@/records/locations";
import type { Charges, Instruction, KeptPayment, Payment, Schedule, ToldInstruction, ToldPayment, ToldTransfer } from "@/records/payments";

/** The types of payment, each with its address at the bank and the task code that its limits and purposes depend on. */
export const ways = {
  self: { url: "payments/transfers/self", taskCode: "PC_F_SELF", transactionType: "SELFFT" },
  internal: { url: "payments/transfers/internal", taskCode: "PC_F_INTRNL", transactionType: "INTERNALFT" },
  domestic: { url: "payments/payouts/domestic", taskCode: "PC_F_DOM", transactionType: "DOMESTICFT" },
  international: { url: "payments/payouts/international", taskCode: "PC_F_IT", transactionType: "INTERNATIONALFT" },
  peerToPeer: { url: "payments/transfers/peerToPeer", taskCode: "PC_F_P2P", transactionType: "PEERTOPEER" },
  domesticDraft: { url: "payments/drafts/domestic", taskCode: "PC_F_DOMDRAFT", transactionType: "DOMESTICDRAFT" },
  internationalDraft: { url: "payments/drafts/international", taskCode: "PC_F_ID", transactionType: "INTERNATIONALDRAFT" },
} as const;

export type Way = keyof typeof ways;

/** Removes region and schedule from a bank's transaction type, e.g. `UKDOMESTICFT_SI` becomes `DOMESTICFT`. */
export const plainType = (transactionType = ""): string => transactionType.replace(/^(INDIA|UK|SEPA)(?=DOMESTIC)|_(SI|PAYLATER)$/g, "");

export const wayOf = (transactionType: string): Way | undefined =>
  (Object.keys(ways) as Way[]).find((way) => ways[way].transactionType === plainType(transactionType));

const plain = <Kept extends KeptPayment>(kept: Kept): Kept => ({ ...kept, transactionType: plainType(kept.transactionType) });

/** A one-time beneficiary, who isn't saved. */
export interface Beneficiary {
  name: string;
  accountNumber?: string;
  bankCode?: string;
  bankName?: string;
  transferMode?: "EMAIL" | "MOBILE";
  transferValue?: string;
  payAtCity?: string;
  payAtCountry?: string;
}

/** `BRN`: to a branch, `MAI`: to the customer's own address, `OTH`: to another address. */
export type DraftDeliveryMode = "BRN" | "MAI" | "OTH";

export interface Order {
  debitAccountId: Identifier;
  amount: Amount;
  payeeId?: string;
  beneficiary?: Beneficiary;
  creditAccountId?: Identifier;
  network?: string;
  charges?: Charges;
  /** Number of the forex deal whose exchange rate applies. */
  dealNumber?: string;
  purpose?: string;
  otherPurposeText?: string;
  paymentDetails?: string;
  remarks?: string;
  /** Delivery details of a demand draft. */
  delivery?: { mode: DraftDeliveryMode; branchCode: string; address: DeliveryAddress };
  schedule?: Schedule;
}

export type MadeReady = { paymentId: string; instructionId?: undefined } | { instructionId: string; paymentId?: undefined };

/** Prepares a payment for its review or, if it has a schedule, an instruction. No money is moved yet. */
export const createPayment = (way: Way, order: Order, how?: CallOptions): Promise<MadeReady> =>
  baseService.add({ url: ways[way].url, body: order, repeatable: true, ...how });

/** The types of payment that go to an account. */
type Transfer = "self" | "internal" | "domestic" | "international";
const isTransfer = (way: Way): way is Transfer => way !== "peerToPeer" && !way.endsWith("Draft");

const fetchTransfer = (way: Transfer, paymentId: string): Promise<ToldTransfer> =>
  fetchRecord("payment", { url: `${ways[way].url}/{paymentId}` }, { paymentId });
const fetchOther = (way: Exclude<Way, Transfer>, paymentId: string): Promise<ToldPayment> =>
  fetchRecord("payment", { url: `${ways[way].url}/{paymentId}` }, { paymentId });

export async function fetchPayment(way: Way, paymentId: string): Promise<Payment> {
  if (!paymentId) throw new FailedCall(404); // an approver's request may lack the ID, and the address would then be that of all payments
  const payment = await (isTransfer(way) ? fetchTransfer(way, paymentId) : fetchOther(way, paymentId));
  return { ...payment, paymentId, transactionType: ways[way].transactionType };
}

/** Returns what identifies the receiver, so that the app notices if the same is sent again. */
const recipientOf = ({ creditAccountId, payeeId, payeeAccountName, otherDetails }: KeptPayment) => [
  creditAccountId?.value ?? payeeId ?? otherDetails?.transferValue ?? payeeAccountName,
];

/** The response to a confirmation. It may contain only a reference number. */
interface Confirmed extends Numbered {
  externalReferenceId?: string;
}

export const confirmPayment = (way: Way, paymentId: string, order?: KeptPayment): Promise<Answer<Confirmed & { payment?: Payment }>> =>
  baseService.patch(
    { url: `${ways[way].url}/{paymentId}`, dedupeKey: order && recipientOf(order), findOutcome: () => lookUpPayment(way, paymentId) },
    { paymentId },
  );

/**
 * Finds out what happened to a payment after its confirmation. Undefined if that isn't known, as the payment is still unconfirmed or has
 * timed out.
 */
async function lookUpPayment(way: Way, paymentId: string) {
  const payment = await fetchPayment(way, paymentId);
  const { status, referenceNumber, failureReason: detail } = payment;
  if (status === "ERR") return { status: { result: "FAILURE", message: detail && { detail, type: "ERROR" } } };
  return status === "SNT" || status === "COM" ? { payment, status: { result: "SUCCESSFUL", referenceNumber } } : undefined;
}

export const oneInstruction = { url: "payments/instructions/{instructionId}" } as const;

export async function fetchInstruction(instructionId: string): Promise<Instruction> {
  const instruction: ToldInstruction = await fetchRecord("instruction", oneInstruction, { instructionId });
  return plain({ ...instruction, instructionId });
}

export const confirmInstruction = (
  instructionId: string,
  order?: KeptPayment,
): Promise<Answer<Confirmed & { instruction?: Instruction }>> =>
  baseService.patch(
    { ...oneInstruction, dedupeKey: order && recipientOf(order), findOutcome: () => lookUpInstruction(instructionId) },
    { instructionId },
  );

export const hasFailed = ({ status, failureReason }: Payment): boolean => status === "ERR" || !!failureReason;

/**
 * Returns a payment that failed although the bank accepted the request: an immediate one, or that of a single instruction whose day had
 * come. Undefined if there is none.
 */
export function unpaidBy({ payment, instruction }: { payment?: Payment; instruction?: Instruction }): Payment | undefined {
  const paid = instruction ? !instruction.frequency && instruction.executions : payment && [payment];
  return paid ? paid.find(hasFailed) : undefined;
}

async function lookUpInstruction(instructionId: string) {
  const instruction = await fetchInstruction(instructionId);
  const { status, referenceNumber } = instruction;
  return !status || status === "PVN" ? undefined : { instruction, status: { result: "SUCCESSFUL", referenceNumber } };
}

export const stopInstruction = (instructionId: string): Promise<Answer> =>
  baseService.remove({ ...oneInstruction, findOutcome: () => lookUpStopped(instructionId) }, { instructionId });

/** Finds out if an instruction was stopped. The bank keeps it with the status `STP`. */
const lookUpStopped = async (instructionId: string) =>
  (await fetchInstruction(instructionId)).status === "STP" ? { status: { result: "SUCCESSFUL" } } : undefined;

interface PaymentCriteria {
  rrn?: string;
  fromDate?: string;
  toDate?: string;
}

interface InstructionCriteria {
  status?: "ACT";
  type?: "REC";
  toDate?: string;
}

const mockedUrl = "design-dashboard/data/payments/payments";

/** The newest payments come first. */
export async function fetchPayments(criteria: PaymentCriteria = {}): Promise<Payment[]> {
  const payments: Payment[] = await fetchList("payments", { url: "payments", query: omitEmpty(criteria), mockedUrl });
  return payments.map(plain);
}

/** Returns the date of the next payment. If the bank doesn't return it, that's the start date, unless it has passed. */
const nextDayOf = ({ nextDate, startDate }: Instruction) => nextDate ?? (isWithin(startDate, dayFromToday(0), "") ? startDate : undefined);

export async function fetchInstructions(criteria: InstructionCriteria = {}): Promise<Instruction[]> {
  const instructions: ToldInstruction[] = await fetchList("instructions", {
    url: "payments/instructions",
    query: omitEmpty(criteria),
    mockedUrl,
  });
  return instructions.map((one) => plain({ ...one, nextDate: nextDayOf(one) }));
}

/** A clearing network, and whether it accepts a payment. */
export interface NetworkOffer {
  networkType: string;
  /**
   * Why the network doesn't accept the payment. `BANK`: the beneficiary's bank doesn't support it, `AMOUNT`: the amount is too low or too
   * high, `LIMIT`: the user's limits for this network don't allow it, `HOURS`: it's closed now.
   */
  refusal?: "BANK" | "AMOUNT" | "LIMIT" | "HOURS";
  suggested?: boolean;
  minAmount?: number;
  maxAmount?: number;
}

/**
 * Reads which networks accept a payment. If the bank can't say that in advance, all networks are offered, and the bank checks the payment
 * when it's sent.
 */
export async function fetchNetworks(amount: number | null, bankCode: string, later: boolean): Promise<NetworkOffer[]> {
  const query = { amount: amount ?? undefined, bankCode, later };
  const offers: NetworkOffer[] | undefined = await fetchRecord("networks", { url: "payments/networks", query, optional: 404 });
  return offers ?? (await fetchDomesticNetworks()).map(({ code }) => ({ networkType: code }));
}

/** Returns the user's chosen network if it accepts the payment, else the one that the bank suggests. Empty if there is none. */
export function networkFor(offers: readonly NetworkOffer[], chosen: string): string {
  const fits = offers.some(({ refusal, networkType }) => !refusal && networkType === chosen);
  return fits ? chosen : (offers.find(({ suggested }) => suggested)?.networkType ?? "");
}

export const addFavourite = (transactionId: string): Promise<Answer> =>
  baseService.add({ url: "payments/favorites", body: { transactionId } });
