/*
 * Holds the texts of the mapping list, with the column headings grouped under the same names as
 * the table's column keys. The delete text serves as both button label and transaction name.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("dashboard-mapping-list", {
  heading: "Mapping your templates",
  help: "One dashboard template can be linked to multiple User, Party, Role or Entity. Click below to start mapping your templates.",
  create: "Create Mapping",
  selectMapping: "Select Mapping",
  table: "Dashboard Mapping List",
  columns: {
    mappedType: "Mapping Type",
    target: "Mapped Value",
    dashboardName: "Dashboard Name",
    dashboardClass: "Dashboard Type",
    creationDate: "Date Created",
    dashboardId: "Template ID",
  },
  delete: "Delete Mapping",
  confirmDelete: "Are you sure you want to Delete?",
});
