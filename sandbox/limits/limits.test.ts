/*
 * Runs whole requests against one bank and checks which limits apply to a payment, who may change
 * them and from which day. A payment takes two calls: the POST opens it and already meets the
 * limits, the PATCH submits it. Most tests set limits for a user and then read what is left or try
 * amounts close to the boundary. Clock, configuration and data are shared by all tests, so each
 * starts from the same noon and a reset bank.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { createBank } from "../bank";
import { inr } from "../data/amounts";
import { configuration } from "../data/configuration";
import { day } from "../data/dates";
import { packageChanges } from "./data/limit-packages";
import { limits } from "./data/limits";

const bank = createBank();
const { caller } = bank;
/**
 * Without a time zone, this text is read as local time.
 */
const noon = new Date("2027-03-17T12:00");
// Only `Date` is faked, so real timers keep running while requests are awaited. The clock is set
// before the reset, since tests count on payments made on the morning of this day. They also
// change the configuration without restoring it, and so rely on the reset.
beforeEach(() => {
  vi.useFakeTimers({ now: noon, toFake: ["Date"] });
  bank.reset();
});

const from = { value: "100100004121", displayValue: "xxxx4121" };
/**
 * This only opens the payment. A test that wants it to count towards the limits must also send the
 * PATCH.
 */
const transfer = (amount: number) =>
  caller("retail")("POST payments/transfers/internal", { debitAccountId: from, payeeId: "7001", amount: inr(amount) });
/**
 * The payee matters, because a recently added one can have lower limits.
 */
const mayPay = async (payeeId = "7001") =>
  (await caller("retail")(`GET me/availableLimits/PC_F_INTRNL?payeeId=${payeeId}&accessPointValue=APINTERNET`)).body;

/** A user's own limits for transfers within the bank. */
const own = (maxAmount: number, maxCount?: number, date = day(0)) => ({
  currency: "INR",
  accessPointGroupType: "SINGLE",
  accessPointValue: "APINTERNET",
  targetLimitLinkages: [
    {
      target: { value: "PC_F_INTRNL", type: { id: "TASK" } },
      effectiveDate: date.slice(0, 10),
      limits: [
        { limitType: "TXN", amountRange: { maxTransaction: inr(4_000) } }, // the minimum is still the bank's
        { limitType: "PER", periodicity: "DAILY", maxAmount: inr(maxAmount), maxCount },
      ],
    },
  ],
});

test("today's payments count towards the daily limits, and a payment beyond them is refused before its review", async () => {
  // One of 20 transactions is used: an international payment from this morning.
  expect(await mayPay()).toMatchObject({ amountRange: { minTransaction: inr(1), maxTransaction: inr(1_000_000) }, maxCount: 19 });
  expect((await caller("retail")("POST me/customLimitPackage", own(5_000, 2))).status).toBeLessThan(300);

  const { paymentId } = (await transfer(1_234.5)).body;
  await caller("retail")(`PATCH payments/transfers/internal/${paymentId}`);

  // 5,000 - 1,234.5 = 3,765.5 is less than the 4,000 for one transaction, so the daily limit
  // decides. Of the user's own 2 payments, 1 is left.
  expect(await mayPay()).toMatchObject({ amountRange: { maxTransaction: inr(3_765.5) }, maxCount: 1 });
  // One hundredth above the rest is refused, while exactly the rest passes below.
  expect((await transfer(3_765.51)).body.message.detail).toBe("This is above your limit of INR 5,000. You can pay up to INR 3,765.5 now.");
  const last = (await transfer(3_765.5)).body;
  await caller("retail")(`PATCH payments/transfers/internal/${last.paymentId}`);
  // The two payments add up to 5,000, so both the amount and the count are used up. The message
  // names the count.
  expect((await transfer(1)).body.message.detail).toBe("You've reached the maximum number of payments.");
});

