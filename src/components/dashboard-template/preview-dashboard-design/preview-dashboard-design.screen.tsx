import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { differenceRows } from "@/framework/elements/api/display/differences";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import { type DashboardSize, type DashboardTemplate, fetchDashboardTemplate } from "@/records/dashboards";
import { widgetLabel } from "../catalogue";
import { nls as types } from "../dashboard-types.texts";
import { type Draft, saveTemplate } from "../dashboards";
import { designOf, layoutOf, sizes } from "../design";
import { saveHome } from "../own-dashboard";
import { SamplePage } from "../sample-page";
import { templateRows } from "../template-rows";
import { nls } from "../view-dashboard-design/texts";

type Params = { currentView?: DashboardSize } & (
  | { /** The user's own home. */ own: Draft; data?: undefined }
  | {
      /** The template. If it's to be deleted, the approver receives only its ID. */
      data: Draft<DashboardTemplate> | { dashboardId: string; layout?: undefined };
      own?: undefined;
      /** The task of a request that awaits approval. */
      taskCode?: keyof typeof nls.transactions;
    }
);

/** Returns the widgets of a template for each screen size, including sizes that follow the desktop. */
const templateWidgets = ({ layout }: Draft<DashboardTemplate>) => layoutOf(designOf(layout));

/**
 * Returns the rows for the review. A changed template is compared with the stored one. If that can't be read, e.g. because it was deleted,
 * there is no comparison.
 */
async function compared(template: Draft<DashboardTemplate>): Promise<{ rows: SectionedRows; before?: SectionedRows }> {
  const [rows, present] = await Promise.all([
    templateRows(template),
    template.dashboardId ? unlessFailed(() => fetchDashboardTemplate(template.dashboardId!, { showMessage: false })) : undefined,
  ]);
  if (!present) return { rows };
  const [before, now] = [templateWidgets(present), templateWidgets(template)];
  const changes = sizes.map((size) => ({
    label: types.sizes[size],
    before: before[size].map(widgetLabel),
    now: now[size].map(widgetLabel),
  }));
  return { rows: [...rows, ...differenceRows(changes)], before: await templateRows(present) };
}

const preview = ({ params, dashboard }: ComponentParams<Params>) => {
  const template = reading(async () => {
    if (params.own) return { layout: params.own.layout, comparison: { rows: [] } };
    const { data } = params;
    const whole = data.layout ? data : await fetchDashboardTemplate(data.dashboardId);
    return { layout: whole.layout, comparison: await compared(whole) };
  });
  const opened = () => void template.read();
  if (params.own) {
    const { own, currentView } = params;
    return {
      template,
      opened,
      currentView,
      transactionName: nls.myDashboard,
      messages: { AUTO_AUTH: nls.personalized },
      save: () => saveHome(dashboard, own),
    };
  }
  const { data, taskCode = data.dashboardId ? "DB_M_UDB" : "DB_M_CDB", currentView } = params;
  return {
    template,
    opened,
    currentView,
    transactionName: nls.transactions[taskCode],
    messages: undefined,
    save: () => saveTemplate(data as Draft<DashboardTemplate>),
  };
};

/** Shows a new design on each screen size before it's saved. Approvers see it, too. */
export default screen(preview, ({ template, currentView, transactionName, messages, save }) => (
  <Loaded reading={template}>
    {({ layout, comparison }) => (
      <>
        <Review
          transactionName={transactionName}
          banner={nls.review}
          back={nls.previous}
          {...comparison}
          messages={messages}
          onConfirm={save}
        />
        {/* Widgets may contain forms, which can't be inside the review's form. */}
        <SamplePage layout={layout} currentView={currentView} />
      </>
    )}
  </Loaded>
));
