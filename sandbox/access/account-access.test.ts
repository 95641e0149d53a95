/*
 * Checks who can see and use which accounts, by sending requests to a bank in memory as different
 * users. Access is the overlap of what a company was given and what its user was given, narrowed
 * further by the relationship matrix. The helpers build complete access entries and read back the
 * accounts and transactions that result. Most tests first change access as an administrator, then
 * compare what the affected users are offered with what they can carry out. Some also follow
 * requests that await approval while the access of their approvers changes.
 */
import { beforeEach, expect, test, vi } from "vitest";
import type { AccessEntry } from "@/records/account-access";
import { createBank } from "../bank";

/**
 * A Wednesday at noon: all payment networks are open, and the accounts have enough money. The sample data is dated relative to this day.
 */
vi.hoisted(() => vi.useFakeTimers({ now: new Date("2027-03-24T12:00"), toFake: ["Date"] }));
const bank = createBank();
const { caller } = bank;
// The tests share one bank and change its grants, so each must start from the sample data again.
beforeEach(() => bank.reset());

const operations = "100300009001";
const payroll = "100300009002";
const exports = "100300009003";

/**
 * Lists the accounts a user is shown, in the order of the answer. The query can narrow them to
 * those on which one transaction is allowed. An answer without accounts counts as an empty list.
 */
const numbersOf = async (userName: string, query = ""): Promise<string[]> =>
  ((await caller(userName)(`GET accounts/demandDeposit${query}`)).body.accounts ?? []).map(({ id }: { id: { value: string } }) => id.value);

/** Access to everything except these transactions on these current accounts. */
const allBut = (...exclusions: [account: string, ...taskIds: string[]][]): AccessEntry[] =>
  (["CSA", "LON", "TRD", "LER", "VER", "VRA"] as const).map((accountType) => ({
    accountType,
    accessStatus: true,
    accountExclusionDTOs:
      accountType === "CSA" ? exclusions.map(([value, ...taskIds]) => ({ accountNumber: { value, displayValue: value }, taskIds })) : [],
  }));

/**
 * Collects the transactions that exist for a current account of the company, whether or not they
 * are allowed now. Excluding all of them with `allBut` therefore takes the account away entirely.
 * The account must be in the answer, or the lookup throws.
 */
const tasksOf = async (account: string): Promise<string[]> =>
  (await caller("adminapprover")("GET accountAccess?partyId=000900&accountType=CSA")).body.accounts
    .find(({ accountNumber }: { accountNumber: { value: string } }) => accountNumber.value === account)
    .tasks.flatMap(({ childTasks }: { childTasks: { childTask: { id: string } }[] }) => childTasks.map(({ childTask }) => childTask.id));

test("users only have access to accounts that both their company and they themselves were given access to", async () => {
  expect(await numbersOf("maker")).toEqual([operations, payroll, exports]);
  const all = await tasksOf(payroll);
  // With every transaction excluded, the account itself disappears from the user's list. The
  // clerk, whose own access is untouched, still sees all three.
  const without = { userAccountAccessDTOs: allBut([payroll, ...all]) };
  expect((await caller("corpadmin")("PUT users/maker/accountAccess", without)).status).toBe(200);
  expect([await numbersOf("maker"), await numbersOf("clerk")]).toEqual([
    [operations, exports],
    [operations, payroll, exports],
  ]);

  expect(
    (
      await caller("adminapprover")("PUT parties/000900/preferences/accountAccess", {
        partyAccountAccessDTOs: allBut([operations, ...all]),
      })
    ).status,
  ).toBe(200);
  // The company has now lost the operations account and the maker's own exclusion of payroll still
  // applies, so only exports is left to the maker. The clerk loses just what the company lost.
  expect([await numbersOf("maker"), await numbersOf("clerk")]).toEqual([[exports], [payroll, exports]]);
  // Turning `accessStatus` off reverses the meaning of the list: it now names what is granted
  // instead of what is excluded. So this asks for one transaction on the operations account, which
  // the company no longer has.
  const manual = { userAccountAccessDTOs: allBut([operations, "CH_N_CBR"]).map((entry) => ({ ...entry, accessStatus: false })) };
  expect((await caller("corpadmin")("PUT users/maker/accountAccess", manual)).body.message.detail).toMatch("no such access");
});

