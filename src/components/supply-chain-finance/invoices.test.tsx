/*
 * Operates the invoice screens as a user would, against a simulated bank, and checks what is
 * displayed and in places also what was sent. Most tests open a screen as a certain user, fill it
 * in, confirm, and then read the outcome or continue as approver with the newest request. The
 * imported invoices are the bank's own records, which some tests change directly to imitate other
 * users. Where a test goes on as someone else, it calls cleanup first, so that the previous screen
 * can't satisfy the next query. The last two tests call the calculation and the discount check
 * without a screen.
 */
import { invoices } from "@sandbox/supply-chain/data/invoices";
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import type { NewInvoice } from "@/records/supply-chain";
import { bank, loseAnswer, send, tell } from "@/test/bank";
import { beside, choose, enter, open, openNewestRequest, openTab, pick, press, tick } from "@/test/open";
import { discountFault } from "./invoice-entry";
import { reckonInvoice } from "./reckoning";

/**
 * Fills in everything an invoice needs, but with a due date one day before the invoice date. A
 * caller has to enter a later due date before the invoice can be saved.
 */
const fillIn = async (number: string, amount: string) => {
  // The buyer comes first because the programs on offer depend on it.
  await choose("Buyer Name", "Northern Retail");
  await choose("Program Name", "Garment Retailers");
  await enter("Customer Invoice No", number);
  await choose("Currency", "Indian Rupee");
  await enter("Invoice Date", "2990-01-10");
  await enter("Invoice Due Date", "2990-01-09");
  await enter("Invoice Amount", amount);
};

/**
 * Finds the table by its accessible name, then the cell by its text, and returns the whole row.
 * The text must occur just once in that table, or findByText throws.
 */
const row = async (table: string, text: string) =>
  (await within(await screen.findByRole("table", { name: table })).findByText(text)).closest("tr")!;

