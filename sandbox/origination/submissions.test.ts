/*
 * Runs applications end to end against a sandbox bank, from opening and registration to joint
 * consent, expiry and submission. Each test creates and resets a bank, then sends requests through
 * callers, which act for a named user or, without a name, for a visitor. Ids from one response
 * build the addresses of the next requests, so the order of the steps matters. Codes and links
 * that the bank sends are read from bank.codes, where the newest one comes first. Sessions and the
 * encryption switch are imported separately and aren't part of the bank object.
 */
import { expect, test } from "vitest";
import { createBank } from "../bank";
import { inr } from "../data/amounts";
import { parties } from "../data/parties";
import { users } from "../data/users";
import { encryption } from "../server/encryption";
import { sessions } from "../server/session";
import { handOver } from "./data/submissions";

test("only applicants can open an application, and visitors keep theirs when they register", async () => {
  const bank = createBank();
  bank.reset();
  const visitor = bank.caller();
  await visitor("POST session");
  const { submissionId, facilityId } = (await visitor("POST submissions", { productGroupCode: "PGPL1" })).body;
  const address = `submissions/${submissionId.value}`;
  const applicant = { facilityId, productGroupSerialNumber: "1", partyType: "IND" };
  // The list of applicants is still empty, so a co-applicant is refused here. The same request
  // with APPLICANT succeeds next, which shows that the relationship is the cause.
  expect(await visitor(`POST ${address}/applicants`, { ...applicant, applicantRelationshipType: "CO_APPLICANT" })).toMatchObject({
    status: 400,
  });
  const { applicantId } = (await visitor(`POST ${address}/applicants`, { ...applicant, applicantRelationshipType: "APPLICANT" })).body;
  expect((await visitor(`GET ${address}/applicants`)).body.applicants).toMatchObject([{ applicantId, newApplicant: true }]);

  const [retail, saver] = [bank.caller("retail"), bank.caller("saver")];
  // Someone else's application gives 404, the same status as one that has expired, so the reply
  // doesn't tell that it exists.
  expect((await retail(`GET ${address}`)).status).toBe(404);
  // The visitor's session is recognised by having no user. This takes the first match in the map,
  // so another session without a user that stood earlier would be picked instead.
  const session = [...sessions.values()].find(({ user }) => !user);
  // The hand-over is called directly, which tests it apart from the registration steps. Afterwards
  // both the visitor's session and the customer Asha can open the application, while the saver
  // still can't.
  handOver({ session }, users.find(({ party }) => party === parties.asha)!);
  expect((await visitor(`GET ${address}`)).status).toBe(200);
  expect((await saver(`GET ${address}`)).status).toBe(404);
  const own = await retail(`GET ${address}/applicants/${applicantId.value}`);
  // The applicant was entered as a new one and stays so after the hand-over. The customer's number
  // appears because it now differs from the applicant's own id.
  expect(own.body.applicant).toMatchObject({ newApplicant: true, partyId: parties.asha.id });
  expect((await retail(`POST ${address}/cancellation`, { remarks: "Too slow" })).status).toBe(200);
  // Both fields of a cancellation are optional, so the empty body is valid and the refusal comes
  // from the earlier cancellation.
  expect((await retail(`POST ${address}/cancellation`, {})).body.message.code).toBe("PERN_ORG_0002");
});

test("a draft is kept for thirty days after its last change", async () => {
  const bank = createBank();
  bank.reset();
  const retail = () => bank.caller("retail"); // a session doesn't last for days
  const { submissionId } = (await retail()("POST submissions", { productGroupCode: "PGTD1" })).body;
  const address = `submissions/${submissionId.value}`;
  // Day 29 is still within the period that began with opening, so the change below is accepted and
  // starts a new period.
  bank.moveOn(29);
  const terms = { requestedAmount: inr(5000) };
  expect((await retail()(`POST ${address}/loanApplications`, terms)).status).toBe(200);
  // This is day 58 since opening but only day 29 since the terms were sent, so the draft must
  // still be there.
  bank.moveOn(29);
  expect((await retail()(`GET ${address}`)).status).toBe(200);
  // Now 29 + 3 = 32 days have passed since the last change. The read just before was only 3 days
  // ago, so the 404 also proves that reading doesn't extend the period.
  bank.moveOn(3);
  expect((await retail()(`GET ${address}`)).status).toBe(404);
});

