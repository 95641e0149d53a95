/*
 * Tests the spending screens against a simulated bank, from filtering transactions to splitting
 * and moving them and maintaining the customer's own categories. The screen tests click and type
 * as a user would, then check what appears and, in some cases, the requests that bank.sent
 * returns. The last two tests call the filter and period functions directly, without a screen.
 */
import { inr } from "@sandbox/data/amounts";
import { ledger } from "@sandbox/data/ledger";
import { spendCategories } from "@sandbox/personal-finance/data/spend-categories";
import { screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { fillAddress, withQuery } from "@/base-models/service/address";
import type { Spend, SpendPart } from "@/records/personal-finance";
import { bank } from "@/test/bank";
import { choose, enter, menu, open, press, tick } from "@/test/open";
import { categoryOf } from "./categories";
import { periodQuery } from "./periods";
import { partRows, queryOf, type SpendFilter, ticked } from "./transaction-list/filter";

const table = () => screen.findByRole("table", { name: "Transactions" });
/**
 * The find can come up empty without an error, and waitFor only retries on errors, so the result
 * may be undefined despite the exclamation mark. Callers therefore repeat the call in a waitFor of
 * their own that expects the row to be defined.
 */
const rowWith = async (text: string | RegExp) =>
  waitFor(
    async () =>
      within(await table())
        .getAllByRole("row")
        .find((row) => row.textContent?.match(text))!,
  );

test("all transactions are listed, and only those of a category as soon as it's chosen", async () => {
  await open("transaction-list");
  await screen.findByText("School fees");
  await choose("Category", "Food");
  await waitFor(() => expect(screen.queryByText("School fees")).toBeNull());
  expect(screen.getAllByRole("row").length).toBeGreaterThan(1);
  // To see only one subcategory, the user first unticks all boxes.
  await tick("All");
  // The first box is the one for all, so slice(1) leaves the boxes of the single subcategories.
  const [first, ...others] = within(screen.getByRole("group", { name: "Sub Category" }))
    .getAllByRole("checkbox")
    .slice(1);
  for (const box of [first, ...others]) expect(box).not.toBeChecked();
  await userEvent.click(first!);
  expect(screen.getByRole("combobox", { name: "Category" })).toHaveValue("Food");
  await waitFor(() => expect(screen.queryByText("School fees")).toBeNull());
});

test("a transaction can be split, and one of its parts moved to a new category, even if the first attempt fails", async () => {
  await open("transaction-list");
  await choose("Period", "Last 90 Days");
  await waitFor(async () => expect(await rowWith("School fees")).toBeDefined());
  await menu(/^Actions for School fees/, "Split");

  const dialog = await screen.findByRole("dialog");
  const [first, second] = within(dialog).getAllByRole("combobox", { name: "Category" });
  const pick = async (box: HTMLElement, name: string) => {
    await userEvent.click(box);
    await userEvent.click(await screen.findByRole("option", { name }));
  };
  await pick(first!, "Education");
  await pick(second!, "Gifts");
  const [one, other] = within(dialog).getAllByRole("textbox", { name: "Amount" });
  await userEvent.type(one!, "5000");
  // 5,000 and 4,000.01 make 9,000.01, a hundredth more than the transaction, so saving must stop
  // at the message.
  await userEvent.type(other!, "4000.01");
  await press("Save");
  expect(await within(dialog).findByText(/The parts must add up to .*9,000\.00/)).toBeVisible();
  await userEvent.clear(other!);
  await userEvent.type(other!, "4000");
  await press("Save");
  const gift = await waitFor(async () => {
    const row = await rowWith(/School fees.*Gifts/);
    expect(row).toBeDefined();
    return row;
  });
  expect(gift).toHaveTextContent("4,000.00");

  await menu(/^Actions for School fees.*(Gifts|4,000)/, "Edit");
  await press("Add a New Category");
  await enter("Category Name", "Travel");
  await enter("Sub Category Name", "Taxi");
  const { key } = ledger.findLast(({ description }) => description === "School fees")!;
  // Only moving the payment fails; the category itself is added by a POST before that. This leaves
  // the half-finished state that a second attempt must cope with.
  bank.fail(`PUT expenditures/${key.transactionReferenceNumber}`);
  await press("Save");
  // The form has switched from entering names to choosing, with the new subcategory already
  // selected.
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Sub Category" })).toHaveValue("Taxi"));
  await press("Save");
  await waitFor(async () => expect(await rowWith(/School fees.*Travel\s*Taxi/)).toBeDefined());
  // A single POST in spite of two saves shows that the second attempt used the category it found.
  expect(bank.sent("POST expenditures/spendUserCategories")).toEqual([
    {
      code: "Travel_U",
      name: "Travel",
      description: "Travel",
      contentId: null,
      subCategoryList: [{ code: "Taxi", name: "Taxi", description: "Taxi", contentId: null, subCategoryList: null }],
    },
  ]);
});

test("a customer's category can be renamed, and get another subcategory", async () => {
  await open("manage-spend-categories");
  await press("Edit");
  await enter("Category Name", "Presents");
  await press("Add sub category");
  await enter("Sub Category Name", "Weddings");
  await press("Done");
  await press("Save");
  expect(await screen.findByText("Category updated successfully.")).toBeVisible();
  expect(await screen.findByText(/Weddings/)).toBeVisible();
  // The code stays Gifts_U although the name changes, and the existing subcategory keeps its ID.
  // The new one has none yet, so it's sent with null.
  expect(bank.sent("PUT expenditures/spendUserCategories/UC01")).toMatchObject([
    { code: "Gifts_U", name: "Presents", subCategoryList: [{ categoryId: "UC011" }, { categoryId: null, code: "Weddings" }] },
  ]);
  expect(categoryOf("Travel", []).subCategoryList).toEqual([]);
});

test("if a category was changed in another window, the current version is shown, and nothing is overwritten", async () => {
  await open("manage-spend-categories");
  await press("Edit");
  const gifts = spendCategories.find(({ categoryId }) => categoryId === "UC01")!;
  // Changes the bank's data while the form is open, as another window would. The form still holds
  // the record as it was read before.
  gifts.subCategoryList = [...gifts.subCategoryList, { ...gifts.subCategoryList[0]!, categoryId: "UC012", name: "Weddings" }];
  await enter("Category Name", "Presents");
  await press("Save");
  expect(await screen.findByText("This has changed. You're now seeing the latest version.")).toBeVisible();
  expect(await screen.findByText(/Weddings/)).toBeVisible();
  // The conflict has to be found before anything is written, so no PUT may have been sent.
  expect(bank.sent("PUT expenditures/spendUserCategories/UC01")).toEqual([]);
});

test("the box for all subcategories follows the other boxes, and they determine the query", () => {
  const listed = ["S1", "S2", "OTHER-U"];
  expect(ticked([], ["all"], listed)).toEqual(["all", ...listed]);
  // Ticking the last open box by hand ticks the one for all as well, as three of three are ticked
  // then.
  expect(ticked(["S1", "S2"], listed, listed)).toEqual(["all", ...listed]);
  expect(ticked(["all", ...listed], listed, listed)).toEqual([]);
  // S2 was unticked while all was set, so all goes too and the other two remain.
  expect(ticked(["all", ...listed], ["all", "S1", "OTHER-U"], listed)).toEqual(["S1", "OTHER-U"]);
  expect(ticked([], ["all"], [])).toEqual(["all"]);

  const query = (filter: SpendFilter) => {
    const [request, values] = withQuery({ url: "expenditures", query: queryOf(filter) });
    return fillAddress(request.url, values);
  };
  const december = { startDate: "2026-12-01", endDate: "2026-12-31" };
  // No box is ticked, so the category is left out of the query.
  expect(query({ category: "C1", subs: [] })).toBe("expenditures");
  // OTHER-U isn't sent as an ID; it becomes a flag of its own.
  expect(query({ category: "C1", subs: ["S1", "OTHER-U"] })).toBe(
    "expenditures?categoryId=C1&subCategoryId=S1&fetchUnsubcategorizedTransactions=true",
  );
  expect(query({ category: "C1", subs: ["all", "S1"] })).toBe("expenditures?categoryId=C1");
  expect(query({ category: "UN-CATEGORIZED", subs: ["all"], accountId: "1", period: december })).toBe(
    "expenditures?fetchUncategorizedTransactions=true&accountId=1&startDate=2026-12-01&endDate=2026-12-31",
  );
  expect(periodQuery("last30", new Date(2026, 2, 31))).toEqual({ startDate: "2026-03-01", endDate: "2026-03-31" });
  expect(periodQuery("lastMonth", new Date(2027, 0, 31))).toEqual(december);
});

test("only the parts of a split transaction that match the filter are listed", () => {
  const part = (splitId: string, categoryId?: string, subcategoryId?: string): SpendPart => ({
    splitId,
    categoryId,
    subcategoryId,
    transactionAmount: inr(1),
  });
  // Part 2 has a category but no subcategory, and part 4 has neither.
  const split = { splitTransactions: [part("1", "C1", "S1"), part("2", "C1"), part("3", "C2"), part("4")] } as Spend;
  const listed = (category: string, ...subs: string[]) => partRows([split], { category, subs }).map((row) => row.part?.splitId);
  // Without ticked boxes nothing is filtered, so even part 3 with its other category stays.
  expect(listed("C1")).toEqual(["1", "2", "3", "4"]);
  expect(listed("C1", "all")).toEqual(["1", "2"]);
  // A part without a subcategory counts as OTHER-U, and one without a category as UN-CATEGORIZED.
  expect(listed("C1", "OTHER-U")).toEqual(["2"]);
  expect(listed("UN-CATEGORIZED", "all")).toEqual(["4"]);
});
