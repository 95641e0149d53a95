import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank, send } from "@/test/bank";
import { back, beside, choose, open, openNewestRequest, press, tick } from "@/test/open";

test("no two networks have the same place, and an approver sees the new order", async () => {
  await open("view-network-preference", { as: "adminmaker" });
  await press("Edit");
  await choose("RTGS", "1");
  await press("Review");
  expect(await screen.findAllByText(/Same priority cannot be assigned/)).not.toHaveLength(0);
  expect(bank.sent("POST maintenances/payments/networkPreferences")).toEqual([]);
  await choose("IMPS", "3");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();
  await openNewestRequest("adminapprover");
  expect(await beside("RTGS")).toContain("1");
});

test("of a rule goes out what was changed, each parameter by itself and with what the bank keeps of it", async () => {
  await open("edit-network-rule", { as: "adminmaker" });
  for (const name of ["Working Window", "Network Specific Limits"]) await tick(name);
  await press("Review");
  await press("Proceed");
  await screen.findByText("Pending for Approval");
  const changed = { propertyValue: "N", environmentId: "PROD", factoryShippedFlag: "Y", propertyComments: expect.any(String) };
  expect(bank.sent("PUT configurations/variable/NetworkType/properties")).toEqual(
    ["NETWORK_SPECIFIC_LIMIT", "WORKING_WINDOW"].map((propertyId) => ({
      categoryId: "NetworkType",
      configRequestList: [{ propertyId, ...changed }],
    })),
  );
  await openNewestRequest("adminapprover");
  expect(await beside("Working Window")).toMatch(/No/);
  expect(screen.queryByText("Network Specific Limits")).toBeNull();
});

test("a parameter that a colleague has changed meanwhile isn't put back, but shown as it is now; another one can be changed all the same", async () => {
  await open("edit-network-rule", { as: "adminmaker" });
  expect(await screen.findByRole("checkbox", { name: "Network Specific Limits" })).toBeChecked();
  const kept = { environmentId: "PROD", factoryShippedFlag: "Y", propertyComments: "Kept" };
  const theirs = { propertyId: "NETWORK_SPECIFIC_LIMIT", propertyValue: "N", ...kept };
  const call = "PUT configurations/variable/NetworkType/properties";
  expect((await send("adminapprover", call, { categoryId: "NetworkType", configRequestList: [theirs] })).status).toBe(200);
  await tick("Working Window");
  await press("Review");
  expect(await beside("Working Window")).toMatch(/No/);
  await back();
  await tick("Working Window");
  await press("Review");
  expect(await screen.findByText("This has changed. You're now seeing the latest version.")).toBeVisible();
  expect(await screen.findByRole("checkbox", { name: "Network Specific Limits" })).not.toBeChecked();
});
