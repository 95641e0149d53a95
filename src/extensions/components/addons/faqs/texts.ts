import { bundle } from "@/resources/bundle";

/** Each question with its answer. */
export const nls = bundle("faqs", {
  password: {
    question: "I have forgotten my password. What can I do?",
    answer: 'Choose "Create/Reset Login Password" on the login page. You need your user ID, and a card or an account number.',
  },
  locked: {
    question: "Why is my user ID locked?",
    answer: 'After several wrong passwords nobody can sign in with it. "Unlock User ID" on the login page opens it again with a code.',
  },
  beneficiary: {
    question: "Why can't I pay a new beneficiary at once?",
    answer:
      "For some hours after you have added somebody, only small amounts can be sent there. The form tells you how much and until when.",
  },
  limit: {
    question: "How much can I send in a day?",
    answer: '"My Transaction Limits" in your profile shows what is left of today\'s limits, and lets you lower them.',
  },
  pending: {
    question: "What does it mean that a payment is pending?",
    answer:
      "The receiver's bank hasn't confirmed it yet, or it waits for an approver of your company. Don't send it again before it is decided.",
  },
  statement: {
    question: "Which password opens my statement?",
    answer: "It is told beside the button that downloads it. The bank never asks you for it.",
  },
});
