import { bundle } from "@/resources/bundle";

export const nls = bundle("wallet-pay", {
  header: "Pay",
  who: "Pay Who",
  placeholder: "Enter Email Id / Mobile Number",
  amount: "Amount",
  comments: "Comments",
  confirm: "Confirm",
  missing: "Please provide recipient information",
  check: "Please check the address. If it has no wallet yet, the money goes to whoever opens one with it.",
});
