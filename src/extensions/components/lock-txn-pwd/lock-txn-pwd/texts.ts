import { bundle } from "@/resources/bundle";

export const nls = bundle("lock-txn-pwd", {
  userID: "User Id",
  status: "Status",
  lockbtn: "Lock",
  lockbtnconfirm: "Confirm",
  lockbtncancel: "Cancel",
  pageHeader: "Lock/Unlock Transaction Password",
  pageHeaderVerify: "Lock/Unlock Transaction Password - Verify",
  headerName: "View Statement",
  lock: "Lock",
  unlock: "Unlock",
  unlockbtn: "Unlock",
  lockmessage:
    "Transaction Password is already Locked. To Unlock please contact your branch or generate new Transaction Password using Generate Transaction Password facility.",
  lockmessage2: "To Unlock please contact your branch or generate new Transaction Password using Generate Transaction Password facility.",
  lockmessage3:
    "We will lock your Transaction Password and all transactions requiring password will be temporarily disabled. To unlock your transaction password, your debit card details are required.",
  debitCards: "Provide Your Card Number",
  enterValidPinError: "Debit Card Pin should be of 4 digits",
  enterValidExpError: "Debit Card Expiry should be of 4 characters",
  ivalidPinlen: "Enter 4 digits not fewer or more",
  enterPin: "Enter ATM Card Pin",
  debitCardPinLabel: "Enter ATM Pin*",
  expiryDate: "Enter ATM Expiry Date (MMYY)*",
  enterExp: "Enter ATM Card Expiry Date",
  next: "Next",
  cancel: "Cancel",
  okay: "Okay",
  note: "Note",
  action: "Action",
});
