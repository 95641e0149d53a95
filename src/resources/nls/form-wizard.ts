import { bundle } from "@/resources/bundle";

export const nls = bundle("form-wizard", {
  steps: "Steps",
  lacking: "Information is missing",
  jump: "Jump to {stage}",
  place: "Step {at} of {count}",
});
