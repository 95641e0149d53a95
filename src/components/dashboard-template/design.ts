import { inputsOf, type LayoutEntry, type LayoutRecord, type ScreenSize } from "@/framework/elements/core/dashboard/layout";
import { inputOf, usualOf, type WidgetKey, widthOf } from "./catalogue";

export const sizes: ScreenSize[] = ["large", "medium", "small"];

/** A widget in its place on one size of screen. */
export interface Placed extends WidgetKey {
  /** Its inputs. */
  data: Record<string, unknown>;
  twelfths: number;
}

/** The widgets for each size of screen. A size without any of its own has the desktop's. */
export type Design = Record<ScreenSize, Placed[]>;

const placed = ({ module, componentName, data, style }: LayoutEntry, within = 12): Placed => ({
  module,
  componentName,
  data: inputsOf(data),
  twelfths: Math.round(((Number(style?.slice(6)) || 12) * within) / 12),
});

/**
 * What a container holds is placed for itself: designs have no containers. Columns that stood beside each other become rows, and where one
 * of them has ended, the others share its room.
 */
function apart(entries: LayoutEntry[]): Placed[] {
  const lines: { columns: Placed[][]; taken: number }[] = [];
  for (const entry of entries) {
    const { twelfths } = placed(entry);
    const column = entry.childPanel?.length ? entry.childPanel.map((child) => placed(child, twelfths)) : [placed(entry)];
    const line = lines.at(-1);
    if (line && line.taken + twelfths <= 12) {
      line.columns.push(column);
      line.taken += twelfths;
    } else lines.push({ columns: [column], taken: twelfths });
  }
  return lines.flatMap(({ columns, taken }) => {
    const longest = Math.max(...columns.map(({ length }) => length));
    return Array.from({ length: longest }, (_, at) => {
      const row = columns.flatMap((column) => column[at] ?? []);
      return row.length === columns.length ? row : row.map((widget) => ({ ...widget, twelfths: Math.floor(taken / row.length) }));
    }).flat();
  });
}

export const sameWidgets = (one: Placed[], other: Placed[]): boolean => JSON.stringify(one) === JSON.stringify(other);

/** A stored layout, as the designer changes it. */
export function designOf({ layout }: LayoutRecord): Design {
  const listFor = (size: ScreenSize) => apart((layout[size]?.length ? layout[size] : layout.defaultLayout) ?? []);
  const design: Design = { large: listFor("large"), medium: [], small: [] };
  for (const size of sizes.slice(1)) {
    const own = layout[size]?.length ? listFor(size) : [];
    if (!sameWidgets(own, takenOver(design, size))) design[size] = own;
  }
  return design;
}

export function place({ module, componentName }: WidgetKey, size: ScreenSize): Placed {
  const input = inputOf({ module, componentName });
  return { module, componentName, data: input ? { type: usualOf(input) } : {}, twelfths: widthOf({ module, componentName }, size) };
}

/** The desktop's widgets for a smaller screen, each as wide as it is there at first. A half without another beside it takes its whole row. */
export function takenOver({ large }: Design, size: ScreenSize): Placed[] {
  const widgets = large.map((widget) => ({ ...widget, twelfths: widthOf(widget, size) }));
  let taken = 0;
  for (const [at, widget] of widgets.entries()) {
    if (!taken && widgets[at + 1]?.twelfths !== 6) widget.twelfths = 12;
    taken = (taken + widget.twelfths) % 12;
  }
  return widgets;
}

/** The layout as the bank keeps it. */
export function layoutOf(design: Design): Record<ScreenSize, LayoutEntry[]> {
  const entriesOf = (size: ScreenSize): LayoutEntry[] =>
    (design[size].length ? design[size] : takenOver(design, size)).map(({ componentName, module, data, twelfths }) => ({
      componentName,
      module,
      data: JSON.stringify(data),
      style: `col-${size[0]}-${twelfths}`,
    }));
  return { large: entriesOf("large"), medium: entriesOf("medium"), small: entriesOf("small") };
}
