/*
 * Sends requests to a sample bank as different users and checks who may approve what, when a
 * request must wait, and which changes are refused because no one could decide any more. In these
 * tests, 202 means that a request waits for approval, while 200 or 201 means that it was carried
 * out at once. Most tests send a request as a maker, find it with `waitingFor` and answer it with
 * `decide`. Some write to the shared data directly to reach a state that the requests themselves
 * wouldn't allow, so the bank is reset before each test.
 */
import { beforeEach, expect, test } from "vitest";
import { createBank } from "../bank";
import { accounts } from "../data/accounts";
import { levelsFor, rules, workflows } from "../data/approval-rules";
import type { AuditEntry } from "../data/audit-log";
import { book } from "../data/ledger";
import { preferencesOf } from "../data/party-preferences";
import { type Mapping, policyOf, rolePolicies } from "../data/role-policies";
import { applicationRoles } from "../data/roles";
import { tasks } from "../data/tasks";
import { userGroups } from "../data/user-groups";
import { follow, keptOf } from "../data/user-records";
import { users } from "../data/users";
import type { TransactionDTO } from "../server/approval";
import { askFor } from "../server/factor";
import { findOrRefuse } from "../server/records";

const bank = createBank();
const { caller } = bank;
beforeEach(() => bank.reset());

/**
 * Only the id is read from the transaction, so a test can also pass an object that holds nothing
 * but a reference number.
 */
const decide = (userName: string, { transactionId }: TransactionDTO, action: string, remarks?: string) =>
  caller(userName)(`PATCH transactions/${transactionId}`, { action, remarks });
/**
 * The approval view contains what this user may decide on at the moment, so it also serves to
 * check who can still decide.
 */
const waitingFor = async (userName: string, kind = ""): Promise<TransactionDTO[]> =>
  (await caller(userName)(`GET transactions?view=approval&discriminator=${kind}`)).body.transactionDTOs;
const stop = (startChequeNumber: string) => ({ chequeInstructionType: "STOP", startChequeNumber, reason: "Lost" });
/**
 * The usual sample request. With the sample rules, the maker's own stop of a cheque waits for
 * approval, which many tests below build on.
 */
const cheques = "PATCH accounts/demandDeposit/100300009001/issuedCheques";

test("the approvals lists contain requests of several kinds and makers, but none of another role", async () => {
  const company = await waitingFor("approver");
  expect(company.map(({ discriminator }) => discriminator)).toEqual(expect.arrayContaining(["PAYMENTS", "ACCOUNT_NON_FINANCIAL"]));
  expect(company.map(({ createdBy }) => createdBy)).toEqual(expect.arrayContaining(["maker", "clerk"]));
  expect((await waitingFor("auditor")).length).toBe(company.length);
  // The exact lists matter here: neither administrator may see a company's payments, nor the
  // requests that belong to the other one.
  expect((await waitingFor("corpadmin")).map(({ discriminator }) => discriminator)).toEqual(["PARTY_MAINTENANCE"]);
  expect((await waitingFor("adminapprover")).map(({ discriminator }) => discriminator)).toEqual(["ADMIN_MAINTENANCE"]);
  expect((await caller("approver")("GET transactions?view=all&roleType=A")).status).toBe(403);
  const { countDTOList } = (await caller("clerk")("GET transactions/count?countFor=created&fromDate=2000-01-01")).body;
  expect(countDTOList).toContainEqual(expect.objectContaining({ transactionType: "PAYMENTS", initiated: 1, modificationRequested: 1 }));
});

test("a request that is sent while the samples are being created doesn't count as one of them", async () => {
  // Both requests start together right after the reset, so the list is read while the bank may
  // still be creating its samples. The cheque number then shows whether the newest entry is really
  // the one sent here.
  await Promise.all([waitingFor("approver"), caller("maker")(cheques, stop("900112"))]);
  const [newest] = await waitingFor("approver", "ACCOUNT_NON_FINANCIAL");
  expect(newest!.transactionSnapshot).toMatchObject({ startChequeNumber: "900112" });
});

