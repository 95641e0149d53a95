/*
 * Goes through both entries of a watch PIN, first with a mismatch and then without, and checks
 * what reaches the watch and the bank.
 */
import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { Wearable } from "@/base-models/plugins/shell/web";
import { bank } from "@/test/bank";
import { open, press } from "@/test/open";

test("a watch gets its PIN only if both entries match, and the user can't go back to it afterwards", async () => {
  // Only the connection is replaced. `enroll` is merely observed and still runs.
  vi.spyOn(Wearable, "connect").mockResolvedValue(undefined);
  const enroll = vi.spyOn(Wearable, "enroll");
  // The click comes first because the keyboard types into whatever has the focus.
  const type = async (field: string, pin: string) => {
    await userEvent.click(await screen.findByLabelText(field, { selector: "input" }));
    await userEvent.keyboard(pin);
    await press("Proceed");
  };
  const dashboard = await open("set-wearable-pin", { params: { type: "wearableSetPin", JWTToken: "token" } });
  await type("Set Pin", "13579");
  // Differs from the first entry in the last digit only.
  await type("Confirm Pin", "13578");
  expect(await screen.findByText("Pin did not Match")).toBeVisible();
  expect(enroll).not.toHaveBeenCalled();
  await type("Confirm Pin", "13579");
  expect(await screen.findByText("Pin has been successfully setup")).toBeVisible();
  expect(enroll).toHaveBeenCalledExactlyOnceWith({ secret: "13579", token: "token" });
  // The mismatch has caused no request either, so there is just one.
  expect(bank.sent("POST mobileClient/wearable")).toHaveLength(1);
  expect(dashboard.isConfirmScreenVisited).toBe(true);
});
