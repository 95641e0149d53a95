import { observable } from "mobx";
import type { SavedState, Shelf } from "@/records/trade-applications";
import type { TradeApplication } from "@/records/trade-finance";

interface Saved {
  id: string;
  name: string;
  visibility?: TradeApplication["visibility"];
}

/** What saving writes over: the record that a form was opened with or has saved itself. */
export interface Kept extends Record<SavedState, Saved | null> {
  /** What the form was opened with, if it belongs to its user. */
  opened: (Saved & { state: SavedState }) | null;
}

/** A template of somebody else is only begun with. Drafts, and what isn't shared, nobody reads but their owner. */
export function keptOf<Form extends TradeApplication>({ idOf }: Pick<Shelf<Form>, "idOf">, form?: Partial<Form>): Kept {
  const { state, name = "", visibility, currentUser } = form ?? {};
  const id = form && idOf(form);
  const isOwn = currentUser ?? (state === "DRAFT" || visibility !== "PUBLIC");
  const own = id && isOwn && state && state !== "INITIATED" ? { id, name, visibility } : null;
  return observable({
    TEMPLATE: state === "TEMPLATE" ? own : null,
    DRAFT: state === "DRAFT" ? own : null,
    opened: own && { ...own, state: state as SavedState },
  });
}
