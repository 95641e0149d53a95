import { AsyncLocalStorage } from "node:async_hooks";
import { digits } from "./digits";

const present = new AsyncLocalStorage<string>();

/** Carries a transaction out. What is booked and kept by it bears its number: the customer reads one, wherever he looks. */
export const numbered = <T>(number: string, run: () => T): T => present.run(number, run);

/** The number of the transaction that is being carried out. Where there is none, or its number stands in the same list already, a new one. */
export function newReference(length: number, isTaken: (number: string) => boolean = () => false): string {
  const number = present.getStore();
  return number && !isTaken(number) ? number : digits(length);
}
