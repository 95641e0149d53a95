export type Members = Record<string, unknown>;

/** Whether it is a record: a list, a day or a file is none. */
export const isRecord = (value: unknown): value is Members =>
  typeof value === "object" && value !== null && [Object.prototype, null].includes(Object.getPrototypeOf(value));

/** Whether there is something within it: a record, a list or anything else that is no plain value. */
export const isObject = (value: unknown): value is Members => typeof value === "object" && value !== null;
