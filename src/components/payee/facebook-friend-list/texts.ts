/*
 * Holds the texts of the button and dialog for choosing a contact.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("facebook-friend-list", {
  choose: "Click to select contact",
  heading: "Select Contact",
  search: "Search Contacts",
  contacts: "Contacts",
  help: "Facebook contacts who have provided permission to Application are present in the list",
});
