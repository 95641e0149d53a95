/*
 * Tests the configuration screens as an administrator uses them, against a simulated bank. The
 * tests open a screen, find controls by their visible names, and then check both what is displayed
 * and what was sent. `bank` records the requests and can hold or fail one, which makes the moments
 * before an answer testable. Helpers such as `details` and `rows` work on the table of whichever
 * screen is open.
 */
import { maintain, worded } from "@sandbox/data/application-messages";
import { users } from "@sandbox/data/users";
import { unlock } from "@sandbox/server/login";
import { screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank, send, tell } from "@/test/bank";
import { beside, choose, enter, open, press, rowOf } from "@/test/open";

/**
 * The first row holds the column headings and is dropped. The search waits for rows to appear, so
 * a table that is still loading doesn't count as empty.
 */
const rows = async () => (await screen.findAllByRole("row")).slice(1);
/**
 * Opens the details of the row that matches `name`. The button is searched within that row, as
 * other rows have one with the same name.
 */
const details = async (name: RegExp) => {
  const row = await rowOf(name);
  await userEvent.click(within(row).getByRole("button", { name: /^Details/ }));
};

test("a value can be changed from the home page by its type and category, and applies at once", async () => {
  await open("configurations-home", { as: "adminapprover" });
  await press("All Configurations The properties of every category, by their type");
  await press("BASE");
  await press("ExtSystemsConfig");
  await details(/PRODUCTCODE/);
  await press("Edit");
  await enter("Property Value", "181");
  await press("Save Changes");
  await press("Ok");
  // The `$` requires the row to end with the new value, so the list itself must have been updated.
  expect(await rowOf(/PRODUCTCODE.*181$/)).toBeVisible();
  // The request contains the edited property alone, without the description that a new property
  // would carry.
  expect(bank.sent("PUT configurations/base/ExtSystemsConfig/properties")).toEqual([
    { categoryId: "ExtSystemsConfig", configRequestList: [{ propertyId: "CZ_CASA_PRODUCTCODE", propertyValue: "181" }] },
  ]);
});

test("another user's change to the same value isn't overwritten, while changes to other values of the category don't matter", async () => {
  const address = "PUT configurations/base/ExtSystemsConfig/properties";
  // Saves a value as a different user, past the screen that is open.
  const colleague = (propertyId: string, propertyValue: string) =>
    send("adminbranch", address, { categoryId: "ExtSystemsConfig", configRequestList: [{ propertyId, propertyValue }] });
  await open("base-configurations", { as: "adminapprover", params: { categoryId: "ExtSystemsConfig" } });
  // The first pass changes a different property of the category, and the save succeeds. The second
  // changes the property being edited, and the save is refused with a message.
  for (const [changed, text] of [
    ["CZ_HOST", "Ok"],
    ["CZ_CASA_PRODUCTCODE", "This has changed. You're now seeing the latest version."],
  ] as const) {
    await details(/PRODUCTCODE/);
    await press("Edit");
    // This has to happen after "Edit", so that the open form is based on a value from before the
    // colleague's change.
    await colleague(changed, "7");
    await enter("Property Value", "181");
    await press("Save Changes");
    await userEvent.click(await screen.findByText(text));
  }
  // The colleague's 7 is shown, not the 181 that was entered in the form.
  expect(await beside("Property Value")).toBe("7");
});

test("a change is confirmed even if the bank returns no details", async () => {
  await open("base-configurations", { as: "adminapprover", params: { categoryId: "ExtSystemsConfig" } });
  // The bank's answer to the change is an empty object, so the confirmation can't depend on
  // anything in it.
  tell("PUT configurations", () => ({}));
  await details(/PRODUCTCODE/);
  await press("Edit");
  await press("Save Changes");
  expect(await screen.findByText("Maintenance completed successfully.")).toBeVisible();
});

