/*
 * Tests the pages for issued letters of credit through the user interface: search, the sections of
 * one letter, and the adding and removing of documents. Each test opens a screen in the role of a
 * maker, viewer or approver, acts by the labels a user sees, and then checks the page, the
 * requests that `bank` recorded or the sandbox's own records. Expected numbers and names come from
 * the sandbox data, so a change there can break tests here.
 */
import { contents } from "@sandbox/data/contents";
import { letters } from "@sandbox/trade/data/contracts";
import { screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { back, beside, choose, enter, open, openNewestRequest, openTab, press, rowOf } from "@/test/open";

/**
 * Finds import and export letters alike, by numbers that begin with 1003ILC or 1003ELC. It rejects
 * if there are none, so it can't be used to prove that a list is empty.
 */
const listed = () => screen.findAllByRole("button", { name: /^1003[IE]LC/ });

test("letters of credit can be searched, and the search is kept while the user looks at one of them", async () => {
  const dashboard = await open("import-lc", { as: "maker" });
  expect(await listed()).toHaveLength(5);

  // The upper limit is one below the lower, 499999 against 500000, so a message appears. With
  // 980000 the range is valid and the search goes through.
  await press("More search options");
  await enter("Amount From", "500000");
  await enter("Amount To", "499999");
  await press("Search");
  expect(await screen.findByText("To amount cannot be less than from amount")).toBeVisible();
  await enter("Amount To", "980000");
  await choose("Expiry Status", "Not Expired");
  await press("Search");
  // The five earlier rows may still be there right after the press, and `listed` would be content
  // with them. The count is therefore repeated until only one is left.
  await waitFor(async () => expect(await listed()).toHaveLength(1));

  await press("1003ILC00044");
  expect(await screen.findByRole("heading", { name: "LC Number 1003ILC00044" })).toBeVisible();
  dashboard.hideDetails();
  // The field shows 980000 with Indian grouping, 9,80,000. Finding it filled in after the details
  // are closed proves that the search form was kept, and the next line proves the same of the
  // results.
  expect(await screen.findByRole("textbox", { name: "Amount To" })).toHaveValue("9,80,000");
  expect(await listed()).toHaveLength(1);
});

test("an export letter of credit shows what was drawn under it and its applicant, and a bill can be started from it", async () => {
  await open("export-lc", { as: "maker" });
  const row = (await screen.findByRole("button", { name: "1003ELC00018" })).closest("tr")!;
  expect(row).toHaveTextContent("₹ 5,50,000.00");
  // The button is looked up within the row, as other rows can have a button of the same name.
  await userEvent.click(within(row).getByRole("button", { name: /details/i }));
  expect(await screen.findByText("Total Amount")).toBeVisible();
  expect(screen.getByText("₹ 9,50,000.00")).toBeVisible();

  await press("1003ELC00018");
  const applicant = await screen.findByText("Applicant Name");
  // The value has no label of its own to search by, so it is checked through the element that
  // holds both it and its caption.
  expect(applicant.parentElement).toHaveTextContent("Seine Linen");
  const menu = screen.getByRole("navigation", { name: "View LC Details" });
  // Comparing the whole list checks the order too, and that nothing else is offered. "Guarantee",
  // which the next test opens for an import letter, is not in it.
  expect(
    within(menu)
      .getAllByRole("button")
      .map(({ textContent }) => textContent),
  ).toEqual(["View LC Details", "Amendments", "Bills", "Attached Documents", "Charges", "Swift Messages", "Advice", "Banks"]);

  await press("Bills");
  await press("Initiate Bill");
  // Both values are looked up as contents of form fields, so the new bill must have been filled in
  // from the letter.
  expect(await screen.findByDisplayValue("1003ELC00018")).toBeVisible();
  expect(screen.getByDisplayValue("Seine Linen")).toBeVisible();
});

test("each section of a letter of credit shows its data", async () => {
  await open("view-letter-of-credit", { as: "viewer", params: { id: "1003ILC00042" } });
  // Each pair is the name of a section in the menu and a text from the data it shows. Swift
  // messages are tested after the loop, because a message must be opened by a second press.
  const sections: [name: string, text: string | RegExp][] = [
    ["Amendments", "Shipment was late."],
    ["Bills", "NEG-5501"],
    ["Guarantee", "Currently, there are no guarantees linked to this contract."],
    ["Charges", "₹ 1,250.00"],
    ["Advice", "1003ILC00042-A1"],
    ["Banks", "Thames Bank"],
  ];
  for (const [name, text] of sections) {
    await press(name);
    expect(await screen.findByText(text)).toBeVisible();
  }
  await press("Swift Messages");
  await press("DCNC00042");
  // The query normalises white space, so the line break after the contract number can only be
  // checked in the raw `textContent`.
  expect((await screen.findByText(/ISSUE OF A DOCUMENTARY CREDIT/)).textContent).toContain("1003ILC00042\n:31C:");
});

test("an expired letter of credit says so on its own page, as in the list", async () => {
  await open("view-letter-of-credit", { as: "viewer", params: { id: "1003ILC00029" } });
  // The one value holds two lines, the status of the contract and below it the note that it has
  // expired.
  expect(await beside("LC Status")).toBe("Active\nExpired");
});

/**
 * The tests tell files apart by name; the content is the same for each.
 */
const file = (name: string) => new File(["40 bales"], name, { type: "application/pdf" });

test("a guarantee for goods shows the number of their waybill", async () => {
  await open("view-letter-of-credit", { as: "viewer", params: { id: "1003ILC00041" } });
  await press("Guarantee");
  expect(await screen.findByRole("columnheader", { name: "B/L (Air waybill) Number" })).toBeVisible();
  expect(screen.getByText("176-40210035")).toBeVisible();
});

test("documents are added to a letter of credit and removed from it in one request, which the approver reviews", async () => {
  await open("view-letter-of-credit", { as: "maker", params: { id: "1003ILC00041" } });
  await press("Attached Documents");
  // The document held at the start. Its `contentId` must turn up among the deleted ones in the
  // request below.
  const [held] = letters[0]!.attachedDocuments!;
  // Nothing has been added or removed yet, so there is nothing to submit.
  expect(screen.queryByRole("button", { name: "Submit" })).toBeNull();

  const input = await screen.findByLabelText(/^Attach Another Document/);
  // The refusal applies to the first upload alone: the same file is accepted further down. Until
  // then the refused file stays listed and has to be removed by hand.
  bank.fail("POST contents", 400, "This file holds a virus.");
  await userEvent.upload(input, file("Packing list.pdf"));
  expect(await screen.findByText("This file holds a virus.")).toBeVisible();
  await press("Remove Packing list.pdf");

  await userEvent.upload(input, [file("Packing list.pdf"), file("Invoice.pdf")]);
  expect(await screen.findByRole("button", { name: "Invoice.pdf" })).toBeVisible();
  // The button for the held document is named just "Remove", while that of an added file carries
  // the file's name as well.
  await press("Remove");
  expect(await screen.findByRole("table", { name: "Deleted Documents Table" })).toHaveTextContent("Proforma invoice.txt");
  await back();
  expect(await screen.findByText("Are you sure you want to cancel the operation?")).toBeVisible();
  // Declining to leave must keep the changes. The request checked below still holds both new files
  // and the deletion.
  await press("No");
  await press("Submit");
  expect(await screen.findByText(/pending/i)).toBeVisible();
  // An expected array must match in length too, so this also proves that additions and deletion
  // went out in a single request.
  expect(bank.sent("PUT letterofcredits/1003ILC00041/documents")).toMatchObject([
    {
      attachedDocuments: [{ fileName: "Packing list.pdf" }, { fileName: "Invoice.pdf" }],
      deletedDocuments: [{ contentId: held!.contentId }],
    },
  ]);
  // Submitting only asks for approval, so the letter still has its one old document.
  expect(letters[0]!.attachedDocuments).toHaveLength(1);

  await openNewestRequest();
  expect(await screen.findByRole("button", { name: "Packing list.pdf" })).toBeVisible();
  expect(screen.getByRole("table", { name: "Deleted Documents Table" })).toHaveTextContent("Proforma invoice.txt");
  await press("Approve");
  // Approval carries out both halves of the request: one document less the deleted one, plus two
  // added, leaves these two in the order of upload.
  await waitFor(() => expect(letters[0]!.attachedDocuments!.map(({ fileName }) => fileName)).toEqual(["Packing list.pdf", "Invoice.pdf"]));
  expect(contents.map(({ title }) => title)).toContain("Invoice.pdf");
});

test("users who may only view see documents, amendments and discrepancies, but can't change or answer them", async () => {
  await open("view-letter-of-credit", { as: "viewer", params: { id: "1003ILC00041", section: "documents" } });
  expect(await screen.findByText("Proforma invoice.txt")).toBeVisible();
  expect(screen.queryByRole("button", { name: "Remove" })).toBeNull();
  const dashboard = await open("customer-acceptance-nav-bar", { as: "viewer" });
  await press("1003IBC00051");
  // Waits until the bill is open, so that `hideDetails` isn't called before there are details to
  // hide.
  await waitFor(() => expect(dashboard.entry).toMatchObject({ name: "view-bills" }));
  dashboard.hideDetails();
  await openTab(/Amendment/);
  await press("1003ELC00017");
  expect(await screen.findByRole("heading", { name: /Amendment Number/ })).toBeVisible();
  // An absent button proves something only once the page has loaded, which is why the heading is
  // awaited first.
  expect(screen.queryByRole("button", { name: "Accept" })).toBeNull();
});

test("the list of an export's amendments shows whether the customer has answered them", async () => {
  await open("view-letter-of-credit", { as: "approver", params: { id: "1003ELC00017", section: "amendments" } });
  expect(await rowOf(/75,000.00.*Not resolved yet/i)).toBeVisible();
});

test("no documents can be attached to an import letter of credit that isn't authorised", async () => {
  await open("view-letter-of-credit", { as: "maker", params: { id: "1003ILC00043" } });
  await press("Attached Documents");
  expect(await screen.findByText("Document cannot be attached. Please contact the bank for details.")).toBeVisible();
  // The pattern covers both wordings of the upload field, for a first document and for a further
  // one.
  expect(screen.queryByLabelText(/^Attach (Another )?Document/)).toBeNull();
});

test("documents for an export are sent with the company's own name, as it is the beneficiary", async () => {
  await open("view-letter-of-credit", { as: "maker", params: { id: "1003ELC00018", section: "documents" } });
  await userEvent.upload(await screen.findByLabelText(/^Attach Document/), file("Invoice.pdf"));
  await press("Submit");
  expect(await screen.findByText(/pending/i)).toBeVisible();
  // The applicant of this letter is Seine Linen, so the expected name shows that the other party's
  // name isn't the one sent.
  expect(bank.sent("PUT letterofcredits/1003ELC00018/documents")).toMatchObject([{ counterPartyName: "Sample Textiles Ltd" }]);
});
