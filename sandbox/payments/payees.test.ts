/*
 * Tests payees through the bank's calls, as a retail customer, a maker and an approver, and checks
 * the results both in the answers and in the server's own data. Some tests change that data
 * directly, for instance to make a payee older, because the rules depend on the time that has
 * passed. Every test starts from a reset bank, so IDs such as 7011 refer to the sample data.
 */
import { beforeEach, describe, expect, test } from "vitest";
import { createBank } from "../bank";
import { inr } from "../data/amounts";
import { messages } from "../data/mails";
import { rolePolicies } from "../data/role-policies";
import { users } from "../data/users";
import { instructions } from "./data/instructions";
import { checkPayee, notePaid, type Payee, payableNow, payeeOf } from "./data/payees";

const bank = createBank();
// The tests change shared data such as role policies, payees and limits, so none may rely on what
// another left behind.
beforeEach(() => bank.reset());

const user = (name: string) => users.find(({ userName }) => userName === name)!;

/**
 * Asks for the list anew on each call, so it shows the effect of the requests before it.
 */
const nicknames = async (call: ReturnType<typeof bank.caller>) => {
  const { body } = await call("GET payments/payeeGroup?expand=ALL");
  return body.payeeGroups.flatMap(({ listPayees }: { listPayees: { nickName: string }[] }) => listPayees.map(({ nickName }) => nickName));
};

test("users find only the payees that their roles can pay or maintain, and can't add others", async () => {
  // Replaces the whole policy of the Customer role, so the user is left with just the entitlements
  // given here.
  const role = (...entitlementIds: string[]) =>
    rolePolicies.set("Customer", {
      modules: ["Payments"],
      accessTransactionMapDTO: [{ accessPoint: "APINTERNET", entitlementIds }],
      roleSegmentMap: [],
      version: 1,
    });
  const call = bank.caller("retail");
  const kinds = async (query = "") => {
    const { payeeGroups } = (await call(`GET payments/payeeGroup?expand=ALL${query}`)).body;
    // The set drops repeated types and sorting fixes their order. If the answer has no groups, the
    // result is an empty list.
    return [
      ...new Set(payeeGroups?.flatMap(({ listPayees }: { listPayees: Payee[] }) => listPayees.map(({ payeeType }) => payeeType))),
    ].sort();
  };
  role("PC-F-INTRNL_Perform", "PC-N-UDOP_Perform");
  expect(await kinds()).toEqual(["DOMESTIC", "INTERNAL"]);
  // The query can narrow what the role allows but can't widen it: DOMESTIC drops out because it
  // wasn't asked for.
  expect(await kinds("&types=INTERNAL,INDIADOMESTIC")).toEqual(["INTERNAL"]);
  const payee = { payeeName: "Kiran", nickName: "Kiran", accountNumber: "100400007341" };
  // Being able to pay internal payees isn't enough to add one.
  expect((await call("POST payments/payeeGroup/700/payees/internal", payee)).status).toBe(403);
});

