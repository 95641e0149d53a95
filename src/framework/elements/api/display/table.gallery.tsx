/*
 * Shows the table in its typical states: filled, very long, waiting, empty and failed. The first
 * one can be tried out, as its selection is kept in a small MobX object that the component reads
 * and replaces. The others share two plain columns and differ only in their rows.
 */
import { observable, observableRef } from "mobx";
import { observer } from "mobx-react-lite";
import type { Exhibits } from "../gallery/exhibits";
import { StatusBadge } from "./status-badge";
import { Table } from "./table";

const rows = [
  {
    account: { value: "1", displayValue: "xxxx0412" },
    name: "Everyday savings",
    opened: "2021-04-12",
    balance: 48213.5,
    currency: "INR",
    active: true,
  },
  {
    account: { value: "2", displayValue: "xxxx7730" },
    name: "Household",
    opened: "2019-11-02",
    balance: 1250000,
    currency: "INR",
    active: true,
  },
  {
    account: { value: "3", displayValue: "xxxx0095" },
    name: "Travel",
    opened: "2024-01-30",
    balance: 912.08,
    currency: "EUR",
    active: false,
  },
];
type Row = (typeof rows)[number];

/**
 * Only the reference is observed. Otherwise, MobX would turn the array and its rows into
 * observable copies, which are no longer the same objects as in `rows`.
 */
const vm = observable({ selected: [rows[1]!] }, { selected: observableRef });

const Accounts = observer(() => (
  <Table
    label="Accounts"
    rows={rows}
    columns={[
      { key: "account", label: "Account" },
      { key: "name", label: "Name" },
      { key: "opened", label: "Opened" },
      {
        key: "status",
        label: "Status",
        // The key `status` isn't a member of the row, so the cell's content is computed from
        // `active`.
        value: ({ active }) => <StatusBadge kind={active ? "good" : "neutral"}>{active ? "Active" : "Dormant"}</StatusBadge>,
      },
      { key: "balance", label: "Balance", amount: "currency" },
    ]}
    selected={vm.selected}
    onSelect={(selected) => {
      // Assigning a new array renders the table again, while changing the old one in place
      // wouldn't be noticed.
      vm.selected = selected;
    }}
    onOpen={() => {}}
    details={({ name }) => `More about ${name}`}
    actions={() => [
      { label: "Rename", onClick: () => {} },
      { label: "Close", question: "Close this account?", onClick: () => {} },
    ]}
  />
));

const columns = [
  { key: "name", label: "Name" },
  { key: "balance", label: "Balance", amount: "currency" },
] as const;
/**
 * Each entry is its own object, though the accounts repeat every three rows. The remainder
 * scatters the balances, so that sorting visibly changes the order: index 1 gives 7919, and index
 * 13 gives 102947 % 100000 = 2947.
 */
const many: Row[] = Array.from({ length: 10_000 }, (_, at) => ({
  ...rows[at % 3]!,
  name: `Account ${at + 1}`,
  balance: (at * 7919) % 100_000,
}));

export default {
  Table: {
    Full: <Accounts />,
    "10,000 rows": <Table label="Accounts" rows={many} columns={columns} />,
    Waiting: <Table label="Accounts" rows={null} columns={columns} />,
    Empty: <Table label="Accounts" rows={[] as Row[]} columns={columns} />,
    Failed: <Table label="Accounts" rows={{ value: undefined, busy: false, failed: true, retry() {} }} columns={columns} />,
  },
} satisfies Exhibits;
