import { bundle } from "@/resources/bundle";

export const nls = bundle("confirm-pin", {
  confirmPin: "Confirm Pin",
  proceed: "Proceed",
  pinDidntMatch: "Pin did not Match",
});
