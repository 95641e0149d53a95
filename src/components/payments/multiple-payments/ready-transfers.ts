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
import { confirmInstruction, confirmPayment, createPayment, fetchPayment, type MadeReady, unpaidBy } from "../payments";
import { scheduleOf, type When } from "../payments-money-transfer/schedule";
import type { Target } from "../payments-money-transfer/targets";

/** The user's entries for one transfer. */
export interface Entered extends When {
  target: Target | null;
  from: Account | null;
  amount: number | null;
  remarks: string;
}

/**
 * Returns the parameters for the bank's quote. Undefined if entries are missing, or if the account is in the local currency, so that the
 * transfer costs just its amount.
 */
const quotedFor = ({ from, amount }: Entered): Parameters<typeof fetchPaymentQuote> | undefined =>
  from && amount && from.currencyCode !== localCurrency() ? [amount, localCurrency(), from.currencyCode] : undefined;

/** A transfer that the bank has prepared. The review shows and sends this, even if the form has changed in the meantime. */
export interface ReadyTransfer extends Entered {
  /** The ID by which the transfer is confirmed. */
  made: MadeReady;
  cost?: Pick<Payment, "exchangeRate" | "amount" | "debitAmount">;
}

/**
 * Has the bank prepare a transfer, so that the user can still correct it if the bank refuses. The bank's reason is then shown with the
 * transfer's name, e.g. “Transfer 2”.
 */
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

/** The outcome of one transfer. */
export interface TransferOutcome {
  payee: string;
  from: string;
  amount: Amount;
  date: string;
  /** The HTTP status of this transfer's part of the response. 400 if the bank accepted the transfer but couldn't carry it out. */
  status: number;
  reference?: string;
  hostReference?: string;
  uetr?: string;
  /** True if the money was paid, i.e. the transfer awaits neither approval nor a later day. */
  hasReceipt: boolean;
  failureReason?: string;
}

/**
 * Sends all transfers in one batch, and returns their outcomes in the same order. Throws if the bank accepted none of them. If none was
 * carried out although some were accepted, `answer` is marked as unpaid.
 */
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
  return { answer: isUnpaid ? Object.assign(answer, { unpaid: {} }) : answer, outcomes };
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
