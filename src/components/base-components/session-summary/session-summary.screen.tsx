/*
 * Lists the user's sessions, the latest start first, and lets each row open to show what was done
 * in it. The opened row renders the details screen by its registered name and hands it the
 * session's ID, with which that screen loads its own data. Transactions therefore aren't part of
 * the sessions loaded here.
 */
import { reading } from "@/base-models/calls/reading";
import { fetchList } from "@/base-models/service-base";
import { Component } from "@/framework/component";
import { Table } from "@/framework/elements/api/display/table";
import { screen } from "@/framework/screen";
import { nls } from "../session-summary.texts";

interface Session {
  creationDate: string;
  lastUpdatedDate: string;
  /**
   * Derived from the texts, so that the lookup of the channel's label is checked by the compiler.
   */
  channel: keyof typeof nls.channelType;
  ipAddress: string;
  /**
   * Not shown in a column, but needed to load the details.
   */
  sessionId: string;
}

const fetchSessions = (): Promise<Session[]> => fetchList("userSessionDTOList", { url: "me/sessions" });

const sessionSummary = () => ({
  sessions: reading(fetchSessions),
});

/** When and from where the user was signed in, and the transactions of each session. */
export default screen(
  sessionSummary,
  ({ sessions }) => (
    <Table
      label={nls.header.sessionSummary}
      rows={sessions}
      order={{ key: "creationDate", descending: true }}
      columns={[
        { key: "creationDate", label: nls.labels.startDate, date: "dateTimeFormat" },
        { key: "lastUpdatedDate", label: nls.labels.endDate, date: "dateTimeFormat" },
        { key: "channel", label: nls.labels.channel, value: ({ channel }) => nls.channelType[channel] },
        { key: "ipAddress", label: nls.labels.ipAddress },
      ]}
      more={{ show: nls.labels.viewMore, hide: nls.labels.viewLess }}
      details={({ sessionId }) => <Component name="session-summary-details" family="base-components" params={{ data: { sessionId } }} />}
    />
  ),
  { heading: nls.header.sessionSummary, reads: "sessions" },
);
