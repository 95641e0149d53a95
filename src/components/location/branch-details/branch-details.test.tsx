/*
 * Runs one visitor's path through the screen against the test bank: an empty search, the full
 * list, a search without a match, and the hours of one branch.
 */
import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { beside, enter, press } from "@/test/open";
import { visit } from "@/test/visit";

/**
 * The pattern leaves out other headings, such as the title "Locator".
 */
const names = () => screen.queryAllByRole("heading", { level: 2, name: /Branch$/ }).map(({ textContent }) => textContent);

test("a visitor finds a branch by the name of its place, and sees its opening hours for each day", async () => {
  await visit("location", "branch-details");
  // Opening the screen alone must not request any locations.
  expect(bank.calls.map(({ address }) => address).filter((address) => address.includes("locator"))).toEqual([]);
  await press("Find Branch");
  await screen.findByText("Pune Main Branch");
  // The words are still empty, so all five branches match, but only three are shown at first.
  expect(names()).toHaveLength(3);
  await press("Show All");
  expect(names()).toHaveLength(5);
  await enter("Search By Location", "atlantis");
  await press("Find Branch");
  expect(await screen.findByText("No Branch Found")).toBeVisible();
  await enter("Search By Location", "kochi");
  await press("Find Branch");
  await screen.findByText("Kochi Main Branch");
  await press("Hours");
  expect(await beside("Friday")).toContain("09:30-16:30");
  expect(await beside("Saturday")).toContain("Closed");
});
