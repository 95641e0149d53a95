/*
 * Holds the wording of the export credit entry, including the notice and buttons for the new
 * window.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("export-credits", {
  addOnServices: {
    cardHeading: "Export Credit-Online Applications",
    entry: "Apply for Export Credit",
    redirectionMsg: "The page for export credits opens in a new window.",
    confirm: "Proceed",
    cancel: "Cancel",
  },
});
