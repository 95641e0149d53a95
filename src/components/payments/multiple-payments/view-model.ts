import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { dayAhead, getDate } from "@/base-models/dates";
import { format } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { localCurrency, sumOf } from "@/base-models/money";
import { type Answer, FailedCall, type Numbered } from "@/base-models/request";
import { baseService, type Part, together } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { ValidationTracker } from "@/framework/elements/api/fields/validation-tracker";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import type { fetchPaymentQuote, Payment } from "@/records/payments";
import { createPayment, fetchInstructions, fetchPayment, ways } from "../payments";
import { type Cost, newCost } from "../payments-money-transfer/cost";
import { scheduleOf, startNow, type When } from "../payments-money-transfer/schedule";
import { fetchTargets, type Target } from "../payments-money-transfer/targets";
import { nls } from "./multiple-payments.texts";

/** One transfer of the set. Only saved ones are reviewed and sent. */
export interface Transfer extends When {
  isSaved: boolean;
  fields: ValidationTracker;
  target: Target | null;
  from: Account | null;
  amount: number | null;
  remarks: string;
  /** What it costs, if the account is kept in another currency. */
  quote: Cost;
  /** As the bank has made it ready, where only that tells what it costs. */
  made?: Payment;
}

/** What the bank is asked for the cost; nothing where that is the amount itself. */
export const quotedFor = ({ from, amount }: Transfer): Parameters<typeof fetchPaymentQuote> | undefined =>
  from && amount && from.currencyCode !== localCurrency() ? [amount, localCurrency(), from.currencyCode] : undefined;

/** As many as one review can be read with care. */
export const most = 5;
/** How far ahead an instruction for the same beneficiary is worth a warning. */
const days = 7;

const blank = (): Transfer =>
  observable(
    {
      ...startNow(),
      isSaved: false,
      fields: new ValidationTracker(),
      target: null,
      from: null,
      amount: null,
      remarks: "",
      quote: newCost(),
    },
    {},
    { deep: false },
  );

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

export type MultiplePayments = ReturnType<typeof multiplePayments>;

export const totalOf = (transfers: readonly Transfer[]): Amount => ({
  amount: sumOf(transfers.map(({ amount }) => amount)),
  currency: localCurrency(),
});

export const multiplePayments = ({ dashboard }: ComponentParams) => {
  const vm = viewModel({
    transfers: observable([blank()], { deep: false }),
    /** Asked before unsaved ones are left behind. */
    asks: false,
    ids: [] as string[],
    /** Of each transfer that was sent, whether it waits for an approver or not. */
    outcomes: [] as TransferOutcome[],
    targets: reading(() => fetchTargets("INTERNAL")),
    upcoming: reading(() => fetchInstructions({ status: "ACT", toDate: dayAhead(days) })),
    get saved(): Transfer[] {
      return vm.transfers.filter(({ isSaved }) => isSaved);
    },
    get unsaved(): Transfer[] {
      return vm.transfers.filter(({ isSaved }) => !isSaved);
    },
    opened() {
      if (!vm.targets.value) vm.targets.read();
      vm.upcoming.read();
    },
    add() {
      if (vm.transfers.length < most) vm.transfers.push(blank());
      else showMessages(null, [format(nls.msg.maxPaymentCountLimitMsg, { count: most })]);
    },
    remove(transfer: Transfer) {
      vm.transfers.remove(transfer);
      if (!vm.transfers.length) vm.transfers.push(blank());
    },
    warningFor: ({ target }: Transfer) =>
      target && vm.upcoming.value?.some(({ payeeId }) => payeeId === target.value) ? format(nls.msg.upcomingPaymentMsg, { days }) : "",

    async proceed() {
      if (!vm.saved.length) return showMessages(null, [nls.msg.atleastonetxnmsg]);
      if (vm.unsaved.length) vm.asks = true;
      else await vm.review();
    },
    /** Has the bank look at each first: what it refuses is said while it can be mended. */
    async review() {
      vm.ids = [];
      for (const transfer of vm.saved) {
        const { target, from, amount, remarks } = transfer;
        const order = {
          debitAccountId: from!.id,
          payeeId: target!.value,
          amount: { amount: amount!, currency: localCurrency() },
          remarks,
        };
        const { paymentId, instructionId } = await createPayment("internal", { ...order, schedule: scheduleOf(transfer) });
        const question = quotedFor(transfer);
        if (question) await transfer.quote.read(...question);
        const isUntold = question && paymentId && !transfer.quote.value;
        transfer.made = isUntold ? await unlessFailed(() => fetchPayment("internal", paymentId)) : undefined;
        vm.ids.push(instructionId ? `payments/instructions/${instructionId}` : `${ways.internal.url}/${paymentId}`);
      }
      await dashboard.loadComponent("review-multiple-payments", {}, vm);
    },
    /** Each transfer has an answer of its own. The set has failed where none was taken. */
    async confirm(): Promise<Answer> {
      const { parts, ...answer } = await together(() => vm.ids.map((url): Promise<Answered> => baseService.patch({ url })), {
        tellsParts: true,
      });
      vm.outcomes = parts.map((part, at) => outcomeOf(vm.saved[at]!, part));
      const status = answer.getResponseStatus();
      if (status >= 400 && parts.every((part) => !part.answer)) {
        const reasons = [...new Set(parts.flatMap(({ reason }) => reason ?? []))];
        showMessages(null, reasons);
        throw new FailedCall(status, { message: { detail: reasons[0] } });
      }
      return answer;
    },
  });
  return vm;
};

interface Answered extends Numbered {
  externalReferenceId?: string;
  payment?: Payment;
}

const outcomeOf = ({ target, from, amount, when, startDate }: Transfer, { status, answer, reason }: Part<Answered>): TransferOutcome => ({
  payee: target!.label,
  from: from!.id.displayValue,
  amount: { amount: amount!, currency: localCurrency() },
  date: when === "now" ? getDate("ISO_DATE") : startDate,
  status,
  reference: answer && (answer.payment?.referenceNumber ?? answer.status?.referenceNumber ?? answer.externalReferenceId),
  hostReference: answer?.externalReferenceId,
  uetr: answer?.payment?.uetr,
  hasReceipt: !!answer?.payment,
  failureReason: reason,
});
