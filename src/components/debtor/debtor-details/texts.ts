/*
 * Holds the texts for a debtor's details. `setPhoto` picks from `imageMessage` by key to fill
 * `{message}`.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("debtor-details", {
  details: "Debtor Details",
  removePhoto: "Remove Photo",
  uploadSuccess: "Debtor Photo {message} Successfully",
  imageMessage: { EDIT: "Edited", UPLOAD: "Uploaded", REMOVE: "Removed" },
});
