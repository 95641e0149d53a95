/** The pictures that the bank takes: not 102,400 bytes, as elsewhere. */
export const images = { types: ["png", "jpg", "jpeg", "gif"], maxSize: 100_000 };
