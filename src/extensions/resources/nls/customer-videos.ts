/*
 * Supplies the introduction to the videos and the label of their button.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("customer-videos", {
  about: "Short videos show how to register, pay and save online, and how to avoid fraud. They open in a new window.",
  watch: "Watch the Videos",
});
