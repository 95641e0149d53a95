/*
 * Drives the finance screens against a sandbox bank and checks the arithmetic of `financeableOf`
 * and `lentOn` directly. The screen tests open a component in a given role, fill in fields by
 * their labels and read what is shown. Many amounts rest on two sandbox invoices, ST-2402
 * (INV0000102) of 250,000 and ST-2403 (INV0000103) of 96,000, in a program that finances 80 per
 * cent. Some tests change the sandbox data or the language of the document, which has to happen
 * before the step that depends on it.
 */
import { invoices } from "@sandbox/supply-chain/data/invoices";
import { programs } from "@sandbox/supply-chain/data/programs";
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { device } from "@/base-models/device";
import { pendingCalls } from "@/base-models/service-base";
import type { Invoice, InvoiceFinance } from "@/records/supply-chain";
import { bank, send } from "@/test/bank";
import { beside, choose, enter, open, openNewestRequest, press, sentBack, tick } from "@/test/open";
import { financeableOf, lentOn } from "./reckoning";

/**
 * Fills in the first part of the request and submits it, which brings up the list of invoices. The
 * party has to come first, as the programs on offer depend on it.
 */
const fillIn = async (party: string, program: string, currency = "Indian Rupee") => {
  await choose("Associated Party Name", party);
  await choose("Program Name", program);
  await choose("Currency to be disbursed", currency);
  await press("Submit");
};

test("finance on accepted invoices is limited to the program's percentage, and a request that was sent back can be resubmitted and approved", async () => {
  await open("request-finance-global", { as: "maker" });
  await choose("Associated Party Name", "Kaveri Dye Works");
  expect(await screen.findByText("You have no program with this party.")).toBeVisible();
  await choose("Associated Party Name", "Malwa Cotton Mills"); // there is only one program with this party, so it's chosen automatically
  expect(await screen.findByText(/not the borrower/)).toBeVisible();
  await fillIn("Northern Retail", "Garment Retailers", "US Dollar");
  const list = within(await screen.findByRole("table", { name: "Accepted Invoices" }));
  expect(await list.findByText("ST-2402")).toBeVisible();
  expect(list.getByRole("columnheader", { name: "Due Date" })).toBeVisible();
  expect(list.queryByText("ST-2399"), "it is already financed").toBeNull();
  expect(list.queryByText("ST-2398"), "it is overdue").toBeNull();
  // Ticked in the reverse of the list's order, so that the check of the sent invoices further down
  // can tell the two orders apart.
  for (const number of ["ST-2403", "ST-2402"]) await userEvent.click(list.getByRole("checkbox", { name: `Select ${number}` }));
  // 80 per cent of 250,000 and of 96,000.
  const amount = await screen.findByRole("textbox", { name: "Amount Requested for Finance" });
  // 200,000 for ST-2402 and 76,800 for ST-2403 make 276,800, shown with Indian digit grouping.
  expect(amount).toHaveValue("2,76,800");
  // One rupee above the maximum is refused, and the message names the maximum itself as still
  // allowed.
  await enter("Amount Requested for Finance", "276801");
  await press("Review");
  expect(await screen.findByText(/^Please enter at most .*2,76,800/)).toBeVisible();
  await enter("Amount Requested for Finance", "200000");
  // The first round unticks the invoice and the second ticks it again. In between, the maximum is
  // just 76,800, below the 200,000 entered, and yet the entry must survive.
  for (const _ of ["without it", "with it again"]) await tick("Select ST-2402");
  expect(amount, "the user's own amount is kept").toHaveValue("2,00,000");
  // When the user goes back and submits again, the invoices are reloaded, and the selected ones stay selected.
  await press(/Request Details/);
  await press("Submit");
  await waitFor(() => expect(screen.getByRole("checkbox", { name: "Select ST-2402" })).toBeChecked());
  expect(await screen.findByRole("textbox", { name: "Amount Requested for Finance" })).toHaveValue("2,00,000");
  await press("Review");
  await press("Confirm");
  expect(await screen.findByText("Your request has been initiated successfully!")).toBeVisible();
  const [sent] = bank.sent("POST ext/v1/finance") as object[];
  // Compares the full list of keys, so an additional property in the request would fail here, as
  // would a different order.
  expect(Object.keys(sent!)).toEqual(["invoiceList", "disbursementCcy", "maxFinancePercentage", "financeAmt"]);
  const invoiceList = [{ invoiceNumber: "ST-2402" }, { invoiceNumber: "ST-2403" }]; // in the order of the list
  expect(sent).toMatchObject({ disbursementCcy: "USD", financeAmt: 200_000, invoiceList });

  // Unmounts the maker's screen. Otherwise the queries, which search the whole document, could
  // find its fields instead of the clerk's.
  cleanup();
  await open("request-finance-global", { as: "clerk" });
  await fillIn("Northern Retail", "Garment Retailers");
  // The clerk has ticked nothing yet: submitting the first part is enough to be told that the
  // invoice is already in a pending request.
  expect(await screen.findByText(/^ST-2402: A request for this already awaits approval: .* made by Meera Iyer/)).toBeVisible();

  await openNewestRequest();
  expect(await screen.findByText("Garment Retailers")).toBeVisible();
  expect(await beside("Amount Requested for Finance")).toContain("₹ 2,00,000.00"); // in the currency of the invoices
  await press("Request Modification");
  await screen.findByText("Sent Back for Modification.");

  // The maker continues with the entries of the request.
  await openNewestRequest("maker");
  await press("Edit");
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Program Name" })).toHaveValue("Garment Retailers"));
  expect(screen.getByRole("combobox", { name: "Associated Party Name" })).toHaveValue("Northern Retail Ltd");
  await press("Submit");
  // Ticks and amount both come back from the request. A newly calculated amount would be 2,76,800,
  // so 2,00,000 shows that the maker's own entry was restored.
  await waitFor(() => expect(screen.getByRole("checkbox", { name: "Select ST-2403" })).toBeChecked());
  expect(screen.getByRole("textbox", { name: "Amount Requested for Finance" })).toHaveValue("2,00,000");
  await press("Review");
  await press("Confirm");
  // Replaced only now, so that the approval alone runs as on a small device, where the table must
  // still have its column for the due date.
  vi.spyOn(device, "small", "get").mockReturnValue(true);
  await openNewestRequest();
  await screen.findByRole("columnheader", { name: "Due Date" });
  await press("Approve");
  await screen.findByText("Completed");
});

