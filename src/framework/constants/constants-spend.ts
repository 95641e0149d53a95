/**
 * Relative service addresses for spend categories; reading and editing one share this address.
 */
const category = "expenditures/categories/{categoryId}";

export const URL = {
  GET_CATEGORY_LIST: "expenditures/categories?categoryName={categoryName}&categoryCode={categoryCode}",
  CREATE_CATEGORY: "expenditures/categories",
  READ_CATEGORY: category,
  EDIT_CATEGORY: category,
} as const;
