/*
 * Lets staff choose, for one segment, which factors each transaction asks for, and builds the
 * record that is saved. `initialValues` sets up the entered state, and its reading of the lists
 * adds an entry to `choices` for each transaction found. `AuthenticatedTransactions` edits those
 * entries in place, page by page or for a whole type at once. `request` then turns them back into
 * levels and merges them with the stored settings. A `maintenance` of null marks a new record
 * throughout, from the heading to the way it is saved.
 */
import { Pagination } from "@mantine/core";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useContext, useState } from "react";
import { type Reading, reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { optionsOf } from "@/framework/elements/api/display/options";
import { SearchBox } from "@/framework/elements/api/display/search-box";
import { CheckedPart } from "@/framework/elements/api/fields/checked-part";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { Tracker, ValidationGroup } from "@/framework/elements/api/fields/validation-group";
import { ValidationTracker } from "@/framework/elements/api/fields/validation-tracker";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { AuthenticationFactor, AuthenticationLevel, AuthenticationMaintenance } from "@/records/authentication";
import { nameOfSegment } from "@/records/segments";
import { nls as cancelQuestions } from "@/resources/nls/cancel-questions";
import { nls as generic } from "@/resources/nls/generic";
import { nls as table } from "@/resources/nls/table";
import { nls } from "../authentication.texts";
import { FactorTable } from "../factor-table";
import {
  fetchChallenges,
  fetchQuestionLimits,
  fetchSegementAuthenticationMaintenance,
  fetchTransactionsForMaintenance,
  maintenanceOf,
  saveMaintenance,
  type TaskType,
  type Transaction,
} from "../model";
import { type LevelChoice, LevelFields, noChoice, type Offered } from "./level-fields";
import styles from "./level-fields.module.css";

const { labels, messages } = nls;

interface Params {
  role: string;
  segment: string;
  maintenance: AuthenticationMaintenance | null;
}

/**
 * The state of the form, which the fields change directly. `type` and `page` only decide what is
 * listed; `request` reads the segment, the record and the choices.
 */
interface Entered {
  segment: string;
  /** The record that is changed. Null for a new one. */
  maintenance: AuthenticationMaintenance | null;
  type: TaskType;
  /**
   * Counts from 1. It can exceed the number of pages, e.g. after a search has shortened the list,
   * and is limited only when the rows are picked.
   */
  page: number;
  /** The chosen factors by transaction. */
  choices: Record<string, LevelChoice>;
  /**
   * A draft for all transactions of the type. It has no effect until it is applied, and it blocks
   * the review while its first factor is set.
   */
  forAll: LevelChoice;
  lists: Reading<{ transactions: readonly Transaction[]; offered: Offered }>;
}

/**
 * Turns stored levels into form values, with "" and null for what is missing. `[{
 * authenticationType: "SEC_QUE", noOfQuestions: 3 }]` gives first "SEC_QUE" with 3 questions and
 * an empty second level. Levels after the second aren't taken over.
 */
const choiceOf = ([first, second]: AuthenticationLevel[]): LevelChoice => ({
  first: first?.authenticationType ?? "",
  firstQuestions: first?.noOfQuestions ?? null,
  second: second?.authenticationType ?? "",
  secondQuestions: second?.noOfQuestions ?? null,
});

/**
 * Returns an array of one or no level, so that `levelsOf` can spread it. The count goes along only
 * with "SEC_QUE": one that is left over from an earlier choice isn't sent with another factor.
 */
const level = (authenticationType: AuthenticationFactor | "", noOfQuestions: number | null): AuthenticationLevel[] =>
  authenticationType ? [{ authenticationType, ...(authenticationType === "SEC_QUE" && { noOfQuestions: noOfQuestions! }) }] : [];

/**
 * The position in the result is the level. A second factor without a first would therefore move up
 * to level 1, which is why `LevelFields` requires the first as soon as a second is chosen.
 */
const levelsOf = ({ first, firstQuestions, second, secondQuestions }: LevelChoice) => [
  ...level(first, firstQuestions),
  ...level(second, secondQuestions),
];

/**
 * Returns the settings that the bank is to store. A transaction without a choice is left out, so that the bank's default applies. It's sent
 * without any factor only if the bank already has it so. Settings of transactions that aren't in the form stay.
 */
function maintenancesOf(
  choices: Record<string, LevelChoice>,
  { maintenances }: Pick<AuthenticationMaintenance, "maintenances">,
): AuthenticationMaintenance["maintenances"] {
  // Tells a cleared transaction from one that is stored without factors. If A is stored with one
  // level and B with none, and both are empty in the form, A is dropped and B is sent with
  // `levels: []`.
  const asksNothing = new Set(maintenances.filter(({ levels }) => !levels?.length).map(({ taskCode }) => taskCode));
  return [
    ...maintenances.filter(({ taskCode }) => !choices[taskCode]).map((one) => ({ levels: [], ...one })),
    ...Object.entries(choices)
      .map(([taskCode, choice]) => ({ taskCode, levels: levelsOf(choice) }))
      .filter(({ taskCode, levels }) => levels.length || asksNothing.has(taskCode)),
  ];
}

/** Returns why the form can't be reviewed yet. Undefined if it can. */
function unfinished({ forAll, choices, maintenance }: Entered): string | undefined {
  // A draft that hasn't been applied would be lost without notice, since `request` doesn't read
  // `forAll`.
  if (forAll.first) return messages.notApplied;
  // An existing record passes even if all its factors have been cleared. A new one needs at least
  // one transaction with a first factor.
  return maintenance || Object.values(choices).some(({ first }) => first) ? undefined : messages.nothingChosen;
}

const ofType = (transactions: readonly Transaction[], type: TaskType) => transactions.filter((one) => one.type === type);

/** Hundreds of fields at once would be slow. */
const pageSize = 10;

/** True if a transaction's levels are incomplete. It then stays visible, whatever else the list shows. */
const isUnfinished = ({ first, firstQuestions, second, secondQuestions }: LevelChoice) =>
  (!first && !!second) || (first === "SEC_QUE" && !firstQuestions) || (second === "SEC_QUE" && !secondQuestions);

/**
 * Needs an entry in `choices` for each transaction that was read, as the `!` below assume. The
 * second function given to `reading` in `initialValues` adds them.
 */
const AuthenticatedTransactions = observer(({ entered }: { entered: Entered }) => {
  // Entries on other pages of the list aren't checked with the form: users can only leave a page if it's valid.
  const whole = useContext(Tracker);
  // Kept in state so that the same tracker serves every render. It covers just the rows on display
  // and is checked before the page or the type changes.
  const [page] = useState(() => new ValidationTracker(whole ?? undefined));
  return (
    <Loaded reading={entered.lists} needed>
      {({ transactions, offered }) => {
        const all = ofType(transactions, entered.type);
        const taskCodes = new Set(entered.maintenance?.maintenances.map(({ taskCode }) => taskCode));
        // Copies the values into each transaction's own object, so that a later change to one
        // leaves the others alone. This covers the whole type, including rows on other pages or
        // outside a search. Emptying the draft afterwards lifts the block on the review.
        const apply = () => {
          for (const { id } of all) Object.assign(entered.choices[id]!, entered.forAll);
          Object.assign(entered.forAll, noChoice());
        };
        return (
          <>
            <FormSection>
              <SelectField
                label={labels.transactionType}
                required
                options={optionsOf(nls.types)}
                value={entered.type}
                onChange={async (type) => (await page.check()) && Object.assign(entered, { type, page: 1 })}
              />
            </FormSection>
            <FormSection>
              <CheckedPart action={labels.applyToAll} onAction={apply} unfinished={unfinished(entered)}>
                <LevelFields name={nls.types[entered.type]} choice={entered.forAll} {...offered} />
              </CheckedPart>
            </FormSection>
            <SearchBox key={entered.type} rows={all} searchFields={["name"]} searchBy={labels.transaction}>
              {(found) => {
                // Most transactions ask for no factor. They are listed only if they are searched for, or if nothing has been set up yet.
                const isNew = !all.some(({ id }) => taskCodes.has(id));
                // Compares by identity: the same array as `all` counts as no search. Passing a
                // copy of `all` to the search box would break this.
                const listed =
                  found === all
                    ? all.filter(({ id }) => isNew || taskCodes.has(id) || entered.choices[id]!.first)
                    : (found as Transaction[]);
                // With 12 rows and `entered.page` at 3, there are 2 pages, so page 2 is shown with
                // rows 11 and 12. An empty list has 0 pages, and the outer `Math.max` keeps `at`
                // at 1.
                const pages = Math.ceil(listed.length / pageSize);
                const at = Math.max(1, Math.min(entered.page, pages));
                const pageRows = listed.slice((at - 1) * pageSize, at * pageSize);
                // Incomplete transactions from elsewhere come before the rows of the page, so more
                // than `pageSize` rows can appear. Those already on the page are excluded, or they
                // would be listed twice under the same key.
                const open = all.filter((one) => isUnfinished(entered.choices[one.id]!) && !pageRows.includes(one));
                const rows = [...open, ...pageRows];
                return (
                  <>
                    <ValidationGroup tracker={page}>
                      <FormSection>
                        {rows.length > 0 && (
                          <div className={styles.list}>
                            <div className={styles.head} aria-hidden>
                              <span>{labels.transaction}</span>
                              <span>{labels.level1}</span>
                              <span>{labels.level2}</span>
                            </div>
                            {rows.map(({ id, name }) => (
                              <div key={id} className={styles.row}>
                                <span aria-hidden>{name}</span>
                                <LevelFields name={name} choice={entered.choices[id]!} {...offered} />
                              </div>
                            ))}
                          </div>
                        )}
                      </FormSection>
                    </ValidationGroup>
                    {pages > 1 && (
                      <Pagination
                        total={pages}
                        value={at}
                        onChange={async (next) => (await page.check()) && field(entered, "page").onChange(next)}
                        getControlProps={(control) => ({ "aria-label": table[control] })}
                      />
                    )}
                  </>
                );
              }}
            </SearchBox>
          </>
        );
      }}
    </Loaded>
  );
});

/** Sets up the second factors that a segment's users need for each transaction. */
export default flow({
  cancelQuestion: cancelQuestions.transaction,
  transactionName: nls.headers.authentication,
  heading: ({ maintenance }) => (maintenance ? nls.headers.EDIT : nls.headers.CREATE),
  reviewHeading: nls.headers.REVIEW,
  buttons: { review: generic.common.save },
  banner: nls.messages.reviewHeader1,
  read:
    ({ segment }: Params) =>
    async () => ({ maintenance: await fetchSegementAuthenticationMaintenance(segment) }),
  initialValues({ role, segment, maintenance }: Params): Entered {
    // Created before the returned object because the reading below writes into it, while the
    // fields and `request` reach it through `entered`.
    const choices = observable<Record<string, LevelChoice>>({});
    return {
      segment,
      maintenance,
      type: "FINANCIAL",
      page: 1,
      choices,
      forAll: observable(noChoice()),
      lists: reading(
        async () => {
          // The role decides which factors are offered, the segment whose settings are changed. If
          // the transactions or the factors can't be fetched, the whole reading fails.
          const [transactions, factors, questions] = await Promise.all([
            fetchTransactionsForMaintenance(),
            fetchChallenges(role),
            fetchQuestionLimits(),
          ]);
          return { transactions, offered: { factors, questions } };
        },
        ({ transactions }) => {
          // `??=` keeps entries that exist, so that another reading doesn't overwrite what was
          // entered. Stored settings whose transaction isn't in the list get no entry here, and by
          // that `maintenancesOf` recognizes the ones to keep.
          for (const { id } of transactions)
            choices[id] ??= choiceOf(maintenance?.maintenances.find(({ taskCode }) => taskCode === id)?.levels ?? []);
        },
      ),
    };
  },
  // Until this reading has filled `choices`, a request would just repeat the stored settings.
  opened: ({ lists }) => lists.readOnce(),
  endpoint: ({ segment }) => [maintenanceOf(segment)],
  fields: (entered) => <AuthenticatedTransactions entered={entered} />,
  // `saveMaintenance` adds a record without a version and updates one that has it. The version
  // therefore has to stay undefined for a new record; a fetched one has at least 0.
  request: ({ segment, maintenance, choices }): AuthenticationMaintenance => ({
    targetType: "SEGMENT",
    targetValue: segment,
    maintenances: maintenancesOf(choices, maintenance ?? { maintenances: [] }),
    version: maintenance?.version,
  }),
  lists: { transactions: fetchTransactionsForMaintenance },
  // From here on, the functions work with the record that is sent instead of the entered values,
  // so the segment is found by `targetValue`.
  reviewData: async ({ targetValue }) => ({ segment: await nameOfSegment(targetValue) }),
  before: ({ targetValue }) => fetchSegementAuthenticationMaintenance(targetValue),
  rows: (_, { segment }) => [{ label: labels.userSegments, value: segment }],
  details: ({ maintenances }, { transactions }) => <FactorTable maintenances={maintenances} transactions={transactions} />,
  send: saveMaintenance,
});
