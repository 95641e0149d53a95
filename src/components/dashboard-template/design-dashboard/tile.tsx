/*
 * Lets the user change one placed widget without dragging it. Moves and removals go through the
 * view model, whereas the width and the setting are written straight to the widget, which
 * `observer` then shows. The width can't be chosen on the small size, and the select for the
 * setting appears only if the catalogue has an input for the widget.
 */
import { ActionIcon, Group, NativeSelect } from "@mantine/core";
import { IconArrowDown, IconArrowLeft, IconArrowRight, IconArrowUp, IconTrash } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import type { MouseEvent } from "react";
import { flushSync } from "react-dom";
import { format } from "@/base-models/formatters";
import { optionsOf } from "@/framework/elements/api/display/options";
import { inputOf, usualOf, widgetLabel } from "../catalogue";
import type { Workspace } from "../dashboard-create/view-model";
import type { Placed } from "../design";
import styles from "./design-dashboard.module.css";
import { ImageCaption } from "./image-caption";
import { nls } from "./texts";

interface Props {
  vm: Workspace;
  widget: Placed;
  /**
   * The position in `vm.placed`, counted from 0.
   */
  at: number;
  /**
   * Called after the removal, so that the parent can move the focus to something that remains.
   */
  onRemoved: () => void;
}

const widths: Record<number, string> = nls.widths;
/**
 * Layouts can have widths without a name: the first column of "3by9" is shown as "3 of 12
 * columns".
 */
const nameOfWidth = (twelfths: number) => widths[twelfths] ?? format(nls.otherWidth, { twelfths });

/** A placed widget with its settings, and buttons to move and remove it. */
export const Tile = observer(({ vm, widget, at, onRemoved }: Props) => {
  const name = widgetLabel(widget);
  const input = inputOf(widget);
  const last = vm.placed.length - 1;
  // On a phone, the widgets are below each other.
  const [Earlier, Later] = vm.size === "small" ? [IconArrowUp, IconArrowDown] : [IconArrowLeft, IconArrowRight];
  // The button moves with its widget, and would lose the focus.
  const move = (to: number) => (event: MouseEvent<HTMLButtonElement>) => {
    const button = event.currentTarget;
    // `aria-disabled` only announces the state and leaves the button focusable, so a click at
    // either end still arrives here. At position 0, `to` is -1.
    if (to < 0 || to > last) return;
    // The new order must be in the page before the next line runs. Otherwise, the button would get
    // the focus first and then be moved.
    flushSync(() => vm.put(widget, to));
    button.focus();
  };
  return (
    <>
      <ImageCaption data={widget} />
      <Group gap={4} role="group" aria-label={`${nls.componentInput} ${name}`}>
        <ActionIcon
          className={styles.move}
          size="lg"
          variant="subtle"
          aria-label={format(nls.earlier, { name })}
          aria-disabled={at === 0}
          onClick={move(at - 1)}
        >
          <Earlier size={18} />
        </ActionIcon>
        <ActionIcon
          className={styles.move}
          size="lg"
          variant="subtle"
          aria-label={format(nls.later, { name })}
          aria-disabled={at === last}
          onClick={move(at + 1)}
        >
          <Later size={18} />
        </ActionIcon>
        <ActionIcon
          size="lg"
          variant="subtle"
          aria-label={format(nls.remove, { name })}
          onClick={() => {
            vm.remove(widget);
            onRemoved();
          }}
        >
          <IconTrash size={18} />
        </ActionIcon>
        {vm.size !== "small" && (
          <NativeSelect
            aria-label={nls.width}
            value={widget.twelfths}
            data={[...new Set([...Object.keys(widths).map(Number), widget.twelfths])].map((twelfths) => ({
              value: `${twelfths}`,
              label: nameOfWidth(twelfths),
            }))}
            onChange={(event) => {
              // A select returns text. Without the conversion, sums of widths in the design would
              // join strings instead of adding numbers.
              widget.twelfths = Number(event.currentTarget.value);
            }}
          />
        )}
        {input && (
          <NativeSelect
            aria-label={input.name}
            value={String(widget.data.type ?? usualOf(input))}
            data={optionsOf(input.values)}
            onChange={(event) => {
              // Widgets from `takenOver` share their `data` object with the desktop's. A new
              // object changes the setting for this widget alone, and the copy keeps its other
              // settings.
              widget.data = { ...widget.data, type: event.currentTarget.value };
            }}
          />
        )}
      </Group>
    </>
  );
});
