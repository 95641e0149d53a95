/*
 * Supplies the texts for the user search list and for showing or reviewing a user's lock status
 * and channel access.
 */
import { bundle } from "@/resources/bundle";

/**
 * States and actions have separate keys. For a user with lockStatus "LOCK", the record page shows
 * header.lock, "Locked", as the state and header.toUnlock, "Unlock", on the action. Mixing up
 * unlock and toUnlock would present a state as a command.
 */
export const nls = bundle("user-search-list", {
  header: {
    fullName: "Full Name",
    userName: "User Name",
    contact: "Email / Mobile Phone",
    status: "Status",
    partyData: "Party ID / Name",
    channelAccess: "Channel Access",
    granted: "Activate",
    revoked: "Deactivate",
    active: "Active",
    inactive: "Inactive",
    unlock: "Unlocked",
    lock: "Locked",
    toLock: "Lock",
    toUnlock: "Unlock",
    userStatus: "User Status Maintenance",
    lockStatus: "Lock Status",
    reason: "Reason",
    userChannelAccess: "User Channel Access",
    reviewChannelAccess: "Review Channel Access",
    reviewUserStatus: "Review Lock Status",
    ariaLabel: "User Search Result List",
  },
  info: {
    channelAccessReviewHeaderMsg:
      "You Initiated a request for updating the channel access for the user. Please review details before you confirm!",
    lockStatusReviewHeaderMsg:
      "You Initiated a request for updating the lock status for the user. Please review details before you confirm!",
  },
  fieldname: {
    fullName: "Full Name",
    email: "Email",
    mobNumber: "Mobile Number",
    partyId: "Customer ID",
    username: "Username",
  },
});
