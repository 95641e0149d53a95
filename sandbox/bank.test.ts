/*
 * Tests the sandbox bank from outside, by sending it requests as a browser would, and compares the
 * responses with the bank's own records where needed. All tests share one bank, which is reset
 * before each of them, so a test can change users, accounts or certificates directly.
 * `bank.browser` opens a browser, signed in if a user is named, and `caller` makes short requests
 * with it and parses the response. Tests about tokens, sessions and headers use the browser
 * itself, because they have to control what is sent. Codes that the bank sends are read from
 * `bank.codes`, where the latest comes first.
 */
import { webcrypto } from "node:crypto";
import { beforeEach, describe, expect, test, vi } from "vitest";
import { createBank, loadAreas } from "./bank";
import { accounts } from "./data/accounts";
import { authenticationMaintenances, segmentOf } from "./data/authentication-maintenances";
import { certificates } from "./data/certificates";
import { ledger } from "./data/ledger";
import type { Factor } from "./data/records/users";
import { password, tpin, users } from "./data/users";
import { signed, signingKey } from "./server/signing-key";

const bank = createBank();
const { caller } = bank;
// One test moves the system time. The real time has to return before the reset, or the restored
// bank would start at the moved time.
beforeEach(() => {
  vi.useRealTimers();
  bank.reset();
});

type Browser = ReturnType<typeof bank.browser>;

/**
 * The header holds JSON such as `{"nonce":["a","b"]}`. A response without it counts as one with no
 * tokens.
 */
const tokensOf = (answer: Response): string[] => JSON.parse(answer.headers.get("x-nonce") ?? '{"nonce":[]}').nonce;

const newTokens = async (browser: Browser, count: number) =>
  tokensOf(await browser("/pern/v1/session/nonce", { method: "POST", headers: { "x-noncecount": `${count}` } }));

/**
 * Without the header, `JSON.parse(null)` gives null, so reading a field of the result makes the
 * test fail at once.
 */
const challengeOf = ({ headers }: { headers: Headers }) => JSON.parse(headers.get("x-challenge")!);

const savings = "100100004121";
const stopCheque = `PATCH accounts/demandDeposit/${savings}/issuedCheques`;
/**
 * Tests that need a second, different request change only the number, for instance to 412111.
 * Number 412101 can't be stopped, because that cheque has been used.
 */
const order = { chequeInstructionType: "STOP", startChequeNumber: "412110", reason: "Lost" };
/**
 * Returns the bank's live record, not a copy. A factor that a test sets on it applies to the next
 * request, and a lock that the bank sets can be read from it.
 */
const user = (name: string) => users.find(({ userName }) => userName === name)!;

