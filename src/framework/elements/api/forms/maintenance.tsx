import { observable, toJS } from "mobx";
import type { ReactNode } from "react";
import { type Reading, reading } from "@/base-models/calls/reading";
import { restoreEmpty } from "@/base-models/left-out";
import type { Answer } from "@/base-models/request";
import type { DashboardContext } from "@/framework/dashboard-context";
import { type ComponentParams, type Lifecycle, screen } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { Loaded } from "../calls/loaded";
import type { Action } from "../display/action";
import { Help } from "../display/help";
import type { Form } from "./entries";
import { type ChangeKind, type FlowRules, flow } from "./flow";
import type { RecordPlace } from "./pending-approval";
import { RecordPage } from "./record-page";
import type { Refilled } from "./refill";

/** The rules of a flow that also apply to the form of a record. */
type Shared<Item extends object, Request extends object, T extends Answer, Names extends object> = Pick<
  FlowRules<object, Item, Request, T, object, Names>,
  | "reviewHeading"
  | "outcomeHeading"
  | "reviewData"
  | "empty"
  | "rows"
  | "details"
  | "banner"
  | "send"
  | "afterwards"
  | "messages"
  | "confirmation"
  | "followUps"
  | "buttons"
  | "cancelQuestion"
  | "consent"
  | "review"
  | "allowsMissing"
>;

interface Headings {
  CREATE?: string;
  EDIT?: string;
  VIEW?: string;
}

interface MaintenanceRules<
  Params extends object,
  Item extends object,
  T extends Answer,
  Request extends object = Item,
  Names extends object = object,
> extends Shared<Item, Request, T, Names> {
  /**
   * The headings of the pages, e.g. `{ CREATE: "Create Group" }`. Those for `CREATE` and `EDIT` also name the transaction on the confirm
   * screen. Records without a heading for `EDIT` can't be edited.
   */
  headings: Headings | ((record: Item) => Headings);
  /** The same page heading for viewing, creating and editing. What the page does then stands below it. */
  heading?: string | ((record: Item | Request) => string);
  /** The name of the transaction, if it isn't the form's heading. */
  transactionName?: (request: Request, known: ChangeKind) => string | undefined;
  /** Returns a function that reads the record for which the screen was opened. Returns nothing for a new record. */
  read?: (params: Params) => (() => Promise<Item | undefined>) | undefined | false | "";
  /**
   * Reads the current record by the request, e.g. for an approver. Needed if `read` takes parameters that aren't members of the request.
   */
  before?: (request: Request) => Promise<Item | undefined>;
  /**
   * Returns the initial values of a new record. They also stand in for values that the bank omits from existing records because they are
   * empty. For an approver, `params` is empty.
   */
  initialValues?: (params: Params) => Item;
  /** The same for the entries of the record's lists, if the bank may omit some of their values: `entries: { tokens: newToken }`. */
  entries?: { [List in keyof Item]?: () => object };
  isNew: (record: Item) => boolean;
  /** A note above the record and above its form. */
  note?: ReactNode;
  /** A note above the record while it's viewed, e.g. about what can be done with it. */
  viewNote?: ReactNode;
  /** True if there is also a "Cancel" button while a record is viewed. It leads to the module's home. */
  cancels?: boolean;
  /** The help topic shown next to a record that is viewed. */
  help?: string;
  /**
   * The address to which a change of an existing record is sent. If a change already awaits approval, a note above the fields says who has
   * requested it.
   */
  endpoint?: (record: Item) => RecordPlace;
  /** Converts the record to what is sent, if that differs: the values of the address and the members of the body. */
  request?: (record: Item) => Request;
  /** Returns the fields, which edit an observable copy of the record. `params.edited` is the record before the changes. */
  fields: (record: Item, params: Params & Editing<Item>) => ReactNode;
  /** Further actions for a record that is viewed, such as deleting it. */
  actions?: (record: Item, dashboard: DashboardContext, known: Names) => readonly (Action | false | null | undefined)[];
}

/** Viewing and editing are separate pages: the form is opened with the record to edit. */
interface Editing<Item> extends Refilled {
  edited?: Item;
}

/** A record that is viewed, with the request that would send it. The rows are made from that request. */
interface Viewed<Item, Request, Names> {
  record: Item;
  request: Request;
  known: Names & ChangeKind;
}

/** The form's own view model, as far as the page needs it. */
type EditForm = Lifecycle & Form;

/** The view model of the page: `found` while it shows the record, or `form` while it edits one. */
interface Page<Item, Request, Names> extends Lifecycle, Form {
  found?: Reading<Viewed<Item, Request, Names>>;
  edit?: (record: Item) => unknown;
  form?: EditForm;
}

/** Creates the pages to view, create and edit one kind of record, with their review: the default export of `<component>.flow.tsx`. */
export function maintenance<
  Params extends object,
  Item extends object,
  T extends Answer,
  Request extends object = Item,
  Names extends object = object,
