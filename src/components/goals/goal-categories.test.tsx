/*
 * Runs the maintenance of goal categories through the screens, from the maker's form to the
 * approver's decision, against the sandbox's data. The tests check what users see as well as the
 * requests that `bank` has recorded, since details such as content ids and parent categories
 * appear only there. Pictures get the most attention: their size limit, the comparison of old and
 * new, and the moment when the old one is deleted. The last test needs no screen and checks the
 * ranges of interest rates directly.
 */
import { rules } from "@sandbox/data/approval-rules";
import { contents } from "@sandbox/data/contents";
import { goalCategories } from "@sandbox/personal-finance/data/goal-categories";
import { screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import type { GoalProduct } from "@/records/goals";
import { bank } from "@/test/bank";
import { choose, enter, open, openNewestRequest, press } from "@/test/open";
import { interestSlabs } from "./interest-slabs";

/**
 * Only the name, type and size of the file matter here. Its content is zeros, not a real image.
 */
const png = (name: string, size = 10) => new File([new Uint8Array(size)], name, { type: "image/png" });

test("a category needs a picture that isn't too large, and customers can choose it once it's approved", async () => {
  await open("goal-category-create", { as: "adminmaker" });
  await enter("Category Code", "WEDDING");
  await enter("Category Name", "Wedding");
  await enter("Expiry Date", "2099-12-31");
  await choose("Product", "Home Builder");
  expect(await screen.findByText("1 to 10 years")).toBeVisible();
  const picture = await screen.findByLabelText(/Goal Category Image/);
  // One byte above the limit. A kilobyte counts as 1000 bytes here, so 1000 KB are 1,000,000
  // bytes.
  await userEvent.upload(picture, png("large.png", 1_000_001));
  expect(await screen.findByText(/exceeds the maximum permissible size of 1000 KB/)).toBeVisible();
  // Saving with the refused picture must not leave the form: the next upload uses the same input
  // again.
  await press("Save");
  // Exactly the limit, which has to be accepted.
  await userEvent.upload(picture, png("rings.png", 1_000_000));
  await press("Add Sub Category");
  // The category's own fields have the same labels. Those of the new subcategory come last in the
  // document.
  await userEvent.type(screen.getAllByRole("textbox", { name: "Category Name" }).at(-1)!, "Rings");
  await userEvent.type(screen.getAllByRole("textbox", { name: "Category Code" }).at(-1)!, "RINGS");
  await press("Save");
  await press("Confirm");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();
  const subCategories = [{ categoryCode: "RINGS", categoryName: "Rings", expiryDate: "2099-12-31" }];
  // The list also has to match in length, so this proves that the earlier attempt to save sent
  // nothing.
  expect(bank.sent("POST goals/categories")).toMatchObject([{ categoryCode: "WEDDING", productId: "GL02", subCategories }]);

  await openNewestRequest("adminapprover");
  expect(await screen.findByText("Home Builder")).toBeVisible();
  expect(await screen.findByRole("img", { name: "Goal Category Image" })).toBeVisible();
  await press("Approve");
  await screen.findByText("Completed");
  // Approval is what makes the category available, so the customer's selection is opened only
  // after it.
  await open("goal-category-selection");
  expect((await screen.findAllByRole("button", { name: /Wedding/ })).at(-1)).toBeVisible();
});

test("a category keeps its subcategories and its picture when its name changes", async () => {
  await open("", { as: "adminmaker" }); // the home page has a card that leads to the categories
  await press("Goal Category");
  await press("Search");
  const list = await screen.findByRole("table", { name: "Category List Details" });
  // Expired categories stay in the staff's list. The query would also fail if more than one were
  // marked so.
  expect(await within(list).findByText("Expired")).toBeVisible();
  await userEvent.click(within(list).getByRole("button", { name: /VACATION/ }));
  await press("Edit");
  await enter("Category Name", "Holidays");
  await press("Save");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  const [sent] = bank.sent("PUT goals/categories/GC03") as { subCategories: object[]; contentId: object }[];
  // No picture was uploaded, so the request has to carry the id of the present one. Without it,
  // renaming would lose the picture.
  expect(sent).toMatchObject({ categoryName: "Holidays", contentId: { value: "9000000023" } });
  expect(sent!.subCategories).toHaveLength(3);
  // The parent's id isn't among the entries that the form keeps. sentOf adds it to each
  // subcategory when the request is built.
  expect(sent!.subCategories[0]).toMatchObject({ categoryId: "GC0301", parentCategory: "GC03" });
});

test("if all subcategories are deleted, the approver sees them struck out", async () => {
  await open("goal-category-view", { as: "adminmaker", params: { categoryId: "GC03" } });
  await press("Edit");
  // Each row is looked up afresh, because deleting one renders the list again. The pattern expects
  // the name and a space at the start of the row's summary.
  for (const name of ["Beach", "Mountains", "Cruise"])
    await userEvent.click(
      within((await screen.findByText(new RegExp(`^${name} `))).closest("li")!).getByRole("button", { name: "Delete" }),
    );
  await press("Save");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  // sentOf sends null instead of an empty list when no subcategory is left.
  expect(bank.sent("PUT goals/categories/GC03")).toMatchObject([{ subCategories: null }]);
  await openNewestRequest("adminapprover");
  const gone = await within(await screen.findByRole("table", { name: "Sub Categories" })).findAllByText(/Beach|Mountains|Cruise/);
  // Finding the names isn't enough, as they'd also be found if nothing were deleted. Each has to
  // be inside a `del` element.
  expect(gone.map((part) => part.closest("del") !== null)).toEqual([true, true, true]);
});

test("if a category's picture is replaced, its maker and its approver also see the previous one", async () => {
  await open("goal-category-view", { as: "adminmaker", params: { categoryId: "GC02" } });
  await press("Edit");
  await userEvent.upload(await screen.findByLabelText(/Goal Category Image/), png("car.png"));
  await press("Save");
  // Used for the maker's review and for the approver's view, which have to show the same. The
  // comparison of positions proves that the former picture's caption comes before the new one's.
  const both = () => {
    expect(screen.getAllByRole("img", { name: "Goal Category Image" })).toHaveLength(2);
    expect(screen.getByText("Former Image").compareDocumentPosition(screen.getByText("New Image"))).toBe(Node.DOCUMENT_POSITION_FOLLOWING);
  };
  await screen.findByRole("button", { name: "Confirm" });
  await waitFor(both);
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  await openNewestRequest("adminapprover");
  await waitFor(both);

  await press("Request Modification");
  await screen.findByText("Sent Back for Modification.");
  await openNewestRequest("adminmaker");
  await press("Edit");
  // The chosen file is still there after the request was sent back, so the maker can save without
  // choosing it again.
  expect(await screen.findByText("car.png")).toBeVisible();
  await press("Save");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  const [first, again] = bank.sent("PUT goals/categories/GC02") as { contentId: object }[];
  // Sending the request again has to refer to the content of the first attempt, not to a second
  // upload of the same picture.
  expect(again!.contentId).toEqual(first!.contentId);
});

test.each([true, false])("the previous picture of a category is deleted once the new one is in use: with an approver %s", async (waits) => {
  // Changes the sandbox's shared rule before the first screen opens, so the change completes
  // without an approver.
  if (!waits) rules.find(({ ruleName }) => ruleName === "OFFICE")!.approvalRequired = false;
  // Read before the edit, while the category still refers to the old picture.
  const former = goalCategories.find(({ categoryId }) => categoryId === "GC02")!.contentId!.value;
  // A function, because the contents are searched anew at each check.
  const isKept = () => contents.some(({ contentId }) => contentId.value === former);
  await open("goal-category-view", { as: "adminmaker", params: { categoryId: "GC02" } });
  await press("Edit");
  await userEvent.upload(await screen.findByLabelText(/Goal Category Image/), png("car.png"));
  await press("Save");
  await press("Confirm");
  await screen.findByText(waits ? "Pending for Approval" : "Completed");
  // saveCategory drops the old picture only if the answer is completed. While approval is pending,
  // the approver still needs it for the comparison.
  expect(isKept()).toBe(waits);
  if (!waits) return;
  await openNewestRequest("adminapprover");
  await press("Approve");
  await screen.findByText("Completed");
  expect(isKept()).toBe(false);
});

test("interest rates are shown by ranges of amounts and terms", () => {
  // Gives the rates 0, 1.5, 4.5 and 6 for terms of 0, 6, 18 and 24 months, so each rate reveals
  // the term it came from.
  const rates = [0, 6, 18, 24].map((months) => ({ term: { months }, rate: months / 4 }));
  const slab = (amount: number) => ({ amount: { amount }, interestSlabRateList: rates });
  const ranges = (...slabs: ReturnType<typeof slab>[]) =>
    interestSlabs({ goalAmountParameters: [{ currency: "INR", interestRate: { slabs } }] } as unknown as GoalProduct);
  // A single slab has no upper end, so its own amount of 1000 doesn't appear. The escape is the
  // non-breaking space after the currency sign.
  expect(ranges(slab(1000)).map(({ range }) => range)).toEqual(["₹\u00a01.00 and above"]);
  const [first, second] = ranges(slab(1000), slab(5000));
  // A slab's amount is the upper end of its range, and the next range starts one unit above it.
  // The last is open, so 5000 isn't shown either.
  expect([first!.range, second!.range]).toEqual(["₹\u00a01.00 to ₹\u00a01,000.00", "₹\u00a01,001.00 and above"]);
  // Four terms make three ranges, each with the rate of its later term: 0 to 6 months has 1.5%,
  // the rate of 6 months.
  expect(second!.rates).toEqual([
    { range: "0 months to 6 months", rate: "1.5%" },
    { range: "6 months to 1 year 6 months", rate: "4.5%" },
    { range: "1 year 6 months to 2 years", rate: "6%" },
  ]);
});
