/*
 * Compares the transaction codes that the administrators' components need with the catalogue of
 * tasks, which is only filled once a request has loaded the areas.
 */
import { expect, test } from "vitest";
import { createBank } from "../bank";
import { tasks } from "../data/tasks";
import { transactionsOf } from "./data/component-tasks";
import { components } from "./data/components";

test("every transaction that a screen needs is in the catalogue", async () => {
  await createBank().browser("retail")("/pern/v1/me"); // loads the areas, which define the transactions
  const ids = new Set(tasks.map(({ id }) => id));
  // The component's name stays in front of the code, so a failure shows which screen needs it.
  const needed = components("ADMIN").flatMap((name) => transactionsOf(name).map((code) => `${name}: ${code}`));
  expect(needed.filter((one) => !ids.has(one.split(": ")[1]!))).toEqual([]);
});
