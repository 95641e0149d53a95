/*
 * Checks that allowedTasks and accessEntryOf undo each other. An entry is read into the allowed
 * transactions of each account and written back, and the result has to match what was read. Under
 * Auto the listed transactions are the forbidden ones, under Manual the allowed ones.
 */
import { expect, test } from "vitest";
import { type AccessEntry, accessEntryOf, allowedTasks } from "@/records/account-access";

const operations = { value: "1001", displayValue: "xx01" };
const payroll = { value: "1002", displayValue: "xx02" };
const closed = { value: "9999", displayValue: "xx99" };
const taskIds = ["CHEQUE", "DRAFT", "TRANSFER"];

const named = (accountNumber: typeof operations, ...taskIds: string[]) => ({ accountNumber, taskIds });

test.each<
  [
    words: string,
    accessStatus: boolean,
    exclusions: NonNullable<AccessEntry["accountExclusionDTOs"]>,
    operations: string[],
    payroll: string[],
  ]
>([
  ["Auto allows everything", true, [], taskIds, taskIds],
  ["Auto forbids what is listed", true, [named(operations, "DRAFT", "CHEQUE")], ["TRANSFER"], taskIds],
  ["Auto forbids an account if all its transactions are listed", true, [named(payroll, ...taskIds)], taskIds, []],
  ["Manual allows nothing", false, [], [], []],
  ["Manual allows what is listed", false, [named(payroll, "CHEQUE", "TRANSFER")], [], ["CHEQUE", "TRANSFER"]],
])("%s, and the entry is sent as it was read", (_, accessStatus, accountExclusionDTOs, ofOperations, ofPayroll) => {
  // The closed account is in the entry but not among the accounts below. Its exclusion must
  // survive, which is why accessEntryOf also gets the original entry.
  const entry: AccessEntry = { accountType: "CSA", accessStatus, accountExclusionDTOs: [...accountExclusionDTOs, named(closed, "DRAFT")] };
  const accounts = [operations, payroll].map((accountNumber) => ({ accountNumber, taskIds }));
  const allowed = accounts.map((account) => allowedTasks(entry, account));
  expect(allowed).toEqual([ofOperations, ofPayroll]);
  const written = accessEntryOf(
    "CSA",
    accessStatus,
    accounts.map((account, at) => ({ ...account, allowed: new Set(allowed[at]) })),
    entry,
  );
  // Written transactions follow the order of the account's own list, so DRAFT, CHEQUE comes back
  // as CHEQUE, DRAFT.
  const inOrder = accountExclusionDTOs.map(({ taskIds: some = [], ...one }) => ({
    ...one,
    taskIds: taskIds.filter((id) => some.includes(id)),
  }));
  expect(written).toEqual({ accountType: "CSA", accessStatus, accountExclusionDTOs: [...inOrder, named(closed, "DRAFT")] });
});

test("a transaction that was excluded stays excluded while it isn't offered", () => {
  const entry: AccessEntry = { accountType: "CSA", accessStatus: true, accountExclusionDTOs: [named(operations, "DRAFT", "CHEQUE")] };
  // CHEQUE is no longer offered. Of DRAFT and TRANSFER only TRANSFER is allowed, so DRAFT is
  // written as excluded, followed by CHEQUE, which is kept from the original entry.
  const [cheque, ...offered] = taskIds;
  const allowed = new Set(allowedTasks(entry, { accountNumber: operations, taskIds: offered }));
  const written = accessEntryOf("CSA", true, [{ accountNumber: operations, taskIds: offered, allowed }], entry);
  expect(written.accountExclusionDTOs).toEqual([named(operations, "DRAFT", cheque!)]);
});

test("an exclusion without transactions has no effect", () => {
  const account = { accountNumber: operations, taskIds };
  // An empty list counts like no list at all: Auto still allows all three transactions, and Manual
  // allows none.
  const entry = { accountType: "CSA" as const, accountExclusionDTOs: [named(operations)] };
  expect(allowedTasks({ ...entry, accessStatus: true }, account)).toEqual(taskIds);
  expect(allowedTasks({ ...entry, accessStatus: false }, account)).toEqual([]);
});
