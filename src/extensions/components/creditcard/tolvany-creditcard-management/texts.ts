/*
 * Holds the wording of the link to the card management site and of the question that warns that
 * the session will end.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("tolvany-creditcard-management", {
  tolvanyCreditcardManagement: {
    heading: "Tolvany Creditcard Management",
    message1: "Click here to go to Credit Card self-care portal",
    redirectionMsg: "You will be redirected to tolvany credit card management site and the session will log out. Do you want to continue?",
    confirm: "Proceed",
    cancel: "Cancel",
  },
});