test("a transaction that isn't allowed on an account is neither offered nor carried out there", async () => {
  await caller("corpadmin")("PUT users/founder/accountAccess", { userAccountAccessDTOs: allBut([payroll, "CH_N_ASR"]) });
  // Only one transaction was excluded, so payroll is missing for that one and still listed for the
  // other.
  expect(await numbersOf("founder", "?taskCode=CH_N_ASR")).toEqual([operations, exports]);
  expect(await numbersOf("founder", "?taskCode=CH_N_CBR")).toEqual([operations, payroll, exports]);
  expect((await caller("founder")(`GET accountAccess/${payroll}/validation/CH_N_ASR`)).status).toBe(403);
  const order = { fromDate: "2026-01-01", toDate: "2026-01-31", medium: "ELECTRONIC" };
  expect((await caller("founder")(`POST accounts/${payroll}/statementRequests`, order)).status).toBe(403);
  // The same order succeeds on another account, which shows that the refusal above came from the
  // account and not from the order.
  expect((await caller("founder")(`POST accounts/${operations}/statementRequests`, order)).status).toBe(201);
});

test("users without access to an account can't see or approve others' requests on it", async () => {
  const order = { fromDate: "2026-01-01", toDate: "2026-01-31", medium: "ELECTRONIC" };
  // 202 means that the order awaits approval, so there is a request for the approver to lose sight
  // of.
  expect((await caller("maker")(`POST accounts/${payroll}/statementRequests`, order)).status).toBe(202);
  const waiting = async (userName: string): Promise<string[]> =>
    (await caller(userName)("GET transactions?view=all")).body.transactionDTOs
      .filter(({ taskDTO }: { taskDTO: { id: string } }) => taskDTO.id === "CH_N_ASR")
      .map(({ transactionId }: { transactionId: string }) => transactionId);
  const [id] = await waiting("approver");
  await caller("corpadmin")("PUT users/approver/accountAccess", { userAccountAccessDTOs: allBut([payroll, ...(await tasksOf(payroll))]) });
  expect(await waiting("approver")).not.toContain(id);
  expect(await waiting("maker")).toContain(id);
  // The answer is 404 and not 403: to someone without access to the account, the request doesn't
  // seem to exist.
  expect((await caller("approver")(`PATCH transactions/${id}`, { action: "APPROVE" })).status).toBe(404);
});

test("a request is refused at once if too few approvers have access to its account", async () => {
  // Paying takes two calls: POST records the payment and PATCH submits it. The answer returned is
  // that of the PATCH, where the refusal is expected.
  const pay = async (amount: number) => {
    const order = {
      debitAccountId: { value: payroll, displayValue: "" },
      payeeId: "7101",
      amount: { amount, currency: "INR" },
      network: "RTGS",
    };
    const { paymentId } = (await caller("maker")("POST payments/payouts/domestic", order)).body;
    return caller("maker")(`PATCH payments/payouts/domestic/${paymentId}`);
  };
  const withdraw = async (userName: string) =>
    caller("corpadmin")(`PUT users/${userName}/accountAccess`, { userAccountAccessDTOs: allBut([payroll, ...(await tasksOf(payroll))]) });
  for (const userName of ["approver", "director"]) await withdraw(userName);
  // Two approvers have lost the account, but one is still enough for this amount. The larger
  // amount below needs two and fails. Once the auditor has lost the account as well, even an
  // amount near the first is refused.
  expect((await pay(300_000)).status).toBe(202);
  expect((await pay(1_200_000)).body.message.detail).toMatch(/^No one can approve this/); // needs two approvers
  await withdraw("auditor");
  expect((await pay(310_000)).body.message.detail).toMatch(/^No one can approve this/);
});

test("a company's administrator can only see the access of their own company", async () => {
  // Six entries, one for each type of account.
  expect((await caller("corpadmin")("GET me/party/accountAccess")).body.partyAccountAccessDTOs).toHaveLength(6);
  for (const address of ["parties/000412/preferences/accountAccess", "users/retail/accountAccess", "accountAccess?partyId=000412"])
    expect((await caller("corpadmin")(`GET ${address}`)).status).toBeGreaterThan(400);
  expect((await caller("maker")("GET me/party/accountAccess")).status).toBe(403);
});

