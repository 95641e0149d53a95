import { bundle } from "@/resources/bundle";

/** Error messages of the fields in an application. */
export const nls = bundle("messages", {
  tdRequirements: {
    tenure: "Please specify Deposit Tenure",
  },
});