describe("resources", () => {
  test("are defined only once", async () => {
    expect((await loadAreas()).doubles).toEqual([]);
  });

  // Each row has a title, the address, the body, the expected status and a part of the message. A
  // row with two faults, such as an unknown field and a wrong code, only checks that one of them
  // is named.
  test.each([
    ["an unknown address", "GET nothing/here", undefined, 404, '"GET v1/nothing/here"'],
    ["a method that the address doesn't support", "DELETE accounts", undefined, 405, "GET"],
    ["an address with an unfilled placeholder", "GET accounts/demandDeposit/undefined", undefined, 400, "undefined"],
    ["another's account", "GET accounts/demandDeposit/100200005271", undefined, 404, "isn't one of yours"],
    ["a missing field", stopCheque, { chequeInstructionType: "STOP" }, 400, "startChequeNumber is missing"],
    [
      "an unknown field and a wrong code",
      stopCheque,
      { ...order, chequeInstructionType: "HALT", temp_label: "x" },
      400,
      "temp_label is not known",
    ],
    ["what the bank's rules forbid", stopCheque, { ...order, startChequeNumber: "412101" }, 400, "can't be stopped: it has been used"],
    ["a request that only other types of users can make", "GET parties", undefined, 403, "authorised"],
  ])("refuse %s", async (_, address, body, status, detail) => {
    const answer = await caller("retail")(address, body);
    expect(answer).toMatchObject({ status, body: { message: { detail: expect.stringContaining(detail), type: "ERROR" } } });
  });

  test("are the same below each context root, with matrix parameters and with extra slashes", async () => {
    const browser = bank.browser("retail");
    // The three spellings differ in the context root, in doubled or trailing slashes and in
    // whether `module` follows a semicolon or a question mark. Each must lead to the same resource
    // with the same filter.
    const answers = [
      "/pern/v1/accounts/deposit;module=RD",
      "/pern/ext/v1//accounts/deposit/?module=RD",
      "/pern-auth/ext/v1/accounts/deposit?module=RD",
    ];
    for (const address of answers) expect((await (await browser(address)).json()).accounts).toHaveLength(1);
  });

  test("tell the app which components a user can open, and give customers none of the administrators' components", async () => {
    const authorised = async (name: string) => (await caller(name)("GET me")).body.authorizedUIComponents;
    const [customer, staff] = [await authorised("retail"), await authorised("adminmaker")];
    for (const names of [customer, staff]) expect(names).toEqual(expect.arrayContaining(["cheque-stop-unblock", "security-landing"]));
    expect(customer).not.toContain("login-method-ready"); // a step of security-landing
    // The pair is in the order customer, staff: the component must be missing for the first and
    // present for the second.
    expect([customer, staff].map((names) => names.includes("sms-banking-search"))).toEqual([false, true]);
  });

  test("share their records, and a reset restores these", async () => {
    const browser = bank.browser("retail");
    // Given a browser, `caller` continues its session. Given a name, as at the end of this test,
    // it signs the user in anew, which is needed after a reset.
    const { status, body } = await caller(browser)(stopCheque, order);
    expect([status, body]).toEqual([200, { status: { referenceNumber: expect.stringMatching(/^\d+$/) } }]);
    const stopped = `GET accounts/demandDeposit/${savings}/issuedCheques?status=S`;
    expect((await caller(browser)(stopped)).body.issuedCheques).toMatchObject([{ chequeNumber: "412110", reason: "Lost" }]);
    expect(bank.sent(stopCheque)).toEqual([order]);
    bank.reset();
    // The field is missing altogether if no cheque matches, so the test expects undefined and not
    // an empty list.
    expect((await caller("retail")(stopped)).body.issuedCheques).toBeUndefined();
  });

  test("are returned as documents if the address asks for one", async () => {
    const browser = bank.browser("retail");
    const statement = `/pern/v1/accounts/demandDeposit/${savings}/transactions`;
    const table = await browser(`${statement}?media=text/csv&noOfTransactions=2`);
    expect(table.headers.get("Content-Disposition")).toBe('attachment; filename="transactions.csv"');
    // Two transactions and the line with the column names make three lines. `trim` removes a final
    // line break, which would otherwise count as a fourth.
    expect((await table.text()).trim().split("\r\n")).toHaveLength(3);
    const text = await (await browser(`${statement}?media=application/pdf`)).text();
    expect(text).toMatch(/^%PDF-/);
    // `Tj` is the PDF operator that shows a text. Finding it in plain form requires that the
    // page's content isn't compressed.
    expect(text).toContain("(Account Statement) Tj");
  });

  test("balances are the sums of what was booked", () => {
    for (const { id, type, currentBalance } of accounts) {
      const booked = ledger.filter(({ key }) => key.accountId === id.value);
      // Credits count as positive and everything else as negative: a credit of 100 and a debit of
      // 30 must give a balance of 70.
      const sum = booked.reduce(
        (total, { transactionType, amount }) => total + (transactionType === "C" ? amount.amount : -amount.amount),
        0,
      );
      // Sums of decimal fractions aren't exact in floating point, so a difference of less than
      // half a cent is accepted.
      expect(currentBalance.amount).toBeCloseTo(sum, 2);
      // The dates are mapped a second time because `sort` works in place. With a single array, the
      // comparison would be between the array and itself. Accounts of type LON are exempt from the
      // next rule, as their balance can be negative.
      expect(booked.map(({ date }) => date)).toEqual(booked.map(({ date }) => date).sort());
      if (type !== "LON") expect(currentBalance.amount).toBeGreaterThanOrEqual(0);
    }
  });
});

