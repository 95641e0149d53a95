import { observable, reaction } from "mobx";
import { readOnChange } from "@/base-models/calls/read-on-change";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { localCurrency } from "@/base-models/money";
import type { FailedCall } from "@/base-models/request";
import type { TransferDataPayee } from "@/components/payee/pay-payee";
import { trackEntries } from "@/framework/elements/api/forms/entries";
import { canOpen } from "@/framework/elements/api/links/offered";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import type { Bank } from "@/records/banks";
import { payeeByMobile } from "@/records/payees";
import { fetchPaymentPurposes } from "@/records/payment-purposes";
import { type Charges, fetchAvailableLimits, type Payment } from "@/records/payments";
import { nls as cancelQuestions } from "@/resources/nls/cancel-questions";
import { nls as common } from "@/resources/nls/payments-common";
import type { Again } from "../again";
import { createPayment, fetchNetworks, networkFor, type Order, type Way, wayOf, ways } from "../payments";
import type { TransferData } from "./review-payment";
import { nls } from "./review-payment.texts";
import { paysToday, scheduleOf, startNow, type When } from "./schedule";
import { fetchTargets, type Target } from "./targets";

export interface TransferParams {
  /** The beneficiary that was just added or chosen. */
  transferDataPayee?: TransferDataPayee;
  /** A transfer to make again. */
  transferObject?: Again;
  /** The transfer is to be repeated. */
  repeat?: boolean;
}

export interface EnteredTransfer extends When {
  target: Target | null;
  /** Who is paid this once, where nobody was chosen. */
  way: Way;
  name: string;
  accountNumber: string;
  bankCode: string;
  bank: Bank | null;
  transferValue: string;
  from: Account | null;
  amount: number | null;
  /** What is sent abroad, once the customer or an earlier payment has said it. */
  currency: string;
  network: string;
  charges: Charges;
  /** Of a deal that the company has booked, whose rate it pays by. */
  dealNumber: string;
  purpose: string;
  otherPurposeText: string;
  paymentDetails: string;
  remarks: string;
}

/** Whom a payment went to whose beneficiary was deleted since: he can be paid once more all the same, but not by a number of zeros. */
const deletedOf = (again: Again = {}) =>
  again.payeeId && again.creditAccountId !== payeeByMobile ? strangerOf({ ...again, payeeId: undefined }) : undefined;

/** What is paid in most often where the beneficiary's bank is. */
const currencies: Record<string, string> = { GB: "GBP", AE: "AED", SG: "SGD", DE: "EUR", FR: "EUR", BE: "EUR" };
const currencyIn = (country = "") => currencies[country] ?? "USD";

/** Who was paid before without being kept as a beneficiary. */
function strangerOf({ payeeId, transactionType = "", accountName = "", creditAccountId, bankCode = "", otherDetails }: Again = {}) {
  const way = wayOf(transactionType);
  if (payeeId || !way || !["internal", "domestic", "peerToPeer"].includes(way)) return undefined;
  const { transferValue = "" } = (otherDetails ?? {}) as { transferValue?: string };
  return { way, name: accountName, accountNumber: creditAccountId ?? "", bankCode, transferValue };
}

function start({ transferObject: again, repeat }: TransferParams): EnteredTransfer {
  return {
    ...startNow(repeat ? "repeat" : "now"),
    target: null,
    way: "internal",
    name: "",
    accountNumber: "",
    bankCode: "",
    bank: null,
    transferValue: "",
    ...strangerOf(again),
    from: null,
    amount: again?.amount ?? null,
    currency: (wayOf(again?.transactionType ?? "") === "international" && again?.currency) || "",
    network: again?.network ?? "",
    charges: (again?.charges as "SHA" | undefined) ?? "SHA",
    dealNumber: again?.dealNumber ?? "",
    purpose: again?.purpose ?? "",
    otherPurposeText: again?.otherPurposeText ?? "",
    paymentDetails: (again?.otherDetails as Payment["otherDetails"])?.paymentDetails ?? "",
    remarks: again?.remarks ?? "",
  };
}

