import { observable } from "mobx";

/** Grows with each request that a widget has sent, so that those beside it which count requests read anew. */
export const sentHere = observable.box(0);