describe("tokens and sessions", () => {
  test("a token works only once, and every response contains a new one", async () => {
    const browser = bank.browser("retail");
    const tokens = await newTokens(browser, 15);
    expect(new Set(tokens).size).toBe(15);
    // Sends exactly the token it gets, or no header at all. The browser adds none by itself, which
    // is why the call without a token is refused.
    const write = (token?: string) =>
      browser("/pern/v1/me/preferences", { method: "PUT", body: "{}", headers: token ? { "x-nonce": token } : {} });
    const first = await write(tokens[0]);
    expect([first.status, tokensOf(first).length]).toEqual([200, 1]);
    // A used, an invented and a missing token are all refused. The token from the first response
    // still works after these failures.
    for (const token of [tokens[0], "made-up", undefined]) expect((await write(token)).status).toBe(403);
    expect((await write(tokensOf(first)[0])).status).toBe(200);
    // A read needs no token, but if it sends one, it has to be valid.
    expect((await browser("/pern/v1/me", { headers: { "x-nonce": "made-up" } })).status).toBe(403);
  });

  test("a visitor's session only allows what visitors can do", async () => {
    const browser = bank.browser();
    // Without any session, even tokens are refused. Opening a visitor's session makes them
    // available, but the user's own data still returns 401.
    expect((await browser("/pern/v1/session/nonce", { method: "POST" })).status).toBe(401);
    expect((await browser("/pern/v1/me")).status).toBe(401);
    expect((await browser("/pern/v1/session", { method: "POST" })).status).toBe(200);
    expect(await newTokens(browser, 2)).toHaveLength(2);
    expect((await browser("/pern/v1/me")).status).toBe(401);
  });

  // Each row ends the session in another way. In the second, the same user signs in with another
  // browser, which replaces the first session. The status 419 reports this once, and later
  // requests get 401 like those of anyone who isn't signed in.
  test.each<[string, number, (browser: Browser) => unknown]>([
    ["expired", 419, () => bank.expire()],
    ["was replaced", 419, () => bank.browser("retail")],
  ])("a session that %s returns %i once, and the browser is a visitor's from then on", async (_, status, end) => {
    const browser = bank.browser("retail");
    end(browser);
    expect((await browser("/pern/v1/me")).status).toBe(status);
    expect((await browser("/pern/v1/me")).status).toBe(401);
  });

  test("a user sees when they signed in before", async () => {
    const profile = async (browser: Browser) => (await (await browser("/pern/v1/me")).json()).userProfile;
    const first = bank.browser("retail");
    const { userSessionDTOList } = await (await first("/pern/v1/me/sessions")).json();
    // `profile` gets a second browser, so this is a new sign-in. What it reports as the last one
    // must be the creation date of the first browser's session.
    expect((await profile(bank.browser("retail"))).lastLoginTime).toBe(userSessionDTOList[0].creationDate);
  });

  test("a request that is still pending at sign-out returns 420", async () => {
    const browser = bank.browser("retail");
    // The hold has to be in place before the request is sent, and `late` must not be awaited until
    // it's released, or the test would wait forever. In between, the sign-out ends the session
    // that the request began with.
    const release = bank.hold("GET accounts");
    const late = browser("/pern/v1/accounts");
    expect((await browser("/pern/v1/session", { method: "DELETE" })).status).toBe(200);
    release();
    expect((await late).status).toBe(420);
  });

  test("a record that has changed since it was read isn't overwritten", async () => {
    const [founder, maker] = [bank.browser("founder"), bank.browser("maker")];
    const address = "accounts/demandDeposit/100300009001/issuedCheques";
    const stop = (browser: Browser, startChequeNumber: string, tag: string) =>
      caller(browser)(`PATCH ${address}`, { ...order, startChequeNumber }, { "If-Match": tag });
    // Both users read their tags before anyone writes, so the founder's first change makes both
    // tags outdated.
    const [mine, theirs] = await Promise.all(
      [founder, maker].map(async (one) => (await caller(one)(`GET ${address}`)).headers.get("ETag")!),
    );
    expect((await stop(founder, "900110", mine!)).status).toBe(200);
    expect((await stop(founder, "900111", mine!)).status).toBe(412); // not even from an older page of the same user
    // A maker's change is normally accepted with 202 to await approval. The 412 shows that an
    // outdated tag is refused before a request for approval is made.
    expect((await stop(maker, "900112", theirs!)).status).toBe(412);
  });

  test("a user and a visitor can upload a file and read it again", async () => {
    const visitor = bank.browser();
    await visitor("/pern/v1/session", { method: "POST" });
    for (const browser of [bank.browser("retail"), visitor]) {
      // The form is sent without a content type, because the request derives it from the form
      // along with the boundary between its parts. The file comes back in base64, hence `btoa`
      // below.
      const form = new FormData();
      form.set("file", new File(["hello"], "note.txt", { type: "text/plain" }));
      const [token = ""] = await newTokens(browser, 1);
      const answer = await browser("/pern/v1/contents", { method: "POST", body: form, headers: { "x-nonce": token } });
      const id = (await answer.json()).contentDTOList[0].contentId.value;
      const [read] = (await caller(browser)(`GET contents/${id}`)).body.contentDTOList;
      expect(read).toMatchObject({ title: "note.txt", content: btoa("hello") });
    }
  });
});

