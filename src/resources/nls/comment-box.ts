/*
 * Supplies a comment field's countdown, such as "20 Characters Left", and its message for an empty
 * comment.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("comment-box", {
  charactersLeft: "{number} Characters Left",
  commentRequired: "Comment is required.",
});
