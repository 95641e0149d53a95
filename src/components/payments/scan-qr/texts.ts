/*
 * Holds the scanner's hints, the label of its picture field and its error message.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("scan-qr", {
  point: "Point the camera at the code, or choose a picture of it.",
  noCamera: "The camera can't be used. Choose a picture of the code instead.",
  picture: "Picture of the Code",
  unread: "No code was found in this picture.",
});
