import { expect, test } from "./journey";
import { find, pick, press, start } from "./signed-in";

test("a deposit fills up an account from now on", async ({ page, code }) => {
  await start(page, "retail", code);
  await find(page, "Manage Sweep-in");
  await pick(page, "Select Account", "4122");
  await page.getByRole("radio", { name: "Fixed Deposit" }).check();
  await press(page, "Add");
  await page.getByRole("row", { name: /4121/ }).getByRole("checkbox").check();
  await press(page, "Review");
  await press(page, "Proceed");
  await expect(page.getByText("Sweep-in Request Submitted successfully.")).toBeVisible();
});

test("a customer certifies the interest of a year", async ({ page, code }) => {
  await start(page, "retail", code);
  await find(page, "Interest Certificate - Current");
  await pick(page, "Select Account", "4121");
  await page.getByRole("combobox", { name: "Select Financial Year" }).click();
  await page.getByRole("option").last().click();
  await press(page, "View");
  const download = page.waitForEvent("download");
  await press(page, "Download");
  await expect(page.getByRole("dialog")).toContainText("Password Combination");
  expect((await download).suggestedFilename()).toContain(".pdf");
});

test("a service request is raised and followed", async ({ page, code }) => {
  await start(page, "retail", code);
  await find(page, "Raise New Request");
  await pick(page, "Search By Request Name", "Address Proof Letter");
  await press(page, "Raise New Request");
  await page.getByLabel("Remarks").fill("For the school");
  await press(page, "Submit");
  const reference = await page.getByText(/^SRV\d{9}$/).textContent();
  await press(page, "Track Service Requests");
  await expect(page.getByRole("row", { name: reference! })).toContainText("Pending");
});

test("an account at another bank is shown among the own ones", async ({ page, code }) => {
  await start(page, "retail", code);
  await find(page, "HollinMax");
  await press(page, "Link Account");
  await press(page, "Register Account");
  await page.getByRole("link", { name: "Agree" }).click();
  await press(page, "Link");
  await expect(page.getByRole("button", { name: "Delink" })).toBeVisible();
  await find(page, "HollinMax");
  await page.getByRole("button", { name: /^Current & Savings/ }).click();
  await expect(page.getByRole("region", { name: "Current & Savings" })).toContainText("Nordhaven Bank");
});
