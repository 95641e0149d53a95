/*
 * Runs the limits pages against a simulated bank, and tests the calculation of levels once
 * directly. The page tests act through fields and buttons, then check the texts shown and, where
 * something is saved, the requests the bank received. Where a test makes the bank fail, wait or
 * answer differently, it does so before opening the page, as the page may ask for its data at
 * once.
 */
import { inr } from "@sandbox/data/amounts";
import { configuration } from "@sandbox/data/configuration";
import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { pendingCalls } from "@/base-models/service-base";
import { fetchUserLimits, type Limit } from "@/records/limits";
import { bank, tell } from "@/test/bank";
import { beside, choose, enter, open, openNewestRequest, openTab, press } from "@/test/open";
import { levelsOn, remainingLimit } from "./levels";

// The steps build on each other: the limits saved in the first half are the ones left unchanged
// and then reset in the second.
test("customers can lower their own limits, see from when they apply, and return to the bank's limits", async () => {
  await open("my-limits");
  await choose("Transactions", "Domestic Transfer by NEFT");
  // Waiting for this tab ensures that another one is selected before the transaction changes. The
  // next check then proves that the selection moves.
  await screen.findByRole("tab", { name: "Channel Group Limits", selected: true });
  await choose("Transactions", "Internal Transfer"); // this transaction also has limits for several channels
  expect(await screen.findByRole("tab", { name: "Internal Transfer Limits" })).toHaveAttribute("aria-selected", "true");
  await press("Edit Limits");

  // One more than the bank's daily limit of 25,00,000. Each group of entries below corrects the
  // previous mistake and makes one new one, so every message is provoked separately.
  await enter("Daily Amount", "2500001");
  await press("Update Limit");
  expect(await screen.findByText("Total Cumulative Amount for the day cannot exceed the defined bank limit.")).toBeVisible();
  // 5000 is within the bank's limit, but a single transaction of 6000 would exceed the whole day's
  // amount.
  await enter("Daily Amount", "5000");
  await enter("Max Txn Amount", "6000");
  await press("Update Limit");
  expect(await screen.findByText("Daily Transaction amount entered cannot be lesser than the Maximum Transaction Amount")).toBeVisible();
  await enter("Max Txn Amount", "4000");
  await enter("Min Txn Amount", "4001");
  await press("Update Limit");
  expect(await screen.findByText("Minimum amount should be lesser than the maximum amount.")).toBeVisible();
  await enter("Min Txn Amount", "150");
  await press("Update Limit");
  await press("Yes");

  // Only the form of the date is checked, since the day itself depends on when the test runs.
  expect(await screen.findByText(/New limits will be applicable from \d\d\/\d\d\/\d{4}\./)).toBeVisible();
  expect(await screen.findByText(/0.00 Utilized of .*5,000.00/)).toBeVisible();
  expect(screen.getByText(/5,000.00 Available of .*5,000.00/)).toBeVisible();
  expect(await beside("Min Amount :")).toContain("₹ 150.00");
  expect((await fetchUserLimits("party", "APINTERNET")).own, "the party's limits stay the same").toEqual([]);
  // The monthly limit is sent too, though without figures, as the user entered none for it.
  expect(bank.sent("POST me/customLimitPackage")).toEqual([
    expect.objectContaining({
      accessPointGroupType: "SINGLE",
      accessPointValue: "APINTERNET",
      targetLimitLinkages: [
        expect.objectContaining({
          target: expect.objectContaining({ value: "PC_F_INTRNL" }),
          limits: [
            { limitType: "TXN", amountRange: { minTransaction: inr(150), maxTransaction: inr(4000) } },
            { limitType: "PER", periodicity: "DAILY", maxAmount: inr(5000) },
            { limitType: "PER", periodicity: "MONTHLY" },
          ],
        }),
      ],
    }),
  ]);

  await press("Edit Limits");
  await press("Update Limit");
  expect(await screen.findByText("No Changes have been made in the limits.")).toBeVisible();
  await press("Reset To Bank Limits");
  await press("Update Limit");
  await press("Yes");
  expect(await screen.findByText(/0.00 Utilized of .*25,00,000.00/)).toBeVisible();
  // A single PUT shows that the attempt without changes sent nothing and that only the reset did.
  expect(bank.sent("PUT me/customLimitPackage")).toHaveLength(1);
});

