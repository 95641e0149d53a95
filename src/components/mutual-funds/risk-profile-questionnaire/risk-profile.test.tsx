/*
 * Follows a customer from the choice of the account through the questions to a saved risk profile,
 * including the ways back. The first test is one long sequence in which each step depends on the
 * screen left by the one before. The second covers customers without an account.
 */
import { act, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank, tell } from "@/test/bank";
import { choose, open, pick, press } from "@/test/open";

/**
 * Picks an option and submits it. The last question needs another button name, as its button
 * calculates the profile.
 */
const answer = async (text: string, button = "Next") => {
  await pick(text);
  await press(button);
};

test("the answers result in a risk profile, which the customer can replace by another before it's saved", async () => {
  // Wraps the category in a nested member with another name, to check that it's found wherever the
  // response contains it.
  tell("POST riskProfileQuestionnaire/submissions", ({ riskProfileCategory }) => ({ riskProfile: { code: riskProfileCategory } }));
  await open("risk-profile-account-selection");
  await choose("Investment Account", "4132");
  await press("Know your risk Profile");

  await press("Next");
  expect(await screen.findByText("1 / 4")).toBeVisible(); // an answer is required
  await answer("In 5 to 10 years");
  expect(screen.getByRole("main")).toHaveFocus(); // the button that led to the second question is gone
  // Goes back in the browser, which has to lead to the previous question instead of leaving the
  // questionnaire.
  act(() => history.back());
  expect(await screen.findByText("1 / 4")).toBeVisible();
  act(() => history.back()); // returns to the choice of the account
  await press("Know your risk Profile");
  // The questionnaire was opened anew, so the answer can only come from the record that the
  // account screen keeps.
  expect(await screen.findByRole("radio", { name: "In 5 to 10 years" })).toBeChecked();
  await press("Next");
  await answer("Buy more");
  await answer("About half");
  await answer("3 to 10 years", "Calculate Risk Profile");

  expect(await screen.findByText("Growth")).toBeVisible(); // the answers count 4, 5, 3 and 4
  expect(await screen.findByText("Large Cap 50%")).toBeVisible();
  await press("Disagree");
  // Confirms the preselected option, which is to choose a profile oneself.
  await press("Ok");

  await press("Save");
  expect(await screen.findByText("You must select a Risk Profile")).toBeVisible();
  await pick("Cautious");
  expect(await screen.findByText("Liquid 60%")).toBeVisible();
  await press("Save");
  expect(await screen.findByText("Your risk profile Cautious has been successfully saved for chosen account.")).toBeVisible();
  // The list has a single element, so the calculated profile that the customer rejected was not
  // saved as well.
  expect(bank.sent("POST accounts/investmentAccounts/100160004132/riskProfile")).toEqual([{ riskProfileCode: "Cautious" }]);
});

test("a customer without an investment account is invited to open one", async () => {
  await open("risk-profile-account-selection", { as: "careful" });
  expect(await screen.findByRole("button", { name: "Open an investment account" })).toBeVisible();
});