test("a limit that an administrator lowers only applies from the next day, if the bank has set that up", async () => {
  const lower = (date: string) =>
    caller("adminapprover")("POST users/retail/customLimitPackage", {
      limitPackageDTOList: [own(100, undefined, date)],
      transactionName: "Internal Transfer",
      accessPointValue: "Internet Banking",
      effectiveDate: date,
    });
  configuration.limitconfig!.EFFECTIVE_SAME_DAY = "N";
  // If changes don't count at once, a limit that begins today is refused.
  expect((await lower(day(0))).status).toBe(400);
  await lower(day(1));
  // 101 would break the new limit of 100, so its success shows that this limit isn't in force yet.
  expect((await transfer(101)).status).toBeLessThan(300);

  vi.setSystemTime(new Date(day(1)));
  expect((await transfer(101)).body.message.detail).toContain("above your limit of INR 100");
});

test("an approver sees whose limit a payment exceeds", async () => {
  // The amount is 1 above the limit that is set further down, after the payment has been
  // submitted.
  const order = { debitAccountId: { value: "100300009001", displayValue: "" }, payeeId: "7121", amount: inr(101) };
  const { paymentId } = (await caller("maker")("POST payments/transfers/internal", order)).body;
  const { referenceNumber } = (await caller("maker")(`PATCH payments/transfers/internal/${paymentId}`)).body.status;
  const lowered = { transactionName: "Internal Transfer", accessPointValue: "Internet Banking", effectiveDate: day(0) };
  // The limit falls between submission and approval, so only a check at the time of approval can
  // notice it.
  await caller("adminapprover")("POST users/maker/customLimitPackage", { limitPackageDTOList: [own(100)], ...lowered });
  const { body } = await caller("approver")(`PATCH transactions/${referenceNumber}`, { action: "APPROVE" });
  // The full 100 is still open: the waiting payment of 101 hasn't used up any of the limit.
  expect(body.transactionAction.transactionDTO.errors).toEqual([
    { errorMessage: "This is above Meera Iyer's limit of INR 100. Up to INR 100 can be paid now." },
  ]);
});

test("if staff revise a customer's daily limit, the customer's own limit for one transaction still applies", async () => {
  await caller("retail")("POST me/customLimitPackage", own(5_000));
  const [linkage] = own(6_000).targetLimitLinkages;
  // `slice(1)` drops the limit for one transaction, so that staff revise the daily figure alone.
  const ofDay = { ...own(6_000), targetLimitLinkages: [{ ...linkage, limits: linkage!.limits.slice(1) }] };
  await caller("adminapprover")("POST users/retail/customLimitPackage", {
    limitPackageDTOList: [ofDay],
    transactionName: "Internal Transfer",
    accessPointValue: "Internet Banking",
    effectiveDate: day(0),
  });
  // 4,001 is within both daily figures, 5,000 and 6,000. Only the customer's own limit of 4,000
  // for one transaction can refuse it.
  expect((await transfer(4_001)).body.message.detail).toContain("above your limit of INR 4,000");
});

