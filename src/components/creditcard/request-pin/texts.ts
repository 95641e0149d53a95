/*
 * Holds the heading, transaction name and review banner of the PIN request flow.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("request-pin", {
  requestPin: {
    cardHeading: "Request PIN",
    transactionName: "Request Pin",
    reviewHeader: "You initiated a Credit Card PIN request. Please review details before you confirm!",
  },
});
