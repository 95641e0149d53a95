/*
 * Runs requests for user administration against one sandbox bank and checks their status, their
 * message code or what a later request tells. Requests go through bank.caller, which acts as a
 * named user without a password; logIn posts the real sign-in form instead. Where a request can't
 * set up or show a state, a test reaches into the data behind the server, such as users,
 * transactions or a party's preferences. In the replies, 201 and 200 mean that something was
 * carried out, and 202 that it waits for approval.
 */
import { beforeEach, expect, test } from "vitest";
import { createBank } from "../bank";
import { inr } from "../data/amounts";
import { day } from "../data/dates";
import { loginPolicies } from "../data/login-policies";
import { preferencesOf } from "../data/party-preferences";
import { keepUser, recordOf, type SentUser } from "../data/user-records";
import { password, users } from "../data/users";
import { transactions } from "../server/approval";

const bank = createBank();
// Several tests create the same leela.n or change seeded users, policies and preferences, so each
// one has to start from the bank's initial data.
beforeEach(() => bank.reset());

const home = "QUMA_BU";
/**
 * A request that is valid as it stands for a company's user of party 000900, so that a test names
 * only the fields it is about. The change is spread last and isn't merged deeply: a list in it
 * replaces the default list as a whole, and a changed username leaves leela.n as the userId inside
 * the default relationship.
 */
const newUser = (change: Partial<SentUser> = {}): SentUser => ({
  username: "leela.n",
  userType: "corporateuser",
  userGroups: ["corporateuser"],
  firstName: "Leela",
  lastName: "Nambiar",
  dateOfBirth: "1988-02-03",
  emailId: "leela@example.com",
  mobileNumber: "9800000911",
  homeEntity: home,
  accessibleEntity: [home],
  accessibleEntities: [],
  userPartyRelationshipDTOs: [
    { determinantValue: home, partyId: { value: "000900", displayValue: "000900" }, userId: "leela.n", relationshipType: "O" },
  ],
  userAccessPointRelationshipList: [{ accessPointId: "APINTERNET", status: true, determinantValue: home }],
  applicationRoles: ["Maker"],
  ...change,
});

/**
 * The way to find out whether a password is accepted, since bank.caller doesn't take one.
 * URLSearchParams encodes characters such as @ that passwords contain. Gives 200 if the bank lets
 * the user in and 401 if it doesn't.
 */
const logIn = async (userName: string, password: string) => {
  const form = new URLSearchParams({ j_username: userName, j_password: password });
  return (await bank.browser()("/pern/j_security_check", { method: "POST", body: form.toString() })).status;
};

test("a new user can sign in with the password from the bank's letter until it expires, and no longer once deactivated", async () => {
  const staff = bank.caller("adminapprover");
  expect((await staff("POST users", newUser())).status).toBe(201);
  const { body } = await staff("GET users?isUserPasswordPrint=true&userType=corporateuser&username=leela");
  expect(body.userPrintInformationDTOList).toMatchObject([{ userID: "leela.n", printStatus: "New", emailId: "leela@example.com" }]);
  // Each ID joins the user name, the print status and the way of sending: leela.n, New and print
  // make leela.nNewprint. The same user is therefore asked for twice here, once on paper and once
  // by e-mail.
  await staff("POST userPrintInformation/print", { userID: ["leela.nNewprint", "leela.nNewemail"], userPrintDocs: ["LOGIN"] });
  const { code } = bank.codes[0]!;
  expect(await logIn("leela.n", code)).toBe(200);
  const leela = users.find(({ userName }) => userName === "leela.n")!;
  // Moves the time at which the password was given 31 days back, so the code that was accepted a
  // moment ago is now refused.
  leela.passwordGiven = day(-31);
  expect(await logIn("leela.n", code)).toBe(401);
  // Brings the password back into its period, so that the last 401 in this test can only come from
  // the deactivation and not from the expiry. With passwordSince set, it also counts as a password
  // that she chose herself, which the refused print below needs.
  Object.assign(leela, { passwordGiven: new Date().toISOString(), passwordSince: new Date().toISOString() });
  const again = { userID: ["leela.nPrintedprint"], userPrintDocs: ["LOGIN"] }; // would replace the password that she has chosen
  expect((await staff("POST userPrintInformation/print", again)).status).toBe(400);
  expect((await staff("POST users/leela.n/revoke", {})).status).toBe(201);
  expect(await logIn("leela.n", code)).toBe(401);
});

