/*
 * Lists the latest reports for the user's segment and offers a download for those with the status
 * PROCESSED. The segment is turned into a letter, which selects the reports to fetch, and the
 * codes in the result are replaced by names before the table gets them. With staticData or without
 * a segment, nothing is fetched and the table shows its empty state.
 */
import { reading } from "@/base-models/calls/reading";
import { configuration } from "@/base-models/constants/constants";
import { downloadReport, fetchLatestReports, reportLetter, reportName } from "@/components/reports/model";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { ScreenLink } from "@/framework/elements/api/links/screen-button";
import { type ComponentParams, screen } from "@/framework/screen";
import type { Report } from "@/records/reports";
import { nls } from "./texts";

const { labels } = nls.reportsDetails;
/**
 * Turns the status texts into options, with which the status column can show a text for each code.
 */
const statuses = optionsOf(labels.status);

/** Reads the latest reports, with their names instead of codes. */
async function listReportHistory(userType: string): Promise<Report[]> {
  // The 6 is passed to the fetch, so the list isn't cut here afterwards.
  const reports = await fetchLatestReports(userType, 6);
  // Takes description and executionDate out of the report and puts them back changed: the code
  // becomes a name, and a missing date becomes an empty string.
  return reports.map(({ description, executionDate = "", ...report }) => ({
    ...report,
    description: reportName(description),
    executionDate,
  }));
}

/** The user's latest reports, which can be downloaded. */
export default screen(
  ({ params }: ComponentParams<{ staticData?: unknown }>) => ({
    reports: reading(async () => {
      // The segment is looked up at each read, not when the module loads. Checking it first keeps
      // reportLetter from being called without one.
      const { userSegment: segment } = configuration;
      return params.staticData || !segment ? [] : listReportHistory(reportLetter(segment));
    }),
  }),
  ({ reports }) => (
    <PageSection
      heading={labels.title}
      aside={
        <ScreenLink size="sm" to="report-list">
          {labels.viewAll}
        </ScreenLink>
      }
    >
      <Table
        label={labels.reportList}
        rows={reports}
        empty={<EmptyState title={labels.noData} text={labels.subData} />}
        columns={[
          { key: "description", label: labels.name },
          { key: "reportRequestId", label: labels.id },
          { key: "executionDate", label: labels.date },
          { key: "status", label: labels.state, options: statuses },
        ]}
        actions={(report) => [report.status === "PROCESSED" && { label: labels.download, onClick: () => downloadReport(report) }]}
      />
    </PageSection>
  ),
  { reads: "reports" },
);
