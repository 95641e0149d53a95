/*
 * Checks that saving one limit respects what the bank holds by then: changes from another window,
 * own limits for other transactions or earlier days, and limits the bank has since dropped. The
 * tests work through the screen, while lower changes the stored limits behind its back. A conflict
 * arises only if lower runs after the form has opened, since the form takes its baseline at that
 * moment.
 */
import { inr } from "@sandbox/data/amounts";
import { configuration } from "@sandbox/data/configuration";
import { packageChanges } from "@sandbox/limits/data/limit-packages";
import { cleanup, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { messages } from "@/base-models/messages";
import { fetchFirstLimitDay, fetchUserLimits } from "@/records/limits";
import { bank, signIn } from "@/test/bank";
import { choose, enter, open, press } from "@/test/open";

/** Lowers the maximum amount of a transaction, as if from another window with the same session. */
async function lower(amount: number, value = "PC_F_INTRNL"): Promise<number> {
  const body = {
    currency: "INR",
    accessPointGroupType: "SINGLE",
    accessPointValue: "APINTERNET",
    targetLimitLinkages: [
      {
        target: { value, type: { id: "TASK" } },
        effectiveDate: await fetchFirstLimitDay(),
        limits: [{ limitType: "TXN", amountRange: { maxTransaction: { amount, currency: "INR" } } }],
      },
    ],
  };
  // The request bypasses the screen's view model, so the limits loaded there become outdated.
  return (await bank.caller(fetch)("POST me/customLimitPackage", body)).status;
}

test("changing a limit doesn't undo a change to another one in another window, even if that was the user's first own limit", async () => {
  await open("my-limits");
  await choose("Transactions", "Internal Transfer");
  // In the first round, the form opens without any own limit; in the second, its baseline holds
  // 500 and the bank has 400.
  for (const amount of [500, 400]) {
    await press("Edit Limits");
    expect(await lower(amount)).toBe(201);
    await enter("Monthly Count", "9");
    await press("Update Limit");
    await press("Yes");
    expect(await screen.findByText("This has changed. You're now seeing the latest version.")).toBeVisible();
    expect(JSON.stringify((await fetchUserLimits("user", "APINTERNET")).own)).toContain(`"amount":${amount}`);
    // Otherwise, the next round could find this round's message.
    messages.clear();
    expect(await screen.findByText(`₹ ${amount}.00`)).toBeVisible(); // the current limit is shown at once
  }
  // Nothing interferes after this opening, so the same change now succeeds.
  await press("Edit Limits");
  await enter("Monthly Count", "9");
  await press("Update Limit");
  await press("Yes");
  expect(await screen.findByText(/New limits will be applicable from/)).toBeVisible();
});

test("a change keeps the user's own limits for other transactions, and those that apply until it takes effect", async () => {
  signIn("retail");
  await lower(400);
  // Set after the first call of lower, so that 400 applies from 24 March and the later changes
  // from the 25th.
  configuration.limitconfig!.EFFECTIVE_SAME_DAY = "N";
  await open("my-limits");
  await choose("Transactions", "Internal Transfer");
  for (const count of ["8", "7"]) {
    await press("Edit Limits");
    // This causes no conflict, as only own limits for the edited transaction are compared.
    await lower(500, count === "8" ? "PC_F_SELF" : "PC_F_DOM");
    await enter("Monthly Count", count);
    await press("Update Limit");
    await press("Yes");
    await screen.findByText(/New limits will be applicable from/);
    messages.clear();
  }
  const ofOne = { limitType: "TXN", amountRange: { maxTransaction: inr(400) } };
  const [own] = (await fetchUserLimits("user", "APINTERNET")).own;
  // The old entry ends on the day the new one starts. The new one takes over the 400, which the
  // form doesn't show, and its count is 7 alone, since an entry from the same first day is
  // replaced.
  expect(own!.targetLimitLinkages).toMatchObject([
    { target: { value: "PC_F_INTRNL" }, effectiveDate: "2027-03-24", expiryDate: "2027-03-25", limits: [ofOne] },
    { target: { value: "PC_F_SELF" } },
    { target: { value: "PC_F_DOM" } },
    { target: { value: "PC_F_INTRNL" }, effectiveDate: "2027-03-25", limits: [ofOne, {}, { maxCount: 7 }] },
  ]);
});

test("after the bank has removed a limit, the user's own one doesn't prevent changes to the others", async () => {
  // Opens the screen anew each time, so the second change sees the bank's new package.
  const change = async (label: string, count: string) => {
    await open("my-limits");
    await choose("Transactions", "Self Transfer");
    await press("Edit Limits");
    await enter(label, count);
    await press("Update Limit");
    await press("Yes");
    expect(await screen.findByText(/New limits will be applicable from/)).toBeVisible();
    cleanup();
  };
  await change("Monthly Count", "9");
  packageChanges.set("retail", [{ packageId: "RETAIL_CAREFUL", from: "2027-03-24" }]); // without monthly limits
  // The stored monthly count of 9 is left out of what's sent here, as planned no longer has a
  // monthly limit.
  await change("Daily Count", "3");
});
