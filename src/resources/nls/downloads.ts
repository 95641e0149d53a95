/*
 * Tells users that a download isn't narrowed to the results they see on the screen.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("downloads", {
  wholeList: "The download includes the full list, not just the results.",
});
