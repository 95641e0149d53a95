/*
 * Holds the label, hint and refusal messages of the picture field, which also spreads this whole
 * object into its file input's `refusals`.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("image-upload", {
  picture: "Goal Category Image",
  rules: "Image size should not exceed {fileSize} KB. Upload .JPG and .PNG files only.",
  empty: "The uploaded file is empty, Please upload a valid file.",
  tooLarge: "The uploaded file exceeds the maximum permissible size of {fileSize} KB. Please reduce the file size and try again.",
  wrongType: "Invalid file type. Upload .JPG and .PNG files only.",
});
