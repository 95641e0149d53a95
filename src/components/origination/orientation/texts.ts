import { bundle } from "@/resources/bundle";

export const nls = bundle("orientation", {
  ahead: "What lies ahead",
  saved: "Each step is kept once you continue. You can stop at any time and go on later.",
  start: "Start your Application",
});
