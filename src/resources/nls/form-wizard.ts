import { bundle } from "@/framework/nls";

export const nls = bundle("form-wizard", {
  steps: "Steps",
  place: "Step {at} of {count}",
});
