/*
 * Shows the gallery as a page of its own, inside the dashboard context that exhibits read with
 * `useDashboard`.
 */
import { Dashboard } from "@/framework/component";
import { createDashboard } from "@/framework/elements/core/dashboard/dashboard";
import { startPage } from "@/framework/pages/start";
import { mainModel } from "@/framework/view-model/main-model";
import Gallery from "./gallery";

mainModel.init();
startPage(
  <Dashboard value={createDashboard(mainModel)}>
    <Gallery />
  </Dashboard>,
);
