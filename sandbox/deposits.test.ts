/*
 * Drives the sandbox bank through its HTTP interface and checks deposits and nominees by what
 * later requests report, not by looking at stored data. A test signs its requests through a helper
 * that fetches a nonce for each one. The deposit tests first ask for a quote that changes nothing,
 * then do the real thing and compare balances and details with the quote. Tables of refused
 * requests check the wording of the errors. The account and deposit numbers must exist in the
 * sample data for the user "saver".
 */
import { beforeEach, describe, expect, test } from "vitest";
import { createBank } from "./bank";

const bank = createBank();
// The tests change balances and close deposits in this one shared bank. For instance, the
// redemption test runs with "F" and then "P" on the same deposit; without the reset, "P" would
// start from a closed one.
beforeEach(() => bank.reset());

/**
 * Returns a function that sends requests as the named user. Its address is a method and a path
 * separated by one space, such as "GET accounts/demandDeposit".
 */
const calls = (name: string) => {
  const browser = bank.browser(name);
  return async (address: string, body?: object, headers: Record<string, string> = {}) => {
    const nonce = await browser("/pern/v1/session/nonce", { method: "POST", headers: { "x-noncecount": "1" } });
    // The header holds JSON whose nonce property is a list. One was asked for, so the first is
    // taken, and it's used for a single request.
    const [token] = JSON.parse(nonce.headers.get("x-nonce")!).nonce;
    const [method, url] = address.split(" ") as [string, string];
    const root = url.startsWith("cz/") ? "/pern" : "/pern/v1";
    // Extra headers are spread last, so a test could even replace the nonce. Without a body,
    // nothing is sent as one.
    const answer = await browser(`${root}/${url}`, {
      method,
      headers: { "x-nonce": token, ...headers },
      body: body && JSON.stringify(body),
    });
    // The answer must be JSON even for a deletion, or the call rejects.
    return { status: answer.status, body: await answer.json() };
  };
};

const savings = "100400008151";
const term = "100430008210";

/**
 * A valid request to open a deposit. What's passed in replaces whole top-level fields and isn't
 * merged into them: a tenure of { days: 3 } has no years or months left.
 */
const opening = (more: object = {}) => ({
  productDTO: { productId: "TD01", name: "Term Deposit" },
  module: "CON",
  principalAmount: { amount: 100_000, currency: "INR" },
  tenure: { years: "1", months: "0", days: "0" },
  rollOverType: "A",
  rollOverAmount: { amount: null, currency: null },
  payInInstruction: [{ accountId: { value: savings, displayValue: "" } }],
  payoutInstructions: [{ type: "O", accountId: { value: savings, displayValue: "" }, percentage: 100, payoutComponentType: "P" }],
  nomineeDTO: null,
  ...more,
});

/**
 * Fetches the list of accounts anew each time. Throws if the number isn't in it.
 */
const balanceOf = async (call: ReturnType<typeof calls>, number: string) => {
  const { body } = await call("GET accounts/demandDeposit");
  return body.accounts.find(({ id }: { id: { value: string } }) => id.value === number).currentBalance.amount;
};

