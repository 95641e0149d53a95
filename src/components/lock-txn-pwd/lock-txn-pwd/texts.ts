/*
 * Texts for the status rows, the lock button and the message after locking.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("lock-txn-pwd", {
  userID: "User Id",
  status: "Status",
  lockbtn: "Lock",
  pageHeader: "Lock Transaction Password",
  locked: "Locked",
  unlocked: "Unlocked",
  nowLocked: "Your transaction password is now locked.",
});
