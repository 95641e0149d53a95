import type { Rule } from "@/base-models/validations";

/** The rules with which the bank's layer replaces the framework's own. */
export interface Overrides {
  /** Returns a function that writes amounts of a currency with its sign. */
  amountWriter(sign: string, currency: string): (amount: number) => string;
  /** Validations that replace the rules of the standard sets of the same names, or are added to them. */
  validations: Record<string, Rule[]>;
}

const found = import.meta.glob<Overrides>("/src/extensions/override/index.ts", { eager: true, import: "default" });

/** The default export of the bank's `override/index.ts`. Empty if there is none. */
export const overrides: Partial<Overrides> = Object.values(found)[0] ?? {};
