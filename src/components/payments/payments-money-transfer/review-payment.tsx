import { reading } from "@/base-models/calls/reading";
import { unlessLate } from "@/base-models/calls/unless-late";
import { dayOf, getDate } from "@/base-models/dates";
import { format, formatDate, joinTexts } from "@/base-models/formatters";
import { sumOf } from "@/base-models/money";
import type { Answer, Numbered } from "@/base-models/request";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import type { Confirmation, FollowUp, TransactionOutcome } from "@/framework/elements/api/confirm-screen/confirmation";
import { isCompleted, type TransactionRecord } from "@/framework/elements/api/confirm-screen/transaction-status";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { valueAsText } from "@/framework/elements/api/display/value";
import { Review } from "@/framework/elements/api/forms/review";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import { type ComponentParams, type ScreenName, screen, viewModel } from "@/framework/screen";
import { fetchPaymentPurposes, type PaymentPurpose } from "@/records/payment-purposes";
import type { Instruction, Payment } from "@/records/payments";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { nls as common, decided, decidedStatus } from "@/resources/nls/payments-common";
import { payAgain } from "../again";
import { saveFavourite } from "../favorites/save-favourite";
import { confirmInstruction, confirmPayment, fetchInstruction, fetchPayment, hasFailed, unpaidBy, type Way } from "../payments";
import { nls as history } from "../standing-instruction-detail/texts";
import { Due } from "./due";
import { paymentRows } from "./payment-rows";
import { nls } from "./review-payment.texts";
import { nls as transferTexts } from "./texts";

/** Passed from a payment form to its review. `paymentId` is set for a payment today, `instructionId` for a later or repeated one. */
export interface TransferData {
  header: string | null;
  reviewMode: true;
  paymentId?: string;
  instructionId?: string;
}

interface Params {
  transferData?: TransferData;
  /** The view model of the payment form, to which Back returns. */
  retainedData?: object;
  /** Passed instead of `transferData` if an approver opens the review. */
  data?: Pick<TransferData, "paymentId" | "instructionId">;
  mode?: "approval";
}

/** Members of the payment form's view model that its review reads. */
interface Transfer {
  /** ID of the additional payment for today, if an instruction has one. */
  todayId?: string;
  /** True if the payment was started from a favourite. It isn't offered as a new one then. */
  isFavourite?: boolean;
}

type Told = Answer<{ payment?: Payment; instruction?: Instruction } & Numbered & Pick<TransactionRecord, "unpaid">>;

/** Marks the response if the bank accepted the payment, but couldn't make it. */
function withUnpaid(answer: Told): Told {
  const unpaid = unpaidBy(answer);
  return unpaid ? Object.assign(answer, { unpaid: { reason: unpaid.failureReason } }) : answer;
}

/**
 * Adds the details of the prepared payment to the response, as a bank may return only a reference number. A request that isn't completed
 * stays as it is.
 */
function withOrder(answer: Told, kind: "payment" | "instruction", order: Payment | Instruction): Told {
  const { referenceNumber } = answer.status ?? {};
  return isCompleted(answer) ? Object.assign(answer, { [kind]: { ...order, referenceNumber, ...answer[kind] } }) : answer;
}

const { actions } = confirmTexts.confirm;
const { confirmScreen } = common;

/** The additional payment for today is sent separately from the instruction. */
const today = { name: nls.paymentDetails.transfertoday, failed: confirmScreen.paynow.fail, unknown: confirmScreen.paynow.unknown };

/**
 * Returns the confirmation's message, e.g. for a payment that is still being processed or for one on a later day. Undefined if the usual
 * one fits.
 */
const messages = ({ status, transactionResponse }: TransactionOutcome) => {
  const { payment, instruction } = transactionResponse as Partial<Told>;
  if (status === "INITIATED") return confirmScreen.corpMaker;
  if (status === "REJECT_BY_HOST") return undefined;
  // An instruction hasn't paid anything yet.
  if (instruction) return instruction.frequency ? confirmScreen.SI.success : confirmScreen.corpMaker;
  if (payment?.transactionType.endsWith("DRAFT")) return issued(payment);
  if (payment?.status === "SNT") return payment.network === "IMPS" ? confirmScreen.progressMessageimps : confirmScreen.progressMessage;
};

/** Says where a demand draft was sent. Undefined if the bank didn't return the name or the address. */
const issued = ({ amount, payeeAccountName, payeeNickName: name = payeeAccountName, otherDetails }: Payment) => {
  const address = joinTexts(addressLines(otherDetails?.delivery?.address ?? {}));
  return name && address ? format(nls.demandDraft["confirm-msg"], { amount: valueAsText(amount), name, address }) : undefined;
};

