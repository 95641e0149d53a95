/*
 * Covers two ways to prepare payments: a customer adds a single beneficiary, and a company's maker
 * uploads a file that an approver then releases. Both tests go on past the confirmation, to the
 * transfer form with the new beneficiary filled in or to the statement with the payment in it. The
 * file is built in memory and mixes a good row with a bad one.
 */
import { expect, test } from "./journey";
import { find, giveCode, openNewest, pick, press, start } from "./signed-in";

test("a beneficiary at another bank is added with a one-time code, and can be paid at once", async ({ page, code }) => {
  await start(page, "careful", code);
  await find(page, "Add Beneficiary");
  await page.getByRole("radio", { name: "Other Bank" }).check();
  await page.getByLabel("Beneficiary Name").fill("Ring Spinners");
  await page.getByLabel("Beneficiary Short Name").fill("Spinners");
  // Without an exact match, the label would also find "Confirm Account Number", and the fill would
  // fail on two fields.
  await page.getByLabel("Account Number", { exact: true }).fill("330011990011");
  await page.getByLabel("Confirm Account Number").fill("330011990011");
  await pick(page, "Beneficiary Account Type", "Savings Account");
  await pick(page, "Pay Via", "NEFT");
  await page.getByLabel("IFSC Code").fill("HARB0000303");
  // Measures how far "Save" lies from "Validate" in pixels. With "Validate" at (100, 400) and
  // "Save" at (220, 400), the result is [120, 0]. A distance is compared because the position of
  // both may change together, for example by scrolling.
  const toSave = async () => {
    const [validate, save] = await Promise.all(
      ["Validate", "Save"].map((name) => page.getByRole("button", { name, exact: true }).boundingBox()),
    );
    return [save!.x - validate!.x, save!.y - validate!.y];
  };
  const before = await toSave();
  await press(page, "Validate");
  await page.getByRole("dialog").getByRole("button", { name: "Okay", exact: true }).click();
  await expect(page.getByRole("dialog")).toBeHidden();
  expect(await toSave()).toEqual(before); // a second press on "Validate" must not hit "Save"
  await press(page, "Save");
  await expect(page.getByText("Harbour Bank")).toBeVisible();
  await press(page, "Proceed");
  await giveCode(page, code);
  await expect(page.getByText("Beneficiary added successfully.")).toBeVisible();

  await press(page, "Pay Now");
  await expect(page.getByRole("combobox", { name: "Transfer To" })).toHaveValue("Spinners");
});

test("a company uploads a file of payments, approves it, and finds the payment in its statement", async ({ page, code, viewport }) => {
  test.skip(viewport!.width < 1000, "phones have no menu entry for files");
  // The first ten characters of the ISO form are the date alone, as YYYY-MM-DD in UTC.
  const today = new Date().toISOString().slice(0, 10);
  // Two payments follow the header. The second has the word "much" for its amount, which gives the
  // counts expected below: one row verified, one in error.
  const rows = [
    "debitAccount,creditAccount,beneficiaryName,bankCode,network,amount,currency,valueDate,remarks",
    `100300009001,330055667788,Ring Weavers,NRTH0000101,NEFT,1234.56,INR,${today},Invoice`,
    `100300009001,330055667788,Wrong Row,NRTH0000101,NEFT,much,INR,${today},Invoice`,
  ];
  const file = { name: "may.csv", mimeType: "text/csv", buffer: Buffer.from(rows.join("\n")) };
  await start(page, "maker", code);
  await find(page, "Bulk File Upload");
  await pick(page, "File Identifier", /SUPPLIERS/);
  await page.getByLabel("Choose File").setInputFiles(file);
  // The total equals the amount of the good row, since the bad one has no number to add.
  await page.getByLabel("Amount").fill("1234.56");
  await press(page, "Upload");
  await press(page, "View File Details");
  await expect(page.getByText("Verified(1), In Error(1)")).toBeVisible();
  const download = page.waitForEvent("download");
  await press(page, "Download Error File");
  expect((await download).suggestedFilename()).toContain("errors-");

  await start(page, "approver", code);
  await openNewest(page, "Pending for Approvals", "Financial", "Bulk Record", "may.csv");
  await expect(page.getByRole("main")).toContainText("Ring Weavers");
  await press(page, "Approve");
  await expect(page.getByText("Approved Successfully.")).toBeVisible();
  // The approver is still logged in and the maker does nothing more, so the approval itself must
  // have led to the payment.
  await find(page, "View/Download Account Statement");
  await expect(page.getByText("NEFT to Ring Weavers")).toBeVisible();
});
