import { bundle } from "@/resources/bundle";

export const nls = bundle("form-wizard", {
  steps: "Steps",
  lacking: "Information is missing",
  /** Said to whoever is led back to a step that isn't filled in. */
  unfinished: "Please complete all the mandatory components",
  jump: "Jump to {stage}",
  place: "Step {at} of {count}",
});
