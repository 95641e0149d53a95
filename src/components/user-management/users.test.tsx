/*
 * Exercises searching for, creating, changing, locking and deactivating users on the rendered
 * pages, with a simulated bank behind them. A test can alter an answer with tell or a stored
 * record through keptOf, then works through the page as the administrator named by "as". It checks
 * what is displayed, what bank.calls and bank.sent have recorded, and what has become of the
 * stored user. Tests that open a second page themselves call cleanup first, so that texts of the
 * earlier page can't be found by mistake.
 */
import { entities } from "@sandbox/data/entities";
import { keptOf } from "@sandbox/data/user-records";
import { users } from "@sandbox/data/users";
import { phoneUser } from "@sandbox/server/phone-token";
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, onTestFinished, test } from "vitest";
import { withHomeParty } from "@/records/users";
import { bank, send, tell } from "@/test/bank";
import { back, beside, choose, enter, menu, open, openNewestRequest, press, tick } from "@/test/open";

/**
 * Looks the user up at each call, so it shows the state after the latest request. It's undefined
 * if there's no such user, for instance before a request to create one is approved.
 */
const user = (userName: string) => users.find((one) => one.userName === userName);

/** Registers a phone for a user, and returns the token with which it logs in. */
const newPhone = async (userName: string): Promise<string> => (await send(userName, "POST mobileClient", { os: "android" })).body.JWTToken;

/** Searches for a company's user. */
async function find(userName: string, as = "adminapprover") {
  // The administrator matters for what follows: a change by adminapprover is completed at once,
  // whereas one by adminmaker waits for approval.
  await open("users", { as });
  await choose("User Type", "Corporate User");
  await enter("User ID", userName);
  await press("Search");
}

/**
 * Starts an action from the menu in the found user's row. Unlocking isn't among these actions, as
 * it has a button of its own.
 */
async function act(userName: string, action: string, as?: string) {
  await find(userName, as);
  await menu(/^Actions for/, action);
}

// The number that staff type isn't the key that the search needs. Here " 000412" is looked up as
// 000412, the bank answers with K-412, and that is what the search for users sends.
test("a search by customer number sends the bank's own key for that customer", async () => {
  const id = { value: "K-412", displayValue: "000412" };
  // The three pages share this behavior but label the field differently.
  const searches = { users: "Customer ID", "help-desk-user-search": "Party ID", "print-user-search": "Customer ID" };
  for (const [name, label] of Object.entries(searches)) {
    tell("GET parties", () => ({ parties: [{ id, personalDetails: { fullName: "Asha Verma" } }] }));
    await open(name, { as: "adminmaker" });
    await choose("User Type", "Retail");
    await enter(label, " 000412");
    await press("Search");
    // The search has to be the last call and the lookup the one before it, which also proves that
    // nothing else is called in between. The page's name is passed along so that a failure tells
    // which round it was.
    await waitFor(() => expect(bank.calls.at(-1)!.address, name).toMatch(/^GET users\?.*partyId=K-412\b/));
    expect(bank.calls.at(-2)!.address, name).toMatch(/^GET parties\?partyId=000412\b/);
    cleanup();
  }
});

// The page starts with retail users before the types are known, so it has to correct itself once
// they have arrived.
test("if the bank has no retail users, the search starts with another type", async () => {
  // Removes the one type from the usual answer and leaves the others as they are.
  tell<{ enterpriseRoleDTOs: { enterpriseRoleId: string }[] }>("GET enterpriseRoles", ({ enterpriseRoleDTOs }) => ({
    enterpriseRoleDTOs: enterpriseRoleDTOs.filter(({ enterpriseRoleId }) => enterpriseRoleId !== "retailuser"),
  }));
  await open("users", { as: "adminmaker" });
  await waitFor(() => expect(screen.getByRole("combobox", { name: "User Type" })).toHaveValue("Administrator"));
  // Clearing must lead to the corrected type as well, not back to the one that the bank doesn't
  // have.
  await press("Clear");
  expect(screen.getByRole("combobox", { name: "User Type" })).toHaveValue("Administrator");
});

