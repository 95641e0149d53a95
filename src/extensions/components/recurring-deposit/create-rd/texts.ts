/*
 * Explains the choice of tenure, with a separate wording for senior staff.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("bank-create-rd", {
  staffSeniors: "Only for senior citizens who have worked for the bank. Months can be added to the years, up to the longest tenure.",
  tenure: "Months can be added to the years, up to the longest tenure.",
});
