import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { choose, enter, open, pick, press } from "@/test/open";
import { hasUnsent } from "./entries";

const lookFor = async (letter: string) => {
  await userEvent.click(await screen.findByRole("combobox", { name: "Transfer To" }));
  await userEvent.keyboard(`${letter}{Escape}`);
};

test.each([
  { way: "typed", entry: () => enter("Note", "Rent"), counts: true },
  { way: "chosen from a list", entry: () => choose("Transfer To", "Nila"), counts: true },
  { way: "picked", entry: () => pick("Later"), counts: true },
  { way: "looked for and given up", entry: () => lookFor("n"), counts: false },
])("what is $way would be lost with its form: $counts", async ({ entry, counts }) => {
  await open("payments-money-transfer");
  await screen.findByRole("combobox", { name: "Transfer To" });
  expect(hasUnsent()).toBe(false);
  await entry();
  expect(hasUnsent()).toBe(counts);
});

test("so would a day that was chosen from the calendar", async () => {
  await open("upi-request-money");
  await press("Choose date");
  expect(hasUnsent()).toBe(false);
  await press(/31 Mar 2027/);
  expect(hasUnsent()).toBe(true);
});

test("what only narrows a form's list wouldn't, what is ticked in that would", async () => {
  await open("split-money-list");
  await userEvent.type(await screen.findByRole("searchbox"), "a");
  expect(hasUnsent()).toBe(false);
  await userEvent.click(screen.getAllByRole("checkbox").at(-1)!);
  expect(hasUnsent()).toBe(true);
});
