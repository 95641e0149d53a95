/*
 * Tests the SMS and missed call settings together with the PIN form that opens from them, by
 * looking at what the page shows and what the bank receives.
 */
import { cleanup, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { giveCode, open, press, type } from "@/test/open";

const address = "PUT smsbanking/pinRegistration";

test("each switch shows what is registered, and sends only its own change", async () => {
  await open("sms-and-missed-call-banking");
  await waitFor(() => expect(screen.getByRole("switch", { name: "SMS Banking" })).toBeChecked());
  const missedCall = screen.getByRole("switch", { name: "Missed Call Banking" });
  expect(missedCall).not.toBeChecked();
  // Filling the switches with the stored values must not count as a change.
  expect(bank.sent(address)).toEqual([]);
  await userEvent.click(missedCall);
  await waitFor(() => expect(bank.sent(address)).toEqual([{ missedCallEnabled: true }]));
  // Opens the page anew, to show that the change has been stored and not just displayed.
  cleanup();
  await open("sms-and-missed-call-banking");
  await waitFor(() => expect(screen.getByRole("switch", { name: "Missed Call Banking" })).toBeChecked());
  expect(screen.getByRole("switch", { name: "SMS Banking" })).toBeChecked();
});

test("a PIN is set only if both entries are the same four digits", async () => {
  await open("sms-and-missed-call-banking");
  await press("Set/Reset Pin");
  await type("Set Pin", "248");
  await press("Proceed");
  // One message for each field: the first has three digits, the second is still empty.
  expect(screen.getAllByText("The pin should be a 4 digit number")).toHaveLength(2);
  await type("Set Pin", "2486");
  await type("Confirm Pin", "2480");
  await press("Proceed");
  expect(await screen.findByText("Pin did not Match")).toBeVisible();
  // Neither the incomplete PIN nor the mismatch has caused a request.
  expect(bank.sent(address)).toEqual([]);
  await type("Confirm Pin", "2486");
  await press("Proceed");
  await giveCode();
  expect(await screen.findByText("Pin has been successfully setup")).toBeVisible();
  // Looks at the last request only, however many were sent before the code was given.
  expect(bank.sent(address).at(-1)).toEqual({ pin: "2486" });
});
