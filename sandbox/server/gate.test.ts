/*
 * Sends requests to one sandbox bank to check what users may do: their access, roles, limits and
 * second factors. `as` gives a test a caller for one user; staff change records through `change`
 * and `addRole`, and the customer's next request shows the effect. A request that needs a factor
 * takes two rounds: without proof it is answered with 417 and a challenge, then it is repeated
 * unchanged with the proof and the challenge's reference number in `X-CHALLENGE_RESPONSE`. Some
 * tests also set users, certificates or encryption directly.
 */
import { beforeEach, expect, test } from "vitest";
import { createBank } from "../bank";
import { inr } from "../data/amounts";
import { certificates } from "../data/certificates";
import { day, dayInWords } from "../data/dates";
import type { Factor } from "../data/records/users";
import { password, tpin, users } from "../data/users";
import { encryption } from "./encryption";
import { askFor } from "./factor";
import { signed, signingKey } from "./signing-key";

const bank = createBank();
// Tests leave their changes to users, certificates and encryption in place, so the next one counts
// on this reset.
beforeEach(() => bank.reset());

const phone = { deviceKey: "phone-1" };

/** Sends requests as a user who stays signed in, and returns why the bank refuses them. */
function as(userName: string) {
  // The returned function keeps using this one caller, so a test can watch an open session end
  // with 419.
  const call = bank.caller(userName);
  return async (...asked: Parameters<typeof call>) => {
    const { status, challenge, body } = await call(...asked);
    // `detail` is undefined if the answer has no message, so a test that expects the text of a
    // refusal fails on such an answer.
    const { message, ...rest } = body;
    return { status, detail: message?.detail as string, body: rest, challenge };
  };
}
type Calls = ReturnType<typeof as>;

const from = { value: "100100004121", displayValue: "xxxx4121" };
/**
 * A transfer takes two requests: POST prepares it and PATCH confirms it by its `paymentId`. If the
 * first is refused, that refusal is returned, since there is no payment to confirm. Callers
 * therefore get 200 only if both steps passed.
 */
async function transfer(call: Calls, amount: number) {
  const order = { debitAccountId: from, payeeId: "7001", amount: inr(amount) };
  const prepared = await call("POST payments/transfers/internal", order);
  return prepared.status === 200 ? call(`PATCH payments/transfers/internal/${prepared.body.paymentId}`) : prepared;
}

/**
 * Logs in apart from the callers of `as` and returns just the status, e.g. 401 for a refused
 * login. With the headers of `phone`, the login counts as one from the phone's app.
 */
async function logIn(userName: string, headers = {}) {
  const form = new URLSearchParams({ j_username: userName, j_password: password });
  return (await bank.browser()("/pern/j_security_check", { method: "POST", body: form.toString(), headers })).status;
}

/**
 * Without a proof, the header is left out, and the bank raises a new challenge if the user has a
 * factor. The body must be the same in both rounds, because a challenge is valid only for the
 * exact request it was raised for. The phone stops another cheque than the browser, so one test
 * can carry out both.
 */
const stop = (call: Calls, proof?: object, headers = {}) =>
  call(
    "PATCH accounts/demandDeposit/100100004121/issuedCheques",
    { chequeInstructionType: "STOP", startChequeNumber: "deviceKey" in headers ? "412111" : "412110", reason: "Lost" },
    { ...headers, ...(proof && { "X-CHALLENGE_RESPONSE": JSON.stringify(proof) }) },
  );

/**
 * Sets the factor on the user's record itself, not through a request. For PKI, `askFor` also gives
 * the user's certificate the status `A`.
 */
const withFactor = (factor: Factor) => {
  askFor(users.find(({ userName }) => userName === "retail")!, factor);
  return as("retail");
};

test("users who have switched off financial transactions can't make any until they switch them on again", async () => {
  const customer = as("retail");
  const facility = (enabled: boolean) => customer("PUT cz/v1/financialTransaction/facility", { enabled });
  await facility(false);
  expect(await transfer(customer, 10)).toMatchObject({ status: 400, detail: expect.stringContaining("Facility is disabled") });
  // Stopping a cheque isn't a financial transaction, so it still passes. It needs no proof, as
  // this test sets no factor.
  expect((await stop(customer)).status).toBe(200);
  await facility(true);
  expect((await transfer(customer, 10)).status).toBe(200);
});

test("if staff withdraw a user's access to internet banking, the open session ends at once, and the phone's app still works", async () => {
  const staff = as("adminapprover");
  const customer = as("retail");
  expect((await customer("GET accounts")).status).toBe(200);
  // This list replaces the one that the user had. Internet banking is withdrawn by being left out.
  await change(staff, "retail", {
    userAccessPointRelationshipList: [{ accessPointId: "APMOBAPP", status: true, determinantValue: "QUMA_BU" }],
  });
  expect((await customer("GET accounts")).status).toBe(419);
  expect([await logIn("retail"), await logIn("retail", phone)]).toEqual([401, 200]);
});

