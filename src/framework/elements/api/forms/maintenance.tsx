import { Button } from "@mantine/core";
import { toJS } from "mobx";
import { observer } from "mobx-react-lite";
import { type ReactNode, useLayoutEffect } from "react";
import type { Answer } from "@/framework/base-models/request";
import { useDashboard } from "@/framework/component";
import { nls } from "@/resources/nls/generic";
import type { Transaction } from "../confirm-screen/conclude";
import type { Action } from "../display/action";
import { ConfirmAction } from "../display/confirm-action";
import { RowSections, type SectionedRows } from "../display/row-sections";
import { type Bound, currentOf } from "../fields/field-state";
import { FormPage } from "./form-page";
import styles from "./form-page.module.css";
import { Review } from "./review";

/** The steps of a record's maintenance; the confirm screen follows on them. */
export type Mode = "CREATE" | "EDIT" | "VIEW" | "REVIEW";

interface Props<T extends Answer> extends Bound<Mode>, Omit<Transaction<T>, "transactionName"> {
  /** What the fields edit. */
  record: object;
  /** Whether the bank doesn't have the record yet. */
  isNew: boolean;
  /** What is done in each step, for the heading and the confirm screen. A record without a name for its editing can't be edited. */
  names: { CREATE?: string; EDIT?: string; VIEW?: string };
  /** The record as it is viewed and reviewed. */
  rows: SectionedRows;
  /** What the user should know before confirming. */
  banner?: string;
  /** Sends the record. */
  onConfirm: () => Promise<T | undefined>;
  /** What else can be done with a record that is viewed, such as deleting it. */
  actions?: readonly (Action | false | null | undefined)[];
  /** The fields. */
  children: ReactNode;
}

/** Records as they were before they were edited. */
const kept = new WeakMap<object, object>();

/** A record that is viewed, created or edited, reviewed, and sent. */
export const Maintenance = observer(<T extends Answer>(props: Props<T>) => {
  const { onChange, record, isNew, names, rows, actions = [], children, ...review } = props;
  const dashboard = useDashboard();
  const mode = currentOf(props);
  const form = isNew ? "CREATE" : "EDIT";
  const name = names[mode === "VIEW" ? "VIEW" : form] ?? "";
  useLayoutEffect(() => {
    dashboard.headerName = name;
  }, [dashboard, name]);

  if (mode === "REVIEW") return <Review {...review} rows={rows} transactionName={name} onBack={() => onChange(form)} />;
  if (mode === "VIEW")
    return (
      <>
        <RowSections rows={rows} />
        <div className={styles.buttons}>
          {names.EDIT && (
            <Button
              size="md"
              onClick={() => {
                kept.set(record, toJS(record));
                onChange("EDIT");
              }}
            >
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
  const leave = () => {
    const before = kept.get(record);
    if (!before) return dashboard.hideDetails();
    Object.assign(record, before);
    onChange("VIEW");
  };
  return (
    <FormPage submit={nls.common.save} onSubmit={() => onChange("REVIEW")} onBack={leave}>
      {children}
    </FormPage>
  );
}) as <T extends Answer>(props: Props<T>) => ReactNode;
