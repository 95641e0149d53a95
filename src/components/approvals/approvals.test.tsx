/*
 * Follows requests between makers and approvers: through the lists, the review of one request,
 * decisions on several at once, corrections and the statuses that result. `open` shows a screen as
 * one user, `send` makes requests as another without a screen, and `tell` alters an answer of the
 * bank. Some tests also change the sandbox's records or move its clock with `bank.moveOn` before
 * they open the screen that has to show the effect. The array `transactions` starts with the
 * newest request, which several tests rely on.
 */
import { accounts } from "@sandbox/data/accounts";
import { inr } from "@sandbox/data/amounts";
import { rules } from "@sandbox/data/approval-rules";
import { book } from "@sandbox/data/ledger";
import { taskGroups } from "@sandbox/data/task-groups";
import { users } from "@sandbox/data/users";
import { transactions } from "@sandbox/server/approval";
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { dayFromToday } from "@/base-models/dates";
import { device } from "@/base-models/device";
import { formatDate } from "@/base-models/formatters";
import type { Transaction } from "@/records/transactions";
import { bank, send, tell } from "@/test/bank";
import { beside, choose, enter, open, openNewestRequest, openTab, pick, press, rowOf, sentBack, tick } from "@/test/open";

test("an approver finds a request by its kind, sees the same review as its maker, and rejects it with a reason that the maker can read", async () => {
  const dashboard = await open("latest-pending-approvals", { as: "approver" });
  await pick("Non Financial");
  // The tab's name goes on with a number in brackets, so the pattern stops at the bracket.
  await openTab(/^Accounts \(/);
  const row = await rowOf("Stop/Unblock Cheque");
  expect(dashboard.headerName).toBe("Pending Approvals");
  await userEvent.click(within(row).getByRole("button"));
  expect(await beside("Cheque Number")).toContain("900114");
  expect(await beside("Maker")).toBe("Sunil (clerk)"); // this user has no last name

  await enter("Remarks (Optional)", "It was found");
  await press("Reject");
  expect(await screen.findByText("You have rejected the request.")).toBeVisible();
  // A rejected request isn't carried out, so there can't be a reference number for it.
  expect(screen.queryByText("Host Reference Number")).toBeNull();
  await press("Pending Approvals");
  // The choice made at the beginning must survive the way to the request and back.
  expect(await screen.findByRole("radio", { name: "Non Financial" })).toBeChecked();

  // The same request, now in its maker's own list. The maker can read the reason but gets no
  // button to approve.
  await open("accounts-non-financial", { as: "clerk", params: { view: "created" } });
  await userEvent.click(within(await rowOf("Stop/Unblock Cheque")).getByRole("button"));
  expect(await screen.findByText("It was found")).toBeVisible();
  expect(screen.queryByRole("button", { name: "Approve" })).toBeNull();
});

test("after the first of two approvals, the request to stop a cheque is shown as in progress", async () => {
  // The rule is changed before the clerk sends the request, so that the request falls under the
  // workflow with two approvals from the start.
  rules.find(({ ruleName }) => ruleName === "CLERK REQUESTS")!.workflowDto = { workFlowId: "2", name: "TWO" };
  const stop = { chequeInstructionType: "STOP", startChequeNumber: "900117", reason: "Lost" };
  await send("clerk", "PATCH accounts/demandDeposit/100300009001/issuedCheques", stop);
  await openNewestRequest("approver");
  await press("Approve");
  expect(await beside("Status")).toBe("In Progress");
});

test("makers with the same name are distinguished by their user IDs", async () => {
  await open("payment-transactions", { as: "approver" });
  // The lookahead makes sure that no user ID in brackets follows the name while no other maker
  // shares it.
  expect(await rowOf("Dye Works")).toHaveTextContent(/Sunil(?! \()/);
  // Without this, rows of the first page would remain in the document, and `rowOf` could find them
  // instead of the new ones.
  cleanup();
  bank.reset();
  // The clerk gets the name of the user `maker`, so from now on the name alone doesn't tell whose
  // request it is.
  Object.assign(users.find(({ userName }) => userName === "clerk")!, { firstName: "Meera", lastName: "Iyer" });
  await open("payment-transactions", { as: "approver" });
  expect(await rowOf("Dye Works")).toHaveTextContent("Meera Iyer (clerk)");
  expect(await rowOf("Cotton Mills")).toHaveTextContent("Meera Iyer (maker)");
  cleanup();
  // Newer requests come first in the array, so `findLast` takes this maker's oldest payment that
  // has no remarks.
  const earlier = transactions.findLast(
    (one) => one.createdBy === "maker" && one.discriminator === "PAYMENTS" && !one.approvalDetails.remarks,
  )!;
  // One maker now appears under two names. The clerk's row must still show the user ID, because
  // the name "Meera Iyer" remains in use for both users.
  earlier.createdByDetails.lastName = "Rao"; // her name when she made this request
  await open("payment-transactions", { as: "approver" });
  expect(await rowOf("Dye Works")).toHaveTextContent("Meera Iyer (clerk)");
});

test("after each decision, the approver returns to the list with its sorting unchanged", async () => {
  await open("latest-pending-approvals", { as: "approver" });
  await openTab(/^Payments/);
  await press("Amount");
  // The column is sorted only once, before the loop. The second round starts on the list to which
  // the first one returned, so a lost sorting would show up here.
  for (const payee of ["Cotton Mills", "Dye Works"]) {
    await userEvent.click(within(await rowOf(payee)).getByRole("button"));
    await press("Approve");
    await press("Pending Approvals");
    expect(await screen.findByRole("columnheader", { name: "Amount" })).toHaveAttribute("aria-sort", "ascending");
  }
});

test("approving several payments at once names the one that another approver has already decided on", async () => {
  await open("latest-pending-approvals", { as: "approver" });
  await openTab(/^Payments/);
  await screen.findByText("Cotton Mills");
  expect(screen.getByRole("button", { name: /^\d\d \w+ \d{4} Cotton Mills$/ })).toBeVisible(); // other rows may have the same date
  await tick("Select all");
  // Opening a single request and going back must not clear the selection that was made just
  // before.
  await press(/^\d\d \w+ \d{4} Cotton Mills$/);
  await screen.findByText("Transaction Details");
  await press("Back"); // all rows are still selected
  // One of the checkboxes is "Select all", which isn't a payment.
  const boxes = (await screen.findAllByRole("checkbox")).length - 1;
  const { transactionDTOs } = (await send("director", "GET transactions?view=approval&discriminator=PAYMENTS")).body;
  // The first payment in the bank's answer is the large one that a single approval doesn't
  // complete.
  const [large] = transactionDTOs;
  const to = (payee: string) => transactionDTOs.find((one: Transaction) => one.creditAccountName === payee);
  const [late, rejected] = [to("Dye Works"), to("Cotton Mills")];
  // The director decides while the approver's list is already on the screen, so the approver still
  // has the rejected payment selected.
  await send("director", `PATCH transactions/${rejected.transactionId}`, { action: "REJECT" });

  // The total still includes the rejected payment, because the page hasn't learned of the other
  // decision yet.
  expect(screen.getByText(/^Selected Transactions/)).toHaveTextContent("₹ 26,60,500.00");
  await press("Approve");
  const asked = await screen.findByRole("dialog", { name: "Payments Transactions Approval" });
  expect(within(asked).getByRole("row", { name: /^Selected Transactions/ })).toHaveTextContent("₹ 26,60,500.00");
  // The button's text directly after the ID shows that no second ID is listed.
  expect(asked).toHaveTextContent(
    `Value dates are going to change: ${late.transactionId}Approval`, // the others are for today
  );
  await userEvent.click(within(asked).getByRole("button", { name: "Approve" }));
  // Only the rejected payment fails. With 5 rows, for example, 4 would be counted as approved.
  expect(await screen.findByText(`${boxes - 1} Transaction(s) successfully approved, 1 transaction(s) failed`)).toBeVisible();
  expect(screen.getByText(/Divya Shah has already decided on this/)).toHaveTextContent(`${rejected.transactionId}: `);
  // This payment counts as successfully approved although it isn't completed: the approver's own
  // decision was accepted.
  expect(screen.getByText(/: Pending for Approval$/), "the largest payment needs another approval").toHaveTextContent(large.transactionId);
  // The tab goes away once it has no request left for this approver.
  await waitFor(() => expect(screen.queryByRole("tab", { name: /^Payments/ })).toBeNull());
});

// The columns are the title, the side and tab of the list, the text in the list, the text in the
// dialog and, optionally, a request to send first. Rows without that request use one that the
// sandbox already contains.
test.each([
  ["a payment from a file", "Financial", /^Bulk Record/, "suppliers-last-week.csv", "₹ 800.25"],
  ["a beneficiary", "Non Financial", /^Beneficiary/, "Kiran Joshi", "Kiran Joshi"],
  ["a stopped cheque", "Non Financial", /^Accounts/, "Stop/Unblock Cheque", "xxxxxxxx9001"],
  ["a deleted virtual entity", "Non Financial", /^Others/, "Delete Virtual Entity", "Anil Kumar, Agent", "DELETE virtualEntities/ENT1003"],
])("approving %s of an earlier day shows what it's about, and announces no value date", async (_, side, tab, listed, told, sent?) => {
  // A request sent by the test is from today, so the clock has to move on by a day to make it one
  // of an earlier day.
  if (sent) {
    await send("maker", sent);
    bank.moveOn(1);
  }
  await open("latest-pending-approvals", { as: "approver" });
  await pick(side);
  await openTab(tab);
  await screen.findAllByText(listed);
  await tick("Select all");
  await press("Approve");
  const asked = await screen.findByRole("dialog");
  expect(asked).toHaveTextContent(told);
  expect(asked).not.toHaveTextContent("Value dates are going to change");
});

test("if the bank refuses one of several approved requests, its reason is shown", async () => {
  for (const name of ["Parking", "Cinemas"]) expect((await send("adminmaker", "POST categories", { name })).status).toBe(202);
  // This user's own request takes effect at once (201 instead of 202). The name is then taken, so
  // the maker's waiting request for "Parking" has to fail when it's approved.
  expect((await send("adminapprover", "POST categories", { name: "Parking" })).status).toBe(201);
  // The requests are now a day old. For payments, that could announce new value dates, which must
  // not happen for maintenance.
  bank.moveOn(1);
  await open("admin-activity-log", { as: "adminapprover" });
  // The newest requests are at the top, so the first two rows are the ones just sent.
  for (const row of (await screen.findAllByText("Biller Category Maintenance")).slice(0, 2))
    await userEvent.click(within(row.closest("tr")!).getByRole("checkbox"));
  await press("Approve");
  const asked = await screen.findByRole("dialog");
  expect(asked, "maintenance has no value dates").not.toHaveTextContent("Value dates");
  await userEvent.click(within(asked).getByRole("button", { name: "Approve" }));
  expect(await screen.findByText("1 Transaction(s) successfully approved, 1 transaction(s) failed")).toBeVisible();
  expect(screen.getByText(/A category with this name already exists/)).toBeVisible();
});

test("an approval with an unknown outcome isn't counted as failed", async () => {
  for (const name of ["Parking", "Cinemas"]) await send("adminmaker", "POST categories", { name });
  await open("admin-activity-log", { as: "adminapprover" });
  for (const row of (await screen.findAllByText("Biller Category Maintenance")).slice(0, 2))
    await userEvent.click(within(row.closest("tr")!).getByRole("checkbox"));
  await press("Approve");
  type Parts = { batchDetailResponseDTOList: object[] };
  const lost = { status: 502, responseText: "" };
  // The first part of the bank's answer is kept. The second gets a gateway error without a text,
  // which leaves open whether the request was carried out.
  tell<Parts>("POST batch", ({ batchDetailResponseDTOList: [first, second] }) => ({
    batchDetailResponseDTOList: [first!, { ...second, ...lost }],
  }));
  await userEvent.click(within(await screen.findByRole("dialog")).getByRole("button", { name: "Approve" }));
  expect(await screen.findByText("1 Transaction(s) successfully approved")).toBeVisible();
  // Either name is accepted, since the test doesn't depend on which of the two requests comes
  // second in the batch.
  expect(screen.getByText(/^(Parking|Cinemas) \d+ may have gone through/)).toBeVisible();
});

test("when files are approved together, the payments in them are counted, and a file with a failed payment is named", async () => {
  const payroll = accounts.find(({ id }) => id.value === "100300009002")!;
  // Booking the difference brings the available balance to exactly 900,000, whatever it was
  // before: from 1,000,000, for example, the entry would be −100,000.
  book(payroll, 900_000 - payroll.availableBalance.amount, "Salaries");
  const head = "debitAccount,creditAccount,beneficiaryName,bankCode,network,amount,currency,valueDate,remarks";
  // The values must be in the order of the columns in `head`. The date is today's, so the payments
  // are due as soon as they're approved.
  const pay = (amount: number) => `100300009002,330055667788,Bela,NRTH0000101,NEFT,${amount},INR,${dayFromToday(0)},Wages`;
  // 1, 2 and 3 are covered by the balance of 900,000, but 950,000 isn't. That makes 3 successful
  // payments and 1 failed one from only 2 files.
  for (const [name, ...amounts] of [["wages.csv", 1, 950_000] as const, ["bonus.csv", 2, 3] as const]) {
    const form = new FormData();
    form.append("file", new File([[head, ...amounts.map(pay)].join("\n")], name));
    form.append("FI", "SALARIES");
    await send("maker", "POST fileUploads/files", form);
  }
  await open("bulk", { as: "approver" });
  for (const name of ["wages.csv", "bonus.csv"]) await userEvent.click(within(await rowOf(name)).getByRole("checkbox"));
  await press("Approve");
  await userEvent.click(within(await screen.findByRole("dialog")).getByRole("button", { name: "Approve" }));
  expect(await screen.findByText("3 Transaction(s) successfully approved, 1 transaction(s) failed")).toBeVisible();
  // The file is named once, with the reason and the numbers of its own payments. The payment of 1
  // went through although the other one failed.
  expect(screen.getByText(/^wages\.csv \d+: .* balance is too low\. \(Processed: 1, Failed At Host: 1\)$/)).toBeVisible();
});

test("a standing instruction with a failed payment isn't shown as paid, nor as finished while more payments follow", async () => {
  const payroll = accounts.find(({ id }) => id.value === "100300009002")!;
  // Either amount alone is covered by 900,000, but together they come to 1,100,000. So exactly one
  // first payment fails, whichever instruction is carried out first.
  for (const amount of [500_000, 600_000]) {
    // With 12 payments in the schedule, more remain after the first one, and neither instruction
    // can be finished.
    const schedule = { startDate: dayFromToday(1), frequency: "50", instances: 12 };
    const order = { debitAccountId: payroll.id, payeeId: "7121", amount: inr(amount), schedule };
    const { instructionId } = (await send("maker", "POST payments/transfers/internal", order)).body;
    await send("maker", `PATCH payments/instructions/${instructionId}`);
  }
  // The schedules start tomorrow. Three days later that date has passed, so the approval makes a
  // first payment due immediately.
  bank.moveOn(3);
  book(payroll, 900_000 - payroll.availableBalance.amount, "Salaries");
  await open("payment-transactions", { as: "approver", params: { view: "approval" } });
  for (const row of await screen.findAllByRole("row", { name: /Standing Instruction/ }))
    await userEvent.click(within(row).getByRole("checkbox"));
  await press("Approve");
  await userEvent.click(within(await screen.findByRole("dialog")).getByRole("button", { name: "Approve" }));
  expect(await screen.findByText("1 Transaction(s) successfully approved, 1 transaction(s) failed")).toBeVisible();
  expect(screen.getByText(/The account's balance is too low. \(Failed At Host: 1, Execution Pending\)/)).toBeVisible();
  cleanup();
  await open("payment-transactions", { as: "maker", params: { view: "created" } });
  // Which instruction failed isn't fixed, so the texts of both rows are put together below before
  // the statuses are looked for.
  const [one, other] = (await screen.findAllByRole("row", { name: /Standing Instruction/ })).map((row) => row.textContent);
  expect([one, other].toSorted()).toEqual([expect.stringMatching(/Execution Pending$/), expect.stringMatching(/Execution Pending$/)]);
  expect(`${one}${other}`.match(/Failed At Host: 1/g)).toHaveLength(1);
  expect(`${one}${other}`).toContain("Processed: 1, Execution Pending");
});

test("the lists name the record that each request is about", async () => {
  const amount = (value: number) => ({ amount: value, currency: "INR" });
  const limit = { limitName: "Tiny", limitDescription: "Tiny transfers", limitType: "TXN", currency: "INR" };
  const rule = {
    ruleName: "SMALL",
    description: "Small ones",
    ruleType: "MAINTENANCE",
    initiator: { unary: true, users: [{ userId: "adminmaker" }] },
  };
  const sent = [
    ["POST financialLimits", { ...limit, amountRange: { minTransaction: amount(1), maxTransaction: amount(500) } }],
    ["POST approvalRules", { ...rule, ruleCriteriaDTOs: [{ ruleCriteriaName: "TRANSACTION", value: "ALL" }], approvalRequired: false }],
  ] as const;
  // 202 means that the request waits for an approval. Otherwise it wouldn't be in the approver's
  // list.
  for (const [address, body] of sent) expect(await send("adminmaker", address, body)).toMatchObject({ status: 202 });
  for (const address of ["limitPackages/CORPORATE_DOLLAR", "locator/atms/A201"]) await send("adminmaker", `DELETE ${address}`);
  await send("adminmaker", "DELETE users", { userIdList: ["clerk"] });
  await send("adminmaker", "PUT systemRules/administrator", { limitPackages: [], loginSteps: [] });
  await send("adminmaker", "POST authenticationMaintenances", { targetType: "SEGMENT", targetValue: "PREMIUM", maintenances: [] });
  await send("adminmaker", "POST cz/v1/userSegmentProductMap/SENTD", { userSegmentId: "SENTD", productType: "TD", productIds: [] });
  await send("adminmaker", "PUT cz/v1/adminCreateMap/1002", { users: [{ userId: "adminbranch" }] });
  await send("adminmaker", "POST cz/v1/gbmtaxpaymentconfig", { gbmtaxPaymentConfigDTO: { customerId: "000933", tax_flag: "S" } });
  await open("admin-activity-log", { as: "adminapprover" });
  // A request to delete a record contains only its ID.
  expect(await rowOf("Corporate Dollar")).toHaveTextContent("Limit Package Deletion");
  expect(await rowOf("Harbour ATM")).toHaveTextContent("ATM/Branch Deletion");
  expect(await rowOf("clerk")).toHaveTextContent("Delete User");
  expect(await rowOf("Administrator")).toHaveTextContent("System Rules");
  expect(await rowOf("Premium")).toHaveTextContent("Authentication");
  // The request contains only the code `SENTD`, so the list has to look up the name that goes with
  // it.
  expect(await rowOf(/Senior Citizen/)).toHaveTextContent("Customer Category to TD Product Mapping");
  expect(await rowOf("1002")).toHaveTextContent("Admin User List");
  expect(await rowOf("000933")).toHaveTextContent("Create Maker Checker for Tax Payments");
  expect(await rowOf("Tiny")).toHaveTextContent("Limit Definition");
  expect(await rowOf("SMALL")).toHaveTextContent("Approval Rule");
  await send("maker", "DELETE virtualEntities/ENT1003");
  await open("other-transactions-approval", { as: "director" });
  expect(await rowOf("Anil Kumar, Agent")).toHaveTextContent("Delete Virtual Entity");

  cleanup();
  // Removes the copy of what was sent from each request and leaves the rest of the answer as it
  // is.
  tell("GET transactions", ({ transactionDTOs }: { transactionDTOs: Transaction[] }) => ({
    transactionDTOs: transactionDTOs.map(({ transactionSnapshot: _, ...told }) => told),
  }));
  await open("other-transactions-approval", { as: "director" });
  expect(await screen.findByText("Delete Virtual Entity"), "requests are also listed if the bank omits what was sent").toBeVisible();
});

test("a request to change a whole list isn't named after the list's first entry", async () => {
  const shown = (fieldName: string) => ({ fieldName, determinantValue: "unit", displayValue: "Y", editable: "N" });
  // Both this request and the next consist of lists with several entries. A name taken from the
  // first entry would be "DOB", "EMAIL" or "Lakeside Cars", none of which describes the whole
  // change.
  await send("adminmaker", "PUT profileConfig", { personalDetails: [shown("DOB"), shown("PAN")], contactDetails: [shown("EMAIL")] });
  const dealers = ["Lakeside Cars", "Hill Motors"].map((name, at) => ({ dealerId: `${at}`, name, url: "https://cars.example" }));
  await send("adminmaker", "PUT dealers", { listDealers: dealers });
  await open("admin-activity-log", { as: "adminapprover" });
  expect(await rowOf(/User Profile Maintenance/)).not.toHaveTextContent(/DOB|EMAIL/);
  expect(await rowOf(/Administrative Maintenance Rules/)).not.toHaveTextContent("Lakeside Cars");
});

test("the deletion of a submitted cheque is listed with its account, although the request contains only the cheque's number", async () => {
  const cheque = {
    accountId: { value: "100300009001", displayValue: "xxxxxxxx9001" },
    chequeNumber: "900115",
    chequeDate: new Date().toISOString().slice(0, 10),
    amount: inr(7_500),
    payeeName: "Dye Works",
    micrCode: "641002003",
  };
  // The founder's request returns the cheque's `urn` directly, while the deletion by the maker has
  // to wait for an approval.
  const { body } = await send("founder", "POST cz/v1/cpps/cheques", cheque);
  expect(await send("maker", `DELETE cz/v1/cpps/cheques/${body.cheque.urn}`)).toMatchObject({ status: 202 });
  await open("accounts-non-financial", { as: "approver" });
  expect(await rowOf(/Delete Submit Cheque/)).toHaveTextContent("xxxxxxxx9001");
});

test("an approver who is slower than another one learns that, and sees the decision", async () => {
  await send("maker", "POST cz/v1/mmid", { accountId: { value: "100300009001", displayValue: "" }, createFlag: "Y" });
  await openNewestRequest();
  // The approver's page must be complete before the director decides. Otherwise it would show the
  // decision from the start, and there would be nothing to approve.
  await screen.findByRole("button", { name: "Reject" });
  await send("director", `PATCH transactions/${transactions[0]!.transactionId}`, { action: "REJECT", remarks: "Not needed" });
  await press("Approve");
  expect(await screen.findByText("Divya Shah has already decided on this.")).toBeVisible();
  expect(await screen.findByText("Not needed")).toBeVisible();
  // After the refused approval, the page shows the request as it is now, without the buttons for a
  // decision.
  expect(screen.queryByRole("button", { name: "Approve" })).toBeNull();
});

test("a maker can correct a request that was sent back without entering everything again", async () => {
  await open("cheque-stop-unblock", { as: "maker" });
  await choose("Select Account Number", "9001");
  await enter("Cheque Number", "900116");
  await enter("Specify Reason", "Lost");
  await press("Review");
  await press("Proceed");
  await screen.findByText("Pending for Approval");
  await sentBack("maker", "approver");
  expect(await screen.findByRole("textbox", { name: "Cheque Number" })).toHaveValue("900116");
  await enter("Cheque Number", "900117");
  await press("Review");
  await press("Proceed");
  await screen.findByText("Pending for Approval");
  // Only the cheque number was entered the second time, so the account and the reason must come
  // from the request that was sent back.
  expect(transactions[0]!.transactionSnapshot).toMatchObject({
    accountId: { value: "100300009001" },
    startChequeNumber: "900117",
    reason: "Lost",
  });

  // The newest request comes first, so the correction is followed by the one that it replaced.
  const [successor, earlier] = transactions.map(({ transactionId }) => transactionId);
  await open("transaction-detail", { as: "maker", params: { transactionId: earlier } });
  expect(await beside("Replaced By")).toContain(successor!);
  expect(screen.getByText("Sent Again"), "the maker has nothing left to do here").toBeVisible();
  expect(screen.queryByRole("button", { name: "Edit" })).toBeNull();
  // Refers to the request that already has a successor. A second correction, sent without the
  // page, must be refused with the ID of the first.
  const headers = { TRANSACTION_REFERENCE_NO: `${earlier}#2` };
  const call = "PATCH accounts/demandDeposit/100300009001/issuedCheques";
  const again = await send("maker", call, { chequeInstructionType: "STOP", startChequeNumber: "900118" }, headers);
  expect(again.body.message.detail).toBe(`Request ${successor} has replaced the one that was sent back.`);
});

test("a change that was sent back starts from the record as it is now", async () => {
  await open("transaction-group-create", { as: "adminmaker", params: { id: "UPI" } });
  await press("Edit");
  await enter("Group Description", "All of UPI");
  await press("Save");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  // The group itself changes while the request is with the approver. The corrected request must
  // keep these tasks instead of restoring the earlier ones.
  taskGroups.find(({ id }) => id === "UPI")!.taskCodes = ["PC_F_QR"];
  await sentBack("adminmaker", "adminapprover");
  expect(await screen.findByRole("textbox", { name: "Group Description" })).toHaveValue("All of UPI");
  await press("Save");
  // `closest` returns null for a text outside an `ins` element, so this requires each occurrence
  // to be marked as a change.
  expect([...(await screen.findAllByText("All of UPI"))].map((text) => text.closest("ins"))).not.toContain(null);
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  // The first submission sent a PUT request too, so the last one is taken. Its description comes
  // from the returned request and its tasks from the current record.
  expect(bank.sent("PUT taskGroups/UPI").at(-1)).toMatchObject({ description: "All of UPI", taskDTOs: [{ id: "PC_F_QR" }] });
});

test("a payment that was sent back opens in its own form", async () => {
  await open("payment-transactions", { as: "clerk", params: { view: "created" } });
  await userEvent.click(within(await rowOf("Modification Requested")).getByRole("button"));
  await press("Edit");
  // The comma is optional, so the amount is found with or without grouping of its digits.
  expect(await screen.findByDisplayValue(/^19,?750.5/)).toBeVisible();
});

test("a payment that was approved for a later day isn't shown as processed before the bank has made it", async () => {
  const tomorrow = dayFromToday(1);
  const shown = formatDate(tomorrow);
  await open("payments-money-transfer", { as: "maker" });
  await choose("Transfer To", "Northern Retail");
  await enter("Amount", "77");
  await pick("Later");
  await enter("Scheduled On", tomorrow);
  await press("Review");
  await press("Proceed");
  await screen.findByText("Pending for Approval");
  await openNewestRequest("approver");
  await press("Approve");
  await screen.findByText(`Scheduled On ${shown}`);
  // Opens the list anew each time, because a page that's already there wouldn't show what has
  // happened since the clock moved.
  const openRow = async () => {
    cleanup();
    await open("payment-transactions", { as: "maker", params: { view: "created" } });
    return rowOf(shown);
  };
  expect(await openRow()).toHaveTextContent("Execution Pending");
  bank.moveOn(1); // the bank makes the payment in the course of the day
  const row = await openRow();
  // The scheduled day has come, but the bank's last step is still the one from the day before.
  // `isAhead` recognizes this case by comparing the day of the last `PROCESS` step with the value
  // date.
  expect(row).toHaveTextContent("Execution Pending");
  await userEvent.click(within(row).getByRole("button"));
  await screen.findByText("Completion");
  expect(screen.getAllByText("Execution Pending"), "the status at the top and in the journey").toHaveLength(2);
  expect(screen.queryByText(/Processed/)).toBeNull();
  // A day after the scheduled date, the payment no longer counts as pending.
  bank.moveOn(1);
  expect(await openRow()).toHaveTextContent("Processed");
});

test.each([
  ["viewer", "all"],
  ["maker", "created"],
])("the work box of a %s counts %s requests of the last fifteen days", async (as, view) => {
  await open("work-box-maker", { as });
  await press(/^Payments/);
  // The pattern is built from a string because it contains `view`, so its backslashes are doubled.
  // The period has to begin at midnight, not at the time of the call.
  const countCall = new RegExp(`transactions/count\\?countFor=${view}&fromDate=\\d{4}-\\d\\d-\\d\\dT00:00:00&toDate=`);
  expect(bank.calls.filter(({ address }) => countCall.test(address))).not.toHaveLength(0);
  expect(await screen.findAllByText("Domestic Transfer")).not.toHaveLength(0);
});

const kept = { fileName: "Proforma invoice.txt", contentId: { value: "9000000011" } };
// The columns are the title, the request, its body and a check that the original page is open
// again.
test.each<[string, string, object, () => Promise<unknown>]>([
  [
    "the answers to a bill's discrepancies",
    "POST bills/discrepancies/1003IBC00051/customeracceptance",
    { discrepancyDTO: [1, 2].map((id) => ({ id: `${id}`, resolution: id > 1 ? "REJECT" : "ACCEPT" })) },
    async () => {
      // The first discrepancy was accepted and the second rejected, so the second "Reject" must be
      // selected again.
      const [, refused] = await screen.findAllByRole("radio", { name: "Reject" });
      expect(refused).toBeChecked();
    },
  ],
  [
    "the answer to an amendment of an export letter of credit",
    "POST letterofcredits/1003ELC00017/amendments/1/acceptance",
    { customerAcceptanceStatus: "ACCEPT" },
    () => screen.findByRole("button", { name: "Accept" }),
  ],
  [
    "a contract's documents",
    "PUT letterofcredits/1003ILC00041/documents",
    { deletedDocuments: [kept] },
    () => screen.findByRole("button", { name: "Submit" }),
  ],
])("after being sent back, %s can be changed on the original page", async (_, call, body, isThere) => {
  // Only a request that waits for an approval can be sent back, so this is checked first.
  expect((await send("maker", call, body)).status).toBe(202);
  await sentBack("maker", "approver");
  await isThere();
});

test("on a phone, the heading of the pending approvals contains their number", async () => {
  // Both sizes are replaced before the page opens, so that it doesn't take the device for a small
  // and a large one at once.
  vi.spyOn(device, "small", "get").mockReturnValue(true);
  vi.spyOn(device, "large", "get").mockReturnValue(false);
  await open("latest-pending-approvals", { as: "approver" });
  expect(await screen.findByRole("heading", { name: /^Pending for Approvals \(\d+\)$/ })).toBeVisible();
});
