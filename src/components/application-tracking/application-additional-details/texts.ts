import { bundle } from "@/resources/bundle";

export const nls = bundle("application-additional-details", {
  additionalInfo: "Additional Information",
  fillAdditional: "Please provide additional details for your application",
  return: "Return to Tracker",
});
