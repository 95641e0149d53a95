/*
 * Lists the registered billers that have a bill, sorted by due date, with a button to pay each
 * bill that has no planned payment. The screen reads the registrations and passes those with a
 * bill to Bills, which relies on that selection. Paying is left to payBiller, which gets the
 * registration and the dashboard. Buttons for other payment screens stay below the list whatever
 * the reading brings.
 */
import { Group } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { reading } from "@/base-models/calls/reading";
import { daysUntil } from "@/base-models/dates";
import { format, formatDate, plural } from "@/base-models/formatters";
import { payBiller, plannedPayment } from "@/components/bill-payments/pay-guard";
import { billStatus } from "@/components/bill-payments/status";
import { useDashboard } from "@/framework/component";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { StatusBadge } from "@/framework/elements/api/display/status-badge";
import { FormattedValue } from "@/framework/elements/api/display/value";
import { canOpen } from "@/framework/elements/api/links/offered";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { Portrait } from "@/framework/elements/api/people/portrait";
import { screen, viewModel } from "@/framework/screen";
import { type BillerRegistration, fetchRegisteredBillers } from "@/records/biller-registrations";
import { comma } from "@/resources/nls/formats";
import styles from "./my-bills.module.css";
import { nls } from "./texts";

/**
 * The status texts are renamed because each row has a status of its own.
 */
const { btns, status: statuses } = nls;

const myBills = () =>
  viewModel({
    bills: reading(fetchRegisteredBillers),
  });

/** The bills by due date, with buttons to pay them. */
const Bills = observer(({ bills }: { bills: readonly BillerRegistration[] }) => {
  const dashboard = useDashboard();
  // toSorted returns a new array, so the list held by the reading keeps its order. Due dates are
  // compared as text, which gives the order in time as long as they are written with the year
  // first and in the same format.
  return (
    <>
      <p>{plural(nls.billsToPay, bills.length)}</p>
      <ul className={styles.bills} aria-label={nls.listAria}>
        {bills
          .toSorted((a, b) => a.ebill!.dueDate.localeCompare(b.ebill!.dueDate))
          .map((registration) => {
            const { id, billerNickName, category, ebill } = registration;
            // A planned payment takes the place of the button: its text is shown under the due
            // date, and the user isn't offered to pay the same bill again.
            const planned = plannedPayment(registration);
            // Just OVERDUE and AUTOPAY have a badge here, and nls.status has texts for no others.
            const status = billStatus(registration);
            // The number of days decides what follows the date: 3 gives "3 days left", 1 gives "1
            // day left" and 0 gives "today". A negative number adds nothing, as the date has
            // passed.
            const days = daysUntil(ebill!.dueDate);
            // The label of the button includes the biller's name, since otherwise all buttons
            // would be announced alike. The button is also left out if the user can't open the
            // payment screen.
            return (
              <li key={id}>
                <Portrait name={category?.name ?? billerNickName} picture={category?.logo} />
                <div>
                  <strong>{billerNickName}</strong>
                  <span className={styles.due}>
                    {format(nls.dueOn, { date: formatDate(ebill!.dueDate) })}
                    {days >= 0 && comma + (days ? plural(nls.daysLeft, days) : nls.today)}
                  </span>
                  {(status === "OVERDUE" || status === "AUTOPAY") && (
                    <StatusBadge kind={status === "OVERDUE" ? "bad" : "good"}>{statuses[status]}</StatusBadge>
                  )}
                  {planned && <span className={styles.due}>{planned}</span>}
                </div>
                <FormattedValue value={ebill!.totalAmount} />
                {!planned && canOpen("pay-bill") && (
                  <CallButton
                    variant="light"
                    size="compact-md"
                    aria-label={`${nls.pay} ${billerNickName}`}
                    onClick={() => payBiller(registration, dashboard)}
                  >
                    {nls.pay}
                  </CallButton>
                )}
              </li>
            );
          })}
      </ul>
    </>
  );
});

export default screen(
  myBills,
  ({ bills }) => (
    <PageSection heading={nls.header}>
      <Loaded reading={bills}>
        {(all) => {
          // Registrations without a bill are dropped here. Bills reads ebill without checking it,
          // so it must not be given the whole list.
          const due = all.filter(({ ebill }) => ebill);
          // Two empty cases are told apart: with four billers and no bill, the text says that no
          // bills are due; with no billers at all, it says that there is no data.
          return due.length ? <Bills bills={due} /> : <EmptyState title={all.length ? nls.imageText : nls.noData} />;
        }}
      </Loaded>
      <Group gap="xs" mt="sm">
        <ScreenButton variant="default" size="compact-md" to="quick-recharge">
          {btns.quickRecharge}
        </ScreenButton>
        <ScreenButton variant="default" size="compact-md" to="quick-bill-payment">
          {btns.quickBillPay}
        </ScreenButton>
        <ScreenButton variant="default" size="compact-md" to="manage-bill-payments">
          {btns.viewAllBillers}
        </ScreenButton>
      </Group>
    </PageSection>
  ),
  { reads: "bills", prefetch: fetchRegisteredBillers },
);