/**
 * True if the payment is still being processed, or if its instruction hasn't ended. The latter includes an instruction whose day came while
 * it awaited approval, until the bank has paid it.
 */
const isPending = ({ payment, instruction }: Partial<Told>): boolean =>
  instruction ? instruction.status !== "END" : payment?.status === "SNT";
const scheduledOn = ({ instruction }: Partial<Told>): string | undefined => {
  if (!instruction) return undefined;
  const { startDate, nextDate = startDate } = instruction;
  return dayOf(nextDate) > getDate("ISO_DATE") ? `${transferTexts.scheduledOn} ${formatDate(nextDate)}` : undefined;
};

/** Says how much was paid immediately after the approval. Undefined if nothing was. */
function paidAtOnce({ instruction }: Partial<Told>): string | undefined {
  const paid = instruction?.executions?.filter((payment) => !hasFailed(payment)) ?? [];
  if (!paid.length) return undefined;
  const { currency } = paid[0]!.amount;
  const amounts = paid.map(({ amount }) => amount.amount);
  return format(nls.paidAtOnce, { amount: valueAsText({ amount: sumOf(amounts, currency), currency }) });
}

const openAgain = (label: string, name: ScreenName, params: object = {}): FollowUp => ({
  label,
  opens: name,
  onClick: ({ dashboard }) => dashboard.loadNamed(name, params),
});

/** Creates the review of a prepared payment or instruction, for one type of payment. */
export const reviewPayment = (way: Way) =>
  screen(
    ({ params, rootModel }: ComponentParams<Params, Transfer | undefined>) => {
      const { data, transferData } = params;
      const { paymentId, instructionId } = data ?? transferData ?? {};
      const vm = viewModel({
        /** True if the review is shown to an approver. */
        isStored: !!data,
        todayId: rootModel?.todayId,
        isFavourite: rootModel?.isFavourite,
        /** The response to the additional payment for today. */
        today: undefined as Told | undefined,
        order: reading(async () => {
          const [order, purposes] = await Promise.all([
            instructionId ? fetchInstruction(instructionId) : fetchPayment(way, paymentId!),
            unlessLate(fetchPaymentPurposes),
          ]);
          return { order, purposes: purposes ?? [] };
        }),
        /** Adds the payment's details to the response to the payment or to an approver's decision. */
        withDetails: (answer: Told) => withOrder(answer, instructionId ? "instruction" : "payment", vm.order.value!.order),
        async send(): Promise<Told> {
          const { order } = vm.order.value!;
          const sent = instructionId ? confirmInstruction(instructionId, order) : confirmPayment(way, paymentId!, order);
          return withUnpaid(vm.withDetails(await sent));
        },
        async sendToday() {
          const { order } = vm.order.value!;
          vm.today = withUnpaid(withOrder(await confirmPayment(way, vm.todayId!, order), "payment", order));
          return vm.today;
        },
      });
      return vm;
    },
    (vm) => (
      <Loaded reading={vm.order}>
        {({ order, purposes }) => (
          <>
            {vm.isStored && ("startDate" in order ? <Due date={order.startDate} by={order} /> : <Due date={order.valueDate} isForNow />)}
            <Review<Told>
              transactionName={transactionNames[way]}
              banner={
                vm.todayId
                  ? common.reviewHeaderMsgPayNowSI
                  : joinTexts([nls[way].reviewHeaderMsg, way === "peerToPeer" && nls[way].claim], " ")
              }
              rows={[...paymentRows(way, order, purposes), !!vm.todayId && { label: today.name, value: order.amount, main: true }]}
              onConfirm={vm.send}
              then={vm.todayId ? { ...today, send: vm.sendToday } : undefined}
              messages={vm.isStored ? decided : messages}
              followUps={waysOn(way)}
              atEachStatus={vm.isStored}
              confirmation={(answer) => ({
                ...confirmationOf(way, vm.isStored ? vm.withDetails(answer) : answer, purposes, vm.isFavourite),
                ...(vm.today?.payment && !vm.today.unpaid && besides(way, answer, vm.today.payment, purposes)),
                ...(vm.isStored && {
                  successMessage: { ...decided, FINAL_LEVEL_APPROVED: paidAtOnce(answer) ?? decided.FINAL_LEVEL_APPROVED },
                  statusMessages: { ...decidedStatus, FINAL_LEVEL_APPROVED: scheduledOn(answer) },
                }),
              })}
            />
          </>
        )}
      </Loaded>
    ),
    { reads: "order" },
  );

