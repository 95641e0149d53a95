import { bundle } from "@/framework/nls";

export const nls = bundle("manage-alerts-subscription", {
  subscription: {
    heading: "Alert Maintenance",
    mobileNumber: "Mobile Number",
    emailAddress: "Email",
    userName: "User Name",
    userType: "User Type",
    partyName: "Party Name",
  },
});
