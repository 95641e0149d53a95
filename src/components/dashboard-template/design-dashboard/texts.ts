/*
 * The tile and the widget list fill in placeholders such as `{name}` with `format`. The keys of
 * `widths` are data too: the tile offers them as numbers of twelfths.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("design-dashboard", {
  widgetList: "Widget List",
  searchWidgets: "Search Widgets",
  noWidget: "No widget has this name.",
  dashboardDesign: "Dashboard Design",
  dropWidgets: "Drop Widgets here",
  componentInput: "Component Input",
  add: "Add {name}",
  earlier: "Move {name} forward",
  later: "Move {name} back",
  remove: "Remove {name}",
  width: "Width",
  widths: { 4: "One third", 6: "Half", 8: "Two thirds", 12: "Whole row" },
  otherWidth: "{twelfths} of 12 columns",
  placed: "{name} is now at place {place}.",
  removed: "{name} removed.",
});
