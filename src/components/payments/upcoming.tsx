/*
 * Gathers what will be paid next and shows it in one table with a tab for each period.
 * `fetchUpcoming` joins the active instructions with scheduled bills, which it reads only if the
 * customer can open the bill payments. `Upcoming` receives that reading from its parent and
 * filters it in memory, so changing tabs sends no request. Opening a row leads to the biller for a
 * scheduled bill and to the payment's review for an instruction.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { type Reading, readLists, rowsFrom } from "@/base-models/calls/reading";
import { dayFromToday, dayOf, getDate, isWithin } from "@/base-models/dates";
import { format } from "@/base-models/formatters";
import { useDashboard } from "@/framework/component";
import { Table } from "@/framework/elements/api/display/table";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { canOpen } from "@/framework/elements/api/links/offered";
import { fetchRegisteredBillers } from "@/records/biller-registrations";
import type { Instruction } from "@/records/payments";
import { kindInTable, payeeOf } from "./instruction";
import { fetchInstructions } from "./payments";
import { type ScheduledBill, scheduledBill } from "./scheduled-bill";
import { nls as types } from "./transfer-types.texts";
import { nls } from "./upcoming.texts";

const { labels } = nls.upcomingTnPDetails;

/** The last day of each period. A week ends on Sunday, as in the calendars. */
const periods = {
  allCount: () => "",
  todayCount: () => dayFromToday(0),
  // `getDay` counts from Sunday as 0. On a Wednesday, (7 - 3) % 7 adds 4 days. On a Sunday the
  // remainder turns 7 into 0, so the week ends today and not a week later.
  thisWeekCount: () => dayFromToday((7 - getDate().getDay()) % 7),
  // Day 0 of the next month is the last day of this one. In December the month index 12 rolls over
  // to January, which gives 31 December.
  thisMonthCount: () => dayOf(new Date(getDate().getFullYear(), getDate().getMonth() + 1, 0)),
};
type Period = keyof typeof periods;

/**
 * The two kinds are told apart by `registration`, which the table looks for in a row.
 */
type UpcomingPayment = Instruction | ScheduledBill;

/**
 * A biller without a scheduled bill becomes an empty list, which `flatMap` drops.
 */
const fetchScheduledBills = async (): Promise<ScheduledBill[]> =>
  (await fetchRegisteredBillers()).flatMap((biller) => scheduledBill(biller) ?? []);

/** Returns the instructions in force and the next payment of each biller's schedule. */
export const fetchUpcoming = () =>
  readLists<UpcomingPayment>([fetchInstructions({ status: "ACT" }), ...(canOpen("manage-bill-payments") ? [fetchScheduledBills()] : [])]);

/** Upcoming payments, with tabs for today, this week, this month and all. */
export const Upcoming = observer(({ instructions }: { instructions: Reading<readonly UpcomingPayment[]> }) => {
  const dashboard = useDashboard();
  const [period, setPeriod] = useState<Period>("allCount");
  // Payments without a next date appear only under "All". The result is undefined until there is a
  // value.
  const within = (one: Period) =>
    instructions.value?.filter(({ nextDate }) => (nextDate ? isWithin(nextDate, "", periods[one]()) : one === "allCount"));
  // While the reading is partial or has no value, the count is left out, as it would be too low or
  // unknown. The brackets left empty are then removed.
  const options = (Object.keys(periods) as Period[]).map((id) => ({
    id,
    label: format(labels[id], { count: instructions.partial ? "" : (within(id)?.length ?? "") }).replace("()", ""),
  }));
  return (
    <NavBar label={labels.header} options={options} value={period} onChange={setPeriod}>
      <Table
        label={labels.header}
        rows={rowsFrom(instructions, () => within(period))}
        order={{ key: "nextDate" }}
        empty={labels.none}
        onOpen={(one) =>
          "registration" in one
            ? dashboard.loadComponent("modify-biller", { registration: one.registration })
            : dashboard.loadComponent("review-scheduled-payments", { instructionId: one.instructionId })
        }
        openable={(one) => !("registration" in one) || canOpen("modify-biller")}
        columns={[
          { key: "payee", label: labels.payee, value: (one) => payeeOf(one) },
          {
            key: "type",
            label: labels.type,
            value: (one) => [kindInTable(one), one.frequency ? types.REC : types.NONREC],
          },
          { key: "amount", label: labels.amount },
          { key: "nextDate", label: labels.date },
        ]}
      />
    </NavBar>
  );
});
