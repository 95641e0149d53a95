import { bundle } from "@/resources/bundle";

export const nls = bundle("bank-create-rd", {
  staffSeniors: "Only for senior citizens who have worked for the bank. With the longest tenure, no months can be added to the years.",
  tenure: "With the longest tenure, no months can be added to the years.",
});