// Each row changes one thing about a valid request, and corpadmin sends them all. A 400 stands for
// content that the bank doesn't accept, and the 403 for a type of user that this administrator may
// not create.
test.each([
  ["a taken ID", newUser({ username: "maker" }), 400],
  ["a user without a party", newUser({ userPartyRelationshipDTOs: [] }), 400],
  ["a role for another type of user", newUser({ applicationRoles: ["Customer"] }), 400],
  ["a company's user without a role", newUser({ applicationRoles: [], segmentCode: "SME" }), 400],
  ["a user without a touch point", newUser({ userAccessPointRelationshipList: [] }), 400],
  ["a company's administrator who makes staff", newUser({ userType: "administrator" }), 403],
])("refuses %s", async (_, user, status) => {
  expect((await bank.caller("corpadmin")("POST users", user)).status).toBe(status);
});

test("a maker's request is refused at once if the bank wouldn't carry it out", async () => {
  const maker = bank.caller("corpadminmaker");
  // A valid request from a maker is answered with 202 and waits, so an error at this point shows
  // that the checks run before the request is stored, and not only when someone approves it.
  expect((await maker("POST users", newUser({ username: "maker" }))).body.message.code).toBe("PERN_UM_0002");
  expect((await maker("POST users/corpadminmaker/lock", {})).body.message.code).toBe("PERN_UM_0010");
  expect((await maker("POST users/saver/lock", {})).status).toBe(404); // not a user of this company
  // The counterpart to the refusals above: another user of the same company, so the request is
  // accepted and waits for approval.
  expect((await maker("POST users/clerk/lock", {})).status).toBe(202);
});

test("staff of a branch can't assign the head office's limit packages, but users keep those that they have", async () => {
  // A new user with a single limit package, given by its ID, in the home unit. Only the ID differs
  // between the calls, so a different answer is due to the package or to who asks.
  const limited = (id: string) =>
    newUser({
      limitPackages: [
        {
          targetUnit: home,
          entityLimitPackageMappingDTO: [{ limitPackage: { accessPointGroupType: "SINGLE", accessPointValue: "GLOBAL", key: { id } } }],
        },
      ],
    });
  const [office, branch] = [bank.caller("adminapprover"), bank.caller("adminbranch")];
  expect((await branch("POST users", limited("CORPORATE_HIGH"))).body.message.code).toBe("PERN_UM_0015");
  expect((await branch("POST users", limited("CORPORATE_STANDARD"))).status).toBe(202);
  // The branch's request above is still pending and asks for leela.n as well, so a second maker
  // can't ask for the same ID.
  expect((await bank.caller("adminmaker")("POST users", newUser({}))).body.message.code, "an ID in a pending request").toBe(
    "PERN_APP_0002",
  );
  // The approver's request is carried out at once, even though the branch's request for this ID is
  // still waiting. It gives the user the package that the branch couldn't assign.
  expect((await office("POST users", limited("CORPORATE_HIGH"))).status).toBe(201);
  // A user who has just been created is at version 2, so the first change has to send 2. The
  // package is the one that the branch was refused above, and it is accepted here because the user
  // already has it.
  const change = { ...limited("CORPORATE_HIGH"), version: 2, deviceDeregistrationListOS: [], pushTokenDegistrationListOS: [] };
  expect((await branch("PUT users/leela.n", change)).status).toBe(202);
});