test("the use at one touch point is distinguished from the use at all of them", () => {
  const target = { value: "PC_F_INTRNL", type: { id: "TASK" as const } };
  const limits: Limit[] = [{ limitType: "PER", periodicity: "DAILY", maxAmount: inr(1000), maxCount: 5 }];
  const scopes = ["SINGLE", "GLOBAL"] as const;
  // Both packages have the same limit of 1000, so only the recorded use can make the results
  // differ.
  const packages = scopes.map((accessPointGroupType) => ({
    accessPointGroupType,
    accessPointValue: "APINTERNET",
    currency: "INR",
    targetLimitLinkages: [{ target, limits, effectiveDate: "2026-01-01" }],
  }));
  // The amounts are matched to the scopes by position: 100 was used at the one touch point and 300
  // at all of them.
  const use = scopes.map((accessPointGroupType, at) => ({
    accessPointGroupType,
    utilizationId: target.value,
    limitType: "PER#DAILY",
    utilizedAmount: inr([100, 300][at]!),
    utilizedCount: 1,
  }));
  const levels = levelsOn("2026-02-01", { packages, own: [], use, groups: [] }).get(target.value)!;
  // 1000 - 100 leaves 900, and 1000 - 300 leaves 700. If the scope of the use were ignored, the
  // first record would be found for both levels and each would have 900 left.
  expect(levels.map(({ id, DAILY }) => [id, remainingLimit(DAILY!.amount, "INR")])).toEqual([
    ["TL", 900],
    ["CL", 700],
  ]);
});

test("limits are shown even if the bank returns neither their use nor the day from which a change would apply", async () => {
  bank.fail("GET financialLimitUtilization");
  bank.fail("GET limitPackages/config/effectiveToday");
  await open("my-limits");
  await choose("Transactions", "Internal Transfer");
  expect(await screen.findByText(/25,00,000.00/)).toBeVisible();
  // These absences mean something only because the limit itself has already appeared. Before that,
  // neither the text nor the button would be there in any case.
  expect(screen.queryByText(/Utilized of/)).toBeNull();
  expect(screen.queryByRole("button", { name: "Edit Limits" })).toBeNull();
  await press("Try again");
  expect(await screen.findByText(/0.00 Utilized of .*25,00,000.00/)).toBeVisible();
});

test("a transaction has no limits if the bank has assigned only those for new beneficiaries", async () => {
  const target = { value: "PC_F_INTRNL", type: { id: "TASK" } };
  // The linkage is in force, so its date isn't the reason for leaving it out. Its only limit is
  // neither for a transaction nor for a period, so `levelOf` finds nothing to show and `levelsOn`
  // drops the level.
  const targetLimitLinkages = [{ target, effectiveDate: "2020-01-01", limits: [{ limitType: "DUR" }] }];
  const single = { accessPointGroupType: "SINGLE", accessPointValue: "APINTERNET", currency: "INR", targetLimitLinkages };
  tell("GET me/assignedLimitPackage", () => ({ limitPackageDTOList: [single] }));
  await open("transfer-view-limits", { params: { taskCode: target.value, accessPointValue: "APINTERNET" } });
  expect(await screen.findByText("No Limits Found")).toBeVisible();
});

test("limits that apply only from tomorrow are shown next to today's", async () => {
  // Makes changes count from the next day, so that today's limits and the new ones differ on the
  // page.
  configuration.limitconfig!.EFFECTIVE_SAME_DAY = "N";
  await open("my-limits");
  await choose("Transactions", "Internal Transfer");
  await press("Edit Limits");
  await enter("Daily Count", "3");
  await enter("Max Txn Amount", "6000");
  await press("Update Limit");
  expect(await screen.findByText(/Changes will be updated on/)).toBeVisible();
  await press("Yes");
  expect(await screen.findByText("Count : 3")).toBeVisible();
  // Today's maximum has the same label. Tomorrow's changes are rendered last, hence the last
  // match.
  expect(screen.getAllByText("Max Amount :").at(-1)!.nextElementSibling).toHaveTextContent("₹ 6,000.00");
  expect(screen.getAllByText("Min Amount :"), "this one stays the same").toHaveLength(1);
  // Today's count must still be 20, although 3 has been saved for tomorrow.
  expect(screen.getByText(/Utilized of 20$/)).toBeVisible();
});

