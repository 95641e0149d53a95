/*
 * Texts for the button's title and the channel selector.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("view-limits", {
  title: "Click here to view Limits",
  touchPoint: "Select channel to view its limits",
});