// Goes from the hint through a refused search to a successful one, all on the same page.
test("a customer can be found by name alone, and the page says so in advance", async () => {
  await open("users", { as: "adminmaker" });
  expect(await screen.findByText(/^You only need one of the fields below/)).toBeVisible();
  await press("Search");
  expect(await screen.findByText(/^Please provide at least/)).toBeVisible();
  // The message alone wouldn't prove that the search was held back, so the calls are checked, too.
  expect(bank.calls.filter(({ address }) => address.startsWith("GET users?"))).toEqual([]);
  await enter("First Name", "Tara");
  await press("Search");
  expect(await screen.findByText(/^Tara /)).toBeVisible();
});

// Follows one user from the search through the form and the approval to the stored record. The
// steps build on each other, so their order matters.
test("staff can create a company's user, and the approver sees the same details", async () => {
  await open("users", { as: "adminmaker" });
  await choose("User Type", "Corporate User");
  await press("Create");
  await screen.findByRole("heading", { name: "Create New User" });
  // The type is selected only after the types have been loaded, hence the wait.
  await waitFor(() => expect(screen.getByRole("combobox", { name: "User Type" }), "as searched for").toHaveValue("Corporate User"));
  await enter("Customer ID", "000900");
  await press("Fetch");
  expect(screen.queryByRole("combobox", { name: "User Segment" }), "only for private customers").toBeNull();
  await enter("User ID", "maker");
  // Tries an ID that is taken before one that is free, so both answers of the check are covered.
  await press("Check Availability");
  await screen.findByText("Given Username is already present in the underlying identity store");
  await enter("User ID", "leela.n");
  await press("Check Availability");
  await screen.findByText("Available");
  await enter("Title", "Ms");
  await enter("First Name", "Leela");
  await enter("Date of Birth", "3 Feb 1988");
  // The capitals are deliberate: the request below has to contain the address in lower case.
  await enter("Email ID", "Leela@Example.com");
  // Too short on purpose. The first attempt to save must stop at this field, and the second one
  // goes through with a full number.
  await enter("Contact Number (Mobile)", "12345");
  await choose("Global", "Corporate High Value");
  await tick("Maker");
  await tick("Internet Banking");
  await press("Save");
  await screen.findByText("Enter a valid Mobile Number");
  await enter("Contact Number (Mobile)", "9800000911");
  await press("Save");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  // An array with one entry also proves that the request was sent just once, in spite of the two
  // attempts to save.
  expect(bank.sent("POST users")).toMatchObject([
    { username: "leela.n", emailId: "leela@example.com", homeEntity: "QUMA_BU", applicationRoles: ["Maker"], userType: "corporateuser" },
  ]);

  // Asks the bank directly, as a different administrator, whether the ID is still free.
  const availability = await bank.browser("adminbranch")("/pern/v1/users/leela.n/availability");
  expect(await availability.json(), "the ID is taken while the request awaits approval").toMatchObject({ exists: true });

  await openNewestRequest("adminapprover");
  // The approver has to see names, not keys: the company's name instead of its number, and the
  // limit package's title.
  for (const text of ["Leela", "Sample Textiles Ltd", "Global: Corporate High Value", "Internet Banking"]) await screen.findByText(text);
  await press("Approve");
  // The user is stored only now, after the approval, and the role Maker has become the duty.
  await waitFor(() => expect(user("leela.n")).toMatchObject({ segment: "CORP", duty: "maker" }));
});

