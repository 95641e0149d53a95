import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { dayFromToday } from "@/base-models/dates";
import { format } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { localCurrency, sumOf } from "@/base-models/money";
import { askUser } from "@/base-models/questions";
import type { Amount } from "@/base-models/values";
import { ValidationTracker } from "@/framework/elements/api/fields/validation-tracker";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { type Cost, newCost } from "../cost";
import { fetchInstructions } from "../payments";
import { paysToday, startNow } from "../payments-money-transfer/schedule";
import { fetchTargets } from "../payments-money-transfer/targets";
import { nls } from "./multiple-payments.texts";
import { type Entered, makeReady, type ReadyTransfer } from "./ready-transfers";

/** One transfer of the set. Only saved ones are reviewed and sent. */
export interface Transfer extends Entered {
  isSaved: boolean;
  fields: ValidationTracker;
  /** The cost of the transfer, if the account is in another currency. */
  quote: Cost;
}

/** Maximum number of transfers, so that the user can still check the review carefully. */
const most = 5;
/** How far ahead to look for scheduled payments to the same beneficiary, which cause a warning, in days. */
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

/** Returns a transfer's name on the page, e.g. “Transfer 2”. */
export const nameOf = (at: number): string => format(nls.label.payee, { count: at + 1 });

export type MultiplePayments = ReturnType<typeof multiplePayments>;

export const totalOf = (transfers: readonly Entered[]): Amount => ({
  amount: sumOf(
    transfers.map(({ amount }) => amount),
    localCurrency(),
  ),
  currency: localCurrency(),
});

export const multiplePayments = ({ dashboard }: ComponentParams) => {
  const vm = viewModel({
    transfers: observable([blank()], { deep: false }),
    targets: reading(() => fetchTargets("INTERNAL")),
    upcoming: reading(() => fetchInstructions({ status: "ACT", toDate: dayFromToday(days) })),
    get saved(): Transfer[] {
      return vm.transfers.filter(({ isSaved }) => isSaved);
    },
    opened() {
      dashboard.askBeforeLoss(() => vm.saved.length > 0);
      vm.targets.readOnce();
      vm.upcoming.read();
    },
    /** Returns the new transfer. Undefined if there can't be another one. */
    add(): Transfer | undefined {
      if (vm.transfers.length < most) return vm.transfers[vm.transfers.push(blank()) - 1];
      showMessages(null, [format(nls.msg.maxPaymentCountLimitMsg, { count: most })]);
    },
    remove(transfer: Transfer) {
      vm.transfers.remove(transfer);
      if (!vm.transfers.length) vm.transfers.push(blank());
    },
    /** Returns how much the other transfers take today from the account that pays this one, in the account's currency. */
    takenBeside(one: Transfer): number {
      const { from } = one;
      const others = vm.transfers.filter((other) => other !== one && other.from?.id.value === from?.id.value && paysToday(other));
      return sumOf(
        others.map(({ amount, quote }) => quote.value?.debitAmount.amount ?? amount),
        from?.currencyCode ?? localCurrency(),
      );
    },
    warningFor: ({ target }: Transfer) =>
      target && vm.upcoming.value?.some(({ payeeId }) => payeeId === target.value) ? format(nls.msg.upcomingPaymentMsg, { days }) : "",

    async review() {
      const saved = vm.transfers.flatMap((transfer, at) => (transfer.isSaved ? { ...transfer, name: nameOf(at) } : []));
      const unsaved = vm.transfers.length - saved.length;
      if (!saved.length) {
        showMessages(null, [nls.msg.atleastonetxnmsg, format(nls.msg.saveWhere, { save: generic.common.save })]);
        for (const { fields } of vm.transfers) if (!(await fields.check())) return;
        return;
      }
      const question = `${format(nls.msg.unsavedTransactionMsg1, { count: unsaved })} ${nls.msg.unsavedTransactionMsg2}`;
      if (unsaved && !(await askUser(nls.title.warning, question))) return;
      const transfers: ReadyTransfer[] = [];
      for (const { name, ...transfer } of saved) transfers.push(await makeReady(transfer, name));
      await dashboard.loadComponent("review-multiple-payments", { transfers });
    },
  });
  return vm;
};