test("if a company's administrator facility is switched off, its administrators lose access, but its other users don't", async () => {
  const staff = as("adminapprover");
  const administrator = as("corpadmin");
  // The PUT sends back the preferences that were read, without `hasFileEncryptionKey` and with one
  // switch changed.
  const { hasFileEncryptionKey, ...held } = (await staff("GET parties/000900/preferences")).body.partyPreferencesDTOs;
  expect((await staff("PUT parties/000900/preferences", { ...held, corporateAdministrator: false })).status).toBe(200);
  expect((await administrator("GET users")).status).toBe(419);
  expect([await logIn("corpadmin"), await logIn("director")]).toEqual([401, 200]);
});

/** Changes a user as the bank's staff do. */
async function change(staff: Calls, userId: string, changed: object) {
  // The PUT carries the user's other details along with the change, so the present state is read
  // first, including its version.
  const { userDTO } = (await staff(`GET users/${userId}`)).body;
  const fields =
    "username userGroups firstName lastName dateOfBirth emailId mobileNumber address homeEntity accessibleEntity applicationRoles";
  // `changed` is spread last, so its members replace those that were read, lists included:
  // `applicationRoles: []` leaves the user no role of their own. The user type goes back as its ID
  // alone, and an undefined `userId` isn't written to JSON.
  const sent = {
    ...Object.fromEntries(fields.split(" ").map((name) => [name, userDTO[name]])),
    userType: userDTO.userType.enterpriseRoleId,
    accessibleEntities: [],
    userPartyRelationshipDTOs: userDTO.userPartyRelationshipDTOs,
    userAccessPointRelationshipList: userDTO.userAccessPointRelationshipList.map((point: object) => ({ ...point, userId: undefined })),
    version: userDTO.version,
    deviceDeregistrationListOS: [],
    pushTokenDegistrationListOS: [],
    ...changed,
  };
  expect((await staff(`PUT users/${userId}`, sent)).status).toBe(200);
}

test("limits don't apply to a transaction whose limit aspect is switched off", async () => {
  const customer = as("retail");
  expect((await transfer(customer, 0.5)).detail).toContain("below your minimum of INR 1");
  // The same amount, half a rupee, is refused before this request and passes after it.
  await as("adminapprover")("PATCH resourceTasks/PC_F_INTRNL", { aspects: [{ taskAspect: "limit", enabled: false }] });
  expect((await transfer(customer, 0.5)).status).toBe(200);
});

test("a user's new choice of how to receive codes applies a day later", async () => {
  const customer = withFactor("OTP");
  const mode = { mode: "EMAIL", action: "UPDATE" };
  const { challenge } = await customer("POST cz/v1/otprequestmode/getotpmodedetails", mode);
  // The newest code comes first, so this is the one that the challenge above has just sent.
  const proof = { otp: bank.codes[0]!.code, referenceNo: challenge.referenceNo };
  await customer("POST cz/v1/otprequestmode/getotpmodedetails", mode, { "X-CHALLENGE_RESPONSE": JSON.stringify(proof) });
  await stop(customer);
  // The purpose ends with the way that applied when the challenge was raised. The first cheque
  // after the change therefore still says SMS, and the one after `moveOn(2)` says email.
  expect(bank.codes[0]!.purpose).toBe("Stop/Unblock Cheque, SMS");
  bank.moveOn(2);
  await stop(customer);
  expect(bank.codes[0]!.purpose).toBe("Stop/Unblock Cheque, email");
});

test("a transaction password that has expired confirms nothing", async () => {
  const customer = withFactor("TPIN");
  const { challenge } = await stop(customer);
  expect((await stop(customer, { tpin, referenceNo: challenge.referenceNo })).status).toBe(200);
  bank.moveOn(181);
  // No proof is sent, because an expired password is refused before a challenge is raised. That
  // refusal has status 417 too, like a challenge, so only the text tells them apart.
  expect((await stop(customer)).detail).toContain("has expired");
});

