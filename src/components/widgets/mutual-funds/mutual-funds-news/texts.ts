/*
 * Texts of the news list, where `more` is the tooltip of a link.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("mutual-funds-news", {
  heading: "News",
  list: "Mutual Funds News",
  more: "Click here for more details",
});
