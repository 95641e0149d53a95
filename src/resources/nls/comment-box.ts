import { bundle } from "@/framework/nls";

export const nls = bundle("comment-box", {
  charactersLeft: "{number} Characters Left",
  commentRequired: "Comment is required.",
});
