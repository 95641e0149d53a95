/*
 * Wording for the last page before the watch PIN is chosen. `connect` depends on the phone's
 * operating system, while the keys under `error` have to match the codes of a failed connection.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("wearable-instructions-next", {
  header: "Set Wearable Pin",
  ANDROID: { connect: "Keep the watch near your phone, then choose its PIN." },
  IOS: { connect: "Keep the watch on your wrist, then choose its PIN." },
  error: {
    MULTIPLE_WATCHES_CONNECTED: "You have connected multiple watches. Please connect only one and continue.",
    WATCH_NOT_CONNECTED: "You have not connected any watches. Please connect one and continue.",
    APP_NOT_FOUND: "Application not found in the watch connected.",
  },
});
