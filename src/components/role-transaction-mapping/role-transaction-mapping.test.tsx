/*
 * Drives the role screens as a user would, against a simulated bank, and checks both what is shown
 * and which requests were sent. Several tests first change the sandbox's shared data, rewrite an
 * answer or make a call fail, and this has to happen before the screen reads it. The last test
 * calls changesIn directly, without a screen.
 */
import { policyOf, rolePolicies } from "@sandbox/data/role-policies";
import { accessPoints, applicationRoles } from "@sandbox/data/roles";
import { keptOf } from "@sandbox/data/user-records";
import { users } from "@sandbox/data/users";
import { act, cleanup, screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank, send, tell } from "@/test/bank";
import { choose, enter, open, openNewestRequest, openTab, press, tick } from "@/test/open";
import { changesIn } from "./entitlements";

test("a new role has only the chosen transactions, and so have its users", async () => {
  await open("application-role-base", { as: "adminapprover" });
  await press("Create");
  await choose("Scope Name", "Read and write");
  await choose("User Type", "Retail User");
  await enter("Application Role Name", "Saver Role");
  await enter("Description", "Stops cheques");
  await tick("Premium");
  await press("Next");
  await tick("Accounts");
  await tick("Payments");
  await tick("Internet Banking");
  await tick("Mobile Application");
  await press("Map Transaction");

  // The transactions are nested two levels deep, so the area and then its branch must be opened
  // before a transaction can be ticked.
  await press("Details of Accounts");
  await press("Details of Non Financial");
  await tick("Stop/Unblock Cheque, Perform");
  await tick("Stop/Unblock Cheque, View");
  // Two actions are ticked and the row is still only partly checked, because it has a further
  // action.
  expect(screen.getByRole("checkbox", { name: "Stop/Unblock Cheque" })).toBePartiallyChecked();

  await press("Done Application Role Creation"); // to correct the name
  await enter("Application Role Name", "Careful");
  await press("Next");
  expect(await screen.findByText("Careful")).toBeVisible();
  // The browser's history is used outside of userEvent, so act is needed to let React finish its
  // updates.
  act(() => history.back());
  // A name of blanks only counts as missing.
  await enter("Application Role Name", " ");
  act(() => history.forward()); // leads back here, as the name is missing
  await enter("Application Role Name", "Careful Saver");
  act(() => history.forward());
  expect(await screen.findByText("Careful Saver")).toBeVisible();
  await press("Details of Accounts");
  await press("Details of Non Financial");
  // The ticks have survived the way back to the first form and the change of name.
  expect(screen.getByRole("checkbox", { name: "Stop/Unblock Cheque" })).toBePartiallyChecked();

  await openTab("Mobile Application");
  await choose("Copy data from Touch Point", "Internet Banking");
  await press("Copy data from Touch Point");
  // Copying asks for confirmation first.
  await press("Yes");
  await press("Details of Accounts");
  await press("Details of Non Financial");
  await tick("Stop/Unblock Cheque, Perform"); // doesn't change the other touch point
  await press("Save");
  expect(await screen.findByText(/You Initiated a request for creating Role Transaction Mapping/)).toBeVisible();
  await press("Confirm");
  expect(await screen.findByText("Application Role created successfully.")).toBeVisible();
  // Internet Banking still has both entitlements, while Mobile Application, which got a copy of
  // them, has lost Perform again. This shows that the copy has its own list. Of the names entered,
  // only the last one is sent.
  expect(bank.sent("POST applicationRolePolicies")).toEqual([
    expect.objectContaining({
      applicationRoleDTO: expect.objectContaining({ applicationRoleName: "Careful Saver" }),
      modules: ["Accounts", "Payments"],
      accessTransactionMapDTO: [
        { accessPoint: "APINTERNET", entitlementIds: ["CH-N-CIN_Perform", "CH-N-CIN_View"] },
        { accessPoint: "APMOBAPP", entitlementIds: ["CH-N-CIN_View"] },
      ],
      roleSegmentMap: [{ segmentCode: "PREMIUM" }],
    }),
  ]);

  // Makes the new role the only one of this user. It is taken from the end of the list, so no
  // other role may be added between its creation and this line.
  const asha = users.find(({ userName }) => userName === "retail")!;
  (keptOf(asha) as { applicationRoles?: string[] }).applicationRoles = [applicationRoles.at(-1)!.applicationRoleName];
  // Removes the screen, as the rest of the test asks the bank directly.
  cleanup();
  const { authorizedUIComponents } = await (await bank.browser("retail")("/pern/v1/me")).json();
  // What the user may open follows from the entitlements, not from the modules: Payments was
  // chosen as a module, but none of its transactions was ticked.
  expect(authorizedUIComponents).toContain("cheque-stop-unblock");
  expect(authorizedUIComponents).not.toContain("payments-money-transfer");
});

