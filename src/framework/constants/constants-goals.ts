/**
 * Relative service addresses for savings goals, their categories, products and calculations.
 * Reading and updating a category share this one address, so the two requests must differ in
 * something other than the address.
 */
const category = "goals/categories/{categoryId}";

/**
 * In GET_CATEGORY_LIST and GET_NETWORK_TYPE the placeholders stand in the query, elsewhere in the
 * path.
 */
export const URL = {
  GET_CATEGORY_LIST: "goals/categories?categoryName={categoryName}&categoryCode={categoryCode}&status={status}",
  CREATE_CATEGORY: "goals/categories",
  READ_CATEGORY: category,
  UPDATE_CATEGORY: category,
  GET_PRODUCTS: "goals/products",
  READ_PRODUCT: "goals/products/{productId}",
  CALCULATE: "goals/calculator",
  FETCH_CALCULATION: "goals/calculator/calculations/{calculationId}",
  SAVE_CALCULATION: "goals/calculator/calculations",
  GET_BRANCHES: "locations/country/all/city/all/branchCode/",
  GET_DOMESTIC_REGION: "enumerations/domesticRegion",
  GET_NETWORK_TYPE: "enumerations/networkType?REGION={region}",
  VERIFY_DOMESTIC_CLEARING_CODE: "financialInstitution/domesticClearingDetails/{domesticClearingCodeType}/{domesticClearingCode}",
  CREATE_GOAL_ACCOUNT: "goals",
} as const;
