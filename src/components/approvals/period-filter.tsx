import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { dayFromToday, getDate } from "@/base-models/dates";
import { format, formatDate, joinTexts } from "@/base-models/formatters";
import { DateRange } from "@/framework/elements/api/fields/date-range";
import { field } from "@/framework/elements/api/fields/field";
import { FormPopover } from "@/framework/elements/api/forms/form-popover";
import type { ApprovalPeriod } from "@/records/approvals";
import { nls } from "@/resources/nls/maker-work-box";

const days = 15;

/** The last days up to today. */
export const recentDays = (): Required<ApprovalPeriod> => ({ fromDate: dayFromToday(-days), toDate: getDate("ISO_DATE") });

interface Props {
  /** An observable record. */
  period: Required<ApprovalPeriod>;
  onSearch: () => unknown;
}

/** Says which days are counted, and lets the user count another period. */
export const PeriodFilter = observer(({ period, onSearch }: Props) => {
  // What is entered counts once it is searched for: till then, all that is shown is of the period before.
  const [entered] = useState(() => observable({ ...period }));
  return (
    <FormPopover
      label={joinTexts(
        [format(nls.since, { date: formatDate(period.fromDate) }), format(nls.period, { date: formatDate(period.toDate) })],
        "\u00a0· ", // no line begins with it
      )}
      title={nls.filterText}
      heading={nls.filter}
      submit={nls.search}
      onSubmit={() => {
        Object.assign(period, entered);
        return onSearch();
      }}
    >
      <DateRange required from={field(entered, "fromDate")} to={field(entered, "toDate")} max={getDate("ISO_DATE")} />
    </FormPopover>
  );
});
