import { type Exhibits, fieldStates } from "../gallery/exhibits";
import { type Branch, TreeField } from "./tree-field";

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

export default {
  TreeField: fieldStates<string[]>((state) => <TreeField label="Transactions" options={tasks} {...state} />, [], ["own", "drafts"]),
} satisfies Exhibits;
