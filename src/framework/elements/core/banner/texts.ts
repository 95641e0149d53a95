import { bundle } from "@/framework/nls";

export const nls = bundle("banner", {
  heading: "Announcements",
  showAll: "View More",
  dismiss: "Dismiss",
});
