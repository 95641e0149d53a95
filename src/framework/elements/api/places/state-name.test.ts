/*
 * Checks that a failed read of a country's states isn't remembered: the code is shown at first,
 * and the name follows after a later read.
 */
import { expect, test, vi } from "vitest";
import { skipReadCache } from "@/base-models/service-base";
import { bank, signIn } from "@/test/bank";
import { stateName, statesOf } from "./state-name";

test("a state whose country's list failed to load is named as soon as the list can be read", async () => {
  signIn("retail");
  bank.fail("GET enumerations/country/IN/state");
  await statesOf("IN");
  expect(stateName("MH", "IN")).toBe("MH");
  skipReadCache();
  // Each attempt calls `stateName` again, which itself starts the new read.
  await vi.waitFor(() => expect(stateName("MH", "IN")).toBe("Maharashtra"));
});
