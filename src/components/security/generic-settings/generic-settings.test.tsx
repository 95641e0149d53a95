/*
 * Checks how the settings page saves changes that overlap, fail or compete with another window.
 * The tests drive the real controls, then compare the bodies of the PUT requests that the test
 * bank has recorded. That log and the sandbox's user records are how a test sees the bank's side
 * and changes it behind the page's back.
 */
import { users } from "@sandbox/data/users";
import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, expect, test } from "vitest";
import { baseService } from "@/base-models/service-base";
import { bank } from "@/test/bank";
import { flip, giveCode, open, pick } from "@/test/open";

afterEach(() => delete document.documentElement.dataset.bankLayer);

test("settings that are changed in quick succession are saved one after the other, each with the earlier changes", async () => {
  // This flag sits on the document that the tests share, so afterEach removes it again.
  document.documentElement.dataset.bankLayer = "off";
  await open("generic-settings");
  // Holding the first save makes sure that the second change happens while the first is still
  // under way.
  const release = bank.hold("PUT me/preferences");
  await pick("Both");
  await flip("Live Help");
  release();
  await giveCode(); // changing where codes are sent needs a code itself
  // Three requests are expected in all, as matching an array also compares its length. slice(1)
  // drops the first attempt at the new delivery mode, which was made before the code was given.
  await waitFor(() =>
    expect(bank.sent("PUT me/preferences").slice(1)).toMatchObject([
      { otpDeliveryMode: "BOTH" },
      { otpDeliveryMode: "BOTH", liveExpEnabled: true },
    ]),
  );
});

test("saving a switch keeps the operative account that was chosen in another window", async () => {
  await open("generic-settings");
  const feedback = await screen.findByRole("switch", { name: "Feedback Preferences" });
  const operativeAccount = [{ determinantValue: "PERN_BU", accountId: "100100004121" }];
  // The account is written straight into the bank's data after the page has loaded, so the page's
  // own copy lacks it.
  Object.assign(users.find(({ userName }) => userName === "retail")!.preferences, { operativeAccount });
  await userEvent.click(feedback);
  await waitFor(() => expect(bank.sent("PUT me/preferences")).toMatchObject([{ feedbackEnabled: false, operativeAccount }]));
});

test("a change that the bank refuses is undone, and isn't sent with the next one", async () => {
  await open("generic-settings");
  const [liveHelp, feedback] = await Promise.all(
    ["Live Help", "Feedback Preferences"].map((name) => screen.findByRole("switch", { name })),
  );
  bank.fail("PUT me/preferences");
  await userEvent.click(liveHelp!);
  await userEvent.click(feedback!);
  await waitFor(() => expect(bank.sent("PUT me/preferences")).toHaveLength(2));
  await waitFor(() => expect(liveHelp).not.toBeChecked());
  // Live Help started off and falls back to off. Feedback started on, so being off here means that
  // its own save was kept.
  expect(feedback).not.toBeChecked();
  expect(bank.sent("PUT me/preferences")[1]).toMatchObject({ feedbackEnabled: false });
  expect(bank.sent("PUT me/preferences")[1]).not.toHaveProperty("liveExpEnabled");
});

test("changing a setting doesn't overwrite another one that was changed back in another window", async () => {
  await open("generic-settings");
  await flip("Feedback Preferences");
  await waitFor(() => expect(bank.sent("PUT me/preferences")).toMatchObject([{ feedbackEnabled: false }]));
  // This call goes past the page, which still believes that the setting is false.
  await baseService.update({ url: "me/preferences", body: { feedbackEnabled: true } });
  await flip("Live Help");
  await waitFor(() => expect(bank.sent("PUT me/preferences").at(-1)).toMatchObject({ feedbackEnabled: true, liveExpEnabled: true }));
});
