import type { TaxonomyField } from "@/framework/dashboard-context";
import type { Rule } from "./rule";

const rulesOf: Record<TaxonomyField["fieldType"], Rule["type"][]> = {
  TEXT: ["regExp", "length"],
  NUMBER: ["numberRange"],
  DATE: ["dateTimeRange"],
  OTHER: ["regExp"],
};

/** What the bank's definition of a record demands of one of its fields, in the form that a field element takes. */
export async function getTaxonomyValidator(definition: Promise<{ fields: TaxonomyField[] }>, id: string) {
  const field = (await definition).fields.find(({ idfield }) => idfield === id);
  if (!field) return { required: false, validator: [] };
  const { mandatory, fieldType, pattern = ".*", min, max } = field;
  return { required: mandatory, validator: rulesOf[fieldType].map((type) => ({ type, options: { pattern, min, max } }) as Rule) };
}