test("the audit log names the transaction that was decided on and the decision, and can be searched by the transaction's reference", async () => {
  const [first, second] = await waitingFor("approver", "PAYMENTS");
  await decide("approver", first!, "APPROVE");
  await decide("approver", second!, "REJECT", "No");
  const log = await caller("adminapprover")("GET auditLogs?fromDate=20000101000000&toDate=20991231000000&userName=approver");
  // The log lists the newest entry first, so the second decision comes before the first. A
  // rejection is logged as "EDITED", an approval as "APPROVED".
  const latest = log.body.auditList.slice(0, 2).map(({ event, action }: { event: string; action: string }) => [event, action]);
  expect(latest).toEqual([
    [second!.taskDTO.name, "EDITED"],
    [first!.taskDTO.name, "APPROVED"],
  ]);
  const { body } = await caller("maker")(cheques, stop("900112"));
  await decide("approver", { transactionId: body.status.referenceNumber } as TransactionDTO, "APPROVE");
  const period = "fromDate=20000101000000&toDate=20991231000000";
  const foundBy = async (reference: string) =>
    (await caller("adminapprover")(`GET auditLogs?${period}&referenceNo=${reference}`)).body.auditList as AuditEntry[];
  expect((await foundBy(body.status.referenceNumber)).map(({ userName }) => userName)).toEqual(["approver", "maker"]);

  const [third] = await waitingFor("approver", "PAYMENTS");
  const account = findOrRefuse(accounts, "100300009001");
  // Books the whole available balance away while the third payment still waits. The approval
  // itself then succeeds, but the payment that follows from it can't.
  book(account, -account.availableBalance.amount, "Spent");
  await decide("approver", third!, "APPROVE");
  // A list must also match in length here, so the failed payment leaves exactly one entry under
  // this reference.
  expect(await foundBy(third!.transactionId), "the bank couldn't pay it any more").toMatchObject([
    { action: "APPROVED", status: "FAILED" },
  ]);

  // Moving the clock by seven days must neither change the entry of this sample transaction nor
  // add another one for it.
  const [before] = await foundBy("9000000000000010");
  bank.moveOn(7);
  expect(await foundBy("9000000000000010")).toEqual([before]);
});

test("a large payment needs two approvers, one after the other, and its history names them", async () => {
  // Of the three payments seeded in approvals.ts, with 48,500, 212,000 and 2,400,000 rupees, only
  // the last is above this limit.
  const large = (await waitingFor("approver", "PAYMENTS")).find(({ amount }) => amount!.amount > 1_000_000)!;
  expect((await decide("maker", large, "APPROVE")).body.message.detail).toBe("You can't decide on your own request.");
  await decide("approver", large, "APPROVE");
  // The first approval counts, but the same person can't supply the second one as well, so the
  // request goes on waiting.
  expect((await decide("approver", large, "APPROVE")).body.message.detail).toContain("awaits another approver");
  const { transactionDTO } = (await decide("director", large, "APPROVE", "Fine")).body.transactionAction;
  // The last step is the bank's own processing, which has no person's name. It appears only after
  // the second approval.
  expect(transactionDTO.steps.map(({ action, firstName }: { action: string; firstName?: string }) => [action, firstName])).toEqual([
    ["INITIATE", "Meera"],
    ["APPROVE", "Arjun"],
    ["APPROVE", "Divya"],
    ["PROCESS", undefined],
  ]);
});

test("a company's approver can't make requests, and a user who has become a viewer can't approve any", async () => {
  expect((await caller("director")(cheques, stop("900112"))).status).toBe(403);
  // The request is fetched while the director can still approve it. The role changes afterwards,
  // so the refusal comes from the decision itself and not from a missing list entry.
  const [first] = await waitingFor("director", "PAYMENTS");
  const director = findOrRefuse(users, "director", "userName");
  // The role is written directly, because a request to change it could have to wait for approval
  // itself.
  Object.assign(keptOf(director), { applicationRoles: ["Viewer"] });
  follow(director, ["Viewer"]);
  expect((await decide("director", first!, "APPROVE")).body.message.detail).toBe("Your role can't approve this transaction.");
  // The role of one approver doesn't affect the request: another one can still approve it.
  expect((await decide("approver", first!, "APPROVE")).status).toBe(200);
});

test("a request can't be sent back to a maker who was deactivated or deleted, but can be rejected", async () => {
  const [request] = (await waitingFor("approver", "PAYMENTS")).filter(({ createdBy }) => createdBy === "clerk");
  const refusal = async () => (await decide("approver", request!, "MODIFY", "Please add a remark")).body.message.detail;
  // The same reason is expected twice, first for a deactivated maker and then for a deleted one.
  // Sending a request back needs someone who can change it, while a rejection needs nothing more
  // from the maker.
  const reason = "Sunil can no longer change this request. Please approve or reject it.";
  await caller("corpadmin")("POST users/clerk/revoke", {});
  expect(await refusal()).toBe(reason);
  await caller("corpadmin")("DELETE users", { userIdList: ["clerk"] });
  expect(await refusal()).toBe(reason);
  expect((await decide("approver", request!, "REJECT", "He has left")).status).toBe(200);
});

