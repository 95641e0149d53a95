/*
 * Holds the messages and labels for creating a theme; names in braces, such as {fileName}, are
 * filled in at run time.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("create-theme", {
  noFile: "No file selected for upload",
  noNewFile: "Asset File is not updated. Do you want to continue?",
  invalidFont: "Invalid Font",
  noFamily: "Please name the font at this address.",
  unreadable: '"{text}" can\'t be read on "{ground}". Choose colors that differ more.',
  selected: "File selected: {fileName}",
  preview: "Preview",
  reset: "Reset",
  update: "Update",
});