test("a customer can lower a limit that staff have set, but not raise it", async () => {
  const revise = (userName: string, amount: number, transactionName = "Internal Transfer") =>
    caller(userName)("POST users/retail/customLimitPackage", {
      limitPackageDTOList: [own(amount)],
      transactionName,
      accessPointValue: "Internet Banking",
      effectiveDate: day(0),
    });
  await revise("adminapprover", 100);
  // The 100 set by staff is now the most that the customer can choose, so this is refused and the
  // 80 below is accepted.
  expect((await caller("retail")("POST me/customLimitPackage", own(2_500_000))).body.message.detail).toContain("exceeds the bank's limit");
  expect((await caller("retail")("POST me/customLimitPackage", own(80))).status).toBeLessThan(300);
  // 90 lies between the two figures, so this refusal must come from the customer's 80 and not from
  // the 100 of the staff.
  expect((await transfer(90)).body.message.detail).toContain("above your limit of INR 80");
  const [{ targetLimitLinkages }] = (await caller("retail")("GET me/assignedLimitPackage?accessPointGroupType=SINGLE")).body
    .limitPackageDTOList;
  // The target can occur in several linkages, of which the last is taken.
  const allocated = targetLimitLinkages.findLast(({ target }: { target: { value: string } }) => target.value === "PC_F_INTRNL");
  // The assigned package shows the 100 of the staff, not the customer's 80. The revision had no
  // count, so the 20 still stands.
  expect(allocated.limits).toContainEqual(expect.objectContaining({ periodicity: "DAILY", maxAmount: inr(100), maxCount: 20 }));

  // A change by this user waits for approval, hence 202. A second one for the same transaction is
  // refused meanwhile, but one for another transaction is accepted.
  expect((await revise("adminmaker", 150)).status).toBe(202);
  expect((await revise("adminmaker", 250)).body.message.detail).toMatch(/already awaits approval/);
  expect((await revise("adminmaker", 250, "Domestic Transfer")).status).toBe(202);
  // The linkage still targets PC_F_INTRNL, whatever the transaction name says. Its 5,000 a day
  // takes the place of both the 100 and the customer's 80, and 4,000 just meets the limit for one
  // transaction.
  await revise("adminapprover", 5_000, "Self Transfer");
  expect((await transfer(4_000)).status).toBeLessThan(300);
});

test("users can only lower the bank's limits, and a company's administrator can only open the company's users", async () => {
  const higher = await caller("retail")("POST me/customLimitPackage", own(2_500_001));
  expect(higher.body.message.detail).toBe("This exceeds the bank's limit.");
  const given = (user: string) => caller("corpadmin")(`GET users/${user}/assignedLimitPackage?accessPointGroupType=SINGLE`);
  // A user of another company is answered as not found rather than as forbidden.
  expect((await given("retail")).status).toBe(404);
  expect((await given("maker")).body.limitPackageDTOList).toHaveLength(1);
});

test("the limits for a new payee depend on when it was added, and a payment network can have limits of its own", async () => {
  // Nothing can be paid to this payee yet, and up to 50,000 to the next. Payee 7001 has 1,000,000
  // in the first test.
  expect((await mayPay("7081")).amountRange.maxTransaction).toEqual(inr(0));
  expect((await mayPay("7091")).amountRange.maxTransaction).toEqual(inr(50_000));
  const byRtgs = "GET me/availableLimits/PC_F_DOM?accessPointValue=APINTERNET&networkType=RTGS";
  expect((await caller("retail")(byRtgs)).body.amountRange.maxTransaction).toEqual(inr(1_000_000));
  // No payment is made in between, so the drop from 1,000,000 to 200,000 comes from the date
  // alone.
  vi.setSystemTime(new Date(day(31)));
  expect((await caller("retail")(byRtgs)).body.amountRange.maxTransaction).toEqual(inr(200_000));
});