test("an approver sees a changed role as it will be, and what it loses", async () => {
  const policy = policyOf(applicationRoles.find(({ applicationRoleId }) => applicationRoleId === "AdminChecker")!); // has all entitlements
  // A map at a touch point that this test never edits. It has to come back unchanged in the
  // request.
  const ofClosed = { accessPoint: "APSMS", entitlementIds: ["CH-N-CIN_View"] };
  rolePolicies.set("Maker", { ...policy, accessTransactionMapDTO: [...policy.accessTransactionMapDTO, ofClosed] });
  await open("application-role-base", { as: "adminmaker" });
  // The search finds Maker despite the small letter and the blank at the end.
  await enter("Application Role Name", "make ");
  await press("Search");
  const companies = await screen.findByRole("table", { name: "Corporate" });
  // Searches within one table, so that a button of the same name in another table can't be hit.
  await userEvent.click(within(companies).getByRole("button", { name: "Maker" }));
  expect(await screen.findByRole("checkbox", { name: "Payments" })).toBeChecked();
  expect(screen.getByRole("checkbox", { name: "Payments" })).toBeDisabled();
  await press("Edit");
  // The read-only view has a checkbox named Payments too, but disabled. Waiting for Save makes
  // sure that the next click reaches the form.
  await screen.findByRole("button", { name: "Save" });
  await tick("Payments");
  await press("Save");
  await press("Confirm");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();
  // toMatchObject compares the length of arrays, so exactly these two maps were sent, in this
  // order.
  expect(bank.sent("PUT applicationRolePolicies")).toMatchObject([{ accessTransactionMapDTO: [{ accessPoint: "APINTERNET" }, ofClosed] }]);

  // A role can't be approved if its entitlements can't be shown.
  bank.fail("GET entitlementGroups");
  await openNewestRequest("adminapprover");
  expect(await screen.findByRole("button", { name: "Reject" })).toBeVisible();
  expect(screen.queryByRole("button", { name: "Approve" })).toBeNull();

  // This time the entitlements load, so the details of the change can be checked.
  await openNewestRequest("adminapprover");
  expect(await screen.findByRole("checkbox", { name: "Payments" })).not.toBeChecked();
  expect(screen.getByRole("checkbox", { name: "Accounts" })).toBeChecked();
  // The lost transactions stand in a del element next to the touch point's name. Payments has
  // nothing left, so the loss is told for the whole area, once for each action.
  expect(screen.getByText("Internet Banking", { selector: "dt" }).nextElementSibling?.querySelector("del")).toHaveTextContent(
    "Payments, Perform Payments, Approve Payments, View",
  );
});

