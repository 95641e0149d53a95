/** Languages that are written from right to left. */
export const rightToLeft = ["ar", "he", "ku", "fa", "ur", "dv", "ha", "ps", "yi"];