test("several invoices and a template are reviewed and sent at once, and each invoice has its own outcome", async () => {
  await open("multiple-invoice-creation", { as: "founder" });
  // Nothing has been saved at this point, so there is nothing to submit.
  await press("Submit");
  expect(await screen.findByText("Please save your invoices")).toBeVisible();
  await fillIn("ST-9101", "1234");
  await press("Save");
  // The due date from fillIn, 2990-01-09, is still before the invoice date, 2990-01-10.
  expect(await screen.findByText(/Enter a date/)).toBeVisible();
  await enter("Invoice Due Date", "2990-02-10");
  // The two values fail for different reasons, each with its own message: the first is below zero,
  // the second has three decimals.
  for (const [wrong, told] of [
    ["-1", "Please enter a valid discount percentage"],
    ["12.345", "The discount percentage can't be more than 100, with two decimals at most"],
  ] as const) {
    await enter("Discount Percentage", wrong);
    await press("Save");
    expect(await screen.findByText(told)).toBeVisible();
  }
  await enter("Discount Percentage", "7.5");
  await enter("Tax Percentage", "18");
  // 7.5% of 1234 is 92.55, which leaves 1141.45. 18% tax on that is 205.461, rounded to 205.46,
  // and the sum is 1346.91.
  expect(screen.getByRole("group", { name: "Total Invoice Amount" })).toHaveTextContent("1,346.91");
  await press("Save");
  // dispatchEvent returns false if a listener has called preventDefault, which is how a page makes
  // the browser ask before it is left.
  expect(window.dispatchEvent(new Event("beforeunload", { cancelable: true })), "the browser asks before entries are lost").toBe(false);
  await press("Add Invoice");
  // The form accepts the number, since only the bank finds the duplicate. That gives the batch one
  // success and one failure.
  await fillIn("ST-2401", "10"); // this number is already used
  await enter("Invoice Due Date", "2990-02-10");
  await press("Save");
  await pick("Yes");
  await enter("Template Name", "Monthly shirts");
  // A template name has to be checked before it is submitted, so this attempt only produces a
  // message.
  await press("Submit");
  expect(await screen.findByText("Please check the availability")).toBeVisible();
  // "Monthly shirts" is the name of an existing template, the one that the next test loads.
  await press("Check Availability");
  expect(await screen.findByText("Unavailable")).toBeVisible();
  await enter("Template Name", "Winter");
  // The name is free if the bank finds no template for it, so this error has to be read as
  // "Available" and not as a failure.
  bank.fail("GET invoiceTemplate/Winter", 400, "There is no such template."); // some banks respond with 400 instead of 404
  await press("Check Availability");
  expect(await screen.findByText("Available")).toBeVisible();
  await press("Submit");
  // One button for each of the two invoices. Collapsing the panels has to remove both.
  expect(await screen.findAllByRole("button", { name: "Preview Invoice" })).toHaveLength(2);
  await press("Collapse All");
  expect(screen.queryByRole("button", { name: "Preview Invoice" })).toBeNull();
  await press("Expand All");
  await userEvent.click(screen.getAllByRole("button", { name: "Preview Invoice" })[0]!);
  const sheet = within(await screen.findByRole("dialog"));
  expect(await sheet.findByText("Sample Textiles Ltd")).toBeVisible();
  // The sheet must agree with the total in the form: 1,141.45 + 205.46 = 1,346.91.
  const figures = { "Net Invoice Amount": "₹ 1,141.45", "Tax Value": "₹ 205.46", "Total Invoice Amount": "₹ 1,346.91" };
  // The value is expected in the element right after its label.
  for (const [label, figure] of Object.entries(figures)) expect(sheet.getByText(label).nextSibling).toHaveTextContent(figure);
  await userEvent.keyboard("{Escape}");
  // Goes back from the review to the form and opens an invoice for editing there. After going
  // forward again, the review has to confirm what it showed before.
  history.back();
  await press("Edit: Invoice 1"); // changes in the form don't affect the open review
  history.forward();
  await press("Confirm");
  expect(await screen.findByText(/creation has been Failed.*Template is saved Successfully/)).toBeVisible();
  // The reason starts with the invoice number, so that the user can tell which one of the batch
  // failed.
  expect(await beside("Reason")).toMatch(/^ST-2401: /);
  await press("Click here to view the Status of the invoice(s)");
  // The successful invoice has a reference from the bank, and a dash in place of a reason.
  expect(await row("Invoice Create Details", "ST-9101")).toHaveTextContent(/INV\d{7}.*1,346\.91.*Success.*-/);
  expect(await row("Invoice Create Details", "ST-2401")).toHaveTextContent(/Failed.*You have already sent an invoice "ST-2401"/);
  // toMatchObject compares the length of arrays too, so this also proves that the first request
  // carries a single invoice. An order date that wasn't entered is sent as null, and missing
  // commodities as an empty list.
  expect(bank.sent("POST ext/v1/invoice")[0]).toMatchObject({
    invoiceList: [
      { amount: 1234, discountAmount: 92.55, invoiceCommodityGridList: [], buyerName: "Northern Retail Ltd", purchaseOrderDate: null },
    ],
  });
  // Only the failed invoice returns to the form, with its entries intact, so that the successful
  // one isn't sent twice.
  await press("Check Failed Invoices");
  expect(await screen.findByRole("textbox", { name: "Customer Invoice No" })).toHaveValue("ST-2401");
  expect(screen.getByRole("textbox", { name: "Invoice Amount" })).toHaveValue("10");
});

test("a template fills in an empty form, and its invoices can also be added to those that were entered", async () => {
  await open("multiple-invoice-creation", { as: "founder" });
  await openTab("Template");
  await press("Monthly shirts");
  // The form was still empty, so the template fills it without asking. The amount has Indian digit
  // grouping.
  expect(await screen.findByRole("textbox", { name: "Invoice Amount" })).toHaveValue("2,10,000");
  await enter("Customer Invoice No", "ST-9201");
  await enter("Invoice Date", "2990-01-10");
  await enter("Invoice Due Date", "2990-02-10");
  await press("Save");
  expect(await screen.findByText("Garment Retailers")).toBeVisible();
  await press("Add Invoice");
  // This entry would be lost if the template replaced the form, which is why the user is asked in
  // the next steps.
  await enter("Customer Invoice No", "ST-9202"); // not saved yet
  await openTab("Template");
  await press("Monthly shirts");
  // "No" keeps the existing entries and adds the template's invoice after them.
  await press("No");
  const numbers = await screen.findAllByRole("textbox", { name: "Customer Invoice No" });
  // The unsaved invoice comes first and keeps its number. The one from the template has none yet,
  // as each invoice needs its own.
  expect(numbers.map((box) => (box as HTMLInputElement).value)).toEqual(["ST-9202", ""]);
  // The saved invoice is displayed as text, not as a text box, so it isn't among the numbers
  // above.
  expect(screen.getByText("ST-9201")).toBeVisible();
});

