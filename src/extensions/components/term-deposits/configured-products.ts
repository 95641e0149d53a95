import { bankProperty } from "@/base-models/bank-property";
import { unlessFailed } from "@/base-models/calls/unless-failed";

/**
 * Returns the product IDs in a configuration value of the bank. If it can't be read, the list is empty, and the bank refuses later what
 * these products don't allow.
 */
const fetchProducts = async (property: string): Promise<readonly string[]> =>
  (await unlessFailed(() => bankProperty("dayoneconfig", property, { showMessage: false })))?.split(",").map((id) => id.trim()) ?? [];

/** Returns a function that checks whether a product allows a maturity instruction. */
export async function fetchInstructionRules(): Promise<(productId: string) => (code: string) => boolean> {
  const [notRenewedWhole, onlyClosed] = await Promise.all(
    ["CZ_TD_PRODUCTS_NOT_ROLLOVER_I", "CZ_TD_PRODUCTS_ROLLOVER_A_ONLY"].map(fetchProducts),
  );
  return (productId) => (code) => {
    if (notRenewedWhole!.includes(productId)) return code !== "I";
    return !onlyClosed!.includes(productId) || code === "A";
  };
}

/** Returns a function that returns a product's fixed number of days. Undefined if its tenure can be chosen. */
export async function fetchFixedDays(): Promise<(productId: string) => number | undefined> {
  const [three, four] = await Promise.all(["CZ_TD_PRODUCTS_333_DAYS", "CZ_TD_PRODUCTS_444_DAYS"].map(fetchProducts));
  return (productId) => (three!.includes(productId) ? 333 : four!.includes(productId) ? 444 : undefined);
}
