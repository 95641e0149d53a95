/*
 * Takes a visitor through a whole application for a savings account, the registration and the
 * first login. An abandoned attempt comes first, to check that personal data doesn't outlast it.
 * The sections are then filled in the order in which the page opens them, and the email address
 * and password chosen at registration are used for the login at the end.
 */
import { expect, test } from "./journey";
import { logIn } from "./visitor";

test("a visitor applies for a savings account, registers, and sees the account after the first login", async ({ page, code }) => {
  const main = page.getByRole("main");
  // Exact labels keep "Country" or "Phone Number" from matching a longer label that contains the
  // same words.
  const enter = (label: string, text: string) => main.getByLabel(label, { exact: true }).fill(text);
  // The options are sought on the page instead of within main, so they are found even if the list
  // is drawn outside it. Where several boxes or options match, the first is taken.
  const pick = async (label: string | RegExp, option: string | RegExp) => {
    await main.getByRole("combobox", { name: label, exact: true }).first().click();
    await page.getByRole("listbox").getByRole("option", { name: option }).first().click();
  };
  const answer = (question: RegExp, choice: string) =>
    main.getByRole("radiogroup", { name: question }).getByRole("radio", { name: choice, exact: true }).check();
  const press = (name: string) => main.getByRole("button", { name, exact: true }).click();

  const apply = async () => {
    await page.getByRole("button", { name: "Products", exact: true }).click();
    await page.getByRole("button", { name: /^Savings Account/ }).click();
    await page.getByRole("button", { name: /^Everyday Savings/ }).click();
    await page.getByRole("button", { name: "Apply for this account online" }).first().click();
    await press("Start your Application");
  };
  await page.goto("/");
  await apply();

  // This name belongs to the attempt that is given up, and is searched for in the browser's
  // storage below.
  await enter("First Name", "Somebody");
  await page.locator("header select").selectOption("English");
  await expect(() => page.goto("/")).toPass(); // repeated, since the change of language may reload the page at the same time
  // The start page must be up before the storage is read, or the check could look at it too early.
  await page.getByRole("button", { name: "Products", exact: true }).waitFor();
  // The whole storage is turned into one string, so the name would be noticed under whatever key
  // it was kept.
  expect(await page.evaluate(() => JSON.stringify(sessionStorage))).not.toContain("Somebody");
  await page.goBack(); // Back must not reopen the abandoned application
  await apply();

  await pick("Salutation", "Mr");
  await enter("First Name", "Vikas");
  await enter("Last Name", "Rao");
  await enter("Date of Birth", "04/03/1990");
  await pick("Marital Status", "Single");
  await enter("Number of Dependents", "0");
  await pick("Country of Citizenship", "India");
  await enter("Email", "vikas.rao@example.com");
  await press("Continue");

  await enter("Social Security Number", "123456789");
  await pick("Type of Identification", "Passport");
  await enter("Passport Number", "P1234567");
  await pick("Country of Issue", "India");
  await enter("Date of Issue", "01/02/2022");
  await enter("Expiration Date", "01/02/2032");
  await press("Submit Identity Information");

  // The button matches once its section is expanded, so using it also waits for the step from the
  // identity section to this one.
  const section = main.getByRole("button", { name: /Contact Information/, expanded: true });
  // On a phone, the newly opened section must come to the top of the screen: its button has to end
  // up less than 200 pixels from the upper edge. The position is polled because scrolling takes a
  // moment.
  if (page.viewportSize()!.width < 500) await expect.poll(async () => (await section.boundingBox())?.y, "at the top").toBeLessThan(200);
  await pick("Country", "India");
  await enter("City", "Pune");
  await enter("Zip Code", "411001");
  await enter("Address Line 1", "3 Hill Road");
  await enter("Staying Since", "01/02/2015");
  await pick("Accommodation Type", "Own Home");
  await answer(/mailing address/, "Yes");
  await pick("Phone Type", "Mobile");
  await enter("Phone Number", "9812345678");
  await answer(/Alternate/, "No");
  await press("Continue");

  await pick("Employment Type", "Others");
  // The form must survive a change to a right-to-left language and back. The employment type
  // picked before isn't entered again.
  for (const language of ["العربية", "English"]) await page.locator("header select").selectOption(language);
  await enter("Start Date", "01/02/2015");
  await press("Done");
  await press("Continue");

  for (const question of [/debit card/, /statements/]) await answer(question, "No");
  await press("Continue");
  await main.getByRole("radio", { name: "Later" }).check();
  await press("Continue");
  await press("Continue");
  // One byte with the name and type of a PNG picture is uploaded, so the test needs no image file
  // on disk.
  await main
    .getByLabel("Passport", { exact: true })
    .setInputFiles({ name: "passport.png", mimeType: "image/png", buffer: Buffer.from("x") });
  await press("Save and Continue");
  await expect(main.getByRole("region", { name: "Primary Information" })).toContainText("Mr Vikas Rao");
  // The summary must return after a reload, so the application can't live in the page's memory
  // alone.
  await page.reload();
  await expect(main.getByRole("region", { name: "Primary Information" })).toContainText("Mr Vikas Rao");
  await press("Submit Application");

  await enter("Confirm Email", "vikas.rao@example.com");
  await enter("Enter Password", "Monsoon#27");
  await enter("Confirm Password", "Monsoon#27");
  await press("Terms and Conditions");
  // Closes the terms that the button has opened, so that the checkbox can be reached.
  await page.keyboard.press("Escape");
  await main.getByRole("checkbox", { name: /I have read/ }).check();
  await press("Register");
  const dialog = page.getByRole("dialog");
  // The field is awaited before code() is called. The argument of fill is evaluated before fill
  // starts to wait, so without this line the code could be asked for before one was sent.
  await dialog.getByLabel(/Verification Code/).waitFor();
  await dialog.getByLabel(/Verification Code/).fill(await code());
  await dialog.getByRole("button", { name: "Submit" }).click();
  await expect(main.getByText("Thank you for submitting your application, Vikas.")).toBeVisible();
  await press("Go to Homepage");

  await page.getByRole("button", { name: "Login", exact: true }).first().click();
  await logIn(page, "vikas.rao@example.com", "Monsoon#27");
  await expect(page.getByText("Basic Savings").first()).toBeVisible();
});