test("a company's administrator can't assign a role that was taken from the company, but users keep it", async () => {
  const administrator = bank.caller("corpadmin");
  const change = {
    ...newUser({ applicationRoles: ["Viewer"] }),
    version: 2,
    deviceDeregistrationListOS: [],
    pushTokenDegistrationListOS: [],
  };
  expect((await administrator("POST users", newUser({ applicationRoles: ["Viewer"] }))).status).toBe(201);
  // Takes Viewer away from the company while leela.n has it. This must come after her creation,
  // which would otherwise be refused.
  preferencesOf("000900")!.allowedRoles = ["Maker", "Checker"];
  // Sends the role unchanged with a new mobile number, which shows that a role the company has
  // lost doesn't block other changes to its holder.
  expect((await administrator("PUT users/leela.n", { ...change, mobileNumber: "9800000912" })).status).toBe(200);
  // The change before raised the version from 2 to 3. Viewer may stay, but Company Administrator
  // is new to this user and isn't among the allowed roles, so the request fails because of that
  // one.
  const other = { ...change, applicationRoles: ["Viewer", "Company Administrator"], version: 3 };
  expect((await administrator("PUT users/leela.n", other)).body.message.code).toBe("PERN_UM_0003");
});

test("a new member of the bank's staff belongs to the head office, even if the request doesn't name it", async () => {
  // The unit is given by its ID alone, with null for the party's name. The last check expects the
  // bank to have filled in "Head Office".
  const places = [{ entityId: home, entityName: null, partyName: null, userPartyRelationship: null }];
  const colleague = newUser({ userType: "administrator", applicationRoles: ["Admin Maker"], partyName: "", accessibleEntities: places });
  expect((await bank.caller("adminmaker")("POST users", colleague)).status).toBe(202);
  // The maker's 202 has created nobody yet. The request is found by its task code, and only its
  // approval by a second user makes the colleague appear in the search.
  const { transactionId } = transactions.find(({ taskDTO }) => taskDTO.id === "UM_M_CRT")!;
  await bank.caller("adminapprover")(`PATCH transactions/${transactionId}`, { action: "APPROVE" });
  const { userDTOList } = (await bank.caller("adminmaker")("GET users?username=leela.n")).body;
  expect(userDTOList).toMatchObject([{ accessibleEntities: [{ entityId: home, partyName: "Head Office" }] }]);
});

test("users have access to the business units that staff have assigned to them, until staff remove it", async () => {
  const staff = bank.caller("adminapprover");
  // A function, so that every check asks for a new caller instead of going on with one from before
  // her access was changed.
  const leela = () => bank.caller("leela.n");
  const unitsTold = async () => (await leela()("GET me")).body.userProfile.accessibleEntities;
  const abroad = { "X-Target-Unit": "QUMA_SG" };
  const internet = (determinantValue: string, status = true) => ({ accessPointId: "APINTERNET", status, determinantValue });
  // Access to a unit takes two entries: the unit in accessibleEntity, and an active touch point
  // for it. QUMA_SG is deliberately named first, because the units told to the user should still
  // begin with the home unit.
  const given = { accessibleEntity: ["QUMA_SG", home], userAccessPointRelationshipList: [internet("QUMA_SG"), internet(home)] };
  expect((await staff("POST users", newUser(given))).status).toBe(201);
  expect(await unitsTold()).toEqual([home, "QUMA_SG"]);
  expect((await leela()("GET accounts", undefined, abroad)).status).toBe(200);
  const change = { version: 2, deviceDeregistrationListOS: [], pushTokenDegistrationListOS: [] };
  // QUMA_SG stays in accessibleEntity and only its internet touch point is switched off. That
  // alone must remove the unit from what she is told and turn her requests there into a 403.
  const byPhone = { ...given, userAccessPointRelationshipList: [internet("QUMA_SG", false), internet(home)] };
  expect((await staff("PUT users/leela.n", { ...newUser(byPhone), ...change })).status).toBe(200);
  expect(await unitsTold()).toEqual([home]);
  expect((await leela()("GET accounts", undefined, abroad)).status).toBe(403);
  // Now the unit is gone from both lists, since newUser() names just the home unit. The version is
  // 3 because the change before was made with 2.
  expect((await staff("PUT users/leela.n", { ...newUser(), ...change, version: 3 })).status).toBe(200);
  expect((await leela()("GET accounts", undefined, abroad)).status).toBe(403);
});

