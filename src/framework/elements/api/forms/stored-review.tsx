import { createContext, type ReactNode, useContext, useLayoutEffect, useMemo, useState } from "react";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { Dashboard, NamedComponent, useDashboard } from "@/framework/component";
import type { DashboardContext } from "@/framework/dashboard-context";
import type { ScreenName } from "@/framework/screen";
import { Unread } from "../calls/failed";
import type { ConfirmScreenParams } from "../confirm-screen/confirmation";
import { InReview } from "../display/in-review";
import { RowSections, type SectionedRows } from "../display/row-sections";

/**
 * The reviews that show requests to their approvers, by the request's task or, for the records of a file, by their kind. Each component
 * with a review exports it from the `approval.ts` in its folder. The sandbox reads that file, too, so it must not import texts. If a task
 * has several reviews, a function chooses one by the request's data.
 */
export type Reviews = Record<string, StoredReviewName | Repeatable>;

type StoredReviewName = ScreenName | ((data: never) => ScreenName);

/** A review whose form `again` opens, filled in, if the request was sent back. Flows don't need this: they do it themselves. */
interface Repeatable {
  review: StoredReviewName;
  again: (dashboard: DashboardContext, data: never) => unknown;
  /** Set if approvers can reject the request only with a remark, as its maker has to learn why. */
  needsReason?: true;
}

export type Conclude = (answer: Answer) => ConfirmScreenParams;

/**
 * Set if a review is shown to an approver. It receives the function that returns the confirm screen's parameters, or null if the review
 * can't be read.
 */
export const Approver = createContext<((conclude: Conclude | null) => void) | null>(null);

/** True if the request that is shown has already been decided, so that its deadlines no longer matter. */
export const Decided = createContext(false);

interface Props {
  /** The review that the maker confirmed, by name. */
  name: string;
  family?: string;
  /** The request as it was stored. */
  data: object;
  taskCode?: string;
  /** The bank's record of the transaction. */
  transactionDetails?: object;
  /** The transaction's number, if it has been decided. The review then reads records as they were on that day. */
  decided?: string;
  /**
   * Receives a function that turns the response to the approver's decision into the parameters of the confirm screen. Receives null if the
   * review can't be read.
   */
  onShown: (conclude: Conclude | null) => void;
}

/** A stored request, shown to its approver as its maker saw it. The decision is up to the screen around it. */
export const StoredReview = ({ name, family, data, taskCode, transactionDetails, decided = "", onShown }: Props) => (
  <Approver value={onShown}>
    <Decided value={!!decided}>
      {/* A review may not be readable any more, such as that of a deposit which is closed by now. */}
      <Unread value={() => onShown(null)}>
        <AsOf key={decided} transaction={decided}>
          <Within>
            <NamedComponent name={name} family={family} params={{ mode: "approval", data, taskCode }} rootModel={{ transactionDetails }} />
          </Within>
        </AsOf>
      </Unread>
    </Decided>
  </Approver>
);

/** Keeps a review from changing the heading, as the page is the transaction's. On its maker's page, the review does set it. */
function Within({ children }: { children: ReactNode }) {
  const dashboard = useDashboard();
  const own = useMemo(
    () =>
      new Proxy(dashboard, {
        get: (all, name: keyof typeof dashboard) => all[name],
        set: (all, name, value) => name === "headerName" || Reflect.set(all, name, value),
      }),
    [dashboard],
  );
  return <Dashboard value={own}>{children}</Dashboard>;
}

/**
 * While its content is shown, records are read as they were on the day of the transaction. The content is rendered only once that is set.
 */
function AsOf({ transaction, children }: { transaction: string; children: ReactNode }) {
  const [ready, setReady] = useState(!transaction);
  useLayoutEffect(() => {
    if (!transaction) return;
    baseService.props("reviewed", transaction);
    setReady(true);
    return () => baseService.props("reviewed", "");
  }, [transaction]);
  return ready && children;
}

interface ApproverProps {
  rows: SectionedRows;
  conclude: Conclude;
  children: ReactNode;
}

export function ApproverReview({ rows, conclude, children }: ApproverProps) {
  const onShown = useContext(Approver);
  useLayoutEffect(() => onShown?.(conclude));
  return (
    <>
      <RowSections weighed rows={rows} />
      <Unread value={null}>
        <InReview value>{children}</InReview>
      </Unread>
    </>
  );
}
