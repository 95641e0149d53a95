import { bundle } from "@/resources/bundle";

export const nls = bundle("form-wizard", {
  steps: "Steps",
  place: "Step {at} of {count}",
});
