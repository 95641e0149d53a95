/*
 * Supplies the texts of a widget's actions, in pairs: title2 is the short name and title2Text the
 * longer prompt.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("action-widget", {
  title2: "Search",
  title3: "More",
  title4: "Expand",
  title5: "Minimize",
  title6: "Edit",
  title2Text: "Click to Search",
  title3Text: "Click to More",
  title4Text: "Click to Expand",
  title5Text: "Click to Minimize",
  title6Text: "Click to Edit",
});
