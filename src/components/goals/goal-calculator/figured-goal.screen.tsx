/*
 * Restores a goal from the plain strings of an address and opens the calculator with its result
 * already filled in. Only ids and entered figures come from the address. Category, product and
 * contributions are fetched or calculated anew, so the result follows the present offer. If the
 * category, its product or the requested subcategory can't be found, the customer starts again at
 * the choice of a category.
 */
import { reading } from "@/base-models/calls/reading";
import { Component } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { type ComponentParams, fromAddress, screen } from "@/framework/screen";
import type { GoalFrequency } from "@/records/goals";
import { boundsOf, type PlannedGoal } from "../goal";
import { calculate, fetchCategories, fetchCategory, fetchProducts } from "../model";
import { nls } from "./texts";

/** A calculated goal, as it's written in an address. */
export interface Figured {
  category: string;
  /**
   * The id of the subcategory, or an empty string if the goal has none.
   */
  part: string;
  amount: string;
  saved: string;
  years: string;
  months: string;
  frequency: GoalFrequency;
}

/** Reads the category and the product of a goal, and calculates it again. Null if it's no longer offered. */
async function plannedAgain({ amount, saved, years, months, frequency, ...ids }: Figured): Promise<PlannedGoal | null> {
  // Neither list depends on the other, so both are requested together. The product is then found
  // through the category.
  const [categories, products] = await Promise.all([fetchCategories(), fetchProducts()]);
  const category = categories.find(({ categoryId }) => categoryId === ids.category);
  const product = products.find(({ productId }) => productId === category?.productId);
  if (!category || !product) return null;
  // Subcategories are read only if the address names one, which saves a request for the other
  // goals.
  const { subCategories } = ids.part ? await fetchCategory(category.categoryId) : {};
  const subCategory = subCategories?.find(({ categoryId }) => categoryId === ids.part);
  // A subcategory that's gone ends the attempt. Otherwise the goal would silently continue for the
  // whole category.
  if (ids.part && !subCategory) return null;
  const { currency } = boundsOf(product);
  const calculated = await calculate({
    categoryId: category.categoryId,
    subCategoryId: subCategory?.categoryId,
    targetAmount: { currency, amount: +amount },
    initialDepositAmount: { currency, amount: +saved },
    tenure: { year: +years, month: +months },
    frequency,
  });
  // Both the entered amount and the calculation are passed on: the calculator fills its target
  // from the first, and its savings, tenure and frequency from the second.
  return { category, subCategory, product, goalAmount: +amount, calculated };
}

/** Continues with a goal that the customer calculated before logging in. */
const figuredGoal = screen(
  ({ params }: ComponentParams<Figured>) => ({ planned: reading(() => plannedAgain(params)) }),
  ({ planned }) => (
    <Loaded reading={planned}>
      {(transferDTO) =>
        transferDTO ? (
          <Component name="goal-calculator" params={{ transferDTO }} />
        ) : (
          <Component name="goal-category-select" params={{ calculateGoal: true }} />
        )
      }
    </Loaded>
  ),
  { heading: nls.header, reads: "planned" },
);

/**
 * Describes one to twelve digits, optionally with one to three decimals, such as 2500.125.
 */
const number = /\d{1,12}(\.\d{1,3})?/;

/**
 * The keys have to match the members of Figured, and the frequencies those of periodsAYear in the
 * calculator. A subcategory may be empty, a category may not.
 */
export default fromAddress(
  { category: /\w+/, part: /\w*/, amount: number, saved: number, years: /\d\d?/, months: /\d\d?/, frequency: /Monthly|Weekly|Quarterly/ },
  figuredGoal,
  true,
);