test("the message that a buyer has no programs doesn't appear while they are loading", async () => {
  // Holds back the answer with the counterparties, so that the form can be examined while it is
  // still loading.
  const release = bank.hold("GET ext/v1/counterparties");
  const sent = { buyerId: "000922", programCode: "PRG1002", invoiceNumber: "ST-9401" } as NewInvoice;
  await open("multiple-invoice-creation", { as: "maker", params: { invoices: [sent] } });
  expect(await screen.findByRole("textbox", { name: "Customer Invoice No" })).toHaveValue("ST-9401");
  // The form already has a buyer but no programs for it yet. That mustn't be taken for a buyer
  // without programs.
  expect(screen.queryByRole("dialog")).toBeNull();
  // Once the answer is there, the program code from the parameters has to show up as its name.
  release();
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Program Name" })).toHaveValue("Garment Retailers"));
});

test("an invoice with commodities awaits approval, and the approver sees its total", async () => {
  await open("multiple-invoice-creation", { as: "maker" });
  await fillIn("ST-9301", "1");
  await enter("Invoice Due Date", "2990-02-10");
  // The form has more than one question with "Yes" as an answer; the first one is about
  // commodities.
  await userEvent.click(screen.getAllByRole("radio", { name: "Yes" })[0]!);
  await press("Add Commodity");
  await enter("Name", "Yarn");
  await enter("Quantity", "3");
  await enter("Cost per unit", "0.1");
  await press("Done");
  await press("Save");
  await press("Submit");
  await press("Confirm");
  expect(await screen.findByText(/initiated successfully!/)).toBeVisible();
  await openNewestRequest();
  expect(await screen.findByText("Yarn")).toBeVisible();
  expect(await beside("Name of Program")).toContain("Garment Retailers");
  // 3 × 0.1 is 0.30000000000000004 in floating point, so this needs rounding. It also shows that
  // the commodities determine the amount, not the 1 from fillIn.
  expect(await beside("Total Invoice Amount")).toContain("0.30");
  await press("Approve");
  expect(await screen.findByText("Completed")).toBeVisible();
  // The reference is only assigned when the approved request is carried out.
  expect(screen.getByText(/^INV\d{7}$/)).toBeVisible();
});

test("an invoice isn't saved with prices that its new currency doesn't have", async () => {
  // Puts the yen on offer, a currency without decimals. The price of 1.5 was valid in rupees and
  // isn't any more after the change.
  tell("GET currency", () => ({ currencyList: [{ code: "JPY", description: "Yen" }] }));
  const yarn = { commodityName: "Yarn", quantity: 1, costPerUnit: 1.5 };
  const sent = { currency: "INR", invoiceCommodityGridList: [yarn] } as NewInvoice;
  await open("multiple-invoice-creation", { as: "maker", params: { invoices: [sent] } });
  await choose("Currency", "Yen");
  await press("Save");
  expect(await screen.findByText("Cost per unit: Please enter a whole number. Decimals are not allowed.")).toBeVisible();
});

test("an approver reads the total that the bank will book, not the one in the request", async () => {
  // The total of 1 contradicts the other figures on purpose: 1234 less 7.5% plus 18% tax is
  // 1,346.91. The approver's review has to reckon it again rather than display what the request
  // says.
  const invoice = {
    invoiceNumber: "ST-9501",
    invoiceDate: "2990-01-10",
    invoiceDueDate: "2990-02-10",
    buyerId: "000922",
    programCode: "PRG1002",
    currency: "INR",
    amount: 1234,
    discountPercentage: 7.5,
    taxPercentage: 18,
    totalInvoiceAmount: 1,
  };
  await send("maker", "POST ext/v1/invoice", { invoiceList: [invoice] });
  await openNewestRequest();
  expect(await beside("Total Invoice Amount")).toContain("1,346.91");
});

