import { reading } from "@/base-models/calls/reading";
import { unlessLate } from "@/base-models/calls/unless-late";
import { dayOf, getDate } from "@/base-models/dates";
import { format, formatDate, joinTexts } from "@/base-models/formatters";
import { sumOf } from "@/base-models/money";
import { type Answer, FailedCall, type Numbered } from "@/base-models/request";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import type { Confirmation, FollowUp, TransactionOutcome } from "@/framework/elements/api/confirm-screen/confirmation";
import { isCompleted } from "@/framework/elements/api/confirm-screen/transaction-status";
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
import { asUnpaid, confirmInstruction, confirmPayment, fetchInstruction, fetchPayment, hasFailed, unpaidBy, type Way } from "../payments";
import { nls as history } from "../standing-instruction-detail/texts";
import { Due } from "./due";
import { paymentRows } from "./payment-rows";
import { nls } from "./review-payment.texts";
import { nls as transferTexts } from "./texts";

/** What the transfer hands to its review: what is paid now stands under the first id, what is for later under the second. */
export interface TransferData {
  header: string | null;
  reviewMode: true;
  paymentId?: string;
  instructionId?: string;
}

interface Params {
  transferData?: TransferData;
  /** The transfer's own model, to which Back returns. */
  retainedData?: object;
  /** What an approver gets of it. */
  data?: Pick<TransferData, "paymentId" | "instructionId">;
  mode?: "approval";
}

/** What the transfer gives its review beside the parameters. */
interface Transfer {
  /** The payment for today, which was asked for beside an instruction. */
  todayId?: string;
  /** It was made by one already: another would be its twin. */
  isFavourite?: boolean;
}

type Told = Answer<{ payment?: Payment; instruction?: Instruction } & Numbered>;

function unlessUnpaid(answer: Told): Told {
  const unpaid = unpaidBy(answer);
  return unpaid ? asUnpaid(answer, unpaid.failureReason) : answer;
}

/** Once it is done, an answer may say no more than its number: the rest stays as the bank has made it ready. */
function withOrder(answer: Told, kind: "payment" | "instruction", order: Payment | Instruction): Told {
  const { referenceNumber } = answer.status ?? {};
  return isCompleted(answer) ? Object.assign(answer, { [kind]: { ...order, referenceNumber, ...answer[kind] } }) : answer;
}

const { actions } = confirmTexts.confirm;
const { confirmScreen } = common;

/** A payment for today beside an instruction is a request of its own. */
const today = { name: nls.paymentDetails.transfertoday, failed: confirmScreen.paynow.fail, unknown: confirmScreen.paynow.unknown };

/** Told of a payment that is on its way, and of one for later. */
const messages = ({ status, transactionResponse }: TransactionOutcome) => {
  const { payment, instruction } = transactionResponse as Partial<Told>;
  if (status === "INITIATED") return confirmScreen.corpMaker;
  if (status === "REJECT_BY_HOST") return undefined;
  // Nothing was paid yet.
  if (instruction) return instruction.frequency ? confirmScreen.SI.success : confirmScreen.corpMaker;
  if (payment?.transactionType.endsWith("DRAFT")) return issued(payment);
  if (payment?.status === "SNT") return payment.network === "IMPS" ? confirmScreen.progressMessageimps : confirmScreen.progressMessage;
};

/** Says where a draft goes, if the bank has told it. */
const issued = ({ amount, payeeAccountName, payeeNickName: name = payeeAccountName, otherDetails }: Payment) => {
  const address = joinTexts(addressLines(otherDetails?.delivery?.address ?? {}));
  return name && address ? format(nls.demandDraft["confirm-msg"], { amount: valueAsText(amount), name, address }) : undefined;
};

/** What is on its way, or left for a later day, isn't completed yet. That day may have come while it waited for an approver: the bank is to pay it then. */
const isPending = ({ payment, instruction }: Partial<Told>): boolean =>
  instruction ? instruction.status !== "END" : payment?.status === "SNT";
