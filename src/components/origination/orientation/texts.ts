import { bundle } from "@/resources/bundle";

export const nls = bundle("orientation", {
  ahead: "What lies ahead",
  saved: "Each step is kept once you continue. To stop and go on later, choose “Save for Later”.",
  start: "Start your Application",
});
