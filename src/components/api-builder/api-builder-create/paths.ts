import { nls } from "../api-builder.texts";

const { service: labels } = nls;

/** The paths to the values that the bank checks in a request to the service. */
export const paths = [
  ["partyPath", labels.party],
  ["accountPath", labels.account],
  ["amountPath", labels.amount],
  ["currencyPath", labels.currency],
] as const;

/** Returns the values at a path, such as "$.payments[*].amount". */
export function valuesAt(document: unknown, path: string): unknown[] {
  const steps = path.replace(/^\$/, "").match(/[\w-]+|\*/g) ?? [];
  return steps.reduce<unknown[]>(
    (found, step) =>
      found.flatMap((node) => {
        if (typeof node !== "object" || node === null) return [];
        if (step === "*") return Object.values(node);
        return Object.hasOwn(node, step) ? [(node as Record<string, unknown>)[step]] : [];
      }),
    [document],
  );
}