test("a package keeps the limits that have ended, and those in force can't be removed", async () => {
  const { limitPackageDTO: kept } = (await caller("adminapprover")("GET limitPackages/RETAIL_STANDARD")).body;
  // The bank adds these two fields to its answer. They aren't part of what an update takes, so
  // they are removed before the package is sent back.
  const { updatedOn: _, isOwn: __, ...whole } = kept;
  const ended = kept.targetLimitLinkages.filter(({ expiryDate }: { expiryDate?: string }) => expiryDate);
  // The linkages with an end date are left out, which an update allows for those that are over.
  const running = {
    ...whole,
    targetLimitLinkages: whole.targetLimitLinkages.filter(({ expiryDate }: { expiryDate?: string }) => !expiryDate),
  };
  const put = (body: object) => caller("adminapprover")("PUT limitPackages/RETAIL_STANDARD", body);

  expect((await put({ ...running, targetLimitLinkages: running.targetLimitLinkages.slice(1) })).body.message.detail).toContain(
    "can't be removed",
  );
  const [first] = running.targetLimitLinkages;
  // The other linkages are missing from this request too, but the rule about cumulative limits is
  // applied first and gives the message.
  const withoutTotal = { ...first, limits: first.limits.filter(({ limitType }: { limitType: string }) => limitType !== "PER") };
  expect((await put({ ...running, targetLimitLinkages: [withoutTotal] })).body.message.detail).toContain(
    "daily or monthly cumulative limit",
  );
  expect((await put(running)).status).toBeLessThan(300);
  const isPlanned = ({ effectiveDate }: { effectiveDate: string }) => effectiveDate > day(0);
  // A linkage that is still to come can't be removed, but it can be ended before it ever applies.
  // The rule that an end must follow the start is skipped for saved linkages, and a new end date
  // doesn't make it a new one.
  const takenBack = { ...running.targetLimitLinkages.find(isPlanned), expiryDate: day(1).slice(0, 10) };
  expect(
    (
      await put({
        ...running,
        targetLimitLinkages: running.targetLimitLinkages.map((one: typeof first) => (isPlanned(one) ? takenBack : one)),
      })
    ).status,
  ).toBeLessThan(300);
  const after = (await caller("adminapprover")("GET limitPackages/RETAIL_STANDARD")).body.limitPackageDTO.targetLimitLinkages;
  // Neither of the accepted updates sent the ended linkages, so they are still here only because
  // the bank carried them over.
  expect(after).toEqual(expect.arrayContaining(ended));
});

test("a company's administrator and the bank's staff can only change or delete their own limits", async () => {
  const total = { limitType: "PER", periodicity: "DAILY", maxAmount: inr(5_000), maxCount: 2 };
  const fields = { limitName: "Interns", limitDescription: "Little", currency: "INR" };
  await caller("corpadmin")("POST financialLimits", { ...fields, ...total });
  // The new limit is added at the end of the shared array, so its ID is read from there.
  const { limitId } = limits.at(-1)!;
  expect((await caller("adminapprover")(`DELETE financialLimits/${limitId}`)).body.message.detail).toContain("corporate administrator");
  expect((await caller("corpadmin")("DELETE financialLimits/4001")).body.message.detail).toBe("This limit is the bank's.");
  const { limitPackageDTO } = (await caller("corpadmin")("GET limitPackages/CORPORATE_STANDARD")).body;
  const { updatedOn: _, isOwn, ...sent } = limitPackageDTO;
  expect(isOwn).toBe(false);
  // The administrator could read this package just before, so the answer is 403 and not 404.
  expect((await caller("corpadmin")("PUT limitPackages/CORPORATE_STANDARD", sent)).status).toBe(403);
  expect((await caller("corpadmin")(`DELETE financialLimits/${limitId}`)).status).toBeLessThan(300);
});

test("if staff revise one figure for some days, the customer's other limits still apply, and all of them do afterwards", async () => {
  await caller("retail")("POST me/customLimitPackage", own(5_000, 3, day(2)));
  // Only the target is used from here. The limits, with their amount of 0, are replaced below.
  const [linkage] = own(0).targetLimitLinkages;
  const count = { limitType: "PER", periodicity: "DAILY", maxCount: 1 };
  const revision = { ...linkage, effectiveDate: day(1).slice(0, 10), expiryDate: day(4).slice(0, 10), limits: [count] };
  const { status } = await caller("adminapprover")("POST users/retail/customLimitPackage", {
    limitPackageDTOList: [{ ...own(0), targetLimitLinkages: [revision] }],
    transactionName: "Internal Transfer",
    accessPointValue: "Internet Banking",
    effectiveDate: day(1),
  });
  expect(status).toBeLessThan(300);
  const days = [];
  // Each round reads first and then moves the clock, so the index in `days` is the number of days
  // passed.
  for (let passed = 0; passed < 5; passed++) {
    const { amountRange, maxCount } = await mayPay();
    days.push([amountRange.maxTransaction.amount, maxCount]);
    bank.moveOn(1);
  }
  // On day 0 the bank's limits apply, and on day 1 the staff's count of 1 joins them. From day 2
  // the customer's 4,000 applies next to that count. The revision no longer covers its end date,
  // so on day 4 the customer's count of 3 returns.
  expect(days).toEqual([
    [1_000_000, 19],
    [1_000_000, 1],
    [4_000, 1],
    [4_000, 1],
    [4_000, 3],
  ]);
});

