/*
 * Notes for bank staff on which credentials each kind of user logs in with and how they get them.
 */
import { bundle } from "@/resources/bundle";

/**
 * The order carries meaning: note3 says "All other administrators", which makes sense only after
 * note2 has named the first group.
 */
export const nls = bundle("staff-notes", {
  important: "Important",
  note1: "Branch administrators' users are created and maintained by the head office's Digital Banking Division.",
  note2: "Administrators with credentials for both core and internet banking log in with the core banking ones, which must be enabled.",
  note3: "All other administrators log in with their internet banking administrator credentials.",
  note4:
    "Retail customers who are enrolled or reset through this portal get their user ID and login password on their registered mobile number.",
  note5: "Retail customers generate their transaction password online themselves.",
  note6: "Corporate customers may get pre-printed login and transaction passwords. Personalised passwords are no longer printed.",
});
