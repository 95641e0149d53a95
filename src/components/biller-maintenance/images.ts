/** The types and the size of pictures that the bank accepts for billers. The limit is 100,000 bytes, not 102,400 as elsewhere. */
export const images = { types: ["png", "jpg", "jpeg", "gif"], maxSize: 100_000 };
