import { bundle } from "@/resources/bundle";

export const nls = bundle("help-desk-bar", {
  endedHeader: "You No Longer See This User's Screens",
  ended: "In another window you have closed them, or opened those of another user.",
});
