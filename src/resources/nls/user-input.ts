/*
 * Texts for choosing a user or group. The userName pattern gives, for example, "u1-Jane Doe".
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("user-input", {
  common: {
    placeholder: { pleaseSelect: "Please Select", selectUser: "Select User", Empty: "This field cannot be empty" },
    user: "User",
    userGroup: "User Group",
  },
  userInput: { userName: "{userName}-{firstName} {lastName}" },
});
