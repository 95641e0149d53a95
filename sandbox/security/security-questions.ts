/*
 * Maintains the bank's list of security questions and stores each user's answers to them. Staff
 * replace the whole list through `keepSet`, which first checks it and then decides which IDs
 * survive. Users' answers pass through `keep`, whether they are set for the first time or changed
 * later.
 */
import { authenticationMaintenances } from "../data/authentication-maintenances";
import { formerQuestions, questions, type User } from "../data/users";
import { newUserOf } from "../origination/data/prospects";
import { askForCode } from "../server/factor";
import { refuse, say } from "../server/refusal";
import { by, get, own, post, put, task } from "../server/resource";
import { listOf } from "../server/shape";
import { proved } from "./data/password-policies";

/**
 * Used as the minimum for a user's answers, as the floor for the size of the bank's list and as
 * the number reported to clients.
 */
const least = 2;
const takes = { userSecurityQuestionList: listOf({ questionId: "text", answer: "text" }) } as const;

/**
 * Replaces all earlier answers. Distinct IDs are counted against the larger of `least` and the
 * number of answers, so one check catches both faults: a single answer fails as 1 < 2, and three
 * answers with a repeated ID fail as 2 < 3.
 */
function keep(user: User, answers: User["questions"]): void {
  if (new Set(answers.map(({ questionId }) => questionId)).size < Math.max(least, answers.length))
    refuse("PERN_SEQ_0001", say`Answer at least ${least} different questions.`);
  user.questions = answers;
}

const set = {
  "id?": "text",
  "version?": "any",
  secQueMapping: listOf({ "questionId?": "text", question: "text", languageId: "text", "maintenanceId?": "text" }),
} as const;

type Rows = { questionId?: string; question: string }[];

function checkSet(rows: Rows): void {
  const levels = authenticationMaintenances.flatMap(({ maintenances }) => maintenances.flatMap((one) => one.levels ?? []));
  // The strictest level decides: with levels that ask for 1 and 3 questions, the list needs 3. A
  // level without a number counts as 0, and `least` applies if no level asks for more.
  const needed = Math.max(least, ...levels.map(({ noOfQuestions = 0 }) => noOfQuestions));
  if (rows.length < needed) refuse("PERN_SEQ_0004", say`Customers answer ${needed} questions, so there must be at least that many.`);
  // Case and outer spaces are ignored here, so "First pet?" and "first pet? " count as the same
  // question.
  if (new Set(rows.map(({ question }) => question.trim().toLowerCase())).size < rows.length)
    refuse("PERN_SEQ_0005", "The same question is chosen twice.");
}

/** Replaces the bank's questions. Customers' answers refer to a question by its ID, so a question whose text changes gets a new one. */
function keepSet(rows: Rows): void {
  checkSet(rows);
  // Retired IDs count too, so that a new question never takes over an ID that old answers refer
  // to. If the highest ID in both lists is 7, the next new question gets "8"; if both are empty,
  // it gets "1". IDs have to be numeric for this.
  let last = Math.max(0, ...[...questions, ...formerQuestions].map(({ questionId }) => Number(questionId)));
  const kept = rows.map(({ questionId, question }) => ({
    questionId: questions.find((one) => one.questionId === questionId && one.question === question)?.questionId ?? `${++last}`,
    question,
  }));
  // Has to run before the splice below, which removes the old questions from the list.
  formerQuestions.push(...questions.filter((former) => !kept.some(({ questionId }) => questionId === former.questionId)));
  // Changes the array in place, since other modules import this same one.
  questions.splice(0, questions.length, ...kept);
}

export default own([
  by(
    ["ADMIN"],
    task(
      "UM_M_SEQ",
      "Security Question Maintenance",
      [
        post("securityQuestion", set, ({ body }) => {
          if (questions.length) refuse("PERN_SEQ_0003", "Questions already exist. Please edit them instead.");
          keepSet(body.secQueMapping);
        }),
        put("securityQuestion/{maintenanceId}", set, ({ body }) => keepSet(body.secQueMapping)),
      ],
      { single: true },
    ),
  ),
  /** Customers who register while they apply for a product answer the questions before their first login. */
  by("visitor", [
    get("securityQuestion", () => (questions.length ? { secQueList: [{ id: "1", version: 1, secQueMapping: questions }] } : {})),
    get("me/securityQuestion/noOfQuestions", { noOfQuestions: least }),
    post("me/securityQuestion", takes, ({ visit, headers, body }) => {
      const signedIn = visit.session?.user;
      const user = signedIn ?? newUserOf(headers);
      // Only the first set of answers is accepted here; later changes go through the task
      // "UM_N_SEQ" below.
      if (user.questions.length) refuse("PERN_SEQ_0002", "You have already set up your security questions.");
      // Otherwise, someone who finds an open session could set the answers and confirm payments with them.
      if (signedIn) askForCode(signedIn, "Security questions", headers);
      keep(user, body.userSecurityQuestionList);
    }),
  ]),
  /** Answers are never returned, because they would let others pass for the user. */
  get("me/securityQuestion", ({ user }) => user.questions.map(({ questionId }) => ({ questionId }))),
  task(
    "UM_N_SEQ",
    "Set Security Questions",
    put("me/securityQuestion", takes, ({ user, body }) => keep(user, body.userSecurityQuestionList)),
    proved,
  ),
]);
