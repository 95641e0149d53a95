/*
 * Holds the English texts of the structure list: its filter, status counts, view names, empty
 * messages and the labels of its details table. Names in braces, such as {status}, {count} and
 * {structureName}, are placeholders, so a rewording has to keep them exactly as they are.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("list-structure", {
  header: "Account Structures",
  structureName: "Structure Name",
  filter: "Filter Structure List",
  structureType: "Structure Type",
  pleaseSelect: "Please Select",
  reset: "Reset",
  status: "Status",
  statusCount: "{status} ({count})",
  views: "Views",
  view: { summarized: "Summarized", detailed: "Detailed", tabular: "Tabular" },
  createStructure: "Create Structure",
  viewDetails: "Click here to view details of structure {structureName}",
  noStructure: "You have not yet created any structure.",
  noMatch: "No matching records found for given filter.",
  table: {
    label: "Structure Details Table",
    structureId: "Structure Id",
    structureName: "Structure Name",
    type: "Type",
    startDate: "Start Date",
    endDate: "End Date",
    priority: "Priority",
    status: "Status",
  },
});
