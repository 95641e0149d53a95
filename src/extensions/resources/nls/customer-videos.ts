import { bundle } from "@/resources/bundle";

export const nls = bundle("customer-videos", {
  about: "Short films show how to register, pay and save online, and how to keep frauds away from your money. They open in a new window.",
  watch: "Watch the Videos",
});
