import { Button, Popover } from "@mantine/core";
import { IconFilter } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { getDate } from "@/framework/base-models/dates";
import { format, formatDate } from "@/framework/base-models/formatters";
import { DateRange } from "@/framework/elements/api/fields/date-range";
import { isoOf } from "@/framework/elements/api/fields/date-text";
import { field } from "@/framework/elements/api/fields/field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { nls } from "@/resources/nls/maker-work-box";
import type { Period } from "./model";

const days = 15;

/** The last days up to today. */
export function recentDays(): Required<Period> {
  const from = getDate();
  from.setDate(from.getDate() - days);
  return { fromDate: isoOf(from), toDate: isoOf(getDate()) };
}

interface Props {
  /** An observable record. */
  period: Required<Period>;
  onSearch: () => unknown;
}

/** Says up to which day is counted, and lets the user count another period. */
export const PeriodFilter = observer(({ period, onSearch }: Props) => {
  const [open, setOpen] = useState(false);
  return (
    <Popover opened={open} onChange={setOpen} trapFocus withinPortal position="bottom-end">
      <Popover.Target>
        <Button variant="subtle" title={nls.filterText} leftSection={<IconFilter size={18} aria-hidden />} onClick={() => setOpen(!open)}>
          {format(nls.period, { date: formatDate(period.toDate) })}
        </Button>
      </Popover.Target>
      <Popover.Dropdown maw="calc(100vw - 2rem)">
        <FormPage
          submit={nls.search}
          onCancel={null}
          onSubmit={async () => {
            setOpen(false);
            await onSearch();
          }}
        >
          <DateRange required from={field(period, "fromDate")} to={field(period, "toDate")} max={isoOf(getDate())} />
        </FormPage>
      </Popover.Dropdown>
    </Popover>
  );
});
