/*
 * Holds the welcome texts. The second and third of the numbered ones are halves of one sentence,
 * which the screen joins with a space, so they must be changed together.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("dashboard-new-registered", {
  labels: {
    welcome: "Welcome to HollinMax!!",
    hollinmax1: "With HollinMax, you can manage your money at one place, even if they are held at other banks.",
    hollinmax2: "You can discover, where your money really goes as HollinMax will help you",
    hollinmax3: "to comprehensively track your spends across banking relationships.",
    hollinmax4:
      "You are only require to link your savings accounts, checking accounts, credit cards or loan accounts maintained with other banks with HollinMax as one time process.",
    features: "Latest features:",
    linkAccount: "Link Account",
  },
});