test("access to a linked company's accounts is given separately, and users lose it if their company does", async () => {
  // Linked companies take only the first three account types. All six entries are refused below as
  // not matching, although they would be complete for the company's own accounts.
  const access = allBut().slice(0, 3);
  const address = "parties/000900/relations/accountAccess/000911";
  expect(
    (await caller("adminapprover")(`POST ${address.replace("000911", "000922")}`, { linkedPartyAccountAccessDTOs: access })).status,
  ).toBe(404);
  expect((await caller("adminapprover")(`POST ${address}`, { linkedPartyAccountAccessDTOs: allBut() })).status).toBe(400);
  expect((await caller("adminapprover")(`POST ${address}`, { linkedPartyAccountAccessDTOs: access })).status).toBe(201);
  // The grant to the company alone gives its users nothing. The maker sees the linked accounts
  // only after the separate grant that follows.
  expect(await numbersOf("maker")).not.toContain("100300009111");
  expect((await caller("corpadmin")("POST users/maker/accountAccess/000911", { linkedUserAccountAccessDTOs: access })).status).toBe(201);
  expect(await numbersOf("maker")).toEqual([operations, payroll, exports, "100300009111", "100300009112"]);
  expect(await numbersOf("maker", "?taskCode=PC_F_SELF")).not.toContain("100300009112"); // it is dormant

  // Only the company's access is removed here, yet the maker's grant for the linked company goes
  // with it.
  await caller("adminapprover")(`DELETE ${address}`, { linkedPartyAccountAccessDTOs: access });
  expect(await numbersOf("maker")).toEqual([operations, payroll, exports]);
});

test("a company without preferences gets no access", async () => {
  // The entries are complete and exclude nothing, so it's the missing preferences that cause the
  // refusal.
  const answer = await caller("adminapprover")("POST parties/000933/preferences/accountAccess", { partyAccountAccessDTOs: allBut() });
  expect(answer.body.message.detail).toMatch("No party preference");
});

test("transactions that the relationship matrix excludes are neither offered nor carried out", async () => {
  const { tasks } = (await caller("adminapprover")("GET relationships/matrix")).body;
  // Two transactions are left to the relationship JOF alone, and the others to SOW. A user may
  // therefore keep an account for one transaction and lose it for another.
  const withoutOwners = tasks.map(({ id }: { id: string }) => ({
    id,
    relationships: ["CH_N_CBR", "CC_N_PIN"].includes(id) ? ["JOF"] : ["SOW"],
  }));
  expect((await caller("adminapprover")("PUT relationships/matrix", { tasks: withoutOwners })).status).toBe(200);
  expect(await numbersOf("retail", "?taskCode=CH_N_CBR")).toEqual([]);
  expect(await numbersOf("retail", "?taskCode=CH_N_CIN")).not.toEqual([]);
  // This user still gets an account for the same transaction, so the matrix goes by the
  // relationship to an account and doesn't switch the transaction off for everyone.
  expect(await numbersOf("careful", "?taskCode=CH_N_CBR")).toEqual(["100200005271"]);
  const answer = await caller("retail")("GET accountAccess/100100004121/validation/CH_N_CBR");
  expect(answer.body.message.detail).toMatch("Your relationship to this account");
});

test("a request that no one can approve any more is closed, and its maker can read why", async () => {
  const order = { fromDate: "2026-01-01", toDate: "2026-01-31", medium: "ELECTRONIC" };
  await caller("maker")(`POST accounts/${payroll}/statementRequests`, order);
  const without = { partyAccountAccessDTOs: allBut([payroll, ...(await tasksOf(payroll))]) };
  expect((await caller("adminapprover")("PUT parties/000900/preferences/accountAccess", without)).status).toBe(200);
  // Takes the first request in the list as the one just made; the rest are there to show that
  // older ones are listed, too.
  const [request, ...earlier] = (await caller("maker")("GET transactions?view=created")).body.transactionDTOs;
  expect(request).toMatchObject({ taskDTO: { id: "CH_N_ASR" }, approvalDetails: { status: "REJECTED" } });
  expect(earlier.map(({ taskDTO }: { taskDTO: { id: string } }) => taskDTO.id)).toContain("PC_F_SELF"); // one of the sample requests
  expect(request.errors).toEqual([{ errorMessage: "No approver for this has access to the account now." }]);
});

test("a request stays open as long as the removal of its approvers' access still awaits approval", async () => {
  const operations = "100300009001";
  const without = { userAccountAccessDTOs: allBut([operations, ...(await tasksOf(operations))]) };
  // 202 means that these changes are themselves only requests. The approvers keep their access
  // until someone approves them, so the payment can still be decided.
  for (const user of ["approver", "director"])
    expect((await caller("corpadminmaker")(`PUT users/${user}/accountAccess`, without)).status).toBe(202);
  const { transactionDTOs } = (await caller("maker")("GET transactions?view=created")).body;
  const large = transactionDTOs.find(({ taskDTO }: { taskDTO: { id: string } }) => taskDTO.id === "PC_F_SELF");
  expect(large.approvalDetails.status).toBe("PENDING_APPROVAL");
});