test("a supplier changes an invoice until the buyer has decided on it", async () => {
  await open("view-invoice", { as: "maker", params: { role: "S" } });
  await press("ST-2401");
  await press("Edit");
  await enter("Payment Terms", "30 days net");
  // Duplicates a commodity. The quantity entered next belongs to the copy.
  await press("Copy");
  await enter("Quantity", "1");
  await press("Review");
  // A change is reviewed next to the stored value, so both the old and the new terms have to
  // appear, in this order.
  expect(await beside("Payment Terms")).toMatch(/60 days net.*30 days net/);
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  const [sent] = bank.sent("PUT ext/v1/invoice/INV0000101");
  expect(sent).toMatchObject({ invoiceRefNo: "INV0000101", invoiceStatus: "Raised", paymentTerms: "30 days net" });
  // The form sends back only the stored values on its own list, and the financed amount isn't one
  // of them.
  expect(sent, "it's for reading only").not.toHaveProperty("financedAmount");
  // The copy must not keep the code of the commodity it was made from, or there would be two with
  // the code C1.
  expect(sent).toMatchObject({ invoiceCommodityGridList: [{ commodityCode: "C1" }, { commodityCode: null, quantity: 1 }] });
  await openNewestRequest();
  // The approver sees the same comparison, because the stored invoice remains unchanged until the
  // approval.
  expect(await beside("Payment Terms")).toMatch(/60 days net.*30 days net/);
  expect(await beside("Total Invoice Amount")).toContain("1,89,472.50");
  await press("Approve");
  await screen.findByText("Completed");

  cleanup();
  // The buyer sees the approved change, but can't edit the invoice.
  await open("view-invoice-details", { as: "buyer", params: { invoiceNo: "INV0000101", role: "B" } });
  expect(await screen.findByText("30 days net")).toBeVisible();
  expect(screen.queryByRole("button", { name: "Edit" })).toBeNull();
  await press("Reject");
  // A rejection needs comments, so confirming without any only leads to a message.
  await press("Yes");
  expect(await screen.findByText("Please Enter Valid Comments")).toBeVisible();
  await enter("Comments", "Wrong size");
  await press("Yes");
  expect(await screen.findByText("Invoice have been rejected successfully")).toBeVisible();

  cleanup();
  await open("view-invoice-details", { as: "maker", params: { invoiceNo: "INV0000101", role: "S" } });
  expect(await screen.findByText("Wrong size")).toBeVisible();
  // After the buyer's decision, not even the supplier can edit the invoice.
  expect(screen.queryByRole("button", { name: "Edit" })).toBeNull();
});

test("invoices are found by their amount, without a currency to choose first", async () => {
  await open("view-invoice", { as: "maker", params: { role: "S" } });
  await press("More Search Options");
  // The search compares the amount before tax, so this is the figure that the list has to show.
  expect(await row("Invoice List", "ST-2401")).toHaveTextContent("1,80,000.00"); // before tax, as in the invoice's details
  // One rupee more than the amount of ST-2401, which therefore drops out of the result.
  await enter("Invoice Amount Range From", "180001");
  await press("Search");
  expect(await screen.findByRole("button", { name: "ST-2402" })).toBeVisible();
  expect(screen.queryByRole("button", { name: "ST-2401" })).toBeNull();
});

test("the outstanding invoices of a party in a program are limited to one currency, until the search is cleared", async () => {
  // Hides the helper of the same name within this test. The values become the screen's parameters
  // and act as a search that is already filled in.
  const row = { spokeId: "000922", programCode: "PRG1002", currency: "INR", showOutstanding: true };
  await open("view-invoice", { as: "maker", params: { role: "S", ...row } });
  await screen.findByRole("button", { name: "ST-2402" });
  expect(screen.queryByRole("button", { name: "ST-2404" })).toBeNull();
  // Clearing also removes the conditions that came with the parameters, so ST-2404 appears and the
  // program is empty.
  await press("Clear");
  expect(await screen.findByRole("button", { name: "ST-2404" })).toBeVisible();
  expect(screen.getByRole("combobox", { name: "Program Name" })).toHaveValue("");
});

