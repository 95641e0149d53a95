/*
 * Works the form against the test bank, using the sandbox's own data for limit packages and login
 * steps. The cases are a role that must choose a package, a role that holds a package it is no
 * longer offered, and a role without packages whose first save is refused.
 */
import { limitPackages } from "@sandbox/limits/data/limit-packages";
import { loginSteps, systemRules } from "@sandbox/sign-in/data/login-steps";
import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { choose, open, press, tick } from "@/test/open";

test("a role's login steps are sent in the chosen order, and a limit package is required", async () => {
  await open("system-rules-map", { as: "adminapprover" });
  await choose("Enterprise Role", "Retail User");
  await press("Click arrow to move up, Terms and Conditions");
  // The step is missing from the list expected below, so this click has to take its selection
  // away.
  await tick("Select, Security Questions");
  await press("Save");
  expect(await screen.findByText("Please select the Limit Package for all Entities")).toBeVisible();
  await userEvent.click(screen.getByRole("combobox", { name: "Brimora Bank" }));
  await userEvent.click((await screen.findAllByRole("option"))[0]!);
  await press("Save");
  await press("Confirm");
  await screen.findByText("Completed");
  const [{ loginSteps }] = bank.sent("PUT systemRules/retailuser") as [{ loginSteps: object[] }];
  // The terms now come second because they were moved up, and `selected` isn't among the members
  // sent.
  expect(loginSteps).toEqual([
    { loginConfigId: "CHANGE_PASSWORD", mandatory: true },
    { loginConfigId: "ACCEPT_TERMS_CONDS", mandatory: true },
  ]);
});

test("a limit package that a role can no longer have is shown by its name, and kept", async () => {
  await open("system-rules-map", { as: "adminapprover" });
  const { key, description } = limitPackages.find((one) => one.assignableToList.some((role) => role.key.value === "corporateuser"))!;
  // Gives the administrator a package that was looked up through another role. This has to happen
  // before the role is chosen, since the choice reads the rules.
  systemRules.set("administrator", { steps: loginSteps, limitPackages: [{ entity: key.determinantValue!, limitPackage: key.id }] });
  await choose("Enterprise Role", "Administrator");
  expect(await screen.findByRole("combobox", { name: "Brimora Bank" })).toHaveValue(`${description} (no longer offered)`);
  await press("Save");
  expect(await screen.findByText(description)).toBeVisible();
});

test("the login steps of a role without limit packages can be saved, and a refusal mentions only the steps", async () => {
  await open("system-rules-map", { as: "adminapprover" });
  await choose("Enterprise Role", "Administrator");
  await press("Click arrow to move up, Terms and Conditions");
  await press("Save");
  // Set after Save and before Confirm, so that it hits the sending. The refusal applies to one
  // request: the second Confirm succeeds.
  bank.fail("PUT systemRules/administrator", 400, "");
  await press("Confirm");
  await screen.findByText("Login Flow Configuration Failed");
  await press("Confirm");
  expect(await screen.findByText("Completed")).toBeVisible();
});