test("limits that apply from tomorrow can still be approved days later", async () => {
  configuration.limitconfig!.EFFECTIVE_SAME_DAY = "N";
  const { referenceNumber } = (
    await caller("adminmaker")("POST users/retail/customLimitPackage", {
      limitPackageDTOList: [own(100, undefined, day(1))],
      transactionName: "Internal Transfer",
      accessPointValue: "Internet Banking",
      effectiveDate: day(1),
    })
  ).body.status;
  // The limit was to begin on day 1, which is two days ago when it is approved. The approval must
  // not hold that date against the current day.
  bank.moveOn(3);
  await caller("adminapprover")(`PATCH transactions/${referenceNumber}`, { action: "APPROVE" });
  expect((await transfer(101)).body.message.detail).toContain("above your limit of INR 100");
});

test("limits count the amount of a payment, but not its charges", async () => {
  const [linkage] = own(8_410).targetLimitLinkages;
  // Equal bounds let through exactly one amount. At 84.10 per dollar, 99 dollars are 8,325.90, 100
  // are 8,410 and 101 are 8,494.10. This constant hides the imported `limits` within the test.
  const limits = [{ limitType: "TXN", amountRange: { minTransaction: inr(8_410), maxTransaction: inr(8_410) } }];
  const ofAbroad = [{ ...linkage, target: { value: "PC_F_IT", type: { id: "TASK" } }, limits }];
  expect((await caller("retail")("POST me/customLimitPackage", { ...own(1), targetLimitLinkages: ofAbroad })).status).toBeLessThan(300);
  const beneficiary = { name: "Ann Lee", accountNumber: "4410", bankCode: "HDSNUS33XXX", bankName: "Hudson Bank" };
  const abroad = (amount: number) =>
    caller("retail")("POST payments/payouts/international", {
      debitAccountId: from,
      beneficiary,
      charges: "OUR",
      amount: { amount, currency: "USD" },
    });
  expect((await abroad(99)).body.message.detail).toBe("This is below your minimum of INR 8,410.");
  expect((await abroad(101)).body.message.detail).toContain("above your limit of INR 8,410");
  // If the charges counted, the total of 9,910 would be above the limit and this payment would be
  // refused.
  const { paymentId } = (await abroad(100)).body; // 84.10 per dollar, plus charges of 1,500
  expect((await caller("retail")(`PATCH payments/payouts/international/${paymentId}`)).status).toBe(200);
  // %23 stands for "#", which would otherwise cut off the rest of the query as a fragment.
  const used = await caller("retail")("GET financialLimitUtilization?entityType=USER&limitType=PER%23DAILY&accessPointGroupType=SINGLE");
  const ofDay = used.body.limitUtilizationDTOs.find(({ utilizationId }: { utilizationId: string }) => utilizationId === "PC_F_IT");
  expect(ofDay.utilizedAmount).toEqual(inr(8_410 + 2_139)); // plus £20 from this morning
});

test("what is left of a limit in dollars is returned in dollars", async () => {
  // The package is assigned directly in the shared map, without a request or an approval.
  packageChanges.set("maker", [{ packageId: "CORPORATE_DOLLAR", from: "" }]);
  const { amountRange } = (await caller("maker")("GET me/availableLimits/PC_F_IT")).body;
  // Both amounts keep the currency of the package and aren't converted to rupees.
  expect(amountRange).toEqual({
    minTransaction: { amount: 10, currency: "USD" },
    maxTransaction: { amount: 50_000, currency: "USD" },
  });
});
