/*
 * Runs the collection screens as a user would, from the form through approval to the lists of
 * bills. The tests act through labels and roles, then check either the text on the screen or the
 * requests that `bank` has recorded. Some of them change the imported `applications` and `bills`
 * directly, to stand for events outside the window or for unusual answers from the bank. Within a
 * test the steps build on each other, so their order matters.
 */
import { applications } from "@sandbox/trade/data/applications";
import { bills } from "@sandbox/trade/data/contracts";
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { beside, choose, enter, open, openNewestRequest, openTab, pick, press, rowOf, tick } from "@/test/open";

// Covers both reasons for which `checkLetter` refuses a number: one that the bank doesn't know,
// and one of an import. The message is the same, so the test waits until it has gone before the
// second review; otherwise the old message would satisfy the check.
test("the goods of a bill under a letter of credit have to add up to its amount, and the approved bill is listed", async () => {
  await open("list-collection", { as: "maker" });
  await press("Sheets for New York");
  await pick("Yes", "LC Linkage");
  await enter("LC Number", "1003XLC00000");
  await press("Review");
  expect(await screen.findByText("Enter Valid LC Number")).toBeVisible();
  await enter("LC Number", "1003ILC00042"); // an import, by which the customer pays
  await waitFor(() => expect(screen.queryByText("Enter Valid LC Number")).toBeNull());
  await press("Review");
  expect(await screen.findByText("Enter Valid LC Number")).toBeVisible();
  await press("Lookup LC Number");
  await press("1003ELC00017");
  expect(screen.getByRole("textbox", { name: "LC Number" })).toHaveValue("1003ELC00017");

  // Breaks two rules at once. The places have 30 and 35 characters, 65 together, where 64 is the
  // limit without the comma. The amount of 1000.10 differs from the goods' total of 1000. A
  // loading port of 34 characters and an amount of 1000 then meet both limits exactly.
  await press(/Bill Details/);
  await enter("Shipment From", "C".repeat(30));
  await enter("Port of Loading", "P".repeat(35));
  await enter("Bill Amount", "1000.10");
  await press("Review");
  expect(await screen.findByText(/65 is permissible with comma separated values for Port of Loading/)).toBeVisible();
  expect(await screen.findByText("Total goods amount should be equal to Bill Amount")).toBeVisible();
  await enter("Port of Loading", "P".repeat(34));
  await enter("Bill Amount", "1000");

  // One instruction is ticked here, but the request below has two: the other was already chosen in
  // the template. The expected list has a single element, so a second request would fail the test
  // as well.
  await press(/Instructions/);
  await tick(/Select .*non acceptance/);
  await press(/Attachments/);
  await tick("I accept the Terms & Conditions");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();
  expect(bank.sent("POST bills")).toEqual([
    expect.objectContaining({
      state: "INITIATED",
      lcRefNo: "1003ELC00017",
      bankName: expect.stringContaining("Hudson"),
      amount: { amount: 1000, currency: "USD" },
      instructions: [expect.objectContaining({ id: "PROTEST_PAYMENT" }), expect.objectContaining({ id: "PROTEST_ACCEPTANCE" })],
    }),
  ]);

  // Approval by the company isn't the end: the status becomes "Under Progress", and the bill is
  // looked up in the list only after the test bank has moved on.
  await openNewestRequest();
  expect(await beside("Drawee Name")).toContain("Hudson Home Stores");
  expect(screen.getByRole("table", { name: "Goods" })).toHaveTextContent("Bed linen");
  expect(screen.getByText("Currently, there are no documents attached to this contract.")).toBeVisible();
  await press("Approve");
  expect(await beside("Status"), "the bank still has to decide").toBe("Under Progress");

  // `cleanup` removes the maker's screen before the viewer's is opened. Without it both would be
  // in the document, and the queries could find elements of the wrong one.
  bank.moveOn(2);
  cleanup();
  await open("export-bills", { as: "viewer" });
  const row = await rowOf("$ 1,000.00");
  expect(row).toHaveTextContent("1003ELC00017");
  await userEvent.click(within(row).getByRole("button"));
  expect(await screen.findByText("View Bill Details")).toBeVisible();
});

// The question has to name what would be lost before anything is removed. After "Yes", the request
// holds one kind of goods, LINEN, and the same code also appears in `shipmentDetails.goodsCode`.
// `toMatchObject` compares the length of arrays, so goods left over by mistake would be noticed.
test("if a product only supports one kind of goods, the first of several is kept, and the others are removed if the user agrees", async () => {
  await open("list-collection", { as: "maker" });
  await press("Sheets for New York");
  await choose("Product", "Clean and Documentary");
  expect(await screen.findByText(/These will be removed: Woven cotton fabric in rolls\./)).toBeVisible();
  await press("Yes");
  await press(/Attachments/);
  await tick("I accept the Terms & Conditions");
  await press("Review");
  await press("Proceed");
  await screen.findByText("Pending for Approval");
  expect(bank.sent("POST bills")).toMatchObject([{ goods: [{ code: "LINEN", noOfUnits: null }], shipmentDetails: { goodsCode: "LINEN" } }]);
});

