import { randomInt } from "node:crypto";

/** A random number with this many digits, for references, keys and codes. It can't be guessed. */
export const digits = (count: number): string => Array.from({ length: count }, () => randomInt(10)).join("");