test("codes of the offline app are accepted only while the user is registered, and only with the right token number", async () => {
  const customer = withFactor("HARD_TOKEN");
  const register = async () => {
    const { challenge } = await customer("POST cz/v1/offlineotp/register", { regderegvalue: "Register" });
    const proof = { otp: bank.codes[0]!.code, referenceNo: challenge.referenceNo };
    const sent = { "X-CHALLENGE_RESPONSE": JSON.stringify(proof) };
    return (await customer("POST cz/v1/offlineotp/register", { regderegvalue: "Register" }, sent)).body.referenceNumber;
  };
  const confirm = async (tokenNumber: string) => {
    const { referenceNo } = (await stop(customer)).challenge;
    // The challenge sends two codes under one reference, nine digits for the offline app and six
    // by message, so the length picks the right one. Once the user is deregistered, no code of
    // nine digits is sent, and the fixed number is entered.
    const offlineOTP = bank.codes.find(({ reference, code }) => reference === referenceNo && code.length === 9)?.code ?? "123456789";
    return (await stop(customer, { offlineOTP, tokenNumber, referenceNo })).status;
  };
  const token = await register();
  // The first attempt enters the right code and fails because of the token number. The second one
  // raises a challenge of its own.
  expect([await confirm("AB12"), await confirm(token)]).toEqual([417, 200]);
  await customer("POST cz/v1/offlineotp/deRegister", { regderegvalue: "Deregister" });
  expect(await confirm(token)).toBe(417);
});

test("an expired certificate can't sign and can't be approved", async () => {
  const customer = withFactor("PKI");
  // The signature covers the text of the request, so this must equal the body that `stop` sends,
  // with its members in the same order.
  const order = JSON.stringify({ chequeInstructionType: "STOP", startChequeNumber: "412110", reason: "Lost" });
  const sign = async () => {
    const { referenceNo } = (await stop(customer)).challenge;
    // This is the text that `checkFactors` has verified: the reference number, a space and the
    // request. The number ties a signature to one challenge.
    const text = `${referenceNo} PATCH /pern/v1/accounts/demandDeposit/100100004121/issuedCheques ${order}`;
    return (await stop(customer, { signedData: signed(text), digiSignRefNo: signingKey.serialNumber, referenceNo })).status;
  };
  expect(await sign()).toBe(200);
  const yesterday = day(-1).slice(0, 10);
  // The key and the signed text are built as before, so the date alone makes the next signature
  // fail.
  for (const certificate of certificates) certificate.expiryDate = yesterday;
  expect(await sign()).toBe(417);
  const approval = await as("adminapprover")("PUT cz/v1/digisign/requests/approver", { status: "A" });
  expect(approval.detail).toBe(`This certificate has expired on ${dayInWords(yesterday)}.`);
});

/** Adds a role that allows some actions of internal transfers, and returns its ID. */
async function addRole(staff: Calls, applicationRoleName: string, enterpriseRole: string, ...actions: string[]) {
  const applicationRoleDTO = {
    applicationRoleName,
    applicationRoleDescription: applicationRoleName,
    applicationRoleDisplayName: applicationRoleName,
    enterpriseRole,
    accessPointType: "INT",
    accessPointScope: "WRITE",
  };
  // For example, `Perform` becomes `PC-F-INTRNL_Perform`.
  const entitlementIds = actions.map((action) => `PC-F-INTRNL_${action}`);
  const policy = { modules: ["Payments"], accessTransactionMapDTO: [{ accessPoint: "APINTERNET", entitlementIds }], roleSegmentMap: [] };
  expect((await staff("POST applicationRolePolicies", { applicationRoleDTO, ...policy })).status).toBe(201);
  // The ID is looked up by name and the first match is taken, so a test needs a name that no other
  // role has.
  const found = (await staff(`GET applicationRoles?applicationRoleName=${applicationRoleName}`)).body.applicationRoleDTOs[0];
  return found.applicationRoleId as string;
}

test("users can't make transactions once the segment that their only role comes from is disabled", async () => {
  const staff = as("adminapprover");
  const appRoleId = await addRole(staff, "Payer", "retailuser", "Perform");
  const segment = { enterpriseRole: "retailuser", code: "PAYERS", name: "Payers", status: "ENABLED", roles: [{ appRoleId }], limits: [] };
  expect((await staff("POST segments", segment)).status).toBe(201);
  // Without roles of their own, the user is left with `Payer`, which comes from the segment.
  await change(staff, "retail", { applicationRoles: [], segmentCode: "PAYERS" });
  const customer = as("retail");
  expect((await transfer(customer, 10)).status).toBe(200);
  expect((await staff("PUT segments/PAYERS", { ...segment, status: "DISABLED", version: 1 })).status).toBe(200);
  expect(await transfer(customer, 10)).toMatchObject({ status: 403, detail: "Your role doesn't include this transaction." });
  const { authorizedUIComponents } = (await customer("GET me")).body;
  // The forms for payments must be missing from the user's screens as well, not just refused when
  // they are sent.
  for (const form of ["payments-money-transfer", "credit-card-payment", "wallet-pay"]) expect(authorizedUIComponents).not.toContain(form);
});

