/*
 * Holds the texts of the page about one structure. Those about the password of the document also
 * serve the review screen, which shows them as a message.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("view-structure", {
  header: "View Account Structure Details",
  editStructure: "Edit Structure",
  download: "Download",
  passwordNotification: "Password Combination",
  passCombination:
    "The document is password protected, it is a combination of the first 4 letters of your name (in capital letters) followed by your date of birth (in DDMM format).",
  passwordExample: "For example, if your name is Asha and you were born on 12 April, the password is ASHA1204.",
});
