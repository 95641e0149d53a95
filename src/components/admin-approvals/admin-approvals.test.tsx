/*
 * Takes the screens for user groups, approval workflows and approval rules from the first entry to
 * the request that reaches the test bank. The tests sign in as different users, since a maker's
 * change has to be approved while a company's administrator can save directly. Some tests alter
 * the bank's answers or the sandbox's users first, to see how a form copes with missing or
 * outdated data.
 */
import { users } from "@sandbox/data/users";
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import type { ApprovalRule, ApprovalWorkflow } from "@/records/approval-rules";
import { bank, tell } from "@/test/bank";
import { agree, beside, choose, enter, open, openNewestRequest, pick, press, sentBack } from "@/test/open";

test("a group can be found by its description and changed, but not left without members", async () => {
  await open("user-group-type", { as: "adminmaker" });
  await press("Proceed");
  await press("Search");
  expect(await screen.findByText("Please enter either Group Code or Group Description.")).toBeVisible();
  expect(screen.getByRole("textbox", { name: "Group Code" }), "the group's code, as the description is enough").not.toBeRequired();
  await enter("Group Description", "head office");
  await press("Search");
  await press("CHECKERS");
  await press("Edit");
  // Removes the group's one member, so that the list is empty when it is saved.
  await press(/Delete|Actions/);
  await press("Save");
  expect(await screen.findByText(/User Group list cannot be empty/)).toBeVisible();
  await press("Add");
  await choose("Add User", "Anita Bose"); // needed, as otherwise no user could approve pending requests
  await press("Add");
  await choose("Add User", "Manoj Kulkarni");
  await press("Save");
  await press("Confirm");
  expect(await screen.findByText("Maintenance submitted for approval.")).toBeVisible();
  // The array has to match as a whole, so exactly one request was sent and the attempt to save an
  // empty group never reached the bank. The members go as a complete list of bare user IDs.
  expect(bank.sent("PUT userGroups/1")).toEqual([
    expect.objectContaining({ type: "ADMIN", unary: false, version: 1, users: [{ userId: "adminapprover" }, { userId: "adminmaker" }] }),
  ]);
  // Goes on as the approver, who has to see the changed group with its new member.
  await openNewestRequest("adminapprover");
  expect(await screen.findByRole("heading", { name: "Modify User Group" })).toBeVisible();
  expect(await screen.findByText("adminmaker")).toBeVisible();
});

test("a company's administrator can create a workflow of two levels, and a rule that uses it for a maker's payments", async () => {
  await open("workflow", { as: "corpadminmaker" });
  await press("Create");
  await screen.findByRole("button", { name: "Add Workflow Level" }); // waits for the form, as the search has a description field, too
  await enter("Workflow Description", "A director, then the auditor");
  await press("Add Workflow Level");
  // One level is there from the start, and the press above adds the second.
  const [first, second] = screen.getAllByRole("region", { name: /^Level/ });
  await userEvent.click(await within(second!).findByRole("combobox"));
  await userEvent.click(await screen.findByRole("option", { name: /auditor/ }));
  await press("Delete Level 2");
  expect(await screen.findByText("This field cannot be empty")).toBeVisible(); // the workflow's code is missing
  await enter("Workflow Code", "AUDITED");
  await press("Save"); // does nothing, as the first level has no approver
  expect(within(first!).getByText(/add an approver to this level/)).toBeVisible();
  expect(screen.getByRole("heading", { name: "Create" })).toBeVisible();
  // Switches the first level from a single user to a group, whose name is then chosen from the
  // list.
  await userEvent.click(within(first!).getByRole("radio", { name: "User Group" }));
  await userEvent.click(await within(first!).findByRole("combobox"));
  await userEvent.click(await screen.findByRole("option", { name: "DIRECTORS" }));
  expect(screen.queryByText(/add an approver to this level/)).toBeNull();
  await press("Save");
  await press("Confirm");
  await screen.findByText("Maintenance submitted for approval.");
  // For a level approved by a group, unary is false and the group's ID is sent; for a single user
  // it is true and the ID is null. The first level has its number as a text and the added one as a
  // number, and the match tells the two types apart.
  expect(bank.sent("POST approvalWorkflows")).toMatchObject([
    {
      version: null,
      steps: [
        { sequenceNo: "1", userGroup: { unary: false, id: "2" } },
        { sequenceNo: 2, userGroup: { unary: true, id: null } },
      ],
    },
  ]);

  await openNewestRequest("corpadmin");
  expect(await beside("Level 2")).toContain("auditor-Padma Venkataraman");
  await press("Approve");
  await screen.findByText("Approved Successfully.");

  // The rule below chooses the workflow by its code, AUDITED, and so depends on the steps up to
  // here.
  await open("rules", { as: "corpadmin" });
  await press("Create");
  await screen.findByText(/you can assign approval rules/);
  await enter("Rule Code", "AUDIT");
  await enter("Rule Description", "Payments to the auditor");
  await choose("User", "^maker");
  await choose("Transactions", "Domestic Transfer");
  await choose("Workflow", "AUDITED");
  // Both amounts are still empty, which the form refuses.
  await press("Save");
  await screen.findByText(/^Both amount fields cannot be null/);
  await enter("To Amount", "0");
  expect(await screen.findByText(/greater than 0/), "the error for 0 as the upper amount").toBeVisible();
  // Leaves the upper amount empty and enters 0 as the lower one. That is enough for the check of
  // the two fields but excludes no payment, so the review shows no amount.
  await userEvent.clear(screen.getByRole("textbox", { name: "To Amount" }));
  await enter("From Amount", "0");
  await press("Save");
  expect(await beside("Transactions")).toContain("Domestic Transfer");
  expect(screen.queryByText("From Amount"), "the amount, as the rule applies to any").toBeNull();
  await press("Confirm");
  // An administrator's rule is saved at once, whereas the maker's workflow above was submitted for
  // approval.
  await screen.findByText("Approval Rule Maintenance saved successfully.");
  // Arrays must have the same length here, so the transaction is the one criterion that is sent;
  // the lower amount of 0 adds none.
  expect(bank.sent("POST approvalRules")).toMatchObject([
    { partyId: "000900", ruleCriteriaDTOs: [{ ruleCriteriaName: "TRANSACTION", value: "PC_F_DOM" }], workflowDto: { name: "AUDITED" } },
  ]);

  // Finds the saved rule by its code and deletes it, which has to be agreed to first.
  await open("rules", { as: "corpadmin" });
  await enter("Rule Code", "AUDIT");
  await press("Search");
  await press("AUDIT");
  await press("Delete");
  await agree("Delete");
  await screen.findByText("Approval Rule Deleted successfully.");
});

