import { Skeleton } from "@mantine/core";
import type { CSSProperties } from "react";
import { NamedComponent, type ViewState } from "@/framework/component";
import styles from "./content.module.css";
import type { Widget } from "./layout";

interface Props {
  widgets: Widget[];
  /** Their widths were designed for a tablet, too. */
  forTablet?: boolean;
  /** Keeps what a place shows. */
  holderAt?: (place: string) => ViewState;
  /** The view model that widgets find around them. */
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

/** Which widgets stand side by side. */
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

/** The widgets in their places. */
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
      // biome-ignore lint/suspicious/noArrayIndexKey: as above
      <Panel key={at} widget={child} place={`${place}.${at}`} {...around} />
    ))}
  </div>
);
