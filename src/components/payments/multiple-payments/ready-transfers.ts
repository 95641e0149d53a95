import { unlessFailed } from "@/base-models/calls/unless-failed";
import { getDate } from "@/base-models/dates";
import { withLabel } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { localCurrency } from "@/base-models/money";
import { type Answer, FailedCall } from "@/base-models/request";
import { type BatchResult, batchCalls } from "@/base-models/service/batch-calls";
import type { Amount } from "@/base-models/values";
import type { Account } from "@/records/accounts";
import { fetchPaymentQuote, type Payment } from "@/records/payments";
import { asUnpaid, confirmInstruction, confirmPayment, createPayment, fetchPayment, type MadeReady, unpaidBy } from "../payments";
import { scheduleOf, type When } from "../payments-money-transfer/schedule";
import type { Target } from "../payments-money-transfer/targets";

/** What is entered for one transfer. */
export interface Entered extends When {
  target: Target | null;
  from: Account | null;
  amount: number | null;
  remarks: string;
}

/** What the bank is asked for the cost; nothing where that is the amount itself. */
const quotedFor = ({ from, amount }: Entered): Parameters<typeof fetchPaymentQuote> | undefined =>
  from && amount && from.currencyCode !== localCurrency() ? [amount, localCurrency(), from.currencyCode] : undefined;

/** A transfer that the bank has made ready. Its review shows this and sends it, whatever the form says by then. */
export interface ReadyTransfer extends Entered {
  /** By which it is confirmed. */
  made: MadeReady;
  cost?: Pick<Payment, "exchangeRate" | "amount" | "debitAmount">;
}

/** Has the bank look at it: what it refuses is said while it can be mended, with the name that the transfer has among the others. */
export async function makeReady(entered: Entered, name: string): Promise<ReadyTransfer> {
  const { target, from, amount, remarks } = entered;
  const order = {
    debitAccountId: from!.id,
    payeeId: target!.value,
    amount: { amount: amount!, currency: localCurrency() },
    remarks,
    schedule: scheduleOf(entered),
  };
  const made = await createPayment("internal", order, { showMessage: false }).catch((failed: FailedCall) => {
    const { detail } = failed.serverMessage;
    if (detail) showMessages(null, [withLabel(name, detail)]);
    throw failed;
  });
  const question = quotedFor(entered);
  const quote = question && (await unlessFailed(() => fetchPaymentQuote(...question)));
  const untold = question && !quote && made.paymentId;
  return { ...entered, made, cost: untold ? await unlessFailed(() => fetchPayment("internal", untold)) : quote };
}

/** What has become of one transfer. */
export interface TransferOutcome {
  payee: string;
  from: string;
  amount: Amount;
  date: string;
  /** The HTTP status of its part. */
  status: number;
  reference?: string;
  hostReference?: string;
  uetr?: string;
  /** Only what was paid has one, not what waits for an approver or its day. */
  hasReceipt: boolean;
  failureReason?: string;
}

/** Each transfer has an answer of its own, in their order. The set has failed where none was taken. */
export async function sendAll(transfers: readonly ReadyTransfer[]): Promise<{ answer: Answer; outcomes: TransferOutcome[] }> {
  const { parts, ...answer } = await batchCalls(() => transfers.map(confirm), { showsResults: true });
  const status = answer.getResponseStatus();
  if (status >= 400 && parts.every((part) => !part.answer)) {
    const reasons = [...new Set(parts.flatMap(({ reason }) => reason ?? []))];
    showMessages(null, reasons);
    throw new FailedCall(status, { message: { detail: reasons[0] } });
  }
  const outcomes = parts.map((part, at) => outcomeOf(transfers[at]!, part));
  const isUnpaid = outcomes.every((outcome) => outcome.status >= 400 && outcome.status < 500);
  return { answer: isUnpaid ? asUnpaid(answer) : answer, outcomes };
}

const confirm = ({ made }: ReadyTransfer): Promise<Told> =>
  made.instructionId ? confirmInstruction(made.instructionId) : confirmPayment("internal", made.paymentId!);

type Told = Awaited<ReturnType<typeof confirmPayment>> & Partial<Awaited<ReturnType<typeof confirmInstruction>>>;

function outcomeOf({ target, from, amount, when, startDate }: Entered, { status, answer, reason }: BatchResult<Told>): TransferOutcome {
  const unpaid = answer && unpaidBy(answer);
  return {
    payee: target!.label,
    from: from!.id.displayValue,
    amount: { amount: amount!, currency: localCurrency() },
    date: when === "now" ? getDate("ISO_DATE") : startDate,
    status: unpaid ? 400 : status,
    reference: answer && (answer.payment?.referenceNumber ?? answer.status?.referenceNumber ?? answer.externalReferenceId),
    hostReference: answer?.externalReferenceId,
    uetr: answer?.payment?.uetr,
    hasReceipt: !unpaid && status < 202 && when === "now",
    failureReason: reason ?? unpaid?.failureReason,
  };
}