test("a role can't lose its right to approve while a pending request needs it, and a request that no one can approve is refused", async () => {
  // The version is taken out of the policy because the request below sends it as part of the role
  // instead.
  const { version, ...policy } = policyOf(findOrRefuse(applicationRoles, "Checker", "applicationRoleId"));
  const [{ accessPoint, entitlementIds }] = policy.accessTransactionMapDTO as [Mapping];
  // Keeps only the entitlements for viewing, so the role could see requests but not approve them.
  const viewing = {
    ...policy,
    accessTransactionMapDTO: [{ accessPoint, entitlementIds: entitlementIds.filter((id) => id.endsWith("_View")) }],
  };
  const applicationRoleDTO = { ...findOrRefuse(applicationRoles, "Checker", "applicationRoleId"), version };
  const refused = await caller("adminapprover")("PUT applicationRolePolicies", { applicationRoleDTO, ...viewing });
  expect(refused.body.message.detail).toMatch(/awaits approval, and no one else could decide on it.$/);
  // The refused change must have left the role as it was, so this request still finds an approver
  // and waits.
  expect((await caller("maker")(cheques, stop("900112"))).status).toBe(202);
  // Stores the reduced policy directly, past the check that has just refused it, to show what a
  // maker is told when no approver is left.
  rolePolicies.set("Checker", { ...viewing, version });
  expect((await caller("maker")(cheques, stop("900113"))).body.message.detail).toMatch(/^No one can approve this/);
});

test("a user can't be deactivated while a pending request needs their approval, and deactivated users don't count as approvers", async () => {
  const revoke = async (userName: string) => (await caller("corpadmin")(`POST users/${userName}/revoke`, {})).status;
  // The two calls run one after the other, so the director is judged when the auditor is already
  // deactivated. In the opposite order, the answers could be swapped.
  expect([await revoke("auditor"), await revoke("director")]).toEqual([201, 400]); // a large payment needs two approvers
  // Everyone but the maker is deactivated directly. The maker must stay active to be able to send
  // the request at all.
  for (const user of users) user.revoked = user.userName !== "maker";
  expect((await caller("maker")(cheques, stop("900112"))).body.message.detail).toMatch(/^No one can approve this/);
});

test("a request is refused if its approvers only see those of another role, and so is a rule that would lead to this", async () => {
  const lock = () => caller("corpadminmaker")("POST users/clerk/lock", {});
  const rule = rules.find(({ ruleName }) => ruleName === "COMPANY USERS")!;
  const workflowDto = { workFlowId: "1", name: "ONE" };
  // The id belongs in the address. The version stays in the body, because a change without the
  // current version is refused for that reason alone.
  const { ruleId, ...body } = rule;
  const refused = await caller("corpadminmaker")(`PUT approvalRules/${ruleId}`, { ...body, workflowDto });
  expect(refused.body.message.code).toBe("PERN_APP_0012");
  // Puts the refused workflow into the rule directly. A request under this rule must then be
  // refused when it is sent, instead of waiting for approvers who never see it.
  rule.workflowDto = workflowDto;
  expect((await lock()).body.message.detail).toMatch(/^No one can approve this/);
  rule.workflowDto = { workFlowId: "4", name: "COMPANY ADMIN" };
  expect((await lock()).status).toBe(202);
});

test("a company's administrators can't remove the only one who can approve their requests, but the bank's staff can", async () => {
  // Clears the pending requests first. Otherwise the refusals below could be about one of these
  // and not about the requests that makers may send later.
  for (const one of await waitingFor("corpadmin")) await decide("corpadmin", one, "REJECT");
  const leave = (userName: string, action: string) => caller(userName)(`POST users/corpadmin/${action}`, {});
  const reason = "No one could approve Gopal Reddy's requests after this. Please add another approver first.";
  expect((await leave("corpadminmaker", "lock")).body.message.detail).toBe(reason);
  // Locking and deactivating the same administrator are refused for different reasons: the first
  // names the maker who would be left without approver, the second the workflow that would lack
  // one.
  expect((await leave("corpadminmaker", "revoke")).body.message.detail).toMatch(
    /^Each level of the workflow "COMPANY ADMIN" needs another/,
  );
  const { ruleId } = rules.find(({ ruleName }) => ruleName === "COMPANY USERS")!;
  expect((await caller("corpadmin")(`DELETE approvalRules/${ruleId}`)).status).toBe(200);
  // Once the rule is deleted, the workflow is no longer the obstacle, so deactivating gives the
  // same reason as locking did.
  expect((await leave("corpadminmaker", "revoke")).body.message.detail, "without a rule, makers need an approver, too").toBe(reason);
  expect((await leave("adminapprover", "revoke")).status).toBe(201);
});

test("if a company has switched approvals off, its administrator can deactivate approvers whom the rules need", async () => {
  // Without an approval flow no request needs these two, so both are deactivated at once, although
  // rules still name them.
  preferencesOf("000900")!.approvalFlow = "NONE";
  for (const userName of ["approver", "auditor"])
    expect((await caller("corpadmin")(`POST users/${userName}/revoke`, {})).status, userName).toBe(201);
});

