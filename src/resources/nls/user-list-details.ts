import { bundle } from "@/resources/bundle";

export const nls = bundle("user-list-details", {
  header: {
    userList: "Search Results",
    userID: "User ID",
    contact: "Contact Details",
    initials: "Initials",
    mapping: "Mapping",
    details: "User List Details",
    fullName: "Full Name",
    userName: "User Name",
  },
  info: { recordNotFound: "No such record found." },
});
