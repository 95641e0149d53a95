import { widgets } from "./data/components";
import { get } from "./server/resource";

const width = "col-l-6";

export default [
  /** Until a bank designs one, a module's dashboard shows every widget of its family. */
  get("dashboards/modules?class={level}&value={module}", ({ module }) => ({
    dashboardDTO: {
      dashboardId: module,
      layout: {
        titleName: module,
        layout: {
          defaultLayout: widgets(module).map((componentName) => ({ componentName, module, data: "{}", style: width, childPanel: [] })),
        },
      },
    },
  })),
];