describe("signing in", () => {
  // By default, each call uses a new browser without a session. Tests in which two steps belong
  // together pass their own.
  const logIn = (form: Record<string, string>, headers: Record<string, string> = {}, browser = bank.browser()) =>
    browser("/pern/j_security_check", { method: "POST", body: new URLSearchParams(form).toString(), headers });
  const asRetail = { j_username: "retail", j_password: password };

  test("opens a session that needs no further proof", async () => {
    const browser = bank.browser();
    expect((await logIn(asRetail, {}, browser)).status).toBe(200);
    expect((await caller(browser)("GET me")).body).toMatchObject({ userProfile: { userName: "retail" }, segment: "RETAIL" });
  });

  test("isn't possible with forms on other sites, and images there can't sign a user out", async () => {
    const from = (Origin: string) => {
      const request = new Request("http://localhost/pern/j_security_check", { method: "POST", body: `${new URLSearchParams(asRetail)}` });
      // `Origin` can't be set on a request outside a browser, so the headers are replaced.
      return bank.fetch(Object.defineProperty(request, "headers", { value: new Headers({ Origin, Host: "localhost" }) }));
    };
    // Both requests carry the right password and differ only in their origin, so the 403 can't
    // have another cause.
    expect([(await from("https://elsewhere.example")).status, (await from("http://localhost")).status]).toEqual([403, 200]);
    const browser = bank.browser("maker");
    // An image can only cause a GET request, so a GET of this address has to leave the session
    // alone.
    await browser("/logout");
    expect((await caller(browser)("GET me")).status).toBe(200);
  });

  test("asks for a captcha after a wrong password, and locks the user after the announced number of attempts", async () => {
    const wrong = { ...asRetail, j_password: "guess" };
    // The first wrong password leaves two attempts. The right password is then refused for lack of
    // a captcha, and two more wrong ones, now with captchas, use up the attempts. After that, even
    // the right password with a captcha returns 401.
    expect((await (await logIn(wrong)).json()).message.detail).toContain("Attempts left: 2");
    expect((await (await logIn(asRetail)).json()).message.code).toBe("PERN_AUTH_0002");
    // The captcha is requested by a browser of its own. The header connects it to the sign-in by
    // its ID, in the form `id:code`.
    const withCaptcha = async (form: Record<string, string>) => {
      const { idTuring } = await (await bank.browser()("/pern/cz/v1/Captcha", { method: "POST" })).json();
      return logIn(form, { "Captcha-param": `${idTuring}:${bank.codes[0]!.code}` });
    };
    await withCaptcha(wrong);
    expect((await (await withCaptcha(wrong)).json()).message.code).toBe("TLV-5");
    expect((await withCaptcha(asRetail)).status).toBe(401);
  });

  test("only works for staff with their own form", async () => {
    const staff = { j_username: "adminmaker", j_password: password };
    expect((await logIn(staff)).status).toBe(401);
    // Gives the second attempt a fresh start, so that the refused one can't affect it.
    bank.reset();
    expect((await logIn(staff, { usertype: "ADMIN" })).status).toBe(200);
  });

  test("also requires a code if the user has chosen that", async () => {
    const form = { j_username: "careful", j_password: password };
    const browser = bank.browser();
    const first = await logIn(form, {}, browser);
    expect(first.status).toBe(417);
    const { referenceNo, scope } = challengeOf(first);
    expect(scope).toBe("LOGIN");
    expect((await browser("/pern/v1/me")).status).toBe(401);
    // The second step sends no password, only the user name and, in the headers, the reference of
    // the challenge and the code. It has to use the same browser. A wrong code doesn't end the
    // challenge: the right one still works afterwards.
    const answer = (otpVal: string) =>
      logIn({ j_username: "careful" }, { txninitrefno: referenceNo, otpVal, "Captcha-param": "" }, browser);
    expect((await answer("000")).status).toBe(401);
    expect((await answer(bank.codes[0]!.code)).status).toBe(200);
    expect((await browser("/pern/v1/me")).status).toBe(200);
  });

  test("accepts an encrypted password, but not with a salt that was used before", async () => {
    const browser = bank.browser();
    const { publicKeyDTO } = await (await browser("/pern/v1/publicKey")).json();
    const { saltDTO } = await (await browser("/pern/v1/salt", { method: "POST" })).json();
    // The modulus and the exponent go into the JSON Web Key as they are, so the bank has to send
    // them in base64url.
    const key = { kty: "RSA", n: publicKeyDTO.modulus, e: publicKeyDTO.publicExponent };
    const algorithm = { name: "RSA-OAEP", hash: publicKeyDTO.digest };
    const publicKey = await webcrypto.subtle.importKey("jwk", key, algorithm, false, ["encrypt"]);
    // What is encrypted is the password, a space and the decoded salt. The salt's ID arrives
    // percent-encoded and would not match if it were encrypted as it is.
    const text = new TextEncoder().encode(`${password} ${decodeURIComponent(saltDTO.id)}`);
    const j_password = Buffer.from(await webcrypto.subtle.encrypt(algorithm, publicKey, text)).toString("base64");
    expect((await logIn({ ...asRetail, j_password })).status).toBe(200);
    // Sends the same encrypted text again. The password in it is still right, so it's the used
    // salt that has to cause the refusal.
    expect((await (await logIn({ ...asRetail, j_password })).json()).message.detail).toContain("salt");
  });
});

test("a new user can't skip a step of the first sign-in", async () => {
  const browser = bank.browser("newcomer");
  const pass = async (loginConfigId: string) => (await caller(browser)("POST me/loginFlow", { loginConfigId })).status;
  // Neither step can be confirmed as long as the password is unchanged. After the change, both
  // pass in their order.
  expect([await pass("CHANGE_PASSWORD"), await pass("ACCEPT_TERMS_CONDS")]).toEqual([400, 400]);
  await caller(browser)("PUT me/credentials", { oldPassword: password, changedPassword: "Harb0ur#view" });
  expect([await pass("CHANGE_PASSWORD"), await pass("ACCEPT_TERMS_CONDS")]).toEqual([200, 200]);
});

