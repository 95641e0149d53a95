import { bundle } from "@/resources/bundle";

export const nls = bundle("application-offer", {
  offerAccept: "Offer Letter Acceptance",
});