test("an application shows what the bank knows of a customer", async () => {
  const bank = createBank();
  bank.reset();
  const retail = bank.caller("retail");
  const { submissionId, facilityId, productClass } = (await retail("POST submissions", { productGroupCode: "PGSAV1" })).body;
  expect(productClass).toBe("CASA");
  const address = `submissions/${submissionId.value}/applicants`;
  const relation = { facilityId, productGroupSerialNumber: "1", applicantRelationshipType: "APPLICANT" };
  // No personal details are sent. The name and birth date expected below can therefore only come
  // from what the bank holds on the signed-in customer.
  const { applicantId } = (await retail(`POST ${address}`, relation)).body;
  // An existing customer's party id serves as the applicant id, so no separate number is made up.
  expect(applicantId).toEqual(parties.asha.id);
  const { applicant } = (await retail(`GET ${address}/${applicantId.value}`)).body;
  expect(applicant).toMatchObject({ newApplicant: false, personalInfo: { firstName: "Asha", birthDate: "1986-04-12" } });
});

test("a visitor who applies for a savings account and registers can sign in, and finds the account", async () => {
  const bank = createBank();
  bank.reset();
  encryption.enabled = false;
  const visitor = bank.caller();
  // Kept as a function because the end of the test runs the same steps for a second visitor with
  // the same email address.
  const begin = async (call: typeof visitor) => {
    await call("POST session");
    const { submissionId, facilityId } = (await call("POST submissions", { productGroupCode: "PGSAV1", offerId: "OF102" })).body;
    const personalInfo = { firstName: "Leena", lastName: "Das", birthDate: "1995-02-01", email: "leena@example.com" };
    const relation = { facilityId, productGroupSerialNumber: "1", partyType: "IND" };
    const address = `submissions/${submissionId.value}`;
    const { applicantId } = (
      await call(`POST ${address}/applicants`, {
        ...relation,
        applicantRelationshipType: "APPLICANT",
        personalInfo,
      })
    ).body;
    return { address, submissionId: submissionId.value, applicantId: applicantId.value, relation };
  };
  const { address, submissionId, applicantId, relation } = await begin(visitor);
  expect((await visitor(`GET ${address}/registrationValidation`)).body).toMatchObject({ registrationRequired: true });
  // Submitting too early is refused with the names of the missing sections. Personal details were
  // sent at the start, so here it is the contact section that is looked for.
  expect((await visitor(`PUT ${address}`)).body.message.detail).toContain("Contact Information");
  const postalAddress = { country: "IN", city: "Pune", line1: "3 Hill Road", postalCode: "411001" };
  await visitor(`POST ${address}/applicants/${applicantId}/addresses`, { applicantAddressDTOs: [{ type: "RES", postalAddress }] });
  // This co-applicant has neither personal nor contact details, so the next refusal has to name
  // both sections.
  await visitor(`POST ${address}/applicants`, { ...relation, applicantRelationshipType: "CO_APPLICANT" });
  expect((await visitor(`PUT ${address}`)).body.message.detail).toContain("Primary Information, Contact Information");
  // Applicants are listed in the order they were added, with the primary one first, so index 1 is
  // the co-applicant. Removing that one lets the application be submitted later without those
  // details.
  const second = (await visitor(`GET ${address}/applicants`)).body.applicants[1].applicantId.value;
  await visitor(`DELETE ${address}/applicants/${second}`);

  // One rupee below the minimum of INR 10000 that the refusal has to state.
  const tooLittle = { settlementMode: { txnAmount: inr(9_999) } };
  const funding = { fundingType: "CARD_DEBIT", savingsAccountConfiguration: tooLittle };
  expect((await visitor(`POST ${address}/applicants/${applicantId}/accountFunding`, funding)).body.message.detail).toContain("INR 10000");

  const { submissionOutputDTO, applicationDetailsDTO } = (await visitor(`PUT ${address}`)).body;
  expect(applicationDetailsDTO).toMatchObject([{ applicationStatus: "ACCOUNT_OPENING_DONE" }]);
  // An application can be submitted once; the repeated request is refused instead of opening a
  // second account.
  expect((await visitor(`PUT ${address}`)).body.message.code).toBe("PERN_ORG_0001");
  const { partyId } = submissionOutputDTO.applicants[0];

  const user = { username: "leena@example.com", password: "Monsoon#27", partyId: partyId.value, submissionId };
  // Registration is tried before the email address has been verified, and again after a wrong
  // code. Both attempts must fail with the same code.
  expect((await visitor("POST registration/prospect", user)).body.message.code).toBe("PERN_REG_0011");
  const check = { email: "leena@example.com", submissionId };
  // A customer who has no part in this application can't request a verification code for it.
  expect((await bank.caller("retail")("POST me/emailVerification/otp", check)).status).toBe(404);
  await visitor("POST me/emailVerification/otp", check);
  const checked = `me/emailVerification/validateAndResend/${submissionId}/authentication`;
  // A wrong code is answered with status 200 and tokenValid false, so a caller must read the body
  // and not just the status. The registration attempt after it confirms that nothing was verified.
  expect(await visitor(`PUT ${checked}`, undefined, { TOKEN_ID: "000000" })).toMatchObject({ status: 200, body: { tokenValid: false } });
  expect((await visitor("POST registration/prospect", user)).body.message.code).toBe("PERN_REG_0011");
  await visitor(`PUT ${checked}`, undefined, { TOKEN_ID: bank.codes[0]!.code });
  // The visitor isn't signed in yet. This reference from the response header is what allows the
  // security questions to be set: without it the request gives 401, as the next steps show.
  const referenceNo = (await visitor("POST registration/prospect", user)).headers.get("X_OR_REFERENCE_NO")!;
  const answers = ["1", "2"].map((questionId) => ({ questionId, answer: "Rex" }));
  expect((await visitor("POST me/securityQuestion", { userSecurityQuestionList: answers })).status).toBe(401);
  await visitor("POST me/securityQuestion", { userSecurityQuestionList: answers }, { X_OR_REFERENCE_NO: referenceNo });
  expect((await visitor(`GET ${address}/registrationValidation`)).body).toMatchObject({ registrationRequired: false });

  const leena = bank.caller("leena@example.com");
  expect((await leena("GET me/loginFlow")).body.userLoginFlow).toBeUndefined();
  // The account was opened on submission, before the user existed. Finding it under the same
  // partyId shows that registration linked the new user to that party.
  expect((await leena("GET accounts/demandDeposit")).body.accounts).toMatchObject([{ productDTO: { name: "Savings Plus" }, partyId }]);
  const other = bank.caller();
  // The second application itself can be begun with the registered address. Only the request for a
  // verification code is refused.
  const again = { email: "leena@example.com", submissionId: (await begin(other)).submissionId };
  expect((await other("POST me/emailVerification/otp", again)).body.message.code).toBe("PERN_REG_0004");
});

