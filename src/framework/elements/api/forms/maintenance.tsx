import { observable, toJS } from "mobx";
import type { ReactNode } from "react";
import { type Reading, reading } from "@/base-models/calls/reading";
import { restoreEmpty } from "@/base-models/left-out";
import type { Answer } from "@/base-models/request";
import type { DashboardContext } from "@/framework/dashboard-context";
import { type ComponentParams, type Lifecycle, screen } from "@/framework/screen";
import { nls } from "@/resources/nls/generic";
import { Loaded } from "../calls/loaded";
import type { Action } from "../display/action";
import { Help } from "../display/help";
import type { Form } from "./entries";
import { type ChangeKind, type FlowRules, flow } from "./flow";
import type { RecordPlace } from "./pending-approval";
import { RecordPage } from "./record-page";
import type { Refilled } from "./refill";

/** Of a flow's rules those that hold for a record's form as well. */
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
  /** What is done in each step, for the headings and the confirm screen. A record without a heading for its editing can't be edited. */
  headings: Headings | ((record: Item) => Headings);
  /** The page's heading in every step, where what is done stands below it. */
  heading?: string | ((record: Item | Request) => string);
  /** What the request is called, where its form has another heading. */
  transactionName?: (request: Request, known: ChangeKind) => string | undefined;
  /** How to get the record that the screen was opened for; nothing for a new one. */
  read?: (params: Params) => (() => Promise<Item | undefined>) | undefined | false | "";
  /** Reads the record of a request for its approver, where `read` takes other parameters than the request's own members. */
  before?: (request: Request) => Promise<Item | undefined>;
  /**
   * What a new one begins with. One that is read gets back by it what the bank leaves out as empty; for an approver that is without the form's
   * parameters.
   */
  initialValues?: (params: Params) => Item;
  /** The same of the entries in its lists, where they may lack something: `entries: { tokens: newToken }`. */
  entries?: { [List in keyof Item]?: () => object };
  isNew: (record: Item) => boolean;
  /** What its users should know, above the record and its form. */
  note?: ReactNode;
  /** What can be done with a record, above it where it is viewed. */
  viewNote?: ReactNode;
  /** Offers to leave for the module's home where a record is viewed, too. */
  cancels?: boolean;
  /** The topic of its help, beside a record that is viewed. */
  help?: string;
  /** Where a change of a known record is sent: whoever has asked for one before is told above the fields. */
  endpoint?: (record: Item) => RecordPlace;
  /** How the record is sent, where that isn't how the form has it: the values of the address and the body's members. */
  request?: (record: Item) => Request;
  /** The fields for an observable copy of the record; `edited` is the record as it was. */
  fields: (record: Item, params: Params & Editing<Item>) => ReactNode;
  /** What else can be done with a record that is viewed, such as deleting it. */
  actions?: (record: Item, dashboard: DashboardContext, known: Names) => readonly (Action | false | null | undefined)[];
}

/** Each step is a page of its own: the form is opened with the record to edit. */
interface Editing<Item> extends Refilled {
  edited?: Item;
}

/** A record as it is viewed: its rows are those of the request that would send it. */
interface Viewed<Item, Request, Names> {
  record: Item;
  request: Request;
  known: Names & ChangeKind;
}

/** The form's own view model, as far as the page needs it. */
type EditForm = Lifecycle & Form;

/** What the page shows: the record, or the form for it. */
interface Page<Item, Request, Names> extends Lifecycle, Form {
  found?: Reading<Viewed<Item, Request, Names>>;
  edit?: (record: Item) => unknown;
  form?: EditForm;
}

/** A record that is viewed, created or edited, reviewed, and sent: the default export of `<component>.flow.tsx`. */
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
  /** What the names are read by may be more than what is sent. */
  const records = new WeakMap<object, Item>();
  const sentOf = (record: Item) => {
    const sent = toJS(requestOf ? requestOf(record) : record) as Request;
    records.set(sent, record);
    return sent;
  };
  const present = before ?? ((request: Request) => (read?.(request as unknown as Params) || undefined)?.());
  /** A record that was made with little is sent like one that was made with much. */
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
  // What the headings depend on is sent, too.
  const headingsOf = (of: Item | Request) => (typeof headings === "function" ? headings(of as Item) : headings);
  const headingOf = (of: Item | Request, makesNew = isNew(of as Item)) => headingsOf(of)[makesNew ? "CREATE" : "EDIT"] ?? "";
  const pageHeading = (of: Item | Request) => (typeof heading === "function" ? heading(of) : heading);
  const { form, review } = flow<Params & Editing<Item>, Item, Request, T, object, Names>({
    allowsMissing: true,
    ...shared,
    transactionName: (request, known) => transactionName?.(request, known) ?? headingOf(request, known.isNew),
    heading: ({ edited }) => pageHeading(edited!) ?? headingOf(edited!),
    reviewHeading: heading ? (request) => pageHeading(request)! : rules.reviewHeading,
    buttons: { review: nls.common.save, ...shared.buttons },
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
      if (!record) return undefined as never; // it is gone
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
