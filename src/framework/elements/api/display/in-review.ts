import { createContext } from "react";

/** True if the user confirms or approves the content, or reads it on the confirm screen. Nothing may then be hidden behind a button. */
export const InReview = createContext(false);
