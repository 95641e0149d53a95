/*
 * Holds the questions and answers of the FAQ page, which shows every entry in the order written
 * here.
 */
import { bundle } from "@/resources/bundle";

/**
 * The answers quote labels from other pages, such as "Unlock User ID", and figures such as the 4
 * and 24 hours for new beneficiaries. They are plain text, so a change to a label or limit
 * elsewhere has to be repeated here.
 */
export const nls = bundle("faqs", {
  password: {
    question: "I have forgotten my password. What can I do?",
    answer: 'Choose "Create/Reset Login Password" on the login page. You need your user ID, and a card or an account number.',
  },
  locked: {
    question: "Why is my user ID locked?",
    answer: 'It is locked after several wrong passwords. Use "Unlock User ID" on the login page to unlock it with a code.',
  },
  beneficiary: {
    question: "Why can't I pay a new beneficiary right away?",
    answer:
      "To protect you from fraud, you can't pay a new beneficiary for the first 4 hours. A lower limit then applies until 24 hours have passed.",
  },
  limit: {
    question: "How much can I send in a day?",
    answer: '"My Transaction Limits" in your profile shows what is left of today\'s limits, and lets you lower them.',
  },
  pending: {
    question: "What does it mean if a payment is pending?",
    answer: "The receiver's bank hasn't confirmed it yet, or it needs approval in your company. Don't send it again until that's settled.",
  },
  statement: {
    question: "Which password opens my statement?",
    answer: "It is shown next to the download button. The bank will never ask you for it.",
  },
});
