/*
 * Creates the service layer and loads a module's dashboard for the page models, which spread this
 * object into their own. The public model runs this `init` first and then changes some of its
 * settings.
 */
import { FailedCall } from "@/base-models/request";
import { baseService, createService } from "@/base-models/service-base";
import type { DashboardDTO } from "@/framework/elements/core/dashboard/layout";
import { helpDesk } from "../session/help-desk";
import type { PageModel } from "./generic-view-model";

/** The part that the public page and the signed-in page share. */
export const bankPage: Pick<PageModel, "init" | "fetchModules"> = {
  // The help desk's values are read from session storage at each call and are undefined without a
  // view, so a view that is over must be forgotten before this runs.
  init: () =>
    createService({
      nonceEnabled: true,
      helpDeskSessionKey: helpDesk()?.helpDeskSessionKey,
      staff: helpDesk()?.staff,
      apiCatalog: {
        base: { contextRoot: "pern", defaultVersion: "v1" },
        extended: { contextRoot: "pern/ext", defaultVersion: "v1" },
      },
    }),

  // A 404 becomes an empty `dashboardDTO`, so the caller goes on without a layout. Other failures
  // are still rejected.
  fetchModules: (level, module) =>
    baseService
      .fetch<{ dashboardDTO: DashboardDTO }>({ url: "dashboards/modules", query: { class: level, value: module }, showMessage: false })
      .catch((error) => (error instanceof FailedCall && error.status === 404 ? { dashboardDTO: {} } : Promise.reject(error))),
};
