import { Button } from "@mantine/core";
import { observable, reaction } from "mobx";
import type { ReactNode } from "react";
import { type Reading, reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import type { Answer } from "@/base-models/request";
import { type Baseline, baselineOf, beginElsewhere, type ConflictCheck } from "@/base-models/service/changes";
import type { Amount, Identifier } from "@/base-models/values";
import type { CancelQuestion } from "@/framework/dashboard-context";
import { type ComponentParams, type Screen, screen, viewModel } from "@/framework/screen";
import type { Transaction } from "@/records/transactions";
import { nls } from "@/resources/nls/generic";
import { Loaded } from "../calls/loaded";
import { asTold } from "../confirm-screen/as-told";
import type { Confirmation, FollowUps, OutcomeText } from "../confirm-screen/confirmation";
import { Compared } from "../display/compared";
import type { SectionedRows } from "../display/row-sections";
import { acceptStored } from "../fields/held";
import { asEntered } from "./as-entered";
import { trackEntries } from "./entries";
import { FormPage } from "./form-page";
import { type FormPlace, PendingApprovalAt } from "./pending-approval";
import type { Refilled } from "./refill";
import { Review, type SecondCall } from "./review";
import type { CodeResource, CodeWords } from "./use-verification";

type Before<Request> = Partial<Request> | false | "" | null | undefined;

/** What every review knows. */
export interface ChangeKind {
  /** The request makes a record. */
  isNew?: boolean;
  /** The flow deletes a record. */
  isDeletion?: boolean;
}

/** What the bank tells an approver beside the request: of a payment that was prepared, the number alone is sent. */
export interface RequestFacts extends ChangeKind {
  amount?: Amount;
  accountId?: Identifier;
  creditAccountId?: Identifier;
  approvalDetails?: Pick<Transaction["approvalDetails"], "status">;
}

/** Somebody is yet to decide on it. Its maker's form, and whoever looks at it afterwards, aren't told so. */
export const isWaiting = (facts: RequestFacts | undefined): boolean => facts?.approvalDetails?.status === "PENDING_APPROVAL";

/** What a flow is made of. The bank's and the markets' variants take the product's and change what differs. */
export interface FlowRules<
  Params extends object,
  Entered extends object,
  Request extends object,
  T extends Answer,
  Lists extends object = object,
  Names extends object = object,
> {
  /** What is done: the heading of the review, and of the form unless that has another. */
  transactionName: string | ((request: Request, known: Lists & Names & ChangeKind) => string);
  heading?: string | ((params: Params) => string);
  /** The heading of the review, where that has words of its own. */
  reviewHeading?: string | ((request: Request) => string | undefined);
  /** The heading of the confirm screen, if it isn't the transaction's name. */
  outcomeHeading?: string | ((request: Request) => string | undefined);
  /** Lists that the bank keeps, to choose from and to say in the review what a code means: `{ reasons: () => enumeration("…") }`. */
  lists?: { [Name in keyof Lists]: () => Promise<Lists[Name]> };
  /**
   * Where the form was opened with a record to change: reads that anew, `({ cheque }) => cheque && (async () => ({ cheque: await fetchCheque(cheque.urn) }))`.
   * What a list showed may be old by now.
   */
  read?: (params: Params) => (() => Promise<Partial<Params> | undefined>) | undefined | null | false | "" | 0;
  /** Where the form reads the record to change itself, once that was chosen: `({ limits }) => limits`. */
  record?: (
    entered: Entered,
  ) => { value: unknown; busy?: boolean; refetch: () => Promise<unknown>; as?: Baseline["as"] } | undefined | null;
  /** What the form begins with, from the parameters that it was opened with. */
  initialValues: (params: Params) => Entered;
  /** All that the form asks for is the record's: where the bank holds nothing, nothing has to be entered. Others ask for a reason and the like, too. */
  allowsMissing?: boolean;
  /** What else happens at each showing of the form, such as a read that its fields need. */
  opened?: (entered: Entered) => unknown;
  /** "Cancel" in the form asks nothing. */
  cancelsAtOnce?: boolean;
  /** It cancels something itself, such as a card: no button beside it is called so, which would keep that. "Back" leads out. */
  isCancelling?: boolean;
  /** Asked by "Cancel" in the form and its review, in place of the usual question. */
  cancelQuestion?: CancelQuestion;
  /** The question before the way back loses what was entered, if anything was. */
  beforeBack?: (entered: Entered, params: Params) => string | undefined;
  /** The form's sections, with fields for the members of what is entered. */
  fields: (entered: Entered, params: Params, lists: Readings<Lists>) => ReactNode;
  /**
   * Where a record is changed of which only one change at a time may wait for approval, as soon as it is known which: whoever has asked for one before
   * is told above the fields. `endpoint: ({ account }) => account && [oneAccount, { accountId: account.id.value }]`
   */
  endpoint?: (entered: Entered, params: Params) => FormPlace;
  /** Asks the user something before the review opens. Without his consent the form stays. */
  consent?: (entered: Entered) => Promise<boolean>;
  /** Exactly what is sent: the values of the address and the body's members. So the bank keeps it, and so its approver gets it. */
  request: (entered: Entered) => Request | Promise<Request>;
  /** Whether it makes a record, or deletes one. To an approver the bank says so. */
  isNew?: (entered: Entered) => boolean;
  isDeletion?: (entered: Entered) => boolean;
  /**
   * What the review says beyond it: names of codes and ids, figures that the bank reckons. It is read before the maker's review opens, so what
   * the bank refuses by then leaves him in the form, and anew for an approver. Only the maker knows what was entered and isn't sent.
   * A mere name holds nobody up: it is taken from what was entered, or read by `unlessFailed`.
   */
  reviewData?: (sent: Request, entered?: Entered, facts?: RequestFacts) => Names | Promise<Names>;
  /**
   * What the bank holds now of that which the request changes, in the request's own form: maker and approver see old and new. Only the maker
   * has the form's parameters. For an approver the bank says whether the request makes a record.
   * Where the request is but a number, as of what is to be deleted, this is what there is to see.
   */
  before?: (request: Request, params: Partial<Params>, isNew?: boolean) => Before<NoInfer<Request>> | Promise<Before<NoInfer<Request>>>;
  /** The lists of a request, each without entries: the bank leaves them out then. `empty: { attributes: [] }` */
  empty?: Partial<NoInfer<Request>>;
  rows: (request: Request, known: Lists & Names & ChangeKind) => SectionedRows;
  /** What the confirm screen repeats, where that isn't all rows and details. The figures are the answer's, as far as it tells them by the same names. */
  confirmRows?: (request: Request, known: Lists & Names & ChangeKind) => SectionedRows;
  /** More to see in the review, such as a table. */
  details?: (request: Request, known: Lists & Names & ChangeKind) => ReactNode;
  /** What the user should know before confirming. */
  banner?: string | ((request: Request, known: Lists & Names & ChangeKind) => string | undefined);
  /** The texts of the buttons that lead to the review and to the call, where they aren't the usual ones. With `clear` the form can be emptied. */
  buttons?: { review?: string; confirm?: string | ((request: Request) => string); clear?: string };
  /** The component that shows the review, where that isn't named as the form with "review-" before it. */
  review?: string | ((request: Request) => string | undefined);
  /**
   * Without an answer the review stays: the bank has refused in its own way, and the user was told.
   */
  send: (request: Request, step: ChangeKind) => Promise<T | undefined>;
  /** Where the bank checks a code, if the answer says that one is to be told before anything happens. */
  verification?: (request: Request) => CodeResource;
  codeWords?: CodeWords;
  /**
   * A second call that belongs to the first, such as another card for one that was blocked: where the bank has several calls for one action, they
   * go out one after the other. Should it fail, the confirm screen says so; the first holds. What it brings can be kept in the first's answer.
   */
  afterwards?: { send: (answer: T, request: Request) => Promise<Answer | undefined> } & SecondCall;
  /** What the confirm screen says at each status, also while the request waits for an approver. */
  messages?: OutcomeText;
  /**
   * What the confirm screen says and offers beyond the usual. A function is asked once the bank has carried the request out, with the figures that its
   * answer tells in place of the review's.
   */
  confirmation?: Confirmation | ((answer: T, request: Request, known: Lists & Names & ChangeKind) => Confirmation);
  /** What the confirm screen offers to go on with whatever became of the request, also while it waits for an approver. */
  followUps?: FollowUps | ((request: Request) => FollowUps);
}

/** The lists as fields take them: on their way, there, or failed. */
export type Readings<Lists extends object> = { [Name in keyof Lists]: Reading<Lists[Name]> };

/** What a review is opened with: the request, and what its maker's form has read about it. */
interface Reviewed<Request, Lists, Names> extends ChangeKind, Pick<ConflictCheck, "baseline" | "onConflict"> {
  data: Request;
  mode?: "approval";
  lists?: Lists;
  names?: Names;
}

/** Who shows a review: the form or, to an approver, the page of the transaction. */
interface Opener<Params> {
  params?: Params;
  transactionDetails?: RequestFacts;
}

/** A request with what its review says beyond it, and the same of what it changes. */
interface Known<Request, About> {
  request: Request;
  known: About;
  before?: { request: Request; known: About };
}

/** Nothing as long as one of them is missing. */
function valuesOf<Lists extends object>(lists: Readings<Lists>): Lists | undefined {
  const values = Object.entries<Reading<unknown>>(lists).map(([list, { value }]) => [list, value]);
  return values.every(([, value]) => value) ? (Object.fromEntries(values) as Lists) : undefined;
}

/** The form and the review of a flow, by which the registry shows them, and the rules that they were made by. */
export interface Flow<
  Params extends object,
  Entered extends object,
  Request extends object,
  T extends Answer,
  Lists extends object,
  Names extends object = object,
> {
  form: Screen<Params>;
  review: Screen<Reviewed<Request, Lists, Names>>;
  rules: FlowRules<Params, Entered, Request, T, Lists, Names>;
}

/** A form, its review, and the way to the confirm screen: the default export of `<component>.flow.tsx`. */
export function flow<
  Params extends object,
  Entered extends object,
  Request extends object,
  T extends Answer,
  Lists extends object = object,
  Names extends object = object,
>(rules: FlowRules<Params, Entered, Request, T, Lists, Names>): Flow<Params, Entered, Request, T, Lists, Names> {
  type About = Lists & Names & ChangeKind;
  const calls = Object.entries(rules.lists ?? {}) as [string, () => Promise<unknown>][];
  let rounds = 0;
  const form = (component: ComponentParams<Params>, onConflict: ConflictCheck["onConflict"], given?: Baseline) => {
    const { dashboard, params } = component;
    const begun = observable(rules.initialValues(params), {}, { deep: false });
    const told = given && !rules.isNew?.(begun) && asEntered(begun);
    const entry = trackEntries(component, begun);
    if (told) acceptStored(begun, told, rules.allowsMissing);
    const { entered: fields } = entry;
    let began = given;
    if (rules.record)
      reaction(
        () => {
          const { value, refetch, as } = rules.record!(fields) || {};
          return { value, again: refetch, as };
        },
        ({ value, again, as }) => {
          if (began) beginElsewhere();
          began = value === undefined ? undefined : baselineOf(value, again!, as);
        },
        { fireImmediately: true, equals: (one, other) => one.value === other.value },
      );
    return {
      params,
      ...entry,
      lists: Object.fromEntries(calls.map(([list, call]) => [list, reading(call)])) as Readings<Lists>,
      opened() {
        if (rules.beforeBack) dashboard.beforeBack = () => rules.beforeBack!(fields, params);
        for (const list of Object.values<Reading<unknown>>(this.lists)) list.readOnce();
        return rules.opened?.(fields);
      },
      /** Each time it is emptied, the form begins with new fields. */
      round: observable.box(++rounds),
      clear() {
        Object.assign(fields, rules.initialValues(params));
        this.round.set(++rounds);
        return rules.opened?.(fields);
      },
      async review() {
        if (rules.consent && !(await rules.consent(fields))) return;
        // Whatever the form says later, by Back or by a late answer: the review shows this, sends it, and leaves it for whoever goes on with it.
        const entered = asEntered(fields);
        const data = await rules.request(entered);
        const isNew = rules.isNew?.(entered);
        const present = () => rules.before?.(data, {}, isNew);
        const compared = began ?? (rules.before && baselineOf(await unlessFailed(present), present));
        const context = {
          ...(rules.isNew && { isNew }),
          ...(rules.isDeletion && { isDeletion: rules.isDeletion(entered) }),
          ...(calls.length && { lists: valuesOf(this.lists) }),
          ...(rules.reviewData && { names: await rules.reviewData(data, entered, { isNew }) }),
          ...(compared?.record ? { baseline: { ...compared, present } } : {}),
          onConflict,
        };
        const opener = { params, enteredSoFar: () => this.enteredSoFar(entered) };
        await dashboard.loadNamed(resolveRule(rules.review, data) ?? `review-${component.name}`, { data, ...context }, opener);
      },
    };
  };
  /** A form that changes a record begins once that was read. */
  const page = (component: ComponentParams<Params>) => {
    const { dashboard, params } = component;
    const read = rules.read?.(params);
    /** What would be sent if nothing were changed. Where that can't be told yet, as a chosen account is still missing, the record itself. */
    const untouched = async (fresh: Partial<Params>) => {
      try {
        return await rules.request(rules.initialValues({ ...params, ...fresh }));
      } catch {
        return fresh;
      }
    };
    const anew = (): unknown => {
      beginElsewhere();
      delete (params as Refilled).refilled;
      vm.form = read ? undefined : form(component, anew);
      const shown = !dashboard.isReviewScreen && vm.opened();
      const isRead = read || (vm.form && rules.record?.(vm.form.entered)?.busy);
      return isRead && shown;
    };
    const begin = (fresh: Partial<Params>) => {
      const own = form({ ...component, params: { ...params, ...fresh } }, anew, baselineOf(fresh, read as never, untouched) as Baseline);
      vm.form = own;
      own.opened();
    };
    const vm = viewModel({
      found: reading(async () => {
        const fresh = await (read || undefined)?.();
        const isGone = Object.entries(fresh ?? {}).some(([name, record]) => !record && params[name as keyof Params]);
        return (isGone ? undefined : fresh) as Partial<Params>; // else the form would make a new one
      }, begin),
      form: read ? undefined : form(component, anew),
      opened() {
        const { transactionName, heading = typeof transactionName === "string" ? transactionName : null } = rules;
        dashboard.headerName = typeof heading === "function" ? heading(params) : heading;
        if (rules.cancelQuestion) dashboard.cancelQuestion = rules.cancelQuestion;
        return this.form ? this.form.opened() : this.found.read();
      },
      closed() {
        this.found.clear();
      },
      enteredSoFar() {
        return this.form?.enteredSoFar();
      },
    });
    return vm;
  };
  const readLists = async () => {
    const read = await Promise.all(calls.map(([, call]) => call()));
    return Object.fromEntries(calls.map(([list], at) => [list, read[at]])) as Lists;
  };
  const named = async (sent: Request, of?: RequestFacts) => (await rules.reviewData?.(sent, undefined, of)) ?? ({} as Names);
  const review = ({ params, rootModel, dashboard }: ComponentParams<Reviewed<Request, Lists, Names>, Opener<Params>>) => {
    const { data: sent, mode, ...read } = params;
    const data = { ...rules.empty, ...sent };
    const isMaker = mode !== "approval";
    const of: RequestFacts = isMaker ? params : (rootModel.transactionDetails ?? {});
    const { isNew, isDeletion } = of;
    /** Nothing of what a maker's page has shown is evidence. */
    const { lists, names }: Partial<typeof read> = isMaker ? read : {};
    const knownOf = (all: Lists, about: Names) => ({ ...all, ...about, isNew, isDeletion }) as About;
    const context = reading(async (): Promise<Known<Request, About>> => {
      /** Only the maker's form knows the record that it began with. */
      const present = async () => {
        const before = await rules.before?.(data, (isMaker && rootModel.params) || {}, isNew);
        if (!before) return undefined;
        const request = { ...rules.empty, ...(before as Request) };
        return { request, names: await named(request) };
      };
      // What is to be deleted is known by its number alone: the record itself is what there is to see.
      const earlier = isDeletion ? present() : unlessFailed(present);
      const deleted = isDeletion && (await earlier);
      const [all, about, before] = await Promise.all([lists ?? readLists(), deleted ? deleted.names : (names ?? named(data, of)), earlier]);
      return {
        request: deleted ? { ...data, ...deleted.request } : data,
        known: knownOf(all, about),
        before: before && !deleted ? { request: before.request, known: knownOf(all, before.names) } : undefined,
      };
    });
    const isThere = isMaker ? !rules.before && (!calls.length || lists) : !(calls.length || rules.reviewData || rules.before);
    if (isThere) context.value = { request: data, known: knownOf(lists ?? ({} as Lists), names ?? ({} as Names)) };
    else context.read();
    return {
      known: context,
      opened() {
        if (rules.cancelQuestion) dashboard.cancelQuestion = rules.cancelQuestion;
      },
      send: () => rules.send(data, { isNew, isDeletion }),
    };
  };
  const repeated = rules.confirmRows ?? rules.rows;
  const detailsOf = (request: Request, known: About, before?: Omit<Known<Request, About>, "before">) =>
    rules.details && <Compared before={before && rules.details(before.request, before.known)}>{rules.details(request, known)}</Compared>;
  return {
    rules,
    form: screen(page, ({ form: vm, found }, dashboard) =>
      vm ? (
        <FormPage
          key={vm.round.get()}
          submit={rules.buttons?.review ?? nls.common.review}
          sendsNothing
          onSubmit={() => vm.review()}
          onCancel={rules.isCancelling ? null : rules.cancelsAtOnce ? () => dashboard.switchModule() : undefined}
          onBack={rules.isCancelling ? dashboard.hideDetails : undefined}
          more={
            rules.buttons?.clear && (
              <Button variant="default" size="md" onClick={() => vm.clear()}>
                {rules.buttons.clear}
              </Button>
            )
          }
        >
          <PendingApprovalAt place={rules.endpoint?.(vm.entered, vm.params)} />
          {rules.fields(vm.entered, vm.params, vm.lists)}
        </FormPage>
      ) : (
        <Loaded reading={found}>{() => null}</Loaded>
      ),
    ),
    review: screen(review, ({ known: read, send }) => (
      <Loaded reading={read}>
        {({ request, known, before }) => (
          <Review<T>
            transactionName={resolveRule(rules.transactionName, request, known)}
            heading={resolveRule(rules.reviewHeading, request)}
            outcomeHeading={resolveRule(rules.outcomeHeading, request)}
            banner={resolveRule(rules.banner, request, known)}
            submit={resolveRule(rules.buttons?.confirm, request)}
            rows={rules.rows(request, known)}
            repeats={(answer) => ({
              rows: repeated(asTold(request, answer), asTold(known, answer)),
              before: before && repeated(before.request, before.known),
              children: !rules.confirmRows && detailsOf(asTold(request, answer), asTold(known, answer), before),
            })}
            before={before && rules.rows(before.request, before.known)}
            onConfirm={send}
            onCancel={rules.isCancelling || known.isDeletion ? null : undefined}
            verification={rules.verification?.(request)}
            codeWords={rules.codeWords}
            then={rules.afterwards && { ...rules.afterwards, send: (answer) => rules.afterwards!.send(answer, request) }}
            messages={rules.messages}
            followUps={resolveRule(rules.followUps, request)}
            confirmation={
              typeof rules.confirmation === "function"
                ? (answer) => resolveRule(rules.confirmation, answer, asTold(request, answer), asTold(known, answer))!
                : rules.confirmation
            }
          >
            {detailsOf(request, known, before)}
          </Review>
        )}
      </Loaded>
    )),
  };
}

/** A rule that may depend on what is sent. */
const resolveRule = <Rule, Args extends unknown[]>(rule: Rule | ((...args: Args) => Rule), ...args: Args): Rule =>
  typeof rule === "function" ? (rule as (...args: Args) => Rule)(...args) : rule;
