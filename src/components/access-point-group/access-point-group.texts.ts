/*
 * Holds the texts that the search, the form and the rows of touch point groups share, so that a
 * label such as "Group Code" reads the same in all of them. Code refers to the keys, which can
 * stay when the wording changes. The tests find fields and messages by their wording, so they have
 * to change with it.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("access-point-group", {
  accessPointGroup: {
    headerName: "Touch Point Group Maintenance",
    groupCode: "Group Code",
    description: "Group Description",
    groupType: "Touch Point Group Type",
    internal: "Internal",
    external: "External",
    numberOfAccessPoints: "No of Touch Points",
    accessPoints: "Touch Points",
    selectAllInternal: "Select all internal Touch Points",
    selectAllExternal: "Select all external Touch Points",
    createAccessPointGroup: "Create Touch Point Group",
    updateAccessPointGroup: "Update Touch Point Group",
    searchError: "Search Error",
    searchErrorMessage: "Please enter either Touch Point group code or description.",
    searchResults: "Search Results",
    createError: "Please select more than one Touch Points",
    invalidCode: "Please enter valid Touch Point group code",
    invalidDescription: "Please enter valid Touch Point group description",
    confirmScreenheader: "You initiated a request for Touch Point Group. Please review details before you confirm!",
  },
});
