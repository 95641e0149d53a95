import type { Rule } from "@/base-models/validations";

/** What the bank's layer puts in place of the framework's own rules. */
export interface Overrides {
  /** Writes the amounts of a currency, with its sign. */
  amountWriter(sign: string, currency: string): (amount: number) => string;
  /** Validations in place of, or beside, the standard sets of the same names. */
  validations: Record<string, Rule[]>;
}

const found = import.meta.glob<Overrides>("/src/extensions/override/index.ts", { eager: true, import: "default" });

/** The bank hands them over as the default export of its `override/index.ts`. */
export const overrides: Partial<Overrides> = Object.values(found)[0] ?? {};