test("a co-applicant can send the primary applicant a registration link, but only to the address that the applicant has given", async () => {
  const bank = createBank();
  bank.reset();
  encryption.enabled = false;
  const visitor = bank.caller();
  await visitor("POST session");
  const { submissionId, facilityId } = (await visitor("POST submissions", { productGroupCode: "PGSAV1", offerId: "OF102" })).body;
  const address = `submissions/${submissionId.value}`;
  const relation = { facilityId, productGroupSerialNumber: "1" };
  const personalInfo = { firstName: "Leena", lastName: "Das", email: "leena@example.com" };
  const first = await visitor(`POST ${address}/applicants`, { ...relation, applicantRelationshipType: "APPLICANT", personalInfo });
  // The code has to be requested and entered before the co-applicant is added, because adding one
  // takes the party that has been confirmed for the submission.
  const place = `${address}/coApplicants/000815/verificationCode`;
  await visitor(`POST ${place}`, { emailOpted: true, mobileOpted: false });
  await visitor(`PUT ${place}/authentication`, undefined, { TOKEN_ID: bank.codes[0]!.code });
  await visitor(`POST ${address}/applicants`, { ...relation, applicantRelationshipType: "CO_APPLICANT" });

  const invitation = { username: "leena@example.com", partyId: first.body.applicantId, submissionId };
  const saver = bank.caller("saver");
  // The same invitation with another address. It must be refused, or the co-applicant could have
  // the primary applicant's link sent elsewhere.
  const elsewhere = { ...invitation, username: "else@example.com" };
  expect((await saver("POST registration/prospect/notification", elsewhere)).body.message.code).toBe("PERN_REG_0014");
  const ofFirst = `${address}/applicants/${first.body.applicantId.value}`;
  // Changing the applicant's address first would get round the rule above, so that is refused too,
  // both through the personal details and through the contacts.
  const changed = { personalInfo: { ...personalInfo, email: elsewhere.username } };
  expect((await saver(`PUT ${ofFirst}`, changed)).body.message.code).toBe("PERN_ORG_0003");
  const contactDTOs = [{ contactType: "PEM", email: elsewhere.username }];
  expect((await saver(`POST ${ofFirst}/contacts`, { contactDTOs })).body.message.code).toBe("PERN_ORG_0003");
  expect((await saver("POST registration/prospect/notification", invitation)).status).toBe(200);
  // For an invitation, the entry in bank.codes is a link. The part after the question mark is
  // parsed, and regRefNo is the id that the following requests need.
  const notificationId = new URLSearchParams(bank.codes[0]!.code.split("?")[1]).get("regRefNo")!;
  // A fresh caller stands for the primary applicant on another device: the link must work without
  // the session that opened the application.
  const another = bank.caller();
  await another("POST session");
  await another("POST me/emailVerification/otp", { email: "leena@example.com", notificationId });
  const checked = `me/emailVerification/validateAndResend/${notificationId}/authentication`;
  await another(`PUT ${checked}`, undefined, { TOKEN_ID: bank.codes[0]!.code });
  const user = { username: "leena@example.com", password: "Monsoon#27", notificationId };
  await another(`PUT registration/prospect/notification/${notificationId}`, user);
  // The refusal is about missing contact details and not PERN_ORG_0003, so the newly registered
  // user already counts as the primary applicant.
  expect((await bank.caller("leena@example.com")(`PUT ${address}`)).body.message.detail).toContain("Contact Information");
});

