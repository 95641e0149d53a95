import { Anchor } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { baseService, fetchList } from "@/base-models/service-base";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "./texts";

const { labels, reportDescription } = nls.reportsDetails;
const statuses = optionsOf(labels.status);

interface Report {
  reportRequestId: string;
  /** The report's code, then its name. */
  description: string;
  executionDate: string;
  status: keyof typeof labels.status;
}

/** Which reports each user may have. */
const types = { RETAIL: "U", CORP: "U", CORPADMIN: "C", ADMIN: "A" };

async function listReportHistory(userType: string): Promise<Report[]> {
  const listResponseDTO: Partial<Report>[] = await fetchList("listResponseDTO", {
    url: "reports/reportProcessHistory",
    query: { pageSize: 6, pageNo: 1, reportType: userType },
    mockedUrl: "design-dashboard/data/corporateDashboard/reports",
  });
  return listResponseDTO.map(({ description, executionDate = "", ...report }) => ({
    ...(report as Report),
    description: reportDescription[description as keyof typeof reportDescription] ?? "",
    executionDate,
  }));
}

const downloadReport = ({ reportRequestId }: Report): Promise<void> =>
  baseService.downloadFile({ url: "reports/reportProcessHistory/{reportRequestId}" }, { reportRequestId });

/** The reports that were made for the user last, to save. */
export default screen(
  ({ params, dashboard }: ComponentParams<{ staticData?: unknown }>) => ({
    reports: reading(async () => {
      const { segment } = dashboard.appData;
      return params.staticData || !segment ? [] : listReportHistory(types[segment]);
    }),
  }),
  ({ reports }, dashboard) => (
    <PageSection
      heading={labels.title}
      aside={
        <Anchor component="button" type="button" size="sm" onClick={() => dashboard.loadComponent("report-list")}>
          {labels.viewAll}
        </Anchor>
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
