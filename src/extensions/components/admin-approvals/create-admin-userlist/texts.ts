/*
 * Holds the wording for the search and the editing of branch staff lists.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("create-admin-userlist", {
  heading: "Create / Maintain Admin User List",
  search: "Search Users for Branch Code",
  branchCode: "Branch Code",
  list: "List of users",
  name: "Name",
  create: "Create New List",
  map: "Map / Un-Map List",
  noRecord: "No Record Found",
});