export const transferWay = ({ target, way }: EnteredTransfer): Way => target?.way ?? way;
const bankOf = ({ target, bank }: EnteredTransfer): string => (target ? (target.payee?.bankDetails?.code ?? "") : (bank?.code ?? ""));
/** Whoever is paid by mobile number and MMID is always paid by IMPS. */
export const choosesNetwork = (entered: EnteredTransfer): boolean =>
  transferWay(entered) === "domestic" && target(entered)?.accountNumber !== payeeByMobile;
const target = (entered: EnteredTransfer) => entered.target?.payee;

/** In which the money arrives. */
export const currencyOf = (entered: EnteredTransfer): string =>
  transferWay(entered) === "international"
    ? entered.currency || currencyIn(target(entered)?.bankDetails?.country)
    : (entered.target?.account?.currencyCode ?? localCurrency());

function orderOf(entered: EnteredTransfer): Order {
  const { from, amount, network, charges, dealNumber, purpose, otherPurposeText, paymentDetails, remarks } = entered;
  const way = transferWay(entered);
  const isAbroad = way === "international";
  return {
    ...receiverOf(entered),
    debitAccountId: from!.id,
    amount: { amount: amount!, currency: currencyOf(entered) },
    remarks,
    ...(way !== "self" && { purpose: purpose || undefined, otherPurposeText: purpose === "OTH" ? otherPurposeText : undefined }),
    ...(way === "domestic" && { network: choosesNetwork(entered) ? network : "IMPS" }),
    ...(isAbroad && { charges, paymentDetails, dealNumber: dealNumber || undefined }),
  };
}

function receiverOf({ target, way, name, accountNumber, bank, transferValue }: EnteredTransfer): Partial<Order> {
  if (target) return target.account ? { creditAccountId: target.account.id } : { payeeId: target.value };
  if (way === "peerToPeer") return { beneficiary: { name, transferMode: transferValue.includes("@") ? "EMAIL" : "MOBILE", transferValue } };
  return { beneficiary: { name, accountNumber, ...(way === "domestic" && { bankCode: bank!.code, bankName: bank!.name }) } };
}

export type MoneyTransfer = ReturnType<typeof moneyTransfer>;

