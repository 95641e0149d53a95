/*
 * Plays the upkeep of password policies, second factors, security questions, error messages and
 * profile settings through the screens, against a sandbox bank. The usual path is to open a screen
 * as staff, edit, save, confirm and wait for completion. The tests then check the sandbox's data,
 * the requests it has received, or what a customer gets. `loginPolicies` and `questions` are the
 * sandbox's own arrays and are changed in place, so the expectations assume their starting
 * contents.
 */
import { loginPolicies } from "@sandbox/data/login-policies";
import { questions } from "@sandbox/data/users";
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, onTestFinished, test } from "vitest";
import { type Enumeration, enumeratedOf } from "@/base-models/calls/enumeration";
import { baseService } from "@/base-models/service-base";
import { bank, send, signIn, tell } from "@/test/bank";
import { choose, enter, flip, open, press, rowOf, tick } from "@/test/open";

/**
 * This user's own confirmation completes a change, whereas the one of `adminmaker` below leaves it
 * pending.
 */
const as = { as: "adminapprover" };
/**
 * Waits until the change has gone through, so that the checks after it don't read the data too
 * early.
 */
const done = () => screen.findByText("Completed");

/** Sends a request as a customer, and returns the status and the message of the response. */
async function answered(call: string, sent: object) {
  // A response may have no message, and `words` is then undefined.
  const { status, body } = await send("retail", call, sent);
  return { status, words: body.message?.detail };
}

test("a changed password policy applies immediately to the users it is for", async () => {
  // Starts with an empty description and an empty list, to show below that saving turns the empty
  // text into null but leaves the empty list a list.
  Object.assign(loginPolicies[0]!, { pwdPolicyDesc: "", personalDetExclude: [] });
  await open("policy-search", as);
  await press("Search");
  await press("CUSTOMERS");
  await press("Edit");
  await enter("Password Length, min", "12");
  // The blank lines and the spaces around the word are deliberate: LinesField trims and drops
  // them, so just "Harbour1" joins the two words that are already there.
  await userEvent.type(await screen.findByRole("textbox", { name: "Restricted Passwords" }), "{Enter}{Enter} Harbour1 {Enter}");
  await press("Save");
  await press("Confirm");
  await done();
  // Only the first policy changes; the other one keeps its minimum of 8.
  expect(loginPolicies.map(({ pwdMinLength }) => pwdMinLength)).toEqual([12, 8]);
  expect(loginPolicies[0]!.excludedDictWords).toEqual(["Password@1", "Welcome@1", "Harbour1"]);
  expect(bank.sent("PUT passwordPolicy/1")).toMatchObject([{ pwdPolicyDesc: null, personalDetExclude: [] }]);
  const change = { oldPassword: "Sandbox@1", changedPassword: "Harb0ur#view" };
  // This password has 9 characters and falls short of the new minimum of 12, which "Harb0ur#view"
  // meets exactly. The refused attempt comes first, because after a successful one `oldPassword`
  // would no longer be right.
  expect((await answered("PUT me/credentials", { ...change, changedPassword: "Harb0ur#v" })).status).toBe(400);
  expect((await answered("PUT me/credentials", change)).status).toBe(200);
});

test("the review shows a character class that becomes mandatory as the only change", async () => {
  // Without a required number, the switch "Numbers: Mandatory" starts off, as CharacterClass
  // derives its state from this count.
  loginPolicies[0]!.nbrNumeric = null;
  await open("policy-search", as);
  await press("Search");
  await press("CUSTOMERS");
  await press("Edit");
  await flip("Numbers: Mandatory");
  await enter("Numbers: Minimum", "3");
  await press("Save");
  // The queries below look at the page once and don't wait, so the review has to be there first.
  await screen.findByRole("button", { name: "Confirm" });
  // The count goes from nothing to 3, which is an insertion without a deletion. `numericAllowed`
  // was on before and stays on, so its row shows no change.
  expect(document.querySelectorAll("ins")).toHaveLength(1);
  expect(document.querySelector("del")).toBeNull();
});

test("a policy that no password could meet is refused in the form", async () => {
  await open("password-policy-create", as);
  await enter("Policy Name", "NOBODY");
  // One below the lowest permitted minimum of 4; the message about it is checked at the end.
  await enter("Password Length, min", "3");
  // A new policy allows these three classes but no special characters, so flipping them forbids
  // every class.
  for (const kind of ["Upper Case", "Lower Case", "Numbers"]) await flip(`${kind}: Allowed`);
  await flip("Upper Case: Allowed");
  // Demands upper case without entering how many, which has to be refused.
  await flip("Upper Case: Mandatory");
  await press("Save");
  expect((await screen.findAllByText("Upper Case character count should be greater than 0")).length).toBeGreaterThan(0);
  // Forbidding the class also withdraws the demand for a number, so what remains is that no class
  // is allowed.
  await flip("Upper Case: Allowed");
  await press("Save");
  expect((await screen.findAllByText("Please allow at least one of the character type.")).length).toBeGreaterThan(0);
  expect(screen.getByText("Enter a value greater than or equal to 4")).toBeVisible();
});

