/*
 * Lists and maintains the categories of spends. The bank's categories and those of customers share
 * one list, and a partyId marks the ones that belong to a customer. Staff work on the bank's,
 * customers on their own, and both kinds of request pass through checkedCategory before the list
 * changes.
 */
import { findOrRefuse, where } from "../server/records";
import { by, get, post, put, task } from "../server/resource";
import { listOf } from "../server/shape";
import { categoriesFor, checkedCategory, type SpendCategory, spendCategories } from "./data/spend-categories";

/**
 * Serves for new and changed categories, of staff and customers alike. Sub-categories are one
 * level deep; a list inside one is accepted in any form.
 */
const takes = {
  code: "text",
  name: "text",
  "description?": "text",
  "contentId?": "any",
  "categoryId?": "text",
  "subCategoryList?": listOf({
    "categoryId?": "text",
    code: "text",
    name: "text",
    "description?": "text",
    "contentId?": "any",
    "subCategoryList?": "any",
  }),
} as const;

const banks = () => spendCategories.filter(({ partyId }) => !partyId);

/**
 * The answer to a new category holds just its ids, including those of its sub-categories.
 */
const keysOf = ({ categoryId, subCategoryList }: SpendCategory) => ({
  categoryId,
  subCategoryIdList: subCategoryList.map((sub) => sub.categoryId),
});

function add(category: SpendCategory) {
  spendCategories.push(category);
  return keysOf(category);
}

export default [
  /** Customers get the bank's categories and their own. Staff get only the bank's, which they maintain. */
  get("expenditures/categories", ({ user, query }) => ({
    spendCategoryList: where(user.segment === "ADMIN" ? banks() : categoriesFor(user), query, {
      // Name and code match on any part, ignoring case: "foo" finds "Food".
      categoryName: ({ name }, wanted) => name.toLowerCase().includes(wanted.toLowerCase()),
      categoryCode: ({ code }, wanted) => code.toLowerCase().includes(wanted.toLowerCase()),
    }),
  })),
  by(
    ["ADMIN"],
    [
      get("expenditures/categories/{categoryId}", ({ categoryId }) => ({ spendCategory: findOrRefuse(banks(), categoryId, "categoryId") })),
      task("CH_M_SCT", "Spend Category Maintenance", [
        post("expenditures/categories", takes, ({ body }) => add(checkedCategory(body, banks()))),
        put("expenditures/categories/{categoryId}", takes, ({ categoryId, body }) => {
          const category = findOrRefuse(banks(), categoryId, "categoryId");
          // Changes the stored object in place, so it keeps its position in the list. The category
          // itself is passed along so that the check knows which one is being changed.
          Object.assign(category, checkedCategory(body, banks(), category));
        }),
      ]),
    ],
  ),
  by(
    ["RETAIL"],
    [
      get("expenditures/spendUserCategories", ({ user }) => ({
        spendCategoryList: spendCategories.filter(({ partyId }) => partyId === user.party.id.value),
      })),
      post("expenditures/spendUserCategories", takes, ({ user, body }) =>
        add({ ...checkedCategory(body, categoriesFor(user)), partyId: user.party.id.value }),
      ),
      put("expenditures/spendUserCategories/{categoryId}", takes, ({ user, categoryId, body }) => {
        // The filter leaves out the bank's categories, which customers can see but not change.
        const category = findOrRefuse(
          categoriesFor(user).filter(({ partyId }) => partyId),
          categoryId,
          "categoryId",
        );
        // Checked against the bank's categories as well as the customer's own, as for a new one.
        Object.assign(category, checkedCategory(body, categoriesFor(user), category));
      }),
    ],
  ),
];
