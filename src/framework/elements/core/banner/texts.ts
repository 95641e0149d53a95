/*
 * Holds the announcements' heading and the labels of the banner's buttons.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("banner", {
  heading: "Announcements",
  showAll: "View More",
  dismiss: "Dismiss",
  close: "Close",
});
