import { observable } from "mobx";

/** Increases with each uploaded file, so that widgets that count requests can reload. */
export const sentHere = observable.box(0);
