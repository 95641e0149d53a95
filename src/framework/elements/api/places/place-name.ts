/** True if a text can be the name of a city, a state or a bank, in any script. */
export const isPlaceName = (text: string): boolean => /^[\p{L}\p{M}\d .,&/'’()-]+$/u.test(text);
