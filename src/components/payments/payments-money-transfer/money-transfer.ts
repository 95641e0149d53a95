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
  /** True if the form starts with a repeated transfer. */
  repeat?: boolean;
}

export interface EnteredTransfer extends When {
  target: Target | null;
  /** Details of a one-time beneficiary, from here to `transferValue`. They are only used if there is no `target`. */
  way: Way;
  name: string;
  accountNumber: string;
  bankCode: string;
  bank: Bank | null;
  transferValue: string;
  from: Account | null;
  amount: number | null;
  /** The currency of an international payment. Empty until the user chooses one, unless it's taken from an earlier payment. */
  currency: string;
  network: string;
  charges: Charges;
  /** Number of the company's forex deal whose rate applies. Empty if there is none. */
  dealNumber: string;
  purpose: string;
  otherPurposeText: string;
  paymentDetails: string;
  remarks: string;
}

/**
 * Returns the details of a payee who was deleted since the earlier payment, so that they can be paid again as a one-time beneficiary.
 * Undefined if that isn't possible, e.g. if they were paid by mobile number: their account number consists of zeros.
 */
const deletedOf = (again: Again = {}) =>
  again.payeeId && again.creditAccountId !== payeeByMobile ? strangerOf({ ...again, payeeId: undefined }) : undefined;

/** Usual currencies for payments, by the country of the beneficiary's bank. */
const currencies: Record<string, string> = { GB: "GBP", AE: "AED", SG: "SGD", DE: "EUR", FR: "EUR", BE: "EUR" };
const currencyIn = (country = "") => currencies[country] ?? "USD";

/**
 * Returns the details of an earlier payment's one-time beneficiary. Undefined if the payment had a saved beneficiary, or was of a type that
 * needs one.
 */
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
/** True if the payment needs a choice of network. Payees with a mobile number and MMID are always paid by IMPS. */
export const choosesNetwork = (entered: EnteredTransfer): boolean =>
  transferWay(entered) === "domestic" && target(entered)?.accountNumber !== payeeByMobile;
const target = (entered: EnteredTransfer) => entered.target?.payee;

/** Returns the currency in which the money arrives. */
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

/** The view model of a transfer to a saved beneficiary or an own account or, if `isAdhoc` is true, to a one-time beneficiary. */
export const moneyTransfer = (component: ComponentParams<TransferParams>, isAdhoc = !!strangerOf(component.params.transferObject)) => {
  const { dashboard, params } = component;
  const entered = observable(start(params), {}, { deep: false });
  const wanted = params.transferDataPayee?.id ?? params.transferObject?.payeeId ?? params.transferObject?.creditAccountId;
  const stops: (() => void)[] = [];
  const form = trackEntries(component, entered);
  /**
   * Removes a payee who is no longer in the list, and tells the user. The amount is also removed if it was in a currency that no longer
   * applies.
   */
  const lose = (name: string | null | undefined, currency: string | undefined) => {
    Object.assign(entered, { target: null, currency: "" });
    if (currency !== currencyOf(entered)) entered.amount = null;
    showMessages(null, [format(common.gone, { name })], "WARN");
  };
  const vm = viewModel({
    ...form,
    /**
     * Leaves out the additional payment for today. It's a request of its own, and may already be paid when the repeated one is sent back.
     */
    enteredSoFar: () => form.enteredSoFar({ ...entered, transfertoday: false }),
    isAdhoc,
    from: params.transferObject?.debitAccountId,
    /** True if the payment still goes to the payee of the favourite that it was started from. */
    get isFavourite(): boolean {
      const paid = entered.target?.value ?? entered.accountNumber;
      return !!params.transferObject?.isFavoriteTransaction && paid === wanted;
    },
    /** True once the bank has prepared the transfer for its review. */
    stageTwo: false,
    paymentId: "",
    todayId: undefined as string | undefined,
    /** The network that the user has chosen. It's remembered even while it doesn't accept the amount. */
    chosenNetwork: entered.network,
    targets: reading(
      async (): ReturnType<typeof fetchTargets> => (vm.isAdhoc ? [] : fetchTargets()),
      (targets) => {
        const before = entered.target; // set if the request was sent back to its maker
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
      // The chosen purpose may not be available for another type of payment.
      const isKnown = vm.isAdhoc || !!entered.target;
      if (isKnown && purposes.every(({ code }) => code !== entered.purpose)) entered.purpose = "";
    }),
    limits: reading(fetchAvailableLimits),
    networks: reading(fetchNetworks),

    /** The currency of the amount. Empty until the payee of an earlier payment has been read, as the amount is already filled in. */
    get currency(): string {
      const { value, partial, busy } = vm.targets;
      const isAwaited = wanted && (!value || (!entered.target && (partial || busy)));
      return isAwaited ? "" : currencyOf(entered);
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
            if (offers) entered.network = networkFor(offers, vm.chosenNetwork); // keeps the choice while the networks are being reloaded
          },
        ),
      );
    },
    closed() {
      for (const stop of stops.splice(0)) stop();
      vm.stageTwo = false;
    },
    /** Sets who is paid. An own account can't also be the one that pays, so it's removed there. */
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
          vm.networks.retry(); // the chosen network may have closed in the meantime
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

/** Opens the review of a prepared payment. Back returns to the form with its entries. */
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
