import { bundle } from "@/framework/nls";

export const nls = bundle("request-pin", {
  requestPin: {
    cardHeading: "Request PIN",
    referenceNumber: "Service request number is {refNo}",
    addressDetails: "{details},",
    transactionName: "Request Pin",
    reviewHeading: "You initiated a request for pin request. Please review details before you confirm!",
    reviewHeader: "You initiated a Credit Card PIN request. Please review details before you confirm!",
  },
});
