import { accounts } from "@sandbox/data/accounts";
import { screen, waitFor } from "@testing-library/react";
import { expect, test } from "vitest";
import { baseService } from "@/base-models/service-base";
import { bank, signIn } from "@/test/bank";
import { open, pick, press } from "@/test/open";

test("changing the primary account keeps other preferences, and the accounts of other entities", async () => {
  const elsewhere = { determinantValue: "OTHER_BU", accountId: { value: "5", displayValue: "xxx5" } };
  signIn("retail");
  await baseService.update({ url: "me/preferences", body: { feedbackEnabled: true, operativeAccount: [elsewhere] } });
  const dashboard = await open("sms-primary-account");
  expect(dashboard.headerName).toBe("Set Primary Account Number");
  await pick(/4121/);
  const headings = screen.getAllByRole("columnheader").map(({ textContent }) => textContent);
  expect(headings).toEqual(["Select", "Account Number and Type", "Party Name", "Nick Name"]);
  await press("Submit");
  expect(await screen.findByText("Primary account saved successfully !!")).toBeVisible();
  const own = { determinantValue: dashboard.userData.userProfile!.accessibleEntities[0], accountId: "100100004121" };
  expect(bank.sent("PUT me/preferences").at(-1)).toMatchObject({ feedbackEnabled: true, operativeAccount: [elsewhere, own] });
});

test("the primary account can also be saved if the bank returns no entities", async () => {
  const { userData } = await open("sms-primary-account");
  userData.userProfile!.accessibleEntities = [];
  for (const [account, accountId] of [
    [/4121/, "100100004121"],
    [/4122/, "A4122"],
  ] as const) {
    await pick(account);
    await press("Submit");
    await waitFor(() =>
      expect(bank.sent("PUT me/preferences").at(-1)).toMatchObject({ operativeAccount: [{ determinantValue: "", accountId }] }),
    );
  }
});

test("the primary account can't be changed if the preferences couldn't be loaded", async () => {
  bank.fail("GET me/preferences");
  await open("sms-primary-account");
  expect(await screen.findByRole("button", { name: "Try again" })).toBeVisible();
  expect(screen.queryByRole("button", { name: "Submit" })).toBeNull();
});

test("accounts with the same masked number are distinguished by their nickname", async () => {
  accounts.push({ ...accounts[0]!, id: { ...accounts[1]!.id, value: "1" }, accountNickname: "Travel" } as never);
  await open("sms-primary-account");
  expect(await screen.findByRole("radio", { name: /4122 \(Travel\)/ })).toBeVisible();
});
