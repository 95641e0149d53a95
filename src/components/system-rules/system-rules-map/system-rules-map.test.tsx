import { limitPackages } from "@sandbox/limits/data/limit-packages";
import { loginSteps, systemRules } from "@sandbox/sign-in/data/login-steps";
import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { choose, open, press, tick } from "@/test/open";

test("a role's new users take the steps in the order that was set, with a limit package for every unit", async () => {
  await open("system-rules-map", { as: "adminapprover" });
  await choose("Enterprise Role", "Retail User");
  await press("Click arrow to move up, Terms and Conditions");
  await tick("Select, Security Questions");
  await press("Save");
  expect(await screen.findByText("Please select the Limit Package for all Entities")).toBeVisible();
  await userEvent.click(screen.getByRole("combobox", { name: "Brimora Bank" }));
  await userEvent.click((await screen.findAllByRole("option"))[0]!);
  await press("Save");
  await press("Confirm");
  await screen.findByText("Completed");
  const [{ loginSteps }] = bank.sent("PUT systemRules/retailuser") as [{ loginSteps: object[] }];
  expect(loginSteps).toEqual([
    { loginConfigId: "CHANGE_PASSWORD", mandatory: true },
    { loginConfigId: "ACCEPT_TERMS_CONDS", mandatory: true },
  ]);
});

test("a limit package that a role may not have any more is called by its name, and stays", async () => {
  await open("system-rules-map", { as: "adminapprover" });
  const { key, description } = limitPackages.find((one) => one.assignableToList.some((role) => role.key.value === "corporateuser"))!;
  systemRules.set("administrator", { steps: loginSteps, limitPackages: [{ entity: key.determinantValue!, limitPackage: key.id }] });
  await choose("Enterprise Role", "Administrator");
  expect(await screen.findByRole("combobox", { name: "Brimora Bank" })).toHaveValue(`${description} (no longer offered)`);
  await press("Save");
  expect(await screen.findByText(description)).toBeVisible();
});

test("a role without limit packages has its steps set all the same, and a refusal is called after them", async () => {
  await open("system-rules-map", { as: "adminapprover" });
  await choose("Enterprise Role", "Administrator");
  await press("Click arrow to move up, Terms and Conditions");
  await press("Save");
  bank.fail("PUT systemRules/administrator", 400, "");
  await press("Confirm");
  await screen.findByText("Login Flow Configuration Failed");
  await press("Confirm");
  expect(await screen.findByText("Completed")).toBeVisible();
});
