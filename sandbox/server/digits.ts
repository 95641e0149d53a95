import { randomInt } from "node:crypto";

/** A number of so many digits that nobody can guess: for references, keys and codes. */
export const digits = (count: number): string => Array.from({ length: count }, () => randomInt(10)).join("");
