/*
 * Checks on rendered screens that hasUnsent reports a value the user has typed, chosen, picked or
 * ticked, but not text that only searches a list. Each test expects false before the deciding
 * action, so true must come from that action.
 */
import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { choose, enter, open, pick, press } from "@/test/open";
import { hasUnsent } from "./entries";

/**
 * Escape ends the search without choosing an option, so the letter stays a mere search text.
 */
const lookFor = async (letter: string) => {
  await userEvent.click(await screen.findByRole("combobox", { name: "Transfer To" }));
  await userEvent.keyboard(`${letter}{Escape}`);
};

test.each([
  { way: "typed", entry: () => enter("Note", "Rent"), counts: true },
  { way: "chosen from a list", entry: () => choose("Transfer To", "Nila"), counts: true },
  { way: "picked", entry: () => pick("Later"), counts: true },
  { way: "searched for, but not chosen", entry: () => lookFor("n"), counts: false },
])("a value that is $way counts as an unsaved entry: $counts", async ({ entry, counts }) => {
  await open("payments-money-transfer");
  // Waits for the form, as the false expected next would prove nothing on a screen that isn't
  // rendered yet.
  await screen.findByRole("combobox", { name: "Transfer To" });
  expect(hasUnsent()).toBe(false);
  await entry();
  expect(hasUnsent()).toBe(counts);
});

test("a day that is chosen from the calendar counts as an unsaved entry", async () => {
  await open("upi-request-money");
  await press("Choose date");
  // Opening the calendar alone must not count, only choosing a day.
  expect(hasUnsent()).toBe(false);
  await press(/31 Mar 2027/);
  expect(hasUnsent()).toBe(true);
});

test("a search in a form's list doesn't count as an unsaved entry, but ticking a row does", async () => {
  await open("split-money-list");
  await userEvent.type(await screen.findByRole("searchbox"), "a");
  expect(hasUnsent()).toBe(false);
  await userEvent.click(screen.getAllByRole("checkbox").at(-1)!);
  expect(hasUnsent()).toBe(true);
});
