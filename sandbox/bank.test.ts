import { beforeEach, expect, test } from "vitest";
import { createBank, loadAreas } from "./bank";

const bank = createBank();
beforeEach(() => bank.reset());

test("no resource is stated twice", async () => {
  expect((await loadAreas()).doubles).toEqual([]);
});

test("a visitor gets 401 and an unknown resource a 404 that names it", async () => {
  expect((await bank.browser()("/pern/v1/me")).status).toBe(401);
  const unknown = await bank.browser("retail")("/pern/v1/nothing/here");
  expect(unknown.status).toBe(404);
  expect((await unknown.json()).message.detail).toContain("GET v1/nothing/here");
});