>(rules: MaintenanceRules<Params, Item, T, Request, Names>) {
  const {
    headings,
    heading,
    transactionName,
    read,
    before,
    initialValues,
    entries,
    isNew,
    endpoint,
    note,
    viewNote,
    cancels,
    help,
    fields,
    actions,
    request: requestOf,
    ...shared
  } = rules;
  /** The record that each request was made from. `reviewData` may need members that aren't sent. */
  const records = new WeakMap<object, Item>();
  const sentOf = (record: Item) => {
    const sent = toJS(requestOf ? requestOf(record) : record) as Request;
    records.set(sent, record);
    return sent;
  };
  const present = before ?? ((request: Request) => (read?.(request as unknown as Params) || undefined)?.());
  /** Restores the empty values that the bank has omitted from a record and from the entries of its lists. */
  const whole = (record: Item, params: Partial<Params>): Item => {
    for (const [list, begun] of Object.entries<(() => object) | undefined>(entries ?? {}))
      for (const entry of (record[list as keyof Item] as object[] | undefined) ?? []) restoreEmpty(entry, begun!());
    return restoreEmpty({ ...record }, initialValues?.(params as Params) ?? {});
  };
  const readsOf = (params: Params) => {
    const readRecord = read?.(params);
    return (
      readRecord &&
      (async (): Promise<Item | undefined> => {
        const record = await readRecord();
        return record && { ...(rules.empty as object), ...whole(record, params) };
      })
    );
  };
  // This also works for a request, as it contains all members on which the headings depend.
  const headingsOf = (of: Item | Request) => (typeof headings === "function" ? headings(of as Item) : headings);
  const headingOf = (of: Item | Request, makesNew = isNew(of as Item)) => headingsOf(of)[makesNew ? "CREATE" : "EDIT"] ?? "";
  const pageHeading = (of: Item | Request) => (typeof heading === "function" ? heading(of) : heading);
  const { form, review } = flow<Params & Editing<Item>, Item, Request, T, object, Names>({
    allowsMissing: true,
    ...shared,
    transactionName: (request, known) => transactionName?.(request, known) ?? headingOf(request, known.isNew),
    heading: ({ edited }) => pageHeading(edited!) ?? headingOf(edited!),
    reviewHeading: heading ? (request) => pageHeading(request)! : rules.reviewHeading,
    buttons: { review: generic.common.save, ...shared.buttons },
    read(params) {
      const readRecord = !isNew(params.edited!) && readsOf(params);
      return (
        readRecord &&
        (async () => {
          const edited = await readRecord();
          return edited && ({ edited } as Partial<Params & Editing<Item>>);
        })
      );
    },
    initialValues: ({ edited }) => observable(structuredClone(toJS(edited!))),
    fields: (record, params) => (
      <>
        {heading && <h2>{headingOf(record)}</h2>}
        {fields(record, params)}
      </>
    ),
    endpoint: endpoint && ((record) => !isNew(record) && endpoint(record)),
    isNew,
    request: sentOf,
    reviewData: rules.reviewData && ((sent, record = records.get(sent), facts) => rules.reviewData!(sent, record, facts)),
    async before(request, { edited }, makesNew) {
      if (makesNew) return undefined;
      const record = edited ?? (await present(request));
      return record && sentOf(edited ? record : whole(record, {}));
    },
  });

  const page = (component: ComponentParams<Params & Editing<Item>>): Page<Item, Request, Names> => {
    const { params, dashboard, name } = component;
    const readRecord = readsOf(params);
    if (params.edited || !readRecord) {
      const vm = form.create({ ...component, params: { ...params, edited: params.edited ?? initialValues!(params) } }) as EditForm;
      return { form: vm, opened: vm.opened, closed: vm.closed, enteredSoFar: vm.enteredSoFar };
    }
    const found = reading(async () => {
      const record = await readRecord();
      if (!record) return undefined as never; // the record no longer exists
      const request = sentOf(record);
      return { record, request, known: { ...((await rules.reviewData?.(request, record)) as Names), isNew: false } };
    });
    return {
      found,
      edit: (edited) => dashboard.loadNamed(name, { ...params, edited }),
      enteredSoFar: () => undefined,
      opened() {
        if (rules.cancelQuestion) dashboard.cancelQuestion = rules.cancelQuestion;
        found.read();
      },
    };
  };

  return {
    rules,
    review,
    form: screen<Params & { edited?: Item }, unknown, Page<Item, Request, Names>>(page, ({ form: vm, found, edit }, dashboard) => (
      <>
        {note}
        {vm ? (
          <form.Template vm={vm as never} dashboard={dashboard} />
        ) : (
          <Loaded reading={found!}>
            {({ record, request, known }) => {
              const page = (
                <RecordPage
                  heading={pageHeading(record) ?? headingsOf(record).VIEW}
                  title={heading && headingsOf(record).VIEW}
                  note={viewNote}
                  rows={rules.rows(request, known)}
                  onEdit={headingsOf(record).EDIT ? () => edit!(record) : undefined}
                  actions={actions?.(record, dashboard, known)}
                  cancels={cancels}
                >
                  {rules.details?.(request, known)}
                </RecordPage>
              );
              return help ? <Help topic={help}>{page}</Help> : page;
            }}
          </Loaded>
        )}
      </>
    )),
  };
}
