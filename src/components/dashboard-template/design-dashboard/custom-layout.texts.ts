/*
 * Each key of `gridStructure` is also data: the menu splits it at "by" into the widths of two
 * columns.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("custom-layout", {
  heading: "Custom Layout",
  help: "Define your own grid up to 12 columns across the page. All the widgets fall within and around this grid.",
  gridStructure: {
    "3by9": "3 by 9 columns",
    "9by3": "9 by 3 columns",
    "4by8": "4 by 8 columns",
    "8by4": "8 by 4 columns",
  },
});
