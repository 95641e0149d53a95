import { observable, toJS } from "mobx";
import type { ReactNode } from "react";
import type { Answer } from "@/framework/base-models/request";
import type { DashboardContext } from "@/framework/dashboard-context";
import { type ComponentParams, type Showing, screen, viewModel } from "@/framework/screen";
import { nls } from "@/resources/nls/generic";
import { Loaded } from "../calls/loaded";
import { type Reading, reading } from "../calls/reading";
import type { Action } from "../display/action";
import type { Refilled } from "./entries";
import { type FlowRules, flow } from "./flow";
import { RecordPage } from "./record-page";

type Shared<Item extends object, T extends Answer> = Pick<
  FlowRules<object, Item, Item, T>,
  "rows" | "details" | "banner" | "alike" | "kept" | "send" | "then" | "messages" | "confirmation" | "buttons" | "review"
>;

interface Names {
  CREATE?: string;
  EDIT?: string;
  VIEW?: string;
}

export interface MaintenanceRules<Params extends object, Item extends object, T extends Answer> extends Shared<Item, T> {
  /** What is done in each step, for the headings and the confirm screen. A record without a name for its editing can't be edited. */
  names: Names | ((record: Item) => Names);
  /** How to get the record that the screen was opened for; nothing for a new one. */
  read?: (params: Params) => (() => Item | Promise<Item>) | undefined | false | "";
  /** Reads the record of a request for its approver, where `read` takes other parameters than the record's own members. */
  before?: (record: Item) => Promise<Item | undefined>;
  /** What a new one begins with. */
  create?: (params: Params) => Item;
  isNew: (record: Item) => boolean;
  /** The fields for an observable copy of the record; `edited` is the record as it was. */
  fields: (record: Item, params: Params & Editing<Item>) => ReactNode;
  /** What else can be done with a record that is viewed, such as deleting it. */
  actions?: (record: Item, dashboard: DashboardContext) => readonly (Action | false | null | undefined)[];
}

/** Each step is a page of its own: the form is opened with the record to edit. */
interface Editing<Item> extends Refilled {
  edited?: Item;
}

/** What the page shows: the record, or the form for it. */
interface Page<Item> extends Showing {
  record?: Reading<Item>;
  edit?: (record: Item) => unknown;
  form?: Showing;
}

/** A record that is viewed, created or edited, reviewed, and sent: the default export of `<component>.flow.tsx`. */
export function maintenance<Params extends object, Item extends object, T extends Answer>(rules: MaintenanceRules<Params, Item, T>) {
  const { names, read, before, create, isNew, fields, actions, ...shared } = rules;
  const present = before ?? ((record: Item) => (read?.(record as unknown as Params) || undefined)?.());
  const namesOf = (record: Item) => (typeof names === "function" ? names(record) : names);
  const nameOf = (record: Item) => namesOf(record)[isNew(record) ? "CREATE" : "EDIT"] ?? "";
  const { form, review } = flow<Params & Editing<Item>, Item, Item, T>({
    ...shared,
    transactionName: nameOf,
    heading: ({ edited }) => nameOf(edited!),
    buttons: { review: nls.common.save, ...shared.buttons },
    start: ({ edited }) => observable(structuredClone(toJS(edited!))),
    fields,
    request: (record) => toJS(record),
    before: (record, { edited }, makesNew = isNew(record)) => !makesNew && (edited ?? present(record)),
  });

  const page = (component: ComponentParams<Params & Editing<Item>>): Page<Item> => {
    const { params, dashboard, name } = component;
    const found = read?.(params);
    const isSentBack = !!params.refilled;
    // Who goes on with a request begins with the record as it is by now.
    if ((params.edited && !isSentBack) || !found) {
      const vm: Showing = form.create({ ...component, params: { ...params, edited: params.edited ?? create!(params) } });
      return { form: vm, opened: () => vm.opened?.() };
    }
    const record = reading(async () => found());
    return viewModel({
      record,
      form: undefined as Showing | undefined,
      edit: (edited: Item) => dashboard.loadNamed(name, { ...params, edited }),
      async opened() {
        if (!this.form) await record.obtain();
        if (isSentBack && record.value) this.form ??= form.create({ ...component, params: { ...params, edited: record.value } });
        this.form?.opened?.();
      },
    });
  };

  return {
    rules,
    review,
    form: screen<Params, unknown, Page<Item>>(page, ({ form: vm, record: found, edit }, dashboard) =>
      vm ? (
        <form.Template vm={vm as never} dashboard={dashboard} />
      ) : (
        <Loaded reading={found!}>
          {(record) => (
            <RecordPage
              heading={namesOf(record).VIEW}
              rows={rules.rows(record, {})}
              onEdit={namesOf(record).EDIT ? () => edit!(record) : undefined}
              actions={actions?.(record, dashboard)}
            >
              {rules.details?.(record)}
            </RecordPage>
          )}
        </Loaded>
      ),
    ),
  };
}