test("a customer's transaction asks for the second factor that staff have set up for their segment", async () => {
  const stop = { chequeInstructionType: "STOP", startChequeNumber: "412110", reason: "Lost" };
  // A function, so that the order goes out only when called, after the new mapping has been
  // confirmed.
  const order = () => answered("PATCH accounts/demandDeposit/100100004121/issuedCheques", stop);
  await open("segment-authentication-mapping", as);
  await choose("Enterprise Role", "Retail User");
  await choose("User Segment", "Mass");
  await press("Submit");
  await press("Set Up Now");
  await choose("Transaction Type", "^Non Financial");
  // One field for all transactions, and one for each of the first ten.
  expect(await screen.findAllByRole("combobox", { name: /: Level 1$/ })).toHaveLength(11);
  await userEvent.type(screen.getByRole("searchbox"), "e");
  // Sets the second level while the first is still empty, a combination that can't be applied.
  await choose("Non Financial: Level 2", "One Time Password");
  await press("Apply to all");
  expect(await screen.findByText("First level authentication cannot be none if Second level is not none.")).toBeVisible();
  // The first box is the one for all transactions, so the second belongs to a single transaction.
  const [, transaction] = await screen.findAllByRole("combobox", { name: /: Level 1$/ });
  await userEvent.click(transaction!);
  // Leaves the number of questions empty, which is the error that keeps the user on this page.
  await userEvent.click(await screen.findByRole("option", { name: "Security Question" }));
  await press("Next page"); // isn't possible yet: the form wouldn't check the missing number on a hidden page
  expect(await screen.findByText("Invalid number of Security Questions")).toBeVisible();
  // Completes the choice for all, which until now had only a second level.
  await choose("Non Financial: Level 1", "One Time Password");
  await press("Save"); // the choice for all hasn't been applied yet
  expect(await screen.findByText("Please apply this choice to all first, or clear it.")).toBeVisible();
  await press("Apply to all");
  await userEvent.clear(screen.getByRole("searchbox"));
  // Lists all transactions that now have a second factor.
  expect((await screen.findAllByRole("combobox", { name: /: Level 1$/ })).length).toBeGreaterThan(10);
  await press("Save");
  await press("Confirm");
  await done();
  // Here 417 is the bank's demand for a second factor, so the mapping already affects the
  // customer's own call.
  expect((await order()).status).toBe(417);
  // Transactions for which nothing was chosen aren't sent, so that they keep their second factor.
  const [{ maintenances }] = bank.sent("POST authenticationMaintenances") as [{ maintenances: { taskCode: string }[] }];
  // With one code in the list, the negated `arrayContaining` means that this code isn't among
  // those sent.
  expect(maintenances.map(({ taskCode }) => taskCode)).toEqual(expect.not.arrayContaining(["PC_F_INTRNL"]));
  // Takes the first screen off the page, so that the queries below can't find its elements.
  cleanup();
  // Makes the bank answer without the `authenticationMaintenanceDTO` wrapper, to check that the
  // screen can read that form too.
  tell("GET authenticationMaintenances", ({ authenticationMaintenanceDTO }) => authenticationMaintenanceDTO as object);
  await open("view-authentication-maintenance", { ...as, params: { selectedSegmentId: "retailuser", selectedEntityValue: "MASS" } });
  expect(await screen.findByRole("button", { name: "Edit" })).toBeVisible();
});

test("a second factor that the app has no name for is shown by its code, and is kept when others change", async () => {
  const levels = [{ authenticationType: "FACE_ID" }];
  const authenticationMaintenanceDTO = {
    targetType: "SEGMENT",
    targetValue: "MASS",
    maintenances: [{ taskCode: "CH_N_CIN", levels }, { taskCode: "CH_N_CBR" }], // the second transaction asks for no second factor
    version: 1,
  };
  // Replaces the bank's answer altogether, so the screen sees only the two transactions above.
  tell("GET authenticationMaintenances", () => ({ authenticationMaintenanceDTO }));
  await open("view-authentication-maintenance", { ...as, params: { selectedSegmentId: "retailuser", selectedEntityValue: "MASS" } });
  expect(await screen.findByText("FACE_ID")).toBeVisible();
  await press("Edit");
  await choose("Transaction Type", "^Non Financial");
  // The unknown code stays selected in the form and is marked, so saving doesn't lose it.
  expect(await screen.findByRole("combobox", { name: "Stop/Unblock Cheque: Level 1" })).toHaveValue("FACE_ID (no longer offered)");
  await choose("Stop/Unblock Cheque: Level 2", "One Time Password");
  await press("Save");
  expect(await screen.findByRole("button", { name: "Confirm" })).toBeVisible();
  // Level 1 is still FACE_ID though only level 2 was chosen, and the end anchor lets nothing
  // follow the new factor.
  expect(await rowOf("FACE_ID"), "before and after the change").toHaveTextContent(/FACE_ID\s*-\s*One Time Password$/);
});