test("the amount left to finance is the program's percentage of the accepted amount, less earlier loans and at most what is outstanding", () => {
  const accepted = { invoiceStatus: "Accepted", acceptanceAmount: 1000, outstandingAmount: 1000, currency: "INR" };
  // With 80 per cent of 1,000, 800 is left. An outstanding amount of 600 caps that at 600, and an
  // earlier loan of 300 lowers it to 500. The result has as many decimals as the currency: 266.664
  // becomes 266.66 in rupees, and 266.4 becomes 266 in yen.
  const cases: [invoice: object, percentage: number, left: number][] = [
    [accepted, 80, 800],
    [{ ...accepted, outstandingAmount: 600 }, 80, 600],
    [{ ...accepted, acceptanceAmount: 333.33, outstandingAmount: 333.33 }, 80, 266.66],
    [{ ...accepted, acceptanceAmount: 333, outstandingAmount: 333, currency: "JPY" }, 80, 266],
    [{ ...accepted, financedAmount: 300 }, 80, 500],
  ];
  for (const [invoice, percentage, left] of cases) expect(financeableOf(invoice as Invoice, percentage).left).toBe(left);
});

test("earlier loans reduce the amount that can be borrowed on an invoice, and are shown in its details", async () => {
  // Sends the loan straight to the bank, without the form. The steps below rely on it counting at
  // once, with no approval in between.
  const borrow = (financeAmt: number, ...numbers: string[]) =>
    send("founder", "POST ext/v1/finance", {
      invoiceList: numbers.map((invoiceRefNo) => ({ invoiceRefNo })),
      disbursementCcy: "INR",
      financeAmt,
    });
  await borrow(50_000, "INV0000102");
  await open("request-finance-global", { as: "maker" });
  await fillIn("Northern Retail", "Garment Retailers");
  await tick("Select ST-2402");
  // The maximum of 200,000 for this invoice less the 50,000 just borrowed.
  expect(await screen.findByRole("textbox", { name: "Amount Requested for Finance" })).toHaveValue("1,50,000");

  cleanup();
  await borrow(38_400, "INV0000103");
  await open("view-invoice-details", { as: "maker", params: { invoiceNo: "INV0000103", role: "S" } });
  expect(await beside("Financed Amount")).toContain("38,400.00");

  cleanup();
  // 150,000 is left on the first invoice and 76,800 − 38,400 = 38,400 on the second, 188,400
  // together. The first one's share brings its loans to 50,000 + 150,000 = 200,000.
  await borrow(188_400, "INV0000102", "INV0000103"); // all that is left to borrow
  await open("view-invoice-details", { as: "maker", params: { invoiceNo: "INV0000102", role: "S" } });
  expect(await beside("Financed Amount")).toContain("2,00,000.00");
});