test("if a property has values for two environments, only the chosen one is edited or deleted", async () => {
  await open("variable-configurations", { as: "adminapprover", params: { categoryId: "EMailConfiguration" } });
  await details(/PROD/);
  await details(/UAT/); // closes the details of the other one
  await press("Edit");
  await enter("Property Value", "mail.test");
  // The filter above the table has a button of the same name; the last one belongs to the editor.
  await userEvent.click(screen.getAllByRole("button", { name: "Reset" }).at(-1)!);
  // The value returns to that of UAT. With the properties mixed up, the value of PROD could appear
  // here.
  expect(screen.getByRole("textbox", { name: "Property Value" })).toHaveValue("mail.uat.example");
  await press("Cancel");
  await press("Delete");
  await press("Confirm");
  // Holding back the list before the dialog is closed keeps the screen in the state between the
  // deletion and the new list.
  const respond = bank.hold("GET configurations/variable/EMailConfiguration/properties");
  await press("Ok");
  // `queryByRole` looks at once and doesn't wait, which matters here because the row would be gone
  // later anyway.
  expect(screen.queryByRole("row", { name: /UAT/ }), "the deleted property isn't shown while the list is loading").toBeNull();
  respond();
  await waitFor(async () => expect(await rows()).toHaveLength(1));
  expect((await rows())[0]).toHaveTextContent("PROD");
});

test("a stored password is never shown, and stays unless another one is entered", async () => {
  await open("web-services", { as: "adminapprover", params: { categoryId: "any" } });
  await details(/AccountService\.read/);
  await press("Edit");
  await enter("Port", "8443");
  await press("Update");
  await press("Ok");
  const [sent] = bank.sent("PUT configurations/webservices/OutboundWebserviceConfig/properties") as { configRequestList: object[] }[];
  // An untouched password travels as asterisks, while the changed port is sent as entered.
  expect(sent!.configRequestList[0]).toMatchObject({ propertyId: "AccountService.read", port: "8443", password: "********" });
  // The whole page is searched, so the password may not even appear in an attribute.
  expect(document.body.innerHTML).not.toContain("Host-Secret");
});

test("a REST service can be changed even if another service's ID contains its own", async () => {
  await open("rest-services", { as: "adminapprover", params: { categoryId: "" } });
  // The `^` ties the pattern to the start of the row, so a service whose longer ID merely contains
  // this name isn't opened.
  await details(/^BranchLocator https/);
  await press("Edit");
  // The address proves that the editor holds the intended service.
  expect(screen.getByRole("textbox", { name: "Service URL" })).toHaveValue("https://services.example/locator");
  await enter("Context URL", "/branches");
  await press("Update");
  await press("Ok");
  expect(bank.sent("PUT configurations/restservices/BranchLocator/properties")).toMatchObject([
    { contextUrl: "/branches", authType: "BASIC" },
  ]);
  await press("Add");
  await press("Save");
  // Saving the empty form marks the missing ID. The steps below then check that a reset removes
  // both the entry and such a mark.
  expect(screen.getByRole("textbox", { name: "Service Id" })).toBeInvalid();
  await enter("Service Id", "Mistyped");
  await press("Reset");
  expect(screen.getByRole("textbox", { name: "Service Id" })).toHaveValue("");
  expect(document.querySelector("[aria-invalid=true]"), "the reset field isn't marked as missing").toBeNull();
});

test("a new property gets the description of its category, even if the list shows no rows", async () => {
  await open("base-configurations", { as: "adminapprover", params: { categoryId: "ExtSystemsConfig" } });
  // Waits until the category's rows have loaded, since the description for the new property is
  // taken from them.
  await rows();
  await enter("Enter Property Id", "nowhere");
  await press("Filter");
  await screen.findByText("No records found for the given criteria.");
  await press("Add");
  await enter("Property Id", "NEW_HOST");
  await enter("Property Value", "10.0.0.1");
  await press("Save");
  await press("Ok");
  // The description was never entered. It comes from the category's other properties, although the
  // filter has hidden them all.
  expect(bank.sent("POST configurations/base/ExtSystemsConfig/properties")).toMatchObject([
    { configRequestList: [{ propertyId: "NEW_HOST", categoryDescription: "Host systems" }] },
  ]);
});