describe("a visitor who can't sign in", () => {
  // Solves a captcha before handing over the caller, since a registration needs one. It's good for
  // one registration only, so a test that needs another independent visitor calls this again.
  const visitor = async () => {
    const browser = bank.browser();
    const { idTuring } = await (await browser("/pern/cz/v1/Captcha", { method: "POST" })).json();
    await browser(`/pern/cz/v1/Captcha/${idTuring}/validateCaptcha/${bank.codes[0]!.code}`, { method: "POST" });
    return caller(browser);
  };
  const customer = {
    accountType: "CSA",
    accountNumber: savings,
    mobileNumber: "919800000412",
    customerId: "000412",
    transactionType: "custid",
  };
  const begin = async (send: Awaited<ReturnType<typeof visitor>>) => {
    const { body } = await send("POST registration", customer);
    return body.registrationDto.registrationId as string;
  };
  // The default is evaluated at each call, so it's the code that was sent last at that time. After
  // a code has been sent again, the same call therefore uses the new one.
  const confirm = (send: Awaited<ReturnType<typeof visitor>>, id: string, code = bank.codes[0]!.code) =>
    send(`PUT registration/${id}/authentication`, undefined, { TOKEN_ID: code });
  const codeOf = ({ body }: { body: { message?: { code: string } } }) => body.message?.code;
  const newPassword = "Harb0ur#view";

  test("has to take every step", async () => {
    const send = await visitor();
    const registrationId = await begin(send);
    // The chosen name is that of an existing user, and the registration never succeeds in this
    // test. What matters is that the error changes once the code is confirmed: the request then
    // gets past the check for the missing step and fails at a later one.
    const choose = () =>
      send(`POST registration/${registrationId}/credentials`, { username: "maker", password: newPassword, registrationId });
    expect(codeOf(await choose())).toBe("PERN_REG_0002");
    await confirm(send, registrationId);
    expect(codeOf(await choose())).toBe("PERN_REG_0006");
    expect(codeOf(await send("POST registration", customer))).toBe("PERN_CAP_0002"); // a captcha works only once
  });

  test("can't use a registration for another purpose than the one it was started for", async () => {
    const send = await visitor();
    const registrationId = await begin(send);
    // The registration is confirmed first, so the 404 responses below can't be due to a missing
    // code. Only the purpose is wrong.
    await confirm(send, registrationId);
    const others: [string, object][] = [
      ["PUT credentials/changeCredentials", { userId: "retail", newPassword, registrationId }],
      [`POST cz/v1/resetpwd/reset/${registrationId}`, { regId: registrationId, pwd: newPassword }],
      ["POST cz/v1/userid/unlock/retail", { registrationId }],
    ];
    for (const [address, body] of others) expect((await send(address, body)).status).toBe(404);
  });

  test("can change a forgotten password only once with the same code", async () => {
    const send = await visitor();
    const { registrationId } = (await send("POST credentials/forgotCredentials", { userId: "retail", dateOfBirth: "1986-04-12" })).body;
    await confirm(send, registrationId);
    const change = (password: string) =>
      send("PUT credentials/changeCredentials", { userId: "retail", newPassword: password, registrationId });
    expect((await change(newPassword)).status).toBe(200);
    // The registration is used up by the first change. The stored password must still be the first
    // new one, not the second.
    expect((await change("Light#h0use")).status).toBe(404);
    expect(user("retail").password).toBe(newPassword);
  });

  test("can't keep guessing a code or a card's PIN", async () => {
    const send = await visitor();
    const registrationId = await begin(send);
    // After three wrong guesses, the right code is refused as well. The PATCH request sends a new
    // code, which works with the same registration.
    for (const guess of ["1", "2", "3"]) await confirm(send, registrationId, guess);
    expect(codeOf(await confirm(send, registrationId))).toBe("PERN_AUTH_0012");
    await send(`PATCH registration/${registrationId}`);
    expect((await confirm(send, registrationId)).status).toBe(200);

    const card = { debitCardNumber: `4000${savings}`, debitCardExpMonth: "01", debitCardExpYear: "30" };
    // The attempts run one after the other because their order matters. The first three are
    // answered as wrong with 400, the fourth with 404, as the registration can't be used for this
    // any longer.
    const statuses = [];
    for (const debitCardPin of ["1", "2", "3", "1234"])
      statuses.push((await send(`POST cz/v1/CZRegistration/${registrationId}/verifyDebitCardDtls`, { ...card, debitCardPin })).status);
    expect(statuses).toEqual([400, 400, 400, 404]);
  });

  test("gets the same response for a customer without a user as for one who doesn't exist", async () => {
    const ask = async (partyId: string) => {
      const send = await visitor();
      return codeOf(await send("POST cz/v1/credentials/validateforgotUserId", { partyId, mobileNumber: "919800000734" }));
    };
    // Both customers get the same code, so the response doesn't tell whether a customer number
    // exists.
    expect([await ask("000734"), await ask("000999")]).toEqual(["PERN_REC_0001", "PERN_REC_0001"]);
  });

  test("gets a user ID for the user's own phone number, but not for the company's", async () => {
    const send = await visitor();
    const ask = (mobileNumber: string, headers?: Record<string, string>) =>
      send("POST cz/v1/credentials/forgotUserId", { partyId: "000900", mobileNumber }, headers);
    // The company's number gets no challenge. The user's own number does, and the code goes to
    // that user. The same request, repeated with the proof, then returns the name.
    expect(codeOf(await ask("919800000900"))).toBe("PERN_REC_0001");
    const { referenceNo } = challengeOf(await ask("919800000911"));
    const { to, code: otp } = bank.codes[0]!;
    expect(to).toBe("maker");
    const proof = JSON.stringify({ otp, referenceNo });
    expect((await ask("919800000911", { "X-CHALLENGE_RESPONSE": proof })).body.userNames).toEqual(["maker"]);
  });
});

