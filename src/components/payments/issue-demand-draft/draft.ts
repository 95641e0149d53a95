/*
 * Keeps the entries of a demand draft, prefills them from a repeated payment or a saved
 * beneficiary, and creates the payment from them. `opened` starts reading the limits and then
 * loads either the countries or the beneficiaries. `choose` takes over the type and address of a
 * beneficiary, and `review` sends the entries and hands the view model on to the review. A form
 * for a saved beneficiary can turn into a one-time form while it is open.
 */
import { observable, reaction } from "mobx";
import { enumeration } from "@/base-models/calls/enumeration";
import { readForEntry } from "@/base-models/calls/read-for-entry";
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { format } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { localCurrency } from "@/base-models/money";
import { canOpen } from "@/framework/elements/api/links/offered";
import { deliverTo, newDelivery } from "@/framework/elements/api/places/delivery";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import { fetchPayeeGroups, type Payee, payeePlaceOf, readPayee } from "@/records/payees";
import { fetchAvailableLimits, type KeptPayment } from "@/records/payments";
import { nls as common } from "@/resources/nls/payments-common";
import type { Again } from "../again";
import { createPayment, ways } from "../payments";
import { openReview } from "../payments-money-transfer/money-transfer";
import { scheduleOf, startNow } from "../payments-money-transfer/schedule";
import { deliveryModeOf, deliveryOptionOf } from "./delivery-mode";
import { nls } from "./texts";

export type DemandDraft = ReturnType<typeof demandDraft>;

