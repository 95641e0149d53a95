/** Returns a rule for names. They can contain letters of any script, and characters such as hyphens and apostrophes. */
export const nameRule = (message: string) => (name: string) => !/^[\p{L}\p{M}\p{Join_C} .'’-]+$/u.test(name) && message;
