/*
 * Tests uploads from choosing a file to the outcome of its payments, and the maintenance of file
 * identifiers. Pages are opened as different users, whose role decides what they see, and the
 * sandbox's bank keeps the requests that these actions cause. Some tests prepare or check data
 * with `send`, without a page. Where a test opens several pages, `cleanup` removes the earlier
 * one, so that a query can't find its elements by mistake.
 */
import { transactions } from "@sandbox/server/approval";
import { act, cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { dayFromToday } from "@/base-models/dates";
import { bank, send, tell } from "@/test/bank";
import { calm } from "@/test/fill-in";
import { agree, back, beside, choose, enter, open, openNewestRequest, pick, press, rowOf, sentBack } from "@/test/open";

/**
 * The day in UTC, as the first ten characters of an ISO timestamp are its date.
 */
const today = new Date().toISOString().slice(0, 10);
/**
 * The names are in the order in which `row` writes its values, so the two must change together.
 */
const head = "debitAccount,creditAccount,beneficiaryName,bankCode,network,amount,currency,valueDate,remarks";
/**
 * Both values are texts, so that a test can also write a wrong record, such as one with the amount
 * "none" or without a name.
 */
const row = (name: string, amount: string) => `100300009001,330055667788,${name},NRTH0000101,NEFT,${amount},INR,${today},Invoice`;
/**
 * Without `applyAccept: false`, the simulated upload would drop files that the input doesn't
 * accept, and the page's own message about a wrong type could never appear.
 */
const attach = async (name: string, content: string) =>
  userEvent.upload(await screen.findByLabelText("Choose File"), new File([content], name), { applyAccept: false });

test("a file of payments is checked record by record, shown to an approver, and can be replaced after it was sent back", async () => {
  await open("file-upload", { as: "maker" });
  // Nothing is chosen yet, so the page must ask for a file identifier.
  await press("Upload");
  expect(await screen.findByText("Please select a file identifier.")).toBeVisible();
  await choose("File Identifier", /SUPPLIERS/);
  await attach("may.xlsx", head);
  expect(await screen.findByText(/^Invalid file type/)).toBeVisible();
  await attach("may.txt", [head, row("Cotton Mills", "100.10"), row("Dye Works", "none")].join("\n"));
  await enter("Amount", "100.10");
  await press("Upload");
  expect(await screen.findByText(/^File uploaded. Records that won't be processed: 1 of 2/)).toBeVisible();
  await press("View File Details");
  expect(await screen.findByText(/Verified\(1\), In Error\(1\)/)).toBeVisible();
  const wrong = await rowOf("Dye Works");
  expect(within(wrong).getByText("Error")).toBeVisible();
  expect(within(wrong).getByText(/^Line 3: amount "none"/)).toBeVisible();

  await openNewestRequest();
  expect(await screen.findByText("Cotton Mills")).toBeVisible();
  expect(screen.getByText("₹ 100.10")).toBeVisible();

  // The list starts with the newest request. This one is remembered before further uploads put
  // others in front of it.
  const [earlier] = transactions;
  await sentBack("maker", "approver");
  const upload = async (amount: string, payee: string, outcome: string) => {
    await choose("File Identifier", /SUPPLIERS/);
    await attach("again.csv", [head, row(payee, amount)].join("\n"));
    await enter("Amount", amount);
    await press("Upload");
    await screen.findByText(outcome);
  };
  // Without a beneficiary, the only record is wrong. This attempt must not use up the replacement,
  // which the next upload still has to make.
  await upload("100.20", "", "Only 0 of 1 records are correct.");
  await press("Ok");
  await upload("100.20", "Cotton Mills", "File uploaded successfully.");
  // The corrected file is linked to the request that was sent back.
  expect(earlier!.replacedBy).toBe(transactions[0]!.transactionId);
  await press("Ok");
  await upload("100.30", "Cotton Mills", "File uploaded successfully."); // this is a new request
});

// The founder's upload needs no approval, so this covers a repeated file that has no pending
// request to compare with.
test("uploading the same payments again asks first, even if they need no approval", async () => {
  await open("file-upload", { as: "founder" });
  const upload = async () => {
    await choose("File Identifier", /SUPPLIERS/);
    await attach("may.csv", [head, row("Cotton Mills", "100.10")].join("\n"));
    await enter("Amount", "100.10");
    await press("Upload");
  };
  await upload();
  await press("Ok");
  await upload();
  expect(await screen.findByText(/^may.csv was already uploaded on/)).toBeVisible();
  // Answering "No" keeps the form filled in, so the next press can upload the same file without
  // choosing it again.
  await press("No");
  await press("Upload");
  await press("Yes");
  await screen.findByText("File uploaded successfully.");
  // Of three attempts, only the first and the confirmed one reach the bank. The one that was
  // declined sends no file.
  expect(bank.sent("POST cz/v1/fileUploads/files")).toHaveLength(2);
});

test("if the user leaves the page during an upload, a message tells its result", async () => {
  const dashboard = await open("file-upload", { as: "maker" });
  await choose("File Identifier", /SUPPLIERS/);
  await attach("may.csv", [head, row("Cotton Mills", "100.10")].join("\n"));
  await enter("Amount", "100.10");
  // Holds back the bank's answer, so that the page can be left while the upload is still running.
  const release = bank.hold("POST cz/v1/fileUploads/files");
  await press("Upload");
  // The user must not leave before the request is on its way, or the test wouldn't cover an upload
  // in progress.
  await waitFor(() => expect(bank.sent("POST cz/v1/fileUploads/files")).toHaveLength(1));
  // Leaving is triggered directly on the dashboard and not by a simulated click, so React's
  // updates have to be wrapped in `act`.
  act(() => dashboard.switchModule());
  release();
  // The message names the file, as the page that showed it is gone.
  expect(await screen.findByText("may.csv: File uploaded successfully.")).toBeVisible();
});

test("a file isn't called uploaded successfully before the bank has checked it", async () => {
  // Empties the bank's answer about the file, so the page learns of no finished check.
  tell("GET fileUploads/files/", () => ({}));
  await open("file-upload", { as: "maker" });
  await choose("File Identifier", /SUPPLIERS/);
  await attach("may.csv", [head, row("Cotton Mills", "100.10"), row("Dye Works", "none")].join("\n"));
  await enter("Amount", "100.10");
  await press("Upload");
  expect(await screen.findByText("Under Progress")).toBeVisible();
  expect(screen.getByRole("button", { name: "View File Details" })).toBeVisible();
});

test("a file can be deleted until one of its payments is approved, even for a later day", async () => {
  // Uses a file that the bank already has, so its other properties are realistic when the counts
  // are replaced below.
  const { files } = (await send("maker", "GET fileUploads/files")).body;
  const file = files.find(({ fileName }: { fileName: string }) => fileName === "suppliers.csv");
  await open("record-listing", { as: "maker", params: { file } });
  expect(await screen.findByRole("button", { name: "Delete" })).toBeVisible();
  cleanup();
  // One approved payment among three is enough to rule out deletion.
  await open("record-listing", { as: "maker", params: { file: { ...file, counts: { PENDING: 2, APPROVED: 1 } } } });
  // Waiting for another button first proves that the page has loaded. Otherwise, the missing
  // "Delete" could just mean that nothing is there yet.
  expect(await screen.findByRole("button", { name: "Download as" })).toBeVisible();
  expect(screen.queryByRole("button", { name: "Delete" })).toBeNull();
});

test("after an uploaded file was deleted, the upload page no longer mentions it", async () => {
  await open("file-upload", { as: "maker" });
  await choose("File Identifier", /SUPPLIERS/);
  await attach("may.csv", [head, row("Cotton Mills", "100.10")].join("\n"));
  await enter("Amount", "100.10");
  await press("Upload");
  await screen.findByText("File uploaded successfully.");
  await press("View File Details");
  await press("Delete");
  await agree("Delete");
  expect(await screen.findByText("may.csv was deleted.")).toBeVisible();
  // The upload page is back in its initial state, ready for another file.
  expect(await screen.findByRole("button", { name: "Upload" })).toBeVisible();
  expect(screen.queryByText("File uploaded successfully.")).toBeNull();
});

test("a file can have a format that only the bank knows", async () => {
  // Gives every entry a format that the other tests don't use.
  const formatOf = (told: object[]) => told.map((one) => ({ ...one, formatType: "PAIN" }));
  // The answer is an object of which some properties are lists. Only these are changed, and the
  // rest is passed on as it is.
  tell("GET fileUploads/userFileIdentifiersMappings", (told: Record<string, object[]>) =>
    Object.fromEntries(Object.entries(told).map(([name, list]) => [name, Array.isArray(list) ? formatOf(list) : list])),
  );
  await open("file-upload", { as: "maker" });
  await choose("File Identifier", /SUPPLIERS/);
  expect(await screen.findByText("PAIN")).toBeVisible();
});

test("the details of a file identifier are shown even if a list that explains them can't be loaded", async () => {
  // Only one of the lists fails. The details must still appear, as `CodeText` shows the bare code
  // in that case.
  bank.fail("GET enumerations/accountingTypes");
  await open("file-upload", { as: "maker" });
  await choose("File Identifier", /PAYEES/);
  expect(await screen.findByText("Transaction Type")).toBeVisible();
});

test("virtual accounts from a file are listed with columns of their own, and shown to their approver", async () => {
  await open("file-upload", { as: "maker" });
  await choose("File Identifier", /VACCOUNTS/);
  // These columns replace those of `head`, as a virtual account has no amount or beneficiary.
  // Accordingly, no amount is entered before the upload.
  const columns = "virtualEntityId,virtualAccountNo,virtualAccountName,currency,product,realAccountNo";
  await attach("accounts.csv", `${columns}\nENT1001,VA9001101,Repairs,INR,EXPENSE,100300009001`);
  await press("Upload");
  await press("View File Details");
  // Searches inside the table with this name, which also proves that the records got the table
  // meant for virtual accounts.
  await within(await screen.findByRole("table", { name: "Virtual Account Record" })).findByText("VA9001101");
  await openNewestRequest();
  expect(await screen.findByText("Repairs")).toBeVisible();
});

test("an approver sees a file's records and approves it as a whole", async () => {
  await open("transaction-detail", { as: "approver", params: { transactionId: await newest("BULK_FILE") } });
  expect(await screen.findByText("Employee 1")).toBeVisible();
  // The amount is grouped in the Indian way, with two digits per group above the thousands: 100100
  // becomes 1,00,100.00.
  expect(screen.getByText("₹ 1,00,100.00")).toBeVisible();
  await press("Approve");
  expect(await screen.findByText("Approved Successfully.")).toBeVisible();
  expect(screen.getByText("salaries.csv")).toBeVisible();
  // The confirmation leaves out the status, as the one loaded before the decision would be
  // outdated.
  expect(screen.queryByText("Pending Approval")).toBeNull();
});

test("after its approval, a file's request shows which records were paid, and why others weren't", async () => {
  // Each record meets a different fate: the first can be paid, the second can't.
  const salaries = [row("Anil", "100.10"), row("Bela", "2000000").replace("NEFT", "RTGS")]; // more than the account's balance
  // Moves both payments to another debit account. `replaceAll` is needed because the number occurs
  // in each record.
  const content = [head, ...salaries].join("\n").replaceAll("100300009001", "100300009002");
  const form = new FormData();
  form.append("file", new File([content], "wages.csv"));
  form.append("FI", "SALARIES");
  await send("maker", "POST fileUploads/files", form);
  const transactionId = await newest("BULK_FILE");
  // The first of two approvals is given without a page. The director's, given on the page, is the
  // one that lets the payments run.
  await send("approver", `PATCH transactions/${transactionId}`, { action: "APPROVE" });
  await open("transaction-detail", { as: "director", params: { transactionId } });
  await screen.findByText("Anil");
  await press("Approve");
  // The file is approved as a whole, but each payment succeeds or fails by itself.
  expect(await screen.findByText("1 Transaction(s) successfully approved, 1 transaction(s) failed")).toBeVisible();
  expect(await beside("Reason")).toBe("The account's balance is too low.");
  cleanup();
  const { countDTOList } = (await send("maker", "GET transactions/count?countFor=created")).body;
  // In the counts the request is a single unit. It appears as rejected here, although one of its
  // payments was made.
  expect(countDTOList).toContainEqual(expect.objectContaining({ transactionType: "BULK_FILE", approved: 0, rejected: 1 }));
  await open("file-view", { as: "maker" });
  expect(await rowOf("wages.csv")).toHaveTextContent("Complete(1), Failed(1)");
  cleanup();
  await open("transaction-detail", { as: "maker", params: { transactionId } });
  // The progress is expected in two places on the request's page.
  expect(await screen.findAllByText(/Complete\(1\), Failed\(1\)/)).toHaveLength(2);
  expect(within(await rowOf("Anil")).getByText("Completed")).toBeVisible();
  expect(within(await rowOf("Bela")).getByText("The account's balance is too low.")).toBeVisible();
  // Opens the record through the first button in its row, to check next that returning to the
  // request works.
  await userEvent.click(within(await rowOf("Anil")).getAllByRole("button")[0]!);
  await screen.findByRole("heading", { name: "Record View" });
  await back();
  await calm(); // the request is loaded again
  expect(await screen.findByText("Processed: 1, Failed At Host: 1")).toBeVisible();
});

test("a file with payments for a later day isn't shown as completed after its approval", async () => {
  const form = new FormData();
  // Changes the debit account and puts the payment two days ahead, so that approval alone doesn't
  // complete it.
  const payment = row("Anil", "100.10").replace("100300009001", "100300009002").replace(today, dayFromToday(2));
  form.append("file", new File([`${head}\n${payment}`], "wages.csv"));
  form.append("FI", "SALARIES");
  await send("maker", "POST fileUploads/files", form);
  await open("transaction-detail", { as: "approver", params: { transactionId: await newest("BULK_FILE") } });
  await screen.findByText("Anil");
  await press("Approve");
  // The approval succeeded, but the payment is still to come.
  expect(await beside("Status")).toBe("Under Progress");
});

/**
 * Returns the id of the first request of this kind, which is the newest, as the list begins with
 * the latest. It fails if there is none, so the file has to be uploaded before the call.
 */
async function newest(kind: string): Promise<string> {
  return transactions.find(({ discriminator }) => discriminator === kind)!.transactionId;
}

test("a search for records needs both ends of a range", async () => {
  await open("file-view", { as: "maker" });
  await press("suppliers.csv");
  await press("Enable Search");
  // Only the lower end is filled in, so the search must be refused with a message.
  await enter("From Amount", "1000");
  await press("Search");
  expect(await screen.findByText("Please provide both from and to amount.")).toBeVisible();
});

// Covers both pages that begin with a choice of user type. Picking "Administrator" leads to the
// staff's own data without a search for a party.
test("the bank's staff can see the identifiers of their own files, and the colleagues who may send them", async () => {
  await open("file-create", { as: "adminmaker" });
  await pick("Administrator");
  expect(await screen.findByRole("button", { name: "BILLERS" })).toBeVisible();
  cleanup();
  await open("user-search-type", { as: "adminmaker" });
  await pick("Administrator");
  expect(await screen.findByText("Anita Bose")).toBeVisible();
});

test("an administrator can define a file identifier and map it to a user", async () => {
  await open("file-identifier-search", { as: "corpadmin" });
  await press("Create");
  await enter("File Identifier", "WAGES");
  await enter("Description", "Weekly wages");
  await choose("Transaction Type", "Mixed Funds");
  // This makes the field for the debit account appear, as all payments would share one account.
  await choose("Accounting Type", "Single Debit");
  await enter("Debit Account Number", "100300009001");
  // The account entered above is now hidden but still in the form, which is the case that the
  // check of the request is about.
  await choose("Accounting Type", "Multiple Debit"); // the records then contain the accounts
  await enter("Partial Preprocessing Tolerance(%)", "90");
  await enter("Maximum No Of Records", "500");
  await press("Save");
  await press("Confirm");
  expect(await screen.findByText("File Identifier Maintenance saved successfully.")).toBeVisible();
  // Neither an empty nor a leftover account may be sent, so the property has to be missing
  // altogether.
  expect(bank.sent("POST fileUploads/fileIdentifiers")).toEqual([expect.not.objectContaining({ debitAccountNumber: expect.anything() })]);

  await open("user-search", { as: "corpadmin", params: { partyId: "000900" } });
  const users = await screen.findAllByRole("row");
  // The button has the same name in each row, so the user's row is found first. If no row matches,
  // the index is -1 and the next step fails.
  const at = users.findIndex((row) => row.textContent.includes("meera.iyer@example.com"));
  await userEvent.click(within(users[at]!).getByRole("button", { name: "View List" }));
  // Several boxes can match the name, and the first is enough to map the identifier.
  await userEvent.click((await screen.findAllByRole("checkbox", { name: /UNMAPPED/ }))[0]!);
  await press("Review");
  expect(await screen.findByText("Meera Iyer")).toBeVisible();
  expect(screen.getByText(/UNMAPPED - Not mapped yet \(Domestic Funds Transfer, Record Level\)/)).toBeVisible();
  await press("Confirm");
  expect(await screen.findByText("User - File Identifier mapping maintenance saved successfully.")).toBeVisible();
  const [{ mappings }] = bank.sent("PUT fileUploads/userFileIdentifiersMappings/users/maker") as [{ mappings: object[] }];
  // Looks for the new mapping among all that are sent, since the request contains the user's
  // complete list and not just the change.
  expect(mappings).toContainEqual({ fileIdentifier: "UNMAPPED", sensitiveCheck: false });
});
