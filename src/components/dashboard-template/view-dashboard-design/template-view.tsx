/*
 * Shows one stored template: its describing rows, the actions to edit or delete it, and a sample
 * of its layout. The template is read by its ID, and the rows are derived from it within the same
 * reading, so that everything below `Loaded` comes from one state of the template. The approval
 * notice gets its own endpoint and doesn't use that reading.
 */
import { useDashboard } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { PendingApproval } from "@/framework/elements/api/forms/pending-approval";
import { RecordPage } from "@/framework/elements/api/forms/record-page";
import { fetchDashboardTemplate } from "@/records/dashboards";
import { nls as types } from "../dashboard-types.texts";
import { deleteTemplate, oneTemplate } from "../dashboards";
import { SamplePage } from "../sample-page";
import { templateRows } from "../template-rows";
import { nls } from "./texts";

export function TemplateView({ dashboardId }: { dashboardId: string }) {
  const dashboard = useDashboard();
  // The rows need the template, so the two steps run in sequence. A failure in either makes the
  // whole reading fail, so a template never appears without its rows.
  const found = useReading(async () => {
    const template = await fetchDashboardTemplate(dashboardId);
    return { template, rows: await templateRows(template) };
  });
  // Editing hands over the template that has been read, whereas deleting needs only the ID.
  return (
    <Loaded reading={found}>
      {({ template, rows }) => (
        <>
          <PendingApproval endpoint={[oneTemplate, { dashboardId }]} />
          <RecordPage
            heading={types.title}
            rows={rows}
            onEdit={() => dashboard.loadComponent("dashboard-create", { template })}
            actions={[
              {
                label: nls.deleteTemplate,
                heading: nls.template,
                final: true,
                question: nls.confirmDelete,
                transactionName: nls.transactions.DB_M_DDB,
                // Uses the ID from the props, which is also the one that the template was read
                // with.
                onClick: () => deleteTemplate(dashboardId),
              },
            ]}
          />
          <SamplePage layout={template.layout} />
        </>
      )}
    </Loaded>
  );
}