// Covers two rules for staff: the prefix is added for the check without being typed, and the ID
// doesn't survive the way back from the confirmation.
test("the user ID of new staff is checked with the staff's prefix, and has to be entered again after a look at the review", async () => {
  await open("users", { as: "adminmaker" });
  await press("Create");
  await choose("User Type", "Administrator");
  await enter("Destination", "Branches");
  // The slash here and the exclamation mark below are invalid, so both messages must appear after
  // a single attempt to save.
  await enter("Employee Number", "47/11");
  await enter("First Name", "Rohit!");
  await press("Save");
  expect(await screen.findByText("Invalid characters entered. Allowed characters include A-z and 0-9.")).toBeVisible();
  expect(screen.getByText("Enter Valid First Name")).toBeVisible();
  expect(screen.queryByText(/role or segment/), "staff have no segment").toBeNull();
  await enter("Employee Number", "4711");
  await enter("User ID", "rohit.k");
  await press("Check Availability");
  await screen.findByText("Available");
  // The field holds rohit.k, while the call asks for ADMIN_rohit.k.
  expect(bank.calls.map(({ address }) => address)).toContain("GET users/ADMIN_rohit.k/availability");
  await enter("First Name", "Rohit");
  await enter("Date of Birth", "3 Feb 1988");
  await enter("Email ID", "rohit@example.com");
  await enter("Contact Number (Mobile)", "9800000912");
  await tick("Admin Maker");
  await tick("Internet Banking");
  await press("Save");
  await screen.findByRole("button", { name: "Confirm" });
  await back();
  // Only the ID is emptied. The first name shows that the rest of the form is kept.
  expect(await screen.findByRole("textbox", { name: "User ID" })).toHaveValue("");
  expect(screen.getByRole("textbox", { name: "First Name" })).toHaveValue("Rohit");
});

// Goes to another type and back again, as the fields disappear in between and their emptiness can
// be seen only on return.
test("choosing another type of user clears the employee number", async () => {
  await open("users", { as: "adminmaker" });
  await press("Create");
  await choose("User Type", "Administrator");
  await enter("Destination", "Branches");
  await enter("Employee Number", "4711");
  await choose("User Type", "Retail User");
  await choose("User Type", "Administrator");
  expect(await screen.findByRole("textbox", { name: "Employee Number" })).toHaveValue("");
  expect(screen.getByRole("textbox", { name: "Destination" })).toHaveValue("");
});

// The customer is fetched within one unit, so it would be wrong to keep it when the unit changes.
test("choosing another unit clears the customer, who belongs to the previous one", async () => {
  const uk = { businessUnitCode: "QUMA_UK", businessUnitName: "Brimora Bank UK" };
  // The list of units is shared, so the added one has to be removed even if the test fails. This
  // relies on it still being the last entry.
  entities.push(uk);
  onTestFinished(() => void entities.pop());
  await open("users", { as: "adminmaker" });
  await press("Create");
  await choose("User Type", "Corporate User");
  await press("Add Accessible Entity");
  await choose("Entity Name", "Brimora Bank Singapore");
  // The form has a customer field for the home unit as well, so the further steps are confined to
  // the fieldset of the added unit.
  const place = screen.getByRole("combobox", { name: "Entity Name" }).closest("fieldset")!;
  await userEvent.type(await within(place).findByRole("textbox", { name: "Customer ID" }), "000900");
  await userEvent.click(within(place).getByRole("button", { name: "Fetch" }));
  await within(place).findByText("Sample Textiles Ltd");
  await choose("Entity Name", "Brimora Bank UK");
  expect(within(place).queryByText("Sample Textiles Ltd")).toBeNull();
});

// The last choice is the check itself: it needs the form to open and to offer the type although
// the roles are undefined.
test("staff can create users even if the bank omits their own roles", async () => {
  tell<{ userProfile: object }>("GET me", (told) => ({ ...told, userProfile: { ...told.userProfile, roles: undefined } }));
  await open("users", { as: "adminmaker" });
  await press("Create");
  await choose("User Type", "Corporate User");
});

// Looks for what is missing as well as for what is there, in both lists of options.
test("a branch can assign only the limit packages that the bank has released, and can't create staff", async () => {
  await open("users", { as: "adminbranch" });
  await press("Create");
  await screen.findByRole("heading", { name: "Create New User" });
  await userEvent.click(await screen.findByRole("combobox", { name: "User Type" }));
  await screen.findByRole("option", { name: "Retail User" });
  // Checked only after Retail User has been found, as an empty list that is still loading would
  // pass, too.
  expect(screen.queryByRole("option", { name: "Administrator" })).toBeNull();
  await userEvent.click(screen.getByRole("option", { name: "Retail User" }));
  await userEvent.click(await screen.findByRole("combobox", { name: "Internet Banking" }));
  await screen.findByRole("option", { name: "Retail Careful" });
  // The same order as above: first an option that must be there, then the one that mustn't.
  expect(screen.queryByRole("option", { name: "Retail Premium" })).toBeNull();
  expect(screen.queryByRole("combobox", { name: "Global" })).toBeNull();
});

