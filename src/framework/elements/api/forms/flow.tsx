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
import { nls as generic } from "@/resources/nls/generic";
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
import type { CodeResource, CodeWords } from "./verification";

type Before<Request> = Partial<Request> | false | "" | null | undefined;

/** The kind of change, which every review receives. */
export interface ChangeKind {
  /** True if the request creates a record. */
  isNew?: boolean;
  /** True if the flow deletes a record. */
  isDeletion?: boolean;
}

/** Details that the bank returns to an approver in addition to the request. A prepared payment, for example, is sent by its number only. */
export interface RequestFacts extends ChangeKind {
  amount?: Amount;
  accountId?: Identifier;
  creditAccountId?: Identifier;
  approvalDetails?: Pick<Transaction["approvalDetails"], "status">;
}

/** Returns true if an approver still has to decide on the request. False in the maker's form, and after the decision. */
export const isWaiting = (facts: RequestFacts | undefined): boolean => facts?.approvalDetails?.status === "PENDING_APPROVAL";

/** The definition of a flow. A variant for a bank or a market takes the product's rules and changes what differs. */
export interface FlowRules<
  Params extends object,
  Entered extends object,
  Request extends object,
  T extends Answer,
  Lists extends object = object,
  Names extends object = object,
> {
  /** The transaction's name, which is the heading of the review. A text is also the heading of the form, unless that has its own. */
  transactionName: string | ((request: Request, known: Lists & Names & ChangeKind) => string);
  heading?: string | ((params: Params) => string);
  /** The heading of the review, if it isn't the transaction's name. */
  reviewHeading?: string | ((request: Request) => string | undefined);
  /** The heading of the confirm screen, if it isn't the transaction's name. */
  outcomeHeading?: string | ((request: Request) => string | undefined);
  /** Lists from the bank, for the options of fields and for the names of codes in the review: `{ reasons: () => enumeration("…") }`. */
  lists?: { [Name in keyof Lists]: () => Promise<Lists[Name]> };
  /**
   * For a form that is opened with a record to change: returns a function that reads the record again, as the one from a list may be
   * outdated. `({ cheque }) => cheque && (async () => ({ cheque: await fetchCheque(cheque.urn) }))`
   */
  read?: (params: Params) => (() => Promise<Partial<Params> | undefined>) | undefined | null | false | "" | 0;
  /** For a form that reads the record to change itself, once the user has chosen it: returns the reading. `({ limits }) => limits` */
  record?: (
    entered: Entered,
  ) => { value: unknown; busy?: boolean; refetch: () => Promise<unknown>; as?: Baseline["as"] } | undefined | null;
  /** Returns the initial values of the form, from the parameters with which it was opened. */
  initialValues: (params: Params) => Entered;
  /**
   * True if all fields belong to the stored record. Required fields may then stay empty if the bank has no value for them. Leave it out if
   * the form also asks for something new, such as a reason.
   */
  allowsMissing?: boolean;
  /** Runs each time the form is shown or cleared, e.g. to read data that its fields need. */
  opened?: (entered: Entered) => unknown;
  /** True if "Cancel" leaves the form without asking. */
  cancelsAtOnce?: boolean;
  /**
   * True if the flow itself cancels something, such as a card. It then has no "Cancel" button, which could be mistaken for that. "Back"
   * leaves the form.
   */
  isCancelling?: boolean;
  /** Replaces the question that "Cancel" asks in the form and its review. */
  cancelQuestion?: CancelQuestion;
  /** Returns the question to ask before "Back" discards the entries. Undefined if there is nothing to lose. */
  beforeBack?: (entered: Entered, params: Params) => string | undefined;
  /** Returns the form's sections. Their fields edit the members of `entered`. */
  fields: (entered: Entered, params: Params, lists: Readings<Lists>) => ReactNode;
  /**
   * For records that allow only one pending change at a time: returns the address to which the change will be sent, as soon as the record
   * is known. If a change already awaits approval, a note above the fields says who has requested it. `endpoint: ({ account }) => account
   * && [oneAccount, { accountId: account.id.value }]`
   */
  endpoint?: (entered: Entered, params: Params) => FormPlace;
  /** Asks the user something before the review opens. If it returns false, the form stays open. */
  consent?: (entered: Entered) => Promise<boolean>;
  /** Returns exactly what is sent: the values of the address and the members of the body. The bank stores it like this for the approver. */
  request: (entered: Entered) => Request | Promise<Request>;
  /** These return true if the request creates a record, or deletes one. For an approver, the bank returns this. */
  isNew?: (entered: Entered) => boolean;
  isDeletion?: (entered: Entered) => boolean;
  /**
   * Returns what the review shows in addition to the request: names of codes and IDs, and figures that the bank calculates. For the maker
   * it runs before the review opens, so that they stay in the form if the bank refuses. For an approver, and for the values of `before`, it
   * runs without `entered`. A missing name shouldn't prevent the review: take it from the entries, or read it by `unlessFailed`.
   */
  reviewData?: (sent: Request, entered?: Entered, facts?: RequestFacts) => Names | Promise<Names>;
  /**
   * Returns the values currently stored at the bank, in the same form as the request, so that maker and approver see old and new values.
   * `params` may be empty: only the maker's review has those of the form. For an approver, `isNew` comes from the bank.
   * For a deletion, whose request may be only a number, the review shows these values.
   */
  before?: (request: Request, params: Partial<Params>, isNew?: boolean) => Before<NoInfer<Request>> | Promise<Before<NoInfer<Request>>>;
  /** The lists of a request, all of them empty, as the bank omits empty lists: `empty: { attributes: [] }` */
  empty?: Partial<NoInfer<Request>>;
  rows: (request: Request, known: Lists & Names & ChangeKind) => SectionedRows;
  /**
   * The rows of the confirm screen, if it shouldn't repeat all rows and details of the review. Figures come from the response if it
   * contains them under the same names.
   */
  confirmRows?: (request: Request, known: Lists & Names & ChangeKind) => SectionedRows;
  /** More content for the review, such as a table. */
  details?: (request: Request, known: Lists & Names & ChangeKind) => ReactNode;
  /** A note above the review that the user should read before confirming. */
  banner?: string | ((request: Request, known: Lists & Names & ChangeKind) => string | undefined);
  /**
   * The texts of the buttons that open the review and send the request, if they aren't the usual ones. `clear` adds a button that resets
   * the form.
   */
  buttons?: { review?: string; confirm?: string | ((request: Request) => string); clear?: string };
  /** The name of the review, if it isn't the form's name with "review-" before it. */
  review?: string | ((request: Request) => string | undefined);
  /** Sends the request. Return undefined to stay in the review, if the bank has refused in its own way and the user has been told. */
  send: (request: Request, step: ChangeKind) => Promise<T | undefined>;
  /** The resource that checks a verification code. The code is requested if the response says that the bank needs it first. */
  verification?: (request: Request) => CodeResource;
  codeWords?: CodeWords;
  /**
   * A second request that follows the first, e.g. for a new card after one was blocked. If it fails, the first one remains valid, and the
   * confirm screen reports the failure. To show its result there, `send` can add it to the first response.
   */
  afterwards?: { send: (answer: T, request: Request) => Promise<Answer | undefined> } & SecondCall;
  /** The texts of the confirm screen for each status, including that of a request that awaits approval. */
  messages?: OutcomeText;
  /**
   * Additional texts and links for the confirm screen. A function is called only once the bank has carried out the request. The figures
   * that it receives are those of the response, if it contains them.
   */
  confirmation?: Confirmation | ((answer: T, request: Request, known: Lists & Names & ChangeKind) => Confirmation);
  /** Links that the confirm screen offers whatever the outcome, also while the request awaits approval. */
  followUps?: FollowUps | ((request: Request) => FollowUps);
}

