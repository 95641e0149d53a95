import { observable } from "mobx";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { type Baseline, readBaseline } from "@/base-models/service/changes";
import type { DraftStore, SavedState } from "@/records/trade-applications";
import type { TradeApplication } from "@/records/trade-finance";

export interface Saved {
  id: string;
  name: string;
  visibility?: TradeApplication["visibility"];
  /** As the bank has it until it is changed elsewhere. */
  began: Promise<Baseline | undefined>;
}

export const savedAs = <Form extends TradeApplication>(
  { read }: Pick<DraftStore<Form>, "read">,
  state: SavedState,
  saved: Omit<Saved, "began">,
): Saved => ({ ...saved, began: unlessFailed(() => readBaseline(() => read(state, saved.id))) });

/** What saving writes over: the record that a form was opened with or has saved itself. */
export interface Kept extends Record<SavedState, Saved | null> {
  /** What the form was opened with, if it belongs to its user. */
  opened: (Saved & { state: SavedState }) | null;
}

/** A template of somebody else is only begun with. Drafts, and what isn't shared, nobody reads but their owner. */
export function keptOf<Form extends TradeApplication>(shelf: Pick<DraftStore<Form>, "idOf" | "read">, form?: Partial<Form>): Kept {
  const { state, name = "", visibility, currentUser } = form ?? {};
  const id = form && shelf.idOf(form);
  const isOwn = currentUser ?? (state === "DRAFT" || visibility !== "PUBLIC");
  const own = id && isOwn && state && state !== "INITIATED" ? savedAs(shelf, state, { id, name, visibility }) : null;
  return observable(
    {
      TEMPLATE: state === "TEMPLATE" ? own : null,
      DRAFT: state === "DRAFT" ? own : null,
      opened: own && { ...own, state: state as SavedState },
    },
    {},
    { deep: false },
  );
}
