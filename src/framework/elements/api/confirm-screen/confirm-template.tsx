/*
 * Turns the view model of a concluded transaction into the page that reports it. A status and the
 * view model's flags are first reduced to one outcome, which sets the banner's look and title and
 * decides whether a receipt is offered. The rows are split into those that tell the result, shown
 * above the next steps, and the others, shown below them. Follow-up steps are filtered by what the
 * user can open, and a click hands them the view model, so that they can act on the screen.
 */
import { Alert, Anchor, Button } from "@mantine/core";
import { device } from "@/base-models/device";
import { mayPrint, mayShare } from "@/base-models/platform";
import { isAuthorised, isModuleAuthorised, NamedComponent } from "@/framework/component";
import type { DashboardContext } from "@/framework/dashboard-context";
import { Partial } from "@/framework/plugins/partial";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { CallButton } from "../calls/call-button";
import { Changed } from "../display/compared";
import { InReview } from "../display/in-review";
import { type Outcome, OutcomeBanner } from "../display/outcome-banner";
import { PrintButton } from "../display/print-button";
import { RowSections } from "../display/row-sections";
import { leadOf, type Row, sectionsOf } from "../display/sections";
import { canOpen } from "../links/offered";
import styles from "./confirm-screen.module.css";
import type { FollowUp } from "./confirmation";
import { isCompleted, type TransactionStatus } from "./transaction-status";
import type { ConfirmScreen } from "./view-model";

const { confirm: texts } = confirmTexts;

/**
 * The type asks for an entry for each status, so a new status doesn't compile until its outcome is
 * chosen here. "partly" doesn't occur, as no single status expresses it: it comes from the view
 * model's flags.
 */
const outcomes: Record<TransactionStatus, Outcome> = {
  AUTO_AUTH: "done",
  FINAL_LEVEL_APPROVED: "done",
  MID_LEVEL_APPROVED: "pending",
  INITIATED: "pending",
  REJECT: "done", // the approver's decision was carried out
  REJECT_BY_HOST: "failed",
  UNKNOWN: "pending",
};
const titles: Record<Outcome, string> = {
  done: texts.confirmText,
  pending: texts.pendingText,
  partly: texts.partlyText,
  failed: texts.errorText,
};

/** True if the user may give feedback. Visitors aren't asked for it. */
const mayAnswer = ({ userData }: Partial<DashboardContext>) => !!userData?.userProfile && isAuthorised("feedback-capture");

/**
 * A step that names both a screen and a module must pass both checks, and one that names neither
 * is offered to everybody. `opens` is checked even if `onClick` does the work, so a step can set
 * it just to be hidden from users who can't open that screen.
 */
const isThere = ({ opens, enters }: FollowUp) => (!opens || canOpen(opens)) && (!enters || isModuleAuthorised(enters));

function goOn({ opens, enters, onClick }: FollowUp, screen: ConfirmScreen) {
  // The result is passed on, so a promise from an asynchronous step reaches the button's handler.
  if (onClick) return onClick(screen);
  // The type of `FollowUp` demands a screen, a module or `onClick`, so `enters` is set when
  // neither of the others is.
  return opens ? screen.dashboard.loadNamed(opens) : screen.dashboard.switchModule(enters);
}

export function confirmTemplate(vm: ConfirmScreen) {
  const { dashboard, params, status, transactionID, successMessage, rows } = vm;
  const sections = sectionsOf(rows);
  const { lead } = leadOf(sections);
  const shown = sections.flatMap((section) => section.rows);
  // Rows are compared by identity here and in the markup, so copies would not be recognised. With
  // two results among five rows, those two come first and three follow below. With one among five,
  // all five stay together below. A single row that is itself the result does come first.
  const results = shown.filter((row) => row.result || lead.includes(row) || vm.outcome.includes(row));
  // If the bank has returned only a status, it's shown with the other rows instead of in a frame of its own.
  const first = results.length > 1 || results.length === shown.length ? results : [];
  const refused = vm.isTakenInPart ? "partly" : "failed";
  // A refusal outweighs the status, and `pending` outweighs a status that sounds final: AUTO_AUTH
  // gives "done", but "pending" while the bank still has work to do. A missing status also counts
  // as pending.
  const outcome = vm.isRefused ? refused : status && !vm.pending ? outcomes[status] : "pending";
  // Flows may write conditions straight into the list, so empty entries are dropped before
  // `isThere` takes them apart. The order is kept, because the first step decides where the home
  // button stands.
  const follow = params.actions?.filter((action) => !!action).filter(isThere) ?? [];
  // Any main step makes this button less prominent, but it only moves behind the steps if the
  // first of them is the main one.
  const home = (
    <Button variant={follow.some(({ main }) => main) ? "default" : undefined} onClick={() => dashboard.switchModule()}>
      {params.home ?? texts.actions.goToDashboard}
    </Button>
  );
  return (
    <div className={styles.screen}>
      {successMessage && (
        <OutcomeBanner outcome={outcome} title={titles[outcome]}>
          {successMessage}
        </OutcomeBanner>
      )}
      {params.warning && (
        <Alert color="orange" role="alert">
          {params.warning}
        </Alert>
      )}
      {params.more && (
        <p>
          {params.more.text}{" "}
          <Anchor component="button" type="button" onClick={() => params.more!.onClick(vm)}>
            {texts.clickHere}
          </Anchor>
        </p>
      )}
      {params.account && <NamedComponent name="account-nickname" family="accounts" params={{ params: params.account, editable: true }} />}
      <RowSections weighed rows={first.map((row) => (lead.includes(row) ? { ...row, main: true } : row))} />
      <section className={styles.next}>
        <h2>{texts.actions.nextAction}</h2>
        <div>
          {!follow[0]?.main && home}
          {follow.map((next) => (
            <CallButton key={next.label} title={next.title} variant={next.main ? undefined : "default"} onClick={() => goOn(next, vm)}>
              {next.label}
            </CallButton>
          ))}
          {follow[0]?.main && home}
          {params.eReceiptRequired && outcome === "done" && transactionID && (
            <CallButton variant="default" title={texts.downloadEreceipt} onClick={vm.downloadEreceipt}>
              {texts.eReceipt}
            </CallButton>
          )}
          {device.small || !mayPrint ? (
            mayShare() && (
              <Button variant="default" title={texts.shareAlt} onClick={vm.share}>
                {texts.share}
              </Button>
            )
          ) : (
            <PrintButton>{confirmTexts.print}</PrintButton>
          )}
        </div>
      </section>
      <RowSections among rows={rows.filter((row) => !first.includes(row as Row))} />
      {params.details && (
        <div ref={vm.details} className={styles.screen}>
          <InReview value>
            <Changed value={isCompleted(vm.transactionResponse) && !vm.pending}>{params.details}</Changed>
          </InReview>
        </div>
      )}
      {params.template && <Partial name={params.template} screen={vm} opener={vm.rootModel} />}
      {mayAnswer(dashboard) && (
        <div className={styles.feedback}>
          <NamedComponent name="feedback-capture" family="feedback" params={{ transaction: { referenceNumber: transactionID } }} />
        </div>
      )}
    </div>
  );
}