const transactionNames: Record<Way, string> = {
  self: nls.paymentDetails.transactionName,
  internal: common.transfers.internal,
  domestic: common.transfers.domestic,
  international: common.transfers.international,
  peerToPeer: nls.peerToPeer.header,
  domesticDraft: common.transfers.domesticDraft,
  internationalDraft: common.transfers.internationalDraft,
};

const waysOn = (way: Way): FollowUp[] => [
  openAgain(actions.makeAnotherTransfer, way.endsWith("Draft") ? "issue-demand-draft" : "payments-money-transfer"),
  openAgain(actions.morePaymentOptions, "payment-landing"),
];

function confirmationOf(
  way: Way,
  { payment, instruction }: Told,
  purposes: readonly PaymentPurpose[],
  isFavourite?: boolean,
): Confirmation {
  const order = payment ?? instruction;
  if (!order) return {};
  const isDraft = way.endsWith("Draft");
  return {
    pending: isPending({ payment, instruction }),
    statusMessages: { AUTO_AUTH: scheduledOn({ instruction }) },
    confirmScreenDetails: [
      { label: confirmTexts.confirm.rrn, value: payment?.rrn, result: true },
      { label: "UETR", value: payment?.uetr, result: true },
      { heading: confirmScreen.subHeader.common },
      ...paymentRows(way, order, purposes),
      ...(instruction?.frequency ? (instruction.executions ?? []).flatMap((paid) => todayRows(way, paid)) : []),
    ],
    eReceiptRequired: payment && (way === "domestic" || "internal"),
    actions: [
      payment?.status === "SNT" && !!payment.rrn && openAgain(common.help.impsInquiry, "imps-status-inquiry", { rrn: payment.rrn }),
      !!payment && !isDraft && !isFavourite && saveFavourite(payment.referenceNumber),
      !!payment && !isDraft && !!(payment.payeeId || way === "self") && repeat(payment),
      !!payment && !payment.payeeId && ["internal", "domestic"].includes(way) && keepPayee(way, payment),
    ],
  };
}

/** Returns the confirmation of a repeated payment that was also made today. */
const besides = (way: Way, { instruction }: Told, today: Payment, purposes: readonly PaymentPurpose[]): Confirmation => ({
  successMessage: `${confirmScreen.SI.success} ${today.status === "SNT" ? confirmScreen.progressMessage : confirmScreen.paynow.success}`,
  confirmScreenDetails: [
    { heading: confirmScreen.subHeader.repeat },
    ...paymentRows(way, instruction!, purposes),
    ...todayRows(way, today),
  ],
});

/** Returns the rows about today's payment of a repeated transfer, with the reason if it failed. */
const todayRows = (way: Way, { referenceNumber, rrn, valueDate, amount, failureReason }: Payment): SectionedRows => [
  { heading: confirmScreen.subHeader.today },
  { label: confirmTexts.confirm.referenceNo, value: referenceNumber },
  { label: confirmTexts.confirm.rrn, value: rrn },
  { label: nls[way].date, value: valueDate },
  { label: nls.paymentDetails.amount, value: amount },
  { label: history.payments.details.failureReason, value: failureReason },
];

/** Offers to save a one-time beneficiary, in a form that is already filled in. */
const keepPayee = (way: Way, { payeeAccountName = "", creditAccountId, bankDetails, network = "", otherDetails }: Payment): FollowUp => {
  const { mobileNo, mmid = "" } = otherDetails ?? {};
  const account = { accountNumber: creditAccountId?.value ?? "", bankDetailsCode: bankDetails?.code ?? "", network };
  return openAgain(actions.adhocPayee, "bank-account-payee", {
    fromAdhoc: {
      payeeName: payeeAccountName,
      ...(mobileNo
        ? { currentAccountType: "IMPS_MMID", mobileNo, mmid }
        : way === "internal"
          ? { currentAccountType: "INTERNAL", accountNumber: account.accountNumber }
          : { currentAccountType: "DOMESTIC", ...account }),
    },
  });
};

/** Offers to set up the same transfer as a repeated one. */
const repeat = (payment: Payment): FollowUp => ({
  label: actions.repeat,
  opens: "payments-money-transfer",
  onClick: ({ dashboard }) => payAgain(dashboard, payment, true),
});
