import { observable } from "mobx";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { type Baseline, readBaseline } from "@/base-models/service/changes";
import type { DraftStore, SavedState } from "@/records/trade-applications";
import type { TradeApplication } from "@/records/trade-finance";

export interface Saved {
  id: string;
  name: string;
  visibility?: TradeApplication["visibility"];
  /** The record as stored at the bank at this time, to notice changes that are made elsewhere. Undefined if it can't be read. */
  began: Promise<Baseline | undefined>;
}

export const savedAs = <Form extends TradeApplication>(
  { read }: Pick<DraftStore<Form>, "read">,
  state: SavedState,
  saved: Omit<Saved, "began">,
): Saved => ({ ...saved, began: unlessFailed(() => readBaseline(() => read(state, saved.id))) });

/** The records that are replaced by saving: those with which the form was opened, or that it has saved itself. */
export interface Kept extends Record<SavedState, Saved | null> {
  /** The record with which the form was opened. Null if there was none, or if it belongs to another user. */
  opened: (Saved & { state: SavedState }) | null;
}

/**
 * Returns the records that are replaced by saving. A template of another user never is. If the bank doesn't say whose record it is, only a
 * public template may belong to another user.
 */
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