describe("a deposit", () => {
  test("grows to what was told before it was opened, and its price leaves the account", async () => {
    const call = calls("saver");
    const before = await balanceOf(call, savings);
    const trial = await call("POST accounts/deposit", opening(), { "X-Validate-Only": "Y" });
    expect(trial.body.termDepositDetails).toMatchObject({ interestRate: 7.1, maturityAmount: { currency: "INR" } });
    // A trial run must leave the balance alone.
    expect(await balanceOf(call, savings)).toBe(before);

    const { body } = await call("POST accounts/deposit", opening());
    expect(await balanceOf(call, savings)).toBe(before - 100_000);
    const details = (await call(`GET accounts/deposit/${body.termDepositDetails.id.value}`)).body.termDepositDetails;
    expect(details.maturityAmount).toEqual(trial.body.termDepositDetails.maturityAmount);
    expect(details).toMatchObject({ status: "ACTIVE", currentPrincipalAmount: { amount: 100_000, currency: "INR" } });
  });

  test.each(["F", "P"])("pays out to the paisa what was told of its redemption (%s)", async (typeRedemption) => {
    const call = calls("saver");
    const before = await balanceOf(call, savings);
    const record = {
      accountId: { value: term, displayValue: "" },
      typeRedemption,
      redemptionAmount: { amount: typeRedemption === "P" ? 123_456.78 : null, currency: "INR" },
      payoutInstructions: [{ type: "O", accountId: { value: savings, displayValue: "" } }],
    };
    // The quote has to be fetched before the redemption, as it describes the deposit as it stands
    // now.
    const { redemptionDetailDTO: told } = (await call(`POST accounts/deposit/${term}/penalities`, record)).body;
    expect(told.charges.amount).toBeGreaterThan(0);
    expect((await call(`POST accounts/deposit/${term}/redemptions?simulation=false`, record)).status).toBe(201);
    // Subtracting balances can leave tiny binary errors, so both sides are rounded to whole paise:
    // 0.3 - 0.1 gives 0.19999999999999998, which becomes 20.
    expect(Math.round(((await balanceOf(call, savings)) - before) * 100)).toBe(Math.round(told.netCreditAmt.amount * 100));
    const { termDepositDetails: after } = (await call(`GET accounts/deposit/${term}`)).body;
    expect(after.status).toBe(typeRedemption === "P" ? "ACTIVE" : "CLOSED");
    expect(after.currentPrincipalAmount).toEqual(told.revisedPrincipalAmount);
    if (typeRedemption === "P") expect(after.maturityAmount).toEqual(told.revisedMaturityAmount);
  });

  const payout = { payoutInstructions: [{ type: "O", accountId: { value: savings } }] };
  // Each row has the test's title, the address, the body and words that the refusal must contain.
  test.each([
    [
      "an amount below the product's",
      "POST accounts/deposit",
      opening({ principalAmount: { amount: 999, currency: "INR" } }),
      "between 1000",
    ],
    ["a term of no such product", "POST accounts/deposit", opening({ tenure: { days: 3 } }), "term"],
    ["a price that the account lacks", "POST accounts/deposit", opening({ principalAmount: { amount: 9e6, currency: "INR" } }), "suffice"],
    ["closing a closed one", "POST accounts/deposit/100430008217/redemptions", payout, "closed"],
    ["closing a pledged one", "POST accounts/deposit/100430008214/redemptions", payout, "loan"],
    ["closing one with a printed receipt", "POST accounts/deposit/100430008215/redemptions", payout, "receipt"],
    ["closing a joint recurring one", "POST accounts/deposit/100440008222/redemptions", payout, "singly"],
    ["renewing what only closes", "PUT accounts/deposit/100430008215", { rollOverType: "I" }, "applicable"],
    ["paying out to nowhere", `PUT accounts/deposit/${term}`, { rollOverType: "A" }, "where"],
    [
      "an uneven top-up",
      `POST accounts/deposit/${term}/topUps?simulation=true`,
      { amount: { amount: 150, currency: "INR" }, sourceAccountId: { value: savings }, account: { value: term } },
      "multiples",
    ],
  ])("refuses %s", async (_, address, body, words) => {
    const answer = await calls("saver")(address, body);
    // Comparing both values at once shows them together on failure. If a request is accepted by
    // mistake and has no message, the detail is undefined and the status still gets reported.
    expect([answer.status, answer.body.message?.detail]).toEqual([400, expect.stringContaining(words)]);
  });
});

describe("a nominee", () => {
  const nominee = (number: string, more: object = {}) => ({
    accountId: { value: number },
    accountType: "CSA",
    name: "Arun Subramanian",
    dateOfBirth: "1988-01-15",
    relation: "SON",
    minor: false,
    address: { country: "IN" },
    guardian: null,
    ...more,
  });
  // The minor's birth year is counted back from the current one, so the child stays about three
  // years old whenever the tests run.
  test.each([
    ["a joint account", nominee("100400008152"), "singly"],
    ["a second one", nominee(savings), "already"],
    ["a minor without a guardian", nominee("100400008154", { dateOfBirth: `${new Date().getFullYear() - 3}-01-15` }), "guardian"],
  ])("is refused for %s", async (_, body, words) => {
    expect((await calls("saver")("POST nominee", body)).body.message.detail).toContain(words);
  });

  test("shows on the account until it is deleted", async () => {
    const call = calls("saver");
    // A function rather than a value, because the flag must be read again after each change.
    const registered = async () =>
      (await call("GET accounts/demandDeposit")).body.accounts.find(({ id }: { id: { value: string } }) => id.value === "100400008154")
        .nomineeRegistered;
    await call("POST nominee", nominee("100400008154"));
    expect(await registered()).toBe(true);
    const { nomineeDTO } = (await call("GET nominee/100400008154")).body;
    const changed = await call("PUT nominee", { ...nomineeDTO, name: "Arun T Subramanian" });
    // The change must keep the registration's number, which this answer calls referenceId.
    expect(changed.body.nominee.referenceId).toBe(nomineeDTO.registrationNumber);
    await call("DELETE nominee/100400008154");
    expect(await registered()).toBe(false);
  });
});
