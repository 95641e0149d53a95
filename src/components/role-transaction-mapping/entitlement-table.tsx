import { ActionIcon, Checkbox } from "@mantine/core";
import { IconChevronRight } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { type ReactNode, useState } from "react";
import { bidi, format } from "@/base-models/formatters";
import { nls as table } from "@/resources/nls/table";
import { nls } from "./authorization.texts";
import styles from "./entitlement-table.module.css";
import { type Area, actionNames, actions, type Branch, idsOf, type TransactionRow } from "./entitlements";

interface Props {
  areas: readonly Area[];
  /** The IDs of the role's entitlements. An observable set, so that a tick redraws only the checkboxes that it affects. */
  held: Set<string>;
  /** True if the user can change the entitlements. */
  editable?: boolean;
}

interface TickProps extends Omit<Props, "areas"> {
  label: string;
  /** The entitlements that the checkbox stands for. Empty if the transaction doesn't have the action. */
  ids: readonly string[];
}

const Tick = observer(({ label, ids, held, editable }: TickProps) => {
  if (!ids.length) return null;
  const count = ids.filter((id) => held.has(id)).length;
  return (
    <Checkbox
      aria-label={label}
      disabled={!editable}
      checked={count === ids.length}
      indeterminate={count > 0 && count < ids.length}
      onChange={({ currentTarget }) => {
        for (const id of ids) currentTarget.checked ? held.add(id) : held.delete(id);
      }}
    />
  );
});

/**
 * True if the role has an action for only some of the rows. A table that can't be edited opens such groups, so that e.g. an approver sees
 * which ones.
 */
const isPartly = (rows: readonly TransactionRow[], held: Set<string>) =>
  actions.some((action) => new Set(idsOf(rows, action).map((id) => held.has(id))).size > 1);

interface LineProps extends Omit<Props, "areas"> {
  name: string;
  depth: number;
  rows: readonly TransactionRow[];
  /** The rows that appear when this one is opened. */
  children?: () => ReactNode;
}

/** A row for a transaction or a group of them, with one checkbox for all its entitlements and one for each action. */
function Line({ name, depth, rows, children, ...ticks }: LineProps) {
  const [open, setOpen] = useState(() => !ticks.editable && isPartly(rows, ticks.held));
  return (
    <>
      <tr>
        <th scope="row" data-depth={depth}>
          <span className={styles.name}>
            {children && (
              <ActionIcon
                variant="subtle"
                color="gray"
                aria-label={format(table.detailsOf, { row: name })}
                aria-expanded={open}
                onClick={() => setOpen(!open)}
              >
                <IconChevronRight size={18} />
              </ActionIcon>
            )}
            <Tick label={name} ids={idsOf(rows)} {...ticks} />
            {name}
          </span>
        </th>
        {actions.map((action) => (
          <td key={action}>
            <Tick label={bidi`${name}, ${actionNames[action]}`} ids={idsOf(rows, action)} {...ticks} />
          </td>
        ))}
      </tr>
      {open && children?.()}
    </>
  );
}

const transactionsOf =
  ({ rows }: Branch, ticks: Omit<Props, "areas">) =>
  () =>
    rows.map((row) => <Line key={row.key} name={row.name} depth={2} rows={[row]} {...ticks} />);

/** A table of the transactions that a role may perform, approve and view. */
export const EntitlementTable = ({ areas, ...ticks }: Props) => {
  const all = areas.flatMap(({ branches }) => branches.flatMap(({ rows }) => rows));
  return (
    // A form lets a section take up its whole width.
    <section className={styles.frame}>
      <table className={styles.table} aria-label={nls.headings.transactions}>
        <thead>
          <tr>
            <th scope="col">{nls.headings.transactions}</th>
            {actions.map((action) => (
              <th key={action} scope="col">
                <span className={styles.column}>
                  {actionNames[action]}
                  <Tick label={actionNames[action]} ids={idsOf(all, action)} {...ticks} />
                </span>
              </th>
            ))}
          </tr>
        </thead>
        <tbody>
          {areas.map(({ id, name, branches }) => (
            <Line key={id} name={name} depth={0} rows={branches.flatMap(({ rows }) => rows)} {...ticks}>
              {() =>
                branches.map((branch) => (
                  <Line key={branch.id} name={branch.name} depth={1} rows={branch.rows} {...ticks}>
                    {transactionsOf(branch, ticks)}
                  </Line>
                ))
              }
            </Line>
          ))}
        </tbody>
      </table>
    </section>
  );
};
