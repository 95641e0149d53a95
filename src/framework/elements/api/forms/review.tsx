import { IconInfoCircle } from "@tabler/icons-react";
import { type ReactNode, useContext, useEffect, useLayoutEffect } from "react";
import { configuration } from "@/base-models/constants/constants";
import { type Answer, FailedCall } from "@/base-models/request";
import { type ConflictCheck, checkOnceMore, refuseConflict } from "@/base-models/service/changes";
import { useDashboard } from "@/framework/component";
import { nls as generic } from "@/resources/nls/generic";
import { nls as reviewed } from "@/resources/nls/looked-through";
import { learnAll } from "../accounts/account-list";
import { confirmParams, type Transaction } from "../confirm-screen/confirm-params";
import type { ConfirmScreenParams } from "../confirm-screen/confirmation";
import { statusRecord, transactionStatus } from "../confirm-screen/transaction-status";
import { InReview } from "../display/in-review";
import { RowSections, type SectionedRows } from "../display/row-sections";
import { withChanges } from "../display/sections";
import { keepEntries } from "./entries";
import { FormPage } from "./form-page";
import styles from "./review.module.css";
import { Approver, ApproverReview } from "./stored-review";
import { type CodeResource, type CodeWords, verifyByCode } from "./verification";

/** Texts about a second request: its name, that it has failed, and that it may have been carried out. */
export interface SecondCall {
  name: string;
  failed: string;
  unknown: string;
}

interface Props<T extends Answer> extends Transaction<T> {
  /** The heading of the review, if it isn't the transaction's name. */
  heading?: string;
  rows: SectionedRows;
  /** The rows of the record as it is before the change. What differs is shown old and new. */
  before?: SectionedRows;
  /** Returns what the confirm screen repeats, if that differs from the review. */
  repeats?: (answer: T) => Pick<Props<T>, "rows" | "before" | "children">;
  /** A note above the review: something to know or do before confirming. */
  banner?: string;
  /**
   * Sends the request. The confirm screen then shows the response. If this returns undefined, no confirm screen opens, and the caller
   * decides what follows.
   */
  onConfirm?: () => Promise<T | undefined>;
  /** The resource that checks a verification code. The code is requested if the response says that the bank needs it first. */
  verification?: CodeResource;
  codeWords?: CodeWords;
  /**
   * A second request that follows the first. If it fails or its response is lost, the confirm screen says so, and the first one remains
   * valid. If it returns its response and awaits approval, the confirm screen also shows its number.
   */
  then?: { send: (answer: T) => Promise<Answer | undefined> } & SecondCall;
  /** Runs on "Back", instead of returning to the previous screen. */
  onBack?: () => void;
  /** The text of the "Back" button, if it isn't the usual one. */
  back?: string;
  /**
   * Runs on "Cancel", instead of the question whether to leave for the module's home. Null if there is no such button, e.g. because the
   * transaction itself cancels something.
   */
  onCancel?: (() => void) | null;
  /** The text of the main button, if it isn't "Confirm" for administrators and "Proceed" for other users. */
  submit?: string;
  /** Further buttons. */
  more?: ReactNode;
  /** More details of the request, such as a table. The confirm screen repeats them. */
  children?: ReactNode;
  /** Fields to fill in before confirming, such as terms to accept. */
  agreement?: ReactNode;
}

/** A note above a review, with the heading "Review". */
export const ReviewBanner = ({ children }: { children: string }) => (
  <div className={styles.banner}>
    <IconInfoCircle aria-hidden />
    <div>
      <strong>{generic.common.review}</strong>
      <p>{children}</p>
    </div>
  </div>
);

/** Shows what was entered, sends it once the user confirms, and leads to the confirm screen. An approver only sees it. */
export const Review = <T extends Answer>(props: Props<T>) =>
  useContext(Approver) ? (
    <ApproverReview rows={shownOf(props)} conclude={(answer) => concluded(answer as T, props)}>
      {props.children}
    </ApproverReview>
  ) : (
    <MakerReview {...props} />
  );

const shownOf = ({ rows, before }: Pick<Props<Answer>, "rows" | "before">) => (before ? withChanges(rows, before) : rows);

function concluded<T extends Answer>(answer: T, props: Props<T>): ConfirmScreenParams {
  const { rows, before, children } = props.repeats?.(answer) ?? props;
  return confirmParams(answer, props, rows, before, children);
}

function MakerReview<T extends Answer>(props: Props<T>) {
  const {
    transactionName,
    heading = transactionName,
    banner,
    onConfirm,
    then,
    onBack,
    flow,
    submit = configuration.userSegment.endsWith("ADMIN") ? reviewed.confirm : generic.common.confirm,
    children,
    agreement,
  } = props;
  const dashboard = useDashboard();
  // Reads all of the user's accounts, so that the review can tell apart two with the same masked number.
  useEffect(() => {
    if (!["", "ADMIN"].includes(configuration.userSegment)) learnAll();
  }, []);
  useLayoutEffect(() => {
    dashboard.headerName = heading;
    dashboard.isReviewScreen = true;
    return () => {
      dashboard.isReviewScreen = false;
    };
  }, [dashboard, heading]);

  const send = async () => {
    const way = dashboard.screenStack?.() ?? []; // read before the request is sent, as the user may have left by the time of the response
    const review: ConflictCheck = way[0]?.params ?? {};
    await checkOnceMore(review);
    const first = await onConfirm?.().catch((failed: FailedCall) => {
      if (failed.status === 412 && review.onConflict) return refuseConflict(review.onConflict, failed);
      throw failed;
    });
    const answer = first && (await verifyByCode(first, props.verification, props.codeWords));
    if (!answer) return;
    keepEntries(answer, way, dashboard);
    if (then) dashboard.resumeRequest(); // the first request has replaced the one that was sent back; the second is a new one
    const second = then && (await endOf(then.send(answer), then));
    await dashboard.loadComponent("confirm-screen", { ...concluded(answer, props), ...second }, flow);
  };
  return (
    <FormPage
      submit={submit}
      onSubmit={send}
      onBack={onBack ?? dashboard.hideDetails}
      back={props.back}
      onCancel={props.onCancel}
      more={props.more}
    >
      {banner && <ReviewBanner>{banner}</ReviewBanner>}
      <RowSections weighed rows={shownOf(props)} />
      <InReview value>{children}</InReview>
      {agreement}
    </FormPage>
  );
}

async function endOf(
  call: Promise<Answer | undefined>,
  { name, failed, unknown }: SecondCall,
): Promise<Pick<ConfirmScreenParams, "warning" | "alsoWaits">> {
  const failure = (reason?: string) => ({ warning: [failed, reason].filter(Boolean).join(" ") });
  try {
    const answer = await call;
    if (!answer) return {};
    const { status, unpaid } = statusRecord(answer);
    if (unpaid) return failure(unpaid.reason);
    return transactionStatus(answer) === "INITIATED" ? { alsoWaits: { name, referenceNumber: status?.referenceNumber } } : {};
  } catch (error) {
    if (!(error instanceof FailedCall)) throw error;
    return error.mayBeDone ? { warning: unknown } : failure(error.serverMessage.detail);
  }
}
