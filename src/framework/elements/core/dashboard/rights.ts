import { menuEntriesOf, menuOf } from "@/framework/elements/core/menu/menu-item";
import { findComponent } from "@/framework/registry";
import type { UserSegment } from "@/records/users";

/**
 * Of which components a bank's list says nothing: of widgets, or of what the menu's entries lead to, if it names none. Without the latter these
 * would lead nowhere, and without widgets an approver finds nothing to decide on.
 */
export function unjudgedBy(names: readonly string[], segment: UserSegment): (name: string) => boolean {
  const entries = new Set(menuEntriesOf(menuOf(segment)).map(({ item }) => item.component ?? item.name));
  const kindOf = (name: string) => (entries.has(name) ? "entry" : findComponent(name)?.family.startsWith("widgets/") ? "widget" : "other");
  const judged = new Set(["entry", ...names.map(kindOf)]);
  return (name) => !judged.has(kindOf(name));
}
