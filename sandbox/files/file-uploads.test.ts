/*
 * Tests bulk uploads from end to end: a maker sends a file and reads its records back, and an
 * approver decides on their requests. Outcomes are read through the bank's routes, or from the
 * shared `accounts` list where a balance matters. `form`, `head` and `line` build an upload, which
 * tests vary by replacing text in a line. The bank starts with sample files, so lists of waiting
 * requests include theirs.
 */
import { beforeEach, describe, expect, test } from "vitest";
import type { FileRecord } from "@/records/files";
import { createBank } from "../bank";
import { accounts } from "../data/accounts";
import { day } from "../data/dates";
import { users } from "../data/users";
import { fileIdentifiers } from "./data/files";

const bank = createBank();
// Tests pay from shared accounts, revoke users and move the clock, so each one has to start from a
// reset bank.
beforeEach(() => bank.reset());

const form = (FI: string, name: string, content: string, more: Record<string, string> = {}) => {
  const data = new FormData();
  // The name matters as much as the content, because its ending decides whether the file is
  // accepted and how it's read.
  data.append("file", new File([content], name));
  for (const [field, value] of Object.entries({ FI, ...more })) data.append(field, value);
  return data;
};

/**
 * The UTC day on which the tests run, taken once at loading. Tests replace this text in a line to
 * give a record another date.
 */
const today = new Date().toISOString().slice(0, 10);
/**
 * The order of these columns has to match that of the values in `line`.
 */
const head = "debitAccount,creditAccount,beneficiaryName,bankCode,network,amount,currency,valueDate,remarks";
/**
 * The name goes in as it is, so one with commas or quotes must bring its own CSV quoting.
 */
const line = (name: string, amount: string) => `100300009001,330055667788,${name},NRTH0000101,NEFT,${amount},INR,${today},Invoice`;
const balance = (account = "100300009001") => accounts.find(({ id }) => id.value === account)!.currentBalance.amount;

