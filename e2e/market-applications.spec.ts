/*
 * Covers applications in one market's screens: the first test fills in a credit card application
 * from start to end, the second completes a loan application that the sandbox already holds.
 * Successive steps share button names such as Continue, so the tests wait for a sign of the next
 * step where a press could otherwise hit the previous one. What is entered early is checked later,
 * on the review page or in the tracker.
 */
import { expect, test } from "./journey";
import { pick, press, start } from "./signed-in";

// The option belongs to the worker, whose server is started with this market. It has to be set at
// the top level of the file, and Playwright doesn't share the worker with tests that use another
// market.
test.use({ market: "alpha" });

test("a customer applies for a credit card with an add-on holder and a balance transfer, and tracks the application", async ({
  page,
  code,
}) => {
  test.slow(); // the longest way through an application
  const main = page.getByRole("main");
  // Without `exact`, a label would also match longer ones that contain it, and `fill` fails if it
  // finds more than one field.
  const enter = (label: string, text: string) => main.getByLabel(label, { exact: true }).fill(text);
  // The question narrows the search, because a choice such as Yes belongs to more than one
  // question in this application.
  const answer = (question: RegExp, choice: string) =>
    main.getByRole("radiogroup", { name: question }).getByRole("radio", { name: choice, exact: true }).check();
  // Waits until the named section is open. The name becomes part of a regular expression
  // unescaped, so characters such as brackets would need escaping.
  const section = (name: string) => expect(main.getByRole("button", { name: new RegExp(`^${name}`), expanded: true })).toBeVisible();

  await start(page, "retail", code);
  await page.goto("/home.html?homeModule=home&homeComponent=bank-products");
  await main.getByRole("button", { name: /^Credit Cards/ }).click();
  // The button on the page before has the same name.
  await page.getByRole("heading", { name: "Explore our Credit Cards products" }).waitFor();
  await main.getByRole("button", { name: /^Credit Cards/ }).click();
  await main.getByRole("button", { name: "Apply for this account online" }).first().click();
  await press(page, "Start your Application");
  await pick(page, "Salutation", "Ms");
  await pick(page, "Marital Status", "Married");
  await enter("Number of Dependents", "1");
  await pick(page, "Country of Citizenship", "India");
  await press(page, "Continue");
  await press(page, "Continue");
  // Both sections end with a button of the same name. Waiting for the section to open keeps the
  // second press from landing on the section before.
  for (const name of ["Expenses", "Assets"]) {
    await section(name);
    await press(page, "Continue");
  }
  await press(page, "Continue");

  await answer(/authorized user/, "Yes");
  // From here to Done, the fields describe the add-on holder, though some have the same labels as
  // the applicant's own.
  await pick(page, "Salutation", "Mr");
  await enter("First Name", "Anand");
  await enter("Last Name", "Verma");
  await enter("Date of Birth", "04/03/1984");
  await pick(page, "Country of Citizenship", "India");
  await press(page, "Done");
  await answer(/Transfer a balance/, "Yes");
  await pick(page, "Card Issuer", "Harbour Bank");
  await enter("Payee Name", "Asha Verma");
  // The review page must mask this number down to its last four digits, as xxxx-xxxx-xxxx-4444.
  await enter("Card Number", "4111222233334444");
  await enter("Transfer Amount", "25000");
  await press(page, "Done");
  await press(page, "Continue");

  // Choosing the branch brings up the field for it, and is the reason why the confirmation speaks
  // of a chosen branch.
  await answer(/Card Delivery/, "Branch");
  await pick(page, "Card Delivery Branch", "Pune Main Branch");
  await press(page, "Continue");
  await section("Fees and Charges");
  await press(page, "Continue");
  await press(page, "Review & Submit");
  // The review joins the salutation and both names, which were entered separately, into one text.
  await expect(main.getByRole("region", { name: "Add-On Card Holder Details" })).toContainText("Mr Anand Verma");
  await expect(main.getByRole("region", { name: "Customize your Card" })).toContainText("xxxx-xxxx-xxxx-4444");
  await press(page, "Submit Application");
  await expect(main.getByText("Application Reference Number")).toBeVisible();
  await expect(main.getByText(/will be ready at your chosen branch/)).toBeVisible();

  await press(page, "Track your Application");
  await main.getByRole("button", { name: "Credit Cards" }).first().click();
  await expect(main.getByText("Card Customizations")).toBeVisible();
  await expect(main.getByText(/Pune Main Branch, 12 Station Road/)).toBeVisible();
});

test("a customer completes a loan application: uploads documents, accepts the offer and arranges the repayment", async ({ page, code }) => {
  const main = page.getByRole("main");
  await start(page, "retail", code);
  await page.goto("/home.html?homeModule=application-tracking&homeComponent=application-tracking-base");
  // The application is found by its state rather than its position, so the sandbox has to offer a
  // personal loan whose documents are missing.
  await main.getByRole("row").filter({ hasText: "Documents Missing" }).getByRole("button", { name: "Personal Loan" }).click();

  await press(page, "Additional Preferences Documents");
  // The file exists in memory only, and its single byte isn't a real picture. The journey depends
  // on its name and type, not on its content.
  await main.getByLabel("Salary Slips").setInputFiles({ name: "june.png", mimeType: "image/png", buffer: Buffer.from("x") });
  await press(page, "Upload Documents");
  await expect(main.getByRole("button", { name: "june.png", exact: true })).toBeVisible();
  await page.goBack();

  await press(page, "Additional Preferences Offer Letter Acceptance");
  // Listening has to begin before the press, and without `await`: a download that starts earlier
  // would be missed, and awaiting here would block the press itself.
  const letter = page.waitForEvent("download");
  await press(page, "Offer Letter");
  expect((await letter).suggestedFilename()).toBe("Offer Letter.pdf");
  await main.getByRole("checkbox", { name: /I, Asha Verma/ }).check();
  await press(page, "Accept");
  await expect(main.getByText("You have accepted the offer")).toBeVisible();
  await page.goBack();

  await press(page, "Account Configuration Additional Information");
  await pick(page, "Bank Account", /^My account/);
  await pick(page, "Account Number", /4121/);
  await press(page, "Continue");
  await pick(page, "Pay from this Account", /4121/);
  await press(page, "Continue");
  // The question belongs to the next step. Without this wait, the press below could hit the
  // Continue of the step before.
  await main.getByRole("radiogroup", { name: "Do you require a statement?" }).waitFor();
  await press(page, "Continue");
  // The button goes once the last step is done. Going back earlier could interrupt the request
  // that saves it.
  await expect(main.getByRole("button", { name: "Continue" })).toBeHidden();
  await page.goBack();

  await expect(main.getByText("100%")).toBeVisible();
  await main.getByText("Status History").click();
  const changes = main.getByRole("table", { name: "Status History" }).getByRole("row");
  // The rows must contain these texts in this order, latest change first, which is the reverse of
  // the order in which the journey made them. Further rows, such as the heading, may stand between
  // or around them.
  await expect(changes).toContainText([/Completed/, /Offer accepted/, /Documents received/]);
});
