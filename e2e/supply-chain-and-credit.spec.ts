/*
 * Drives two pieces of business paperwork through the browser, handing them from one user to the
 * next by signing in again on the same page. An invoice goes from the supplier to the buyer, then
 * to a maker who requests finance and an approver who grants it. A facility application goes from
 * a maker to an approver and back to the maker. A stage ends by waiting for a visible result, so
 * the next user finds the work already recorded. Values typed early, such as the invoice number
 * and the amounts, are what later stages look for.
 */
import { expect, test } from "./journey";
import { find, openNewest, pick, press, start } from "./signed-in";

test("a supplier's invoice is accepted by the buyer and financed by the bank", async ({ page, code, viewport }) => {
  test.skip(viewport!.width < 1000, "creating invoices is only tested on wide screens");
  test.slow(); // four people take part
  await start(page, "founder", code);
  await find(page, "Create Invoice");
  await page.getByRole("button", { name: /Create New Invoice/ }).click();
  await pick(page, "Buyer Name", /Northern Retail/);
  await pick(page, "Program Name", "Garment Retailers");
  // The buyer and the maker find the invoice by this number, so a change here must be repeated in
  // both checkbox names below.
  await page.getByLabel("Customer Invoice No").fill("ST-9001");
  await pick(page, "Currency", "Indian Rupee");
  await page.getByLabel("Invoice Date").fill("2990-01-10");
  // A due date in 2990 hasn't passed on whatever day the test runs.
  await page.getByLabel("Invoice Due Date").fill("2990-02-10");
  await page.getByRole("textbox", { name: "Invoice Amount" }).fill("50000");
  await press(page, "Save");
  await press(page, "Submit");
  await press(page, "Confirm");
  await expect(page.getByText(/initiated successfully!/)).toBeVisible();

  await start(page, "buyer", code);
  await find(page, "Accept/Reject Invoice");
  await page.getByRole("checkbox", { name: /ST-9001/ }).check();
  await press(page, "Accept");
  await press(page, "Confirm");
  await expect(page.getByText("Invoice have been accepted successfully")).toBeVisible();

  await start(page, "maker", code);
  await find(page, "Request Finance");
  await pick(page, "Associated Party Name", /Northern Retail/);
  await pick(page, "Program Name", "Garment Retailers");
  await pick(page, "Currency to be disbursed", "Indian Rupee");
  await press(page, "Submit");
  await page.getByRole("checkbox", { name: "Select ST-9001" }).check();
  // The test doesn't type this amount. It is 80% of the invoice: 50,000 × 0.8 = 40,000. The
  // approver's last check expects the same figure, so the three change together.
  await expect(page.getByLabel("Amount Requested for Finance")).toHaveValue("40,000");
  await press(page, "Review");
  await press(page, "Confirm");
  await expect(page.getByText("Pending for Approval")).toBeVisible();

  await start(page, "approver", code);
  await openNewest(page, "Pending for Approvals", "Financial", "Non Accounts", "Request Finance");
  await press(page, "Approve");
  await expect(page.getByText("Approved Successfully.")).toBeVisible();
  await find(page, "View Finances");
  await expect(page.getByRole("main")).toContainText("40,000.00");
});

test("a company applies for a facility, its approver agrees, and the tracker shows it", async ({ page, code }) => {
  test.slow();
  await start(page, "maker", code);
  await find(page, "Apply for New Facility");
  await page.getByLabel("Facility Requirement Details").fill("Looms for the new hall");
  await press(page, "Add Facility");
  await pick(page, "In which category funds are required?", "Overdraft");
  // The approver and the tracker show this as 9,00,000.00: Indian grouping sets off the last three
  // digits, then pairs.
  await page.getByLabel("How much facility amount do you need?").fill("900000");
  await page.getByLabel("Years").fill("2");
  await page.getByLabel("What is the purpose of this fund?").fill("Looms");
  await press(page, "Add");
  await press(page, "Next");
  await press(page, "Next");
  await press(page, "Save and Review");
  await page.getByRole("checkbox", { name: /I accept/ }).check();
  await press(page, "Proceed");
  await expect(page.getByText("Pending for Approval")).toBeVisible();

  await start(page, "approver", code);
  await openNewest(page, "Pending for Approvals", "Financial", "Credit Facility", "Apply for New Facility");
  await expect(page.getByRole("main")).toContainText("9,00,000.00");
  await press(page, "Approve");
  await expect(page.getByText("Approved Successfully.")).toBeVisible();

  await start(page, "maker", code);
  await find(page, "Application Tracker");
  await page
    .getByRole("main")
    .getByRole("button", { name: /Credit Facilities/ })
    .click();
  await page.getByRole("tab", { name: "Submitted" }).click();
  // The requirement details typed at the start identify the row, because the test doesn't read a
  // reference number when it applies.
  await expect(page.getByRole("row", { name: /Looms for the new hall/ })).toContainText("9,00,000.00");
});
