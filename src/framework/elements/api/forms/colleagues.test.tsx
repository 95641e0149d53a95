/*
 * Plays two users against each other: one has a form, a review or a request that was sent back,
 * while a colleague changes the same record. The colleague's part is done by changing the
 * sandbox's data directly, so the open page isn't told about it. The order matters in these tests:
 * the page must have read the old record before the data changes, and only then does the user
 * save, confirm or delete. What reaches the approvers is read from the page's status text or from
 * the sandbox's `transactions`.
 */
import { billers } from "@sandbox/bills/data/billers";
import { grants } from "@sandbox/data/account-access";
import { policyOf, rolePolicies } from "@sandbox/data/role-policies";
import { applicationRoles, enterpriseRoles } from "@sandbox/data/roles";
import { questions } from "@sandbox/data/users";
import { limitPackages } from "@sandbox/limits/data/limit-packages";
import { payees } from "@sandbox/payments/data/payees";
import { transactions } from "@sandbox/server/approval";
import { cleanup, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { messages } from "@/base-models/messages";
import { state } from "@/base-models/service/state";
import { bank, send } from "@/test/bank";
import { agree, back, choose, enter, open, press, sentBack, tick } from "@/test/open";

/**
 * Waits for nothing after pressing Edit, so a test that changes the data next must first wait for
 * the form itself.
 */
const edit = async (name: string, params: object, as = "adminmaker") => {
  await open(name, { as, params });
  await press("Edit");
};
/**
 * Returns a function instead of typing at once, because the table below is built before a page is
 * open, and because each case makes its change twice.
 */
const change = (label: string, text: string) => () => enter(label, text);

/**
 * A text that the tests look for to tell the colleague's version from the user's. It has no
 * special characters, so it can also be turned into a regular expression as it is.
 */
const theirs = "As a colleague has it";

/**
 * Records that another user changes while the form is open. The bank returns versions only for records that are read and written at the
 * same address.
 */
test.each([
  {
    what: "a biller, which the review reads again",
    begin: () => edit("biller-create", { billerId: "301" }),
    // Changes the record in place, so that the sandbox's list holds the new name for whoever reads
    // it next.
    colleague: () => Object.assign(billers.find(({ id }) => id === "301")!, { name: theirs }),
    change: change("City", "Goa"),
    save: "Save",
  },
  {
    what: "a role, whose form lists all roles",
    begin: () => edit("enterprise-role-create", { id: "administrator" }),
    colleague: () => Object.assign(enterpriseRoles[0]!, { enterpriseRoleName: theirs }),
    change: change("Role Description", "Those who work here"),
    save: "Save",
  },
  {
    what: "questions, which are read and written at different addresses",
    begin: () => edit("view-security-question-maintenance", {}),
    colleague: () => Object.assign(questions[0]!, { question: theirs }),
    // Edits the question behind the second button, while the colleague changes the first in the
    // list. The save must be refused even though the user's entry is for another question.
    async change() {
      await userEvent.click(screen.getAllByRole("button", { name: "Edit" })[1]!);
      await enter("Security Question", "What was your first car?");
      await press("Done");
    },
    save: "Save",
  },
  {
    what: "a limit package, whose review is a page of its own",
    begin: () => edit("review-limit-package", { action: "VIEW", id: "RETAIL_CAREFUL" }),
    colleague: () => Object.assign(limitPackages.find(({ key }) => key.id === "RETAIL_CAREFUL")!, { description: theirs }),
    change: change("Limit Package Description", "Retail Customers"),
    save: "Update",
    isOwnPage: true,
  },
  {
    what: "a role's transactions, which have a version of their own",
    begin: () => edit("application-role-read", { appRoleId: "Maker" }),
    // Changes two things: the description gives the test a text to find, and the policy gets the
    // next version, so that 3 would become 4. The policy's other members are copied as they were.
    colleague() {
      const role = applicationRoles.find(({ applicationRoleId }) => applicationRoleId === "Maker")!;
      const policy = policyOf(role);
      role.applicationRoleDescription = theirs;
      rolePolicies.set("Maker", { ...policy, version: policy.version + 1 });
    },
    change: () => tick("Payments"),
    save: "Save",
    isOwnPage: true,
  },
  {
    what: "a payee, whose form leads to a review of its own kind",
    begin: () => edit("payee-view-edit", { payeeData: { id: "7111", groupId: "711", payeeType: "DOMESTIC" } }, "maker"),
    colleague: () => Object.assign(payees.find(({ id }) => id === "7111")!, { nickName: theirs }),
    change: change("Beneficiary Short Name", "Dyes"),
    save: "Save",
    isOwnPage: true,
  },
])(
  "another user's change isn't overwritten, and the form restarts with it: $what",
  async ({ begin, colleague, change, save, isOwnPage }) => {
    await begin();
    // Counts the requests beforehand, so that the later comparison holds whatever the list
    // contained already.
    const waiting = transactions.length;
    // The form has to be there before the colleague acts. Otherwise it could load the new record,
    // and there would be no conflict to detect.
    await screen.findByRole("button", { name: save });
    colleague();
    await change();
    await press(save);
    expect(await screen.findByText(/You're now seeing the latest version/)).toBeVisible();
    messages.clear();
    // Can check at once that the review is absent, because the message awaited above shows that
    // the save has been answered.
    expect(screen.queryByRole("button", { name: "Confirm" })).toBeNull();
    expect(transactions).toHaveLength(waiting);
    // The colleague's text is in an input on some pages and plain text on others. `getByText`
    // throws while neither is there, which makes `waitFor` try again.
    await waitFor(() => expect(screen.queryByDisplayValue(theirs) ?? screen.getByText(RegExp(theirs))).toBeVisible());
    // These cases restart on the page that shows the record, not in the form, so editing has to be
    // started again.
    if (isOwnPage) await press("Edit");
    // The restart has dropped the user's own entry, so it's made a second time, now on top of the
    // colleague's version.
    await change();
    await press(save);
    // Reviews differ in the name of their button. The anchors keep out longer names that merely
    // contain one of these words.
    await press(/^(Confirm|Proceed)$/);
    expect(await screen.findByText("Under Progress")).toBeVisible();
  },
);

test("if another user changes the record during the review, Back leads to a form with the current record", async () => {
  await edit("biller-create", { billerId: "301" });
  await enter("City", "Goa");
  await press("Save");
  await screen.findByRole("button", { name: "Confirm" });
  // Comes after the review has opened, so the check on saving has passed already and only Confirm
  // can meet the conflict.
  Object.assign(billers.find(({ id }) => id === "301")!, { name: theirs });
  await press("Confirm");
  expect(await screen.findByText(/This has changed since you opened it/)).toBeVisible();
  // Back must not bring up the form as it was filled in, as saving that would lead to the same
  // conflict again.
  await back();
  expect(await screen.findByDisplayValue(theirs)).toBeVisible();
});

test("a record that another user has changed can be deleted only after its current version was shown", async () => {
  await open("biller-create", { as: "adminmaker", params: { billerId: "309" } });
  await screen.findByRole("button", { name: "Delete Biller" });
  Object.assign(billers.find(({ id }) => id === "309")!, { name: theirs });
  await press("Delete Biller");
  await agree("Delete Biller");
  expect(await screen.findByText(/Someone else has changed this/)).toBeVisible();
  // The refusal has to be followed by the colleague's version on the page. Only then may the same
  // two steps succeed, as the user now knows what is being deleted.
  expect(await screen.findByText(theirs)).toBeVisible();
  await press("Delete Biller");
  await agree("Delete Biller");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();
});

test("a request that was sent back doesn't overwrite what another user has changed since it was made", async () => {
  const biller = billers.find(({ id }) => id === "301")!;
  await edit("biller-create", { billerId: "301" });
  await enter("City", "Goa");
  await press("Save");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  // Happens between the request and its return. The form therefore first shows "Goa" from the
  // request, is refused on Save, and then shows "Nashik" from the record.
  biller.address.city = "Nashik";
  await sentBack("adminmaker", "adminapprover");
  expect(await screen.findByDisplayValue("Goa")).toBeVisible();
  await press("Save");
  expect(await screen.findByText(/This has changed/)).toBeVisible();
  expect(await screen.findByDisplayValue("Nashik")).toBeVisible();
  await enter("City", "Goa");
  await press("Save");
  await press("Confirm");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();
  // The second argument is what the test runner prints if this fails. Once the new request is
  // made, no link to an earlier one may remain for later requests.
  expect(state.dealings.replaces, "the request that the next one would replace").toBeUndefined();

  // Removes the first page, so that the second half finds only its own elements on the screen.
  cleanup();
  await open("user-access-exclusion", { as: "corpadminmaker", params: { partyId: "000900", userId: "clerk", isEdited: true } });
  await tick(/9002/);
  await press("Next");
  await press("Save");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  // Withdraws the clerk's first account while the request waits, which makes the access that the
  // maker started from outdated.
  for (const { user, entries } of grants) if (user?.userName === "clerk") entries[0]!.accessStatus = false;
  await sentBack("corpadminmaker", "corpadmin");
  await press("Next");
  await press("Save");
  expect(await screen.findByText(/This has changed/)).toBeVisible();
  await back();
  expect(await screen.findByRole("radio", { name: "Manual" })).toBeChecked();
});

test("going back to a refused form doesn't overwrite the other user's change, and a change of the current record replaces the request that was sent back", async () => {
  await edit("application-role-read", { appRoleId: "Maker" });
  await tick("Payments");
  await press("Save");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  const role = applicationRoles.find(({ applicationRoleId }) => applicationRoleId === "Maker")!;
  // The stored policy loses its first module but keeps its version number, unlike in the table
  // above, where the number rises.
  rolePolicies.set("Maker", { ...policyOf(role), modules: policyOf(role).modules.slice(1) });
  await sentBack("adminmaker", "adminapprover");
  await press("Save");
  await screen.findByText(/You're now seeing the latest version/);
  // Returns to the form that was just refused. Its entries are still based on the old policy, so a
  // second Save must be refused too and not lead to a review.
  history.back();
  await press("Save");
  expect(await screen.findByText(/You're now seeing the latest version/)).toBeVisible();
  expect(screen.queryByRole("button", { name: "Confirm" })).toBeNull();

  const changeAnew = async () => {
    await press("Edit");
    await tick("Payments");
    await press("Save");
    await press("Confirm");
  };
  // Makes the next attempt fail with 412, the HTTP status for a precondition that isn't met. The
  // link to the request that was sent back must outlast this failure, as only the second attempt
  // gets through.
  bank.fail("PUT applicationRolePolicies", 412, "It was changed just now.");
  await changeAnew();
  await screen.findByText("It was changed just now.");
  await changeAnew();
  await screen.findByText("Pending for Approval");
  expect(transactions[0]).toMatchObject({ replaces: transactions[1]!.transactionId }); // the request that was sent back has been replaced
});

test("a request that was sent back is also replaced if its form restarts from a page that shows the record", async () => {
  const changeDescription = async () => {
    await press("Edit");
    await enter("Limit Package Description", "Retail Customers");
    await press("Update");
    await press("Confirm");
    await screen.findByText("Pending for Approval");
  };
  await open("review-limit-package", { as: "adminmaker", params: { action: "VIEW", id: "RETAIL_CAREFUL" } });
  await changeDescription();
  Object.assign(limitPackages.find(({ key }) => key.id === "RETAIL_CAREFUL")!, { description: theirs });
  await sentBack("adminmaker", "adminapprover");
  await press("Update");
  await screen.findByText(/You're now seeing the latest version/);
  await changeDescription();
  // The newest request comes first in the list, so the entry at 0 has to name the one at 1, which
  // was sent back.
  expect(transactions[0]).toMatchObject({ replaces: transactions[1]!.transactionId });
});

test("the maker of a request that was sent back can choose another record", async () => {
  // Gives the account ending in 9002 a stored language before the maker starts, one that differs
  // from the language chosen below.
  await send("founder", "PUT cz/v1/smsLanguage/100300009002", { language: "ta" });
  await open("vernacular-sms", { as: "maker" });
  const ask = async (account: RegExp) => {
    await choose("Select Account", account);
    await choose("Select New Language", "हिन्दी");
    await press("Review");
    await press("Confirm");
    expect(await screen.findByText("Pending for Approval")).toBeVisible();
  };
  await ask(/9001/);
  await sentBack("maker", "director");
  // The request that was sent back was for 9001. What the form knows about that account must not
  // stop a request for 9002.
  await ask(/9002/);
});

test("a record that was deleted isn't created again by a user who opens it from an outdated list", async () => {
  await open("Credit-Card-registration", { as: "careful", params: { registered: { registrationId: "CCR0000X" } } });
  expect(await screen.findByText("We couldn't load this.")).toBeVisible();
  // With a button to submit, the user could send the empty form and so create the deleted
  // registration anew.
  expect(screen.queryByRole("button", { name: "Submit" })).toBeNull();
});
