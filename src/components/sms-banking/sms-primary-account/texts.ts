import { bundle } from "@/resources/bundle";

export const nls = bundle("sms-primary-account", {
  header: "Select Account",
  successMsg: "Primary account saved successfully !!",
  tableName: "Accounts Table",
  primaryAccountNumber: "Set Primary Account Number",
  headers: {
    select: "Select",
    accountTypeAndNumber: "Account Number and Type",
    partyName: "Party Name",
    nickName: "Nick Name",
  },
});
