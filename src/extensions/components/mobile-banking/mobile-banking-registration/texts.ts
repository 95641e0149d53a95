import { bundle } from "@/resources/bundle";

export const nls = bundle("mobile-banking-registration", {
  title: "Mobile Banking Registration",
  customer: "Customer",
  customername: "Customer Name",
  customermobile: "Customer Mobile Number",
  accounts: "Accounts",
  comfirm: "Confirm",
  accountnumber: "Account Number",
  requestsubmittedsuccess: "Details added successfully.",
});