test("without the bank's layer, second factors that need its screens aren't offered", async () => {
  document.documentElement.dataset.bankLayer = "off";
  // The attribute sits on the document itself and would outlast the test, so it is removed even if
  // the test fails. `void` discards the boolean that `delete` returns.
  onTestFinished(() => void delete document.documentElement.dataset.bankLayer);
  await open("create-authentication-maintenance", { ...as, params: { role: "retailuser", segment: "MASS", maintenance: null } });
  await userEvent.click(await screen.findByRole("combobox", { name: "Financial: Level 1" }));
  const offered = await screen.findAllByRole("option");
  // Compares the whole list, so an additional factor or another order fails too.
  expect(offered.map(({ textContent }) => textContent)).toEqual(["One Time Password", "Security Question", "Soft Token"]);
});

test("a transaction can't require more security questions than there are, and questions that it requires can't be removed", async () => {
  await open("create-authentication-maintenance", { ...as, params: { role: "retailuser", segment: "MASS", maintenance: null } });
  await choose("Financial: Level 1", "Security Question");
  // The sandbox has four questions, so 5 is one too many and 4 is the highest number that can be
  // applied.
  await enter("No of Security Questions:", "5");
  await press("Apply to all");
  expect(await screen.findByText("Invalid number of Security Questions")).toBeVisible();
  await enter("No of Security Questions:", "4");
  // This is a warning and not a refusal: the same number can still be applied, saved and
  // confirmed.
  expect(await screen.findByText(/answered only 2 of the questions/)).toBeVisible();
  await press("Apply to all");
  await press("Save");
  await press("Confirm");
  await done();
  // Leaves out the first question, so that three would remain where a transaction now requires
  // four. The request goes straight to the bank, which has to refuse it without help from the
  // form.
  const secQueMapping = questions.slice(1).map((one) => ({ ...one, languageId: "en_US" }));
  expect((await send("adminapprover", "PUT securityQuestion/1", { secQueMapping })).body.message.code).toBe("PERN_SEQ_0004");
});

test("rewording a security question creates a new one, and users keep the old or deleted ones that they have answered", async () => {
  await open("view-security-question-maintenance", as);
  await press("Edit");
  const [first] = await screen.findAllByRole("listitem");
  // Each item has buttons of its own, so the search is limited to the first item.
  await userEvent.click(within(first!).getByRole("button", { name: "Edit" }));
  await enter("Security Question", "What was your first pet called?");
  await press("Done");
  // Deletes the second question, whose id 2 is therefore missing from the request checked below.
  await userEvent.click(within(screen.getAllByRole("listitem")[1]!).getByRole("button", { name: "Delete" }));
  await press("Save");
  await press("Confirm");
  await done();
  // The request still names the reworded question by its old id 1, but the bank lists the new
  // wording under the new id 5.
  expect(questions[0]).toEqual({ questionId: "5", question: "What was your first pet called?" });
  expect(bank.sent("PUT securityQuestion/1")).toMatchObject([
    { secQueMapping: ["1", "3", "4"].map((questionId) => ({ questionId, languageId: "en_US", maintenanceId: "1" })) },
  ]);
  cleanup();
  await open("view-user-security-question");
  // Neither text is in the bank's list any more, yet the user who has answered them still sees
  // both.
  await screen.findByText("What was the name of your first pet?");
  await screen.findByText("In which city were you born?");
  await press("Edit");
  await enter("Answer 2", "Pune");
  await press("Review");
  // One message for each of the two questions: editing asks for a new choice, even where an answer
  // has been typed.
  expect(await screen.findAllByText("Please choose an option.")).toHaveLength(2);
});

test("users see that a change of the security questions awaits approval before they make another one", async () => {
  // Opens the form for editing as a user whose changes need approval; called once before and once
  // after the first change.
  const change = async () => {
    await open("view-security-question-maintenance", { as: "adminmaker" });
    await press("Edit");
  };
  await change();
  await userEvent.click((await screen.findAllByRole("button", { name: "Delete" }))[0]!);
  await press("Save");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  cleanup();
  // The notice has to appear on the second visit before anything new is entered.
  await change();
  expect(await screen.findByText(/already awaits approval: \d+, made by Manoj Kulkarni/)).toBeVisible();
});

