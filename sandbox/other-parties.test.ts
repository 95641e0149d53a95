/*
 * Checks that users can't reach, change or learn what belongs to others, and that changing a user
 * ID doesn't cut users off from their own things. Requests are sent as named users through
 * `caller`, and a few tests also read or change the sandbox's data directly. All tests share one
 * bank, so changes carry over from one to the next. Tests that need a known start reset the bank
 * first, and some that leave special settings behind reset it at the end.
 */
import { expect, test } from "vitest";
import { createBank } from "./bank";
import { accounts } from "./data/accounts";
import { inr } from "./data/amounts";
import { certificates } from "./data/certificates";
import { parties } from "./data/parties";
import { users } from "./data/users";
import { askFor } from "./server/factor";

const bank = createBank();
const { caller } = bank;
type Caller = ReturnType<typeof caller>;

test.each([
  ["retail", "GET parties/000527/contactPoints"],
  ["corpadmin", "GET users/retail/alertSubscriptions/CH"],
  ["corpadmin", "POST securityKeys/keyPair"],
])("%s is refused %s", async (userName, address) => {
  // Any status from 403 up counts as a refusal, so 403 and 404 both pass, but 400 doesn't.
  expect((await caller(userName)(address)).status).toBeGreaterThanOrEqual(403);
});

test("other customers can't read, change or delete a customer's announced cheques", async () => {
  bank.reset();
  const [owner, other] = [caller("retail"), caller("saver")];
  // The date is today's, so the cheque doesn't become outdated as time goes by.
  const cheque = {
    accountId: { value: "100100004121", displayValue: "xxxxxxxx4121" },
    chequeNumber: "412110",
    chequeDate: new Date().toISOString().slice(0, 10),
    amount: inr(500),
    payeeName: "Nila Kapoor",
    micrCode: "641002003",
  };
  const { urn } = (await owner("POST cz/v1/cpps/cheques", cheque)).body.cheque;
  const place = `cz/v1/cpps/cheques/${urn}`;
  // The other customer has no cheques, and an empty list is left out of the response.
  expect((await other("GET cz/v1/cpps/cheques")).body.cheques).toBeUndefined();
  // The change carries a complete cheque, so that it can't be refused merely for its content.
  for (const address of [`GET ${place}`, `PUT ${place}`, `DELETE ${place}`])
    expect((await other(address, address.startsWith("PUT") ? cheque : undefined)).status).toBe(404);
  // The owner's deletion still works at the end. This shows that the cheque was there all along
  // and that the 404s were due to the other user.
  expect((await owner(`DELETE ${place}`)).status).toBe(200);
});

test("the help desk sees what a customer sees, but can't do anything in the customer's name", async () => {
  const staff = caller("adminmaker");
  const { helpDeskSessionKey } = (await staff("POST helpDeskSession", { userName: "retail" })).body;
  // With this header a staff member's request is answered as if the customer had asked. Without it
  // the same caller acts as themselves.
  const asCustomer = { "X-Helpdesk-Key": helpDeskSessionKey };
  expect((await staff("GET me/party", undefined, asCustomer)).body.party.personalDetails.fullName).toBe("Asha Verma");
  const nickname = await staff("PUT accounts/100100004121/nickname", { nickname: "Mine" }, asCustomer);
  expect([nickname.status, nickname.body.message.detail]).toEqual([403, "You have view access only."]);
  // Some of the bank's reads are sent with POST.
  expect((await staff("POST cz/v1/KYC/reKYC", { customerId: "000412" }, asCustomer)).body.isDue).toBe(true);
  // Once the help desk opens another customer, requests with the first customer's key are refused. They aren't treated as the staff
  // member's own.
  await staff("POST helpDeskSession", { userName: "saver" });
  expect((await staff("GET me/party", undefined, asCustomer)).status).toBe(419);
  expect((await staff("DELETE mailbox/mails?ids=1", undefined, asCustomer)).status).toBe(419);
  // Only the old key is refused. The staff member's own session goes on.
  expect((await staff("GET me")).body.userProfile.userName).toBe("adminmaker");
  const period = "fromDate=20000101000000&toDate=20991231000000";
  const { auditList } = (await staff(`GET auditLogs?${period}&userName=adminmaker`)).body;
  // Reads for a customer are logged under the staff member who made them, with the customer's user
  // name in the request.
  expect(auditList).toContainEqual(expect.objectContaining({ restUrl: "GET v1/me/party", request: '{"customer":"retail"}' }));
});

