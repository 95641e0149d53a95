/*
 * Filters the offered widgets by their labels while the user types, and hands the chosen one to
 * the parent. It keeps only the search text; what is being dragged and where it lands is up to the
 * parent. The status element stays in the page even when it is empty, so that screen readers
 * notice when its text appears.
 */
import { TextInput } from "@mantine/core";
import { IconPlus, IconSearch } from "@tabler/icons-react";
import { useState } from "react";
import { containsText } from "@/base-models/contains-text";
import { format } from "@/base-models/formatters";
import type { Offered } from "../catalogue";
import styles from "./design-dashboard.module.css";
import { nls } from "./texts";

interface Props {
  offered: Offered[];
  onAdd: (widget: Offered) => void;
  onDragStart: (widget: Offered) => void;
  /**
   * Also called when a drag ends without a drop, so that the parent can forget the widget.
   */
  onDragEnd: () => void;
}

/** The widgets that can be added. The user can press one to add it at the end, or drag it to a position. */
export function WidgetList({ offered, onAdd, onDragStart, onDragEnd }: Props) {
  const [text, setText] = useState("");
  // Computed anew on each render, so the list follows both the text and a changed `offered`.
  const found = offered.filter(({ label }) => containsText(label, text));
  return (
    <section className={styles.list} aria-label={nls.widgetList}>
      <h2>{nls.widgetList}</h2>
      <TextInput
        type="search"
        aria-label={nls.searchWidgets}
        placeholder={nls.searchWidgets}
        leftSection={<IconSearch size={18} />}
        value={text}
        onChange={(event) => setText(event.currentTarget.value)}
        onKeyDown={(event) => event.key === "Enter" && event.preventDefault()} // Enter would open the preview
      />
      <ul>
        {found.map((widget) => (
          <li
            key={`${widget.module}/${widget.componentName}`}
            draggable
            onDragStart={(event) => {
              event.dataTransfer.setData("text/plain", widget.label);
              // The parent needs the widget itself, as the event carries only its label.
              onDragStart(widget);
            }}
            onDragEnd={onDragEnd}
          >
            <button type="button" aria-label={format(nls.add, { name: widget.label })} onClick={() => onAdd(widget)}>
              {widget.label}
              <IconPlus size={16} aria-hidden style={{ flexShrink: 0 }} />
            </button>
          </li>
        ))}
      </ul>
      <div role="status">{!found.length && nls.noWidget}</div>
    </section>
  );
}
