/*
 * Checks that groups without a taskDTOs property are handled both by the group search and by the
 * page of limits, which read the same list.
 */
import { cleanup, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { tell } from "@/test/bank";
import { choose, enter, open, press } from "@/test/open";

interface Told {
  taskGroupDTOs: { name: string; taskDTOs?: object[] }[];
}

test("a group that the bank returns without transactions can be found, and doesn't break the page of limits", async () => {
  // Dropping the property differs from sending an empty list: reading its length would throw.
  tell("GET taskGroups", ({ taskGroupDTOs }: Told) => ({ taskGroupDTOs: taskGroupDTOs.map(({ taskDTOs: _, ...group }) => group) }));
  await open("transaction-group-search", { as: "adminmaker" });
  await enter("Group Code", "TRANSFERS");
  await press("Search");
  expect(await screen.findByText("TRANSFERS")).toBeVisible();
  cleanup();
  await open("my-limits");
  await choose("Transactions", "Internal Transfer");
  expect(await screen.findByRole("tab", { name: "Internal Transfer Limits" })).toBeVisible();
});