test("a company's administrator only sees the company's own users", async () => {
  const { body } = await bank.caller("corpadmin")("GET users?username=");
  type Placed = { userPartyRelationshipDTOs: { partyId: { value: string } }[] };
  const partiesOf = ({ userPartyRelationshipDTOs }: Placed) => userPartyRelationshipDTOs.map(({ partyId }) => partyId.value);
  // Comparing sets ignores how many users there are, but fails if one of them belongs to another
  // party, and also if the list is empty.
  expect(new Set(body.userDTOList.flatMap(partiesOf))).toEqual(new Set(["000900"]));
  // A user of someone else's is reported as not found, so the answer doesn't tell whether the ID
  // exists.
  expect((await bank.caller("corpadmin")("GET users/adminmaker")).status).toBe(404);
});

test("a new user without a last name can't choose a password that contains their first name", async () => {
  const staff = bank.caller("adminapprover");
  // Every text contains the empty text, so a check that simply looked for the last name would
  // refuse all passwords. Monsoon@582 below shows that an empty name is passed over.
  expect((await staff("POST users", newUser({ lastName: "" }))).status).toBe(201);
  await staff("POST userPrintInformation/print", { userID: ["leela.nNewprint"], userPrintDocs: ["LOGIN"] });
  const oldPassword = bank.codes[0]!.code;
  const change = (changedPassword: string) => bank.caller("leela.n")("PUT me/credentials", { oldPassword, changedPassword });
  // Contains the first name and is refused. The old password stays in force, which is why the next
  // call can send it again.
  expect((await change("Leela@582")).status).toBe(400);
  expect((await change("Monsoon@582")).status).toBe(200);
  const { userDTO } = (await bank.caller("leela.n")("GET users/leela.n")).body;
  // Users read their own e-mail address and mobile number in full.
  expect([userDTO.emailId, userDTO.mobileNumber]).toEqual(["leela@example.com", "9800000911"]);
  expect((await bank.caller("leela.n")("GET users/maker")).status).toBe(404);
});

test("a changed password policy can require new passwords, and sets after how many wrong ones a user is locked", async () => {
  const staff = bank.caller("adminapprover");
  const { passwordPolicyDTO: policy } = (await staff("GET passwordPolicy/1")).body;
  const daysLeft = async () => (await bank.caller("maker")("GET me")).body.userProfile.pwdExpiryWarningDays;
  // Without a maximum age, passwords don't expire and the warning days become 0.
  expect((await staff("PUT passwordPolicy/1", { ...policy, pwdMaxExpiryDays: null })).status).toBe(200);
  expect(loginPolicies[0]!.pwdMaxExpiryDays).toBeFalsy();
  expect(await daysLeft()).toBe(0);
  // The first change raised the policy's version by one, so this one has to send the next number.
  // It starts from the policy as first read, which also brings the maximum age back, and then
  // requires new passwords: the warning days turn to -1.
  const changed = { ...policy, version: policy.version + 1, pwdFailureCountInterval: 1, pwdMustChange: true };
  expect((await staff("PUT passwordPolicy/1", changed)).status).toBe(200);
  expect(await daysLeft()).toBe(-1);
  // With pwdFailureCountInterval at 1, this single wrong password is enough to lock the user.
  await logIn("maker", "wrong");
  expect((await staff("GET users/maker")).body.userDTO.lockStatus).toBe("LOCK");
  expect((await staff("POST users/maker/unlock")).status).toBe(201);
  // Unlocking leaves the password as it was, and the duty to choose a new one doesn't prevent
  // signing in.
  expect(await logIn("maker", "Sandbox@1")).toBe(200);
});

