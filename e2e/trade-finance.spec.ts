import { expect, test } from "./journey";
import { find, openNewest, press, start } from "./signed-in";

test("a letter of credit begins with a template, rests as a draft, and is applied for and approved", async ({ page, code }) => {
  test.slow(); // two people take part
  await start(page, "maker", code);
  await find(page, "Initiate LC");
  await press(page, "Cotton from London");
  await page.getByLabel("Place of Expiry").fill("Bristol");
  await press(page, "Save As Draft");
  await page.getByLabel("Draft Name").fill("Cotton for spring");
  await page.getByRole("dialog").getByRole("button", { name: "Save" }).click();
  await expect(page.getByText("Cotton for spring draft saved successfully.")).toBeVisible();
  await page.getByRole("button", { name: "No", exact: true }).click();

  await page.getByRole("tab", { name: "Drafts" }).click();
  await press(page, "Cotton for spring");
  await expect(page.getByLabel("Place of Expiry")).toHaveValue("Bristol");
  await press(page, "Save As Template");
  await page.getByLabel("Template Name").fill("Cotton by Bristol");
  await page.getByRole("dialog").getByRole("button", { name: "Save" }).click();
  await page.getByRole("button", { name: "Yes", exact: true }).click();
  await page.getByRole("button", { name: /Attachments/ }).click();
  await page.getByRole("checkbox", { name: "I accept the Terms & Conditions" }).check();
  await press(page, "Review");
  await press(page, "Proceed");
  await expect(page.getByText("Pending for Approval")).toBeVisible();

  await start(page, "approver", code);
  await openNewest(page, "Pending for Approvals", "Financial", "Trade Finance", "Initiate Letter Of Credit");
  await expect(page.getByRole("main")).toContainText("Bristol");
  await press(page, "Approve");
  await expect(page.getByText("Approved Successfully.")).toBeVisible();
});

test("a guarantee is applied for from a template and approved", async ({ page, code }) => {
  test.slow();
  await start(page, "maker", code);
  await find(page, "Initiate Outward Guarantee");
  await press(page, "Bids in Chennai");
  await expect(page.getByRole("combobox", { name: "Type of Guarantee" })).toHaveValue("Performance");
  await page.getByRole("button", { name: /Commitment Details/ }).click();
  await page.getByLabel("Guarantee Amount").fill("45000.10");
  await page.getByRole("button", { name: /Attachments/ }).click();
  await page.getByRole("checkbox", { name: "I accept the Terms & Conditions" }).check();
  await press(page, "Review");
  await press(page, "Proceed");
  await expect(page.getByText("Pending for Approval")).toBeVisible();

  await start(page, "approver", code);
  await openNewest(page, "Pending for Approvals", "Financial", "Trade Finance", "Initiate Outward Guarantee");
  await expect(page.getByRole("main")).toContainText("45,000.10");
  await press(page, "Approve");
  await expect(page.getByText("Approved Successfully.")).toBeVisible();
});
