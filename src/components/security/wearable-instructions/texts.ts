/*
 * Wording for preparing a watch, chosen by the phone's operating system. The screen lists all
 * values under `steps`, in order, so a further step needs no change there.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("wearable-instructions", {
  header: "Set Wearable Pin",
  ANDROID: {
    steps: {
      step1: "Switch on Bluetooth on your phone and your watch.",
      step2: "Pair the watch in its own app.",
      step3: "Open this app on the watch.",
    },
  },
  IOS: {
    steps: {
      step1: "Switch on Bluetooth on your phone and your watch.",
      step2: "Pair the watch in the Watch app.",
      step3: "Open this app on the watch.",
    },
  },
});
