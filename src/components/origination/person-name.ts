/** A name has letters of any script, and what stands between them. */
export const nameRule = (message: string) => (name: string) => !/^[\p{L}\p{M}\p{Join_C} .'’-]+$/u.test(name) && message;
