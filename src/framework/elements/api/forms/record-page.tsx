import { Button } from "@mantine/core";
import { type ReactNode, useLayoutEffect } from "react";
import { useDashboard } from "@/framework/component";
import { nls } from "@/resources/nls/generic";
import type { Action } from "../display/action";
import { ConfirmAction } from "../display/confirm-action";
import { RowSections, type SectionedRows, sectionsOf } from "../display/row-sections";
import styles from "./form-page.module.css";

interface Props {
  heading?: string;
  /** Above the record, where the page is called otherwise. */
  title?: string;
  /** What can be done with it. */
  note?: ReactNode;
  rows: SectionedRows;
  /** Leads to the form for it. */
  onEdit?: () => void;
  /** Says more of that way, to whoever points at it. */
  editTitle?: string;
  /** What the button says that does, in place of the generic text. */
  edit?: string;
  /** What else can be done with it, such as deleting it. */
  actions?: readonly (Action | false | null | undefined)[];
  /** In place of the way to the screen before. */
  onBack?: () => void;
  /** Offers to leave for the module's home. */
  cancels?: boolean;
  /** More to see. */
  children?: ReactNode;
}

/** So many of a record's first rows say which one it is: whose, its code and its name. */
const naming = 3;

/** A record as it stands, with what can be done with it. Whoever works as a viewer neither edits nor deletes it. */
export function RecordPage(props: Props) {
  const { heading, title, note, rows, onEdit, editTitle, edit = nls.common.edit, actions = [], onBack, cancels, children } = props;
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
            {nls.common.cancel}
          </Button>
        )}
        <Button size="md" variant="subtle" onClick={onBack ?? dashboard.hideDetails}>
          {nls.common.back}
        </Button>
      </div>
    </>
  );
}