// Tells a wrong number from a failed call. `checkLetter` turns a status from 400 to 499 into the
// message about the number, and passes other failures on, so that `verify` shows the bank's error
// instead. The next attempt must ask again rather than reuse that failure. None of these attempts
// may send a PUT, which is checked at the end of this part.
test("a draft can't be saved with an unknown letter of credit, and is saved again if it was deleted elsewhere", async () => {
  await open("list-collection", { as: "maker" });
  await openTab("Drafts");
  await press("Second container");
  await press(/Bill Details/);
  await press("Add Goods");
  await enter("Description of Goods", "Yarn");
  await press("Save As Draft");
  expect(await screen.findByText("Please complete this entry, or choose Cancel.")).toBeVisible(); // it would be missing in the draft
  await userEvent.click(screen.getAllByRole("button", { name: "Cancel" })[0]!);
  await press(/Collection Details/);
  await pick("Yes", "LC Linkage");
  await enter("LC Number", "1003XLC00000");
  await press("Save As Draft");
  await waitFor(() => expect(screen.getAllByText("Enter Valid LC Number").length).toBeGreaterThan(0));
  bank.fail("GET letterofcredits/1003XLC00001");
  await enter("LC Number", "1003XLC00001");
  await press("Save As Draft");
  expect(await screen.findByText("The bank can't respond right now.")).toBeVisible();
  await press("Save As Draft"); // the bank is asked again at once
  await waitFor(() => expect(screen.getAllByText("Enter Valid LC Number").length).toBeGreaterThan(0));
  expect(bank.sent("PUT bills/{id}")).toEqual([]);

  // With "No", the application is no longer linked, so `verify` skips the letter of credit and the
  // wrong number that was entered can't block the draft.
  await pick("No", "LC Linkage");
  applications.splice(
    applications.findIndex(({ form }) => form.name === "Second container"),
    1,
  ); // deleted in another window
  // The first attempt finds that the draft is gone, after which "Delete" disappears. The second
  // one therefore asks for a name, as for a new draft. The wait between them matters: pressed too
  // early, the button would still act on the deleted draft.
  await press("Save As Draft");
  await waitFor(() => expect(screen.queryByRole("button", { name: "Delete" })).toBeNull());
  await press("Save As Draft");
  await enter("Draft Name", "Third container");
  await press("Save");
  expect(await screen.findByText(/Third container draft saved successfully/)).toBeVisible();
});

// With one of two answers given, "Initiate" must not lead on to the confirmation. Once both are
// given, it does.
test("the discrepancies of a bill are all accepted or rejected in one request, and only once", async () => {
  await open("bill-discrepancies", { as: "maker" });
  await press("1003IBC00051");
  const answers = await screen.findAllByRole("radiogroup", { name: "Resolution" });
  expect(answers).toHaveLength(2);
  await userEvent.click(within(answers[0]!).getByRole("radio", { name: "Accept" }));
  await press("Initiate");
  expect(screen.queryByText("Customer Acceptance")).toBeNull();
  await userEvent.click(within(answers[1]!).getByRole("radio", { name: "Reject" }));
  await press("Initiate");
  await press("Proceed");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();

  // The approver sees the answers before deciding. The bill itself is checked after the approval,
  // within `waitFor`, because the change may arrive later than the click returns.
  await openNewestRequest();
  const table = await screen.findByRole("table", { name: "Discrepancies Table" });
  expect(table).toHaveTextContent("Two days late");
  expect(table).toHaveTextContent("Reject");
  await press("Approve");
  await waitFor(() =>
    expect(bills.find(({ id }) => id === "1003IBC00051")!.discrepancies).toMatchObject([
      { resolution: "ACCEPT" },
      { resolution: "REJECT" },
    ]),
  );
  // Opens the same bill again from the same list. Now that its discrepancies are answered, the
  // plain view of the bill has to appear instead of the form.
  cleanup();
  await open("bill-discrepancies", { as: "maker" });
  await press("1003IBC00051");
  expect(await screen.findByText("View Bill Details")).toBeVisible();
});

test("a bill without discrepancies is shown, even if the bank omits the empty list", async () => {
  // The property is removed rather than set to `[]`, since an empty list would be the ordinary
  // case and not the one tested here.
  Reflect.deleteProperty(bills.find(({ id }) => id === "1003IBC00052")!, "discrepancies");
  await open("view-bills", { as: "maker", params: { id: "1003IBC00052" } });
  expect(await beside("Drawer Name")).toContain("Thames Cotton Traders");
});

// Only the first letter is a capital in the expected text, so "aCTIVE" becomes "Active" and
// "PARTLY PAID" becomes "Partly paid". Both the list and the bill's own page are checked, as each
// shows the status.
test.each([
  ["aCTIVE", "Active"],
  ["PARTLY PAID", "Partly paid"],
])("a bill's status is shown in the same style, however the bank spells it: %s", async (contractStatus, told) => {
  Object.assign(bills.find(({ id }) => id === "1003IBC00052")!, { contractStatus });
  await open("import-bills", { as: "maker" });
  expect(await rowOf(/1003IBC00052/)).toHaveTextContent(told);
  await press("1003IBC00052");
  expect(await beside("Status")).toBe(told);
});
