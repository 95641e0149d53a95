import { bundle } from "@/resources/bundle";

export const nls = bundle("staff-notes", {
  important: "Important",
  note1: "Users of branch administrators are created and maintained by the Digital Banking Division of the head office.",
  note2:
    "Administrators who have credentials both for core banking and for internet banking log in with those of core banking, which must be enabled.",
  note3: "All other administrators log in with their internet banking administrator credentials.",
  note4:
    "Retail customers who are enrolled or reset through this portal get their user ID and login password on their registered mobile number.",
  note5: "Retail customers generate their transaction password online themselves.",
  note6: "Corporate customers may get pre-printed login and transaction passwords. Personalised passwords are no longer printed.",
});
