import { createContext } from "react";

/** Set where somebody confirms or approves what is shown: nothing of it stands behind an arrow. */
export const InReview = createContext(false);
