import { entryLabel } from "@/framework/elements/core/menu/label";
import { canOpen } from "../links/offered";
import { nls } from "./texts";

interface Tab {
  id: string;
  label: string;
}

/** The details, the statement and the request for one, of each kind of account. */
const screens: Record<string, string[]> = {
  "demand-deposits": ["demand-deposit-details", "demand-deposit-transactions", "demand-deposit-statement-request"],
  "term-deposits": ["td-details", "term-deposit-transactions", "term-deposit-statement-request"],
  "recurring-deposit": ["rd-details", "recurring-deposit-transactions", "recurring-deposit-statement-request"],
};
const labels = [nls.details, nls.statement, nls.request];

const isThere = ({ id }: Tab) => canOpen(id);

/** Whether there is anything for the user to do with accounts of this kind. */
export const isAreaOffered = (applicationType: string): boolean => !!screens[applicationType]?.some((id) => canOpen(id));

const isDetails = (id: string) => id.endsWith("-details");

/** What the user may do with accounts of this kind, with the screen that the area was opened for among it if the bank offers it. */
export function tabsOf(applicationType: string, opened: string): Tab[] {
  const usual = (screens[applicationType] ?? []).map((id, at) => ({ id, label: labels[at]! })).filter(isThere);
  if (usual.some(({ id }) => id === opened) || (usual.length && !canOpen(opened))) return usual;
  // Companies have a page of details of their own.
  const others = isDetails(opened) ? usual.filter(({ id }) => !isDetails(id)) : usual;
  return [{ id: opened, label: entryLabel({ name: opened }) }, ...others];
}