/** A transfer to a beneficiary, an own account or, without either, to somebody who isn't kept. */
export const moneyTransfer = (component: ComponentParams<TransferParams>, isAdhoc = !!strangerOf(component.params.transferObject)) => {
  const { dashboard, params } = component;
  const entered = observable(start(params), {}, { deep: false });
  const wanted = params.transferDataPayee?.id ?? params.transferObject?.payeeId ?? params.transferObject?.creditAccountId;
  const stops: (() => void)[] = [];
  const form = trackEntries(component, entered);
  /** Who was to be paid is gone, and with him an amount in a currency of his. */
  const lose = (name: string | null | undefined, currency: string | undefined) => {
    Object.assign(entered, { target: null, currency: "" });
    if (currency !== currencyOf(entered)) entered.amount = null;
    showMessages(null, [format(common.gone, { name })], "WARN");
  };
  const vm = viewModel({
    ...form,
    /** What was to be paid at once beside a repeated payment is a request of its own, and may be paid by the time that the other one is sent back. */
    enteredSoFar: () => form.enteredSoFar({ ...entered, transfertoday: false }),
    isAdhoc,
    from: params.transferObject?.debitAccountId,
    /** The same person is paid as by the favourite that it began with. */
    get isFavourite(): boolean {
      const paid = entered.target?.value ?? entered.accountNumber;
      return !!params.transferObject?.isFavoriteTransaction && paid === wanted;
    },
    /** The transfer is made ready, and is to be reviewed. */
    stageTwo: false,
    paymentId: "",
    todayId: undefined as string | undefined,
    /** The network that the payer has chosen, also while it doesn't take the amount. */
    chosenNetwork: entered.network,
    targets: reading(
      async (): ReturnType<typeof fetchTargets> => (vm.isAdhoc ? [] : fetchTargets()),
      (targets) => {
        const before = entered.target; // of an instruction that was sent back
        entered.target ??= targets.find(({ value }) => value === wanted) ?? null;
        if (vm.isAdhoc || vm.targets.partial) return;
        if (before) {
          if (targets.every(({ value }) => value !== before.value)) lose(before.label, currencyOf(entered));
          return;
        }
        const { transferObject: again } = params;
        if (!again || !wanted || entered.target) return;
        const deleted = canOpen("adhoc-payments") && deletedOf(again);
        if (deleted) {
          Object.assign(entered, deleted);
          vm.isAdhoc = true;
          dashboard.headerName = common.help.adhocTransfer;
          return;
        }
        const isOwn = wayOf(again.transactionType ?? "") === "self";
        lose(isOwn ? again.creditAccountDisplayValue : again.accountName, again.currency);
      },
    ),
    purposes: reading(fetchPaymentPurposes, (purposes) => {
      // Another way to pay may not have the purpose that was chosen.
      const isKnown = vm.isAdhoc || !!entered.target;
      if (isKnown && purposes.every(({ code }) => code !== entered.purpose)) entered.purpose = "";
    }),
    limits: reading(fetchAvailableLimits),
    networks: reading(fetchNetworks),

    /** In which the amount is meant. Whoever pays the same person again has an amount before its beneficiary is there. */
    get currency(): string {
      return wanted && !vm.targets.value ? "" : currencyOf(entered);
    },
    get transferOn() {
      return entered.when === "now" ? "now" : "later";
    },
    opened() {
      dashboard.headerName = vm.isAdhoc ? common.help.adhocTransfer : nls.paymentDetails.transactionName;
      dashboard.cancelQuestion = cancelQuestions.payment;
      vm.targets.readOnce();
      stops.push(
        reaction(
          () => ways[transferWay(entered)].taskCode,
          (taskCode) => vm.purposes.read(taskCode),
          { fireImmediately: true },
        ),
        reaction(
          () => [ways[transferWay(entered)].taskCode, entered.target?.payee?.id] as const,
          ([taskCode, payeeId]) => vm.limits.read(taskCode, payeeId),
          { fireImmediately: true },
        ),
        readOnChange(vm.networks, () => (choosesNetwork(entered) ? [entered.amount, bankOf(entered), !paysToday(entered)] : undefined)),
        reaction(
          () => vm.networks.value,
          (offers) => {
            if (offers) entered.network = networkFor(offers, vm.chosenNetwork); // while they are read anew, the choice stays
          },
        ),
      );
    },
    closed() {
      for (const stop of stops.splice(0)) stop();
      vm.stageTwo = false;
    },
    /** Money can't go back to the account that it comes from. */
    chooseTarget(target: Target | null) {
      entered.target = target;
      if (target?.value === entered.from?.id.value) entered.from = null;
    },

    async review() {
      const order = orderOf(entered);
      const schedule = scheduleOf(entered);
      const way = transferWay(entered);
      const make = (one: Order) =>
        createPayment(way, one).catch((failed: FailedCall) => {
          vm.networks.retry(); // one that was open when the form asked may have closed since
          throw failed;
        });
      const { paymentId, instructionId } = await make({ ...order, schedule });
      const today = schedule?.frequency && entered.transfertoday ? await make(order) : undefined;
      vm.todayId = today?.paymentId;
      vm.paymentId = instructionId ?? paymentId;
      vm.stageTwo = true;
      if (way !== "self") await openReview(vm, reviews[way], dashboard);
    },
  });
  return vm;
};

const reviews = {
  internal: "review-payment-internal",
  domestic: "review-payment-domestic",
  international: "review-payment-international",
  peerToPeer: "review-payment-peer-to-peer",
  domesticDraft: "review-domestic-demand-draft",
  internationalDraft: "review-international-demand-draft",
} as const;

type Reviewed = Pick<MoneyTransfer, "stageTwo" | "transferOn" | "paymentId" | "todayId">;

/** Leads to the review of what was made ready. Back returns to the transfer as it was left. */
export function openReview(
  transfer: Reviewed,
  review: (typeof reviews)[keyof typeof reviews] | "review-payment-self",
  dashboard: ComponentParams["dashboard"],
): Promise<void> {
  const { transferOn, paymentId } = transfer;
  const transferData: TransferData = {
    header: dashboard.headerName,
    reviewMode: true,
    ...(transferOn === "later" ? { instructionId: paymentId } : { paymentId }),
  };
  return dashboard.loadComponent(review, { transferData, retainedData: transfer }, transfer);
}