test("a second applicant registers by a link that works once, and can then open the application but not submit it", async () => {
  const bank = createBank();
  bank.reset();
  encryption.enabled = false;
  const retail = bank.caller("retail");
  const { submissionId, facilityId } = (await retail("POST submissions", { productGroupCode: "PGPL1" })).body;
  const address = `submissions/${submissionId.value}`;
  const relation = { facilityId, productGroupSerialNumber: "1" };
  const first = await retail(`POST ${address}/applicants`, { ...relation, applicantRelationshipType: "APPLICANT" });
  const personalInfo = { firstName: "Vikas", lastName: "Rao" };
  const second = await retail(`POST ${address}/applicants`, { ...relation, applicantRelationshipType: "CO_APPLICANT", personalInfo });
  const invitation = { username: "vikas@example.com", partyId: second.body.applicantId.value, submissionId };
  // The saver isn't part of this application, so even an otherwise valid invitation finds nothing.
  expect((await bank.caller("saver")("POST registration/prospect/notification", invitation)).status).toBe(404);
  // The first applicant is the signed-in customer, who already has a user, and inviting that
  // person is refused.
  const ofFirst = { ...invitation, partyId: first.body.applicantId.value };
  expect((await retail("POST registration/prospect/notification", ofFirst)).body.message.code).toBe("PERN_REG_0013");
  await retail("POST registration/prospect/notification", invitation);
  const notificationId = new URLSearchParams(bank.codes[0]!.code.split("?")[1]).get("regRefNo")!;

  const visitor = bank.caller();
  await visitor("POST session");
  // Being sent a link gives no access by itself; the application opens only after registration is
  // completed through it.
  expect((await visitor(`GET ${address}`)).status).toBe(404);
  await visitor("POST me/emailVerification/otp", { email: "vikas@example.com", notificationId });
  const checked = `me/emailVerification/validateAndResend/${notificationId}/authentication`;
  await visitor(`PUT ${checked}`, undefined, { TOKEN_ID: bank.codes[0]!.code });
  const user = { username: "vikas@example.com", password: "Monsoon#27", notificationId };
  expect((await visitor(`PUT registration/prospect/notification/${notificationId}`, user)).status).toBe(200);
  // The body is identical to the one that has just succeeded, so the refusal can only be due to
  // the link having been used.
  expect((await visitor(`PUT registration/prospect/notification/${notificationId}`, user)).body.message.code).toBe("PERN_REG_0010");
  const vikas = bank.caller("vikas@example.com");
  expect((await vikas(`GET ${address}`)).status).toBe(200);
  // Reading succeeds but submitting is reserved for the primary applicant, so the code differs
  // from the 404 that an outsider gets.
  expect((await vikas(`PUT ${address}`)).body.message.code).toBe("PERN_ORG_0003");
});