/** The view model of a demand draft in favour of a saved beneficiary or, if `isAdhoc` is true, of a one-time beneficiary. */
export const demandDraft = ({ dashboard, params }: ComponentParams<Again>, heading: string, isAdhoc = false) => {
  const { payAtCity = "", payAtCountry = "", delivery: before } = (params.otherDetails ?? {}) as NonNullable<KeptPayment["otherDetails"]>;
  // False if no payment is repeated, so a new draft starts as a domestic one.
  const isAbroad = !!params.transactionType?.startsWith("INTERNATIONAL");
  // With `deep: false` only the fields are observable, and `from` holds the very account object
  // that was set. The currency of a repeated payment is taken over only if that was international:
  // one in "EUR" starts with "EUR", a domestic one with "USD", which the `currency` getter ignores
  // as long as the draft is domestic.
  const entered = observable(
    {
      ...startNow(),
      payeeId: params.payeeId ?? "",
      kind: isAbroad ? ("internationalDraft" as const) : ("domesticDraft" as const),
      name: params.accountName ?? "",
      payAtCity,
      payAtCountry,
      from: null as Account | null,
      amount: params.amount ?? null,
      /** The currency of an international draft. */
      currency: (isAbroad && params.currency) || "USD",
      remarks: params.remarks ?? "",
    },
    {},
    { deep: false },
  );
  const stops: (() => void)[] = [];
  const delivery = newDelivery();
  const deliverAt = ({ mode, branchCode, address }: NonNullable<Payee["delivery"]>) => {
    delivery.deliveryOption = deliveryOptionOf(mode);
    // Lays the given address over the present one, so fields that it lacks keep their values.
    // Without a first line no address is passed on, only the branch.
    deliverTo(delivery, { branchCode, ...(address?.line1 && { address: { ...delivery.address, ...address } }) });
  };
  // A one-time draft never reaches `choose` when it opens, so the address of a repeated one has to
  // be set here.
  if (before) deliverAt(before);
  const vm = viewModel({
    isAdhoc,
    entered,
    delivery,
    payees: reading(async () => {
      const payees = (await fetchPayeeGroups()).flatMap(({ listPayees = [] }) => listPayees);
      return payees.filter(({ payeeType }) => payeeType === "DEMANDDRAFT");
    }),
    countries: reading(() => enumeration("intCountry", "cz/v1")),
    limits: reading(fetchAvailableLimits),
    stageTwo: false,
    paymentId: "",
    todayId: undefined as string | undefined,
    get transferOn() {
      return entered.when === "now" ? "now" : "later";
    },
    /** The currency in which the draft is issued. */
    get currency() {
      return entered.kind === "internationalDraft" ? entered.currency : localCurrency();
    },
    async opened() {
      dashboard.headerName = vm.isAdhoc ? nls.adhocDraft : heading;
      // Reads the limits at once, and again whenever the type of draft or the beneficiary changes.
      stops.push(
        reaction(
          () => [ways[entered.kind].taskCode, entered.payeeId] as const,
          (asked) => vm.limits.read(...asked),
          { fireImmediately: true },
        ),
      );
      if (vm.isAdhoc) return vm.countries.read();
      // Must be determined before the wait, as the list has a value afterwards. If the list was
      // read earlier, the method ends after reading it again and leaves the entries as they are.
      const isNew = !vm.payees.value;
      const payees = await vm.payees.readValue();
      if (!isNew) return;
      // An empty id takes this way too. `choose` finds no beneficiary for it and changes nothing
      // else.
      if (!entered.payeeId || payees.some(({ id }) => id === entered.payeeId)) return vm.choose(entered.payeeId);
      // If the beneficiary was deleted in the meantime, the draft can still be issued as a one-time draft.
      entered.payeeId = "";
      // Without access to one-time drafts the form stays as it is, with no beneficiary chosen, and
      // the user gets a warning.
      if (!canOpen("adhoc-draft")) return showMessages(null, [format(common.gone, { name: entered.name })], "WARN");
      // The form now shows the name, city and country that `entered` took from the repeated
      // payment. The countries weren't read until now, because a saved beneficiary doesn't need
      // them.
      vm.isAdhoc = true;
      dashboard.headerName = nls.adhocDraft;
      return vm.countries.read();
    },
    closed() {
      // `splice(0)` empties the list as it returns the disposers, so none is called twice and the
      // form can be opened again.
      for (const stop of stops.splice(0)) stop();
    },
    /**
     * Sets the type of draft and the delivery address that are stored with the beneficiary. A draft that is repeated for the same
     * beneficiary keeps its own address. The user can then change the address.
     */
    async choose(payeeId: string) {
      entered.payeeId = payeeId;
      const payee = vm.payees.value?.find(({ id }) => id === payeeId);
      if (!payee) return;
      entered.kind = kindOf(payee);
      // For the beneficiary of the repeated draft the earlier address is used without reading the
      // payee. If no address is found, the present one stays.
      await readForEntry(
        () => entered.payeeId,
        async () => (payeeId === params.payeeId && before) || (await unlessFailed(() => readPayee(payeePlaceOf(payee))))?.delivery,
        (place) => {
          if (place) deliverAt(place);
        },
      );
    },
    async review() {
      // The form requires an account and an amount. The `!` marks below rely on that.
      const { payeeId, kind, name, payAtCity, payAtCountry, from, amount, remarks } = entered;
      const { branchCode, address } = vm.delivery;
      const { paymentId, instructionId } = await createPayment(kind, {
        ...(vm.isAdhoc
          ? { beneficiary: { name, payAtCity, payAtCountry: kind === "internationalDraft" ? payAtCountry : "" } }
          : { payeeId }),
        debitAccountId: from!.id,
        amount: { amount: amount!, currency: vm.currency },
        remarks,
        delivery: { mode: deliveryModeOf(vm.delivery), branchCode, address },
        schedule: scheduleOf(entered),
      });
      // The id of an instruction goes before that of a payment. Id and stage are set before
      // `openReview`, which receives this same view model.
      vm.paymentId = instructionId ?? paymentId;
      vm.stageTwo = true;
      await openReview(vm, kind === "domesticDraft" ? "review-domestic-demand-draft" : "review-international-demand-draft", dashboard);
    },
  });
  return vm;
};

/**
 * Each type other than "INT" counts as domestic, also a missing one.
 */
const kindOf = ({ demandDraftPayeeType }: Payee) => (demandDraftPayeeType === "INT" ? "internationalDraft" : "domesticDraft");