test("the audit log masks card numbers in addresses and requests, but not references", async () => {
  const customer = caller("retail");
  // All three have 16 digits, and the reference shares its first 13 with the debit card. Neither
  // length nor beginning is therefore enough to tell a card number.
  const [debit, credit, reference] = ["4000100100004121", "5100000000004121", "4000100100004999"];
  // Puts one card number into the address and the other into the body, since both parts are
  // logged. Whether the nickname is accepted doesn't matter here.
  await customer(`PUT accounts/${credit}/nickname`, { nickname: debit });
  await customer(`PUT accounts/${reference}/nickname`, { nickname: "Mine" });
  await customer("GET accounts/demandDeposit"); // the app reads this by itself, so it isn't logged
  const found = await caller("adminmaker")("GET auditLogs?fromDate=20000101000000&toDate=20991231000000&userName=retail");
  // Searches the whole log as text, so that a number is found in whichever member it turns up.
  // Masking keeps the first six and the last four digits: 5100000000004121 becomes "5100 00XX XXXX
  // 4121".
  const log = JSON.stringify(found.body.auditList);
  for (const text of ["accounts/5100 00XX XXXX 4121", "4000 10XX XXXX 4121", reference]) expect(log).toContain(text);
  for (const hidden of [debit, credit]) expect(log).not.toContain(hidden);
  expect(found.body.auditList.filter(({ restUrl }: { restUrl: string }) => restUrl === "GET v1/accounts/demandDeposit")).toEqual([]);
});

test("an approver sees that there is a password for another system, but not which one", async () => {
  const group = { groupName: "Cards", groupDescription: "Cards", endPoint: "HOST", hostIp: "10.0.0.8", hostPort: "443" };
  const access = { authorizationRequired: "Y", authorizationType: "BASIC", userName: "bank", password: "open-sesame" };
  // The new group has to be approved first, so the answer has a reference number under which the
  // approver can open the request.
  const { referenceNumber } = (await caller("adminmaker")("POST apiGroups", { ...group, ...access })).body.status;
  const request = (await caller("adminapprover")(`GET transactions/${referenceNumber}`)).body.transactionDTO;
  // The dots tell the approver that a password was set. The user name isn't hidden.
  expect(request.transactionSnapshot).toMatchObject({ userName: "bank", password: "•••" });
});

test("a user who doesn't know the current password is locked after several attempts, even in an open session", async () => {
  const call = caller("saver");
  // All guesses go through the same caller, so the lock has to take hold within a session that is
  // already open.
  const guess = () => call("PUT me/credentials", { oldPassword: "guess", changedPassword: "Another@1" });
  expect((await guess()).body.message.detail).toBe("The current password is incorrect.");
  await guess();
  // The third wrong guess locks the user. The second one above only adds to the count.
  expect((await guess()).body.message.detail).toContain("locked");
});

test("a request that only asks for figures is refused if the transaction has none, and nothing is carried out", async () => {
  const call = caller("maker");
  const order = { chequeInstructionType: "STOP", startChequeNumber: "900115", reason: "Lost" };
  const cheques = "v1/accounts/demandDeposit/100300009001/issuedCheques";
  // The header asks for the figures of a transaction without carrying it out. Stopping a cheque
  // has no figures to show, so the request is refused and not carried out by mistake.
  expect((await call(`PATCH ${cheques}`, order, { "X-Validate-Only": "Y" })).status).toBe(400);
  // Asks for stopped cheques only. The missing list means that there are none, so the order had no
  // effect.
  expect((await call(`GET ${cheques}?status=S`)).body.issuedCheques).toBeUndefined();
});