// Retail Premium isn't on offer for a branch, as the previous test shows, but this customer
// already has it.
test("a customer can keep a limit package that the branch can't assign", async () => {
  // Written straight into the stored record, since the branch couldn't assign it through the form.
  const limitPackage = { accessPointGroupType: "SINGLE", accessPointValue: "APINTERNET", key: { id: "RETAIL_PREMIUM" } };
  Object.assign(keptOf(user("retail")!), {
    limitPackages: [{ targetUnit: "QUMA_BU", entityLimitPackageMappingDTO: [{ limitPackage }] }],
  });
  await open("user-read", { as: "adminbranch", params: { username: "retail" } });
  await press("Edit");
  expect(await screen.findByRole("combobox", { name: "Internet Banking" })).toHaveValue("Retail Premium");
  await choose("Internet Banking", "Retail Careful");
  // Choosing it again proves that the option stays in the list after another one was selected.
  await choose("Internet Banking", "Retail Premium");
});

// The space after the ID has to be dropped before the search. No type is chosen either, so the one
// selected at the start has to do.
test("a customer is found by user ID alone, even if a space was pasted with it", async () => {
  await open("users", { as: "adminapprover" });
  await enter("User ID", "retail ");
  await press("Search");
  expect(await screen.findByText("Asha Verma")).toBeVisible();
});

// Uses one token throughout: it must be valid after unlocking and invalid after deactivating.
test("an unlocked user's phone can log in again, a deactivated user's can't", async () => {
  // Registered before the user is locked, so it's the existing token that has to work again.
  const phone = await newPhone("clerk");
  user("clerk")!.locked = true;
  await find("clerk");
  await press("Unlock clerk");
  expect(await screen.findByText("Too many wrong attempts")).toBeVisible();
  // The old status and the new one stand side by side in one entry, in this order.
  expect(screen.getByText("Locked").closest("dd")).toHaveTextContent("Locked Unlocked");
  await press("Confirm");
  await screen.findByText("Completed");
  expect(phoneUser(phone)).toBe(user("clerk"));
  cleanup();
  await act("clerk", "Deactivate");
  expect(await screen.findByRole("heading", { name: "Activation Status" })).toBeVisible();
  await press("Submit");
  await press("Confirm");
  await screen.findByText("Completed");
  expect(user("clerk")).toMatchObject({ revoked: true });
  expect(phoneUser(phone)).toBeUndefined();
  // The user's ID is part of the address, so the body is empty.
  expect(bank.sent("POST users/clerk/revoke")).toEqual([{}]);
});

// Here adminmaker asks for the change, so it waits for approval instead of being completed.
test("a locked user can be unlocked from the page with the user's details, too", async () => {
  user("clerk")!.locked = true;
  await open("user-read", { as: "adminmaker", params: { username: "clerk" } });
  await press("Unlock");
  expect((await screen.findByText("Locked")).closest("dd")).toHaveTextContent("Locked Unlocked");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  expect(await beside("Lock Status"), "the requested change is still shown").toBe("Locked Unlocked");
});

// Locks first and then opens the unlocking of the same user, so the second half depends on what
// the first has stored.
test("a user can be locked without a reason, and the review for unlocking shows none", async () => {
  await act("clerk", "Lock");
  await press("Submit");
  expect(await screen.findByRole("heading", { name: "Review Lock Status" })).toBeVisible();
  await press("Confirm");
  await screen.findByText("Completed");
  // A reason that was left out is sent as an empty text, not omitted.
  expect(bank.sent("POST users/clerk/lock")).toEqual([{ lockReason: "" }]);
  cleanup();
  await find("clerk");
  await press("Unlock clerk");
  await screen.findByText("Locked");
  // The wait for the status before this makes sure that the page has its content when the reason
  // is found missing.
  expect(screen.queryByText("Reason")).toBeNull();
});

