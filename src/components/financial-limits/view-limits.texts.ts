import { bundle } from "@/framework/nls";

export const nls = bundle("view-limits", {
  touchPoint: "Select channel to view its limits",
});