test("if the program of a finance request that was sent back no longer exists, the user has to choose another one", async () => {
  await open("request-finance-global", { as: "maker" });
  await fillIn("Northern Retail", "Garment Retailers");
  await tick("Select ST-2402");
  await press("Review");
  await press("Confirm");
  // Waits until the request has been sent, since the program must still exist up to then.
  await screen.findAllByText(/initiated successfully|Pending/);
  // Removes the program from the array itself, so that the sandbox, which shares it, no longer
  // finds it either.
  programs.splice(
    programs.findIndex(({ programName }) => programName === "Garment Retailers"),
    1,
  );
  await sentBack("maker", "approver");
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Associated Party Name" })).toHaveValue("Northern Retail Ltd"));
  await press("Submit");
  // The party is restored from the request, but the program can't be, so submitting marks that
  // field as invalid.
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Program Name" })).toBeInvalid());
});

test("a loan on several invoices is divided in proportion to what was left on each, also if one of them had an earlier loan", () => {
  // At 80 per cent, the maxima are 483,726.56, 29,267.26 and 60,311.59, which add up to
  // 573,305.41. The amounts are uneven on purpose of the check: their shares don't come out in
  // whole paise.
  const invoices = [604_658.2, 36_584.08, 75_389.49].map((acceptanceAmount, at) => ({
    invoiceRefNo: `INV${at}`,
    acceptanceAmount,
    outstandingAmount: acceptanceAmount,
    currency: "INR",
  })) as Invoice[];
  const loan = (day: number, financeAmt: number, ...of: number[]) => ({
    financeDate: `2027-03-0${day}`,
    financeAmt,
    financeAmtCcy: "INR",
    invoiceList: of.map((at) => invoices[at]),
  });
  // Works out what was lent on the invoices by all the loans, then what is left on them. An
  // invoice without a loan has no entry in the map, so its financed amount is undefined.
  const leftAfter = (...loans: object[]) => {
    const lent = lentOn(loans as InvoiceFinance[], 80);
    return invoices.map((one) => financeableOf({ ...one, financedAmount: lent.get(one.invoiceRefNo) }, 80).left);
  };
  const first = loan(1, 29_267.26, 1); // the maximum for this invoice
  expect(leftAfter(first)).toEqual([483_726.56, 0, 60_311.59]);
  // The later loan is listed first, but the loans count by date. The first one has used up INV1,
  // so the whole 60,311.59 falls on INV2 and leaves nothing there.
  expect(leftAfter(loan(2, 60_311.59, 1, 2), first)).toEqual([483_726.56, 0, 0]);
  // 63,259.31 and 510,046.10 are together exactly the sum of the maxima, so no paisa may be lost
  // or left over when the shares are rounded.
  expect(leftAfter(loan(2, 510_046.1, 0, 1, 2), loan(1, 63_259.31, 0, 1, 2))).toEqual([0, 0, 0]);
  const loans = [first, loan(2, 60_311.59, 1, 2), loan(3, 1000, 1)] as InvoiceFinance[];
  // At 40 per cent, INV1 would allow only 14,633.63, less than was already lent on it. The second
  // loan still adds nothing to it, and the third, which is on this invoice alone, counts in full:
  // 29,267.26 + 1,000 = 30,267.26.
  expect(lentOn(loans, 40).get("INV1"), "also if the program now finances a smaller share").toBe(30_267.26);
});

