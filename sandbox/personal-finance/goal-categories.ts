/*
 * Serves the goal categories: anyone can list and read them, and administrators can add or change
 * them. Both kinds of change take the same body, pass it through check and shape it with kept. A
 * new category is then pushed to the shared list, while an existing one is overwritten in place.
 * Lists go through listed, which adds the product's name and the computed status, so searching by
 * status uses the value of the day.
 */
import { contents } from "../data/contents";
import { isLater, today } from "../server/clock";
import { digits } from "../server/digits";
import { findOrRefuse, where } from "../server/records";
import { refuse, say } from "../server/refusal";
import { by, get, post, put, task } from "../server/resource";
import { listOf, type Shaped, wholeRecord } from "../server/shape";
import { type GoalCategory, goalCategories, statusOf } from "./data/goal-categories";
import { goalProducts } from "./data/goal-products";

const takes = wholeRecord({
  categoryCode: "text",
  categoryName: "text",
  productId: "text",
  expiryDate: "date",
  "categoryId?": "text",
  "parentCategory?": "text",
  contentId: { value: "text" },
  "status?": "text",
  "subCategories?": listOf({
    categoryCode: "text",
    categoryName: "text",
    expiryDate: "date",
    "categoryId?": "text",
    "parentCategory?": "text",
  }),
});

type Sent = Shaped<typeof takes>;

/** A category as lists return it. Its subcategories and expiry date are only returned by its own address. */
const listed = ({ subCategories: _, expiryDate, isDeleted, ...category }: GoalCategory) => {
  // A single category with an unknown product would make the whole list fail. check keeps such
  // categories from being stored.
  const { productName, productType } = findOrRefuse(goalProducts, category.productId, "productId");
  return { ...category, productName, productType, status: statusOf({ expiryDate, isDeleted }) };
};

/** Refuses a category if its product or picture doesn't exist, if one of its codes is in use, or if it's new but has already expired. */
function check({ categoryCode, subCategories = [], productId, contentId, expiryDate }: Sent, own?: GoalCategory): void {
  findOrRefuse(goalProducts, productId, "productId");
  findOrRefuse(contents, contentId.value, "contentId");
  // Categories and subcategories share one set of codes. The category being changed is left out
  // together with its subcategories, so it can keep its codes.
  const taken = new Set(
    goalCategories
      .filter((other) => other !== own)
      .flatMap((other) => [other, ...(other.subCategories ?? [])].map((entry) => entry.categoryCode)),
  );
  for (const code of [categoryCode, ...subCategories.map((sub) => sub.categoryCode)]) {
    if (taken.has(code)) refuse("PERN_GOL_0040", say`The code ${code} is in use.`);
    // Adding each code as it passes also catches repeats within the request, such as a subcategory
    // with its parent's code.
    taken.add(code);
  }
  // Today's date still passes. An existing category may be given a past date, which ends its
  // active status.
  for (const date of [expiryDate, ...subCategories.map((sub) => sub.expiryDate)])
    if (date.slice(0, 10) < today() && !own) refuse("PERN_GOL_0041", "A category can't expire before it is offered.");
}

/**
 * A sent status or parent id is ignored: the parent is set to `categoryId`, and the status is
 * computed when listing. A body without subcategories stores null.
 */
const kept = ({ categoryCode, categoryName, productId, expiryDate, contentId, subCategories }: Sent, categoryId: string): GoalCategory => ({
  categoryId,
  categoryCode,
  categoryName,
  productId,
  expiryDate: expiryDate.slice(0, 10),
  contentId: { value: contentId.value },
  subCategories:
    subCategories?.map((sub) => ({
      categoryId: sub.categoryId ?? digits(6),
      categoryCode: sub.categoryCode,
      categoryName: sub.categoryName,
      expiryDate: sub.expiryDate.slice(0, 10),
      parentCategory: categoryId,
    })) ?? null,
});

export default [
  by("anyone", [
    get("goals/categories", ({ query }) => ({
      goalCategories: where(goalCategories.map(listed), query, "categoryName~", "categoryCode~", "status"),
    })),
    get("goals/categories/{categoryId}", ({ categoryId }) => ({
      goalCategoryDetails: findOrRefuse(goalCategories, categoryId, "categoryId"),
    })),
  ]),
  by(
    ["ADMIN"],
    task("CH_M_GCT", "Goal Category Maintenance", [
      post("goals/categories", takes, ({ body }) => {
        check(body);
        const category = kept(body, digits(6));
        goalCategories.push(category);
        return { categoryId: category.categoryId };
      }),
      put("goals/categories/{categoryId}", takes, ({ categoryId, body }) => {
        const category = findOrRefuse(goalCategories, categoryId, "categoryId");
        check(body, category);
        // Read before Object.assign replaces it, because the former picture couldn't be identified
        // afterwards.
        const before = category.contentId?.value;
        // The record stays the same object, so `isDeleted`, which kept doesn't return, survives.
        // Subcategories are replaced as a whole, so those missing from the body are gone.
        Object.assign(category, kept(body, categoryId));
        const picture = contents.findIndex(({ contentId }) => contentId.value === before);
        // If the change is made at once, the user's page deletes the former picture. After an approval, the bank has to do it.
        if (isLater() && before !== category.contentId?.value && picture >= 0) contents.splice(picture, 1);
      }),
    ]),
  ),
];