test("sending the requirements of an application again replaces all previous ones", async () => {
  const bank = createBank();
  bank.reset();
  const retail = bank.caller("retail");
  const { submissionId } = (await retail("POST submissions", { productGroupCode: "PGPL1" })).body;
  const address = `submissions/${submissionId.value}/loanApplications`;
  const requestedAmount = inr(50_000);
  await retail(`POST ${address}`, { requestedAmount, requestedTenure: { years: 1 }, purpose: { code: "TRAVEL" } });
  // Only the amount is sent this time. If the server merged requests, the tenure and purpose of
  // the first one would survive.
  await retail(`POST ${address}`, { requestedAmount });
  const { loanApplicationRequirementDTO: kept } = (await retail(`GET ${address}`)).body;
  // The product group was in neither request, so the server adds it. Since toMatchObject ignores
  // extra keys, the dropped fields need the check of their own that follows.
  expect(kept).toMatchObject({ requestedAmount, productGroupCode: "PGPL1" });
  expect([kept.requestedTenure, kept.purpose]).toEqual([undefined, undefined]);
});

test("customers can't change their identity or apply in another state, and an approval in principle opens no loan", async () => {
  const bank = createBank();
  bank.reset();
  const retail = bank.caller("retail");
  // The customer does live in Maharashtra, but products only differ between US states.
  expect((await retail("POST submissions", { productGroupCode: "PGPAY1", state: "MH" })).body.message.code).toBe("PERN_ORG_0017");
  const { submissionId, facilityId } = (await retail("POST submissions", { productGroupCode: "PGHL1" })).body;
  const address = `submissions/${submissionId.value}`;
  const relation = { facilityId, productGroupSerialNumber: "1", applicantRelationshipType: "APPLICANT" };
  const { applicantId } = (await retail(`POST ${address}/applicants`, relation)).body;
  // The salutation isn't part of the protected identity, so it is stored, while the name and birth
  // date are silently replaced by those of the bank. The request isn't refused.
  const personalInfo = { salutation: "MS", firstName: "Zara", lastName: "Khan", birthDate: "2001-01-01" };
  const own = `${address}/applicants/${applicantId.value}`;
  await retail(`PUT ${own}`, { personalInfo });
  const { applicant } = (await retail(`GET ${own}`)).body;
  expect(applicant.personalInfo).toMatchObject({ salutation: "MS", firstName: "Asha", lastName: "Verma", birthDate: "1986-04-12" });

  // The digits are grouped in the Indian way: 40_00_000 is four million, or forty lakh.
  const wanted = { requestedAmount: inr(40_00_000), requestedTenure: { years: 20, months: 0 } };
  await retail(`POST ${address}/loanApplications`, { ...wanted, inPrincipalApproval: true });
  expect((await retail(`GET ${address}/applicants/${applicantId.value}/disclosures`)).body.documentsList).toBeUndefined();
  // Counted before submission and compared afterwards, so the test doesn't depend on how many
  // loans the sample customer has.
  const loans = (await retail("GET accounts/loan")).body.accounts.length;
  const { applicationDetailsDTO } = (await retail(`PUT ${address}`)).body;
  const [{ applicationId, submissionStatus }] = applicationDetailsDTO;
  expect(submissionStatus).toBe("APPROVED");
  expect((await retail(`GET ${address}/applications/${applicationId.value}/progress`)).body).toMatchObject({ overAllProgress: 100 });
  expect((await retail("GET accounts/loan")).body.accounts).toHaveLength(loans);
});

