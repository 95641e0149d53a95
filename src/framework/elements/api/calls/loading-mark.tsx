/** Stands where something will come that keeps no place: a page that is on its way shows nothing below it before. */
export const LoadingMark = () => <span data-coming hidden />;
