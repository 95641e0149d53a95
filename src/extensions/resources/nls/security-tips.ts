import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";
import { nls as home } from "@/resources/nls/product-home";

/** Advice for customers about fraud, in groups that consist of a heading and its points. */
export const nls = bundle("security-tips", {
  checkFor: home.checkFor,
  bestPractices: {
    heading: "Best Practices to follow while using digital channel",
    one: "Type the bank's address into the browser yourself, or open it from your own bookmark.",
    two: "Keep your user ID, passwords, PIN and one-time passwords to yourself. The bank's staff will never ask you for them, by phone, message or email.",
    three: "Change your passwords regularly, and don't use them anywhere else.",
    four: "Choose a password nobody can guess: no names, dates or phone numbers.",
    five: "Don't log in on a shared computer. If you must, use the virtual keyboard.",
    six: "Keep your phone, computer and browser up to date, and protect them against malicious software.",
    seven: "Only install the bank's app from your phone's official app store.",
    eight: "Log out when you are done, and close the browser.",
    nine: "Read every message about your account, and look through your statements.",
    ten: `Report anything you didn't do yourself to the bank immediately: ${bank.helpDesk}.`,
  },
  avoidPhishing: {
    heading: "Avoid Phishing Frauds",
    one: "Don't follow links to the bank in emails, messages or search results.",
    two: "Be wary of messages that rush you, threaten to block your account or promise money.",
    three: "Don't open attachments from unknown senders.",
    four: "If you entered a password on a suspicious page, change it immediately and call the bank.",
  },
  avoidSocial: {
    heading: "Avoid Social Engineering Frauds",
    one: "Callers may not be who they say they are. Hang up, and call the bank's own number.",
    two: "Nobody needs your one-time password or PIN to send you money.",
    three: "Scan a code or approve a request only if you want to pay.",
    four: "If a caller asks you to install an app that can see or control your phone, don't.",
    five: "Don't tell strangers your date of birth, card number or its expiry date.",
    six: "Don't let others receive money in your account.",
    seven: "If your phone loses signal for long, ask your operator if someone has taken over your number.",
  },
});
