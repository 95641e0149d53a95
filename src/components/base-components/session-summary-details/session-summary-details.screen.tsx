/*
 * Loads the transactions of the session whose ID is in the parameters and shows them in a table
 * with date, name and status. The list of sessions embeds this screen as the details of a row, so
 * it has no heading of its own. A session without transactions gets a text instead of rows.
 */
import { reading } from "@/base-models/calls/reading";
import { fetchList } from "@/base-models/service-base";
import { Table } from "@/framework/elements/api/display/table";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "../session-summary.texts";

interface Action {
  id: string;
  transactionDate: string;
  transactionName: string;
  status: string;
}

const fetchActions = (sessionId: string): Promise<Action[]> => fetchList("auditList", { url: "me/sessions/{sessionId}" }, { sessionId });

/**
 * The ID is nested in `data`, and callers have to pass it that way.
 */
const sessionSummaryDetails = ({ params: { data } }: ComponentParams<{ data: { sessionId: string } }>) => ({
  actions: reading(() => fetchActions(data.sessionId)),
});

/** The transactions of one session. */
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