describe("new payees", () => {
  test("are listed and paid only once they are confirmed, and can be sent little on the first day", async () => {
    const call = bank.caller("retail");
    const { payeeGroup } = (await call("POST payments/payeeGroup", { name: "Kiran" })).body;
    const address = `payments/payeeGroup/${payeeGroup.groupId}/payees/internal`;
    const { payeeId } = (await call(`POST ${address}`, { payeeName: "<b>Joshi & Sons", nickName: "Kiran", accountNumber: "100400007341" }))
      .body;
    // This is the server's own record, not an answer, so changing `activeSince` below affects the
    // checks that follow.
    const payee = payeeOf(user("retail"), payeeId);
    expect(await nicknames(call)).not.toContain("Kiran");
    // `toThrow` looks for this text within the error's message, so rewording the message can break
    // the test.
    expect(() => checkPayee(payee, inr(1))).toThrow("confirmed");

    expect((await call(`PATCH ${address}/${payeeId}`)).status).toBe(200);
    // Confirming is accepted once; repeating it is refused and leaves the payee listed.
    expect((await call(`PATCH ${address}/${payeeId}`)).body.message.detail).toContain("already confirmed");
    expect(await nicknames(call)).toContain("Kiran");
    // The name holds markup on purpose: "<" and "&" must be escaped in the message, while ">"
    // stays as it is.
    expect(messages[0]!.messageBody).toBe("&lt;b>Joshi &amp; Sons was added to your beneficiaries.");
    // Confirmation lists the payee, but a waiting time still blocks even a payment of 1.
    expect(() => checkPayee(payee, inr(1))).toThrow("can't be paid yet");
    // Five hours ago is past the waiting time but within the first day, when the amount is capped.
    payee.activeSince = new Date(Date.now() - 5 * 3_600_000).toISOString();
    notePaid(payee, inr(20_000));
    // With 20,000 already paid, 30,000 remains, so the first day's cap is 50,000 in all.
    expect(payableNow(payee)).toBe(30_000);
    payee.activeSince = new Date(Date.now() - 25 * 3_600_000).toISOString();
    // After 25 hours the cap has gone, and infinity stands for no cap.
    expect(payableNow(payee)).toBe(Number.POSITIVE_INFINITY);
  });

  // The first column completes the test's title. Each row breaks a different rule, so each expects
  // its own code.
  test.each([
    ["a name that is taken", { payeeName: "X", nickName: "Ravi Menon", accountNumber: "100400007341" }, "PERN_PY_0024"],
    ["the account of an existing beneficiary", { payeeName: "X", nickName: "X", accountNumber: "100200005271" }, "PERN_PY_0031"],
    ["an account that doesn't exist", { payeeName: "X", nickName: "X", accountNumber: "100999999999" }, "PERN_PY_0036"],
  ])("are refused with %s", async (_, payee, code) => {
    const answer = await bank.caller("retail")("POST payments/payeeGroup/700/payees/internal", payee);
    expect(answer).toMatchObject({ status: 400, body: { message: { code } } });
  });

  // Covers the whole path of a payee that needs approval: the maker adds and submits it, the
  // approver finds, reads and approves it, and only then is it active.
  test("of a maker await approval, and the approver can read them even if they aren't shared", async () => {
    const [maker, approver] = [bank.caller("maker"), bank.caller("approver")];
    const { payeeGroup } = (await maker("POST payments/payeeGroup", { name: "Nila by mobile" })).body;
    const address = `payments/payeeGroup/${payeeGroup.groupId}/payees/domestic`;
    const extension = "com.welk.pern.cz.bnk.domain.payment.entity.payee.IndiaDomesticPayee";
    // These extra fields travel as name and value pairs; the last check shows that they end up as
    // `mobileNo` and `mmid`.
    const pairs = { impsValue: "9800000613", impsValue1: "9100613" };
    const dictionaryArray = [
      { nameValuePairDTOArray: Object.entries(pairs).map(([name, value]) => ({ genericName: `${extension}.${name}`, value })) },
    ];
    const indiaDomesticPayee = {
      payeeType: "DOMESTIC",
      payeeName: "Nila Kapoor",
      nickName: "Nila by mobile",
      accountNumber: "000000000000",
      accessType: "NONSHARED",
      dictionaryArray,
    };
    const { payeeId } = (await maker(`POST ${address}`, { indiaDomesticPayee })).body;
    // A retail customer's confirmation is answered with 200, but a maker's with 202, because it
    // still has to be approved.
    expect((await maker(`PATCH ${address}/${payeeId}`)).status).toBe(202);
    const { transactionDTOs } = (await approver("GET transactions?view=approval&discriminator=PAYEE_BILLER")).body;
    // The payee ID comes from the waiting transaction. The payee is NONSHARED and belongs to the
    // maker, so it is this request for approval that lets the approver read it.
    const { domesticPayee } = (await approver(`GET ${address}/${transactionDTOs[0].transactionSnapshot.payeeId}`)).body;
    expect(domesticPayee.indiaDomesticPayee).toMatchObject({ payeeName: "Nila Kapoor", dictionaryArray });
    await approver(`PATCH transactions/${transactionDTOs[0].transactionId}`, { action: "APPROVE" });
    expect(payeeOf(user("maker"), payeeId)).toMatchObject({ status: "ACT", mobileNo: "9800000613", mmid: "9100613" });
  });
});