test("if the party is changed while its programs are loading, the request is about the new party, and the form can be cleared", async () => {
  await open("request-finance-global", { as: "maker" });
  // Two holds on the same call, one for each party chosen below, so that the party changes while
  // the first answer is still due.
  const answers = [bank.hold("GET ext/v1/programs"), bank.hold("GET ext/v1/programs")];
  await choose("Associated Party Name", "Malwa Cotton Mills");
  await choose("Associated Party Name", "Northern Retail");
  await choose("Program Name", "Garment Retailers");
  for (const answer of answers) answer();
  // Both answers must have arrived before the form is continued. Otherwise the test could pass
  // before a late answer for the first party had any effect.
  await waitFor(() => expect(pendingCalls.get()).toBe(0));
  await choose("Currency to be disbursed", "US Dollar");
  await press("Submit");
  expect(await screen.findByText("ST-2402")).toBeVisible();
  await press(/Request Details/);
  await press("Clear");
  expect(screen.getByRole("combobox", { name: "Associated Party Name" })).toHaveValue("");
});

test("only authorised finances are listed, and their details show the interest and the linked invoices", async () => {
  // Tax is added before the screens load the invoices, because without it the amounts before and
  // after tax would be equal and the checks below would prove nothing.
  for (const number of ["ST-2403", "ST-2405"]) invoices.find(({ invoiceNumber }) => invoiceNumber === number)!.taxPercentage = 5;
  await open("view-finances", { as: "approver" });
  const list = within(await screen.findByRole("table", { name: "List of Finances" }));
  expect(await list.findByText("FIN0000503")).toBeVisible();
  expect(list.queryByText("FIN0000504")).toBeNull();
  await press("FIN0000502");
  // The rate is for a year of 365 days: 80,000 × 0.095 × 10 / 365 = 208.22. The label of the
  // interest occurs more than once on the screen, so the check takes the last one.
  expect(await beside("Interest Rate")).toContain("9.5 %");
  // 80,000 for ten days at 9.5 per cent.
  expect(screen.getAllByText("Interest Charged").at(-1)!.nextSibling).toHaveTextContent("208.22");
  await press("View Linked Invoices");
  const rowOf = async (number: string) => (await screen.findByText(number)).closest("tr");
  expect(await rowOf("ST-2405"), "before its tax, as in the list of invoices").toHaveTextContent("2,00,000.00");

  cleanup();
  await open("request-finance-global", { as: "maker" });
  await fillIn("Northern Retail", "Garment Retailers");
  // 96,000 with 5 per cent tax is 100,800. The pattern also fixes the order of the two columns.
  expect(await rowOf("ST-2403")).toHaveTextContent(/ 96,000\.00.*1,00,800\.00/); // the accepted amount includes tax
});

test("the statuses of finances and counterparties are shown in the user's language", async () => {
  // The language has to be set before the modules are loaded again. The `open` imported at the top
  // belongs to modules loaded earlier, so the test resets them and imports a new one.
  document.documentElement.lang = "fr";
  vi.resetModules();
  const { open: openInFrench } = await import("@/test/open");
  await openInFrench("view-finances", { as: "maker" });
  expect((await screen.findByText("FIN0000503")).closest("tr")).toHaveTextContent("En retard");
  await press("FIN0000503");
  expect(await beside("État")).toContain("En retard");

  cleanup();
  await openInFrench("view-associated-party-details", { as: "approver", params: { partyId: "000922" } });
  expect(await beside("État du KYC")).toContain("Vérifié");
});
