/*
 * Defines which changes to a mobile banking registration are possible in which status, with the
 * label and the code of each. The form filters this one list for its options, and the view model
 * uses it to translate the chosen name.
 */
import type { MobileBanking, MobileBankingChange } from "@/records/mobile-banking";
import { nls } from "../mobilebankingregistration.texts";

const { Register, statuslist } = nls;

export type ActionName = "R" | keyof typeof statuslist;

interface Action {
  value: ActionName;
  label: string;
  /** The code to send, if it isn't `value`. Changes of either account share one. */
  code?: MobileBankingChange["status"];
  /** The statuses in which the action is possible. */
  from: MobileBanking["status"][];
}

const actions: Action[] = [
  { value: "R", label: Register.R, from: ["NOT_REGISTERED"] },
  { value: "D", label: statuslist.D, from: ["ACTIVE", "BLOCKED"] },
  { value: "A", label: statuslist.A, from: ["BLOCKED"] },
  { value: "L", label: statuslist.L, from: ["ACTIVE"] },
  { value: "primary", label: statuslist.primary, code: "MA", from: ["ACTIVE"] },
  { value: "MB", label: statuslist.MB, from: ["ACTIVE"] },
  { value: "secondary", label: statuslist.secondary, code: "MA", from: ["ACTIVE"] },
];

export const actionsFor = (status: MobileBanking["status"]): Action[] => actions.filter(({ from }) => from.includes(status));

/**
 * "primary" and "secondary" both become "MA", while a name without its own code, such as "D", is
 * sent as it is.
 */
export const actionCode = (name: ActionName) =>
  (actions.find(({ value }) => value === name)?.code ?? name) as MobileBankingChange["status"];

/**
 * Returns undefined for "", when nothing has been chosen yet.
 */
export const actionLabel = (name: ActionName | "") => actions.find(({ value }) => value === name)?.label;
