/*
 * Checks that an account unticked by a company's administrator disappears from the choices of the
 * user concerned. The administrator's change must be saved before the same page starts again as
 * the maker.
 */
import { expect, test } from "./journey";
import { find, press, start } from "./signed-in";

test("a user of a company can't choose an account after its administrator has removed access to it", async ({ page, code }) => {
  await start(page, "corpadmin", code);
  await find(page, "User Account Setup");
  await press(page, "maker");
  await press(page, "Map");
  await press(page, "Edit");
  const payroll = page.getByRole("checkbox", { name: /Select .*9002/ });
  await expect(payroll).toBeChecked();
  await payroll.uncheck();
  await press(page, "Next");
  await press(page, "Save");
  await press(page, "Confirm");
  await expect(page.getByText("Completed", { exact: true })).toBeVisible();

  await start(page, "maker", code);
  await find(page, "Cheque Book Request");
  await page.getByRole("combobox", { name: /Account/ }).click();
  await expect(page.getByRole("option", { name: /9001/ })).toBeVisible();
  // The option for 9001 is awaited first, because a count of zero would also hold while the list
  // is still empty.
  await expect(page.getByRole("option", { name: /9002/ })).toHaveCount(0);
});