test("the buyer accepts several received invoices at once, and sees which of them failed", async () => {
  await open("invoice-accept-reject", { as: "founder" });
  const list = within(await screen.findByRole("table", { name: "Invoices List" }));
  expect(await list.findByText("MCM-118")).toBeVisible();
  // This invoice belongs to the same bank data, but isn't one that this user can decide on here.
  expect(list.queryByText("ST-2401")).toBeNull();
  await press("Accept");
  expect(await screen.findByText("You need to select at least one invoice to proceed.")).toBeVisible();
  // Ticks the boxes from bottom to top, so that the order of selection differs from the order of
  // the list. The check of the selected invoices below depends on that.
  for (const box of list.getAllByRole("checkbox").toReversed()) await userEvent.click(box);
  await waitFor(() => expect(screen.queryByText("You need to select at least one invoice to proceed.")).toBeNull());
  await press("Comments");
  // Opening the comments moves the focus to the field of the first invoice.
  expect(screen.getByLabelText("MCM-118, Malwa Cotton Mills")).toHaveFocus();
  // Comments can't contain these characters, so the next attempt to decide stops with a message.
  await enter("MCM-118, Malwa Cotton Mills", "<b>");
  await press("Reject");
  expect(await screen.findByText("Please Enter Valid Comments")).toBeVisible();
  await enter("MCM-118, Malwa Cotton Mills", "Well packed");
  await press("Accept");
  expect(await row("Selected Invoices", "MCM-118")).toHaveTextContent("Well packed");
  expect(screen.getByRole("table", { name: "Selected Invoices" })).toHaveTextContent(/MCM-118.*DG-55.*MCM-119/); // in the order of the list
  expect(await row("Selected Invoices", "MCM-119"), "with the total that will be owed").toHaveTextContent(/92,500\.50.*90,650\.49/);
  // In the meantime, another user has rejected one of the invoices, and another one has a higher amount.
  invoices.find(({ invoiceRefNo }) => invoiceRefNo === "INV0000201")!.decision = "REJECTED";
  // The user has reviewed 92,500.50 for this invoice, so the bank must not accept it at the new
  // amount.
  invoices.find(({ invoiceRefNo }) => invoiceRefNo === "INV0000202")!.amount = 99_000;
  await press("Confirm");
  expect((await screen.findByText(/submitted for Acceptance have been Failed/)).parentNode).toHaveTextContent(/^Partly Accepted/);
  // MCM-118 was rejected and MCM-119 has changed in the meantime, which leaves DG-55 as the only
  // success.
  expect(await beside("Status")).toContain("Failed: 2, Success: 1");
  expect(await beside("Reason")).toContain("MCM-118: This invoice is already rejected");
  // The confirmation lists only what was accepted, and its total leaves out the two failures.
  expect(await beside("Invoice No")).toBe("DG-55");
  expect(await beside("Total Invoice Amount")).toBe("₹ 64,000.00");
  await press("Click to view details");
  expect(await row("Invoice Details", "MCM-118")).toHaveTextContent(/Failed.*This invoice is already rejected/);
  // The row keeps the amount that the user decided on, not the 99,000 that the bank has now.
  expect(await row("Invoice Details", "MCM-119")).toHaveTextContent(/92,500\.50.*Failed.*has changed this invoice/);
  expect(await row("Invoice Details", "DG-55")).toHaveTextContent("Success");
});

test("if the response to an acceptance is lost or empty, the invoices aren't shown as failed", async () => {
  // Brings the screen to the point just before the confirmation. Each of the three cases below
  // starts from here and then breaks the connection in its own way.
  const begin = async () => {
    await open("invoice-accept-reject", { as: "founder" });
    await tick(/MCM-118/);
    await press("Accept");
    await row("Selected Invoices", "MCM-118");
  };
  await begin();
  // The bank carries out the request, but its answer doesn't arrive. The app still has to report
  // the acceptance.
  loseAnswer("POST batch");
  await press("Confirm");
  expect(await screen.findByText("Invoice have been accepted successfully")).toBeVisible();
  expect(await beside("Invoice No")).toContain("MCM-118");
  cleanup();

  // The first case has accepted MCM-118, and the next one has to select it again.
  bank.reset();
  await begin();
  // Keeps the present fetch, so that the stub can pass on everything except the batch without
  // calling itself.
  const { fetch } = globalThis;
  // An error status with an empty body doesn't say what happened to the invoice, so its status has
  // to be "Unknown" and not "Failed".
  const part = { status: 500, header: {}, responseText: "{}" };
  // Creates a new Response for each call, since the body of a Response can be read only once.
  const answer = () => Response.json({ batchDetailResponseDTOList: [part] });
  vi.stubGlobal("fetch", (address: string, init?: RequestInit) => (address === "/pern/v1/batch" ? answer() : fetch(address, init)));
  await press("Confirm");
  expect(await screen.findByText(/^Accept \/ Reject Invoice may have gone through/)).toBeVisible();
  expect(screen.getByText("Unknown")).toBeVisible();
  cleanup();

  bank.reset();
  await begin();
  const connected = globalThis.fetch;
  vi.stubGlobal("fetch", async (address: string, init?: RequestInit) => {
    // The request is passed on before the error is thrown, so the bank has already acted when the
    // connection seems to fail.
    const answer = await connected(address, init);
    // Requests for invoices fail as well, so the app can't look up whether the acceptance went
    // through. A TypeError is what fetch rejects with when the network fails.
    if (/batch|invoice/.test(address)) throw new TypeError("Failed to fetch");
    return answer;
  });
  await press("Confirm");
  expect(await screen.findByText(/^This may already have been accepted/)).toBeVisible();
});

