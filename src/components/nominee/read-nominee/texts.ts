/*
 * Texts for viewing and deleting a nominee; `{nomineeName}` is filled in by `format`.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("read-nominee", {
  modify: "Modify",
  minor: { heading: "In case Nominee is a minor below 18 years", label: "Yes,I would like to enter Guardian Details" },
  deleteTitle: "Click here to delete nominee",
  question: "Are you sure you want to delete {nomineeName} ?",
});
