/*
 * Holds the texts for two screens: `partners` for the discounts at other companies and
 * `promotions` for the bank's own offers.
 */
import { bundle } from "@/resources/bundle";

/**
 * The keys in `partners` are also file names: `dining` leads to the picture
 * `dashboard/dining.svg`, so a renamed key needs a renamed picture. Their order matters, too, as
 * the first three are shown before the user asks for all.
 */
export const nls = bundle("offers", {
  header: "Offers",
  viewAll: "View All",
  title: "Click here to view all offers",
  imgName: "Offer on {imageName}",
  bankPromotionalOffers: "View Bank Promotional Offers",
  partners: {
    dining: { name: "Dining", text: "10% back at restaurants" },
    groceries: { name: "Groceries", text: "5% off at supermarkets on the first weekend of a month" },
    travel: { name: "Travel", text: "Flights in six interest-free installments" },
    fuel: { name: "Fuel", text: "No surcharge at filling stations" },
    films: { name: "Cinema", text: "2-for-1 tickets on Wednesdays" },
  },
  promotions: {
    deposit: { title: "7.40% a year for 444 days", text: "A fixed deposit that you open online" },
    car: { title: "Your new car, paid over 7 years", text: "Decision within a day" },
    card: { title: "A card that gives back", text: "Points on everything you buy" },
    home: { title: "What would your home cost?", text: "Try our calculators" },
  },
});
