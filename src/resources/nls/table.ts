/*
 * Texts for a data table: sorting, selection, views, row actions and paging.
 */
import { bundle } from "@/resources/bundle";

/**
 * "shown" gives a range, such as 11–20 of 57, while "count" gives a single number of a total.
 */
export const nls = bundle("table", {
  empty: "No data to display.",
  sortBy: "Sort by",
  isNew: "New:",
  selectAll: "Select all",
  views: { list: "List View", cards: "Card View" },
  selectColumns: "Select Columns",
  select: "Select {row}",
  actions: "Actions",
  actionsFor: "Actions for {row}",
  details: "Details",
  detailsOf: "Details of {row}",
  ticked: "Selected",
  count: "{count} of {total}",
  shown: "{from}–{to} of {total}",
  pages: "Pages",
  first: "First page",
  previous: "Previous page",
  next: "Next page",
  last: "Last page",
});
