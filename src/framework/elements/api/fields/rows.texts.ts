/*
 * Bundles the messages kept under the key "rows", with `{least}` as a placeholder for a value.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("rows", {
  copy: "Copy",
  keep: "Done",
  open: "Please complete this entry, or choose Cancel.",
  least: "Please add at least {least}.",
  duplicate: "This entry already exists.",
});