test("a co-applicant owes nothing before agreeing, and is asked again if the loan changes", async () => {
  const bank = createBank();
  bank.reset();
  const [retail, careful] = [bank.caller("retail"), bank.caller("careful")];
  const { submissionId, facilityId } = (await retail("POST submissions", { productGroupCode: "PGPL1" })).body;
  const address = `submissions/${submissionId.value}`;
  // Sends the complete requirements each time, because a new request replaces all earlier ones and
  // would otherwise drop the tenure and the number of co-applicants.
  const wish = (amount: number) =>
    retail(`POST ${address}/loanApplications`, {
      requestedAmount: { amount, currency: "INR" },
      requestedTenure: { years: 2 },
      noOfCoApplicants: 1,
    });
  await wish(2_00_000);
  const relation = { facilityId, productGroupSerialNumber: "1" };
  await retail(`POST ${address}/applicants`, { ...relation, applicantRelationshipType: "APPLICANT" });
  // The middle name is entered only here, so that its absence after consent shows that the bank's
  // own record has taken over.
  const personalInfo = { firstName: "Ravi", middleName: "Kumar", lastName: "Menon" };
  const { applicantId } = (
    await retail(`POST ${address}/applicants`, {
      ...relation,
      applicantRelationshipType: "CO_APPLICANT",
      personalInfo,
    })
  ).body;
  const invited = async () => (await retail(`GET ${address}/applicants/${applicantId.value}`)).body.applicant.invited;
  expect(await invited()).toBe(false);
  await retail("POST registration/prospect/notification", {
    username: "ravi.menon@example.com",
    partyId: applicantId.value,
    submissionId,
  });
  expect(await invited()).toBe(true);

  // Evaluated on each call and not stored, so it follows the newest link when the co-applicant is
  // asked a second time.
  const link = () => `registration/prospect/notification/${new URLSearchParams(bank.codes[0]!.code.split("?")[1]).get("regRefNo")}`;
  const agree = () => careful(`PUT ${link()}`, { notificationId: link().split("/").at(-1) });
  const identity = `${address}/applicants/${applicantId.value}/identifications`;
  // A reply without a list of accounts counts as zero loans.
  const debts = async () => (await careful("GET accounts/loan")).body.accounts?.length ?? 0;
  const before = await debts();
  await careful("GET submissions"); // opening the list of his own applications doesn't add him to this one
  expect((await careful(`GET ${address}`)).status).toBe(404);
  // The co-applicant's identity documents stay hidden from the primary applicant until he agrees;
  // the same request is repeated after consent and then has to show them.
  expect(JSON.stringify(await retail(`GET ${identity}`))).not.toContain("PAS");
  // The link is bound to the invited person, so another signed-in customer can't accept it.
  expect((await bank.caller("saver")(`PUT ${link()}`, { notificationId: link().split("/").at(-1) })).body.message.code).toBe(
    "PERN_REG_0015",
  );
  // Before agreeing, he can see who else applies and how much is asked for: 2_00_000, which is
  // 200,000.
  expect((await careful(`GET ${link()}`)).body).toMatchObject({ others: ["Asha Verma"], requestedAmount: { amount: 2_00_000 } });
  expect((await agree()).status).toBe(200);
  expect(JSON.stringify(await retail(`GET ${identity}`))).toContain("PAS");
  // The name that the bank knows replaces the one that was entered.
  expect(JSON.stringify(await retail(`GET ${address}/applicants/${applicantId.value}`))).not.toContain("Kumar");

  // Raising the amount from 200,000 to 800,000 after consent makes that consent void. The
  // submission therefore has to wait for the co-applicant again.
  await wish(8_00_000);
  const { applicationDetailsDTO } = (await retail(`PUT ${address}`)).body;
  const [{ applicationId, submissionStatus }] = applicationDetailsDTO;
  expect(submissionStatus).toBe("SUBMISSION_COMPLETED_JOINT_PENDING");
  // Time passes without an answer, and the co-applicant's number of loans must not change.
  bank.moveOn(3);
  expect(await debts()).toBe(before);
  // A new caller is needed because the earlier session has run out after three days.
  const again = bank.caller("careful");
  expect((await again(`GET ${link()}`)).body).toMatchObject({ requestedAmount: { amount: 8_00_000 } });
  await again(`PUT ${link()}`, { notificationId: link().split("/").at(-1) });
  const { submissions } = (await again("GET submissions")).body;
  const followed = submissions.find((one: { submissionId: { value: string } }) => one.submissionId.value === submissionId.value);
  // The second consent moves the same application on from waiting for the co-applicant to its next
  // status.
  expect(followed.applications).toMatchObject([{ applicationId, submissionStatus: "DOCUMENTS_MISSING" }]);
});
