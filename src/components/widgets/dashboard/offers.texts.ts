import { bundle } from "@/resources/bundle";

export const nls = bundle("offers", {
  header: "Offers",
  viewAll: "View All",
  title: "Click here to view all offers",
  imgName: "Offer on {imageName}",
  bankPromotionalOffers: "View Bank Promotional Offers",
});
