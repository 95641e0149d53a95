import { device } from "@/base-models/device";
import { inputsOf } from "@/framework/elements/core/dashboard/layout";
import type { DashboardEntry, DashboardLayout, DashboardSize } from "@/records/dashboards";
import { inputOf, usualOf, type WidgetKey, widthOf } from "./catalogue";

export const sizes: DashboardSize[] = ["large", "medium", "small"];

/** Returns the size of the user's screen. */
export const presentSize = (): DashboardSize => sizes.find((size) => device[size]) ?? "large";

/** A widget in its place on one screen size. */
export interface Placed extends WidgetKey {
  /** The widget's settings. */
  data: Record<string, unknown>;
  twelfths: number;
}

/** The widgets for each screen size. If a size has none of its own, it has the desktop's. */
export type Design = Record<DashboardSize, Placed[]>;

const placed = ({ module = "", componentName = "", data, style }: DashboardEntry, within = 12): Placed => ({
  module,
  componentName,
  data: inputsOf(data),
  twelfths: Math.round(((Number(style?.slice(6)) || 12) * within) / 12),
});

const widthOfAll = (widgets: { twelfths: number }[]) => widgets.reduce((sum, { twelfths }) => sum + twelfths, 0);

/** Divides the parts into rows, each with as many as fit into it. */
function inRows<Part extends { twelfths: number }>(parts: Part[]): Part[][] {
  const rows: Part[][] = [];
  for (const part of parts) {
    const row = rows.at(-1);
    if (row && widthOfAll(row) + part.twelfths <= 12) row.push(part);
    else rows.push([part]);
  }
  return rows;
}

/** True if there is room for a half-width widget next to the last ones. */
export const hasRoom = (widgets: Placed[]): boolean => widthOfAll(inRows(widgets).at(-1) ?? [{ twelfths: 12 }]) <= 6;

/**
 * Returns the widgets of a layout without their containers, which designs don't have. Columns that were side by side become rows. What
 * remains of longer columns fills rows of its own.
 */
function apart(entries: DashboardEntry[]): Placed[] {
  const parts = entries.map((entry) => {
    const { twelfths } = placed(entry);
    return { twelfths, column: entry.childPanel?.length ? entry.childPanel.map((child) => placed(child, twelfths)) : [placed(entry)] };
  });
  return inRows(parts).flatMap((row) => {
    const columns = row.map(({ column }) => column);
    const common = Math.min(...columns.map(({ length }) => length));
    const left = inRows(columns.flatMap((column) => column.slice(common))).flatMap((rest) =>
      widthOfAll(rest) === 12 ? rest : rest.map((widget) => ({ ...widget, twelfths: Math.floor(12 / rest.length) })),
    );
    return [...Array.from({ length: common }, (_, at) => columns.map((column) => column[at]!)).flat(), ...left];
  });
}

export const sameWidgets = (one: Placed[], other: Placed[]): boolean => JSON.stringify(one) === JSON.stringify(other);

/** Converts a stored layout into a design. */
export function designOf({ layout = {} }: DashboardLayout): Design {
  const listFor = (size: DashboardSize) => apart((layout[size]?.length ? layout[size] : layout.defaultLayout) ?? []);
  const design: Design = { large: listFor("large"), medium: [], small: [] };
  for (const size of sizes.slice(1)) {
    const own = layout[size]?.length ? listFor(size) : [];
    if (!sameWidgets(own, takenOver(design, size))) design[size] = own;
  }
  return design;
}

export function place({ module, componentName }: WidgetKey, size: DashboardSize): Placed {
  const input = inputOf({ module, componentName });
  return { module, componentName, data: input ? { type: usualOf(input) } : {}, twelfths: widthOf({ module, componentName }, size) };
}

/**
 * Returns the desktop's widgets for a smaller screen, with their initial widths. A half-width widget without another next to it fills its
 * row.
 */
export function takenOver({ large }: Design, size: DashboardSize): Placed[] {
  const widgets = large.map((widget) => ({ ...widget, twelfths: widthOf(widget, size) }));
  let taken = 0;
  for (const [at, widget] of widgets.entries()) {
    if (!taken && widgets[at + 1]?.twelfths !== 6) widget.twelfths = 12;
    taken = (taken + widget.twelfths) % 12;
  }
  return widgets;
}

/** Converts a design into a layout, as stored at the bank. */
export function layoutOf(design: Design): Record<DashboardSize, (DashboardEntry & WidgetKey)[]> {
  const entriesOf = (size: DashboardSize) =>
    (design[size].length ? design[size] : takenOver(design, size)).map(({ componentName, module, data, twelfths }) => ({
      componentName,
      module,
      data: JSON.stringify(data),
      style: `col-${size[0]}-${twelfths}`,
    }));
  return { large: entriesOf("large"), medium: entriesOf("medium"), small: entriesOf("small") };
}
