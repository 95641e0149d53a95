import { observable } from "mobx";

/** Increases each time a widget has sent a request, so that widgets that count requests can reload. */
export const sentHere = observable.box(0);