test("a level of a workflow offers neither viewers nor the user of another level", async () => {
  await open("workflow-admin-view", { as: "corpadminmaker", params: { partyId: "000900" } });
  await choose("User", "^director");
  await press("Add Workflow Level");
  // Skips the first level, whose user was chosen above.
  const [, second] = screen.getAllByRole("region", { name: /^Level/ });
  await userEvent.click(await within(second!).findByRole("combobox"));
  await screen.findByRole("option", { name: /^auditor/ }); // a viewer who can also approve
  // These queries don't wait. Before the options are loaded they would find nothing and pass for
  // the wrong reason, so the auditor has to be found first.
  for (const name of [/^viewer/, /^director/]) expect(screen.queryByRole("option", { name })).toBeNull();
});

test("a workflow can be created while a rule is being entered, and the rule's entries are kept", async () => {
  // Does the same for two users, as the outcome differs: the maker's workflow is submitted for
  // approval, the administrator's is created directly.
  const save = async (user: string) => {
    await open("rules-admin-create", { as: user, params: { partyId: "000900" } });
    await enter("Rule Code", "BY ONE");
    await press("Create Workflow");
    // The rule's form stays open behind the dialog, so the workflow's fields and its Save button
    // are looked up within the dialog.
    const form = within(await screen.findByRole("dialog", { name: "Create Workflow" }));
    await userEvent.type(form.getByRole("textbox", { name: /Workflow Code/ }), "ONLY PADMA");
    await userEvent.type(form.getByRole("textbox", { name: /Workflow Description/ }), "The auditor");
    await userEvent.click(await form.findByRole("combobox"));
    await userEvent.click(await screen.findByRole("option", { name: /auditor/ }));
    await userEvent.click(form.getByRole("button", { name: "Save" }));
  };
  await save("corpadminmaker");
  await screen.findByText("Maintenance submitted for approval.");
  // Unmounts the screen, as its fields could otherwise be found along with those of the next one.
  cleanup();
  await sentBack("corpadminmaker", "corpadmin");
  expect(await screen.findByRole("textbox", { name: /Workflow Code/ })).toHaveValue("ONLY PADMA");
  // The user's name may be filled in later than the code, hence the wait.
  await waitFor(() => expect(screen.getByRole("combobox")).toHaveValue("auditor-Padma Venkataraman"));
  cleanup();
  await save("corpadmin");
  await screen.findByText("Workflow has been created successfully. Please select created workflow from the dropdown.");
  await choose("Workflow", "ONLY PADMA");
  // The code was entered before the dialog opened and must have outlasted it.
  expect(screen.getByRole("textbox", { name: /Rule Code/ })).toHaveValue("BY ONE");
  // Saving the workflow must not send the unfinished rule.
  expect(bank.sent("POST approvalRules")).toEqual([]);
});

test("a rule offers the workflows whose approvers see its initiator's requests, and clears a choice that no longer fits", async () => {
  await open("rules-admin-create", { as: "corpadminmaker", params: { ruleId: "4", partyId: "000900" } });
  await press("Edit");
  // Opens the list, reads the code of each option and closes the list again, so that this can be
  // repeated for another user. The code is the text before the first comma: "ONE, One director"
  // gives "ONE".
  const offered = async () => {
    await userEvent.click(await screen.findByRole("combobox", { name: "Workflow" }));
    const options = (await screen.findAllByRole("option")).map(({ textContent }) => textContent!.split(",")[0]);
    await userEvent.keyboard("{Escape}");
    return options;
  };
  expect(await offered()).toEqual([expect.stringContaining("COMPANY ADMIN")]);
  await choose("User", "^maker");
  // The workflow chosen so far doesn't suit the new initiator, so the field has to be emptied.
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Workflow" })).toHaveValue(""));
  // The comparison covers order and number, so COMPANY ADMIN must be gone from the list.
  expect(await offered()).toEqual([expect.stringContaining("ONE"), expect.stringContaining("TWO")]);
});

