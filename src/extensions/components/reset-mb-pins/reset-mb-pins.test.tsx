/*
 * Checks which passcodes count as weak and how the form treats rejected ones. The second test
 * makes a weak, a mismatched, an incomplete and finally a correct attempt on the same screen, so
 * each attempt relies on the fields having been emptied by the one before.
 */
import { users } from "@sandbox/data/users";
import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { giveCode, open, press } from "@/test/open";
import { isWeak } from "./view-model";

// A value is weak if it repeats one digit or is part of the rising digits. Those of an mpin end
// with 0, so 67890 is weak but 78901 isn't. Those of a tpin go on to a second 4, so 8901234 is
// weak but 9012345 isn't.
test.each([
  ["mpin", ["11111", "12345", "67890"], ["01234", "78901", "54321", "11112"]],
  ["tpin", ["7777777", "1234567", "8901234"], ["0123456", "9012345", "7654321"]],
] as const)("recognises the weak values of a %s", (passcode, weak, good) => {
  for (const pin of weak) expect(isWeak(passcode, pin), pin).toBe(true);
  for (const pin of good) expect(isWeak(passcode, pin), pin).toBe(false);
});

const box = (name: string) => screen.findByRole("textbox", { name });

test("a passcode that is weak or that is repeated incorrectly has to be typed again from the start", async () => {
  await open("reset-mb-tpin");
  expect(await box("New Passcode")).toHaveFocus();
  await userEvent.keyboard("1234567");
  await screen.findByText("Passcode too weak");
  // A rejection creates the fields again, so the box has to be looked up anew on each try.
  await waitFor(async () => expect(await box("New Passcode")).toHaveFocus());
  expect(screen.queryByText("Confirm New Passcode")).not.toBeInTheDocument();

  await userEvent.keyboard("2468135");
  expect(await box("Confirm New Passcode")).toHaveFocus();
  await userEvent.keyboard("2468136");
  await press("Submit");
  await screen.findByText("Passcodes do not match!");
  expect(screen.queryByText("Passcode too weak")).not.toBeInTheDocument();
  expect(await box("New Passcode")).toHaveFocus();
  expect(await box("New Passcode")).toHaveValue("");

  // Seven digits go into the first field and three into the second. The length is checked before
  // the two are compared, so the message is about digits, not about a mismatch.
  await userEvent.keyboard("2468135246");
  await press("Submit");
  await screen.findByText("Passcode should have only digits");
  expect(await box("New Passcode")).toHaveValue("");

  await userEvent.keyboard("24681352468135");
  await press("Submit");
  await giveCode();
  await screen.findByText(/Your passcode has been reset/);
  expect(users[0]).toMatchObject({ passcode: "2468135", tpin: "1234567" }); // the transaction password for the website stays the same
});
