/*
 * Wording for entering the watch PIN. The keys beside `common` are the values of the `type`
 * parameter.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("set-wearable-pin", {
  wearableSetPin: {
    header: "Set Pin",
  },
  wearableResetPin: {
    header: "Reset Pin",
  },
  common: {
    confirmPin: "Confirm Pin",
    setPin: "Set Pin",
    numberMsg: "Invalid Input",
    couldntSetupPin: "Unable to set pin.",
  },
});