test("a limit package for the phone's app leaves the limits of internet banking as they are", async () => {
  const staff = as("adminapprover");
  const limitPackage = { accessPointGroupType: "SINGLE", accessPointValue: "APMOBAPP", key: { id: "RETAIL_CAREFUL" } };
  const held = async (at: string) => {
    const { limitPackageDTOList } = (await staff(`GET users/retail/assignedLimitPackage?accessPointValue=${at}`)).body;
    return limitPackageDTOList.map(({ key }: { key: { id: string } }) => key.id);
  };
  // The `key` written here replaces the one from the spread, so `RETAIL_MOBILE` is assigned, and
  // its access point is the phone's app.
  await change(staff, "retail", {
    limitPackages: [
      { targetUnit: "QUMA_BU", entityLimitPackageMappingDTO: [{ limitPackage: { ...limitPackage, key: { id: "RETAIL_MOBILE" } } }] },
    ],
  });
  expect(await held("APINTERNET")).toEqual(["RETAIL_STANDARD", "RETAIL_WEB", "RETAIL_GLOBAL"]);
  // The list above shows what is assigned; this shows that the minimum is still applied to a
  // transfer.
  expect((await transfer(as("retail"), 0.5)).detail).toContain("below your minimum of INR 1");
});

test("whether users are makers, approvers or viewers depends on what their role allows, not on its name", async () => {
  const staff = as("adminapprover");
  const duties = async (name: string, ...actions: string[]) => {
    await addRole(staff, name, "corporateuser", ...actions);
    // The new role replaces the roles that the user had, so the duty read next follows from its
    // actions alone. Roles are assigned by name here, so the ID from `addRole` isn't needed.
    await change(staff, "viewer", { applicationRoles: [name] });
    return users.find(({ userName }) => userName === "viewer")!.duty;
  };
  // A role that can both perform and approve makes a maker, so performing takes precedence. The
  // word "Maker" in a name counts for nothing if the role can only view.
  expect([await duties("Treasurer", "Perform", "Approve"), await duties("Maker of reports", "View")]).toEqual(["maker", "viewer"]);
  expect(await duties("Signatory", "Approve")).toBe("approver");
});

test.each([
  ["PUT cz/v1/MobileAppRegistration/resettpin", { tpin: "2468135" }],
  ["PUT cz/v1/MobileAppRegistration/resetmpin", { mpin: "24681" }],
  ["PUT cz/v1/mobileBanking/mpin", { mpin: "2468" }],
  ["PUT smsbanking/pinRegistration", { pin: "2468" }],
  ["PUT me/securityQuestion", { userSecurityQuestionList: ["1", "2"].map((questionId) => ({ questionId, answer: "x" })) }],
])("someone who finds an open session can't change the user's secrets without a code: %s", async (call, body) => {
  // With encryption disabled, the secrets and the code can be sent as typed.
  encryption.enabled = false;
  const someone = as("retail");
  const { status, challenge } = await someone(call, body);
  // The user was given no factor, yet the bank asks for a code.
  expect([status, challenge.authType]).toEqual([417, "OTP"]);
  const proof = { otp: bank.codes[0]!.code, referenceNo: challenge.referenceNo };
  expect((await someone(call, body, { "X-CHALLENGE_RESPONSE": JSON.stringify(proof) })).status).toBe(200);
});

test("the phone's app accepts only the passcode, and internet banking only the transaction password", async () => {
  const customer = withFactor("TPIN");
  // The two secrets must differ, or the test couldn't tell which one was compared.
  Object.assign(users.find(({ userName }) => userName === "retail")!, { tpin: "Harb0ur#view", passcode: "2468135" });
  // Both rounds need the same headers: the challenge notes whether it was raised on the phone, and
  // the entry is compared with the passcode or the transaction password accordingly.
  const confirm = async (typed: string, headers = {}) => {
    const { referenceNo } = (await stop(customer, undefined, headers)).challenge;
    return (await stop(customer, { tpin: typed, referenceNo }, headers)).status;
  };
  // A wrong entry uses up one of its challenge's three attempts. The next `confirm` raises a new
  // challenge with three, so the user isn't locked.
  expect([await confirm("2468135"), await confirm("Harb0ur#view")]).toEqual([417, 200]);
  expect([await confirm("Harb0ur#view", phone), await confirm("2468135", phone)]).toEqual([417, 200]);
});

test("a user who may only view can't change the company's data, but can change their own settings", async () => {
  const viewer = as("viewer");
  const others: [string, object?][] = [
    ["DELETE letterofcredits/any-draft"],
    ["DELETE accounts/100300009001/nickname"],
    ["POST payments/payeeGroup", { name: "x" }],
  ];
  // The call is compared along with its status, so that a failure shows which one it was.
  for (const [call, body] of others) expect([call, (await viewer(call, body)).status]).toEqual([call, 403]);
  expect((await viewer("PUT me/preferences", { operativeAccount: [], otpDeliveryMode: "SMS" })).status).toBe(200);
  expect((await viewer("PUT cz/v1/transactionPassword/lock")).status).toBe(200);
});
