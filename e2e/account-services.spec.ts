/*
 * Drives a retail customer's service tasks from form to result: sweep-in, an interest certificate,
 * a service request, the transaction password and a linked account at another bank. The service
 * request passes from the customer to two staff users and back, carried by the reference number
 * read from the page. Where a result shows up on another screen, such as the list of requests or
 * of accounts, the test goes there to check it.
 */
import { expect, test } from "./journey";
import { find, openNewest, pick, press, start } from "./signed-in";

test("a customer links a deposit to an account for sweep-in", async ({ page, code }) => {
  await start(page, "retail", code);
  await find(page, "Manage Sweep-in");
  await pick(page, "Select Account", "4122");
  await page.getByRole("radio", { name: "Fixed Deposit" }).check();
  await press(page, "Add");
  await page.getByRole("row", { name: /4131/ }).getByRole("checkbox").check();
  await press(page, "Review");
  await press(page, "Proceed");
  await expect(page.getByText("Sweep-in Request Submitted successfully.")).toBeVisible();
});

test("a customer downloads the interest certificate of a year", async ({ page, code }) => {
  await start(page, "retail", code);
  await find(page, "Interest Certificate - Current");
  await pick(page, "Select Account", "4121");
  await page.getByRole("combobox", { name: "Select Financial Year" }).click();
  // getMonth counts from 0, so 3 is April. A negative index counts from the end of the list: in
  // May, -1 takes the last option, and in April, -2 takes the one before it.
  const year = new Date().getMonth() === 3 ? -2 : -1; // in April, the current financial year has no interest yet
  await page.getByRole("option").nth(year).click();
  await press(page, "View");
  // The wait is set up before the press and awaited after it, since a download that starts before
  // anyone listens would be missed.
  const download = page.waitForEvent("download");
  await press(page, "Download");
  await expect(page.getByRole("dialog")).toContainText("Password Combination");
  expect((await download).suggestedFilename()).toContain(".pdf");
});

test("a customer raises a service request, and sees why the bank's staff have rejected it", async ({ page, code }) => {
  test.slow(); // three people take part
  await start(page, "retail", code);
  await find(page, "Raise New Request");
  await pick(page, "Search By Request Name", "Address Proof Letter");
  await press(page, "Raise New Request");
  await page.getByLabel("Remarks").fill("For the school");
  await press(page, "Submit");
  // The anchored pattern takes a text that is nothing but SRV and nine digits. Customer and staff
  // both find the request by this value.
  const reference = await page.getByText(/^SRV\d{9}$/).textContent();
  await press(page, "Track Service Requests");
  // A locator is looked up anew at each use, so this one still works at the end of the test, after
  // two other users have logged in.
  const row = page.getByRole("row", { name: reference! });
  await expect(row).toContainText("Pending");

  await start(page, "adminmaker", code);
  await find(page, "Request Processing");
  await press(page, "Search");
  await press(page, reference!);
  await expect(page.getByText("For the school")).toBeVisible();
  await page.getByRole("radio", { name: "Reject" }).check();
  await page.getByLabel("Remarks").fill("Please come to the branch");
  await press(page, "Submit");
  await page.getByRole("dialog").getByRole("button", { name: "Reject" }).click();
  await expect(page.getByText("Pending for Approval")).toBeVisible();
  await start(page, "adminapprover", code);
  await openNewest(page, "Pending for Approvals", "Non Financial", "Administrative Maintenance", "Service Request");
  // What is approved here is the maker's decision to reject, so the customer's request ends as
  // "Rejected" although the button says "Approve".
  await press(page, "Approve");
  await expect(page.getByText("Approved Successfully.")).toBeVisible();

  await start(page, "retail", code);
  await find(page, "Track Service Requests");
  await expect(row).toContainText("Rejected");
  await expect(row).toContainText("Please come to the branch");
});

test("a forgotten transaction password is replaced, and then changed", async ({ page, code }) => {
  // Fills both fields with the same password and submits, for the replacement as well as for the
  // later change. The first label needs an exact match, because it is also contained in "Re-enter
  // New Transaction Password".
  const choose = async (password: string) => {
    await page.getByLabel("New Transaction Password", { exact: true }).fill(password);
    await page.getByLabel("Re-enter New Transaction Password").fill(password);
    await press(page, "Submit");
  };
  await start(page, "retail", code);
  await find(page, "Generate New Transaction Password");
  await choose("Harb0ur#view");
  // The code is typed on the keyboard and lands wherever the focus is, so the focus must have
  // reached the code's field first.
  await expect(page.getByLabel("One Time Password (OTP)", { exact: true })).toBeFocused();
  await page.keyboard.type(await code());
  await page.getByRole("dialog").getByRole("button", { name: "Submit" }).click();
  await expect(page.getByText("Your transaction password has been changed.")).toBeVisible();
  await find(page, "Change Transaction Password");
  // The password set a moment ago serves as the current one, which shows that the replacement took
  // effect.
  await page.getByLabel("Current Transaction Password").fill("Harb0ur#view");
  await choose("Light#h0use");
  await expect(page.getByText("Your transaction password has been changed.")).toBeVisible();
});

test("a linked account at another bank is listed with the customer's own accounts", async ({ page, code }) => {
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
