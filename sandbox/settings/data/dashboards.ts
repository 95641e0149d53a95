import type { DashboardLayout } from "@/records/dashboards";
import { firstPageOf, firstPages, type PlacedWidget } from "@/records/first-dashboards";
import { families, widgets } from "./components";

/** The first page of a module, followed by all other widgets of its family. Dashboards that staff have designed are in `templates.ts`. */
export function wholePageOf(module: string): DashboardLayout {
  const designed = firstPageOf(module).layout?.defaultLayout?.flatMap((entry) => [entry, ...(entry.childPanel ?? [])]) ?? [];
  const others = widgets(module).filter((name) => !designed.some((one) => one.module === module && one.componentName === name));
  return firstPageOf(
    module,
    others.map((name): PlacedWidget => [module, name, 6]),
  );
}

/** The modules that have widgets to show. */
export const modules = (): string[] => [...new Set([...firstPages, ...families()])];
