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

/** The default period: the last 15 days and today. */
export const recentDays = (): Required<ApprovalPeriod> => ({ fromDate: dayFromToday(-days), toDate: getDate("ISO_DATE") });

interface Props {
  /** An observable record, which is changed by a search. */
  period: Required<ApprovalPeriod>;
  onSearch: () => unknown;
}

/** Shows the period of the requests that are counted, and lets the user choose another. */
export const PeriodFilter = observer(({ period, onSearch }: Props) => {
  // New dates apply only after a search. Until then, everything on the page belongs to the previous period.
  const [entered] = useState(() => observable({ ...period }));
  return (
    <FormPopover
      label={joinTexts(
        [format(nls.since, { date: formatDate(period.fromDate) }), format(nls.period, { date: formatDate(period.toDate) })],
        "\u00a0· ", // a non-breaking space, so that no line begins with the dot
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
