/*
 * Tests ordering a cheque book, from validation and the choice of a book to delivery, approval and
 * tracking. The tests drive the form as a customer or a maker would, and check both the texts
 * shown and the requests that the simulated bank received. Where a test changes or holds a
 * response, it does so before the step that needs it.
 */
import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank, tell } from "@/test/bank";
import { beside, choose, enter, open, openNewestRequest, pick, press } from "@/test/open";

test("a cheque book can be ordered to the customer's own address, and then tracked", async () => {
  const dashboard = await open("cheque-book-request");
  await choose("Select Account", "4121");
  await press("Review");
  expect((await screen.findAllByText("Please choose an option."))[0]).toBeVisible();
  expect(screen.queryByText("Checkbox not ticked")).toBeNull(); // the checkbox is validated last
  // The caret ties the pattern to the start of the option, which tells it apart from
  // "Non-personalised".
  await choose("Type of Cheque Book", "^Personalised");
  // Enters a name and then switches to a type without one. The request below must not contain this
  // name.
  await enter("Personalised", "Asha Rao");
  await choose("Type of Cheque Book", "Non-personalised");
  await choose("Number of Leaves per Book", "20");
  await press("Review");
  expect(await screen.findByText("Checkbox not ticked")).toBeVisible();

  // The customer has no work address, so the review is refused until another type is chosen.
  await choose("Address Type", "Work");
  await press("Review");
  expect(await screen.findByText("Address is not available. Please select an available address type.")).toBeVisible();
  await choose("Address Type", "Postal");
  await userEvent.click(screen.getByRole("checkbox"));
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText(/^Your request has been accepted\. Your cheque book will be delivered/)).toBeVisible();
  expect(await beside("Status")).toBe("Under Progress");
  // Compares the whole array, so this also proves that exactly one request was sent and that the
  // refused reviews sent none.
  expect(bank.sent("POST cz/v1/chequeBook/request")).toEqual([
    expect.objectContaining({
      noOfChequeLeaves: "20",
      personalizedTitle: "", // books that aren't personalised have no name
      bookCode: "NA20",
      currency: "INR",
      accountId: expect.objectContaining({ value: "100100004121" }),
    }),
  ]);

  // The order just made has to appear in the tracking, so this step relies on the ones above.
  await dashboard.loadComponent("cheque-book-request-tracking");
  expect(await screen.findByText("Requested")).toBeVisible();
});

test("if two cheque books have the same number of leaves, the customer can choose by their codes", async () => {
  // Keeps the bank's books and adds another with 20 leaves, so that the number alone no longer
  // identifies a book.
  tell<{ bookCodeList: object[] }>("GET chequeBook/bookcode", ({ bookCodeList }) => ({
    bookCodeList: [...bookCodeList, { accType: "SB", chqLeaves: "20", bookCode: "SB20M" }],
  }));
  tell<{ accounts: object[] }>("GET accounts/demandDeposit", ({ accounts }) => ({
    accounts: accounts.map((account) => ({ ...account, productDTO: { productId: "105" } })),
  }));
  await open("cheque-book-request");
  await choose("Select Account", "4121");
  await choose("Type of Cheque Book", "Non-personalised");
  // Matches the number and the code together, because "20" alone would fit two options.
  await choose("Number of Leaves per Book", "20.*SB20M");
  await userEvent.click(screen.getByRole("checkbox"));
  await press("Review");
  expect(await beside("Number of Leaves per Book")).toContain("SB20M");
  await press("Proceed");
  // Sending is asynchronous, so the check is repeated until the request has arrived.
  await waitFor(() => expect(bank.sent("POST cz/v1/chequeBook/request")).toMatchObject([{ noOfChequeLeaves: "20", bookCode: "SB20M" }]));
});

test("the sizes of cheque books belong to the account that was chosen last, even if responses are late", async () => {
  await open("cheque-book-request", { as: "maker" });
  // Holds back the sizes until both accounts have been chosen. The response for 9001 thus can't
  // arrive before the change to 9002.
  const release = bank.hold("GET cz/v1/chequeBook/bookcode");
  await choose("Select Account", "9001");
  await choose("Select Account", "9002");
  release();
  await choose("Number of Leaves per Book", "50");
  // `hidden` includes options outside the accessibility tree, so a wrong size can't escape the
  // check by being in a closed list.
  expect(screen.getAllByRole("option", { hidden: true }).map(({ textContent }) => textContent)).toEqual(
    expect.arrayContaining(["50", "100"]),
  );
  // Account 9002 has no books with 20 leaves. If this size appeared, the list would be from
  // another account.
  expect(screen.queryByRole("option", { name: "20", hidden: true })).toBeNull();
});

test("a cheque book can be sent to a branch, and the approver sees the branch's name", async () => {
  await open("cheque-book-request", { as: "maker" });
  await choose("Select Account", "9002");
  await choose("Type of Cheque Book", "^Personalised");
  await choose("Number of Leaves per Book", "100");
  await pick("Branch Near Me");
  await choose("City", "Pune");
  // The field for the branch isn't enabled at once after choosing the city, so the test waits
  // before it uses it.
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Branch" })).toBeEnabled());
  await choose("Branch", "Pune Main");
  await userEvent.click(screen.getByRole("checkbox"));
  await press("Review");
  await press("Proceed");
  await screen.findByText("Pending for Approval");
  // The request must be pending before it can be opened, hence the wait for the text above.
  await openNewestRequest();
  expect(await screen.findByText(/Pune Main Branch/)).toBeVisible();
  expect(await screen.findByText("Sample Textiles Ltd")).toBeVisible();
  await press("Approve");
  expect(await screen.findByText("You have successfully approved the request.")).toBeVisible();
});

test("a maker reads that the cheque book will be sent to the registered address", async () => {
  await open("cheque-book-request", { as: "maker" });
  await choose("Select Account", "9002");
  await choose("Type of Cheque Book", "^Personalised");
  await choose("Number of Leaves per Book", "100");
  await choose("Address Type", "Postal");
  await userEvent.click(screen.getByRole("checkbox"));
  await press("Review");
  await press("Proceed");
  // The `$` makes sure that the message ends with the registered address and names no other place.
  expect(await screen.findByText(/initiated successfully\. Your request .* mailed to the address registered with us$/)).toBeVisible();
});
