import type { Reading } from "@/base-models/calls/reading";
import { DateBox } from "@/framework/elements/api/display/date-box";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { Table } from "@/framework/elements/api/display/table";
import { nls } from "./notification-details.texts";
import type { Notice } from "./sweeps";

/** The bank's notifications about structures. */
export const NoticeTable = ({ rows }: { rows: Reading<readonly Notice[]> }) => (
  <Table
    label={nls.header}
    rows={rows}
    columns={[
      { key: "date", label: nls.date, value: ({ timeStamp }) => <DateBox date={timeStamp} />, chooses: true },
      { key: "alertMessage", label: nls.message, rowHeader: true },
    ]}
    empty={<EmptyState title={nls.noNotifications} text={nls.noNotificationsText} />}
  />
);
