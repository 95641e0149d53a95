/*
 * Adapts the shared user list's header texts to this bank.
 */
import { nls as userTexts } from "@/components/user-management/user-search-list.texts";
import { bundle } from "@/resources/bundle";

/**
 * The shared texts are spread first, so the labels below replace those with the same key, and
 * others, such as lock and unlock, remain available.
 */
export const nls = bundle("extensions-user-search-list", {
  header: {
    ...userTexts.header,
    status: "Login Password(Lock/Unlock)",
    partyData: "Customer ID / Name",
    channelAccess: "Activation Status",
    userChannelAccess: "Activation Status",
    loginUserID: "User Id",
    referenceNo: "Reference No.",
    txnPasswordStatus: "Password Status",
    locktxn: "Transaction Password(Lock/Unlock)",
    txnPasswordAccess: "Transaction Password Status",
    isSo: "Already set. Choose the other one to change it.",
  },
});
