/*
 * Plays a maker who creates a role with two child roles, then an approver who opens the request.
 */
import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { choose, enter, open, openNewestRequest, press } from "@/test/open";

test("an enterprise role can include others, but none of them twice", async () => {
  await open("entitlements-base", { as: "adminmaker" });
  await press("Create");
  await press("Add Another child role");
  await choose("Enterprise Child Roles", "Retail User");
  await press("Done");
  await press("Add Another child role");
  // Done refuses the repeated role but leaves the row open, so the next choice corrects this same
  // row.
  await choose("Enterprise Child Roles", "Retail User");
  await press("Done");
  expect(await screen.findByText("This child role is already mapped.")).toBeVisible();
  await choose("Enterprise Child Roles", "Corporate User");
  await press("Done");
  await enter("Role Name", "Any customer");
  await enter("Role Description", "Persons and companies");
  await press("Save");
  await press("Confirm");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();
  // The body has no ID, as saveRole takes it out and adds the role because it's empty.
  expect(bank.sent("POST enterpriseRoles")).toEqual([
    { enterpriseRoleName: "Any customer", description: "Persons and companies", childRoles: ["retailuser", "corporateuser"] },
  ]);
  await openNewestRequest("adminapprover");
  // The approver sees names, though only IDs were sent: the review looks them up in its choices.
  expect(await screen.findByText(/Retail User\s+Corporate User/)).toBeVisible();
});