test("staff decide which second factor customers need, and can lock a transaction password", async () => {
  const staff = bank.caller("adminapprover");
  // Sets the second factor that customers in the segment MASS need for the task CH_N_CIN. POST
  // creates the setting and needs no version, while PUT has to send the current one.
  const setUp = (method: string, level: object, version?: number) =>
    staff(`${method} authenticationMaintenances`, {
      targetType: "SEGMENT",
      targetValue: "MASS",
      maintenances: [{ taskCode: "CH_N_CIN", levels: [level] }],
      version,
    });
  const customer = bank.caller("retail");
  const cheques = "accounts/demandDeposit/100100004121/issuedCheques";
  const [cheque] = (await customer(`GET ${cheques}?status=N`)).body.issuedCheques;
  // Sent without a second factor, so the reply tells which one the bank wants, and the same cheque
  // can be used again for each setting.
  const stop = () => customer(`PATCH ${cheques}`, { chequeInstructionType: "STOP", startChequeNumber: cheque.chequeNumber });

  expect((await setUp("POST", { authenticationType: "SEC_QUE", noOfQuestions: 1 })).status).toBe(201);
  expect((await stop()).challenge).toMatchObject({ authType: "SEC_QUE", questionIDs: ["1"] });
  // The setting is at version 1 once it has been created. Sending 0 is like saving from a page
  // opened too early, and it changes nothing, so 1 is still right for the next call.
  expect((await setUp("PUT", { authenticationType: "OTP" }, 0)).body.message.code, "changed in the meantime").toBe("PERN_AUM_0005");
  await setUp("PUT", { authenticationType: "TPIN" }, 1);
  expect((await stop()).challenge).toMatchObject({ authType: "TPIN" });
  // With status=Y the password is locked. The bank then refuses at once instead of asking for a
  // password that can't be used.
  await staff("PUT ../cz/v1/credentials/lockUnlockTxnPin?userId=retail&status=Y&firstName=Asha");
  expect((await stop()).body.message.detail).toBe("Your transaction password is locked.");
});

test("staff who can maintain other staff can still do so after their own details have changed", () => {
  const user = users.find(({ userName }) => userName === "adminmaker")!;
  // The first call adds a middle name and the second leaves it out, so the second must replace the
  // kept details and not merge into them. Both requests name only Admin Maker, yet AuthAdmin has
  // to be among the roles afterwards.
  keepUser(user, newUser({ userType: "administrator", applicationRoles: ["Admin Maker"], middleName: "K" }));
  keepUser(user, newUser({ userType: "administrator", applicationRoles: ["Admin Maker"] }));
  expect(recordOf(user).middleName).toBeUndefined();
  expect(user.roles).toEqual(["ADMIN", "ALL_TRANSACTIONS", "AuthAdmin"]);
});

test("users can't give themselves another role", async () => {
  const phones = { deviceDeregistrationListOS: [], pushTokenDegistrationListOS: [] };
  const change = (applicationRoles: string[]) =>
    bank.caller("corpadmin")("PUT users/corpadmin", { ...newUser({ username: "corpadmin", applicationRoles }), ...phones, version: 1 });
  // The added Maker makes this a change of the administrator's own roles. As it is refused, the
  // version stays at 1 and the next request can send the same number.
  expect((await change(["Company Administrator", "Maker"])).body.message.code).toBe("PERN_UM_0010");
  // The same roles that corpadmin already has are no change, and their order in the list doesn't
  // matter.
  expect((await change(["Checker", "Company Administrator"])).status).toBe(200);
});

