import { bankProperty } from "@/base-models/bank-property";
import { unlessLate } from "@/base-models/calls/unless-late";

/** The ids of the products that a property of the bank names. Without it the bank refuses later what such a product doesn't allow. */
const fetchProducts = async (property: string): Promise<readonly string[]> =>
  (await unlessLate(() => bankProperty("dayoneconfig", property, { showMessage: false })))?.split(",").map((id) => id.trim()) ?? [];

/** Which maturity instructions a product allows. */
export async function fetchInstructionRules(): Promise<(productId: string) => (code: string) => boolean> {
  const [notRenewedWhole, onlyClosed] = await Promise.all(
    ["CZ_TD_PRODUCTS_NOT_ROLLOVER_I", "CZ_TD_PRODUCTS_ROLLOVER_A_ONLY"].map(fetchProducts),
  );
  return (productId) => (code) => {
    if (notRenewedWhole!.includes(productId)) return code !== "I";
    return !onlyClosed!.includes(productId) || code === "A";
  };
}

/** The days that some products run, neither more nor less. */
export async function fetchFixedDays(): Promise<(productId: string) => number | undefined> {
  const [three, four] = await Promise.all(["CZ_TD_PRODUCTS_333_DAYS", "CZ_TD_PRODUCTS_444_DAYS"].map(fetchProducts));
  return (productId) => (three!.includes(productId) ? 333 : four!.includes(productId) ? 444 : undefined);
}