test("an error is shown with the text that staff have entered for it", async () => {
  await open("error-messages", { as: "adminapprover", params: { categoryId: "ErrorMessagesConfig_en" } });
  await details(/PERN_PAY_0001/);
  await press("Edit");
  await enter("Error Message", "There isn't enough money in this account.");
  await press("Save Changes");
  await press("Ok");
  // The sandbox's own wording function is asked directly: the error comes with one text and must
  // leave with the one entered by staff.
  expect(worded({ code: "PERN_PAY_0001", detail: "The balance is too low.", type: "ERROR" }).detail).toBe(
    "There isn't enough money in this account.",
  );
});

test("a text that staff have changed still contains the values of each error, in the user's language", async () => {
  // Attempts to log in with a wrong password and returns the bank's message in the wanted
  // language. Each call uses up one of the user's attempts.
  const logIn = async (lang: string) => {
    const form = new URLSearchParams({ j_username: "careful", j_password: "wrong" });
    const answer = await bank.browser()("/pern/j_security_check", { method: "POST", body: form, headers: { "Accept-Language": lang } });
    return (await answer.json()).message.detail;
  };
  const text = "Invalid Username and/or Password. Attempts left: {1}";
  await open("application-message-create", { as: "adminapprover", params: { wanted: { locale: "en", code: "PERN_AUTH_0001" } } });
  await press("Edit");
  // The form starts with the present text, including the placeholder `{1}` for the attempts left.
  expect(await screen.findByRole("textbox", { name: "Error Message" })).toHaveValue(text);
  await enter("Error Message", "Wrong name or password.");
  await press("Save");
  await press("Confirm");
  // The text entered above lacks `{1}`, so it is refused even after it was confirmed.
  await screen.findByText("Please keep {1} in the text: it is replaced by a value.");
  // The texts are now stored directly, one for each language, to test how the bank uses them.
  maintain({ code: "PERN_AUTH_0001", locale: "en", message: "Wrong. {1} more tries.", summaryText: "" });
  maintain({ code: "PERN_AUTH_0001", locale: "ar", message: "خطأ {1}", summaryText: "" });
  // The request for "en-us" is answered with the text stored for "en", and `{1}` has become 2.
  expect(await logIn("en-us")).toBe("Wrong. 2 more tries.");
  // Unlocking makes the next failed login count like the first, so the Arabic text is expected to
  // contain the same 2.
  unlock(users.find(({ userName }) => userName === "careful")!);
  expect(await logIn("ar")).toBe("خطأ 2");
  await open("application-message-create", { as: "adminapprover" });
  expect(await screen.findByRole("textbox", { name: "Code" }), "a new message doesn't need the code of an error").toBeVisible();
});

test("properties of all categories can be found by their description, and keep their own category when saved", async () => {
  await open("description-search", { as: "adminapprover" });
  await enter("Search By Property ID or Description", "host systems");
  // With the answer held back, the button stays in its searching state long enough to be examined.
  const release = bank.hold("GET configurations/base/properties");
  await press("Filter");
  expect(await screen.findByRole("button", { name: "Searching..." }), "the button keeps the focus").toBeEnabled();
  release();
  // The old rows may still be there for a moment, so the check is repeated until each row matches.
  await waitFor(async () => expect((await rows()).every((row) => row.textContent.includes("Host systems"))).toBe(true));
  await userEvent.click(within((await rows())[0]!).getByRole("button"));
  await press("Edit");
  await press("Save Changes");
  await press("Ok");
  // After saving, rows of other categories are listed again, although the search text stays in its
  // field.
  await waitFor(async () => expect((await rows()).some((row) => !row.textContent.includes("Host systems"))).toBe(true));
  expect(screen.getByRole("textbox", { name: "Search By Property ID or Description" })).toHaveValue("host systems");
  // Holding the request shows what the table contains between the choice of a category and its
  // answer.
  const answer = bank.hold("GET configurations/base/limitconfig/properties");
  await choose("Category", "limitconfig");
  expect(screen.queryAllByRole("row").slice(1), "none of the previous rows is in that category").toEqual([]);
  answer();
  await waitFor(async () => expect(await rows()).toHaveLength(2));

  // This request is made to fail, to see that the screen doesn't name a category whose rows it
  // couldn't load.
  bank.fail("GET configurations/base/ExtSystemsConfig/properties");
  await choose("Category", "Host systems");
  // The category chosen before has two rows, so more than two show that the table has gone back to
  // a larger list.
  await waitFor(async () => expect((await rows()).length).toBeGreaterThan(2));
  expect(screen.getByRole("combobox", { name: "Category" }), "the rows are of several categories").toHaveValue("");
  expect(screen.getByRole("alert")).toBeVisible();
  await choose("Category", "Host systems"); // this attempt reaches the bank, even directly after the failed one
  await waitFor(async () => expect((await rows()).every((row) => row.textContent.includes("Host systems"))).toBe(true));
  expect(screen.queryByRole("alert"), "it belonged to the failed attempt").toBeNull();
});

