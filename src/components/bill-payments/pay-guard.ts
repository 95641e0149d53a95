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
import { isOverdue, isPaidByItself } from "./status";

const { heading, labels, messages } = nls;

/** Says when a bill is to be paid that was left for a later day. */
export const plannedPayment = ({ ebill }: Pick<BillerRegistration, "ebill">): string | undefined =>
  ebill?.payOn && format(messages.plannedPayment, { date: formatDate(ebill.payOn), place: menu.menu.groups["scheduled-payments"] });

/** What the customer must know before paying a biller, or the bill that he came for, and whether the payment can go on. */
export function objection(registration: BillerRegistration, biller: Biller, bill = ""): { text: string; final: boolean } | undefined {
  if (bill && !registration.ebill) return { text: messages.billGone, final: true }; // paid, or the customer's number was corrected
  if (biller.status !== "ACTIVE") return { text: messages.inactiveBiller, final: true };
  if (!kindsOf(biller).length) return { text: sourcesOf(biller), final: true }; // companies have no cards to pay by
  const planned = plannedPayment(registration);
  if (planned) return { text: planned, final: true };
  const presents = biller.type === "PRESENTMENT" || (biller.type === "PRESENTMENT_PAYMENT" && !!registration.ebill);
  if (presents && !biller.paymentOptions.latePayment && isOverdue(registration)) return { text: messages.paymentNotAllowed, final: true };
  if (isPaidByItself(registration)) return { text: messages.autoPayBiller, final: false };
  return registration.schedulePayment ? { text: messages.scheduledPay, final: false } : undefined;
}

/** Why a biller can't be chosen to be paid, if so. */
export async function refusal(registration: BillerRegistration): Promise<string | false> {
  const found = objection(registration, await fetchBiller(registration.billerId));
  return !!found?.final && found.text;
}

/** To pay a biller whose records are there already. */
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

/** Leads to the payment of a registered biller, or of the bill that was shown of it, after a question where it's needed. */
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
