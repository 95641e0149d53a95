/*
 * Drives the wizard through its screen and checks both what the user sees and what reached the
 * test bank, by way of `bank.sent`. The stored setup has two entities: QUMA_BU, called Brimora
 * Bank, and Brimora Bank Singapore. Going forward from a step saves it, so the order of the
 * presses decides which requests are expected.
 */
import { screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { messages } from "@/base-models/messages";
import { bank, send } from "@/test/bank";
import { back, enter, open, press } from "@/test/open";

test("the host, the entities and their properties are saved step by step, and other entities are kept if only one is used", async () => {
  const dashboard = await open("system-configuration-home", { as: "adminapprover" });
  await press("Get Started");
  // Both questions of this step offer a "No". The first one belongs to the question about several
  // entities, so this sets `multiEntity` to "N".
  await userEvent.click((await screen.findAllByRole("radio", { name: "No" }))[0]!);
  expect(dashboard.beforeBack?.()).toMatch(/all changes made will be lost/);
  await press("Continue");
  expect(await screen.findByText(/^Entity : Brimora Bank/)).toBeVisible();
  expect(dashboard.beforeBack?.()).toBeUndefined(); // the bank has saved it
  // Empties a required field, so that the first Confirm below has to be held back.
  await userEvent.clear(screen.getByRole("textbox", { name: "Payments: DAILY_MONTHLY_LIMIT" }));
  await press("Cancel");
  await screen.findByText("All changes made will be lost. Do you want to continue?");
  await press("No");
  await press("Confirm");
  // Declining to cancel left the user on the step with the field still empty, so no properties may
  // have been sent.
  expect(bank.sent("PUT systemConfiguration/QUMA_BU/properties")).toEqual([]);
  await enter("Payments: DAILY_MONTHLY_LIMIT", "N");
  await press("Confirm");
  expect(await screen.findByText(/please re-start the application/)).toBeVisible();
  // The other entities are kept in case the bank uses several again.
  const kept = { multiEntity: "N", entities: [expect.anything(), expect.objectContaining({ entityName: "Brimora Bank Singapore" })] };
  // The list has one element because the installation is sent when the entities step is completed;
  // the final Confirm sends only the properties.
  expect(bank.sent("PUT systemConfiguration")).toEqual([expect.objectContaining(kept)]);
});

test("an entity is deleted only after a question that names it", async () => {
  await open("system-configuration-home", { as: "adminapprover" });
  await press("Get Started");
  // Deletes the row and then tries to leave the step, since the question comes on leaving and not
  // on deleting. It can run twice because a "No" puts the row back into the list.
  const remove = async () => {
    // The commas come from the row's summary, "ID, name, time zone", and keep the query from
    // matching the same name elsewhere, such as in a step's label.
    const row = (await screen.findByText(/, Brimora Bank Singapore,/)).closest("li")!;
    await userEvent.click(within(row).getByRole("button", { name: "Delete" }));
    await press("Continue");
    await screen.findByText(/^.?Brimora Bank Singapore.? will be deleted\. Do you want to continue\?$/);
  };
  await remove();
  await press("No");
  expect(bank.sent("PUT systemConfiguration")).toEqual([]);
  await remove();
  await press("Yes");
  // `toMatchObject` also compares the lengths of lists, so this expects a single save with a
  // single entity left in it. The wait is needed because the save follows the answer
  // asynchronously.
  await waitFor(() => expect(bank.sent("PUT systemConfiguration")).toMatchObject([{ entities: [{ entityId: "QUMA_BU" }] }]));
});

test("changing a property of one entity doesn't change it for another", async () => {
  await open("system-configuration-home", { as: "adminapprover" });
  await press("Get Started");
  await press("Continue");
  await enter("Payments: DAILY_MONTHLY_LIMIT", "N");
  await press("Next");
  expect(await screen.findByText("The entity has been saved successfully. Please continue with next Entity.")).toBeVisible();
  // This is already the second entity's step. It has a property with the same ID, which must still
  // be "Y" after the first entity's was set to "N".
  expect(screen.getByRole("textbox", { name: "Payments: DAILY_MONTHLY_LIMIT" })).toHaveValue("Y");
  await press("Confirm");
  expect(await screen.findByText(/please re-start the application/)).toBeVisible();
});

// The code "777" is entered in a step that is then left backwards, so it is unsaved while the new
// entity is added. It has to survive until the user comes forward through that step again.
test("changes in an earlier step are saved even if the user goes back from there", async () => {
  await open("system-configuration-home", { as: "adminapprover" });
  await press("Get Started");
  await press("Continue");
  await press("Next");
  await screen.findByRole("heading", { name: /Brimora Bank Singapore/ });
  await back();
  await enter("Accounts: CZ_CASA_PRODUCTCODE", "777");
  await back();
  await press("Add entity");
  await enter("Entity Id", "QUMA_BU3");
  await enter("Entity Name", "Brimora Bank Dubai");
  await userEvent.type(screen.getByRole("combobox", { name: "Time Zone" }), "Dubai");
  await userEvent.click(await screen.findByRole("option", { name: /Dubai/ }));
  await back();
  await press("Get Started");
  // Saving the entities again reads properties only for the entity that has none yet. If all of
  // them were read anew, the stored code would replace "777".
  await press("Continue");
  await press("Next");
  await press("Next");
  await screen.findByRole("heading", { name: /Brimora Bank Dubai/ });
  await press("Confirm");
  await screen.findByText(/please re-start the application/);
  // Picks the product code out of each request's JSON text. The pattern needs `propertyValue` to
  // come directly after an ID that ends in CODE.
  const codes = bank
    .sent("PUT systemConfiguration/QUMA_BU/properties")
    .map((sent) => JSON.stringify(sent).match(/CODE","propertyValue":"(\w+)/)![1]);
  // The first request went out before the change, when this step was first completed, so the last
  // one is what counts.
  expect(codes.at(-1)).toBe("777");
  expect(bank.sent("PUT systemConfiguration/QUMA_BU3/properties")).toHaveLength(1);
});

test("another user's changes aren't undone, neither at first nor after returning to a step", async () => {
  await open("system-configuration-home", { as: "adminapprover" });
  await press("Get Started");
  await press("Continue");
  const codes = "Accounts: CZ_CASA_PRODUCTCODE";
  // Saves as a second user while the wizard is open. The status is checked because a refused save
  // would leave no conflict to detect.
  const colleague = async (propertyValue: string) => {
    const properties = [{ categoryId: "ExtSystemsConfig", propertyId: "CZ_CASA_PRODUCTCODE", propertyValue }];
    expect((await send("adminbranch", "PUT systemConfiguration/QUMA_BU/properties", { properties })).status).toBe(200);
  };
  await enter("Payments: DAILY_MONTHLY_LIMIT", "N");
  // The first round conflicts with the properties as the wizard read them, the second with those
  // it saved itself at the end of the first round. Both set the baseline for the comparison.
  for (const theirs of ["181", "190"]) {
    await colleague(theirs);
    await press("Next");
    expect(await screen.findByText("This has changed. You're now seeing the latest version.")).toBeVisible();
    await waitFor(() => expect(screen.getByRole("textbox", { name: codes })).toHaveValue(theirs));
    // Removes the message about the conflict, so that the next round can't pass by finding the old
    // one.
    messages.clear();
    await press("Next");
    await screen.findByText(/^The entity has been saved/);
    await back();
  }
});