test("a rule offers no workflow with more levels than approvers who are still active", async () => {
  await open("rules-admin-create", { as: "corpadminmaker", params: { ruleId: "1", partyId: "000900" } });
  await screen.findByRole("button", { name: "Edit" });
  // Sets the flag on the sandbox's own records, to true for these two and to false for all other
  // users. It is done before the rule is opened for editing, so that the list of workflows can
  // take it into account.
  for (const user of users) user.revoked = ["director", "auditor"].includes(user.userName);
  await press("Edit");
  await userEvent.click(await screen.findByRole("combobox", { name: "Workflow" }));
  // TWO, which the previous test finds for the same group of workflows, has dropped out.
  expect((await screen.findAllByRole("option")).map(({ textContent }) => textContent)).toEqual(["ONE, One director"]);
});

test("staff can find a company's rules, which aren't mixed with the bank's own, and restrict one to a single account", async () => {
  await open("rule-type", { as: "adminmaker" });
  await pick("Corporate User");
  await enter("Customer ID", "000900");
  await press("Fetch");
  await screen.findByText("Sample Textiles Ltd");
  await press("Proceed");
  await enter("Rule Code", "MAKER LARGE");
  await press("Search");
  await press("MAKER LARGE");
  await press("Edit");
  await choose("Accounts", "9031");
  await press("Save");
  // The review masks the number except for its last four digits.
  expect(await beside("Accounts")).toContain("xxxxxxxx9031");
  await press("Confirm");
  await screen.findByText("Maintenance submitted for approval.");
  // The bank gets the account's ID instead of the masked number. Other criteria may stand beside
  // it, in any order.
  expect(bank.sent("PUT approvalRules/2")).toMatchObject([
    { ruleCriteriaDTOs: expect.arrayContaining([{ ruleCriteriaName: "ACCOUNT", value: "D9031" }]) },
  ]);
});

test("a rule can be changed if the bank doesn't return its initiator or the steps of workflows, and keeps criteria that only the bank knows", async () => {
  // The form has no entry for this criterion, so it can reach the request only by being carried
  // over from the rule that was read.
  const ofBank = { ruleCriteriaName: "PURPOSE", value: "RENT" };
  // Alters the answer before the screen opens: the initiator becomes null and the extra criterion
  // is added, while the rest of the rule stays as it is.
  tell("GET approvalRules/", ({ ruleDTO }) => {
    const { ruleCriteriaDTOs, ...rule } = ruleDTO as ApprovalRule;
    return { ruleDTO: { ...rule, initiator: null, ruleCriteriaDTOs: [...ruleCriteriaDTOs, ofBank] } };
  });
  // Reduces each workflow to its ID and name, so that the form can't count steps or show a
  // description.
  tell("GET approvalWorkflows", ({ workFlowDetails }) => ({
    workflows: (workFlowDetails as ApprovalWorkflow[]).map(({ workFlowId, name }) => ({ workFlowId, name })),
  }));
  await open("rules-admin-create", { as: "corpadmin", params: { ruleId: "2", partyId: "000900" } });
  await press("Edit");
  await userEvent.click(await screen.findByRole("combobox", { name: "Workflow" }));
  // Without a description, the option consists of the name alone.
  await userEvent.click(await screen.findByRole("option", { name: "TWO" }));
  await choose("User", "^maker");
  await press("Save");
  await press("Confirm");
  // No message is awaited after the confirmation, so the test waits for the request itself before
  // it reads the criteria.
  await waitFor(() => expect(bank.sent("PUT approvalRules/2")).toHaveLength(1));
  expect((bank.sent("PUT approvalRules/2")[0] as ApprovalRule).ruleCriteriaDTOs).toContainEqual(ofBank);
});

test("a deleted group or workflow is shown by the name that the rule still contains", async () => {
  // Puts a group and a workflow into the rule that stand for deleted ones, so their names have to
  // come from the rule itself.
  tell("GET approvalRules/", ({ ruleDTO }) => ({
    ruleDTO: {
      ...(ruleDTO as ApprovalRule),
      initiator: { unary: false, id: "91", name: "TELLERS" },
      workflowDto: { workFlowId: "92", name: "SLOW" },
    },
  }));
  await open("rules-admin-create", { as: "corpadmin", params: { ruleId: "2", partyId: "000900" } });
  await press("Edit");
  // Changes the description alone and leaves the initiator and the workflow untouched.
  await enter("Rule Description", "What tellers pay");
  await press("Save");
  // The button shows that the review is open, so the values below are read there and not in the
  // form.
  await screen.findByRole("button", { name: "Confirm" });
  expect(await beside("Initiator")).toBe("User Group: TELLERS");
  expect(await beside("Workflow")).toBe("SLOW");
});
