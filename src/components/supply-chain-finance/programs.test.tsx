/*
 * Runs the supply chain screens from the user's side: each test but the last opens a screen in a
 * given role, operates it by its visible labels and checks what appears, and some also check what
 * the bank received. The data comes from the sandbox, so names, codes and amounts in the
 * expectations have to match it. The last test calls the small text helpers directly.
 */
import { counterparties } from "@sandbox/supply-chain/data/counterparties";
import { programs, spokeOf } from "@sandbox/supply-chain/data/programs";
import { screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import type { Counterparty } from "@/records/supply-chain";
import { bank } from "@/test/bank";
import { back, beside, choose, enter, open, openNewestRequest, pick, press, tick } from "@/test/open";
import { counterpartyAddress } from "./counterparties";
import { monogram, partyUnder } from "./program-management-global/link-field";

test("a counterparty is onboarded with its address, which is still there when the request is sent back", async () => {
  await open("onboard-counter-party-form", { as: "maker" });
  await enter("Party Name", "Malabar Stores");
  await choose("Category Of Corporate", "Small");
  // The slash makes this number invalid. The same number without it is accepted below.
  await enter("Corporate Registration Number", "U52/1");
  await enter("Corporate PAN", "AABCM1234F");
  await enter("Mobile Number", "9800001234");
  await enter("Email ID", "office@malabar.example.com");
  await enter("Address Line 1", "5 Mill Road");
  await choose("Country", "India");
  await choose("State", "Kerala");
  await enter("City", "Kochi");
  await enter("PIN Code", "682001");
  await press("Submit");
  expect(await screen.findByText("Please Enter Valid registration Number")).toBeVisible();
  await enter("Corporate Registration Number", "U521");
  await press("Submit");
  expect(await screen.findByText("5 Mill Road Kochi Kerala India -682001")).toBeVisible();
  await press("Confirm");
  expect(await screen.findByText("Your request has been initiated successfully !")).toBeVisible();
  // `toMatchObject` compares the length of arrays too, so this also proves that a single request
  // was sent. The country was chosen by name but is sent as a code, and the short name, which was
  // never entered, is sent as null.
  expect(bank.sent("POST ext/v1/counterparty")).toMatchObject([
    { cif: "N", prefferedCommMode: "Email", countryCode: "IN", shortName: null },
  ]);
  await openNewestRequest("approver");
  await press("Request Modification");
  await screen.findByText("Sent Back for Modification.");
  // Nothing is entered again before the form is submitted, so the address below can only come from
  // the request that was sent back.
  await openNewestRequest("maker");
  await press("Edit");
  await press("Submit");
  expect(await screen.findByText("5 Mill Road Kochi Kerala India -682001")).toBeVisible();
});

test("the approver of a new program sees its counterparties", async () => {
  await open("program-management-global", { as: "maker" });
  await choose("Type of Program", "Dealer Finance");
  await enter("Program Name", "दक्षिणी विक्रेता");
  await enter("Program Code", "PRG1009");
  await enter("Validity From", "2026-12-01");
  // This date has passed, so Next shows an error instead of moving on. The later date is far
  // enough away to stay valid.
  await enter("Validity To", "2020-01-01");
  await press("Next");
  expect(await screen.findByText("'Program Validity To' date should be a future date.")).toBeVisible();
  await enter("Validity To", "2990-01-01");
  await press("Next");
  // No counterparty is selected yet, which has to stop the submission.
  await press("Submit");
  expect(await screen.findByText("At least One Spoke is mandatory for Program Creation")).toBeVisible();
  await tick("Coast Boutiques");
  expect(screen.queryByRole("checkbox", { name: "Bombay Dye Mart" })).toBeNull(); // is closed
  await press("Submit");
  await press("Confirm");
  expect(await screen.findByText("Your request has been initiated successfully !")).toBeVisible();
  expect(bank.sent("POST ext/v1/program")).toMatchObject([{ anchorId: "000900", productDescription: "Dealer Finance", keyId: null }]);

  // Looks at the request in the role that approves it, to show that the type, the name and the
  // counterparties arrived there.
  await openNewestRequest();
  expect(await screen.findByText("दक्षिणी विक्रेता")).toBeVisible();
  expect(screen.getByText("Dealer Finance")).toBeVisible();
  expect(await screen.findByText("Coast Boutiques")).toBeVisible();
  await press("Approve");
  expect(await screen.findByText("Completed")).toBeVisible();
});

test("a program with a pending change is listed once, and a closed one can only be opened from its card", async () => {
  await open("view-program-search", { as: "founder", params: { role: "B" } });
  const found = within(await screen.findByRole("table", { name: "Program List" }));
  // The length is checked because the stored program and its pending change could otherwise both
  // appear under this name.
  expect(await found.findAllByText("Cotton Suppliers")).toHaveLength(1);
  expect(found.getByText("Modified")).toBeVisible();
  for (const _ of [1, 2]) await userEvent.click(found.getByRole("button", { name: "Dyes, 2024" }));
  expect(await screen.findByText(/can't be viewed, as it isn't active/)).toBeVisible();
  // From the table the closed program led to a message. From its card it opens, with its status
  // shown.
  await pick("Card View");
  await press("Dyes, 2024");
  expect(await beside("Status")).toBe("Closed");
  await back();
  // The list was opened for the role B, so the role has to be changed before this program can be
  // found.
  await pick("Supplier");
  await press("Garment Retailers");
  // Outstanding: 189,000 + 250,000 + 96,000 + 100,000 + 150,000.
  const row = (await within(await screen.findByRole("table", { name: "Counterparties" })).findByText("Northern Retail Ltd")).closest("tr")!;
  // Counts the five invoices whose amounts are added up above. Their total of 785,000 is written
  // with Indian digit groups, as 7,85,000.00.
  expect(within(row).getByText("5")).toBeVisible();
  expect(row).toHaveTextContent("7,85,000.00");
  await press("Edit");
  await press("Next");
  // This counterparty has outstanding invoices and is therefore locked, while one without them can
  // be selected freely.
  expect(await screen.findByRole("checkbox", { name: "Northern Retail Ltd" })).toBeDisabled();
  expect(screen.getByRole("checkbox", { name: "Coast Boutiques" })).toBeEnabled();
});

test("a counterparty that has been closed can be removed from its program", async () => {
  const boutiques = counterparties.find(({ name }) => name === "Coast Boutiques")!;
  const program = programs.find(({ programName }) => programName === "Garment Retailers")!;
  // Changes the shared sandbox data in place, before the form opens, so that the program has a
  // counterparty which is then closed. Tests that run later in this file would see the change
  // unless the data is restored.
  program.ScfTmProgramSpokeMasterDTO.push(spokeOf(boutiques.nonCustomerId, program.programCode, program.keyId!, "1"));
  boutiques.isClosed = true;
  await open("program-management-global", { as: "maker", params: { program } });
  await press("Next");
  // The bank no longer offers this counterparty, so its entry is derived from the program and its
  // name says so. It still has to be ticked, since it is linked until the user removes it.
  const box = await screen.findByRole("checkbox", { name: "Coast Boutiques (no longer offered)" });
  expect(box).toBeChecked();
  await userEvent.click(box);
  await press("Submit");
  await press("Confirm");
  await screen.findByText("Your request has been initiated successfully !");
  // The inner array has to match in length as well, so a leftover entry for the closed
  // counterparty would fail the test.
  expect(bank.sent("PUT ext/v1/program/7002")).toMatchObject([{ ScfTmProgramSpokeMasterDTO: [{ spokeName: "Northern Retail Ltd" }] }]);
});

// The parameters say that the program is active, but the screen has to go by the status that it
// reads, which is Modified.
test("a program can't be edited while the bank processes an earlier change, even if it was opened as active", async () => {
  await open("program-details-view", { as: "founder", params: { programCode: "PRG1001", selectedRole: "B", programStatus: "Active" } });
  expect(await screen.findByText("Cotton Suppliers")).toBeVisible();
  expect(screen.getByText("Modified")).toBeVisible();
  // The waiting above comes first on purpose: before the program has loaded, the button would be
  // absent in any case.
  expect(screen.queryByRole("button", { name: "Edit" })).toBeNull();
});

test("the back button of a program leads to the programs in the same role, wherever the program was opened", async () => {
  const dashboard = await open("view-associated-party-details", { as: "approver", params: { partyId: "000922" } });
  // The program is opened from a party and not from the list, so going back has to lead to a list
  // that wasn't visited before, in the role S that was passed here.
  await dashboard.loadComponent("program-details-view", { programCode: "PRG1002", selectedRole: "S", programStatus: "Active" });
  await screen.findByRole("table", { name: "Counterparties" });
  await back();
  expect(await screen.findByRole("table", { name: "Program List" })).toBeVisible();
  expect(screen.getByRole("radio", { name: "Supplier" })).toBeChecked();
});

test("a party's receivables and payables are shown separately", async () => {
  await open("view-associated-party-details", { as: "approver", params: { partyId: "000933" } });
  // Two per cent off 92,500.50 leaves 90,650.49, which gives 488,650.49 together with the other
  // two amounts.
  const row = (await within(await screen.findByRole("table", { name: "Associated Programs" })).findByText(/Cotton Suppliers/)).closest(
    "tr",
  );
  // 310,000 + 92,500.50 less two per cent + 88,000.
  expect(row).toHaveTextContent("4,88,650.49");
  expect(screen.getByRole("radio", { name: "Payables" })).toBeChecked(); // the only side with programs
  await pick("Receivables");
  expect(await screen.findByText("Currently, there are no 'Receivables' from the spokes")).toBeVisible();
});

test("initials, the letter index and one-line addresses of counterparties", () => {
  // Two words at most count towards the initials, and their case is kept.
  expect([monogram("alpha beta gamma"), monogram("Delta")]).toEqual(["ab", "D"]);
  const parties = ["Anand", "Deccan", "Malwa"].map((name) => ({ name }) as Counterparty);
  // A letter without a party of its own leads to the next party in the alphabet: B finds Deccan
  // and E finds Malwa. After the last party there is nothing to find.
  expect(["A", "B", "E", "Z"].map((letter) => partyUnder(letter, parties)?.name)).toEqual(["Anand", "Deccan", "Malwa", undefined]);
  // The second line already ends in a comma, which must not be doubled when the parts are joined.
  expect(counterpartyAddress({ addressLine1: "Plot 4", addressLine2: "Phase 2,", street: "Hill Road" })).toBe("Plot 4,Phase 2,Hill Road");
  // Without a first line the address counts as empty, even if other parts are filled in.
  expect(counterpartyAddress({ addressLine2: "Phase 2" })).toBe("");
});