// Each row puts approvers into a workflow that can't serve the rules using it: a user of the wrong
// kind, one who can only view, the same person on two levels, or the maker whose requests are to
// be approved. The last column is the end of the expected refusal.
test.each([
  ["COMPANY ADMIN", ["director"], "another administrator who can approve corpadminmaker's requests"],
  ["ONE", ["corpadmin"], "another user who can approve maker's requests"],
  ["ONE", ["viewer"], "another user who can approve maker's requests"],
  ["ONE", ["director", "director"], "another user who can approve maker's requests"],
  ["ONE", ["maker"], "another user who can approve maker's requests"],
])('the workflow "%s", which rules use, can\'t be changed to the approvers %j', async (name, approvers, missing) => {
  const { workFlowId, description, version } = workflows.find((one) => one.name === name)!;
  const steps = approvers.map((userId, at) => ({ sequenceNo: at + 1, userGroup: { unary: true, users: [{ userId }] } }));
  // Both attempts send the version loaded at the start. This works because the first one is
  // refused and so leaves the version unchanged.
  const change = (more: object) => caller("corpadminmaker")(`PUT approvalWorkflows/${workFlowId}`, { name, description, version, ...more });
  expect((await change({ steps })).body.message.detail).toBe(`Each level of the workflow "${name}" needs ${missing}.`);
  const others = [{ sequenceNo: 1, userGroup: { unary: true, users: [{ userId: name === "ONE" ? "auditor" : "corpadmin" }] } }];
  // The second attempt names a suitable approver and is accepted. It waits, because this
  // administrator's own changes need approval too.
  expect((await change({ steps: others })).status).toBe(202);
});

