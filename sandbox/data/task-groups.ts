import type { TaskGroup as AppTaskGroup } from "@/records/tasks";
import { seed, stored } from "../server/state";
import { catalogue, tasks } from "./tasks";

/** Transactions that have limits in common. */
export interface TaskGroup extends Omit<AppTaskGroup, "taskDTOs"> {
  taskCodes: string[];
}

/** Domestic transfers by payment network. They are a single transaction, but each network can have limits of its own. */
export const networkTasks: Record<string, string> = {
  PC_F_DOM_IMPS: "Domestic Transfer by IMPS",
  PC_F_DOM_NEFT: "Domestic Transfer by NEFT",
  PC_F_DOM_RTGS: "Domestic Transfer by RTGS",
};
seed(() => {
  for (const [code, name] of Object.entries(networkTasks)) catalogue(code, name, false, "limit");
});

export const taskGroups = stored((): TaskGroup[] => [
  {
    id: "TRANSFERS",
    name: "TRANSFERS",
    description: "Money sent to others",
    taskCodes: ["PC_F_INTRNL", "PC_F_DOM", "PC_F_IT", "PC_F_P2P"],
  },
  { id: "UPI", name: "UPI", description: "Payments by UPI address and QR code", taskCodes: ["PC_F_UPI", "PC_F_UPI_PAY", "PC_F_QR"] },
  { id: "DRAFTS", name: "DRAFTS", description: "Demand drafts at home and abroad", taskCodes: ["PC_F_DOMDRAFT", "PC_F_ID"] },
]);

/** A group with the names of its transactions, as screens read it. */
export const withTasks = ({ taskCodes, ...group }: TaskGroup) => ({
  ...group,
  taskDTOs: taskCodes.map((id) => ({ id, name: tasks.find((task) => task.id === id)?.name ?? id })),
});
