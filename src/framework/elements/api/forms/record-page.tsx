import { Button } from "@mantine/core";
import { type ReactNode, useLayoutEffect } from "react";
import { useDashboard } from "@/framework/component";
import { nls } from "@/resources/nls/generic";
import type { Action } from "../display/action";
import { ConfirmAction } from "../display/confirm-action";
import { RowSections, type SectionedRows } from "../display/row-sections";
import styles from "./form-page.module.css";

interface Props {
  heading?: string;
  rows: SectionedRows;
  /** Leads to the form for it. */
  onEdit?: () => void;
  /** What else can be done with it, such as deleting it. */
  actions?: readonly (Action | false | null | undefined)[];
  /** More to see. */
  children?: ReactNode;
}

/** A record as it stands, with what can be done with it. Who works as a viewer neither edits nor deletes it. */
export function RecordPage({ heading, rows, onEdit, actions = [], children }: Props) {
  const dashboard = useDashboard();
  const looks = dashboard.currentRole === "viewer";
  useLayoutEffect(() => {
    if (heading) dashboard.headerName = heading;
  }, [dashboard, heading]);
  return (
    <>
      <RowSections rows={rows} />
      {children}
      <div className={styles.buttons}>
        {onEdit && !looks && (
          <Button size="md" onClick={onEdit}>
            {nls.common.edit}
          </Button>
        )}
        {actions.map((action) => action && <ConfirmAction key={action.label} size="md" {...action} />)}
        <Button size="md" variant="subtle" onClick={dashboard.hideDetails}>
          {nls.common.back}
        </Button>
      </div>
    </>
  );
}
