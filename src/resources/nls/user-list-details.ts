/*
 * Texts for the details of a user list, including a missing record.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("user-list-details", {
  header: {
    mapping: "Mapping",
    details: "User List Details",
    fullName: "Full Name",
    userName: "User Name",
  },
  info: { recordNotFound: "No such record found." },
});
