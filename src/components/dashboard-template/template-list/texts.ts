/*
 * Holds the texts of the list of templates. Two column keys differ from the fields they head:
 * `type` belongs to `dashboardClass`, and `value` to the computed `purpose`. `apply` labels the
 * action, while `setDefault` heads its confirmation.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("template-list", {
  areas: "Dashboard Builder and Mapping",
  design: "Design",
  mapping: "Mapping",
  designDashboard: "Design Dashboard",
  build: "Build your own Dashboard",
  buildHelp: "You can create and configure dashboard templates and reuse them later.",
  search: "Search by Template Name",
  table: "Dashboard List Table",
  columns: {
    dashboardId: "Template ID",
    dashboardName: "Template Name",
    dashboardDescription: "Description",
    type: "Type",
    value: "Value",
    creationDate: "Date Created",
  },
  view: "View",
  apply: "Apply",
  setDefault: "Set Default",
  confirmApply: "Apply this dashboard to everyone it was designed for?",
  map: "Map",
});
