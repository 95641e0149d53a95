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
 * The review that shows a request to its approver, by the request's task or, for records of a file, its kind. Each component with a review
 * says it in `approval.ts` of its folder, which the sandbox reads, too: no texts are imported there. Where one task has several reviews, the request's data choose.
 */
export type Reviews = Record<string, StoredReviewName | Repeatable>;

type StoredReviewName = ScreenName | ((data: never) => ScreenName);

/** A flow's maker goes on by himself with a request that was sent back. For other requests `again` opens their form, filled in. */
interface Repeatable {
  review: StoredReviewName;
  again: (dashboard: DashboardContext, data: never) => unknown;
  /** Nobody rejects it without a remark: its maker has to learn why. */
  needsReason?: true;
}

export type Conclude = (answer: Answer) => ConfirmScreenParams;

/** Set where a review is shown to an approver. It hears of nothing to conclude by where the review can't be read. */
export const Approver = createContext<((conclude: Conclude | null) => void) | null>(null);

/** A request is shown that was decided on: nothing about it is urgent any more. */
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
  /** Its number, once it was decided. What the review reads is what held then. */
  decided?: string;
  /** Receives what makes the confirm screen's parameters from the answer to the approver's decision. */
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

/** The page is the transaction's: a review that heads its maker's page leaves this one its heading. */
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

/** What is in it comes once reads are answered as on the day of the transaction, and that ends with it, whichever way the user leaves. */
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
