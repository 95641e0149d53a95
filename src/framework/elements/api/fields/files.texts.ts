/*
 * Texts of the file field. Names in braces are placeholders that the field fills in through
 * `format`, so both sides must use the same names.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("files", {
  drop: "or drop it here",
  count: "{count} files selected",
  remove: "Remove {name}",
  wrongType: "Invalid file type. Upload {types} files only.",
  tooLarge: "The uploaded file exceeds the maximum permissible size of {size}. Please reduce the file size and try again.",
  empty: "The uploaded file is empty, Please upload a valid file.",
  tooMany: "You can choose up to {most} files.",
});