test("a filter without results shows the bank's text, and a reset removes it", async () => {
  await open("base-configurations", { as: "adminapprover", params: { categoryId: "limitconfig" } });
  // The original list has to be complete before it is filtered, as the reset at the end returns to
  // it.
  await rows();
  await enter("Enter Property Id", "nowhere");
  await press("Filter");
  expect(await screen.findByText("No records found for the given criteria.")).toBeVisible();
  await enter("Enter Property Id", " ");
  await press("Filter"); // the text is sent as it was typed, so a space finds nothing
  expect(await screen.findByText("No records found for the given criteria.")).toBeVisible();
  // The number of requests is noted just before the reset, so that a single further request would
  // be noticed.
  const before = bank.calls.length;
  await press("Reset");
  expect(await rows()).toHaveLength(2);
  expect(bank.calls, "the original list isn't loaded again").toHaveLength(before);
});

test("a connection can be tested once all its values are entered", async () => {
  await open("configuration-details", { as: "adminapprover" });
  await press("Check Host Availability");
  // The same text is shown for more than one missing field, so the first is enough.
  expect((await screen.findAllByText("Please enter Gateway IP and Port"))[0]).toBeVisible();
  await enter("Gateway IP", "10.0.0.8");
  // Both forms have a field named "Port". The first is the one for the gateway.
  await userEvent.type(screen.getAllByRole("textbox", { name: "Port" })[0]!, "443");
  await press("Check Host Availability");
  expect(await screen.findByText("Host Unreachable")).toBeVisible();
});

test("a property's value must always have the format that was set when it was created", async () => {
  await open("customize-property", { as: "adminapprover", params: { categoryId: "limitconfig" } });
  await enter("Property Id", "HELP_LINE");
  await enter("Title", "Help line");
  await choose("Type", "Text");
  await choose("Validator", "Digits");
  await enter("max length", "6");
  await enter("Property Value", "12-34");
  // The text "12-34" is in the form when the type changes. The check below makes sure that it
  // isn't offered as one of the two choices.
  await choose("Type", "Yes or No");
  expect(screen.queryByRole("radio", { name: /12-34/ }), "a text can't be used as a flag").toBeNull();
  // After the detour the format is chosen again, so what follows starts from known entries.
  await choose("Type", "Text");
  await choose("Validator", "Digits");
  await enter("max length", "6");
  await enter("Property Value", "12-34");
  await press("Validate");
  // The hyphen in "12-34" breaks the rule of digits, though its five characters are within the
  // maximum of six.
  expect(await screen.findByText("Value not in the format specified in Validator field")).toBeVisible();
  // Four digits satisfy both the validator and the maximum length.
  await enter("Property Value", "1234");
  await press("Save");
  await press("Ok");
  // The value is now edited on the ordinary screen for the category, where the format isn't
  // entered again and must come from the stored property.
  await open("base-configurations", { as: "adminapprover", params: { categoryId: "limitconfig" } });
  await details(/HELP_LINE/);
  await press("Edit");
  // These are all digits, but eight of them exceed the maximum of six.
  await enter("Property Value", "12345678");
  await press("Save Changes");
  expect((await screen.findAllByText("The value doesn't have this property's format."))[0]).toBeVisible();
});
