import { readThen } from "@/base-models/calls/read-then";
import { format, formatDate } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { askUser, tellUser } from "@/base-models/questions";
import type { DashboardContext } from "@/framework/dashboard-context";
import type { Action } from "@/framework/elements/api/display/action";
import { type BillerRegistration, fetchBillerRegistration } from "@/records/biller-registrations";
import { type Biller, fetchBiller } from "@/records/billers";
import { nls as menu } from "@/resources/nls/menu";
import { nls } from "./manage-bill-payments.texts";
import { kindsOf, sourcesOf } from "./payment-form";
import { hasSource, isOverdue, isPaidByItself } from "./status";

const { heading, labels, messages } = nls;

/** Says when a bill will be paid that is scheduled for a later day. Undefined if it isn't. */
export const plannedPayment = ({ ebill }: Pick<BillerRegistration, "ebill">): string | undefined =>
  ebill?.payOn && format(messages.plannedPayment, { date: formatDate(ebill.payOn), place: menu.menu.groups["scheduled-payments"] });

/** True if the bill with this key can't be paid any more: it was already paid, or the customer's identifier was corrected. */
export const isBillGone = ({ ebill }: BillerRegistration, bill: string): boolean => !!bill && !ebill;

/**
 * Returns what speaks against paying a biller. If it's `final`, the payment isn't possible, otherwise the customer can continue. `bill` is
 * the key of the bill that was to be paid.
 */
export function objection(registration: BillerRegistration, biller: Biller, bill = ""): { text: string; final: boolean } | undefined {
  if (isBillGone(registration, bill)) return { text: messages.billGone, final: true };
  if (biller.status !== "ACTIVE") return { text: messages.inactiveBiller, final: true };
  // This biller may only accept cards, for example, by which companies can't pay.
  if (!kindsOf(biller).length) return { text: sourcesOf(biller), final: true };
  const planned = plannedPayment(registration);
  if (planned) return { text: planned, final: true };
  const presents = biller.type === "PRESENTMENT" || (biller.type === "PRESENTMENT_PAYMENT" && !!registration.ebill);
  if (presents && !biller.paymentOptions.latePayment && isOverdue(registration)) return { text: messages.paymentNotAllowed, final: true };
  if (isPaidByItself(registration)) return { text: messages.autoPayBiller, final: false };
  return registration.schedulePayment && hasSource(registration) ? { text: messages.scheduledPay, final: false } : undefined;
}

/** Returns the reason why a biller can't be paid. False if it can. */
export async function refusal(registration: BillerRegistration): Promise<string | false> {
  const found = objection(registration, await fetchBiller(registration.billerId));
  return !!found?.final && found.text;
}

/** Returns the action that pays a biller whose records have already been read. */
export function paying(registerBillerDetails: BillerRegistration, biller: Biller, dashboard: DashboardContext): Action {
  const found = objection(registerBillerDetails, biller);
  return {
    label: labels.pay,
    opens: "pay-bill",
    question: found && !found.final ? found.text : undefined,
    yes: labels.continue,
    onClick: () => (found?.final ? showMessages(null, [found.text]) : dashboard.loadComponent("pay-bill", { registerBillerDetails })),
  };
}

/**
 * Opens the payment of a registered biller, or of the bill that was shown. If something speaks against it, the customer is told or asked
 * first.
 */
export const payBiller = ({ id, ebill }: Pick<BillerRegistration, "id" | "ebill">, dashboard: DashboardContext): Promise<void> =>
  readThen(
    async () => {
      const registration = await fetchBillerRegistration(id);
      return { registration, found: objection(registration, await fetchBiller(registration.billerId)) };
    },
    async ({ registration, found }) => {
      if (found?.final) await tellUser(heading.billPayment, found.text);
      else if (!found || (await askUser(heading.billPayment, found.text, { yes: labels.continue })))
        await dashboard.loadComponent("pay-bill", { registerBillerDetails: { ...registration, ebill: ebill ?? registration.ebill } });
    },
  );
