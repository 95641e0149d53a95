import { Button, Group } from "@mantine/core";
import { type ReactNode, useState } from "react";
import { onceRead } from "@/base-models/calls/once-read";
import { format, formatDate } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { useDashboard } from "@/framework/component";
import type { DashboardContext } from "@/framework/dashboard-context";
import type { Action } from "@/framework/elements/api/display/action";
import { Modal } from "@/framework/elements/api/display/modal";
import { type BillerRegistration, fetchBillerRegistration } from "@/records/biller-registrations";
import { type Biller, fetchBiller } from "@/records/billers";
import { nls as menu } from "@/resources/nls/menu";
import { nls } from "./manage-bill-payments.texts";
import { kindsOf, sourcesOf } from "./payment-form";
import { isOverdue } from "./status";

const { heading, labels, messages } = nls;

/** Says when a bill is to be paid that was left for a later day. */
export const plannedPayment = ({ ebill }: Pick<BillerRegistration, "ebill">): string | undefined =>
  ebill?.payOn && format(messages.plannedPayment, { date: formatDate(ebill.payOn), place: menu.menu.groups["scheduled-payments"] });

/** What the customer must know before paying a biller, and whether the payment can go on. */
export function objection(registration: BillerRegistration, biller: Biller): { text: string; final: boolean } | undefined {
  if (biller.status !== "ACTIVE") return { text: messages.inactiveBiller, final: true };
  if (!kindsOf(biller).length) return { text: sourcesOf(biller), final: true }; // companies have no cards to pay by
  const planned = plannedPayment(registration);
  if (planned) return { text: planned, final: true };
  const presents = biller.type === "PRESENTMENT" || (biller.type === "PRESENTMENT_PAYMENT" && !!registration.ebill);
  if (presents && !biller.paymentOptions.latePayment && isOverdue(registration)) return { text: messages.paymentNotAllowed, final: true };
  if (registration.autopay) return { text: messages.autoPayBiller, final: false };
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

/** Leads to the payment of a registered biller, after a question where it's needed. The dialog must be shown in the page. */
export function usePayGuard(): { pay: (registrationId: string) => Promise<void>; dialog: ReactNode } {
  const dashboard = useDashboard();
  const [asked, setAsked] = useState<{ text: string; final: boolean; registration: BillerRegistration } | null>(null);
  const open = (registerBillerDetails: BillerRegistration) => dashboard.loadComponent("pay-bill", { registerBillerDetails });
  const close = () => setAsked(null);
  return {
    pay: (registrationId) =>
      onceRead(
        async () => {
          const registration = await fetchBillerRegistration(registrationId);
          return { registration, found: objection(registration, await fetchBiller(registration.billerId)) };
        },
        ({ registration, found }) => (found ? setAsked({ ...found, registration }) : open(registration)),
      ),
    dialog: asked && (
      <Modal title={heading.billPayment} size="sm" onClose={close}>
        <p>{asked.text}</p>
        {!asked.final && (
          <Group justify="end">
            <Button
              data-autofocus
              onClick={() => {
                close();
                open(asked.registration);
              }}
            >
              {labels.continue}
            </Button>
          </Group>
        )}
      </Modal>
    ),
  };
}
