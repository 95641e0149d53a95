/*
 * Opens the same deposit with a nominee three times, and varies only what the bank answers when it
 * is asked for the nominee afterwards. Each row has the end of the test's title, that answer, the
 * expected message, and whether the nominee's name is shown.
 */
import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { tell } from "@/test/bank";
import { choose, enter, open, pick, press } from "@/test/open";

/**
 * Imitates a request that gets no answer at all, which `fetch` reports as a `TypeError`.
 */
const fail = (): never => {
  throw new TypeError("Failed to fetch");
};

// The first row hands back the nominee it is given, and the second answers with an object that has
// none.
test.each([
  ["names its nominee at once", (nominee: object) => nominee, "Term Deposit was opened and nominee was created successfully", true],
  ["learns that the bank has opened it without its nominee", () => ({}), /^Term Deposit was opened but Nominee addition failed/, false],
  ["isn't told of a nominee if the bank doesn't say whether it has one", fail, "Your new Term Deposit has been created!", false],
])("a customer who has returned from abroad opens a deposit in foreign currency, and %s", async (_, held, said, isNamed) => {
  Object.assign(document.documentElement.dataset, { market: "india" });
  await open("td-open", { as: "saver" });
  await choose("Deposit Types", "RFC");
  await choose("Deposit Category", "Cumulative Deposit");
  await choose("Choose Deposit Type", "Resident Foreign Currency Deposit");
  await choose("Account to be Debited", "8153");
  expect(screen.queryByRole("combobox", { name: "Currency" })).toBeNull(); // it's that of the account
  await enter("Amount (USD)", "1000");
  await choose("Maturity Instruction", "Renew Principal and Interest");
  await pick("Existing Nominee");
  await userEvent.click((await screen.findAllByRole("button", { name: "Mira Subramanian" }))[0]!);
  await press("Review");
  // Set only after the review, so that the steps before it run on the usual answers.
  tell("GET nominee/", held);
  await press("Proceed");
  expect(await screen.findByText(said)).toBeVisible();
  expect(!!screen.queryByText("Mira Subramanian")).toBe(isNamed);
});
