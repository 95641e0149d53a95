/*
 * Checks the screen on which staff search for users with pending passwords and send these by
 * letter, e-mail or both. Each test drives the screen as a member of staff and then looks at what
 * was really sent, either in the sandbox's list of codes or in the requests recorded by `bank`.
 * The cases cover the choice of delivery methods, partly sent passwords, missing addresses and
 * selections left from earlier searches.
 */
import { keptOf } from "@sandbox/data/user-records";
import { users } from "@sandbox/data/users";
import { generatePasswords, letters } from "@sandbox/security/data/password-letters";
import { codes } from "@sandbox/server/factor";
import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { beside, choose, enter, open, press, rowOf, tick } from "@/test/open";

test("a user who receives a password by letter and by e-mail gets the same one both ways", async () => {
  await open("print-user-search", { as: "adminmaker" });
  await choose("User Type", "Corporate User");
  await press("Search");
  // Falls back to anything with an @ if no address is kept for the user of the latest letter.
  expect(await screen.findByText(keptOf(letters.at(-1)!.user).emailId ?? /@/)).toBeVisible();
  await tick("Select all");
  await press("Print");
  await screen.findByText("Completed");
  // Narrows the codes to this user's login passwords, since the sandbox records codes for other
  // purposes in the same list.
  const sent = codes.filter(({ to, purpose }) => to === "viewer" && purpose.startsWith("Login password"));
  // Takes the word after " by " from each purpose. Sorting makes the comparison independent of the
  // order in which the two were sent.
  expect(sent.map(({ purpose }) => purpose.split(" by ")[1]!.split(" ")[0]).sort()).toEqual(["e-mail", "letter"]);
  // A set drops duplicates, so this holds only if both messages had the same password and it's the
  // one the user now has.
  expect(new Set(sent.map(({ code }) => code))).toEqual(new Set([users.find(({ userName }) => userName === "viewer")!.password]));
});

test("users can be searched by their pending passwords, and an unknown customer ID is removed from the field", async () => {
  await open("print-user-search", { as: "adminmaker" });
  await choose("User Type", "Retail User");
  // The user has both passwords pending, and this criterion is for users with the login password
  // alone, so nothing is found.
  await choose("Please select Criteria", "^Login Password only");
  await press("Search");
  await screen.findByText("No data to display.");
  await choose("Please select Criteria", "^Login and Transaction Password both");
  await press("Search");
  await screen.findByText("Nila Kapoor");
  await enter("Customer ID", "999999");
  await press("Search");
  await screen.findByText("Please provide the correct details");
  // The wrong ID must not stay in the field, where it would also restrict the next search.
  expect(screen.getByRole("textbox", { name: "Customer ID" })).toHaveValue("");
});

test("a password isn't e-mailed to a user without an address, but can be sent by letter", async () => {
  // Changes the sandbox's record before the screen is opened, so that the search already returns
  // the user without an address.
  Object.assign(keptOf(letters[0]!.user), { emailId: "" });
  await open("print-user-search", { as: "adminmaker" });
  await choose("User Type", "Retail User");
  await press("Search");
  await screen.findByText("Nila Kapoor");
  // A delivery method can't be chosen before the user is selected.
  expect(screen.getByRole("checkbox", { name: "Email: newcomer, Login Password, Transaction Password" })).toBeDisabled();
  await tick("Select Nila Kapoor");
  await tick("Transaction Password"); // deselects it for now, as it was selected together with the user
  // The login password is still selected, but without a delivery method, so nothing may be sent
  // yet.
  await press("Print");
  await screen.findByText("Please choose how the passwords are to be sent.");
  // The name of the checkbox still contains both passwords, as it describes the row and not the
  // current selection.
  await tick("Email: newcomer, Login Password, Transaction Password");
  await press("Print");
  await screen.findByText("Customer does not have a registered Email Id.");
  // Ticking it a second time deselects e-mail, which leaves the letter as the only method.
  await tick("Email: newcomer, Login Password, Transaction Password");
  await tick("Print: newcomer, Login Password, Transaction Password");
  await press("Print");
  await screen.findByText("Completed");
  // Exactly one request has been made, although Print was pressed three times. It contains only
  // LOGIN, because the transaction password was deselected.
  expect(bank.sent("POST userPrintInformation/print")).toEqual([{ userID: ["newcomerNewprint"], userPrintDocs: ["LOGIN"] }]);
  expect(await beside("Print")).toBe("newcomer");
  // A delivery method that wasn't used for anyone has no line on the confirmation.
  expect(screen.queryByText("Email")).toBeNull();

  // One of the user's passwords was sent and the other is still pending, so each has its own row.
  await open("print-user-search", { as: "adminmaker" });
  await choose("User Type", "Retail User");
  await press("Search");
  expect(await rowOf(/newcomer Login Password .*Sent/)).toBeVisible();
  // Selecting the row of the pending password must not select the one that has already been sent,
  // even though both belong to the same user.
  await tick("Select Nila Kapoor Transaction Password");
  expect(screen.getByRole("checkbox", { name: "Transaction Password" })).toBeChecked();
  expect(screen.getByRole("checkbox", { name: "Login Password" })).not.toBeChecked();
});

test("nothing is sent until a delivery method is chosen for every selected user", async () => {
  // Gives a second retail user a pending password, as the test needs one user with a delivery
  // method and one without.
  generatePasswords(users.find(({ userName }) => userName === "retail")!, "Reset", ["LOGIN"]);
  await open("print-user-search", { as: "adminmaker" });
  await choose("User Type", "Retail User");
  await press("Search");
  await tick("Select all");
  // Only this user gets methods, in fact both of them. The other one, selected through "Select
  // all", has none, and that alone must hold back the whole request.
  await tick("Email: retail, Login Password");
  await tick("Print: retail, Login Password");
  await press("Print");
  await screen.findByText("Please choose how the passwords are to be sent.");
  expect(bank.sent("POST userPrintInformation/print")).toEqual([]);
});

test("a user who was selected in an earlier search is neither sent a password nor listed on the confirmation", async () => {
  await open("print-user-search", { as: "adminmaker" });
  await choose("User Type", "Retail User");
  await press("Search");
  // These retail users are no longer listed after the next search, but their selection could
  // survive it unnoticed.
  await tick("Select all");
  await choose("User Type", "Corporate User");
  await press("Search");
  await tick("Select Vikram Das");
  await tick("Print: viewer, Login Password");
  await press("Print");
  await screen.findByText("Completed");
  // Were the earlier selection still in effect, retail users would be named here, too.
  expect(await beside("Print")).toBe("viewer");
  expect(screen.queryByText("Email")).toBeNull();
});