/** The lists as readings, which may be loading, loaded or failed. */
export type Readings<Lists extends object> = { [Name in keyof Lists]: Reading<Lists[Name]> };

/** The parameters of a review: the request, and what the maker's form has already read for it. */
interface Reviewed<Request, Lists, Names> extends ChangeKind, Pick<ConflictCheck, "baseline" | "onConflict"> {
  data: Request;
  mode?: "approval";
  lists?: Lists;
  names?: Names;
}

/** The opener of a review: the form or, for an approver, the page of the transaction. */
interface Opener<Params> {
  params?: Params;
  transactionDetails?: RequestFacts;
}

/** A request with the additional data for its review, and the same for the values before the change. */
interface Known<Request, About> {
  request: Request;
  known: About;
  before?: { request: Request; known: About };
}

/** Returns the values of all lists, or undefined if one is missing. */
function valuesOf<Lists extends object>(lists: Readings<Lists>): Lists | undefined {
  const values = Object.entries<Reading<unknown>>(lists).map(([list, { value }]) => [list, value]);
  return values.every(([, value]) => value) ? (Object.fromEntries(values) as Lists) : undefined;
}

/** The form and the review of a flow, as the registry needs them, and the rules from which they were made. */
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

/** Creates a form with its review and confirmation: the default export of `<component>.flow.tsx`. */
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
      /** Changes each time the form is cleared, so that it gets new fields. */
      round: observable.box(++rounds),
      clear() {
        Object.assign(fields, rules.initialValues(params));
        this.round.set(++rounds);
        return rules.opened?.(fields);
      },
      async review() {
        if (rules.consent && !(await rules.consent(fields))) return;
        // The review shows and sends this copy, which is also stored in case the request is sent back. Later changes in the form, by Back
        // or a late response, don't affect it.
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
  /** A form that changes a record is created only after `read` has read it. */
  const page = (component: ComponentParams<Params>) => {
    const { dashboard, params } = component;
    const read = rules.read?.(params);
    /**
     * Returns what would be sent if nothing were changed. If that can't be determined yet, e.g. without a chosen account, returns the
     * record itself.
     */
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
        return (isGone ? undefined : fresh) as Partial<Params>; // without this, the form would create the record again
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
    /** Lists and names from a maker's page aren't proof for an approver, so they are read again. */
    const { lists, names }: Partial<typeof read> = isMaker ? read : {};
    const knownOf = (all: Lists, about: Names) => ({ ...all, ...about, isNew, isDeletion }) as About;
    const context = reading(async (): Promise<Known<Request, About>> => {
      /** Returns the values before the change, with their names. Only the maker's form has parameters that may contain them. */
      const present = async () => {
        const before = await rules.before?.(data, (isMaker && rootModel.params) || {}, isNew);
        if (!before) return undefined;
        const request = { ...rules.empty, ...(before as Request) };
        return { request, names: await named(request) };
      };
      // The request of a deletion may contain only a number. The review then shows the record itself, and fails if that can't be read.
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
          submit={rules.buttons?.review ?? generic.common.review}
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

/** Returns the value of a rule, which may be a function. */
const resolveRule = <Rule, Args extends unknown[]>(rule: Rule | ((...args: Args) => Rule), ...args: Args): Rule =>
  typeof rule === "function" ? (rule as (...args: Args) => Rule)(...args) : rule;