describe("the second factor", () => {
  const code = () => bank.codes[0]!.code;
  // Each row has the factor that the user is set to, the type that the challenge names and the
  // proof. The proofs are functions because the table is built before the tests run, when no code
  // has been sent yet. Two factors, HOTP and TOTP, share one type, so the proof's field is what
  // tells them apart.
  const proofs: [Factor, string, () => object][] = [
    ["OTP", "OTP", () => ({ otp: code() })],
    ["TPIN", "TPIN", () => ({ tpin })],
    ["OTP_TPIN", "OTP_TPIN", () => ({ otp: code(), tpin })],
    ["HOTP", "SOFT_TOKEN", () => ({ hotp: code() })],
    ["TOTP", "SOFT_TOKEN", () => ({ totp: code() })],
    ["SEC_QUE", "SEC_QUE", () => ({ questionAnswers: user("retail").questions })],
  ];
  // The user signs in before the factor is set, so the challenge comes from the request under
  // test. The next reset restores the user.
  const withFactor = (factor: Factor) => {
    const browser = bank.browser("retail");
    user("retail").factor = factor;
    return browser;
  };
  const answering = (proof: object) => ({ "X-CHALLENGE_RESPONSE": JSON.stringify(proof) });

  test.each(proofs)("%s: the right answer lets the request through, but only once", async (factor, authType, proof) => {
    const browser = withFactor(factor);
    const first = await caller(browser)(stopCheque, order);
    expect(first).toMatchObject({ status: 417, body: { message: { code: "PERN_AUTH_0003" } } });
    const challenge = challengeOf(first);
    expect(challenge).toMatchObject({ authType, attemptsLeft: 3 });
    // The challenge includes a random number for HOTP and for no other factor in the table.
    expect("randomNumber" in challenge).toBe(factor === "HOTP");
    const answer = answering({ ...proof(), referenceNo: challenge.referenceNo });
    expect((await caller(browser)(stopCheque, order, answer)).status).toBe(200);
    // Another cheque is stopped with the answer that has just been accepted. It's challenged
    // again, because the answer was used up.
    expect((await caller(browser)(stopCheque, { ...order, startChequeNumber: "412111" }, answer)).status).toBe(417);
  });

  test("an answer is only valid for the request that was challenged, and only as long as the code is", async () => {
    const browser = withFactor("OTP");
    const { referenceNo } = challengeOf(await caller(browser)(stopCheque, order));
    const answer = answering({ otp: code(), referenceNo });
    // The answer is right, but the body differs from the one that was challenged. This attempt
    // doesn't spend the challenge, since its reference still works at the end of the test.
    expect((await caller(browser)(stopCheque, { ...order, startChequeNumber: "412112" }, answer)).status).toBe(417);
    // 101 seconds later, the code has expired. Sending a new one keeps the reference, so the
    // original request goes through with the old reference and the new code.
    vi.setSystemTime(Date.now() + 101_000);
    expect((await caller(browser)(stopCheque, order, answer)).status).toBe(417);
    await caller(browser)(`POST 2fa/${referenceNo}/resend`);
    expect((await caller(browser)(stopCheque, order, answering({ otp: code(), referenceNo }))).status).toBe(200);
  });

  test("a signature is only valid for one request, and only while its key is enrolled", async () => {
    const browser = withFactor("PKI");
    // The request always stops 412110, while `stopped` is the number in the signed text. With
    // 412111, the signature is genuine but belongs to another body.
    const attempt = async (stopped: string, status: "A" | "DA") => {
      certificates.find(({ idUser }) => idUser === "retail")!.status = status;
      const { referenceNo } = challengeOf(await caller(browser)(stopCheque, order));
      // The signed text consists of the reference, the method, the full path and the body. The
      // body must be the same JSON down to the order of its fields, which is why it's built from
      // `order` here too.
      const text = `${referenceNo} PATCH /pern/v1/accounts/demandDeposit/${savings}/issuedCheques ${JSON.stringify({ ...order, startChequeNumber: stopped })}`;
      const proof = { signedData: signed(text), digiSignRefNo: signingKey.serialNumber, referenceNo };
      return (await caller(browser)(stopCheque, order, answering(proof))).status;
    };
    expect(await attempt("412111", "A")).toBe(417);
    expect(await attempt(order.startChequeNumber, "DA")).toBe(417);
    // The earlier attempts were refused for the wrong body and for the key's status. This one has
    // both right, so neither refusal can come from the way the test signs.
    expect(await attempt(order.startChequeNumber, "A")).toBe(200);
  });

  test("isn't required if administrators have switched it off", async () => {
    const aspects = [{ taskAspect: "2fa", enabled: false }];
    // An administrator switches the factor off for this one task. The user's own factor is still
    // set in the next line, but no longer leads to a challenge.
    expect((await caller("adminapprover")("PATCH resourceTasks/CH_N_CIN", { aspects })).status).toBe(200);
    expect((await caller(withFactor("OTP"))(stopCheque, order)).status).toBe(200);
  });

  test("can be set up for domestic transfers, but not for each payment network", async () => {
    const { taskList } = (await caller("adminapprover")("GET resourceTasks?aspects=2fa&view=list")).body;
    // Searches the whole list as text, wherever in it a code appears. A code of a single payment
    // network would show up as a further match with another ending.
    const codes = JSON.stringify(taskList).match(/PC_F_DOM\w*/g);
    expect(codes).toEqual(["PC_F_DOM", "PC_F_DOMDRAFT"]);
  });

  test("wrong answers lock the user after the announced number of attempts", async () => {
    const browser = withFactor("OTP");
    const { referenceNo } = challengeOf(await caller(browser)(stopCheque, order));
    const guess = () => caller(browser)(stopCheque, order, answering({ otp: "x", referenceNo }));
    // The challenge began with three attempts, so two wrong answers leave 2 and then 1. The third
    // returns 403 instead of a challenge, ends the session and locks the user.
    expect(challengeOf(await guess()).attemptsLeft).toBe(2);
    expect(challengeOf(await guess()).attemptsLeft).toBe(1);
    expect((await guess()).status).toBe(403);
    expect((await browser("/pern/v1/me")).status).toBe(401);
    expect(user("retail").locked).toBe(true);
  });
});

