import { menuEntriesOf, menuOf } from "@/framework/elements/core/menu/menu-item";
import { findComponent } from "@/framework/registry";
import type { UserSegment } from "@/records/users";

/**
 * Returns a function that is true for components that the bank's list says nothing about: for widgets if it contains none, and likewise for
 * the screens behind the menu's entries. If these were forbidden, the entries would lead nowhere, and approvers would find nothing to
 * decide on.
 */
export function unjudgedBy(names: readonly string[], segment: UserSegment): (name: string) => boolean {
  const entries = new Set(menuEntriesOf(menuOf(segment)).map(({ item }) => item.component ?? item.name));
  const kindOf = (name: string) => (entries.has(name) ? "entry" : findComponent(name)?.family.startsWith("widgets/") ? "widget" : "other");
  const judged = new Set(["entry", ...names.map(kindOf)]);
  return (name) => !judged.has(kindOf(name));
}
