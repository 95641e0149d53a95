/*
 * Tests the pages for liquidity structures from the user's side: a test opens a page in a role,
 * works through its steps, and then checks both the screen and the request that reached the bank.
 * `begin` takes the first step of the form, `sent` reads the latest request back, and `parentsOf`
 * reduces it to its links. `tell` changes an answer of the bank before a page asks for it. A few
 * tests near the end call the tree and instruction functions directly, without a page.
 */
import { headerOf as headerIn, structures } from "@sandbox/liquidity/data/structures";
import { transactions } from "@sandbox/server/approval";
import { cleanup, fireEvent, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { messages } from "@/base-models/messages";
import { childrenOf } from "@/base-models/tree";
import type { SweepInstruction } from "@/records/liquidity";
import { bank, send, tell } from "@/test/bank";
import { choose, enter, menu, open, openNewestRequest, press, rowOf } from "@/test/open";
import { newInstruction, wordsOf } from "./instructions";
import type { StructureRequest } from "./model";
import { newStructure } from "./structure";
import { headerOf, treeOf, withChanged, withLinked, withReplaced } from "./structure-tree";

/**
 * Searches within one row, because the other rows have a button with the same name.
 */
const add = async (name: RegExp) => userEvent.click(within(await rowOf(name)).getByRole("button", { name: "Add" }));
/**
 * The boxes are ticked one after the other, and the dialog is looked up afresh for each.
 */
const tick = async (...names: RegExp[]) => {
  for (const name of names) await userEvent.click(within(await screen.findByRole("dialog")).getByRole("checkbox", { name }));
};
/**
 * Limits the search to the dialog, as the page behind it can have a button of the same name, such
 * as "Add".
 */
const inWindow = async (name: string) => userEvent.click(within(await screen.findByRole("dialog")).getByRole("button", { name }));
/**
 * Returns the element that holds the number, not the whole card. A test that needs the rest of the
 * card goes on to its parent element.
 */
const card = async (number: string) => within(await screen.findByRole("region", { name: "Tabular Tree Structure" })).getByText(number);

/** Returns the text that a row marks as removed (`del`) or as new (`ins`). */
const textIn = (row: HTMLElement, tag: "del" | "ins") =>
  [...row.querySelectorAll(tag)].map(({ textContent }) => textContent!.replace(/\s/g, " ")).join(" ");

/** Fills in the first step and continues to the next. */
async function begin(type: "Sweep" | "Pool" | "Hybrid"): Promise<void> {
  // The default instruction and the reallocation method are asked for separately: a sweep has only
  // the first, a pool only the second, and a hybrid passes both conditions below and fills in
  // both.
  await enter("Structure Description", "Treasury");
  await choose("Structure Type", type);
  await enter("Start Date", "01/01/2040");
  await userEvent.tab();
  await enter("End Date", "31/12/2040");
  await userEvent.tab();
  if (type !== "Pool") {
    await choose("Instruction Type", "Fixed Amount");
    await choose("Default Frequency", "Daily");
  }
  if (type !== "Sweep") await choose("Reallocation Method", "Even Distribution");
  await press("Next");
  // Confirms the question whether the default instruction is to be applied, which appears before
  // the next step.
  await press("Yes");
}

/**
 * Takes the last request, as the same address may be called several times in a test, for instance
 * to validate a tree again. A request carries a list, of which the first structure is the one
 * under test.
 */
const sent = (address: string) => (bank.sent(address).at(-1) as StructureRequest).structureList[0];
/**
 * Gives the last four digits of each account and of its parent, and the method of the link:
 * `["0021", "9002", "Sweep"]` means that 0021 is linked below 9002. The parent is undefined if the
 * account has no `parentAccountKey`.
 */
const parentsOf = ({ accountlst }: ReturnType<typeof sent>) =>
  accountlst.map(({ accountDetails, parentAccountKey, cashCCMethod }) => [
    accountDetails.accountKey.accountNo.value.slice(-4),
    parentAccountKey?.accountNo.value.slice(-4),
    cashCCMethod,
  ]);

test("accounts can be linked into a sweep by dragging and by the menu, with an instruction for each link", async () => {
  await open("create-structure", { as: "maker" });
  await begin("Sweep");
  // No account is chosen yet, so the form stays on this step and says what it needs.
  await press("Next");
  await screen.findAllByText("Please add two or more accounts to proceed");
  await press("Add Accounts");
  await tick(/9001/, /9002/, /0021/, /0047/);
  await inWindow("Add");
  // The row is kept in a variable, so that the check below is about this very element and not
  // about a new search.
  const last = await rowOf(/0047/);
  await userEvent.click(within(last).getByRole("button", { name: /Remove/ }));
  expect(last).not.toBeInTheDocument();
  await press("Next");

  // The first account becomes the root, and the later ones are linked below it.
  await add(/9001/);
  // The `setData` given here does nothing, and the drop carries no data, so the page has to
  // remember by itself which account is being dragged.
  fireEvent.dragStart(await screen.findByText("xxxxxxxx9002"), { dataTransfer: { setData() {} } });
  fireEvent.drop(await card("xxxxxxxx9001"));
  // This is the digit two in Devanagari script. The request is expected to contain "2", so the
  // field has to convert it.
  await userEvent.type(screen.getAllByLabelText("Please mention priority of the account pair")[0]!, "२");
  await inWindow("Link");
  await menu("xxxxxxxx9002", "Link");
  // Nothing is ticked yet, so the window stays open with a message, and the account can still be
  // chosen in it.
  await inWindow("Link");
  await screen.findByText("Please choose an option.");
  await tick(/0021/);
  await inWindow("Link");
  await press("Validate");
  await screen.findByText("Structure validated successfully.");
  await press("Next");

  // Both pairs still lack their amount. The message names the first of them, and the review
  // doesn't open until both are complete.
  await press("Review");
  await screen.findByText("Please complete the instruction between xxxxxxxx9001 and xxxxxxxx9002.");
  for (const [pair, amount] of [
    ["xxxxxxxx9001 – xxxxxxxx9002", "1000"],
    ["xxxxxxxx9002 – xxxx0021", "250"],
  ] as const) {
    await press(`Instructions Details: ${pair}`);
    await enter("Fixed Amount", amount);
    await inWindow("Update");
  }
  await press("Review");
  await press("Proceed");
  await screen.findByText("Pending for Approval");
  expect(screen.getByRole("button", { name: "Create New Structure" })).toBeVisible();
  const structure = sent("POST liquidityManagement/structure");
  expect(parentsOf(structure)).toEqual([
    ["9001", undefined, undefined],
    ["9002", "9001", "Sweep"],
    ["0021", "9002", "Sweep"],
  ]);
  // Index 1 is account 9002, directly below the root, which makes its level 1. Its priority is the
  // converted digit.
  expect(structure.accountlst[1]).toMatchObject({ level: 1, instructionPriority: "2", sweepDirection: "OW" });
  // The date typed as 01/01/2040 is sent in ISO form. A new structure has no id yet, but its
  // version is already 1 instead of the `null` it started with.
  expect(structure).toMatchObject({ structureKey: { structureId: null, versionNo: 1 }, customerId: "000900", effDate: "2040-01-01" });

  await openNewestRequest();
  // The text of a row joins its cells without a space, hence "9002SweepFixed". The first "Fixed
  // Amount" is the type of the instruction, the second the label of its amount. No priority was
  // typed for this pair, and it has 1.
  expect(await rowOf(/xxxx0021/)).toHaveTextContent("xxxxxxxx9002SweepFixed Amount Fixed Amount $ 250.00 Daily One Way Sweep Priority 1");
});

test("a pool is sent without its header, and its tree is validated again after each change", async () => {
  // Renames the list in the bank's answer from `accountList` to `accounts`, so the page has to
  // cope with either name.
  tell("GET liquidityManagement/accounts", ({ jsonNode }: { jsonNode: { accountList: object[] } }) => ({
    jsonNode: { accounts: jsonNode.accountList },
  }));
  await open("create-structure", { as: "maker" });
  await begin("Pool");
  await press("Add Accounts");
  await tick(/9001/, /9002/, /0047/);
  await inWindow("Add");
  await press("Next");
  await choose("Branch", "1003-Coimbatore");
  await choose("Currency", "INR");
  await press("Add");
  await press("Validate");
  // A header account alone isn't a valid tree, so this is refused before the links are made.
  await screen.findByText("Link at least one account to the header account.");
  await menu("Notional Account", "Link");
  await tick(/9001/, /9002/);
  await inWindow("Link");
  await menu("xxxxxxxx9002", "Link");
  await tick(/0047/);
  await inWindow("Link");
  // Keeps the current `fetch`, both to pass on the other requests meanwhile and to put it back
  // afterwards.
  const { fetch } = globalThis;
  const refusal = { jsonNode: { txStatus: false, errorMsg: "Account xxxx9002 is in another structure." } };
  // Refuses only the validation, with status 400 and a reason in the body. Everything else still
  // reaches the bank.
  vi.stubGlobal("fetch", async (address: string, init?: RequestInit) =>
    address.includes("structure/validation") ? Response.json(refusal, { status: 400 }) : fetch(address, init),
  );
  await press("Validate");
  await screen.findByText("Account xxxx9002 is in another structure.");
  expect(messages).toHaveLength(1); // only the bank's reason, as trying again wouldn't help
  vi.stubGlobal("fetch", fetch);
  await press("Validate");
  // The header is missing from the list, so the accounts linked to it, 9001 and 9002, have no
  // parent here. Only 0047 has one.
  await waitFor(() =>
    expect(parentsOf(sent("POST liquidityManagement/structure/validation"))).toEqual([
      ["9001", undefined, "Pool"],
      ["9002", undefined, "Pool"],
      ["0047", "9002", "Pool"],
    ]),
  );
  // What is known of the header travels as members of the structure itself: its branch and its
  // currency.
  expect(sent("POST liquidityManagement/structure/validation")).toMatchObject({ systemAccBranch: "1003", systemAccCcy: "INR" });

  // Removing 9002 also removes 0047 below it. Then 9002 is free again and can take the place of
  // 9001, which leaves a single account.
  await menu("xxxxxxxx9002", "Remove");
  await press("Yes");
  await menu("xxxxxxxx9001", "Replace");
  await userEvent.click(within(await rowOf(/9002/)).getByRole("button", { name: "Replace" }));
  await press("Next");
  await screen.findByRole("button", { name: "Instructions Details: Notional Account – xxxxxxxx9002" });
  // The test doesn't press "Validate" after these changes, and still the last validated tree is
  // the new one.
  expect(parentsOf(sent("POST liquidityManagement/structure/validation"))).toEqual([["9002", undefined, "Pool"]]);

  // Another type of structure needs other links, so the user is asked before the current ones are removed.
  await press(/Structure.Details/);
  await choose("Structure Type", "Sweep");
  await choose("Instruction Type", "Fixed Amount");
  await choose("Default Frequency", "Daily");
  await press("Next");
  await screen.findByText(/^The accounts you linked, and their instructions/);
  // After "No" the links are still there. Going back to "Pool" brings the usual question about the
  // default instruction instead of the one about losing the links.
  await press("No");
  await choose("Structure Type", "Pool");
  await press("Next");
  await screen.findByText(/^Default instruction will be applied/);
  await press("Yes");

  // After going back to the accounts, the user has to take every later step again. A tree that no longer fits the accounts is lost.
  await press(/Choose.Accounts/);
  expect(screen.getByRole("button", { name: /Link.Accounts/ })).toBeDisabled();
  // This account is part of the tree, so its removal has to be confirmed. The tree goes with it,
  // and the next step starts again with the creation of a header.
  await userEvent.click(within(await rowOf(/9002/)).getByRole("button", { name: "Remove" }));
  await screen.findByText(/Account number xxxxxxxx9002 is part of existing structure/);
  await press("Yes");
  await press("Next");
  await screen.findByText("Create Header Account");
});

test("a central account can receive the interest of a whole pool, or only that of the accounts below one account", async () => {
  await open("create-structure", { as: "maker" });
  await choose("Structure Type", "Pool");
  await choose("Reallocation Method", "Central Distribution");
  // This field belongs to the central distribution, and has to appear as soon as that method is
  // chosen.
  await screen.findByRole("combobox", { name: "Central Account" });
  await begin("Pool"); // changes it to even distribution
  await press("Add Accounts");
  await tick(/9001/, /9002/);
  await inWindow("Add");
  await press("Next");
  await choose("Branch", "1003-Coimbatore");
  await choose("Currency", "INR");
  await press("Add");
  await menu("Notional Account", "Link");
  await tick(/9001/);
  await inWindow("Link");
  await menu("xxxxxxxx9001", "Link");
  await tick(/9002/);
  await inWindow("Link");
  await press("Next");
  // Opens the link below 9001, whose method may differ from the one of the whole pool.
  await press("Instructions Details: xxxxxxxx9001 – xxxxxxxx9002");
  await choose("Reallocation Method", "Central Distribution");
  // The central account isn't chosen yet, so the window stays open and is completed below.
  await inWindow("Update");
  await choose("Central Account", /9002/);
  await inWindow("Update");
  await press("Review");
  await press("Proceed");
  await screen.findByText("Pending for Approval");
  const structure = sent("POST liquidityManagement/structure");
  // The pool as a whole keeps the even distribution. The method chosen for the pair is stored with
  // its parent, 9001, which is the first account, while the number of the central account is
  // stored with the structure.
  expect(structure).toMatchObject({ reallocationMethod: "EVEN", centralAccountNumber: { value: "100300009002" } });
  expect(structure.accountlst[0]).toMatchObject({ reallocationMethod: "CENTRAL" });
});

test("a structure is edited as stored at the bank, and the approver sees old and new values", async () => {
  await open("view-structure", { as: "maker", params: { structureId: "LMS000102" } });
  await press("Edit Structure");
  await screen.findByText("Edit Account Structure");
  expect(screen.getByLabelText("Structure Description")).toHaveValue("Collections abroad");
  // Goes through the earlier steps without changing them, so that the only differences come from
  // the edited pair.
  await press("Next");
  await press("Yes");
  await press("Next");
  await press("Next");
  await press("Instructions Details: xxxx0021 – xxxx0034");
  expect(await screen.findByLabelText(/^Target Amount/)).toHaveValue("50,000");
  await enter("Target Amount", "60000");
  await enter("Sweep Priority", "7");
  await inWindow("Update");
  await press("Review");
  await press("Proceed");
  await screen.findByText("Pending for Approval");
  // An edit keeps the id and asks for the next version.
  expect(sent("PUT liquidityManagement/structure/LMS000102").structureKey).toEqual({ structureId: "LMS000102", versionNo: 2 });

  bank.fail("GET enumerations/sweepReallocationMethod"); // the review doesn't depend on these names
  await openNewestRequest();
  const row = await rowOf(/xxxx0034/);
  expect(textIn(row, "del")).toMatch("Target Amount € 50,000.00");
  expect(textIn(row!, "ins")).toMatch("Target Amount € 60,000.00");
  expect(textIn(row, "del")).toMatch("Sweep Priority 1");
  expect(textIn(row!, "ins")).toMatch("Sweep Priority 7");

  // After it was sent back, the form contains the changed values.
  const { transactionId } = transactions[0]!;
  // The approver returns the request, so that the maker can open the same transaction and edit it
  // again.
  await send("approver", `PATCH transactions/${transactionId}`, { action: "MODIFY", remarks: "Less, please" });
  // Removes the first page; otherwise the searches below could find elements of both.
  cleanup();
  await open("transaction-detail", { as: "maker", params: { transactionId } });
  await press("Edit");
  await screen.findByText("Edit Account Structure");
  await press("Next");
  await press("Yes");
  await press("Next");
  await press("Next");
  await press("Instructions Details: xxxx0021 – xxxx0034");
  // The bank still has 50,000 stored, so 60,000 can only come from the returned request.
  expect(await screen.findByLabelText(/^Target Amount/)).toHaveValue("60,000");
  expect(screen.getByLabelText("Sweep Priority")).toHaveValue("7");
});

test("a changed default applies to the pairs that had the previous one", async () => {
  await open("view-structure", { as: "maker", params: { structureId: "LMS000102" } });
  await press("Edit Structure");
  // The pair between 0021 and 0034 has the structure's previous default, a target balance each
  // month, and none of its own.
  await choose("Instruction Type", "Zero Balance");
  await choose("Default Frequency", "Daily");
  await press("Next");
  await press("Yes");
  await press("Next");
  await press("Next");
  // A new balance isn't a change to the structure, so it's no conflict.
  tell("GET liquidityManagement/structure/details", (told) =>
    JSON.parse(JSON.stringify(told).replaceAll('"amount":182400', '"amount":182500')),
  );
  // The form was loaded with the amount 182400, and from here on the bank tells 182500. Comparing
  // balances as well would take this for a change made by someone else.
  await press("Review");
  const row = await rowOf(/xxxx0034/);
  // The anchors make this the whole removed text: the type, amount and frequency are all marked,
  // and nothing else is.
  expect(textIn(row, "del")).toMatch(/^Target Balance Target Amount € 50,000.00 Monthly, on the last day$/);
  expect(textIn(row!, "ins")).toMatch(/^Zero Balance Daily/);
});

test("the approver of a changed pool sees the old and new header and priorities", async () => {
  const stored = structures.find(({ structureKey }) => structureKey.structureId === "LMS000103")!;
  const header = { systemAccBranch: "1001", systemAccCcy: "USD", reallocationMethod: "PRORATA" };
  const changed = { ...stored, structureKey: { ...stored.structureKey, versionNo: 2 }, ...header };
  // The header comes first and is built from the changed values, followed by the stored accounts,
  // each with priority 5. The spreads copy, so `stored` keeps its old values for the comparison.
  const accountlst = [headerIn(changed), ...stored.accountlst.map((account) => ({ ...account, instructionPriority: "5" }))];
  await send("maker", "PUT liquidityManagement/structure/LMS000103", { structureList: [{ ...changed, accountlst }] });
  await openNewestRequest();
  // Several rows may match the name, and the first one counts.
  const changesOf = async (name: RegExp) => {
    const [row] = await screen.findAllByRole("row", { name });
    return [textIn(row!, "del"), textIn(row!, "ins")];
  };
  expect(await changesOf(/Notional Account/)).toEqual(["Currency : INR Branch : 1003", "Currency : USD Branch : 1001"]);
  // The method was changed for the whole structure, but shows up in the row of an account, as it
  // tells how interest is divided among the accounts below the same parent.
  expect(await changesOf(/xxxx0047/)).toEqual(["Priority 1 Even Distribution", "Priority 5 Pro-Rata Distribution"]);
  await press("Approve");
  expect(await screen.findByText("You have successfully approved the transaction")).toBeVisible();
});

test("a sweep that was sent back without parameters has all its empty members again", () => {
  const account = (last: string) => ({
    accountDetails: {
      accountKey: { accountNo: { value: last, displayValue: last }, branchCode: "1003", ccyId: "INR" },
      accountDesc: "",
      customerDesc: "",
    },
  });
  // Lacks the parameters and the key on purpose, hence the cast. `treeOf` has to add them, as the
  // expectation below shows.
  const instruction = { instructionType: "ZERO", frequencyList: { frequencyList: [] } } as unknown as SweepInstruction;
  const linked = { ...account("2"), parentAccountKey: account("1").accountDetails.accountKey, cashCCMethod: "Sweep" as const };
  const accountlst = [account("1"), { ...linked, instructionList: { instructiondetailList: [instruction] } }];
  const tree = treeOf({ ...newStructure(), structureType: "Sweep", accountlst }, "Sample Textiles Ltd")!;
  // The first child of the root is account 2. Missing texts become empty strings, missing
  // parameters an empty list, and the missing key one whose id is `null`.
  expect(childrenOf(tree)[0]!.account).toMatchObject({
    instructionPriority: "",
    paymentInstructionList: "",
    instructionList: { instructiondetailList: [{ instructionParamLst: [], instructionDetailKey: { instructionDetailId: null } }] },
  });
});

test("a paused structure can't be executed", async () => {
  await open("view-structure", { as: "founder", params: { structureId: "LMS000102" } });
  await press("Pause Structure");
  await press("Proceed");
  await screen.findByText("Structure paused successfully");
  const request = sent("PUT liquidityManagement/structure/LMS000102/pause");
  expect(request).toMatchObject({ structureStatus: "Paused", structureKey: { versionNo: 2 } });
  // Names and balances are only for display, and are taken out before the structure is sent.
  expect(request).not.toHaveProperty("customerDesc");
  expect(request.accountlst[0]!.accountDetails).not.toHaveProperty("currentBalance");
  await press("Download Structure Details");
  expect(await screen.findByText(/password protected/)).toBeVisible();

  // Goes to the bank directly, without the page, to show that the bank itself refuses the
  // execution.
  const refused = await send("founder", "POST liquidityManagement/structure/LMS000102/execution");
  expect(refused.body.message.detail).toBe("A paused structure moves no money. Resume it first.");
});

test("if the bank omits the balance of an account, the total above it is shown as unknown", async () => {
  tell("GET liquidityManagement/", (told) => {
    // Counts the balances as they are met. `times++ === 1` holds for the second one, and returning
    // undefined makes `JSON.stringify` leave that member out. The counter starts at zero for each
    // answer, so the same account is affected every time.
    let times = 0;
    return JSON.parse(JSON.stringify(told, (key, value) => (key === "currentBalance" && times++ === 1 ? undefined : value)));
  });
  await open("view-structure", { as: "viewer", params: { structureId: "LMS000102" } });
  // The total can't be computed with one balance missing, so it ends in a dash instead of a sum
  // that is too low.
  expect((await card("xxxx0021")).parentElement).toHaveTextContent(/Total Balance: .*-$/);
});

test("a customer's only structure is listed", async () => {
  // Shortens the array in place, so that the bank, which uses the same array, has only the first
  // structure left.
  structures.splice(1);
  await open("list-structure", { as: "maker" });
  expect(await screen.findByText(structures[0]!.desc!)).toBeVisible();
  expect(screen.queryByText("You have not yet created any structure.")).toBeNull();
});

test("a viewer can open structures and virtual entities, but can't change them", async () => {
  await open("view-structure", { as: "viewer", params: { structureId: "LMS000102" } });
  // Waits until the page has loaded, as a search for something absent would also succeed on an
  // empty page.
  await screen.findByRole("button", { name: "Download" });
  for (const name of ["Edit", "Pause Structure", "Execute Structure"]) expect(screen.queryByRole("button", { name })).toBeNull();
  await press("Instruction Details: xxxx0021 – xxxx0034");
  expect(await screen.findByRole("dialog")).not.toHaveTextContent("Total Balance"); // there may be more accounts below these two
  cleanup();
  await open("virtual-entity-create", { as: "viewer", params: { virtualEntityId: "ENT1001" } });
  await screen.findByText("ENT1001");
  for (const name of ["Edit", "Delete"]) expect(screen.queryByRole("button", { name })).toBeNull();
});

/**
 * Builds an account of which only the number matters; the rest is the same for all.
 */
const account = (value: string) => ({
  accountDetails: {
    accountKey: { accountNo: { value, displayValue: value }, branchCode: "1003", ccyId: "INR" },
    accountDesc: "",
    customerDesc: "",
  },
});

test("an account that replaces another one takes over the accounts below it, and how their interest is divided", () => {
  // Builds a chain in which 2 is below 1, and 3 is below 2. The inner call has to come first, as
  // the outer one needs 2 in the tree.
  const linked = withLinked(
    withLinked({ account: headerOf(account("1")) }, "1", [{ account: account("2") }], "Pool"),
    "2",
    [{ account: account("3") }],
    "Pool",
  );
  // Account 2 gets its method before 4 replaces it. Then 4 has to have that method and the parent
  // 1, and the parent key of 3 has to name 4 instead of 2.
  const replaced = withReplaced(withChanged(linked, "2", { reallocationMethod: "EVEN" }), "2", account("4"));
  expect(replaced).toMatchObject({
    children: [
      {
        account: { reallocationMethod: "EVEN", parentAccountKey: { accountNo: { value: "1" } } },
        children: [{ account: { parentAccountKey: { accountNo: { value: "4" } } } }],
      },
    ],
  });
});

test("an instruction starts with its type's name or, if it has none, with its code, but with neither while the names are loading", () => {
  expect(wordsOf({ ...account("5"), instructionList: {} })).toEqual(["No instructions set."]);
  const instructionList = { instructiondetailList: [{ ...newInstruction(), instructionType: "TARGET" }] };
  // The rest parameter keeps `nameBy()` apart from `nameBy([])`: undefined means that the names
  // are still loading, an empty list that they are loaded and this type has none.
  const nameBy = (...types: Parameters<typeof wordsOf>[1][]) => wordsOf({ ...account("5"), instructionList }, ...types)[0];
  expect(nameBy([{ instructionType: "TARGET", description: "Target Balance", instructionParamLst: [] }])).toBe("Target Balance");
  // With an empty list the code stands in for the name. With no list neither is shown, and the
  // text begins with the next part, the direction.
  expect([nameBy([]), nameBy()]).toEqual(["TARGET", "One Way"]);
});