describe("a batch", () => {
  // A read, a write that needs the second factor if the user has one, and an address that doesn't
  // exist. The last shows that one failing part doesn't stop the batch.
  const parts = [
    ["GET", "/accounts/demandDeposit"],
    ["PATCH", `/accounts/demandDeposit/${savings}/issuedCheques`, JSON.stringify(order)],
    ["GET", "/nothing"],
  ];
  // Builds and sends a batch. `tokenOf` chooses the token of each part, by default one that hasn't
  // been used, and a test can replace it to send invalid ones.
  async function batch(
    browser: Browser,
    headers: Record<string, string> = {},
    tokenOf = (tokens: string[]) => tokens.pop()!,
    sent = parts,
  ) {
    const boundary = "--QUMAbatch0123456789";
    // One token for each part and one more for the batch itself. The parts take theirs while the
    // body is built, before the batch's own is taken.
    const tokens = await newTokens(browser, sent.length + 1);
    const body = sent.flatMap(([method, address, payload], index) => [
      `--${boundary}`,
      `x-nonce: ${tokenOf(tokens)}`,
      `Content-Id: ${index + 1}`,
      "",
      `${method} ${address} HTTP/1.1`,
      ...(payload ? ["", payload] : []),
    ]);
    // The boundary begins with two hyphens itself, and each separator has two more in front of it.
    // The last separator also ends with two. The bank gets the boundary in a header of its own.
    const answer = await browser("/pern/v1/batch", {
      method: "POST",
      body: [...body, `--${boundary}--`].join("\r\n"),
      headers: { "x-nonce": tokens.pop()!, "Content-Type": "multipart/mixed", boundary, ...headers },
    });
    return { status: answer.status, headers: answer.headers, body: await answer.json() };
  }
  const statuses = ({ body }: Awaited<ReturnType<typeof batch>>) =>
    body.batchDetailResponseDTOList.map(({ status }: { status: number }) => status);

  test("answers each part like a single request, with tokens of its own", async () => {
    const answer = await batch(bank.browser("retail"));
    expect(answer.headers.get("BATCH_ID")).toBeTruthy();
    expect(statuses(answer)).toEqual([200, 200, 404]);
    expect(answer.body.message.detail).toContain("GET v1/nothing");
    const [first] = answer.body.batchDetailResponseDTOList;
    expect([first.sequenceId, JSON.parse(first.header["x-nonce"]).nonce.length]).toEqual(["1", 1]);
    expect(JSON.parse(first.responseText).accounts).toHaveLength(2);
    // The batch's own token is valid, so the refusals are of single parts. The unknown address
    // still returns 404 and not 403, so the address is looked up before the token is checked.
    expect(statuses(await batch(bank.browser("retail"), {}, () => "made-up"))).toEqual([403, 403, 404]);
    const log = await caller("adminmaker")("GET auditLogs?fromDate=20000101000000&toDate=20991231000000&userName=retail");
    expect(log.body.auditList.slice(0, 2).map(({ status }: { status: string }) => status)).toEqual(["FAILED", "SUCCESSFUL"]);
  });

  test("asks for the second factor once, before any part is carried out", async () => {
    const browser = bank.browser("retail");
    user("retail").factor = "TPIN";
    const first = await batch(browser);
    // The batch as a whole is challenged and no part has a result yet. It's then sent again with
    // new tokens, and the proof goes into the headers of the batch, not into those of a part.
    expect(first.status).toBe(417);
    const answer = JSON.stringify({ tpin, referenceNo: challengeOf(first).referenceNo });
    expect(statuses(await batch(browser, { "X-CHALLENGE_RESPONSE": answer }))).toEqual([200, 200, 404]);
  });

  test("needs all second factors that its parts need", async () => {
    const browser = bank.browser("retail");
    user("retail").factor = "OTP";
    // The alerts' task gets a factor of its own for the user's segment, while stopping a cheque
    // still needs the user's OTP. The two parts of this batch thus need different proofs.
    const maintenances = [{ taskCode: "AL_M_SUB", levels: [{ authenticationType: "TPIN" as const }] }];
    authenticationMaintenances.push({ targetType: "SEGMENT", targetValue: segmentOf(user("retail"))!, maintenances, version: 1 });
    const alerts = ["PUT", "/alertSubscriptions/PI", JSON.stringify({ subscriptions: [] })];
    const send = (headers?: Record<string, string>) => batch(browser, headers, undefined, [alerts, parts[1]!]);
    const { referenceNo, authType } = challengeOf(await send());
    const second = await send({ "X-CHALLENGE_RESPONSE": JSON.stringify({ tpin, referenceNo }) });
    // The first challenge asks for the TPIN. Answering it isn't enough: the batch is challenged
    // again, now for the OTP.
    expect([authType, second.status, challengeOf(second).authType]).toEqual(["TPIN", 417, "OTP"]);
  });
});

