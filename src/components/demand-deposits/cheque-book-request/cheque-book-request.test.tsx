import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank, tell } from "@/test/bank";
import { beside, choose, enter, open, openNewestRequest, pick, press } from "@/test/open";

test("a cheque book is ordered to the customer's own address, and tracked", async () => {
  const dashboard = await open("cheque-book-request");
  await choose("Select Account", "4121");
  await press("Review");
  expect((await screen.findAllByText("Please choose an option."))[0]).toBeVisible();
  expect(screen.queryByText("Checkbox not ticked")).toBeNull(); // it's the last thing to ask for
  await choose("Type of Cheque Book", "^Personalised");
  await enter("Personalised", "Asha Rao");
  await choose("Type of Cheque Book", "Non-personalised");
  await choose("Number of Leaves per Book", "20");
  await press("Review");
  expect(await screen.findByText("Checkbox not ticked")).toBeVisible();

  await choose("Address Type", "Work");
  await press("Review");
  expect(await screen.findByText("Address is not available. Please select an available address type.")).toBeVisible();
  await choose("Address Type", "Postal");
  await userEvent.click(screen.getByRole("checkbox"));
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText(/^Your request has been accepted\. Your cheque book will be delivered/)).toBeVisible();
  expect(await beside("Status")).toBe("Under Progress");
  expect(bank.sent("POST cz/v1/chequeBook/request")).toEqual([
    expect.objectContaining({
      noOfChequeLeaves: "20",
      personalizedTitle: "", // books of this kind bear no name
      bookCode: "NA20",
      currency: "INR",
      accountId: expect.objectContaining({ value: "100100004121" }),
    }),
  ]);

  await dashboard.loadComponent("cheque-book-request-tracking");
  expect(await screen.findByText("Requested")).toBeVisible();
});

test("of two books with as many leaves each can be ordered", async () => {
  tell<{ bookCodeList: object[] }>("GET chequeBook/bookcode", ({ bookCodeList }) => ({
    bookCodeList: [...bookCodeList, { accType: "SB", chqLeaves: "20", bookCode: "SB20M" }],
  }));
  tell<{ accounts: object[] }>("GET accounts/demandDeposit", ({ accounts }) => ({
    accounts: accounts.map((account) => ({ ...account, productDTO: { productId: "105" } })),
  }));
  await open("cheque-book-request");
  await choose("Select Account", "4121");
  await choose("Type of Cheque Book", "Non-personalised");
  await choose("Number of Leaves per Book", "20.*SB20M");
  await userEvent.click(screen.getByRole("checkbox"));
  await press("Review");
  expect(await beside("Number of Leaves per Book")).toContain("SB20M");
  await press("Proceed");
  await waitFor(() => expect(bank.sent("POST cz/v1/chequeBook/request")).toMatchObject([{ noOfChequeLeaves: "20", bookCode: "SB20M" }]));
});

test("the sizes follow the account chosen last, however late the answers come", async () => {
  await open("cheque-book-request", { as: "maker" });
  const release = bank.hold("GET cz/v1/chequeBook/bookcode");
  await choose("Select Account", "9001");
  await choose("Select Account", "9002");
  release();
  await choose("Number of Leaves per Book", "50");
  expect(screen.getAllByRole("option", { hidden: true }).map(({ textContent }) => textContent)).toEqual(
    expect.arrayContaining(["50", "100"]),
  );
  expect(screen.queryByRole("option", { name: "20", hidden: true })).toBeNull();
});

test("a book for a branch goes to one that the approver knows by name", async () => {
  await open("cheque-book-request", { as: "maker" });
  await choose("Select Account", "9002");
  await choose("Type of Cheque Book", "^Personalised");
  await choose("Number of Leaves per Book", "100");
  await pick("Branch Near Me");
  await choose("City", "Pune");
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Branch" })).toBeEnabled());
  await choose("Branch", "Pune Main");
  await userEvent.click(screen.getByRole("checkbox"));
  await press("Review");
  await press("Proceed");
  await screen.findByText("Pending for Approval");
  await openNewestRequest();
  expect(await screen.findByText(/Pune Main Branch/)).toBeVisible();
  expect(await screen.findByText("Sample Textiles Ltd")).toBeVisible();
  await press("Approve");
  expect(await screen.findByText("You have successfully approved the request.")).toBeVisible();
});

test("a maker reads where the book will come to once it is approved", async () => {
  await open("cheque-book-request", { as: "maker" });
  await choose("Select Account", "9002");
  await choose("Type of Cheque Book", "^Personalised");
  await choose("Number of Leaves per Book", "100");
  await choose("Address Type", "Postal");
  await userEvent.click(screen.getByRole("checkbox"));
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText(/initiated successfully\. Your request .* mailed to the address registered with us$/)).toBeVisible();
});