test("the last role that may approve role changes can't lose that right, nor can its last user be locked or lose their access", async () => {
  await open("application-role-read", { as: "adminmaker", params: { appRoleId: "AdminChecker" } });
  await press("Edit");
  // A click on a ticked box clears it, so this takes the right away.
  await tick("Approve");
  await press("Save");
  expect(await screen.findByText(/nobody could restore this right/)).toBeVisible();
  expect(screen.getByRole("checkbox", { name: "Approve" })).not.toBeChecked(); // the form is still open
  // The bank itself refuses these two actions, as they are sent without a screen. The action is
  // passed to expect to tell which of them failed.
  for (const action of ["lock", "revoke"]) {
    const { body } = await send("adminmaker", `POST users/adminapprover/${action}`, {});
    expect(body.message.detail, action).toMatch(/^None of the bank's staff could approve/);
  }

  // Gives a second role the right to approve role changes. The same edit as above now gets as far
  // as the review.
  const maker = applicationRoles.find(({ applicationRoleId }) => applicationRoleId === "AdminMaker")!;
  const [map] = policyOf(maker).accessTransactionMapDTO;
  const entitlementIds = [...map!.entitlementIds, "AR-M-URP_Approve"];
  rolePolicies.set("AdminMaker", { ...policyOf(maker), accessTransactionMapDTO: [{ ...map, entitlementIds }] });
  // The first form is still open. Without its removal, the queries below could find its elements.
  cleanup();
  await open("application-role-read", { as: "adminmaker", params: { appRoleId: "AdminChecker" } });
  await press("Edit");
  await tick("Approve");
  await press("Save");
  expect(await screen.findByRole("button", { name: "Confirm" })).toBeVisible();
});

test("a touch point that is removed and added again has lost its transactions", async () => {
  await open("application-role-read", { as: "adminmaker", params: { appRoleId: "AdminChecker" } });
  await press("Edit");
  expect(await screen.findByRole("checkbox", { name: "Payments" })).toBeChecked();
  // The same clicks run twice. The first pass replaces Internet Banking with Mobile Application,
  // the second one reverses this.
  for (const _ of ["away", "back"]) {
    await press("Edit");
    await tick("Internet Banking");
    await tick("Mobile Application");
    await press("Map Transaction");
  }
  expect(await screen.findByRole("tab", { name: "Internet Banking" })).toBeVisible();
  expect(await screen.findByRole("checkbox", { name: "Payments" })).not.toBeChecked();
});

test("a touch point that has become external keeps its transactions when others are changed", async () => {
  // Changed before the screen is opened, while the role's stored map still refers to this touch
  // point.
  accessPoints.find(({ description }) => description === "Internet Banking")!.type = "EXT";
  await open("application-role-read", { as: "adminapprover", params: { appRoleId: "AdminChecker" } });
  await press("Edit");
  expect(await screen.findByRole("tab", { name: "Internet Banking" })).toBeVisible();
  await tick("Payments");
  await press("Save");
  await press("Confirm");
  // In these tests, a change by adminapprover is completed at once, whereas one by adminmaker
  // waits for approval.
  await screen.findByText("Completed");
  const [{ accessTransactionMapDTO }] = bank.sent("PUT applicationRolePolicies") as [{ accessTransactionMapDTO: object[] }];
  // The list has exactly one map, so the touch point was neither dropped nor sent twice.
  expect(accessTransactionMapDTO).toEqual([expect.objectContaining({ accessPoint: "APINTERNET" })]);
});

test("a role without modules and transactions can be viewed", async () => {
  // Takes both fields out of the bank's answer, so the screen has to manage with its defaults for
  // them.
  tell("GET applicationRolePolicies", ({ accessTransactionMapDTO, modules, ...policy }) => policy);
  await open("application-role-read", { as: "adminmaker", params: { appRoleId: "AdminChecker" } });
  expect(await screen.findByText("Internal")).toBeVisible();
});

test("the transactions of a role without a segment can be changed", async () => {
  await open("application-role-base", { as: "adminmaker" });
  await enter("Application Role Name", "Admin Checker");
  await press("Search");
  await press("Admin Checker");
  await press("Edit");
  await screen.findByRole("button", { name: "Save" });
  await tick("Payments");
  await press("Save");
  await press("Confirm");
  // Getting this far shows that the form doesn't insist on a segment for this role.
  expect(await screen.findByText("Pending for Approval")).toBeVisible();
});

test("a search that finds only external roles shows them", async () => {
  await open("application-role-base", { as: "adminapprover" });
  await enter("Application Role Name", "Account Aggregator");
  await press("Search");
  // The name may occur more than once on the page, so the first match is enough.
  expect((await screen.findAllByText("Account Aggregator"))[0]).toBeVisible();
});

test("roles without a user type aren't listed, and a failed search shows one error instead of earlier results", async () => {
  // Puts a role without enterpriseRole, the field shown as user type, in front of the real
  // results.
  tell("GET applicationRoles?", ({ applicationRoleDTOs }: { applicationRoleDTOs: object[] }) => ({
    applicationRoleDTOs: [{ applicationRoleId: "1", applicationRoleName: "Dealer", accessPointType: "INT" }, ...applicationRoleDTOs],
  }));
  await open("application-role-base", { as: "adminapprover" });
  await press("Search");
  // Waits for the results. The next check doesn't wait, and would also pass if nothing had been
  // loaded yet.
  expect(await screen.findAllByRole("table")).toHaveLength(3);
  expect(screen.queryByText("Dealer")).toBeNull();

  bank.fail("GET applicationRoles");
  await enter("Application Role Name", "Customer");
  await press("Search");
  // One button for the whole search, not one for each table.
  expect(await screen.findAllByRole("button", { name: "Try again" })).toHaveLength(1);
  expect(screen.queryByText("Admin Maker")).toBeNull();
});

test("a change is described by area if that has all or nothing afterwards, otherwise by branch or transaction", () => {
  // Each transaction has two actions, with IDs such as Transfer_Perform.
  const row = (key: string) => ({ key, name: key, cells: { Perform: `${key}_Perform`, Approve: `${key}_Approve` } });
  const branches = [
    { id: "1", name: "Financial", rows: [row("Transfer"), row("Draft")] },
    { id: "2", name: "Other", rows: [row("Recall"), row("Copy")] },
  ];
  // Both states are written as IDs separated by blanks. An empty text gives a set with one empty
  // entry, which matches no ID and so stands for no entitlements.
  const changes = (before: string, now: string) =>
    changesIn([{ id: "P", name: "Payments", branches }], new Set(before.split(" ")), new Set(now.split(" ")));
  const all = "Transfer_Approve Draft_Approve Recall_Approve Copy_Approve";
  expect(changes(all, "")).toEqual({ gone: ["Payments, Approve"], added: [] });
  // Copy could be approved before, but the area is named as a whole because all four can be
  // approved afterwards. Copy_Perform is in both states and so isn't mentioned.
  expect(changes("Copy_Approve Copy_Perform", `${all} Copy_Perform`)).toEqual({ gone: [], added: ["Payments, Approve"] });
  // Financial has no Approve left, so the branch is named. Other keeps Recall, so only Copy is
  // named. Of the four Perform actions only one was added, so that is told by transaction.
  expect(changes(all, "Recall_Approve Transfer_Perform")).toEqual({
    gone: ["Payments, Financial, Approve", "Copy, Approve"],
    added: ["Transfer, Perform"],
  });
  // The area has nothing left here either, but as only one transaction was lost, that one is
  // named.
  expect(changes("Draft_Approve", "")).toEqual({ gone: ["Draft, Approve"], added: [] });
});
