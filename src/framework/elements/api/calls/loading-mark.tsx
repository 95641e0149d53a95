/** Marks the place of something that is still loading and has no placeholder. A page that is still loading shows nothing below it. */
export const LoadingMark = () => <span data-coming hidden />;
