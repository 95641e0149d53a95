export type Members = Record<string, unknown>;

/** True for a plain record, but not for a list, date or file. */
export const isRecord = (value: unknown): value is Members =>
  typeof value === "object" && value !== null && [Object.prototype, null].includes(Object.getPrototypeOf(value));

/** True for a record, a list or any other object. */
export const isObject = (value: unknown): value is Members => typeof value === "object" && value !== null;
