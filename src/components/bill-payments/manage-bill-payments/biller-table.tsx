/*
 * Shows the registrations of one group as a table, with a status, a way to pay and actions for
 * each row. The registrations come from the caller, and the table only keeps which bill is open in
 * the dialog. Paying goes through `payBiller`, which reads the registration again before the
 * payment opens, while managing passes the row to the "modify-biller" component. Deleting is left
 * to `removeBiller`.
 */
import { useState } from "react";
import { showMessages } from "@/base-models/messages";
import { useDashboard } from "@/framework/component";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { StatusBadge } from "@/framework/elements/api/display/status-badge";
import { Table } from "@/framework/elements/api/display/table";
import { canOpen } from "@/framework/elements/api/links/offered";
import { Portrait } from "@/framework/elements/api/people/portrait";
import type { BillerRegistration } from "@/records/biller-registrations";
import { nls } from "../manage-bill-payments.texts";
import { payBiller, plannedPayment } from "../pay-guard";
import { nls as history } from "../payment-history.texts";
import { removeBiller } from "../remove-biller";
import { billStatus } from "../status";
import { DetailedBill } from "./detailed-bill";
import type { BillerGroup } from "./groups";

const { labels, messages, billerTypeHeadings } = nls;

/**
 * Serves two lookups: by registration status before approval and by bill status after it. `as
 * const` keeps the values as literals such as "bad" instead of widening them to string.
 */
const kinds = { OVERDUE: "bad", AUTOPAY: "good", SCHEDULEDPAY: "good", PENDING: "waiting", REJECTED: "bad", SUSPENDED: "bad" } as const;

/** Returns the status of a registration or, once it's approved, of its bill or schedule. */
function standingOf(registration: BillerRegistration) {
  // The bill only counts once the registration is approved. A PENDING one gets a "waiting" badge
  // with its text from `messages`, even if it has a bill, whereas an approved one with an OVERDUE
  // bill gets a "bad" badge with its text from `labels`.
  const { registrationStatus } = registration;
  if (registrationStatus !== "APPROVED") return <StatusBadge kind={kinds[registrationStatus]}>{messages[registrationStatus]}</StatusBadge>;
  const status = billStatus(registration);
  return status && <StatusBadge kind={kinds[status]}>{labels[status]}</StatusBadge>;
}

/**
 * The registrations must already belong to the group, as the table doesn't filter them. The group
 * picks the heading, the text for an empty table and the columns about bills.
 */
interface Props {
  group: BillerGroup;
  registrations: readonly BillerRegistration[];
}

export function BillerTable({ group, registrations }: Props) {
  const dashboard = useDashboard();
  const [detailed, setDetailed] = useState<BillerRegistration | null>(null);
  // While a registration is pending, the form isn't opened and the customer only gets a message.
  const manage = (registration: BillerRegistration) =>
    registration.registrationStatus === "PENDING"
      ? showMessages(null, [messages.editBillerPendingStatus], "INFO")
      : dashboard.loadComponent("modify-biller", { registration });
  return (
    <>
      <Table
        label={billerTypeHeadings[group]}
        rows={registrations}
        empty={messages[group]}
        small // like the table of presented bills, which has more columns
        columns={[
          { key: "billerNickName", label: labels.billerList },
          {
            key: "category",
            label: history.labels.category,
            value: ({ category }) => category?.name,
            before: ({ category }) => category && <Portrait name={category.name} picture={category.logo} />,
          },
          { key: "standing", label: history.labels.status, value: standingOf },
          group === "PRESENTMENT" && {
            key: "dueDate",
            label: labels.dueBy,
            // A due date is shown whatever the registration's status. Without one, only an
            // approved registration says that no bill is due, as a pending or rejected one can't
            // expect a bill yet.
            value: ({ ebill, registrationStatus }) => ebill?.dueDate ?? (registrationStatus === "APPROVED" && labels.noBillDue),
          },
          group === "PRESENTMENT" && { key: "due", label: labels.billAmount, value: ({ ebill }) => ebill?.totalAmount },
          {
            key: "pay",
            label: nls.heading.billPayment,
            // The text about a planned payment takes the place of the button, so a bill with a
            // `payOn` date can't be paid a second time from here.
            value: (registration) =>
              registration.registrationStatus === "APPROVED" &&
              canOpen("pay-bill") &&
              (plannedPayment(registration) ?? (
                <CallButton
                  variant="light"
                  size="compact-md"
                  fz="inherit"
                  aria-label={`${labels.pay} ${registration.billerNickName}`}
                  onClick={() => payBiller(registration, dashboard)}
                >
                  {labels.pay}
                </CallButton>
              )),
          },
        ]}
        actions={(registration) => [
          !!registration.ebill && { label: labels.detailedBill, onClick: () => setDetailed(registration) },
          { label: labels.manageBiller, swipe: "start", opens: "modify-biller", onClick: () => manage(registration) },
          {
            label: labels.deleteBiller,
            swipe: "end",
            final: true,
            question: messages.deleteBiller,
            onClick: () => removeBiller(dashboard, registration),
          },
        ]}
      />
      {detailed && <DetailedBill registration={detailed} onClose={() => setDetailed(null)} />}
    </>
  );
}