describe("an uploaded file", () => {
  test("awaits approval record by record, lists faults by line, and pays the exact amount of approved records", async () => {
    const [maker, approver] = [bank.caller("maker"), bank.caller("approver")];
    const content = [
      head,
      line('"Mills, ""Old"" Town"', "100.10"),
      line("Dye Works", "1e3"),
      line("Looms", "1.25"),
      line("Yarn", "5").replace(today, "2999-02-30"),
    ].join("\r\n");
    const { body } = await maker("POST fileUploads/files", form("SUPPLIERS", "may.csv", content));
    const { file } = (await maker(`GET fileUploads/files/${body.fileRefId}`)).body;
    // Two correct records of four are 50%, which just meets the tolerance of `SUPPLIERS`, so those
    // two still go for approval.
    expect(file).toMatchObject({ noOfRecords: 4, counts: { PENDING: 2, ERROR: 2 } });
    const faults = (await maker(`GET fileUploads/files/${body.fileRefId}/errorFile`)).text;
    expect(faults).toContain('3,"amount');
    expect(faults).toContain("valueDate must be written as");

    const before = balance();
    const { records } = (await maker(`GET fileUploads/files/${body.fileRefId}/records?status=PENDING`)).body;
    expect(records.map(({ beneficiaryName }: { beneficiaryName: string }) => beneficiaryName)).toEqual(['Mills, "Old" Town', "Looms"]);
    for (const [index, action] of ["APPROVE", "REJECT"].entries())
      await approver(`PATCH transactions/${records[index].transactionId}`, { action, remarks: `${action} it` });
    const reasons = (await maker(`GET fileUploads/files/${body.fileRefId}/records`)).body.records.map(({ reason }: FileRecord) => reason);
    // The reasons are in file order. The paid record has none, the rejected one shows the
    // approver's remarks, and the faulty ones have `errors` instead.
    expect(reasons).toEqual([undefined, undefined, "REJECT it", undefined]);
    expect((await maker(`GET fileUploads/files/${body.fileRefId}`)).body.file.counts).toMatchObject({
      COMPLETED: 1,
      REJECTED: 1,
      ERROR: 2,
    });
    // Only the approved record moves money. Subtracting floating-point balances can leave a tiny
    // remainder, which this comparison allows for.
    expect(before - balance()).toBeCloseTo(100.1, 5);
  });

  test("is paid like a single payment: from a dollar account at the bank's rate, and never into a closed account", async () => {
    const [maker, approver] = [bank.caller("maker"), bank.caller("approver")];
    const send = async (identifier: string, name: string, content: string) => {
      const { fileRefId } = (await maker("POST fileUploads/files", form(identifier, name, content))).body;
      return (await maker(`GET fileUploads/files/${fileRefId}/records`)).body.records[0];
    };
    const dollars = "100300009003";
    const { transactionId } = await send("SUPPLIERS", "may.csv", [head, line("Looms", "8320").replace("100300009001", dollars)].join("\n"));
    const before = balance(dollars);
    await approver(`PATCH transactions/${transactionId}`, { action: "APPROVE" });
    // The record is for 8,320 rupees and the account loses 100 dollars, so the rate is 83.20
    // rupees to the dollar.
    expect(before - balance(dollars)).toBe(100);
    const record = { debitAccount: "100300009001", creditAccount: "100100004123", beneficiaryName: "Asha", amount: "10", valueDate: today };
    const fields = Object.entries(record).map(([name, value]) => `<${name}>${value}</${name}>`);
    const { errors } = await send("INTERNALXML", "may.xml", `<records><record>${fields.join("")}</record></records>`);
    // `INTERNALXML` tolerates no faulty record, so the file as a whole fails, but its record can
    // still be read with its fault.
    expect(errors).toEqual(["creditAccount isn't known to the bank"]);
  });

  test("no longer awaits approval once it's deleted or its value date is over", async () => {
    const [maker, approver] = [bank.caller("maker"), bank.caller("approver")];
    const send = async (name: string, amount: string) =>
      (await maker("POST fileUploads/files", form("SUPPLIERS", "may.csv", [head, line(name, amount)].join("\n")))).body.fileRefId;
    // The answer has no `transactionDTOs` if nothing is waiting, hence the empty list.
    const waiting = async () =>
      (await approver("GET transactions?view=approval&discriminator=BULK_RECORD")).body.transactionDTOs?.map(
        ({ amount }: { amount: { amount: number } }) => amount.amount,
      ) ?? [];
    const deleted = await send("Looms", "7.25");
    await send("Dye Works", "8.25");
    // Sample files have waiting requests too, so the list is only searched for these two amounts.
    expect(await waiting()).toEqual(expect.arrayContaining([7.25, 8.25]));
    await maker(`DELETE fileUploads/files/${deleted}`);
    expect(await waiting()).not.toContain(7.25);
    // The records are due today, so a day later their requests are closed, along with those of the
    // samples.
    bank.moveOn(1);
    expect(await waiting()).toEqual([]);
  });

  test("is rejected at once, with the reason, if no one can approve it", async () => {
    const reaching = users.filter(({ party, segment, duty }) => party.id.value === "000900" && segment === "CORP" && duty !== "maker");
    for (const user of reaching) user.revoked = true;
    const maker = bank.caller("maker");
    // `SUPPLIERS` is approved by record and `SALARIES` as a whole. The latter accepts only its own
    // debit account, so each case names the account to use.
    for (const [identifier, account] of [
      ["SUPPLIERS", "100300009001"],
      ["SALARIES", "100300009002"],
    ] as const) {
      const content = [head, line("Looms", "1.25").replace("100300009001", account)].join("\n");
      const { body } = await maker("POST fileUploads/files", form(identifier, "may.csv", content));
      // With `SALARIES` the request belongs to the file, and the record shows that request's
      // status and reason as its own.
      expect((await maker(`GET fileUploads/files/${body.fileRefId}/records`)).body.records).toMatchObject([
        { status: "REJECTED", reason: expect.stringMatching(/^No one can approve this/) },
      ]);
    }
  });

  test("of invoices raises each one on its buyer once it's approved", async () => {
    const [maker, approver] = [bank.caller("maker"), bank.caller("approver")];
    const head = "invoiceNumber,invoiceDate,invoiceDueDate,buyerId,programCode,currency,invoiceAmount,taxPercentage";
    const line = (number: string, buyer: string) => `${number},${today},2990-01-31,${buyer},PRG1002,INR,1000,18`;
    const content = [head, line("F-1", "000922"), line("F-2", "000933")].join("\n");
    const { body } = await maker("POST fileUploads/files", form("INVOICES", "invoices.csv", content));
    const { records } = (await maker(`GET fileUploads/files/${body.fileRefId}/records`)).body;
    // One correct record of two is 50% and meets the tolerance, so the first invoice can go on
    // without the second.
    expect(records[1].errors).toEqual(["This buyer isn't in the program."]);
    await approver(`PATCH transactions/${records[0].transactionId}`, { action: "APPROVE" });
    const answer = await bank.browser("buyer")("/pern/ext/v1/invoices?role=B&invoiceRefNo=F-1");
    // The invoice amount of 1,000 plus 18% tax makes 1,180.
    expect((await answer.json()).jsonNode.invoiceList).toMatchObject([{ totalInvoiceAmount: 1180, invoiceStatus: "Raised" }]);
  });

  test("of virtual accounts follows the rules of the form, and opens each account once it's approved", async () => {
    const [maker, approver] = [bank.caller("maker"), bank.caller("approver")];
    const head = "virtualEntityId,virtualAccountNo,virtualAccountName,currency,product,realAccountNo";
    const line = (number: string, currency: string) => `ENT1001,${number},Repairs,${currency},EXPENSE,100300009001`;
    const content = [head, line("VA9001101", "INR"), line("VA9001102", "USD")].join("\n");
    const { body } = await maker("POST fileUploads/files", form("VACCOUNTS", "accounts.csv", content));
    const { records } = (await maker(`GET fileUploads/files/${body.fileRefId}/records`)).body;
    // A correct record has no `errors` in the answer, although `shownRecord` returns an empty list
    // for it.
    expect(records.map(({ errors }: { errors: string[] }) => errors)).toEqual([undefined, ["The real account isn't in USD."]]);
    await approver(`PATCH transactions/${records[0].transactionId}`, { action: "APPROVE" });
    expect((await maker("GET virtualAccounts/VA9001101")).body.jsonNode.data).toMatchObject({
      virtualAccountName: "Repairs",
      status: "active",
    });
  });

  test.each([
    ["VSTRUCTURES", "structures.csv"],
    ["REMITTERS", "remitters.csv"],
  ])("that follows the template of %s is accepted and carried out", async (identifier, name) => {
    const [maker, approver] = [bank.caller("maker"), bank.caller("approver")];
    // The downloaded template is uploaded unchanged, so this fails if a sample breaks the rules
    // that its own template checks.
    const { text } = await maker(`GET fileUploads/userFileIdentifiersMappings/${identifier}/template`);
    const { body } = await maker("POST fileUploads/files", form(identifier, name, text));
    const records = `GET fileUploads/files/${body.fileRefId}/records`;
    const [{ transactionId, errors }] = (await maker(records)).body.records;
    expect(errors).toBeUndefined();
    await approver(`PATCH transactions/${transactionId}`, { action: "APPROVE" });
    expect((await maker(records)).body.records).toMatchObject([{ status: "COMPLETED" }]);
  });

  test("of ten thousand records is approved as a whole", async () => {
    const approver = bank.caller("approver");
    const before = balance("100300009002");
    const { transactionDTOs } = (await approver("GET transactions?view=approval&discriminator=BULK_FILE")).body;
    // The request states the total of 10,000 payments of 10.01 although the records don't exist
    // yet. Approving it creates and pays them.
    expect(transactionDTOs).toMatchObject([{ amount: { amount: 100_100 } }]);
    await approver(`PATCH transactions/${transactionDTOs[0].transactionId}`, { action: "APPROVE" });
    const { files } = (await approver("GET fileUploads/files?fileIdentifier=SALARIES")).body;
    expect(files).toMatchObject([{ status: "COMPLETED", counts: { COMPLETED: 10_000 }, totalAmount: { amount: 100_100 } }]);
    expect(before - balance("100300009002")).toBeCloseTo(100_100, 5);
  });

  test("expires when its value date is over, even if no one has opened it", async () => {
    // The clock moves before any list of files is read, so the salaries have no records yet when
    // their request is closed.
    bank.moveOn(1);
    const [maker, approver] = [bank.caller("maker"), bank.caller("approver")];
    expect((await approver("GET transactions?view=approval&discriminator=BULK_FILE")).body.transactionDTOs).toBeUndefined();
    const { files } = (await maker("GET fileUploads/files")).body;
    // Files are listed newest first: the unchecked one, the payees, then the salaries.
    const [unread, , salaries] = files.map(({ status }: { status: string }) => status);
    // The daily job checks the first file but doesn't send it for approval. It's expired merely
    // because its value date has passed.
    expect([unread, salaries]).toEqual(["EXPIRED", "EXPIRED"]);
  });

  test("of salaries is only paid from the account of its file identifier, and each payment has a receipt", async () => {
    const [maker, approver] = [bank.caller("maker"), bank.caller("approver")];
    const other = line("Ramesh", "41500.50");
    // One record names the wrong account and the other the payroll account. Half are correct, so
    // the file is still sent for approval.
    const content = [head, other, other.replace("100300009001", "100300009002")].join("\n");
    const { body } = await maker("POST fileUploads/files", form("SALARIES", "may.csv", content));
    const records = `GET fileUploads/files/${body.fileRefId}/records`;
    const [wrong, { transactionId, recRefId }] = (await maker(records)).body.records;
    expect(wrong.errors).toEqual(["debitAccount isn't the one from which files of this kind are paid"]);
    await approver(`PATCH transactions/${transactionId}`, { action: "APPROVE" });
    const receipt = (await maker(`${records}/${recRefId}?media=application/pdf`)).text;
    for (const part of ["INR 41,500.50", "to Ramesh", "xxxxxxxx9002"]) expect(receipt).toContain(part);
  });

  test("of payments completes a later one on its value date, and one that isn't approved in time expires", async () => {
    const [maker, approver] = [bank.caller("maker"), bank.caller("approver")];
    const on = (days: number, name: string) => line(name, "10.25").replace(today, day(days).slice(0, 10));
    const { body } = await maker("POST fileUploads/files", form("SUPPLIERS", "may.csv", [head, on(0, "Late"), on(3, "Soon")].join("\n")));
    const address = `GET fileUploads/files/${body.fileRefId}/records`;
    const read = async () => (await maker(address)).body.records;
    // Only the later record gets approved. The first is left waiting so that it can expire.
    const [, soon] = await read();
    await approver(`PATCH transactions/${soon.transactionId}`, { action: "APPROVE" });
    bank.moveOn(1);
    // An approved record with a later date stays `APPROVED` until its payment is made. The other
    // one shows the reason with which its request was closed.
    expect(await read()).toMatchObject([{ status: "EXPIRED", reason: "The value date has passed." }, { status: "APPROVED" }]);
    bank.moveOn(3);
    expect(await read()).toMatchObject([{ status: "EXPIRED" }, { status: "COMPLETED" }]);
    expect((await maker(`${address}/${soon.recRefId}?media=application/pdf`)).text).toContain("INR 10.25");
  });

  // Each row gives an identifier, a file name, the content, further form fields and a part of the
  // refusal. 1,001 records are one more than `SUPPLIERS` allows, and a record of 10.10 differs
  // from the stated 10.
  test.each([
    ["for an identifier that isn't mapped to the user", "UNMAPPED", "a.csv", head, {}, "isn't mapped to you"],
    ["of another format", "SUPPLIERS", "a.xml", "<records/>", {}, "format"],
    ["with too many records", "SUPPLIERS", "a.csv", [head, ...Array(1001).fill(line("A", "1"))].join("\n"), {}, "The maximum is 1000"],
    [
      "whose records don't add up to the stated amount",
      "SUPPLIERS",
      "a.csv",
      `${head}\n${line("A", "10.10")}`,
      { amount: "10", currency: "INR" },
      "10.10",
    ],
  ])("%s is refused", async (_, identifier, name, content, more, reason) => {
    // Only the route under `cz/v1` takes a stated amount, so the row that has one is sent there.
    const address = `POST ${"amount" in more ? "cz/v1/" : ""}fileUploads/files`;
    const { status, body } = await bank.caller("maker")(address, form(identifier, name, content, more));
    expect([status >= 400, body.message.detail]).toEqual([true, expect.stringContaining(reason)]);
  });
});

