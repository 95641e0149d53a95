import { Button } from "@mantine/core";
import { type ReactNode, useLayoutEffect } from "react";
import { useDashboard } from "@/framework/component";
import { nls as generic } from "@/resources/nls/generic";
import type { Action } from "../display/action";
import { ConfirmAction } from "../display/confirm-action";
import { RowSections, type SectionedRows, sectionsOf } from "../display/row-sections";
import styles from "./form-page.module.css";

interface Props {
  heading?: string;
  /** A heading above the record, if the page's own heading says something else. */
  title?: string;
  /** A note above the record, e.g. about what can be done with it. */
  note?: ReactNode;
  rows: SectionedRows;
  /** Opens the form for the record. Without it, there is no "Edit" button. */
  onEdit?: () => void;
  /** A tooltip for the "Edit" button. */
  editTitle?: string;
  /** The text of the "Edit" button, if it isn't the usual one. */
  edit?: string;
  /** Further actions, such as deleting the record. */
  actions?: readonly (Action | false | null | undefined)[];
  /** Runs on "Back", instead of returning to the previous screen. */
  onBack?: () => void;
  /** True if there is a "Cancel" button, which leads to the module's home. */
  cancels?: boolean;
  /** Content below the rows. */
  children?: ReactNode;
}

/** The number of rows at the top of a record that identify it, e.g. by owner, code and name. */
const naming = 3;

/**
 * Shows a record with its actions. Users who may only view, and approvers, can't edit it, and don't see actions that send something, such
 * as "Delete".
 */
export function RecordPage(props: Props) {
  const { heading, title, note, rows, onEdit, editTitle, edit = generic.common.edit, actions = [], onBack, cancels, children } = props;
  const dashboard = useDashboard();
  const viewsOnly = dashboard.viewsOnly;
  const all = sectionsOf(rows).flatMap((section) => section.rows);
  useLayoutEffect(() => {
    if (heading) dashboard.headerName = heading;
  }, [dashboard, heading]);
  return (
    <>
      {title && <h2 className={styles.title}>{title}</h2>}
      {note}
      <RowSections rows={rows} />
      {children}
      <div className={styles.buttons}>
        {onEdit && !viewsOnly && (
          <Button size="md" title={editTitle} onClick={onEdit}>
            {edit}
          </Button>
        )}
        {actions.map((action) => action && <ConfirmAction key={action.label} size="md" about={all.slice(0, naming)} {...action} />)}
        {cancels && (
          <Button size="md" variant="default" onClick={() => dashboard.switchModule()}>
            {generic.common.cancel}
          </Button>
        )}
        <Button size="md" variant="subtle" onClick={onBack ?? dashboard.hideDetails}>
          {generic.common.back}
        </Button>
      </div>
    </>
  );
}