// Runs once with a reason and once without. The status has to change to Locked in both cases, so
// an empty reason mustn't be taken for a user who isn't locked.
test.each(["Lost the phone", ""])("an approver sees that a user is to be locked, and the reason if there is one: '%s'", async (reason) => {
  await act("clerk", "Lock", "adminmaker");
  if (reason) await enter("Reason", reason);
  await press("Submit");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  await openNewestRequest("adminapprover");
  expect((await screen.findByText("Unlocked")).closest("dd")).toHaveTextContent("Unlocked Locked");
  if (reason) expect(screen.getByText(reason)).toBeVisible();
});

// The page for the action has to read the user again instead of relying on the row that was found.
test.each(["Lock", "Deactivate"])("%s changes nothing else about a user, even if the list is outdated", async (action) => {
  await find("clerk");
  // Waits for the row first, so that the list still has the old number when the stored one changes
  // in the next step.
  await screen.findByRole("button", { name: /^Actions for/ });
  Object.assign(keptOf(user("clerk")!), { mobileNumber: "9800000777" });
  await menu(/^Actions for/, action);
  expect(await screen.findByText("9800000777")).toBeVisible();
  await press("Submit");
  // An ins element would mark the number as a change made by this request, although it was merely
  // newer than the list.
  expect((await screen.findByText("9800000777")).closest("ins")).toBeNull();
});

// Calls the function directly, without a page. The home unit is QUMA_BU, so 000900 is right
// whether its entry comes first or last.
test("a user's company is that of the home unit, regardless of the order of units", () => {
  const places = Object.entries({ QUMA_BU: "000900", QUMA_SG: "000922" }).map(([determinantValue, value]) => ({
    determinantValue,
    partyId: { value },
    userId: "viewer",
  }));
  for (const userPartyRelationshipDTOs of [places, places.toReversed()])
    expect(withHomeParty({ homeEntity: "QUMA_BU", userPartyRelationshipDTOs })).toMatchObject({ partyId: { value: "000900" } });
});

// Only the landline is edited. The values that the form wouldn't accept for a new user, or would
// require, mustn't prevent saving.
test("a user from another system can be changed in spite of an unusual name, and without an e-mail address and a date of birth", async () => {
  // Changes only what the bank tells about this user. The stored record remains as it is.
  tell("GET users/adminbranch", ({ userDTO }: { userDTO: object }) => ({
    userDTO: { ...userDTO, firstName: "Anne-Marie", emailId: undefined, dateOfBirth: undefined },
  }));
  await open("user-read", { as: "adminmaker", params: { username: "adminbranch" } });
  await press("Edit");
  await enter("Contact Number (Landline)", "022 2345678");
  await press("Save");
  await press("Confirm");
  await waitFor(() => expect(bank.sent("PUT users/adminbranch")).toHaveLength(1));
  // The missing values go out as empty texts, and the name is sent unchanged with its hyphen.
  expect(bank.sent("PUT users/adminbranch")[0]).toMatchObject({
    firstName: "Anne-Marie",
    emailId: "",
    dateOfBirth: "",
    phoneNumber: "022 2345678",
  });
  expect(await screen.findByText(/sent for approval|Pending|successfully/i)).toBeVisible();
});