test("a company's administrator defines file identifiers only for their own company, and maps them to its users", async () => {
  const admin = bank.caller("corpadmin");
  // The party's name isn't sent with a definition. The bank adds it, as the last expectation
  // shows.
  const { partyName, ...definition } = fileIdentifiers[0]!;
  const mine = { ...definition, fileIdentifier: "NEW" };
  // With `SDMC` one account pays for all records, so a definition without a debit account is
  // refused.
  expect((await admin("POST fileUploads/fileIdentifiers", { ...mine, accountingType: "SDMC" })).body.message.detail).toContain("account");
  const other = { value: "000001", displayValue: "000001" };
  expect((await admin("POST fileUploads/fileIdentifiers", { ...mine, partyId: other })).status).toBe(403);
  expect((await admin("POST fileUploads/fileIdentifiers", mine)).status).toBe(201);
  const mappings = [{ fileIdentifier: "NEW", sensitiveCheck: true }];
  expect((await admin("PUT fileUploads/userFileIdentifiersMappings/users/maker", { mappings })).status).toBe(200);
  const { userFileIdentifiersMappings } = (await bank.caller("maker")("GET fileUploads/userFileIdentifiersMappings")).body;
  // The list has just this entry, because the new mappings replace the eight that the maker had.
  expect(userFileIdentifiersMappings).toMatchObject([{ fileIdentifier: "NEW", partyName }]);
});
