/*
 * Shows the design for one screen size as an ordered list, next to the list of widgets that can be
 * added. A drag can start in either list and puts the widget itself into `dragged`, while `over`
 * holds the position under the pointer. A drop then calls `vm.put` for a widget that is already
 * placed or `vm.add` for a new one. Position `vm.placed.length` means behind the last widget, and
 * belongs to the whole section.
 */
import { Group, VisuallyHidden } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { type CSSProperties, type DragEvent, useRef, useState } from "react";
import { objectKey } from "@/base-models/object-key";
import { childScreen } from "@/framework/screen";
import type { Offered } from "../catalogue";
import type { Workspace } from "../dashboard-create/view-model";
import type { Placed } from "../design";
import { CustomLayout } from "./custom-layout";
import styles from "./design-dashboard.module.css";
import { nls } from "./texts";
import { Tile } from "./tile";
import { WidgetList } from "./widget-list";

/**
 * Decides between moving and adding on a drop, since both kinds of widgets share the state
 * `dragged`.
 */
const isPlaced = (widget: Offered | Placed): widget is Placed => "twelfths" in widget;

const DesignDashboard = observer(({ vm }: { vm: Workspace }) => {
  // Gets the focus after a removal, because the pressed button disappears with its tile. The list
  // needs `tabIndex={-1}` for this.
  const area = useRef<HTMLOListElement>(null);
  const [dragged, setDragged] = useState<Offered | Placed | null>(null);
  const [over, setOver] = useState<number | null>(null);
  const end = () => {
    setDragged(null);
    setOver(null);
  };
  /**
   * Returns the handlers for a place where a widget can be dropped. Dropped on another widget, it takes that one's position. Dropped
   * elsewhere, it comes last.
   */
  const target = (at: number) => ({
    onDragOver(event: DragEvent) {
      if (!dragged) return;
      // Browsers allow a drop only where the default action of `dragover` is prevented.
      event.preventDefault();
      // The tiles lie within the section, which is a target too. If the event went on to it,
      // `over` would always become the last position, and a drop would be handled twice.
      event.stopPropagation();
      setOver(at);
    },
    onDrop(event: DragEvent) {
      if (!dragged) return;
      event.preventDefault();
      event.stopPropagation();
      if (isPlaced(dragged)) vm.put(dragged, at);
      else vm.add(dragged, at);
      end();
    },
  });
  return (
    <div className={styles.workspace}>
      <section className={styles.design} data-size={vm.size} {...target(vm.placed.length)}>
        <Group justify="space-between" mb="xs">
          <h2>{nls.dashboardDesign}</h2>
          {vm.size !== "small" && <CustomLayout onChoose={vm.arrange} />}
        </Group>
        <ol ref={area} tabIndex={-1} aria-label={nls.dashboardDesign}>
          {vm.placed.map((widget, at) => (
            <li
              key={objectKey(widget)}
              draggable
              style={{ "--twelfths": widget.twelfths } as CSSProperties}
              data-dragged={widget === dragged || undefined}
              data-over={(!!dragged && over === at) || undefined}
              onDragStart={(event) => {
                // Some browsers start a drag only if it carries data. The drop itself uses
                // `dragged`, not this text.
                event.dataTransfer.setData("text/plain", widget.componentName);
                setDragged(widget);
              }}
              onDragEnd={end}
              {...target(at)}
            >
              <Tile vm={vm} widget={widget} at={at} onRemoved={() => area.current?.focus()} />
            </li>
          ))}
        </ol>
        <p className={styles.drop} data-over={(!!dragged && over === vm.placed.length) || undefined}>
          {nls.dropWidgets}
        </p>
        <VisuallyHidden role="status">{vm.announcement}</VisuallyHidden>
      </section>
      <WidgetList offered={vm.offered} onAdd={(widget) => vm.add(widget)} onDragStart={setDragged} onDragEnd={end} />
    </div>
  );
});

/** The widgets for one screen size, and those that can be added. */
export default childScreen((vm: Workspace) => <DesignDashboard vm={vm} />);
