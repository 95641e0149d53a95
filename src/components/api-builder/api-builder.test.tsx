import { screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { choose, enter, open, openNewestRequest, press } from "@/test/open";

test("a group's secret is never shown, and stays where nobody types another", async () => {
  await open("api-group-create", { as: "adminapprover", params: { id: "1" } });
  await press("Edit");
  await enter("Host Port", "70000");
  await press("Save");
  expect(await screen.findByText("Please enter a valid Host Port")).toBeVisible();
  await enter("Host Port", "8443");
  await press("Save");
  await press("Proceed");
  await screen.findByText("Completed");
  expect(bank.sent("PUT apiGroups/1")).toEqual([expect.objectContaining({ hostPort: "8443", token: "********" })]);
  expect(document.body.innerHTML).not.toContain("rates-secret");
});

test("a new service waits for an approver, who sees what it is", async () => {
  await open("api-builder-create", { as: "adminmaker" });
  await choose("API Group Name", "Weather");
  await enter("Service URL", "/weather");
  await enter("Service Id", "WEATHER.READ");
  await enter("Service Name", "Weather");
  await enter("Task Code", "WE_I_TDY");
  await press("Save");
  await press("Proceed");
  await screen.findByText("Pending for Approval");
  await openNewestRequest("adminapprover");
  expect(await screen.findByText("WEATHER.READ")).toBeVisible();
});

test("a group without services says so", async () => {
  await open("api-group-search", { as: "adminmaker" });
  await press("Search");
  await userEvent.click(within(await screen.findByRole("row", { name: /^Weather/ })).getByRole("button", { name: "Services" }));
  expect(await screen.findByText("No Services are available under the selected group.")).toBeVisible();
});
