/*
 * Lists the security questions and keeps users' answers on their own records. A first set of
 * answers comes in by the post and a later one by the put. Both end in `keep`, which checks the
 * whole list before it replaces the old one.
 */
import { questions, type User } from "./data/users";
import { refuse } from "./server/refusal";
import { get, post, put } from "./server/resource";
import { listOf } from "./server/shape";

const least = 2;
const takes = { userSecurityQuestionList: listOf({ questionId: "text", answer: "text" }) } as const;

function keep(user: User, answers: User["questions"]): void {
  // One test catches both too few answers and repeated questions. Two answers to the same question
  // give a set of 1, below 2; three answers to two questions give 2, below 3.
  if (new Set(answers.map(({ questionId }) => questionId)).size < Math.max(least, answers.length))
    refuse("PERN_SEQ_0001", `Answer at least ${least} different questions.`);
  user.questions = answers;
}

export default [
  get("securityQuestion", () =>
    questions.length
      ? { secQueList: [{ id: "1", version: 1, secQueMapping: questions.map((question) => ({ ...question, languageId: "en" })) }] }
      : {},
  ),
  /** The answers stay at the bank: whoever reads them could pass for the user. */
  get("me/securityQuestion", ({ user }) => user.questions.map(({ questionId }) => ({ questionId }))),
  get("me/securityQuestion/noOfQuestions", { noOfQuestions: least }),
  post("me/securityQuestion", takes, ({ user, body }) => {
    if (user.questions.length) refuse("PERN_SEQ_0002", "You have answered your security questions already.");
    keep(user, body.userSecurityQuestionList);
  }),
  put("me/securityQuestion", takes, ({ user, body }) => keep(user, body.userSecurityQuestionList)),
];
