/*
 * Texts for a search box; {searchBy} and {text} mark values.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("search-box", {
  searchBoxDetails: { labels: { search: "Search By {searchBy}", none: "Nothing matches “{text}”." } },
});