describe("approval", () => {
  const address = "accounts/demandDeposit/100300009001/issuedCheques";
  const request = { ...order, startChequeNumber: "900110" };
  // Without stopped cheques, the list is missing from the response, which counts as zero here.
  const stopped = async (browser: Browser) => (await caller(browser)(`GET ${address}?status=S`)).body.issuedCheques?.length ?? 0;
  const decide = (browser: Browser, id: string, action: string) => caller(browser)(`PATCH transactions/${id}`, { action });

  test("a maker's change is only made once an approver has approved it", async () => {
    const [maker, approver] = [bank.browser("maker"), bank.browser("approver")];
    const submitted = await caller(maker)(`PATCH ${address}`, request);
    // Status 202 means that the request was accepted but not carried out, so no cheque is stopped
    // yet.
    expect([submitted.status, await stopped(maker)]).toEqual([202, 0]);
    const pending = await caller(approver)("GET transactions?view=approval&discriminator=ACCOUNT_NON_FINANCIAL&roleType=P");
    const [{ transactionId, transactionSnapshot }] = pending.body.transactionDTOs;
    expect(transactionId).toBe(submitted.body.status.referenceNumber);
    // The snapshot combines the account from the address with the fields of the body. The account
    // number is masked except for its last four digits.
    expect(transactionSnapshot).toEqual({ accountId: { value: "100300009001", displayValue: "xxxxxxxx9001" }, ...request });
    // The maker can't approve the own request. The refusal leaves it pending, so the approver can
    // still decide on it.
    expect((await decide(maker, transactionId, "APPROVE")).status).toBe(400);
    expect((await decide(approver, transactionId, "APPROVE")).body.transactionAction.transactionDTO).toMatchObject({
      processingDetails: { status: "S", currentStep: "exec" },
      approvalDetails: { status: "APPROVED" },
    });
    expect(await stopped(maker)).toBe(1);
    expect((await caller("viewer")(`PATCH ${address}`, request)).status).toBe(403);
  });

  test("an approver sees what a deletion would remove", async () => {
    const [maker, approver] = [bank.browser("maker"), bank.browser("approver")];
    const links = "accounts/demandDeposit/100300009001/sweepInInstructions";
    // The founder's instruction takes effect without approval, so the maker finds it in the list
    // right away and can ask to delete it.
    await caller("founder")(`POST ${links}`, { providerAccountId: { value: "100300009002", displayValue: "xx9002" } });
    const { instructionNumber } = (await caller(maker)(`GET ${links}`)).body.sweepInInstructions[0];
    expect((await caller(maker)(`DELETE ${links}/${instructionNumber}`)).status).toBe(202);
    const { transactionDTOs } = (await caller(approver)("GET transactions?view=approval")).body;
    // A deletion has no body, so the account and the instruction's number in the snapshot are all
    // that shows the approver what is at stake.
    expect(transactionDTOs[0].transactionSnapshot).toMatchObject({
      accountId: { value: "100300009001" },
      instructionNo: instructionNumber,
    });
  });

  test("large amounts need a second approver, and the bank can still refuse them afterwards", async () => {
    const [approver, director] = [bank.browser("approver"), bank.browser("director")];
    const { body } = await caller(approver)("GET transactions?view=approval&discriminator=PAYMENTS&roleType=P");
    const large = body.transactionDTOs.find(({ amount }: { amount: { amount: number } }) => amount.amount > 1_000_000);
    // After the first approval, the transaction is still in progress, as a second approver has to
    // agree.
    expect((await decide(approver, large.transactionId, "APPROVE")).body.transactionAction.transactionDTO.processingDetails.status).toBe(
      "P",
    );
    // The account is emptied between the two approvals. The second one is accepted, but carrying
    // out the payment then fails, which the transaction reports with status F and an error.
    accounts.find(({ id }) => id.value === "100300009001")!.availableBalance.amount = 0;
    const { transactionDTO } = (await decide(director, large.transactionId, "APPROVE")).body.transactionAction;
    expect(transactionDTO).toMatchObject({
      processingDetails: { status: "F", currentStep: "exec" },
      errors: [{ errorMessage: expect.any(String) }],
    });
  });
});

test("a transaction that is refused halfway changes nothing", async () => {
  const browser = bank.browser("adminapprover");
  const update = (walletId: string) => ({ walletId, kycStatus: "COM" });
  // The order matters: the first wallet is valid and could be updated before the second is found
  // to be unknown. The first must still have its old status afterwards, so the whole request has
  // to be undone.
  const [known, unknown] = [update("660012"), update("999999")];
  expect((await caller(browser)("PUT wallets/kyc", { updatedWallets: [known, unknown] })).status).toBeGreaterThanOrEqual(400);
  const { listWallets } = (await caller(browser)("GET wallets?mobileNo=9800006612")).body;
  expect(listWallets).toMatchObject([{ walletId: "660012", kycStatus: "PEN" }]);
});