test("a bank without security questions can set up its first ones", async () => {
  // Empties the array in place, because the sandbox reads this same array.
  questions.splice(0);
  await open("view-security-question-maintenance", as);
  await press("Set up now");
  for (const question of ["Who taught you to swim?", "Where did your parents meet?"]) {
    if (question !== "Who taught you to swim?") await press("Add More"); // the first one is already open
    await enter("Security Question", question);
    await press("Done");
  }
  await press("Save");
  await press("Confirm");
  await done();
  expect(questions.map(({ question }) => question)).toEqual(["Who taught you to swim?", "Where did your parents meet?"]);
});

test("customers see an error message in the words that staff have entered", async () => {
  await open("application-message-list", as);
  await enter("Error Code", "PERN_PWD_0004");
  await press("Search");
  await press("PERN_PWD_0004");
  await press("Edit");
  await enter("Error Message", "That isn't your present password.");
  await press("Save");
  await press("Confirm");
  // This screen reports success in other words than "Completed", so `done` can't be used here.
  await screen.findByText(/^Your request has been accepted. Reference Number is \w+\.$/);
  // The wrong old password brings up the error whose text was just edited, now in the words of
  // staff.
  const wrong = { oldPassword: "?", changedPassword: "Harb0ur#view" };
  expect(await answered("PUT me/credentials", wrong)).toEqual({ status: 400, words: "That isn't your present password." });
});

test("customers see and change only those details of their profile that staff have chosen", async () => {
  await open("profile-maintenance-search", as);
  await press("Edit");
  // Both boxes are ticked at the start, so `tick` clears them here: PAN is no longer shown, and
  // the email can no longer be changed.
  await tick("Details to be displayed on User Profile: PAN");
  await tick("Modification Allowed: Email");
  await press("Save");
  await screen.findByRole("button", { name: "Confirm" });
  expect(await rowOf("PAN"), "before and after the change").toHaveTextContent(/^PAN\s*Yes\s*No/);
  await press("Confirm");
  await done();
  // Up to here the session belongs to staff; the profile has to be read as the customer.
  signIn("retail");
  const read = (): Promise<{ userProfileConfigDTO: { personalDetails: { fieldName: string }[] } }> =>
    baseService.fetch({ url: "profileConfig" });
  // Reads again until PAN is gone, so the test doesn't depend on how soon the change shows. The
  // other two details keep their order.
  await waitFor(async () =>
    expect((await read()).userProfileConfigDTO.personalDetails.map(({ fieldName }) => fieldName)).toEqual(["DOB", "AADHAAR"]),
  );
  cleanup();
  await open("profile");
  await screen.findByText("asha.verma@example.com");
  expect(screen.getAllByRole("button", { name: /^Edit/ })).toHaveLength(3); // user ID, phone, address
});

test("a detail that the bank no longer knows can be removed from the profile", async () => {
  // Takes PAN out of the types that the bank offers, while the stored configuration still names
  // it.
  tell("GET enumerations/identificationType", (told: Enumeration) => ({
    enumRepresentations: [{ data: enumeratedOf(told).filter(({ code }) => code !== "PAN") }],
  }));
  await open("profile-maintenance-search", as);
  expect(await rowOf("PAN (no longer offered)")).toHaveTextContent(/Yes/);
  await press("Edit");
  await tick("Details to be displayed on User Profile: PAN (no longer offered)");
  await press("Save");
  await screen.findByRole("button", { name: "Confirm" });
  expect(await rowOf("PAN (no longer offered)")).toHaveTextContent(/Yes\s*No/);
});

test("a profile configuration that shows nothing can be created again", async () => {
  await open("profile-maintenance-search", as);
  await press("Edit");
  await screen.findByText("Contact Information");
  // Clearing one box can take others off the page, so a box collected beforehand is clicked only
  // while it is still there.
  for (const box of screen.getAllByRole("checkbox", { checked: true })) if (box.isConnected) await userEvent.click(box);
  await press("Save");
  await press("Confirm");
  await done();
  cleanup();
  await open("profile-maintenance-search", as);
  // With nothing shown, the screen offers to create a configuration instead of editing one.
  await press("Create");
  for (const detail of ["Email", "PAN"]) await tick(`Details to be displayed on User Profile: ${detail}`);
  await press("Save");
  await press("Confirm");
  await done();
  // Details are "N" for editable because only their display was ticked. The exact comparison below
  // also proves that no unticked detail is sent, and that PAN and EMAIL go into separate lists.
  const shown = (code: string) => [{ fieldName: code, determinantValue: code, displayValue: "Y", editable: "N" }];
  expect(bank.sent("POST profileConfig")).toEqual([{ personalDetails: shown("PAN"), contactDetails: shown("EMAIL") }]);
});
