/*
 * Shows a group's transactions in two ways: as a tree to choose from in the form, and as a
 * numbered table in the review. The form changes the ids in the group's tasks, whereas the table
 * gets the group as it is sent, with taskDTOs.
 */
import { observer } from "mobx-react-lite";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { TreeField } from "@/framework/elements/api/fields/tree-field";
import { type CatalogueTask, fetchLimitedTasks } from "@/records/tasks";
import type { SentGroup, TransactionGroup } from "../groups";
import { nls } from "../transaction-group.texts";

const texts = nls.fieldname;

/**
 * The sort works on the new array that map returns, so the list that was read keeps its order.
 */
export const TransactionFields = observer(({ group }: { group: TransactionGroup }) => (
  <Loaded reading={useReading(fetchLimitedTasks)} needed>
    {(all) => (
      <div style={{ gridColumn: "1 / -1" }}>
        <TreeField
          label={texts.select_role}
          required
          options={all.map(({ id, name }) => ({ value: id, label: name })).sort((one, other) => one.label.localeCompare(other.label))}
          {...field(group, "tasks")}
        />
      </div>
    )}
  </Loaded>
));

/**
 * A code that isn't in the list of tasks is shown as it is, and a group without taskDTOs gives no
 * rows. Numbers start at 1.
 */
export const GroupTransactions = ({ of: { taskDTOs }, all }: { of: SentGroup; all: readonly CatalogueTask[] }) => (
  <Table
    label={texts.transactions}
    rows={(taskDTOs ?? []).map(({ id: code }, at) => ({
      recordNo: at + 1,
      transaction: all.find(({ id }) => id === code)?.name ?? code,
    }))}
    columns={[
      // Elements aren't compared with the earlier version. Otherwise, removing a transaction would mark the numbers of all that follow.
      { key: "recordNo", label: texts.transactionId, value: ({ recordNo }) => <span>{recordNo}</span> },
      { key: "transaction", label: texts.transactions },
    ]}
  />
);
