import { bundle } from "@/resources/bundle";

export const nls = bundle("view-limits", {
  touchPoint: "Select channel to view its limits",
});