test("if a payee's account changes, scheduled payments go to the new one, and earlier requests that await approval are refused", async () => {
  const [retail, maker, approver] = [bank.caller("retail"), bank.caller("maker"), bank.caller("approver")];
  // Reads the payee first and sends its fields back with only the account number replaced, so
  // nothing else differs.
  const change = async (call: typeof retail, address: string, accountNumber: string) => {
    const { domesticPayee } = (await call(`GET ${address}`)).body;
    const { payeeName, nickName, accountName, accountType, network, bankDetails } = domesticPayee.indiaDomesticPayee;
    const fields = { payeeName, nickName, accountName, accountType, network, bankDetails, payeeType: "DOMESTIC", accountNumber };
    return call(`PUT ${address}`, { indiaDomesticPayee: fields });
  };
  expect((await change(retail, "payments/payeeGroup/701/payees/domestic/7011", "330011229911")).status).toBe(200);
  // For the retail customer the change applies at once, so the active instructions can be checked
  // straight away.
  const scheduled = instructions.filter(({ payeeId, status }) => payeeId === "7011" && status === "ACT");
  // Sets show that every instruction has the new number, and also fail if no instruction was
  // found.
  expect(new Set(scheduled.map(({ creditAccountId }) => creditAccountId?.value))).toEqual(new Set(["330011229911"]));

  const order = { payeeId: "7101", amount: inr(7_000), network: "IMPS", debitAccountId: { value: "100300009001", displayValue: "x" } };
  const { paymentId } = (await maker("POST payments/payouts/domestic", order)).body;
  // Takes the reference number from a maker's answer, approves that transaction and returns the
  // answer as text to search.
  const approve = async ({ body }: Awaited<ReturnType<typeof maker>>) =>
    JSON.stringify((await approver(`PATCH transactions/${body.status.referenceNumber}`, { action: "APPROVE" })).body);
  // The payment is submitted before the account changes, so it waits for approval with the old
  // number.
  const waiting = await maker(`PATCH payments/payouts/domestic/${paymentId}`);
  // The change needs approval too, and must be approved before the payment for the refusal below
  // to occur.
  await approve(await change(maker, "payments/payeeGroup/710/payees/domestic/7101", "330055660000"));
  expect(await approve(waiting)).toContain("Please make a new request.");
});

test("a payee that a user doesn't share is hidden from other users of the company", async () => {
  expect(await nicknames(bank.caller("maker"))).not.toContain("Board Room Caterers");
  expect(await nicknames(bank.caller("approver"))).toContain("Board Room Caterers");
  // Answers 404, not 403, so a direct request doesn't reveal that the payee exists.
  expect((await bank.caller("maker")("GET payments/payeeGroup/713/payees/domestic/7131")).status).toBe(404);
});

test("the first limits for a payee apply at once, and changes from the next day", async () => {
  const call = bank.caller("retail");
  const address = "payments/payeeGroup/701/payees/domestic/7011/limits";
  // The payee has no limits yet, so there is nothing to protect and 500 applies immediately.
  await call(`PUT ${address}`, { daily: inr(500) });
  const payee = payeeOf(user("retail"), "7011");
  notePaid(payee, inr(400));
  // 400 and 100.01 make 500.01, just over the limit of 500.
  expect(() => checkPayee(payee, inr(100.01))).toThrow("daily limit");
  await call(`PUT ${address}`, { daily: inr(5_000) });
  // The higher limit waits in `next`, so the same payment still fails today.
  expect(() => checkPayee(payee, inr(100.01))).toThrow("daily limit");
  // Moves the waiting change to today instead of waiting a day; 500.01 is then well within 5,000.
  payee.limits!.next!.effectiveDate = new Date().toISOString().slice(0, 10);
  expect(() => checkPayee(payee, inr(100.01))).not.toThrow();
});

test("a favourite can be removed and saved again by the payment's ID", async () => {
  const call = bank.caller("retail");
  // A function, so that each check fetches the current list.
  const ids = async () => (await call("GET payments/favorites")).body.favorites.map(({ id }: { id: string }) => id);
  const [first] = (await call("GET payments/favorites")).body.favorites;
  // The type has to match the payment's own, or the removal is refused. The doubled "&" only adds
  // an empty parameter.
  expect((await call(`DELETE payments/favorites?transactionId=${first.id}&&type=${first.transactionType}`)).status).toBe(200);
  expect(await ids()).not.toContain(first.id);
  // Works because removal clears a flag on the payment and keeps the payment itself, so its ID is
  // still valid.
  await call("POST payments/favorites", { transactionId: first.id });
  expect(await ids()).toContain(first.id);
});