test("the last member of staff who can approve role changes can't be deactivated until another one can", async () => {
  const second = users.find(({ userName }) => userName === "adminbranch")!;
  // This user now has a role that can approve but isn't in the group of approvers yet. The first
  // attempt must therefore still be refused.
  Object.assign(keptOf(second), { applicationRoles: ["Admin Maker", "Admin Checker"] });
  follow(second, ["Admin Maker", "Admin Checker"]);
  // Rejects what is pending, so that the refusal below is about future role changes and not about
  // a request that waits already.
  for (const one of await waitingFor("adminapprover")) await decide("adminapprover", one, "REJECT");
  const deactivate = () => caller("adminmaker")("POST users/adminapprover/revoke", {});
  expect((await deactivate()).body.message.detail).toMatch(/^None of the bank's staff could approve role changes/);
  // Joining the group is the missing half: with both the role and the membership, this user can
  // take over.
  userGroups.find(({ name }) => name === "CHECKERS")!.users.push({ userId: "adminbranch" });
  expect((await deactivate()).status).toBe(202);
});

test("while the removal of one approver is pending, the last other one can't be removed, and the refusal says why", async () => {
  const leave = (userId: string) => caller("adminmaker")("DELETE users", { userIdList: [userId] });
  expect((await leave("director")).status).toBe(202);
  // The pending removal is treated as if it had happened already, so the other approver can't
  // leave either. The first sentence explains this, since the users still look complete.
  expect((await leave("approver")).body.message.detail).toBe(
    'Another pending request also removes an approver. The workflow "TWO" uses Arjun Rao. Please change it first.',
  );
  // The second half starts from fresh samples, without the pending removal from above.
  bank.reset();
  // Requests with more than one level would need the director and the other approver together, so
  // they are rejected to leave only those that one person can decide on.
  for (const one of await waitingFor("director")) if (one.approvalDetails.levels.length > 1) await decide("director", one, "REJECT");
  const revoke = (userName: string) => caller("corpadminmaker")(`POST users/${userName}/revoke`, {});
  await caller("corpadmin")("POST users/auditor/revoke", {});
  expect((await revoke("approver")).body.message.detail).toMatch(/^Each level of the workflow "TWO" needs another user/);
  // The rule for large payments is what demands a second level. Without it, one approver may go,
  // but the next removal is refused because of a request that is still waiting.
  await caller("corpadmin")(`DELETE approvalRules/${rules.find(({ ruleName }) => ruleName === "MAKER LARGE")!.ruleId}`);
  expect((await revoke("approver")).status).toBe(202);
  expect((await revoke("director")).body.message.detail).toMatch(
    /^Another pending request also removes an approver\. ".+" by .+ awaits approval, and no one else could decide on it\.$/,
  );
});

// The last column is the number of levels: 0 if the pushed rule applies, 1 if the amount is above
// its limit. For rupees, 84,000 is still within 1,000 dollars and 84,200 is not, so the sample
// rate lies between 84 and 84.2 rupees per dollar.
test.each([
  [11, "USD", 0],
  [500, "USD", 0],
  [1_001, "USD", 1],
  [84_000, "INR", 0],
  [84_200, "INR", 1],
])("a rule for up to 1,000 dollars compares the value of %d %s", (amount, currency, levels) => {
  const makerRule = rules.find(({ ruleName }) => ruleName === "MAKER")!;
  const upTo = { ruleCriteriaName: "AMOUNT" as const, fromAmount: 0, toAmount: 1_000, currency: "USD" };
  // The copy keeps the maker's criteria and adds the amount, so it is narrower than the original.
  // It exempts from approval, and where it doesn't match, the original rule with its one level
  // applies.
  rules.push({ ...makerRule, ruleId: "90", ruleCriteriaDTOs: [...makerRule.ruleCriteriaDTOs, upTo], approvalRequired: false });
  expect(levelsFor(findOrRefuse(users, "maker", "userName"), { taskId: "PC_F_DOM", amount: { amount, currency } })).toHaveLength(levels);
});

test("repeating another user's pending repayment asks for confirmation before the second factor, even if it needs no approval", async () => {
  const address = "POST accounts/loan/100350009051/repayments";
  const repay = (amt: number) => ({
    loanAccountId: { value: "100350009051", displayValue: "" },
    casaAcctNo: { value: "100300009001", displayValue: "" },
    amt,
  });
  const { status, body: sent } = await caller("maker")(address, repay(4_100));
  expect(status).toBe(202);
  // From here on the founder is asked for a second factor, which these tests see as status 417. A
  // 409 therefore proves that the question about the repetition comes first.
  askFor(findOrRefuse(users, "founder", "userName"), "OTP");
  const answer = await caller("founder")(address, repay(4_100));
  expect(answer.status).toBe(409);
  expect(answer.body.transactionDTOs).toMatchObject([
    { transactionId: sent.status.referenceNumber, createdByDetails: { firstName: "Meera", lastName: "Iyer" } },
  ]);
  // With the confirmation in the header, the same repayment gets past that question and reaches
  // the second factor.
  expect((await caller("founder")(address, repay(4_100), { "X-Wanted-Twice": "Y" })).status).toBe(417);
  // A different amount isn't a repetition, so it gets there without any confirmation.
  expect((await caller("founder")(address, repay(4_200))).status).toBe(417);
});

test("accepting an amendment doesn't count as a repetition of another user's request to reject it", async () => {
  const answer = (user: string, customerAcceptanceStatus: string) =>
    caller(user)("POST letterofcredits/1003ELC00017/amendments/1/acceptance", { customerAcceptanceStatus });
  expect((await answer("maker", "REJECT")).status).toBe(202);
  // The founder repeats the maker's answer to the same amendment, which needs a confirmation. The
  // opposite answer goes to the same address but has other content, so it is carried out at once.
  expect((await answer("founder", "REJECT")).status).toBe(409);
  expect((await answer("founder", "ACCEPT")).status).toBe(201);
});

test("a transaction with a grace period expires after the company's number of days, others stay open", async () => {
  await caller("maker")(cheques, stop("900112"));
  const requests = (await waitingFor("approver")).filter(({ createdBy }) => createdBy === "maker");
  // The newest request comes first, so this is the stopped cheque and not one of the maker's
  // sample payments.
  const [stopped] = requests;
  const aspect = findOrRefuse(tasks, stopped!.taskDTO.id).aspects.find(({ taskAspect }) => taskAspect === "grace-period")!;
  const { gracePeriod = 0 } = preferencesOf("000900")!;
  // Only the task of this one request gets a grace period, so the others must survive the same
  // number of days.
  aspect.enabled = true;
  const isOpen = async () => (await waitingFor("approver")).some(({ transactionId }) => transactionId === stopped!.transactionId);
  // The period includes its last day: with 5 days, the request would still be open after 5 and
  // expired after 6.
  bank.moveOn(gracePeriod);
  expect(await isOpen()).toBe(true);
  bank.moveOn(1);
  expect(await isOpen()).toBe(false);
  // Shows that the request expired because of its own task and not because every old request does.
  expect((await waitingFor("approver")).length).toBeGreaterThan(0);
  const { transactionDTO } = (await caller("maker")(`GET transactions/${stopped!.transactionId}`)).body;
  const reason = "This wasn't approved within the grace period.";
  expect(transactionDTO).toMatchObject({ approvalDetails: { status: "EXPIRED" }, errors: [{ errorMessage: reason }] });
  // A late approval is refused with the reason that the transaction itself gives, so the approver
  // learns why it is closed.
  const late = await caller("approver")(`PATCH transactions/${stopped!.transactionId}`, { action: "APPROVE" });
  expect(late.body.message.detail).toBe(reason);
});

test("several users can each have one pending request for their own alerts", async () => {
  const subscriptions = [{ alertId: "PI_ADDRESS", description: "Your address was changed", channels: ["EMAIL"] }];
  const choose = async (userName: string) => (await caller(userName)("PUT alertSubscriptions/PI", { subscriptions })).status;
  // The calls run in order. The first two differ in their user and don't get in each other's way,
  // while the third finds the maker's first request still waiting.
  expect([await choose("maker"), await choose("clerk"), await choose("maker")]).toEqual([202, 202, 400]);
  // Staff who want to change this user's alerts can see who has requested a change already.
  const waits = "GET transactions/waiting?address=/pern/v1/users/maker/alertSubscriptions/PI";
  expect((await caller("adminmaker")(waits)).body.transactionDTOs).toMatchObject([{ createdByDetails: { firstName: "Meera" } }]);
});

test("what a pending request will create counts as taken: a group's name, a beneficiary's account, an account's MMID", async () => {
  const group = (name: string, userId: string) =>
    caller("corpadminmaker")("POST userGroups", {
      name,
      description: "Night",
      type: "CUSTOMER",
      partyId: "000900",
      unary: false,
      users: [{ userId }],
    });
  // Adding a beneficiary takes three calls: a group, the account in it, and a confirmation. Only
  // the answer to the last one is returned, because that is the request which waits.
  const beneficiary = async (userName: string, accountNumber: string) => {
    const { groupId } = (await caller(userName)("POST payments/payeeGroup", { name: "Kiran" })).body.payeeGroup;
    const address = `payments/payeeGroup/${groupId}/payees/internal`;
    // The nickname contains the user and the account, so no two are alike and a refusal can only
    // be about the account number.
    const named = { payeeName: "Kiran", nickName: `${userName}'s ${accountNumber}`, accountNumber };
    const { payeeId } = (await caller(userName)(`POST ${address}`, named)).body;
    return caller(userName)(`PATCH ${address}/${payeeId}`);
  };
  const mmid = (userName: string, value: string) =>
    caller(userName)("POST cz/v1/mmid", { accountId: { value, displayValue: value }, createFlag: "Y" });
  // The answers come in threes, and their order matters: a request that waits, one by or for
  // someone else that claims the same thing, and one that claims something else. Nothing has been
  // created yet when the second is refused.
  const answers = [
    await group("NIGHT", "maker"),
    await group("NIGHT", "clerk"),
    await group("DAY", "maker"),
    await beneficiary("maker", "100400007341"),
    await beneficiary("clerk", "100400007341"),
    await beneficiary("clerk", "100100004121"),
    await mmid("maker", "100300009001"),
    await mmid("clerk", "100300009001"),
    await mmid("clerk", "100300009002"),
  ];
  expect(answers.map(({ status, body }) => (status === 202 ? "waits" : body.message.code))).toEqual([
    ...["waits", "PERN_APP_0002", "waits"],
    ...["waits", "PERN_APP_0002", "waits"],
    ...["waits", "PERN_APP_0002", "waits"],
  ]);
});

// The last column is the status when the second approver goes first: refused if the levels have an
// order, accepted if they don't.
test.each([
  ["SEQUENTIAL", "one after the other", 400],
  ["PARALLEL", "in any order", 200],
] as const)("%s: the approvers of a workflow decide %s", async (approvalFlow, _, second) => {
  preferencesOf("000900")!.approvalFlow = approvalFlow;
  const one = (userId: string) => ({ unary: true, users: [{ userId }] });
  // The steps are replaced directly, which keeps the workflow's id, so the rules that use it now
  // lead to two levels.
  workflows.find(({ name }) => name === "ONE")!.steps = [
    { sequenceNo: 1, userGroup: one("approver") },
    { sequenceNo: 2, userGroup: one("director") },
  ];
  await caller("maker")(cheques, stop("900112"));
  const [request] = await waitingFor("approver", "ACCOUNT_NON_FINANCIAL");
  expect((await decide("director", request!, "APPROVE")).status).toBe(second);
  // Refused in both modes, but for different reasons: in the first it still isn't the director's
  // turn, in the second the director has already approved.
  expect((await decide("director", request!, "APPROVE")).status).toBe(400);
  const { transactionDTO } = (await decide("approver", request!, "APPROVE")).body.transactionAction;
  // The approver's decision is the last one needed only if the director's counted before.
  // Otherwise the request goes on to wait for the director.
  expect(transactionDTO.approvalDetails.status).toBe(second === 200 ? "APPROVED" : "PENDING_APPROVAL");
});

test("if two approvers decide at the same time, one of them is told who was first", async () => {
  const [request] = await waitingFor("approver", "ACCOUNT_NON_FINANCIAL");
  // Either of the two may win, so the statuses are sorted before they are compared, and the
  // message may name either person.
  const answers = await Promise.all([decide("approver", request!, "APPROVE"), decide("director", request!, "REJECT", "No")]);
  expect(answers.map(({ status }) => status).sort()).toEqual([200, 400]);
  expect(answers.find(({ status }) => status === 400)!.body.message.detail).toMatch(
    /^(Arjun Rao|Divya Shah) has already decided on this\.$/,
  );
});

test("administrators' rules determine if a request needs approval, and by whom", async () => {
  const someone = { unary: true, users: [{ userId: "auditor" }] };
  const workflow = { name: "AUDIT", description: "The auditor", steps: [{ sequenceNo: 1, userGroup: someone }] };
  await caller("corpadmin")("POST approvalWorkflows", workflow);
  // New records are added at the end of the list, so the last one is the workflow that was just
  // created.
  const { workFlowId } = workflows.at(-1)!;
  const rule = (more: object) => ({
    ruleName: "CHEQUES",
    description: "Stopped cheques",
    ruleType: "NONFINANCIAL",
    initiator: { unary: true, users: [{ userId: "maker" }] },
    ruleCriteriaDTOs: [{ ruleCriteriaName: "TRANSACTION", value: "CH_N_CIN" }],
    ...more,
  });
  // This rule names the maker and the kind of request and asks for no approval, so the stopped
  // cheque below is carried out at once.
  await caller("corpadmin")("POST approvalRules", rule({ approvalRequired: false }));
  const { ruleId } = rules.at(-1)!;
  expect((await caller("maker")(cheques, stop("900110"))).status).toBe(200);

  const audited = { approvalRequired: true, workflowDto: { workFlowId, name: "AUDIT" } };
  // Here the auditor would be both the maker and the only approver. As no one decides on their own
  // request, the rule is refused.
  const own = await caller("corpadmin")("POST approvalRules", rule({ ...audited, ruleName: "OWN", initiator: someone }));
  expect(own.body.message.detail).toBe('Each level of the workflow "AUDIT" needs another user who can approve auditor\'s requests.');

  // A new rule starts with version 1, which the change must send back. It keeps the name too,
  // because a rule can't be renamed.
  const changed = rule({ ...audited, version: 1 });
  expect((await caller("corpadmin")(`PUT approvalRules/${ruleId}`, changed)).status).toBe(200);
  expect((await caller("maker")(cheques, stop("900111"))).status).toBe(202);
  const [request] = await waitingFor("auditor", "ACCOUNT_NON_FINANCIAL");
  expect(request!.transactionSnapshot).toMatchObject(stop("900111"));
  // The director could approve such requests otherwise, but the changed rule leads to the
  // auditor's workflow only.
  expect((await decide("director", request!, "APPROVE")).status).toBe(400);
});

test("a rule that exempts payments from approval exempts nothing else", async () => {
  const payments = {
    ruleName: "FREE",
    description: "Payments from one account",
    ruleType: "FINANCIAL",
    initiator: { unary: true, users: [{ userId: "maker" }] },
    ruleCriteriaDTOs: [
      { ruleCriteriaName: "TRANSACTION", value: "ALL" },
      { ruleCriteriaName: "ACCOUNT", value: "100300009001" },
    ],
    approvalRequired: false,
  };
  expect((await caller("corpadmin")("POST approvalRules", payments)).status).toBe(201);
  // The cheque belongs to the very account that the rule names, and the rule covers "ALL"
  // transactions. It still has to wait, because the rule is of the financial type and stopping a
  // cheque is not.
  expect((await caller("maker")(cheques, stop("900110"))).status).toBe(202);
});

/**
 * One valid level that the table varies. Repeated six times it is above the limit of five, and
 * without users it has no approver.
 */
const level = { sequenceNo: 1, userGroup: { unary: true, users: [{ userId: "approver" }] } };
const staffGroup = { name: "CHECKERS", description: "x", type: "ADMIN", unary: false, version: 1, users: [{ userId: "corpadmin" }] };
test.each([
  ["a sixth level", "POST approvalWorkflows", { name: "LONG", description: "x", steps: Array(6).fill(level) }],
  [
    "a level without approver",
    "POST approvalWorkflows",
    { name: "NONE", description: "x", steps: [{ ...level, userGroup: { unary: false } }] },
  ],
  ["a company's administrator who joins the staff's approvers", "PUT userGroups/1", staffGroup],
  ["a company's administrator who reads the staff's workflows", "GET approvalWorkflows/3", undefined],
])("refuses %s", async (_, address, body) => {
  // The cases are refused in different places and with different codes, so only the range of the
  // status is checked.
  expect((await caller("corpadmin")(address, body)).status).toBeGreaterThanOrEqual(400);
});

test("only one decision on a service request can await approval at a time", async () => {
  const { list } = (await caller("adminmaker")("GET servicerequest?scope=ALL&status=PE")).body;
  const answer = (status: string) => caller("adminmaker")(`PATCH servicerequest/${list[0].serviceId}`, { status, note: "x" });
  // Completing and rejecting are different answers to the same service request, yet the second is
  // refused while the first waits. Otherwise approvers could accept both.
  expect([(await answer("CO")).status, (await answer("RE")).status]).toEqual([202, 400]);
});

test("a maker can't request a category name that is taken, but can keep the category's own name", async () => {
  const sent = async (address: string, body: object) => (await caller("adminmaker")(address, body)).status;
  // Upper and lower case don't count: "water" is taken by "Water". Category 14 may send that name
  // in capitals because it is its own, and a change of priority sends no name that could clash.
  expect(await sent("POST categories", { name: "water" })).toBe(400);
  expect(await sent("PUT categories/11", { name: "Water" })).toBe(400);
  expect(await sent("PUT categories/14", { name: "WATER" })).toBe(202);
  expect(await sent("PUT categories/13", { priority: 1, priorityUpdateFlag: true })).toBe(202);
});

test("a request that the bank would refuse is refused at once, and trying it out changes nothing", async () => {
  const order = async () => (await caller("adminmaker")("GET categories")).body.categoryDTOs;
  // The list is kept for comparison. After one refused request and one that waits, it must still
  // be the same, in the same order.
  const before = await order();
  const refused = await caller("adminmaker")("DELETE categories/14");
  expect([refused.status, refused.body.message.detail]).toEqual([400, expect.stringContaining("remap all the billers")]);
  expect((await caller("adminmaker")("POST categories", { name: "Parking" })).status).toBe(202);
  expect(await order()).toEqual(before);
  const [request] = await waitingFor("adminapprover");
  await decide("adminapprover", request!, "APPROVE");
  // The category exists only once the request has been approved, which shows that sending it was
  // no more than a trial.
  expect((await order()).map(({ name }: { name: string }) => name)).toContain("Parking");
});

test("a company's rules can only use its own users and workflows, but names that others also have", async () => {
  const steps = (userId: string) => [{ sequenceNo: 1, userGroup: { unary: true, users: [{ userId }] } }];
  const office = { name: "OFFICE", description: "Our office", steps: steps("adminapprover") };
  // The approver named here belongs to the bank's staff, so the company can't use them. The same
  // workflow with one of its own users is accepted.
  expect((await caller("corpadmin")("POST approvalWorkflows", office)).status).toBe(400);
  expect((await caller("corpadmin")("POST approvalWorkflows", { ...office, steps: steps("director") })).status).toBe(201);
  const rule = {
    ruleName: "OFFICE",
    description: "Ours",
    ruleType: "FINANCIAL",
    initiator: { unary: true, users: [{ userId: "clerk" }] },
    ruleCriteriaDTOs: [{ ruleCriteriaName: "TRANSACTION", value: "ALL" }],
    approvalRequired: true,
    workflowDto: { workFlowId: "3", name: "OFFICE" },
  };
  // Workflow 3 exists, but it isn't the company's own, so the answer is the same as for an id that
  // doesn't exist. The rule is fine with the company's own workflow.
  expect((await caller("corpadmin")("POST approvalRules", rule)).status).toBe(404);
  expect((await caller("corpadmin")("POST approvalRules", { ...rule, workflowDto: { workFlowId: "1", name: "ONE" } })).status).toBe(201);
});

test("rules and workflows show the current names of the workflows and groups that they use", async () => {
  const { workFlowDetails } = (await caller("corpadmin")("GET approvalWorkflows/1")).body;
  expect((await caller("corpadmin")("PUT approvalWorkflows/1", { ...workFlowDetails, name: "SINGLE" })).status).toBeLessThan(300);
  const group = (await caller("corpadmin")("GET userGroups/2")).body;
  // The group is sent back with just these fields and a new name. The old name is taken out as `_`
  // and not used.
  const { id, name: _, description, type, partyId, unary, version, users: members } = group;
  const renamed = { id, name: "BOARD", description, type, partyId, unary, version, users: members };
  expect((await caller("corpadmin")("PUT userGroups/2", renamed)).status).toBeLessThan(300);
  const { ruleDTOs } = (await caller("corpadmin")("GET approvalRules?ruleName=CLERK")).body;
  // Neither the rule nor the workflow was saved again after the renaming. The new names appear
  // because they are looked up by id on reading.
  expect((await caller("corpadmin")(`GET approvalRules/${ruleDTOs[0].ruleId}`)).body.ruleDTO.workflowDto.name).toBe("SINGLE");
  expect((await caller("corpadmin")("GET approvalWorkflows/1")).body.workFlowDetails.steps[0].userGroup.name).toBe("BOARD");
});
