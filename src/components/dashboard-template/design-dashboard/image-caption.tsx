/*
 * Looks the name up once and uses it twice: as visible text and, within the `wrapper` text, as the
 * tooltip. The tests of the designer read names from the `strong` element.
 */
import { IconGripVertical } from "@tabler/icons-react";
import { format } from "@/base-models/formatters";
import { type WidgetKey, widgetLabel } from "../catalogue";
import { nls } from "../design-dashboard-component-name.texts";
import styles from "./design-dashboard.module.css";

/** The label of a placed widget. */
export const ImageCaption = ({ data }: { data: WidgetKey }) => {
  const name = widgetLabel(data);
  return (
    <strong className={styles.caption} title={format(nls.wrapper, { name })}>
      <IconGripVertical size={16} aria-hidden />
      {name}
    </strong>
  );
};
