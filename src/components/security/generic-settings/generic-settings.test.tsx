import { users } from "@sandbox/data/users";
import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, expect, test } from "vitest";
import { baseService } from "@/base-models/service-base";
import { bank } from "@/test/bank";
import { flip, giveCode, open, pick } from "@/test/open";

afterEach(() => delete document.documentElement.dataset.bankLayer);

test("quick changes arrive one after the other, with all that the record holds", async () => {
  document.documentElement.dataset.bankLayer = "off";
  await open("generic-settings");
  const release = bank.hold("PUT me/preferences");
  await pick("Both");
  await flip("Live Help");
  release();
  await giveCode(); // codes go elsewhere from then on
  await waitFor(() =>
    expect(bank.sent("PUT me/preferences").slice(1)).toMatchObject([
      { otpDeliveryMode: "BOTH" },
      { otpDeliveryMode: "BOTH", liveExpEnabled: true },
    ]),
  );
});

test("a switch leaves alone what was chosen in another window", async () => {
  await open("generic-settings");
  const feedback = await screen.findByRole("switch", { name: "Feedback Preferences" });
  const operativeAccount = [{ determinantValue: "PERN_BU", accountId: "100100004121" }];
  Object.assign(users.find(({ userName }) => userName === "retail")!.preferences, { operativeAccount });
  await userEvent.click(feedback);
  await waitFor(() => expect(bank.sent("PUT me/preferences")).toMatchObject([{ feedbackEnabled: false, operativeAccount }]));
});

test("a change that the bank refuses goes back, and isn't sent with the next", async () => {
  await open("generic-settings");
  const [liveHelp, feedback] = await Promise.all(
    ["Live Help", "Feedback Preferences"].map((name) => screen.findByRole("switch", { name })),
  );
  bank.fail("PUT me/preferences");
  await userEvent.click(liveHelp!);
  await userEvent.click(feedback!);
  await waitFor(() => expect(bank.sent("PUT me/preferences")).toHaveLength(2));
  await waitFor(() => expect(liveHelp).not.toBeChecked());
  expect(feedback).not.toBeChecked();
  expect(bank.sent("PUT me/preferences")[1]).toMatchObject({ feedbackEnabled: false });
  expect(bank.sent("PUT me/preferences")[1]).not.toHaveProperty("liveExpEnabled");
});

test("a setting that was changed back in another window stays so when the next one is changed", async () => {
  await open("generic-settings");
  await flip("Feedback Preferences");
  await waitFor(() => expect(bank.sent("PUT me/preferences")).toMatchObject([{ feedbackEnabled: false }]));
  await baseService.update({ url: "me/preferences", body: { feedbackEnabled: true } });
  await flip("Live Help");
  await waitFor(() => expect(bank.sent("PUT me/preferences").at(-1)).toMatchObject({ feedbackEnabled: true, liveExpEnabled: true }));
});
