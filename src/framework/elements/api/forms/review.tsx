import { IconInfoCircle } from "@tabler/icons-react";
import { type ReactNode, useContext, useEffect, useLayoutEffect } from "react";
import { configuration } from "@/base-models/constants/constants";
import { type Answer, FailedCall } from "@/base-models/request";
import { type ConflictCheck, checkOnceMore, refuseConflict } from "@/base-models/service/changes";
import { useDashboard } from "@/framework/component";
import { nls } from "@/resources/nls/generic";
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
import { type CodeResource, type CodeWords, useVerification } from "./use-verification";

/** What is said of a second call: what it asks for, that it has failed, or that it may have been carried out. */
export interface SecondCall {
  name: string;
  failed: string;
  unknown: string;
}

interface Props<T extends Answer> extends Transaction<T> {
  /** In place of the transaction's name. */
  heading?: string;
  rows: SectionedRows;
  /** The rows of the record as it is before the change. What differs is shown old and new. */
  before?: SectionedRows;
  /** What the confirm screen repeats, where that isn't all rows as they stand. */
  repeats?: (answer: T) => Pick<Props<T>, "rows" | "before" | "children">;
  /** What the user should know or do before confirming. */
  banner?: string;
  /** Makes the call. Its answer is shown on the confirm screen; without one the flow goes on by itself. */
  onConfirm?: () => Promise<T | undefined>;
  /** Where the bank checks a code, if the answer says that one is to be told before anything happens. */
  verification?: CodeResource;
  codeWords?: CodeWords;
  /** Hears that the bank has done so by a code, or may have. */
  onVerified?: () => void;
  /**
   * A second call that belongs to the first. Should it fail, or its answer be lost, the confirm screen says so; the first holds. Where its
   * answer is returned and it waits for an approver, the confirm screen names its number, too.
   */
  then?: { send: (answer: T) => Promise<Answer | undefined> } & SecondCall;
  /** In place of the way back to the screen before. */
  onBack?: () => void;
  /** What the button says that leads there. */
  back?: string;
  /** In place of the question whether to leave for the module's home; null where something is cancelled: nothing else is called so. */
  onCancel?: (() => void) | null;
  /** In place of "Confirm" for administrators, "Proceed" for everybody else. */
  submit?: string;
  /** Further buttons. */
  more?: ReactNode;
  /** More to see of what is sent, such as a table. The confirm screen repeats it, too. */
  children?: ReactNode;
  /** To fill in before confirming, such as terms to accept. */
  agreement?: ReactNode;
}

/** Says what is looked through, and why. */
export const ReviewBanner = ({ children }: { children: string }) => (
  <div className={styles.banner}>
    <IconInfoCircle aria-hidden />
    <div>
      <strong>{nls.common.review}</strong>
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
    submit = configuration.userSegment.endsWith("ADMIN") ? reviewed.confirm : nls.common.confirm,
    children,
    agreement,
  } = props;
  const dashboard = useDashboard();
  const [verify, codeWindow] = useVerification(props.codeWords, props.onVerified);
  // An approver reads them all, too: both see which of two accounts of one masked number is meant.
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
    const way = dashboard.screenStack?.() ?? []; // the user may be elsewhere once the answer comes
    const review: ConflictCheck = way[0]?.params ?? {};
    await checkOnceMore(review);
    const first = await onConfirm?.().catch((failed: FailedCall) => {
      if (failed.status === 412 && review.onConflict) return refuseConflict(review.onConflict, failed);
      throw failed;
    });
    const answer = first && (await verify(first, props.verification));
    if (!answer) return;
    keepEntries(answer, way, dashboard);
    if (then) dashboard.resumeRequest(); // the first has taken the place of what was sent back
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
      {codeWindow}
    </FormPage>
  );
}

async function endOf(
  call: Promise<Answer | undefined>,
  { name, failed, unknown }: SecondCall,
): Promise<Pick<ConfirmScreenParams, "warning" | "alsoWaits">> {
  try {
    const answer = await call;
    return answer && transactionStatus(answer) === "INITIATED"
      ? { alsoWaits: { name, referenceNumber: statusRecord(answer).status?.referenceNumber } }
      : {};
  } catch (error) {
    if (!(error instanceof FailedCall)) throw error;
    return { warning: error.mayBeDone ? unknown : [failed, error.serverMessage.detail].filter(Boolean).join(" ") };
  }
}
