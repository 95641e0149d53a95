import { showMessages } from "@/base-models/messages";
import type { DashboardContext } from "@/framework/dashboard-context";
import { confirmParams } from "@/framework/elements/api/confirm-screen/confirm-params";
import type { FollowUp, TransactionOutcome } from "@/framework/elements/api/confirm-screen/confirmation";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { type BillerRegistration, deleteRegisteredBiller, fetchBillerRegistration } from "@/records/biller-registrations";
import { type Biller, fetchBiller } from "@/records/billers";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { decided, decidedStatus } from "@/resources/nls/payments-common";
import { nls as list } from "./manage-bill-payments.texts";
import { nls } from "./register-biller.texts";
import { hasSource, isScheduled } from "./status";

const { heading, labels, messages } = nls;

/** Returns the rows that the confirmation shows about a registration. */
export const registrationRows = (
  { billerNickName, autopay, schedulePayment }: Pick<BillerRegistration, "billerNickName" | "autopay" | "schedulePayment">,
  biller: Pick<Biller, "name" | "areaCategoryDetails">,
  categoryName = biller.areaCategoryDetails?.[0]?.categoryName,
): SectionedRows => [
  { label: labels.billerName, value: biller.name },
  { label: labels.billerNickname, value: billerNickName },
  { label: labels.billerCategory, value: categoryName },
  { label: autopay ? labels.autoPay : labels.scheduledPay, value: (autopay || schedulePayment) && labels.yes },
];

export const viewBills: FollowUp = {
  label: confirmTexts.confirm.actions.viewBills,
  opens: "manage-bill-payments",
};

const addBiller = (label: string): FollowUp => ({ label, opens: "register-biller" });

/** Offers to add a biller after it was paid without being in the customer's list. */
export const keepBiller = addBiller(confirmTexts.confirm.actions.registerBiller);

const done: Record<string, string> = {
  [heading.addBiller]: messages.addSuccessMessage,
  [heading.updteBiller]: messages.updateSuccessMessage,
  [heading.deleteBiller]: messages.deleteSuccessMessage,
};

/** The messages and the links of the confirmation after a change to the customer's billers. */
export const registrationOutcome = {
  messages: ({ status, transactionName }: TransactionOutcome) =>
    ({ ...decided, AUTO_AUTH: done[transactionName], INITIATED: messages.corpMaker })[status as string],
  confirmation: {
    statusMessages: { ...decidedStatus, AUTO_AUTH: messages.sucessfull, INITIATED: messages.pendingApproval },
    actions: [viewBills, addBiller(confirmTexts.confirm.actions.addBiller)],
  },
};

/**
 * Deletes a registration and opens the confirmation. As it may have changed, it's read again first. If auto pay or a schedule is still
 * active, the customer is told to end that.
 */
export async function removeBiller(dashboard: DashboardContext, { id }: Pick<BillerRegistration, "id">): Promise<void> {
  const registration = await fetchBillerRegistration(id);
  const isActive = hasSource(registration) && (registration.autopay || isScheduled(registration));
  if (isActive) return showMessages(null, [list.messages.deleteBillerError]);
  const biller = await fetchBiller(registration.billerId);
  const answer = await deleteRegisteredBiller(id);
  const transaction = { transactionName: heading.deleteBiller, ...registrationOutcome };
  await dashboard.loadComponent("confirm-screen", confirmParams(answer, transaction, registrationRows(registration, biller)));
}
