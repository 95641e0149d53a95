/*
 * Wording for the page that locks and unlocks the transaction password. `lockmessage` stands above
 * the card form when the password is locked, `lockmessage3` stands above the lock button when it
 * isn't, and `lockmessage2` is the question asked before locking. `pageHeader` also names the
 * transaction in the confirmation. The tests find fields and buttons by these words.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("bank-lock-txn-pwd", {
  lockbtn: "Lock",
  lockbtnconfirm: "Confirm",
  lockbtncancel: "Cancel",
  pageHeader: "Lock/Unlock Transaction Password",
  pageHeaderVerify: "Lock/Unlock Transaction Password - Verify",
  unlockbtn: "Unlock",
  lockmessage:
    "Transaction Password is already Locked. To Unlock please contact your branch or generate new Transaction Password using Generate Transaction Password facility.",
  lockmessage2: "To Unlock please contact your branch or generate new Transaction Password using Generate Transaction Password facility.",
  lockmessage3:
    "We will lock your Transaction Password and all transactions requiring password will be temporarily disabled. To unlock your transaction password, your debit card details are required.",
  debitCards: "Provide Your Card Number",
  enterValidPinError: "Debit Card Pin should be of 4 digits",
  enterValidExpError: "Debit Card Expiry should be of 4 characters",
  enterPin: "Enter ATM Card Pin",
  enterExp: "Enter ATM Card Expiry Date",
  nowUnlocked: "Your transaction password is now unlocked.",
});
