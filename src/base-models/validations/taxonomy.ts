import type { Rule } from "./rule";

/** The bank's rules for one field of a record. */
export interface TaxonomyField {
  idfield: string;
  mandatory: boolean;
  fieldType: "TEXT" | "NUMBER" | "DATE" | "OTHER";
  pattern?: string;
  /** The minimum: of the length for a text, otherwise of the number or date itself. */
  min?: number | string;
  max?: number | string;
}

const rulesOf: Record<TaxonomyField["fieldType"], Rule["type"][]> = {
  TEXT: ["regExp", "length"],
  NUMBER: ["numberRange"],
  DATE: ["dateTimeRange"],
  OTHER: ["regExp"],
};

/**
 * Returns the bank's rules for one field of a record, in the form that field elements take. A field without rules is optional and accepts
 * everything.
 */
export async function getTaxonomyValidator(definition: Promise<{ fields: TaxonomyField[] }>, id: string) {
  const field = (await definition).fields.find(({ idfield }) => idfield === id);
  if (!field) return { required: false, validator: [] };
  const { mandatory, fieldType, pattern = ".*", min, max } = field;
  return { required: mandatory, validator: rulesOf[fieldType].map((type) => ({ type, options: { pattern, min, max } }) as Rule) };
}
