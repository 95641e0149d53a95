import { bundle } from "@/framework/nls";

export const nls = bundle("banner", {
  showAll: "View More",
  dismiss: "Dismiss",
});
