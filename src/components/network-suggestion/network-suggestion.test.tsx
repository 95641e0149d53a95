/*
 * Runs the network suggestion screens against a test bank, from the maker's input to what the
 * approver sees. The tests check the exact requests that the bank received as well as the screen.
 * They cover clashing positions, sending only what changed, and a change by another user in the
 * meantime.
 */
import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank, send } from "@/test/bank";
import { back, beside, choose, open, openNewestRequest, press, tick } from "@/test/open";

test("two networks can't have the same position, and an approver sees the new order", async () => {
  await open("view-network-preference", { as: "adminmaker" });
  await press("Edit");
  await choose("RTGS", "1");
  await press("Review");
  expect(await screen.findAllByText(/Same priority cannot be assigned/)).not.toHaveLength(0);
  // The clash has to stop the form before anything reaches the bank, not just show a message.
  expect(bank.sent("POST maintenances/payments/networkPreferences")).toEqual([]);
  // Moving IMPS to 3 leaves RTGS alone at 1, so the same form can now be reviewed.
  await choose("IMPS", "3");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();
  await openNewestRequest("adminapprover");
  expect(await beside("RTGS")).toContain("1");
});

test("only the changed parameters of a rule are sent, each in a request of its own and with its other stored values", async () => {
  await open("edit-network-rule", { as: "adminmaker" });
  // Both parameters start as `Y`, so each click switches one off.
  for (const name of ["Working Window", "Network Specific Limits"]) await tick(name);
  await press("Review");
  await press("Proceed");
  await screen.findByText("Pending for Approval");
  const changed = { propertyValue: "N", environmentId: "PROD", factoryShippedFlag: "Y", propertyComments: expect.any(String) };
  // Working Window was clicked first but is expected last, as the requests follow the order of the
  // stored rule.
  expect(bank.sent("PUT configurations/variable/NetworkType/properties")).toEqual(
    ["NETWORK_SPECIFIC_LIMIT", "WORKING_WINDOW"].map((propertyId) => ({
      categoryId: "NetworkType",
      configRequestList: [{ propertyId, ...changed }],
    })),
  );
  await openNewestRequest("adminapprover");
  expect(await beside("Working Window")).toMatch(/No/);
  // Each parameter became a request of its own, so the newest one holds only the last that was
  // sent.
  expect(screen.queryByText("Network Specific Limits")).toBeNull();
});

test("a parameter that another user has changed isn't reset, and doesn't prevent changes to other parameters", async () => {
  await open("edit-network-rule", { as: "adminmaker" });
  expect(await screen.findByRole("checkbox", { name: "Network Specific Limits" })).toBeChecked();
  const kept = { environmentId: "PROD", factoryShippedFlag: "Y", propertyComments: "Kept" };
  const theirs = { propertyId: "NETWORK_SPECIFIC_LIMIT", propertyValue: "N", ...kept };
  const call = "PUT configurations/variable/NetworkType/properties";
  // The other user's change is made after this form has loaded, so the form still holds the old
  // value.
  expect((await send("adminapprover", call, { categoryId: "NetworkType", configRequestList: [theirs] })).status).toBe(200);
  await tick("Working Window");
  await press("Review");
  expect(await beside("Working Window")).toMatch(/No/);
  await back();
  // This second click restores the stored value. With nothing changed, all parameters would be
  // sent, so the other user's change now matters and the form has to show it.
  await tick("Working Window");
  await press("Review");
  expect(await screen.findByText("This has changed. You're now seeing the latest version.")).toBeVisible();
  expect(await screen.findByRole("checkbox", { name: "Network Specific Limits" })).not.toBeChecked();
});
