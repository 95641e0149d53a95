import { entryLabel } from "@/framework/elements/core/menu/label";
import { canOpen } from "../links/offered";
import { nls } from "./texts";

interface Tab {
  id: string;
  label: string;
}

/** The screens for each kind of account: the details, the statement, and the request for a statement. */
const screens: Record<string, string[]> = {
  "demand-deposits": ["demand-deposit-details", "demand-deposit-transactions", "demand-deposit-statement-request"],
  "term-deposits": ["td-details", "term-deposit-transactions", "term-deposit-statement-request"],
  "recurring-deposit": ["rd-details", "recurring-deposit-transactions", "recurring-deposit-statement-request"],
};
const labels = [nls.details, nls.statement, nls.request];

const isThere = ({ id }: Tab) => canOpen(id);

/** True if the user can open any screen for accounts of this kind. */
export const isAreaOffered = (applicationType: string): boolean => !!screens[applicationType]?.some((id) => canOpen(id));

const isDetails = (id: string) => id.endsWith("-details");

/**
 * Returns the tabs for accounts of this kind. The screen for which the area was opened is one of them, if the bank offers it or there is no
 * other.
 */
export function tabsOf(applicationType: string, opened: string): Tab[] {
  const usual = (screens[applicationType] ?? []).map((id, at) => ({ id, label: labels[at]! })).filter(isThere);
  if (usual.some(({ id }) => id === opened) || (usual.length && !canOpen(opened))) return usual;
  // Companies have their own screen for the details, which replaces the usual one.
  const others = isDetails(opened) ? usual.filter(({ id }) => !isDetails(id)) : usual;
  return [{ id: opened, label: entryLabel({ name: opened }) }, ...others];
}
