import { AsyncLocalStorage } from "node:async_hooks";
import { digits } from "./digits";

const present = new AsyncLocalStorage<string>();

/** Carries out a transaction. Everything that it books or stores gets its number, so that the customer sees the same one everywhere. */
export const numbered = <T>(number: string, run: () => T): T => present.run(number, run);

/** The number of the transaction that is being carried out. If there is none, or if its number is already in the same list, a new one. */
export function newReference(length: number, isTaken: (number: string) => boolean = () => false): string {
  const number = present.getStore();
  return number && !isTaken(number) ? number : digits(length);
}
