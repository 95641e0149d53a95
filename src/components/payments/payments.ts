import { dayFromToday, isWithin } from "@/base-models/dates";
import { type Answer, type CallOptions, FailedCall, type Numbered, omitEmpty } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import { fetchDomesticNetworks } from "@/records/banks";
import type { DeliveryAddress } from "@/records/locations";
import type { Charges, Instruction, KeptPayment, Payment, Schedule, ToldInstruction, ToldPayment, ToldTransfer } from "@/records/payments";

/** Each way to pay: where its payments stand at the bank, and the task by which limits and purposes know it. */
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

/** What is paid, by one code: those of banks also say in which region, and whether it is repeated or for a later day. */
export const plainType = (transactionType = ""): string => transactionType.replace(/^(INDIA|UK|SEPA)(?=DOMESTIC)|_(SI|PAYLATER)$/g, "");

export const wayOf = (transactionType: string): Way | undefined =>
  (Object.keys(ways) as Way[]).find((way) => ways[way].transactionType === plainType(transactionType));

const plain = <Kept extends KeptPayment>(kept: Kept): Kept => ({ ...kept, transactionType: plainType(kept.transactionType) });

/** Somebody who is paid without being kept as a beneficiary. */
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

/** At a branch, to the customer's own address, or to another one. */
export type DraftDeliveryMode = "BRN" | "MAI" | "OTH";

export interface Order {
  debitAccountId: Identifier;
  amount: Amount;
  payeeId?: string;
  beneficiary?: Beneficiary;
  creditAccountId?: Identifier;
  network?: string;
  charges?: Charges;
  /** Of a booked deal, by whose rate is paid. */
  dealNumber?: string;
  purpose?: string;
  otherPurposeText?: string;
  paymentDetails?: string;
  remarks?: string;
  /** Where a draft goes. */
  delivery?: { mode: DraftDeliveryMode; branchCode: string; address: DeliveryAddress };
  schedule?: Schedule;
}

export type MadeReady = { paymentId: string; instructionId?: undefined } | { instructionId: string; paymentId?: undefined };

/** Has a payment made ready for its review, or an instruction, if it is for later. Nothing moves yet. */
export const createPayment = (way: Way, order: Order, how?: CallOptions): Promise<MadeReady> =>
  baseService.add({ url: ways[way].url, body: order, repeatable: true, ...how });

/** By these an account is paid. */
type Transfer = "self" | "internal" | "domestic" | "international";
const isTransfer = (way: Way): way is Transfer => way !== "peerToPeer" && !way.endsWith("Draft");

const fetchTransfer = (way: Transfer, paymentId: string): Promise<ToldTransfer> =>
  fetchRecord("payment", { url: `${ways[way].url}/{paymentId}` }, { paymentId });
const fetchOther = (way: Exclude<Way, Transfer>, paymentId: string): Promise<ToldPayment> =>
  fetchRecord("payment", { url: `${ways[way].url}/{paymentId}` }, { paymentId });

export async function fetchPayment(way: Way, paymentId: string): Promise<Payment> {
  if (!paymentId) throw new FailedCall(404); // a bank's request may name none, and the address would be another
  const payment = await (isTransfer(way) ? fetchTransfer(way, paymentId) : fetchOther(way, paymentId));
  return { ...payment, paymentId, transactionType: ways[way].transactionType };
}

/** Who is paid, kept as a beneficiary or not. */
const recipientOf = ({ creditAccountId, payeeId, payeeAccountName, otherDetails }: KeptPayment) => [
  creditAccountId?.value ?? payeeId ?? otherDetails?.transferValue ?? payeeAccountName,
];

/** What the bank says of what was confirmed: it may be no more than a number. */
interface Confirmed extends Numbered {
  externalReferenceId?: string;
}

