/*
 * Supplies the wording of the page that offers security questions: its title, the explanation that
 * ends in a question, and the labels of the two possible answers.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("security-question-option", {
  pageTitle: {
    header: "Security Questions Option",
  },
  fieldname: {
    securityHeading: "User Security Question",
    securityText:
      "Security questions may be used as second level of authentication for completing your transactions. These questions can be set up later from the menu options. Do you want to set them up now?",
  },
  buttons: {
    set: "Set Now",
    skip: "Skip",
  },
});
