/*
 * The texts for the tile and the list of inactive cards, with one description for a single card
 * and one for other numbers.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("inactive-cc-list", {
  inactiveCards: { cardHeading: "Inactive Cards", card_description: { one: "Card", other: "Cards" }, card_viewall: "View All" },
});
