import { bundle } from "@/resources/bundle";

/** What the fields of an application say. */
export const nls = bundle("messages", {
  tdRequirements: {
    tenure: "Please specify Deposit Tenure",
  },
});
