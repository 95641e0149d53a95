import { reading } from "@/base-models/calls/reading";
import { baseService } from "@/base-models/service-base";
import { nls } from "@/components/base-components/session-summary.texts";
import { Table } from "@/framework/elements/api/display/table";
import { type ComponentParams, screen } from "@/framework/screen";

interface Action {
  id: string;
  transactionDate: string;
  transactionName: string;
  status: string;
}

const getDetails = (sessionId: string): Promise<{ auditList?: Action[] }> =>
  baseService.fetch({ url: "me/sessions/{sessionId}" }, { sessionId });

const sessionSummaryDetails = ({ params: { data } }: ComponentParams<{ data: { sessionId: string } }>) => ({
  actions: reading(async () => (await getDetails(data.sessionId)).auditList ?? []),
});

/** What was done in one session. */
export default screen(
  sessionSummaryDetails,
  ({ actions }) => (
    <Table
      label={nls.labels.transactionName}
      rows={actions}
      empty={nls.labels.noActions}
      columns={[
        { key: "transactionDate", label: nls.labels.transactionDate, date: "dateTimeFormat" },
        { key: "transactionName", label: nls.labels.transactionName },
        { key: "status", label: nls.labels.status },
      ]}
    />
  ),
  { reads: "actions" },
);