// Fills the stored user with details of several units, changes three things in the form, and then
// checks that the request still contains all the rest.
test("a company's administrator can change a user and remove a phone without losing what the form doesn't show", async () => {
  const phone = await newPhone("viewer");
  expect(phoneUser(phone)).toBe(user("viewer"));
  const at = (determinantValue: string, value: string) => ({
    determinantValue,
    partyId: { value },
    userId: "viewer",
    relationshipType: "O",
  });
  // The home unit comes second on purpose, so taking the first entry would give the wrong company.
  const places = [at("QUMA_SG", "000922"), at("QUMA_BU", "000900")];
  const names = { entityName: "Brimora Bank Singapore", partyName: "Northern Retail Ltd" };
  const accessibleEntities = places.map((place) => ({ entityId: place.determinantValue, ...names, userPartyRelationship: place }));
  const limitPackage = { accessPointGroupType: "SINGLE", accessPointValue: "GLOBAL", key: { id: "CORPORATE_HIGH" } };
  // Neither package is for the home unit QUMA_BU, so the request is expected to have these two and
  // a third one.
  const limitPackages = ["QUMA_UK", "QUMA_SG"].map((targetUnit) => ({ targetUnit, entityLimitPackageMappingDTO: [{ limitPackage }] }));
  const mobileNumber = "12345"; // invalid, but stored at the bank
  Object.assign(keptOf(user("viewer")!), { userPartyRelationshipDTOs: places, accessibleEntities, limitPackages, mobileNumber });
  await open("user-read", { as: "corpadmin", params: { username: "viewer" } });
  await press("Edit");
  // The form has to be filled before anything is typed.
  await waitFor(() => expect(screen.getByRole("textbox", { name: "Last Name" })).toHaveValue("Das"));
  await enter("Last Name", "Dasgupta");
  await choose("Country", "Singapore");
  await tick("Android Devices");
  await press("Save");
  // The old name and the new one stand in the same entry, so the text contains both.
  expect((await screen.findByText("Vikram Dasgupta")).closest("dd")).toHaveTextContent("Vikram Das Vikram Dasgupta");
  expect((await screen.findByText("Singapore")).closest("ins")).toBeVisible();
  // Each del element is an old value that was replaced. A third one would mean that the form has
  // altered something unasked.
  expect(document.querySelectorAll("del"), "only name and address have changed").toHaveLength(2);
  await press("Confirm");
  await screen.findByText("Completed");
  expect(user("viewer")).toMatchObject({ lastName: "Dasgupta", duty: "viewer" });
  // Ticking Android Devices has withdrawn the phone, so its token no longer leads to a user.
  expect(phoneUser(phone)).toBeUndefined();
  const kept = expect.arrayContaining([expect.objectContaining({ entityId: "QUMA_SG", ...names })]);
  // The empty object matches whatever the third package contains, but the number of packages has
  // to be exactly three.
  expect(bank.sent("PUT users/viewer")).toMatchObject([
    {
      version: 1,
      partyId: { value: "000900" },
      address: { country: "SG" },
      applicationRoles: ["Viewer"],
      accessibleEntities: kept,
      limitPackages: [...limitPackages, {}],
    },
  ]);
});

// Everything is entered while the company is missing. The form has to keep it through the failed
// attempt.
test("a company's administrator can create a user even if the company's details were loaded only at the second attempt", async () => {
  // Makes the lookup of the administrator's company fail, which the form needs for the new user.
  bank.fail("GET parties/000900", 503);
  await open("users", { as: "corpadminmaker" });
  await press("Create");
  await enter("User ID", "leela.c");
  await press("Check Availability");
  await enter("Title", "Ms");
  await enter("First Name", "Leela");
  await enter("Date of Birth", "3 Feb 1988");
  await enter("Email ID", "leela@example.com");
  await enter("Contact Number (Mobile)", "9800000911");
  await tick("Maker");
  await tick("Internet Banking");
  await press("Save");
  await press("Try again");
  // The repeated attempt only loads the company, so saving has to be requested again.
  await press("Save");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  // The company's name can only come from the second loading, as it isn't entered anywhere.
  expect(bank.sent("POST users")).toMatchObject([{ username: "leela.c", partyName: "Sample Textiles Ltd" }]);
});

// The office isn't among the edited fields, so it has to be taken over from the stored user.
test("an administrator of the bank keeps the office when other details are changed", async () => {
  await open("user-read", { as: "adminmaker", params: { username: "adminbranch" } });
  await press("Edit");
  await enter("Destination", "Branch Head");
  await enter("Employee Number", "E12");
  await press("Save");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  // The entry for the home unit has no relationship to a customer, yet it carries the office as
  // its party's name.
  const home = { entityId: "QUMA_BU", entityName: null, partyName: "Head Office", userPartyRelationship: null };
  // The number and order of the entries count here, including the first one, whose ID is null.
  const accessibleEntities = [{ entityId: null }, { entityId: "QUMA_SG" }, home];
  expect(bank.sent("PUT users/adminbranch")).toMatchObject([{ partyName: "Head Office", accessibleEntities }]);
});
