/*
 * Registers the labels of the tools and calculators under one bundle name, for use through `nls`.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("tools-and-calculators", {
  toolHeading: "Tools & Calculator",
  secTips: "Security Tips",
  eduVideos: "Customer Edu Videos",
  virtualKeyboardHelp: "Virtual Keyboard Help",
  customLoan: "Apply For loans",
  customTermDeposit: "Deposit Interest Rates",
});
