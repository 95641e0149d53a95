import { observable } from "mobx";
import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { TradeApplication } from "@/records/trade-finance";

export type SavedState = "TEMPLATE" | "DRAFT";

/** A template or draft as its list tells of it. */
export type Listed<Form> = Form & {
  productName?: string;
  applicantName?: string;
  /** Who has saved it. */
  userName?: string;
  applicationDate?: string;
  lastUpdatedDate?: string;
};

/** Where the bank keeps the templates and drafts of one kind of application. */
export interface Shelf<Form extends TradeApplication> {
  list(state: SavedState): Promise<readonly Listed<Form>[]>;
  read(state: SavedState, id: string): Promise<Form>;
  idOf(form: Partial<Form>): string | undefined;
  /** Answers the new record's id. */
  add(form: Form): Promise<string>;
  change(id: string, form: Form): Promise<Answer>;
  remove(id: string): Promise<Answer<{ status?: { result?: string } }>>;
}

interface Names<Form> {
  /** The members under which the bank answers a list and a single record. */
  many: string;
  one: string;
  /** The member that holds a record's key. */
  key: keyof Form & string;
}

/** `shelf("letterofcredits", { many: "letterOfCreditDTOs", one: "letterOfCredit", key: "id" })` */
export function shelf<Form extends TradeApplication>(
  address: "letterofcredits" | "bankguarantees" | "bills",
  { many, one, key }: Names<Form>,
): Shelf<Form> {
  const places = { TEMPLATE: `${address}/templates`, DRAFT: `${address}/drafts` } as const;
  const idOf = (form: Partial<Form>) => form[key] as string | undefined;
  return {
    idOf,
    async list(state) {
      const answer: Record<string, readonly Listed<Form>[] | undefined> = await baseService.fetch({ url: places[state] });
      return answer[many] ?? [];
    },
    async read(state, id) {
      const answer: Record<string, Form> = await baseService.fetch({ url: `${places[state]}/{id}` }, { id });
      return answer[one]!;
    },
    async add(form) {
      const answer: Record<string, Partial<Form>> = await baseService.add({ url: address, data: JSON.stringify(form) });
      return idOf(answer[one]!)!;
    },
    change: (id, form) => baseService.update({ url: `${address}/{id}`, data: JSON.stringify(form) }, { id }),
    remove: (id) => baseService.remove({ url: `${address}/{id}` }, { id }),
  };
}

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

/** A template of somebody else is only begun with. */
export function keptOf<Form extends TradeApplication>({ idOf }: Pick<Shelf<Form>, "idOf">, form?: Partial<Form>): Kept {
  const { state, name = "", visibility, currentUser } = form ?? {};
  const id = form && idOf(form);
  const own = id && currentUser && state && state !== "INITIATED" ? { id, name, visibility } : null;
  return observable({
    TEMPLATE: state === "TEMPLATE" ? own : null,
    DRAFT: state === "DRAFT" ? own : null,
    opened: own && { ...own, state: state as SavedState },
  });
}