test("a user can't take another user's ID by writing it in capitals", async () => {
  // Differs only in its capital from the ID of another user, "careful". The answer must still show
  // the user's former alias.
  const { body } = await caller("retail")("PUT cz/v1/me/userAlias", { userAlias: "Careful" });
  expect(body.userAliasDTOList[0].userAliasDto.userAlias).toBe("asha.verma");
});

test("a session only lists what was done in it", async () => {
  bank.reset();
  const order = { chequeInstructionType: "STOP", startChequeNumber: "900112", reason: "Lost" };
  await caller("maker")("PATCH accounts/demandDeposit/100300009001/issuedCheques", order);
  // Moves the bank's time on, so that the next caller gets a session of its own and the cheque
  // order belongs to the earlier one.
  bank.moveOn(1);
  const later = caller("maker");
  const { userSessionDTOList: sessions } = (await later("GET me/sessions")).body;
  // A session must not stretch into a later day, or it would take in what was done in the next
  // one.
  for (const { creationDate, lastUpdatedDate } of sessions) expect(lastUpdatedDate.slice(0, 10)).toBe(creationDate.slice(0, 10));
  const done = sessions.map(async ({ sessionId }: { sessionId: string }) => (await later(`GET me/sessions/${sessionId}`)).body);
  // Expects exactly two sessions with the earlier one first. It has the cheque order, which is
  // pending because it needs approval, and the later one has nothing to list.
  expect(await Promise.all(done)).toEqual([
    { auditList: expect.arrayContaining([expect.objectContaining({ transactionName: "Stop/Unblock Cheque", status: "Pending" })]) },
    {},
  ]);
});

test("a user who changes their user ID keeps their requests, which still await approval", async () => {
  bank.reset();
  const [maker, approver] = [caller("maker"), caller("approver")];
  const order = { chequeInstructionType: "STOP", startChequeNumber: "900112", reason: "Lost" };
  const asked = await maker("PATCH accounts/demandDeposit/100300009001/issuedCheques", order);
  // Gives the IDs of the transactions in one view, in the order of the list, so that two readings
  // can be compared directly.
  const numbers = async (call: Caller, view: string) =>
    (await call(`GET transactions?view=${view}`)).body.transactionDTOs.map((one: { transactionId: string }) => one.transactionId);
  const before = [await numbers(maker, "created"), await numbers(approver, "approval")];
  // Makes sure that the request is in both lists to begin with. Otherwise the comparison at the
  // end could succeed without it.
  for (const list of before) expect(list).toContain(asked.body.status.referenceNumber);
  await maker("PUT cz/v1/me/userAlias", { userAlias: "meera.i" });
  expect([await numbers(maker, "created"), await numbers(approver, "approval")]).toEqual(before);
});

test("a user who changes their user ID keeps their branch, signing key, advisors and deleted messages", async () => {
  bank.reset();
  const staff = caller("adminmaker");
  // Finds the user by first name, because the user name is what changes. The certificates are
  // counted under the current user name, so one left under the old name would turn the 1 into 0.
  const kept = async () => [
    (await staff("GET cz/v1/adminCreateMap/adminUserIdRead")).body.branchCode,
    certificates.filter(({ idUser }) => idUser === users.find(({ firstName }) => firstName === "Manoj")!.userName).length,
  ];
  const before = await kept();
  // Fixed values, so that the later comparison can't succeed with two empty results.
  expect(before).toEqual(["1004", 1]);
  await staff("PUT cz/v1/me/userAlias", { userAlias: "manoj.k" });
  expect(await kept()).toEqual(before);

  const asha = caller("retail");
  const read = async () => [
    (await asha("GET me/advisors")).body.advisors?.length,
    (await asha("GET mailbox/mailers")).body.mailerUserMapDTOs.length,
    (await asha("GET mailbox/alerts")).body.alertDTOs.length,
  ];
  const [{ mapId }] = (await asha("GET mailbox/mailers")).body.mailerUserMapDTOs;
  // Deletes a message before the ID changes. If the deletion were tied to the old ID, the message
  // would come back and the count would be one higher.
  await asha(`PUT mailbox/mailers/${mapId}`, { status: "D", mapId });
  const known = await read();
  // A missing list would give undefined both times and compare as equal, so the number of advisors
  // is checked once on its own.
  expect(known[0]).toBe(2);
  await asha("PUT cz/v1/me/userAlias", { userAlias: "asha.v" });
  expect(await read()).toEqual(known);
});

