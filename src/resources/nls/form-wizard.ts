import { bundle } from "@/resources/bundle";

export const nls = bundle("form-wizard", {
  steps: "Steps",
  lacking: "Information is missing",
  /** Shown when a user is taken back to an incomplete step. */
  unfinished: "Please complete all the mandatory components",
  jump: "Jump to {stage}",
  place: "Step {at} of {count}",
});
