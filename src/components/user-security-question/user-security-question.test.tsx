/*
 * Walks through the security question screens as a user would, and checks what they show and what
 * the bank receives or stores. Several tests first change the sandbox's lists in place, since the
 * bank has to meet the changed data when the screen opens.
 */
import { questions, users } from "@sandbox/data/users";
import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { beside, choose, enter, giveCode, open, press } from "@/test/open";

const answersOf = (name: string) => users.find(({ userName }) => userName === name)!.questions;

test("a user without security questions can set them up, but not choose one twice", async () => {
  // Empties the existing list instead of assigning a new one, so whatever holds this list sees the
  // change.
  answersOf("retail").splice(0);
  await open("view-user-security-question");
  await press("Set up now");
  await choose("Question 1", "first pet");
  await enter("Answer 1", "Rex");
  await choose("Question 2", "first pet");
  await enter("Answer 2", "Nagpur");
  await press("Review");
  // The rule runs for both fields that hold the same question, hence two messages.
  expect(await screen.findAllByText("Duplicate Questions selected. Please select different questions")).toHaveLength(2);

  await choose("Question 2", "city");
  await press("Add More"); // the added question is left empty
  await press("Review");
  await screen.findByRole("button", { name: "Proceed" });
  expect(await beside("Question 2")).toContain("In which city were you born?");
  expect(await beside("Answer 2")).toContain("Nagpur");
  await press("Proceed");
  await giveCode();
  await screen.findByText("Confirmation");
  // The added third entry is absent, because the form drops entries without a question before the
  // review.
  const userSecurityQuestionList = [
    { questionId: "1", answer: "Rex" },
    { questionId: "2", answer: "Nagpur" },
  ];
  expect(bank.sent("POST me/securityQuestion").at(-1)).toEqual({ userSecurityQuestionList });
  expect(screen.queryByText("Nagpur")).not.toBeInTheDocument();
});

test("stored answers are replaced without being shown", async () => {
  await open("view-user-security-question");
  expect(await screen.findByText("What was the name of your first pet?")).toBeVisible();
  await press("Edit");
  expect(await screen.findByRole("textbox", { name: "Answer 1" })).toHaveValue("");
  await choose("Question 1", "first school");
  await enter("Answer 1", "St. Mary");
  await enter("Answer 2", "Satara");
  await press("Review");
  await press("Proceed");
  await giveCode();
  await screen.findByText("Confirmation");
  // Question 2 was never touched: its stored choice, ID 2, was preselected and just its answer had
  // to be entered again.
  expect(answersOf("retail")).toEqual([
    { questionId: "3", answer: "St. Mary" },
    { questionId: "2", answer: "Satara" },
  ]);
  await press("More Security Setting");
  expect(await screen.findByRole("button", { name: "Alternate Login" })).toBeVisible();
});

test("a user who has answered all questions can still change the answers after the bank has removed a question", async () => {
  // Replaces the two stored entries with one for each question, four in all.
  answersOf("retail").splice(0, 2, ...questions.map(({ questionId }) => ({ questionId, answer: "old" })));
  // Three questions remain for four stored answers. The form limits its entries to the smaller
  // number, 3, so no empty entry is left that would demand a question nobody can choose.
  questions.shift();
  await open("edit-user-security-question");
  for (const at of [1, 2, 3]) await enter(`Answer ${at}`, "new");
  await press("Review");
  expect(await screen.findByRole("button", { name: "Proceed" })).toBeVisible();
});

test("if the bank has no security questions, a message says so", async () => {
  questions.splice(0);
  await open("create-user-security-question");
  await screen.findByText("Security Questions have not been maintained yet. Please contact Bank Administrator.");
});