/**
 * Builds an upload from the bank's own template, fetched as the same user, so that the file has
 * the format which the bank expects.
 */
const suppliers = async (call: Caller) => {
  const template = await call("GET fileUploads/userFileIdentifiersMappings/SUPPLIERS/template");
  const form = new FormData();
  form.set("FI", "SUPPLIERS");
  form.set("file", new File([template.text], "suppliers.csv"));
  return form;
};

test("a file of payments needs a second factor, as a payment does", async () => {
  // Sets the founder up to be asked for a one-time password. The reset at the end keeps this from
  // the tests that follow.
  askFor(users.find(({ userName }) => userName === "founder")!, "OTP");
  const call = caller("founder");
  const headers = { "X-Validate-Only": "Y" }; // doesn't avoid the second factor
  expect((await call("POST fileUploads/files", await suppliers(call), headers)).status).toBe(417);
  bank.reset();
});

test("a viewer can't pay by file either, even if a type of file is mapped to them", async () => {
  const mappings = [{ fileIdentifier: "SUPPLIERS", sensitiveCheck: false }];
  const mapping = await caller("corpadmin")("PUT fileUploads/userFileIdentifiersMappings/users/viewer", { mappings });
  // Without this check, the refusal below could just as well come from a mapping that was never
  // made.
  expect(mapping.status).toBeLessThan(300);
  const viewer = caller("viewer");
  expect(await viewer("POST fileUploads/files", await suppliers(viewer))).toMatchObject({
    status: 403,
    body: { message: { detail: "You have view access only." } },
  });
});

test("a payment with a negative amount is refused", async () => {
  // Takes an active loan of the customer who pays, so that the negative amount is the only reason
  // left for a refusal.
  const loan = accounts.find(({ type, status, partyId }) => type === "LON" && status === "ACTIVE" && partyId.value === "000412")!;
  const repayment = { loanAccountId: loan.id, casaAcctNo: { value: "100100004121", displayValue: "xxxxxxxx4121" }, amt: -50_000 };
  const { status, body } = await caller("retail")(`POST accounts/loan/${loan.id.value}/repayments`, repayment);
  expect([status, body.message?.detail]).toEqual([400, "This amount can't be paid."]);
});

test("users outside a company can't read, change or delete its drafts", async () => {
  const draft = { draftName: "Credit line", moduleId: "QZCFPM", payload: { json: {} } };
  const maker = caller("maker");
  await maker("POST processManagement", draft);
  // Saving is followed by a read of the list to get the draft's reference. The new draft is
  // expected to be the last one.
  const { refId } = (await maker("GET processManagement?status=DRAFT")).body.processManagementDTOs.at(-1);
  // Moves the clerk to another party to make them an outsider. This changes the shared user data,
  // hence the reset at the end.
  users.find(({ userName }) => userName === "clerk")!.party = parties.asha;
  const other = caller("clerk");
  expect((await other(`GET processManagement/${refId}`)).status).toBe(404);
  // Sending a draft with an existing `refId` is meant to change that draft, so it is refused like
  // reading and deleting.
  expect((await other("POST processManagement", { ...draft, refId })).status).toBe(404);
  expect((await other(`DELETE processManagement/${refId}`)).status).toBe(404);
  bank.reset();
});
