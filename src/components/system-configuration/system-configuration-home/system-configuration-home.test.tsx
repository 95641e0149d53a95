import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { enter, open, press } from "@/test/open";

test("the host, the entities and what each needs are settled one after the other", async () => {
  const dashboard = await open("system-configuration-home", { as: "adminapprover" });
  await press("Get Started");
  await userEvent.click((await screen.findAllByRole("radio", { name: "No" }))[0]!);
  expect(dashboard.beforeBack?.()).toMatch(/all changes made will be lost/);
  await press("Continue");
  expect(await screen.findByText(/^Entity : Brimora Bank/)).toBeVisible();
  expect(dashboard.beforeBack?.()).toBeUndefined(); // the bank has kept it
  await userEvent.clear(screen.getByRole("textbox", { name: "Payments: DAILY_MONTHLY_LIMIT" }));
  await press("Cancel");
  await screen.findByText("All changes made will be lost. Do you want to continue?");
  await press("No");
  await press("Confirm");
  expect(bank.sent("PUT systemConfiguration/QUMA_BU/properties")).toEqual([]);
  await enter("Payments: DAILY_MONTHLY_LIMIT", "N");
  await press("Confirm");
  expect(await screen.findByText(/please re-start the application/)).toBeVisible();
  // The others are there once there are several again.
  const kept = { multiEntity: "N", entities: [expect.anything(), expect.objectContaining({ entityName: "Brimora Bank Singapore" })] };
  expect(bank.sent("PUT systemConfiguration")).toEqual([expect.objectContaining(kept)]);
});

test("what one entity needs isn't touched by what another one has", async () => {
  await open("system-configuration-home", { as: "adminapprover" });
  await press("Get Started");
  await press("Continue");
  await enter("Payments: DAILY_MONTHLY_LIMIT", "N");
  await press("Next");
  expect(await screen.findByText("The entity has been saved successfully. Please continue with next Entity.")).toBeVisible();
  expect(screen.getByRole("textbox", { name: "Payments: DAILY_MONTHLY_LIMIT" })).toHaveValue("Y");
  await press("Confirm");
  expect(await screen.findByText(/please re-start the application/)).toBeVisible();
});