test("while the acceptance of an invoice awaits approval, another user can't reject it", async () => {
  // INV0000203 is DG-55, the invoice that the second user tries to reject below.
  await open("view-invoice-details", { as: "maker", params: { invoiceNo: "INV0000203", role: "B" } });
  await press("Accept");
  expect(await row("Selected Invoices", "DG-55")).toHaveTextContent("64,000.00");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  cleanup();
  // A different user, so the refusal depends on the pending request and not on who made it.
  await open("invoice-accept-reject", { as: "clerk" });
  await tick(/DG-55/);
  await press("Reject");
  await press("Confirm");
  expect(await beside("Reason")).toContain("Another request for this already awaits approval.");
  expect(await beside("Status")).toContain("Failed");
  expect(screen.queryByText("Decision")).toBeNull();
  // The newest request is still the acceptance, as the rejection never became one.
  await openNewestRequest();
  expect(await row("Selected Invoices", "DG-55")).toHaveTextContent("Deccan Ginning Co");
  expect(await beside("Decision")).toContain("Accept");
  await press("Approve");
  await screen.findByText("Completed");
});

test("the approver of a cancellation sees the buyer, and afterwards nothing is outstanding", async () => {
  await open("view-invoice-details", { as: "maker", params: { invoiceNo: "INV0000101", role: "S" } });
  await press("Cancel Invoice");
  await press("Yes");
  await screen.findByText("Pending for Approval");
  await openNewestRequest();
  // The supplier cancels its own invoice, so the other party, the buyer, is the one worth naming.
  expect(await row("Selected Invoices", "ST-2401")).toHaveTextContent("Northern Retail Ltd");
  await press("Approve");
  await screen.findByText("Completed");
  cleanup();
  await open("view-invoice-details", { as: "maker", params: { invoiceNo: "INV0000101", role: "S" } });
  expect(await beside("Outstanding Amount")).toContain("0.00");
});

test("invoices aren't shown as accepted while the decision awaits approval", async () => {
  await open("invoice-accept-reject", { as: "maker" });
  // One selected invoice is enough, as this test is only about the message.
  await userEvent.click((await within(await screen.findByRole("table", { name: "Invoices List" })).findAllByRole("checkbox"))[0]!);
  await press("Accept");
  await press("Confirm");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();
  expect(screen.queryByText(/accepted successfully/)).toBeNull();
});

test("all invoices can be selected at once, with comment fields for the first ten until the user asks for more", async () => {
  const [raised] = invoices;
  // Each copy needs its own reference and number to count as a separate invoice. With the one from
  // the same supplier that is already there, this makes 13.
  for (let at = 0; at < 12; at++) invoices.push({ ...raised!, invoiceRefNo: `INV20000${at}`, invoiceNumber: `NR-${at}` });
  await open("invoice-accept-reject", { as: "buyer" });
  await tick("Select All");
  await press("Comments");
  const comments = () => screen.getAllByRole("textbox", { name: /Sample Textiles/ });
  // The limit applies to the comment fields, not to the selection: all the invoices are ticked.
  expect(comments()).toHaveLength(10);
  await press("Comment On More Invoices");
  expect(comments()).toHaveLength(13);
});

test("an invoice's total is the sum of its rounded amounts", () => {
  const totalOf = (amount: number) =>
    reckonInvoice({ amount, discountPercentage: 2.5, taxPercentage: 18, currency: "INR" }).totalInvoiceAmount;
  // 2.5% of 140.16 is rounded to 3.50, which leaves 136.66; with 24.60 tax that is 161.26.
  // Rounding only at the end would give 161.25. For 3845.02 the difference goes the other way:
  // 4423.69 instead of 4423.70.
  expect([140.16, 3845.02].map(totalOf)).toEqual([161.26, 4423.69]);
});

test("a discount goes from 0 to 100 per cent, with two decimals at most", () => {
  // An empty field means no discount and is allowed. Both limits are included, and text is
  // accepted if it is a number.
  for (const value of [null, "", 0, 100, "100.00", 7.25]) expect(discountFault(value)).toBe("none");
  // These are numbers, but above 100 or with too many decimals. Below zero or not a number at all
  // is a fault of its own, because the form has another message for it.
  for (const value of [100.5, 101, 12.345, 1000, 100.01]) expect(discountFault(value)).toBe("invalid");
  for (const value of [-1, "ten"]) expect(discountFault(value)).toBe("error");
});
