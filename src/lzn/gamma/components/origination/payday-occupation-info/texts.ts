/*
 * Holds the wording of the payday employment step, except the employer's label and message, which
 * the screen takes from the general texts.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("payday-occupation-info", {
  aboutEmployment: "Enter information regarding your employment. If you are currently not employed, please select the option provided.",
  employmentStatus: "I am currently employed",
  workPhone: "Work phone number",
  diallingCode: "Country Code",
  invalidPhone: "Please enter a valid phone number",
});
