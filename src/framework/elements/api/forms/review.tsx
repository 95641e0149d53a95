import { IconInfoCircle } from "@tabler/icons-react";
import { type ReactNode, useContext, useLayoutEffect } from "react";
import type { Answer } from "@/framework/base-models/request";
import { useDashboard } from "@/framework/component";
import { nls } from "@/resources/nls/generic";
import { conclude, type Transaction } from "../confirm-screen/conclude";
import { RowSections, type SectionedRows } from "../display/row-sections";
import { FormPage } from "./form-page";
import styles from "./review.module.css";
import { Approver, ApproverReview } from "./stored-review";

interface Props<T extends Answer> extends Transaction<T> {
  rows: SectionedRows;
  /** What the user should know or do before confirming. */
  banner?: string;
  /** Makes the call. Its answer is shown on the confirm screen; without one the flow goes on by itself. */
  onConfirm?: () => Promise<T | undefined>;
  /** In place of the way back to the screen before. */
  onBack?: () => void;
  /** In place of the generic text. */
  submit?: string;
  /** More to see or to fill in, such as terms to accept. */
  children?: ReactNode;
}

/** Shows what was entered, sends it once the user confirms, and leads to the confirm screen. An approver only sees the rows. */
export const Review = <T extends Answer>(props: Props<T>) =>
  useContext(Approver) ? (
    <ApproverReview rows={props.rows} conclude={(answer) => conclude(answer as T, props, props.rows)} />
  ) : (
    <MakerReview {...props} />
  );

function MakerReview<T extends Answer>(props: Props<T>) {
  const { rows, transactionName, banner, onConfirm, onBack, flow, submit = nls.common.confirm, children } = props;
  const dashboard = useDashboard();
  useLayoutEffect(() => {
    dashboard.headerName = transactionName;
    dashboard.isReviewScreen = true;
    return () => {
      dashboard.isReviewScreen = false;
    };
  }, [dashboard, transactionName]);

  const send = async () => {
    const answer = await onConfirm?.();
    if (answer) await dashboard.loadComponent("confirm-screen", conclude(answer, props, rows), flow);
  };
  return (
    <FormPage submit={submit} onSubmit={send} onBack={onBack ?? dashboard.hideDetails}>
      {banner && (
        <p className={styles.banner}>
          <IconInfoCircle aria-hidden />
          {banner}
        </p>
      )}
      <RowSections rows={rows} />
      {children}
    </FormPage>
  );
}
