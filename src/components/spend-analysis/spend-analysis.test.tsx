import { spendCategories } from "@sandbox/personal-finance/data/spend-categories";
import { screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { enter, open, openNewestRequest, press } from "@/test/open";

test("a new spending category is available to customers after its approval", async () => {
  await open("spend-category-create", { as: "adminmaker" });
  await enter("Category Code", "TRAVEL");
  await enter("Category Name", "Travel");
  for (const name of ["Taxi", "Hotel"]) {
    await press("Add sub category");
    await enter("Sub Category Code", name.toUpperCase());
    await enter("Sub Category Name", name);
    await press("Done");
  }
  await press("Save");
  await press("Confirm");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();
  expect(bank.sent("POST expenditures/categories")).toMatchObject([
    { code: "TRAVEL", name: "Travel", subCategoryList: [{ code: "TAXI", name: "Taxi" }, { code: "HOTEL" }] },
  ]);

  await openNewestRequest("adminapprover");
  expect(await screen.findByText("Hotel")).toBeVisible();
  await press("Approve");
  await screen.findByText("Completed");
  await open("transaction-list");
  await userEvent.click((await screen.findAllByRole("combobox", { name: "Category" })).at(-1)!);
  expect(await screen.findByRole("option", { name: "Travel" })).toBeVisible();
});

test("a category is found by its code, and keeps its subcategories when it is renamed", async () => {
  const dashboard = await open("spend-category-landing", { as: "adminmaker" });
  await enter("Category Code", "foo");
  await press("Search");
  const list = await screen.findByRole("table", { name: "Spend Category List" });
  await userEvent.click(await within(list).findByRole("button", { name: /FOOD/ }));
  expect(await screen.findByText("Restaurants")).toBeVisible();
  spendCategories.find(({ code }) => code === "FOOD")!.name = "Meals"; // another user renames it in the meantime
  dashboard.hideDetails();
  await screen.findByText("Meals");
  await press("FOOD");
  await press("Edit");
  await enter("Category Name", "Eating");
  await press("Save");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  expect(bank.sent("PUT expenditures/categories/SC01")).toMatchObject([
    { categoryId: "SC01", code: "FOOD", name: "Eating", subCategoryList: [{ categoryId: "SC011" }, { categoryId: "SC012" }] },
  ]);
});