export const confirmPayment = (way: Way, paymentId: string, order?: KeptPayment): Promise<Answer<Confirmed & { payment?: Payment }>> =>
  baseService.patch(
    { url: `${ways[way].url}/{paymentId}`, dedupeKey: order && recipientOf(order), findOutcome: () => lookUpPayment(way, paymentId) },
    { paymentId },
  );

/** What the bank has made of a payment that was confirmed. Nothing is known while it stands as it was made ready, or the bank itself waits. */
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

/** What the bank has taken, but couldn't pay: today, or by a single instruction whose day had come. */
export function unpaidBy({ payment, instruction }: { payment?: Payment; instruction?: Instruction }): Payment | undefined {
  const paid = instruction ? !instruction.frequency && instruction.executions : payment && [payment];
  return paid ? paid.find(hasFailed) : undefined;
}

/** Such an answer tells of it as the bank tells an approver. */
export const asUnpaid = <T extends Answer>(answer: T, reason?: string): T =>
  Object.assign(answer, {
    transactionAction: {
      transactionDTO: { processingDetails: { status: "F", currentStep: "exec" }, errors: reason ? [{ errorMessage: reason }] : [] },
    },
  });

async function lookUpInstruction(instructionId: string) {
  const instruction = await fetchInstruction(instructionId);
  const { status, referenceNumber } = instruction;
  return !status || status === "PVN" ? undefined : { instruction, status: { result: "SUCCESSFUL", referenceNumber } };
}

export const stopInstruction = (instructionId: string): Promise<Answer> =>
  baseService.remove({ ...oneInstruction, findOutcome: () => lookUpStopped(instructionId) }, { instructionId });

/** The bank keeps an instruction that was stopped. */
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

/** The newest first. */
export async function fetchPayments(criteria: PaymentCriteria = {}): Promise<Payment[]> {
  const payments: Payment[] = await fetchList("payments", { url: "payments", query: omitEmpty(criteria), mockedUrl });
  return payments.map(plain);
}

/** When it pays next: without a word of the bank, on its first day, unless that has gone by. */
const nextDayOf = ({ nextDate, startDate }: Instruction) => nextDate ?? (isWithin(startDate, dayFromToday(0), "") ? startDate : undefined);

export async function fetchInstructions(criteria: InstructionCriteria = {}): Promise<Instruction[]> {
  const instructions: ToldInstruction[] = await fetchList("instructions", {
    url: "payments/instructions",
    query: omitEmpty(criteria),
    mockedUrl,
  });
  return instructions.map((one) => plain({ ...one, nextDate: nextDayOf(one) }));
}

/** What a clearing network says to a payment. */
export interface NetworkOffer {
  networkType: string;
  /** The bank, the amount or the hour doesn't suit it, or the user has sent by it what his limits allow. */
  refusal?: "BANK" | "AMOUNT" | "LIMIT" | "HOURS";
  suggested?: boolean;
  minAmount?: number;
  maxAmount?: number;
}

/** What the networks say to a payment. Where the bank tells it of none beforehand, all are offered, and it judges what is sent. */
export async function fetchNetworks(amount: number | null, bankCode: string, later: boolean): Promise<NetworkOffer[]> {
  const query = { amount: amount ?? undefined, bankCode, later };
  const offers: NetworkOffer[] | undefined = await fetchRecord("networks", { url: "payments/networks", query, optional: 404 });
  return offers ?? (await fetchDomesticNetworks()).map(({ code }) => ({ networkType: code }));
}

/** The network that the payer has chosen, where it takes the payment, else the one that the bank suggests. */
export function networkFor(offers: readonly NetworkOffer[], chosen: string): string {
  const fits = offers.some(({ refusal, networkType }) => !refusal && networkType === chosen);
  return fits ? chosen : (offers.find(({ suggested }) => suggested)?.networkType ?? "");
}

export const addFavourite = (transactionId: string): Promise<Answer> =>
  baseService.add({ url: "payments/favorites", body: { transactionId } });
