import { bundle } from "@/resources/bundle";

export const nls = bundle("manage-accounts", {
  tabs: "What to do with the account",
  details: "Account Details",
  statement: "View Statement",
  request: "Request Statement",
});
