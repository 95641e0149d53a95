import type { Rule } from "./rule";

/** What the bank demands of one field of its records. */
export interface TaxonomyField {
  idfield: string;
  mandatory: boolean;
  fieldType: "TEXT" | "NUMBER" | "DATE" | "OTHER";
  pattern?: string;
  /** Of a text's length, a number or a date. */
  min?: number | string;
  max?: number | string;
}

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
