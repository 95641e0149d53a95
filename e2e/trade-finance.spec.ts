/*
 * Follows trade finance requests from a maker's form to an approver's decision: a letter of
 * credit, a guarantee, an amendment and two requests about bills. The maker mostly starts from a
 * named template, so only the fields that matter to the test are typed. The approver then has to
 * see a value from the maker's side, which shows that the request arrived with its contents and
 * not just its title. Within a test the order matters, since the approver can open only what the
 * maker has already submitted.
 */
import { expect, test } from "./journey";
import { find, openNewest, press, start } from "./signed-in";

test("a letter of credit is filled in from a template, saved as a draft, applied for and approved", async ({ page, code }) => {
  test.slow(); // two people take part
  await start(page, "maker", code);
  await find(page, "Initiate LC");
  await press(page, "Cotton from London");
  await page.getByLabel("Place of Expiry").fill("Bristol");
  await press(page, "Save As Draft");
  await page.getByLabel("Draft Name").fill("Cotton for spring");
  // Playwright matches names by substring, so "Save" alone would also match "Save As Draft" on the
  // form. Looking inside the dialog leaves one button, which a click needs.
  await page.getByRole("dialog").getByRole("button", { name: "Save" }).click();
  await expect(page.getByText("Cotton for spring draft saved successfully.")).toBeVisible();
  // Without exact, "No" would match any button with those letters in its name, in either case.
  await page.getByRole("button", { name: "No", exact: true }).click();

  await page.getByRole("tab", { name: "Drafts" }).click();
  await press(page, "Cotton for spring");
  // Bristol was typed over the template before saving, so finding it here shows that the draft
  // kept the change and wasn't filled from the template again.
  await expect(page.getByLabel("Place of Expiry")).toHaveValue("Bristol");
  await press(page, "Save As Template");
  await page.getByLabel("Template Name").fill("Cotton by Bristol");
  await page.getByRole("dialog").getByRole("button", { name: "Save" }).click();
  // Here the answer is Yes, and the test goes on in the same form. After the draft it was No, and
  // the test went on from the Drafts tab.
  await page.getByRole("button", { name: "Yes", exact: true }).click();
  await page.getByRole("button", { name: /Attachments/ }).click();
  await page.getByRole("checkbox", { name: "I accept the Terms & Conditions" }).check();
  await press(page, "Review");
  await press(page, "Proceed");
  await expect(page.getByText("Pending for Approval")).toBeVisible();

  await start(page, "approver", code);
  await openNewest(page, "Pending for Approvals", "Financial", "Trade Finance", "Initiate Letter Of Credit");
  // The place has now passed through the draft and the submitted form to the approver's screen.
  await expect(page.getByRole("main")).toContainText("Bristol");
  await press(page, "Approve");
  await expect(page.getByText("Approved Successfully.")).toBeVisible();
});

test("a guarantee is applied for from a template and approved", async ({ page, code }) => {
  test.slow();
  await start(page, "maker", code);
  await find(page, "Initiate Outward Guarantee");
  await press(page, "Bids in Chennai");
  // Nothing has been typed yet, so this value can only come with the template. The check also
  // waits until the form is filled before it is changed.
  await expect(page.getByRole("combobox", { name: "Type of Guarantee" })).toHaveValue("Performance");
  await page.getByRole("button", { name: /Commitment Details/ }).click();
  // The final zero is deliberate: the approver must see 45,000.10, with two decimals, and not
  // 45,000.1.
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

test("a letter of credit is followed until the bank issues it, and amended", async ({ page, code, request }) => {
  test.slow();
  // Moves the sandbox's clock on by two days before the maker signs in, so the tracker is read at
  // the later time. The form field is a number of days, not a date.
  await request.post("/sandbox/clock", { form: { days: 2 } });
  await start(page, "maker", code);
  await find(page, "Application Tracker");
  // The anchor limits the match to a button whose name begins with these words, so one that merely
  // contains them doesn't count.
  await page.getByRole("button", { name: /^Trade Finance Track/ }).click();
  await page.getByRole("tab", { name: "Approved" }).click();
  await press(page, "TFA5104");
  await expect(page.getByText("Your Application No. TFA5104 has been accepted.")).toBeVisible();

  await find(page, "View Import LC");
  await press(page, "1003ILC00041");
  await press(page, "View LC Details"); // on a phone, it unfolds the sections
  await page.getByRole("button", { name: "Amendments", exact: true }).click();
  await press(page, "Initiate Amendment");
  // The approver sees this as $ 1,30,000.50: the currency is the dollar, but the digits are still
  // grouped in the Indian way.
  await page.getByLabel("Amount(New)").fill("130000.50");
  await page.getByRole("button", { name: /Instructions/ }).click();
  await page.getByRole("checkbox", { name: "I accept the Terms & Conditions" }).check();
  await press(page, "Review");
  await press(page, "Proceed");
  await expect(page.getByText("Pending for Approval")).toBeVisible();

  await start(page, "approver", code);
  await openNewest(page, "Pending for Approvals", "Financial", "Trade Finance", "Initiate Import LC Amendment");
  await expect(page.getByRole("main")).toContainText("$ 1,30,000.50");
  await press(page, "Approve");
  await expect(page.getByText("Approved Successfully.")).toBeVisible();
});

test("a bill is given for collection, and the discrepancies of another are accepted", async ({ page, code }) => {
  test.slow();
  await start(page, "maker", code);
  await find(page, "Initiate Collection");
  await press(page, "Sheets for New York");
  await page.getByRole("button", { name: /Attachments/ }).click();
  await page.getByRole("checkbox", { name: "I accept the Terms & Conditions" }).check();
  await press(page, "Review");
  await press(page, "Proceed");
  await expect(page.getByText("Pending for Approval")).toBeVisible();

  await find(page, "Customer Acceptance");
  await press(page, "1003IBC00051");
  // Several radios are called Accept, so the name alone would be ambiguous. The positions 0 and 1
  // take the first and the second, and both are checked before Initiate is pressed.
  for (const at of [0, 1]) await page.getByRole("radio", { name: "Accept" }).nth(at).check();
  await press(page, "Initiate");
  await press(page, "Proceed");
  await expect(page.getByText("Pending for Approval")).toBeVisible();

  await start(page, "approver", code);
  // Each pair holds a request's title and a text that its details must show. The list runs in the
  // reverse order of submission: the acceptance was sent last and is approved first.
  for (const [request, shown] of [
    ["Customer Acceptance", "Bill of lading is dated after the latest shipment"],
    ["Initiate Collection", "Hudson Home Stores"],
  ] as const) {
    await openNewest(page, "Pending for Approvals", "Financial", "Trade Finance", request);
    await expect(page.getByRole("main")).toContainText(shown);
    await press(page, "Approve");
    await expect(page.getByText("Approved Successfully.")).toBeVisible();
    // Leaves the confirmation, so that the next round looks for its request from the dashboard.
    await press(page, "Go To Dashboard");
  }
});
