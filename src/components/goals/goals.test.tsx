/*
 * Tests goals from choosing a category to withdrawing the money, mostly by working the screens as
 * a user would. The helpers open a screen, press buttons and fill fields, while the sandbox bank
 * answers and records the requests, which bank.sent returns for checking. With tell a test alters
 * an answer, and with bank.hold it delays one to force a certain order. A few tests call the
 * calculating functions directly. The tests count on fresh sandbox data: two of them expect the
 * same goal at 36.25%, although the first one empties it.
 */
import { inr } from "@sandbox/data/amounts";
import { contents } from "@sandbox/data/contents";
import { goalCategories } from "@sandbox/personal-finance/data/goal-categories";
import { goals } from "@sandbox/personal-finance/data/goals";
import { cleanup, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { dayFromToday } from "@/base-models/dates";
import { formatDate } from "@/base-models/formatters";
import { nextDue } from "@/components/widgets/personal-finance-management/goals-dashboard-card/goals-dashboard-card.screen";
import { colourIn } from "@/framework/elements/api/display/utilisation-bar";
import type { Goal, GoalProduct } from "@/records/goals";
import { bank, tell } from "@/test/bank";
import { agree, beside, choose, enter, open, openTab, pick, press, tick } from "@/test/open";
import { maturityOf } from "./create-goal/maturity";
import { contributionOf, goalAmountError } from "./goal";
import { sharesOf } from "./goal-calculator/goal-calculator.screen";
import { achievedOf, timeLeft } from "./progress";
import { wrongEnd, wrongStart } from "./standing";

const soon = (days: number) => dayFromToday(days);

test("a goal is calculated, and then opened with the calculator's figures", async () => {
  // With calculateGoal set, the path leads through the calculator before the goal is created.
  await open("goal-category-select", { params: { calculateGoal: true } });
  await press(/Vacation/);
  expect(screen.queryByText("Cruise"), "it has expired").toBeNull();
  await press("Beach");
  await press("Proceed");
  expect(await screen.findByText("Enter a valid amount")).toBeVisible();
  // One below the minimum of 10,000. Amounts are grouped the Indian way, so the upper limit of
  // 10,00,000 is one million.
  await enter("Enter Goal Amount", "9999");
  await press("Proceed");
  expect(await screen.findByText(/Amount should be between .*10,000.* & .*10,00,000/)).toBeVisible();
  await enter("Enter Goal Amount", "100000");
  await press("Proceed");

  // The amount from the previous step is already filled in, so it has to be cleared to provoke the
  // message about a missing amount.
  await userEvent.clear(await screen.findByRole("textbox", { name: "Your Goal Amount" }));
  await press("Calculate Goal");
  expect(await screen.findByText("Enter a valid amount")).toBeVisible();
  await enter("Your Goal Amount", "9999");
  await press("Calculate Goal");
  expect(await screen.findByText(/Enter a amount between .*10,000.* and .*10,00,000/)).toBeVisible();
  await enter("Your Goal Amount", "100000");
  // One more than the goal's amount of 100,000, which is just enough to be refused.
  await enter("Have you already saved something for it?", "100001");
  await enter("Years", "1");
  await press("Calculate Goal");
  expect(await screen.findByText("Initial amount cannot be greater than Goal Amount")).toBeVisible();
  await enter("Have you already saved something for it?", "10000");
  await press("Calculate Goal");
  // Twelve payments of 7,288 make 87,456. With the initial 10,000 the customer pays 97,456 of
  // 100,000, which gives the 97% and 3% checked below.
  expect(await beside("Your Monthly Contribution")).toContain("7,288.00");
  expect(await beside("Interest Rate")).toContain("5%");
  expect(screen.getByText("Your contribution is 97% and our contribution is 3%")).toBeVisible();
  await press("Set your goal now!");

  await enter("Name your Goal", "Two weeks at the sea");
  // The tenure is fixed once the calculator's result has been taken over, since the contribution
  // was worked out for it.
  expect(screen.getByRole("textbox", { name: "Months" })).toBeDisabled();
  await choose("Account number for initial contribution", "4121");
  await tick("Yes, I would like to set standing instructions.");
  await waitFor(() => expect(screen.getByRole("textbox", { name: /Monthly contribution amount/ })).toHaveValue("7,288"));
  await choose("Contribution Account Number", "4122");
  await enter("Which will be the contribution Start date?", soon(10));
  // The goal lasts one year, so an instruction ending in 400 days outlives it, while one ending in
  // 300 days fits.
  await enter("Which will be the contribution End date?", soon(400));
  await press("Create");
  expect(await screen.findByText("Standing Instructions End date cannot exceed Goal End Date")).toBeVisible();
  await enter("Which will be the contribution End date?", soon(300));
  await press("Create");
  // Used twice, because the initial contribution and its account must read the same on the page
  // before confirming and on the one after it.
  const taken = async () => [await beside("Initial Contribution"), await beside("From")];
  expect(await taken()).toEqual(["₹ 10,000.00", expect.stringContaining("xxxxxxxx4121")]);
  await press("Proceed");
  expect(await screen.findByText("Your goal has been successfully created!")).toBeVisible();
  expect(await taken()).toEqual(["₹ 10,000.00", expect.stringContaining("xxxxxxxx4121")]);
  // Comparing the whole list also proves that the refused attempt with the late end date sent
  // nothing.
  expect(bank.sent("POST goals")).toEqual([
    {
      goalName: "Two weeks at the sea",
      categoryId: "GC03",
      subCategoryId: "GC0301",
      productId: "GL01",
      targetAmount: inr(100_000),
      tenure: { year: 1, month: 0 },
      initialDepositAmount: inr(10_000),
      initialDepositAccount: expect.objectContaining({ value: "100100004121" }),
      payinDetails: {
        frequency: "Monthly",
        contributionAmount: inr(7288),
        debitAccount: expect.objectContaining({ value: "A4122" }),
        startDate: soon(10),
        endDate: soon(300),
      },
      payoutDetails: { mode: "Self", selfAccountId: expect.objectContaining({ value: "100100004121" }) },
      contentId: null,
    },
  ]);
});

test("a goal can be set even if the bank returns no amounts for its product", async () => {
  // Every product is kept, but without goalAmountParameters, the list that the limits and the
  // currency are taken from.
  tell("GET goals/products", ({ goalProductDTOList: all }: { goalProductDTOList: GoalProduct[] }) => ({
    goalProductDTOList: all.map(({ goalAmountParameters: _, ...one }) => one),
  }));
  await open("goal-category-select", { params: { calculateGoal: true } });
  await press(/Vacation/);
  await press("Beach");
  await enter("Enter Goal Amount", "20000");
  await press("Proceed");
  await enter("Years", "1");
  await press("Calculate Goal");
  // The currency still appears, although the product no longer names one.
  expect(await beside("Your Goal Amount")).toBe("₹ 20,000.00");
});

test("a standing instruction follows the goal, even if the bank's calculation arrives late", async () => {
  await open("goal-category-select");
  await press(/^Car/);
  await enter("Enter Goal Amount", "100000");
  await press("Proceed");
  await tick("Yes, I would like to set standing instructions.");
  expect(screen.queryByText(/when the goal ends/), "the end of the goal isn't known yet").toBeNull();
  // Holding the answer for one year lets the tenure change to 18 months before that answer
  // arrives. The wait for the first request is needed, or else the months might be entered before
  // anything was sent.
  const release = bank.hold("POST goals/calculator");
  await enter("Years", "1");
  await waitFor(() => expect(bank.sent("POST goals/calculator")).toHaveLength(1));
  await enter("Months", "6");
  await press("Create");
  release();
  const contribution = screen.getByRole("textbox", { name: /Monthly contribution amount/ });
  expect(await screen.findByText("Please enter valid goal name.")).toBeVisible();
  // The goal's end must follow the latest tenure, one year and six months, and the instruction's
  // end date follows it in turn.
  const end = formatDate(maturityOf({ year: 1, month: 6 }));
  expect(screen.getByText(`No later than ${end}, when the goal ends`)).toBeVisible();
  expect(screen.getByLabelText(/contribution End date/)).toHaveValue(end);
  // This is the figure for 18 months: 18 × 5,361 = 96,498, with interest making up the rest of
  // 100,000. A late answer for 12 months must not replace it.
  expect(contribution).toHaveValue("5,361");
  const first = screen.getByLabelText(/contribution Start date/);
  expect(first).toHaveValue(formatDate(maturityOf({ year: 0, month: 1 })));
  // The proposed start is one period from today, so it moves from a month ahead to seven days
  // ahead with the frequency.
  await pick("Weekly");
  await waitFor(() => expect(first).toHaveValue(formatDate(dayFromToday(7))));
  await enter("Years", "99");
  await press("Create");
  expect(await screen.findByText(/^Period cannot be greater than/)).toBeVisible();
  // Waits until the button can be used again, so that the requests are counted after the attempt
  // has ended.
  await waitFor(() => expect(screen.getByRole("button", { name: "Create" })).toBeEnabled());
  const reckoned = bank.sent("POST goals/calculator") as { tenure: { year: number } }[];
  // If the user types slowly, 9 years are also calculated.
  expect(
    reckoned.map(({ tenure }) => tenure.year),
    "nothing is calculated for a tenure that isn't allowed",
  ).not.toContain(99);
});

test("nothing is calculated for less than the product's minimum tenure", async () => {
  await open("goal-category-select");
  await press(/^House/);
  await enter("Enter Goal Amount", "500000");
  await press("Proceed");
  // Six months alone are too short for this product. Adding a year gives 18 months, and the single
  // request expected below shows that the first tenure was never sent.
  await enter("Months", "6");
  await press("Create");
  expect(await screen.findByText("Enter a valid tenure")).toBeVisible();
  await enter("Years", "1");
  expect(await screen.findByText("Monthly contribution")).toBeVisible();
  expect(bank.sent("POST goals/calculator")).toMatchObject([{ tenure: { year: 1, month: 6 } }]);
});

test("a customer who calculated a goal before logging in can continue with it", async () => {
  // The figures arrive as strings. They match those of the first test, so the same contribution of
  // 7,288 is expected.
  const figured = { category: "GC03", part: "GC0301", amount: "100000", saved: "10000", years: "1", months: "0", frequency: "Monthly" };
  await open("figured-goal", { params: figured });
  expect(await beside("Your Monthly Contribution")).toContain("7,288.00");
  await press("Set your goal now!");
  expect(await screen.findByLabelText(/^What is your Goal Amount/)).toHaveValue("1,00,000");
  // Removes the first screen, so that the button found next can't belong to it.
  cleanup();
  // If the category no longer exists, the user is offered the categories to choose from instead of
  // an error.
  await open("figured-goal", { params: { ...figured, category: "GONE" } });
  expect(await screen.findByRole("button", { name: /Vacation/ })).toBeVisible();
});

test("a goal's limits, shares and dates are calculated correctly", () => {
  // Has just the fields that boundsOf reads, hence the cast to GoalProduct below.
  const product = (maxAmount: number | null) => ({
    goalAmountParameters: [{ currency: "INR", minAmount: { amount: 100 }, maxAmount: { amount: maxAmount } }],
  });
  const wrong = (most: number | null, amount: number) => goalAmountError(product(most) as GoalProduct, amount);
  // Both limits are inclusive: 100 and 500 pass for a range of 100 to 500. A maximum of null or 0
  // means that there is none, so even 1e9 passes.
  expect([wrong(500, 100), wrong(500, 500), wrong(null, 1e9), wrong(0, 1e9)]).toEqual([false, false, false, false]);
  expect(wrong(500, 500.01)).toMatch("between");
  // Without a maximum the message names the minimum alone: 99 is below 100.
  expect(wrong(0, 99)).toMatch("more than");

  expect([2.5, 2.49].map((amount) => contributionOf({ contributionAmount: inr(amount) }).amount)).toEqual([3, 2]);
  const plan = { categoryId: "GC03", targetAmount: inr(1000), initialDepositAmount: inr(75), tenure: { year: 0, month: 9 } };
  // Nine months hold three quarterly payments: 75 + 3 × 300 = 975 of 1,000, leaving 25. The shares
  // of 97.5% and 2.5% are shown as 97 and 3, so they still add up to 100.
  expect(sharesOf({ ...plan, frequency: "Quarterly", contributionAmount: inr(300) })).toEqual({
    own: 975,
    added: 25,
    youPay: 97,
    wePay: 3,
  });

  // Months count from 0, so this is 31 January. One month later would be 31 February, which rolls
  // over to 3 March, as February has 28 days in both years.
  const from = new Date(2026, 0, 31);
  expect([maturityOf({ year: 0, month: 1 }, from), maturityOf({ year: 1, month: 1 }, from)]).toEqual(["2026-03-03", "2027-03-03"]);

  // No end date means nothing to compare with, so the start is accepted. Equal dates and a start
  // after the end have messages of their own.
  expect(wrongStart("2026-01-02", "")).toBe(false);
  expect(wrongStart("2026-01-02", "2026-01-02")).toBe("SI start date and end date can not be same");
  expect(wrongStart("2026-01-03", "2026-01-02")).toBe("SI start date can not be greater than the SI end date");
  expect(wrongEnd("2026-01-03", "2026-01-02")).toBe("SI end date can not be less than the SI start date");
});

test("the dashboard shows the goal that is due first", async () => {
  await open("goals-dashboard-card");
  expect(await screen.findByText("Silver wedding")).toBeVisible();
  expect(screen.getByText("Currently, you have 3 active goals!")).toBeVisible();
});

test("a goal can be topped up, and money can be withdrawn in part and in full", async () => {
  const dashboard = await open("list-goal");
  // The goal holds 1,45,000 of 4,00,000. Adding 5,000 makes 1,50,000, or 37.5%.
  expect(await screen.findByText("36.25% Achieved")).toBeVisible();
  expect(screen.getByRole("button", { name: "View Details: Our first car" })).toHaveAccessibleDescription("Click to View Details");
  expect((await screen.findAllByRole("img", { name: "Goal Category" }))[0]).toBeVisible();
  await press("View Details: Our first car");

  await enter("How much would you like to add to this Goal?", "5000");
  await choose("Account to debit", "4121");
  // The name "Top Up" can match more than one button; the last one is the one that submits.
  await userEvent.click(screen.getAllByRole("button", { name: "Top Up" }).at(-1)!);
  expect(await screen.findByText(/Your Goal will then have .*1,50,000/)).toBeVisible();
  await press("Yes");
  expect(await screen.findByText("37.5% Achieved")).toBeVisible();

  await openTab("Withdraw");
  // One below the smallest withdrawal of 500, which is then accepted.
  await enter("Amount", "499");
  await choose("Account to credit", "4122");
  await press("Withdraw");
  expect(await screen.findByText(/Amount should be between .*500.* and .*50,000/)).toBeVisible();
  await enter("Amount", "500");
  await press("Withdraw");
  await press("Yes");
  expect(await screen.findByText(/Withdrawal of .*500.* has been made from your Goal: Our first car successfully/)).toBeVisible();
  // 1,49,500 of 4,00,000 is 37.375%, rounded to two decimals.
  expect(screen.getByText("37.38% Achieved")).toBeVisible();

  await pick("Full");
  await press("Withdraw");
  await agree("Withdraw");
  expect(await beside("Final Amount")).toContain("1,49,500");
  // Once the goal is emptied, its actions are gone and a single tab remains.
  expect(screen.getAllByRole("tab")).toHaveLength(1);
  // The refused 499 isn't among the requests, and a full withdrawal carries no amount.
  expect(bank.sent("POST goals/3000000001/withdrawal")).toEqual([
    { withdrawalType: "PARTIAL", amount: inr(500), creditAccount: expect.anything() },
    { withdrawalType: "FULL", creditAccount: expect.anything() },
  ]);

  await dashboard.loadComponent("closed-goal");
  expect(await screen.findByText("Week in the mountains")).toBeVisible();
  expect(screen.getByText("Our first car")).toBeVisible();
});

test("if the bank returns little about a goal, it's still listed and can be topped up", async () => {
  // The last digit of the ID is left off, so that the rule covers several goals, such as
  // 3000000001 and 3000000004.
  tell("GET goals/300000000", ({ goalDTO, ...others }: { goalDTO?: Goal }) => {
    // An answer without goalDTO has its lists merged into one, plus an entry that has nothing but
    // a description.
    if (!goalDTO) return { items: [...Object.values(others).filter(Array.isArray).flat(), { description: "Correction" }] };
    const { id, targetAmount, tenure, payoutDetails } = goalDTO;
    // The name is dropped, so the buttons below are labelled with the ID. The target amount loses
    // its currency as well.
    return { goalDTO: { id, targetAmount: { amount: targetAmount.amount }, tenure, payoutDetails } };
  });
  await open("list-goal");
  expect(await screen.findByText("36.25% Achieved")).toBeVisible();
  await press("View Details: 3000000001");
  expect(await screen.findByRole("tab", { name: "Top Up" })).toBeVisible();
  await openTab("View Transaction");
  expect(await screen.findByText("Correction")).toBeVisible();

  cleanup();
  await open("closed-goal");
  await screen.findByRole("button", { name: "View Details: 3000000004" });
  expect(screen.queryByText(/Closing Date/)).toBeNull();
});

test("a standing instruction can be stopped, the payout can be changed, and a goal for a house allows no partial withdrawal", async () => {
  await open("manage-goal", { params: { id: "3000000001" } });
  await openTab("Standing Instructions");
  await press("Stop");
  await agree("Stop");
  // Weekly is chosen so that the check after the second stop can tell a kept frequency from one
  // that was reset.
  await pick("Weekly");
  await enter("What will be the Weekly contribution amount?", "200");
  await enter("Which will be the contribution Start date?", soon(10));
  await enter("Which will be the contribution End date?", soon(90));
  await press("Start");
  await press("Stop");
  await agree("Stop");
  expect(await screen.findByRole("radio", { name: "Weekly" }), "the frequency is as before").toBeChecked();

  await openTab("Payout");
  await choose("How would you like the account transfer?", "Domestic");
  await choose("What would be the network type?", "NEFT");
  expect(screen.getByRole("button", { name: "Look up Bank Code" })).toBeVisible();
  await enter("Please tell us the bank code", "nrth0000999");
  // Leaving the field triggers the check of the bank code. An unknown code is reported and the
  // field emptied, so the next one is typed into a blank field.
  await userEvent.tab();
  expect(await screen.findByText("Please enter a valid Bank Code")).toBeVisible();
  expect(screen.getByLabelText("Please tell us the bank code")).toHaveValue("");
  await enter("Please tell us the bank code", "nrth0000202");
  await userEvent.tab();
  await screen.findByText(/^Northern Bank, Mumbai/);
  await choose("How would you like the account transfer?", "Internal");
  await choose("Branch", "Pune");
  await enter("On maturity, money should be transferred to which account?", "100100004122");
  await press("Save");
  expect(await screen.findByText("Both account numbers should match")).toBeVisible();
  await enter("Confirm Account Number", "100100004122");
  // Delays the reading of the goal that follows saving, so that 700 can be typed before the fresh
  // data arrives. The PUT itself isn't held.
  const release = bank.hold("GET goals/3000000001");
  await press("Save");
  await waitFor(() => expect(bank.sent("PUT goals/3000000001")).toMatchObject([{ payoutDetails: { accountId: "100100004122" } }]));
  await openTab("Top Up");
  await enter("How much would you like to add to this Goal?", "700");
  release();
  await screen.findByText("Your Goal has been updated successfully.");
  expect(
    screen.getByRole("textbox", { name: /How much would you like to add/ }),
    "the amount that was entered in the meantime is kept",
  ).toHaveValue("700");
  await openTab("Payout");
  expect((await screen.findAllByText("Branch"))[0]!.nextSibling).toHaveTextContent("Pune");

  await open("manage-goal", { params: { id: "3000000003" } });
  await userEvent.click((await screen.findAllByRole("tab", { name: "Withdraw" })).at(-1)!);
  // The full withdrawal is the sole choice for this goal.
  expect(screen.getAllByRole("radio").map((radio) => (radio as HTMLInputElement).value)).toEqual(["FULL"]);
});

test("replacing a goal's picture deletes its previous one, but not that of its category", async () => {
  await open("manage-goal", { params: { id: "3000000001" } });
  await openTab("Goal Image");
  // Looks in the sandbox's own store, since a deletion there can't be seen on the screen.
  const isKept = (id: string) => contents.some(({ contentId }) => contentId.value === id);
  const categorys = goalCategories.find(({ categoryId }) => categoryId === "GC02")!.contentId!.value;
  const own: string[] = [];
  for (const name of ["first.png", "second.png"]) {
    await userEvent.upload(
      await screen.findByLabelText(/Goal Image/, { selector: "input" }),
      new File(["picture"], name, { type: "image/png" }),
    );
    await press("Save");
    // The own list grows by one per round, so this expects one request after the first picture and
    // two after the second.
    await waitFor(() => expect(bank.sent("PUT goals/3000000001")).toHaveLength(own.length + 1));
    const { contentId } = bank.sent("PUT goals/3000000001").at(-1) as { contentId: { value: string } };
    own.push(contentId.value);
    // The next upload must wait until this save has ended.
    await waitFor(() => expect(screen.getByRole("button", { name: "Save" })).toBeEnabled());
  }
  // The category's picture and the latest one stay, while the first upload is gone. The check is
  // repeated because the deletion may finish after the goal is saved.
  await waitFor(() => expect([categorys, ...own].map(isKept)).toEqual([true, false, true]));
});

test("if the goal was changed in another window, a refused action shows its current state", async () => {
  await open("manage-goal", { params: { id: "3000000001" } });
  await openTab("Standing Instructions");
  // Changes the bank's data behind the screen's back: it still offers Stop, although the
  // instruction no longer exists.
  goals.find(({ id }) => id === "3000000001")!.payinDetails = null;
  await press("Stop");
  await agree("Stop");
  expect(await screen.findByRole("button", { name: "Start" })).toBeVisible();
});

test("the achieved share and the remaining time of a goal are calculated correctly", () => {
  const achieved = (currentAmount: number, targetAmount: number) =>
    achievedOf({ currentAmount: inr(currentAmount), targetAmount: inr(targetAmount) });
  // One third is rounded to 33.33, an overfilled goal stops at 100, and a target of 0 gives 0
  // instead of a division by zero.
  expect([achieved(1, 3), achieved(150, 100), achieved(10, 0)]).toEqual([33.33, 100, 0]);
  // From 15 January 2026, one year and two months lead to 15 March 2027, and five more days to the
  // 20th.
  expect(timeLeft(new Date(2026, 0, 15), "2027-03-20")).toEqual({ year: 1, month: 2, day: 5 });
  expect(timeLeft(new Date(2026, 0, 15), "2026-01-15")).toEqual({ year: 0, month: 0, day: 0 });

  // A band includes its maximum, so 50 is still green. The last band has no maximum and takes
  // whatever is left.
  const bands = [{ max: 50, colour: "green" }, { colour: "red" }] as const;
  expect([0, 50, 50.5].map((value) => colourIn(bands, value))).toEqual(["green", "green", "red"]);

  // Each goal's ID is its position in the list. Goals 1 and 2 share the earliest date, and the
  // first of them wins; an empty list gives undefined.
  const due = (...dates: string[]) => nextDue(dates.map((date, id) => ({ id, tenure: { year: 0, month: 0, date } })))?.id;
  expect([due("2027-02-01", "2026-01-01", "2026-01-01"), due()]).toEqual([1, undefined]);
});
