import { Skeleton } from "@mantine/core";
import type { CSSProperties } from "react";
import { NamedComponent, type ViewState } from "@/framework/component";
import styles from "./content.module.css";
import type { Widget } from "./layout";

interface Props {
  widgets: Widget[];
  /** True if the widgets' widths were also designed for tablets. */
  forTablet?: boolean;
  /** Returns the state of what is shown in a place. */
  holderAt?: (place: string) => ViewState;
  /** The view model that the widgets receive as `rootModel`. */
  rootModel?: object;
}

/** Widgets beside and below each other, in the order of their layout. */
export const WidgetGrid = ({ widgets, forTablet, ...around }: Props) => (
  <div className={styles.widgets} data-tablet={forTablet || undefined}>
    {rowsOf(widgets).map((row) => (
      <div key={row[0]} className={styles.row}>
        {row.map((at) => (
          <Panel key={at} widget={widgets[at]!} place={`${at}`} {...around} />
        ))}
      </div>
    ))}
  </div>
);

/** Returns the indexes of the widgets that are side by side, row by row. */
function rowsOf(widgets: Widget[]): number[][] {
  const rows: number[][] = [];
  let width = 12;
  for (const [at, { twelfths }] of widgets.entries()) {
    width += twelfths;
    if (width > 12) {
      rows.push([]);
      width = twelfths;
    }
    rows.at(-1)!.push(at);
  }
  return rows;
}

/** Returns all widgets, including those in columns, with the states of their places. */
export const widgetPlaces = (
  widgets: Widget[],
  holderAt: (place: string) => ViewState,
  around = "",
): (Omit<Widget, "children"> & { holder: ViewState })[] =>
  widgets.flatMap(({ children, ...widget }, at) => [
    ...(widget.name ? [{ ...widget, holder: holderAt(keyOf(`${around}${at}`, widget.name)) }] : []),
    ...widgetPlaces(children, holderAt, `${around}${at}.`),
  ]);

const keyOf = (place: string, name: string) => `${place} ${name}`;

const Panel = ({ widget, place, ...around }: Pick<Props, "holderAt" | "rootModel"> & { widget: Widget; place: string }) => (
  <div className={styles.widget} data-half={widget.twelfths === 6 || undefined} style={{ "--twelfths": widget.twelfths } as CSSProperties}>
    {widget.name && (
      <NamedComponent
        name={widget.name}
        family={widget.family}
        params={widget.params}
        rootModel={around.rootModel}
        holder={around.holderAt?.(keyOf(place, widget.name))}
        placeholder={<Skeleton h={180} />}
      />
    )}
    {widget.children.map((child, at) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: widgets are identified by their places
      <Panel key={at} widget={child} place={`${place}.${at}`} {...around} />
    ))}
  </div>
);
