/*
 * Holds the wording of the alias search: its instruction, its headings and the labels shared by
 * field and columns.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("user-alias-map", {
  userAliasMap: {
    messages: { enterDetails: "To Check your User Name Mapping, please enter the current User Alias." },
    details: { userId: "User Name", alias: "User Alias" },
    header: {
      userAliasMapHeading: "User Alias Map",
      userAliasMapSearchData: "Search Results",
    },
  },
});
