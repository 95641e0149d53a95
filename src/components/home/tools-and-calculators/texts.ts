import { bundle } from "@/framework/nls";

export const nls = bundle("tools-and-calculators", {
  toolHeading: "Tools & Calculator",
  secTips: "Security Tips",
  virtualKeyboardHelp: "Virtual Keyboard Help",
  customLoan: "Apply For loans",
  customTermDeposit: "Deposit Interest Rates",
});
