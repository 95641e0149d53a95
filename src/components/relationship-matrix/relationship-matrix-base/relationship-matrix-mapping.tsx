/*
 * Draws the matrix as one tab for each account type, with a table of inquiries and one of other
 * transactions. The same component serves reading and editing: cells are either texts or `Allowed`
 * checkboxes, which change the tasks of the matrix directly. The tab in view is kept in the
 * component and also written to the record, so that the next step can start with it. If there is
 * an earlier matrix to compare with, the differences of all account types are listed above the
 * tabs, where they can be seen without opening each one.
 */
import { Checkbox } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { Fragment, useState } from "react";
import { format } from "@/base-models/formatters";
import { useEarlier } from "@/framework/elements/api/display/compared";
import { type Difference, differenceRows } from "@/framework/elements/api/display/differences";
import { yesOrNo } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { Table } from "@/framework/elements/api/display/table";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import type { AccountType, Matrix, RelatedTask, Relationship } from "./model";
import styles from "./relationship-matrix-mapping.module.css";
import { nls } from "./texts";

const accountTypes = Object.entries(nls.accountTypes).map(([id, label]) => ({ id: id as AccountType, label }));

/**
 * The account type is the start of a transaction's id: "TD_I_X" belongs to `TD`, and `isInquiry`
 * is true for it because of the "_I_".
 */
const ofType = (tasks: readonly RelatedTask[], type: AccountType) => tasks.filter(({ id }) => id.startsWith(type));
const isInquiry = ({ id }: RelatedTask) => id.includes("_I_");

interface Props {
  matrix: Matrix;
  /** The record that stores the account type in view, if `matrix` was derived from another record. */
  of?: Matrix;
  /**
   * Without it, the cells show yes or no instead of checkboxes.
   */
  editable?: boolean;
}

/** Returns what was allowed before and what is allowed now, by account type. */
const differencesOf = (now: Matrix, before: Matrix): Difference[] => {
  // Gives one text for each allowed pair, e.g. "Close Term Deposit: Guardian". A pair that is no
  // longer allowed is therefore in `before` but not in `now`.
  const names = ({ tasks, relationships }: Matrix, type: AccountType) =>
    ofType(tasks, type).flatMap((task) =>
      relationships
        .filter(({ code }) => task.relationships.includes(code))
        .map(({ name }) => format(nls.select, { transaction: task.name, relationship: name })),
    );
  return accountTypes.map(({ id, label }) => ({ label, before: names(before, id), now: names(now, id) }));
};

/** Shows which relationships allow which transactions, by account type. */
export const RelationshipMatrixMapping = observer(({ matrix, of = matrix, editable }: Props) => {
  const { relationships, tasks } = matrix;
  const [shownType, setShownType] = useState(of.shownType);
  // Both are needed: the state draws the new tab, and the record keeps the choice after this
  // component is gone. Writing to `matrix` would lose it in a review, where `matrix` is a copy
  // made for display.
  const show = (type: AccountType) => {
    of.shownType = type;
    setShownType(type);
  };
  // The text is made from the tasks alone, so a change of tab doesn't alter it.
  const earlier = useEarlier("matrix", matrix, () => JSON.stringify(tasks));
  // A group without transactions is dropped, so no heading stands above an empty table.
  const groupsOf = (type: AccountType) =>
    [
      { label: nls.inquiry, rows: ofType(tasks, type).filter(isInquiry) },
      { label: nls.transactionGroup, rows: ofType(tasks, type).filter((task) => !isInquiry(task)) },
    ].filter(({ rows }) => rows.length);
  return (
    <>
      {earlier && <RowSections rows={differenceRows(differencesOf(matrix, earlier))} />}
      <PageSection>
        <NavBar label={nls.taskTable} options={accountTypes} value={shownType} onChange={show}>
          {(type) => (
            <div className={styles.groups}>
              {groupsOf(type).map(({ label, rows }) => (
                <Fragment key={label}>
                  <h3>{label}</h3>
                  <Table
                    label={label}
                    rows={rows}
                    columns={[
                      { key: "name", label: nls.transactions },
                      ...relationships.map((relationship) => ({
                        key: relationship.code,
                        label: format(nls.relationshipHeading, {
                          relationshipName: relationship.name,
                          relationshipCode: relationship.code,
                        }),
                        // `Allowed` is an observer of its own, so a checkbox is drawn again after
                        // a click even though this function is called by the table.
                        value: (task: RelatedTask) =>
                          editable ? (
                            <Allowed task={task} relationship={relationship} />
                          ) : (
                            yesOrNo(task.relationships.includes(relationship.code))
                          ),
                      })),
                    ]}
                  />
                </Fragment>
              ))}
            </div>
          )}
        </NavBar>
      </PageSection>
    </>
  );
});

/**
 * The label names both the transaction and the relationship, since a checkbox in a table cell has
 * no text of its own.
 */
const Allowed = observer(({ task, relationship: { code, name } }: { task: RelatedTask; relationship: Relationship }) => (
  <Checkbox
    aria-label={format(nls.select, { transaction: task.name, relationship: name })}
    checked={task.relationships.includes(code)}
    onChange={({ currentTarget: { checked } }) => {
      // Assigns a new list instead of changing the old one: with ["A", "GUA"], clearing "GUA"
      // gives ["A"], and ticking it again gives ["A", "GUA"]. Clearing the last one leaves an
      // empty list.
      task.relationships = checked ? [...task.relationships, code] : task.relationships.filter((other) => other !== code);
    }}
  />
));
