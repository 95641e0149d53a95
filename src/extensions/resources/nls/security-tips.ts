import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";
import { nls as home } from "@/resources/nls/product-home";

/** What customers should know of frauds, in groups of a heading and its points. */
export const nls = bundle("security-tips", {
  checkFor: home.checkFor,
  bestPractices: {
    heading: "Best Practices to follow while using digital channel",
    one: "Type the bank's address into the browser yourself, or open it from your own bookmark.",
    two: "Keep your user ID, passwords, PIN and one-time passwords to yourself. Nobody at the bank asks for them.",
    three: "Change your passwords regularly, and use none of them anywhere else.",
    four: "Choose a password that nobody guesses: no names, dates or telephone numbers.",
    five: "Don't sign in on a computer that others use. If you must, use the virtual keyboard.",
    six: "Keep your phone, computer and browser up to date, and protect them against malicious software.",
    seven: "Install the bank's app only from the store of your phone's maker.",
    eight: "Log out when you are done, and close the browser.",
    nine: "Read every message about your account, and look through your statements.",
    ten: `Tell the bank at once of anything that you didn't do yourself: ${bank.helpDesk}.`,
  },
  avoidPhishing: {
    heading: "Avoid Phishing Frauds",
    one: "Don't follow links to the bank in e-mails, messages or search results.",
    two: "Distrust messages that hurry you, threaten to block your account or promise a gain.",
    three: "Open no attachments of a sender whom you don't know.",
    four: "If you have entered a password on a doubtful page, change it at once and call the bank.",
  },
  avoidSocial: {
    heading: "Avoid Social Engineering Frauds",
    one: "Who calls you may not be who they say. End the call, and call the bank's own number.",
    two: "Nobody needs your one-time password or PIN to send you money.",
    three: "Scan a code or approve a request only if you want to pay.",
    four: "Install no app that lets others see or control your phone because a caller asks for it.",
    five: "Tell no stranger your date of birth, card number or the date on which it expires.",
    six: "Don't let others receive money on your account.",
    seven: "If your phone loses its network for long, ask your operator whether somebody has taken your number.",
  },
});