test("a company's preferences apply to its users", async () => {
  const preferences = preferencesOf("000900")!;
  const create = async (change: Partial<SentUser> = {}, by = "corpadmin") =>
    (await bank.caller(by)("POST users", newUser(change))).body.message;
  preferences.allowedRoles = ["Maker"];
  expect((await create({ applicationRoles: ["Viewer"] })).detail).toContain('can\'t have the role "Viewer"');
  // The maximum equals the number of users that the party has now, so one more is too many. The
  // default role Maker is allowed, which leaves the count as the only reason for a refusal.
  preferences.maximumUsers = users.filter(({ party }) => party.id.value === "000900").length;
  expect((await create()).detail).toContain("can have up to");
  preferences.corporateAdministrator = false;
  // The maximum is still reached, but the role is checked before the users are counted, so the
  // message is about the facility.
  expect((await create({ applicationRoles: ["Company Administrator"] }, "adminapprover")).detail).toContain(
    "Corporate Administrator Facility",
  );

  const cheques = "accounts/demandDeposit/100300009001/issuedCheques";
  const [cheque] = (await bank.caller("maker")(`GET ${cheques}?status=N`)).body.issuedCheques;
  const stop = { chequeInstructionType: "STOP", startChequeNumber: cheque.chequeNumber };
  expect((await bank.caller("maker")(`PATCH ${cheques}`, stop)).status).toBe(202);
  // The maker's first request only waits with 202 and leaves the cheque as it is. Without an
  // approval flow, the identical request is carried out at once.
  preferences.approvalFlow = "NONE";
  expect((await bank.caller("maker")(`PATCH ${cheques}`, stop)).status).toBe(200);

  // Switching off the administrator facility above also keeps corpadmin from signing in, while
  // other users of the company still can. Without channel access, none of the two can.
  expect([await logIn("maker", password), await logIn("corpadmin", password)]).toEqual([200, 401]);
  preferences.channelAccess = false;
  expect(await logIn("maker", password)).toBe(401);
});

test("a deleted user's request can still be approved, their ID stays taken, and users whom a workflow needs can't be deleted", async () => {
  const administrator = bank.caller("corpadmin");
  // Gives the bank's message if the deletion is refused, and undefined if it went through. Here,
  // by is a caller and not a user name.
  const leave = async (userId: string, by = administrator) => (await by("DELETE users", { userIdList: [userId] })).body.message?.detail;
  const amount = inr(321);
  const debitAccountId = { value: "100300009001", displayValue: "xxxxxxxx9001" };
  const { payeeGroups } = (await bank.caller("maker")("GET payments/payeeGroup?expand=ALL&types=INTERNAL")).body;
  const payeeId = payeeGroups.flatMap((group: { listPayees?: { id: string }[] }) => group.listPayees ?? [])[0].id;
  const order = {
    debitAccountId,
    payeeId,
    amount,
    schedule: { startDate: day(2).slice(0, 10) },
  };
  const { instructionId } = (await bank.caller("maker")("POST payments/transfers/internal", order)).body;
  expect((await bank.caller("maker")(`PATCH payments/instructions/${instructionId}`)).status).toBe(202);

  // The bank's staff ask, because corpadmin would be refused anyway for deleting themselves. This
  // way the answer comes from the workflow.
  expect(await leave("corpadmin", bank.caller("adminapprover"))).toBe(
    'The workflow "COMPANY ADMIN" uses Chitra Nair. Please change it first.',
  );
  const phoneOf = (userName: string) => recordOf(users.find((user) => user.userName === userName)!).mobileNumber;
  const phone = phoneOf("director");
  // Two users leave the list. The director's phone number is compared before and after, as the
  // details of those who stay must still belong to the right person.
  expect([await leave("approver"), await leave("maker")]).toEqual([undefined, undefined]);
  expect(phoneOf("director")).toBe(phone);
  expect(await leave("auditor")).toBe('The workflow "TWO" uses Padma Venkataraman. Please change it first.');
  // The group is sent back just as it was read, so it may only list users that still exist.
  const group = (await administrator("GET userGroups/2")).body;
  expect(group.users).toEqual([{ userId: "director" }, { userId: "auditor" }]);
  expect((await bank.caller("corpadmin")("PUT userGroups/2", { ...group, description: "The board" })).status).toBe(200);
  expect((await bank.caller("corpadmin")("POST users", newUser({ username: "maker" }))).body.message.code).toBe("PERN_UM_0002");

  const { transactionId } = transactions.find(({ transactionSnapshot }) => transactionSnapshot.instructionId === instructionId)!;
  expect((await bank.caller("director")(`PATCH transactions/${transactionId}`, { action: "APPROVE" })).status).toBe(200);
  // The order is for two days ahead, so the clock has to pass that date before the payment can
  // show as completed.
  bank.moveOn(4);
  const { executions } = (await bank.caller("director")(`GET payments/instructions/${instructionId}`)).body.instruction;
  expect(executions).toMatchObject([{ status: "COM", amount }]);
});
