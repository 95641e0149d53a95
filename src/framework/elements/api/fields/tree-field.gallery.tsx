/*
 * Sample data and exhibits for `TreeField` and `TaskMapping`. Both show the same tree of
 * transactions, nested up to three levels, and the two mappings also share their accounts.
 */
import { type Exhibits, fieldStates } from "../gallery/exhibits";
import { TaskMapping, ticksOf } from "./task-mapping";
import { TreeField } from "./tree-field";
import type { Branch } from "./twig";

const tasks: Branch[] = [
  {
    value: "payments",
    label: "Payments",
    children: [
      {
        value: "transfers",
        label: "Transfers",
        children: [
          { value: "own", label: "Own accounts" },
          { value: "domestic", label: "Other banks" },
        ],
      },
      { value: "drafts", label: "Demand drafts" },
    ],
  },
  { value: "cheques", label: "Cheque book request" },
];

/**
 * Of the four leaves in `tasks`, these rows have all, one and none, so each state of a row's
 * checkbox appears. The boxes are created once, so both mappings show the same ticks.
 */
const accounts = [
  { number: "xxxx9001", name: "Current Account", ticks: ticksOf(["own", "domestic", "drafts", "cheques"]) },
  { number: "xxxx9002", name: "Payroll", ticks: ticksOf(["own"]) },
  { number: "xxxx9003", name: "Dormant Account", ticks: ticksOf() },
];
const mapping = {
  label: "Accounts",
  rows: accounts,
  columns: [
    { key: "number" as const, label: "Account Number" },
    { key: "name" as const, label: "Product Name" },
  ],
  tasks: () => tasks,
  ticks: ({ ticks }: (typeof accounts)[number]) => ticks,
};

/**
 * Without `mapAll`, the second mapping can't be changed, and only Payroll opens by itself, having
 * 1 of 4.
 */
export default {
  TreeField: fieldStates<string[]>((state) => <TreeField label="Transactions" options={tasks} {...state} />, [], ["own", "drafts"]),
  TaskMapping: {
    "To tick": <TaskMapping {...mapping} mapAll="Map All Transactions" fixed={({ name }) => name.startsWith("Dormant")} />,
    "To read": <TaskMapping {...mapping} />,
  },
} satisfies Exhibits;