test("limits for several touch points or transactions have their own tabs, whatever code the bank uses for the type of a group", async () => {
  type Packages = { limitPackageDTOList: { targetLimitLinkages: { target: { type: { id: string } } }[] }[] };
  // Gives every target that isn't a single transaction an unfamiliar code. The tabs for groups can
  // then appear only if groups are recognised without relying on the code TASK_GROUP.
  tell<Packages>("GET me/assignedLimitPackage", (answer) => {
    for (const { target } of answer.limitPackageDTOList.flatMap((one) => one.targetLimitLinkages))
      if (target.type.id !== "TASK") target.type.id = "GRP";
    return answer;
  });
  await open("my-limits");
  await choose("Transactions", "Internal Transfer");
  for (const name of ["Transaction Group Limits", "Consolidated & Transaction Group Limits"])
    expect(await screen.findByRole("tab", { name })).toBeVisible();
  await openTab("Channel Group Limits");
  await press("Show Group Information");
  expect(await screen.findByText(/Internet Banking\s+Partner Application/)).toBeVisible();
});

// Each row holds a page, the role that opens it, the call whose answer is held back, and the label
// of the field used.
test.each([
  ["my-limits", "retail", "GET resourceTasks", "Channel"],
  ["bank-custom-limits", "adminmaker", "GET limitPackages/config/effectiveToday", "Touch Point"],
])("on %s, the user's choice is kept when the last response arrives", async (page, as, late, place) => {
  const answer = bank.hold(late);
  await open(page, { as, params: { userId: "retail" } });
  await choose(place, "Mobile Application");
  answer();
  // The held answer must have been dealt with before the field is checked. Otherwise the test
  // could pass before the answer had a chance to reset the choice.
  await waitFor(() => expect(pendingCalls.get()).toBe(0));
  expect(screen.getByRole("combobox", { name: place })).toHaveValue("Mobile Application");
});

test("an administrator can revise a user's limits, and the approver sees whose they are", async () => {
  await open("list-user", { as: "adminmaker" });
  await enter("Customer ID", "000412");
  await press("Fetch");
  await press("retail");
  await choose("Transactions", "Internal Transfer");
  await press("Save");
  expect(await screen.findByText("No Changes have been made in the limits.")).toBeVisible();
  const [entry] = await screen.findAllByRole("textbox", { name: "Revised Limit, Daily Amount" });
  await userEvent.type(entry!, "100");
  // The same label occurs once for each level that has the field. The second is skipped, so the
  // first and third levels are revised.
  const [count, , ofWeb] = screen.getAllByRole("textbox", { name: "Revised Limit, Daily Count" });
  await userEvent.type(count!, "3");
  await userEvent.type(ofWeb!, "2");
  await enter("End Date", "2099-12-31");
  await press("Save");
  expect(await screen.findByText(/You initiated a request to revise user limits/)).toBeVisible();
  await press("Confirm");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();
  // Amount and count typed at one level end up in one daily limit. The empty object accepts any
  // second limit, but the list must have exactly two.
  const limits = [{ limitType: "PER", periodicity: "DAILY", maxAmount: inr(100), maxCount: 3 }, {}];
  expect(bank.sent("POST users/retail/customLimitPackage")).toMatchObject([
    { expiryDate: "2099-12-31", limitPackageDTOList: [{ targetLimitLinkages: [{ expiryDate: "2099-12-31", limits }] }, {}] },
  ]);

  await openNewestRequest("adminapprover");
  expect(await screen.findByText("retail")).toBeVisible();
  const [amount] = screen.getAllByText("Daily Amount");
  expect(amount!.closest("dl"), "in the section of its level").toHaveTextContent("Daily Count");
  // The current figure comes first and the revised one after it, both beside the same label.
  expect(amount!.nextSibling).toHaveTextContent(/^₹ 25,00,000.00\s*₹ 100.00$/);
  expect(screen.getAllByText("Daily Count").at(-1)!.nextSibling, "for several touch points").toHaveTextContent(/^20\s*2$/);
  // Figures that weren't typed, such as the daily amount where only the count became 2, have this
  // text in place of a new value.
  expect(screen.getAllByText("Not Changed")).toHaveLength(3);
});
