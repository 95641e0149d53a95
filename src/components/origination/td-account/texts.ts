import { bundle } from "@/resources/bundle";

export const nls = bundle("td-account", {
  heading: "Your Deposit",
  failed: "The bank couldn't set up your deposit. What you have entered is kept.",
});