const scheduledOn = ({ instruction }: Partial<Told>): string | undefined => {
  if (!instruction) return undefined;
  const { startDate, nextDate = startDate } = instruction;
  return dayOf(nextDate) > getDate("ISO_DATE") ? `${transferTexts.scheduledOn} ${formatDate(nextDate)}` : undefined;
};

/** What has left the account as soon as it was approved. */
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

/** The review of each way to pay, of what the bank has made ready. */
export const reviewPayment = (way: Way) =>
  screen(
    ({ params, rootModel }: ComponentParams<Params, Transfer | undefined>) => {
      const { data, transferData } = params;
      const { paymentId, instructionId } = data ?? transferData ?? {};
      const vm = viewModel({
        /** An approver decides on it. */
        isStored: !!data,
        todayId: rootModel?.todayId,
        isFavourite: rootModel?.isFavourite,
        /** What became of it. */
        today: undefined as Told | undefined,
        order: reading(async () => {
          const [order, purposes] = await Promise.all([
            instructionId ? fetchInstruction(instructionId) : fetchPayment(way, paymentId!),
            unlessLate(fetchPaymentPurposes),
          ]);
          return { order, purposes: purposes ?? [] };
        }),
        /** What has come of an approver's decision. */
        decided: (answer: Told) => withOrder(answer, instructionId ? "instruction" : "payment", vm.order.value!.order),
        async send(): Promise<Told> {
          const { order } = vm.order.value!;
          return unlessUnpaid(
            instructionId
              ? withOrder(await confirmInstruction(instructionId, order), "instruction", order)
              : withOrder(await confirmPayment(way, paymentId!, order), "payment", order),
          );
        },
        async sendToday() {
          const { order } = vm.order.value!;
          const today = withOrder(await confirmPayment(way, vm.todayId!, order), "payment", order);
          const unpaid = unpaidBy(today);
          if (unpaid) throw new FailedCall(400, { message: { detail: unpaid.failureReason } });
          vm.today = today;
          return today;
        },
      });
      return vm;
    },
    (vm) => (
      <Loaded reading={vm.order}>
        {({ order, purposes }) => (
          <>
            {vm.isStored && ("startDate" in order ? <Due on={order.startDate} /> : <Due on={order.valueDate} isForNow />)}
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
                ...confirmationOf(way, vm.isStored ? vm.decided(answer) : answer, purposes, vm.isFavourite),
                ...(vm.today?.payment && besides(way, answer, vm.today.payment, purposes)),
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
      { label: confirmTexts.confirm.rrn, value: payment?.rrn },
      { label: "UETR", value: payment?.uetr },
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

/** Tells of an instruction and of the same payment made today. */
const besides = (way: Way, { instruction }: Told, today: Payment, purposes: readonly PaymentPurpose[]): Confirmation => ({
  successMessage: `${confirmScreen.SI.success} ${today.status === "SNT" ? confirmScreen.progressMessage : confirmScreen.paynow.success}`,
  confirmScreenDetails: [
    { heading: confirmScreen.subHeader.repeat },
    ...paymentRows(way, instruction!, purposes),
    ...todayRows(way, today),
  ],
});

/** What was paid today of a repeated payment, or why it wasn't. */
const todayRows = (way: Way, { referenceNumber, rrn, valueDate, amount, failureReason }: Payment): SectionedRows => [
  { heading: confirmScreen.subHeader.today },
  { label: confirmTexts.confirm.referenceNo, value: referenceNumber },
  { label: confirmTexts.confirm.rrn, value: rrn },
  { label: nls[way].date, value: valueDate },
  { label: nls.paymentDetails.amount, value: amount },
  { label: history.payments.details.failureReason, value: failureReason },
];

/** Leads to the form for a new beneficiary, which knows already who was paid. */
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

/** Leads to the same transfer, to be repeated. */
const repeat = (payment: Payment): FollowUp => ({
  label: actions.repeat,
  opens: "payments-money-transfer",
  onClick: ({ dashboard }) => payAgain(dashboard, payment, true),
});
