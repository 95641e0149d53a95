import { type ReactNode, useContext, useRef, useState } from "react";
import { cancelReadThen } from "@/base-models/calls/read-then";
import { withLabel } from "@/base-models/formatters";
import { type Answer, FailedCall } from "@/base-models/request";
import { useDashboard } from "@/framework/component";
import { Anew } from "../calls/loaded";
import { useCall } from "../calls/use-call";
import { confirmParams, type Transaction } from "../confirm-screen/confirm-params";
import { canOpen } from "../links/offered";
import { ConfirmDialog } from "./confirm-dialog";
import type { SectionedRows } from "./sections";

interface ActionBase {
  label: string;
  /** A tooltip. */
  title?: string;
  /** A question to answer before the action runs. */
  question?: string;
  /** The heading of the question, if it isn't the label. */
  heading?: string;
  /** True if the question stays open until the action is done, so that the user can try again after a refusal. */
  stays?: boolean;
  /** The texts of the answers, if they aren't "Yes" and "No". */
  yes?: string;
  no?: string;
  /** True if the action can't be undone. The button that confirms it is then red and, unless `yes` is set, has the same label. */
  final?: boolean;
  /** The screen to which the action leads. The action is hidden from users who can't open it. */
  opens?: string;
  /**
   * The end of a table's row at which this action appears when the row is swiped on a small screen. Without it, the row can't be swiped for
   * this action.
   */
  swipe?: "start" | "end";
  /** True if the action concerns only the user. Users who may only view can then run it, too. */
  own?: boolean;
}

/**
 * An action on a record. If it has a `transactionName`, the confirm screen shows the response. It's hidden if `onClick` is undefined, as
 * `toScreen(…)` returns if the user can't open the screen.
 */
export type Action = ActionBase &
  (
    | (Transaction<Answer> & { onClick: () => Promise<Answer | undefined> })
    | { onClick: (() => unknown) | undefined; transactionName?: undefined }
  );

/**
 * Returns a function that says whether an action is shown to the user. Users who may only view, and approvers, don't see actions that ask a
 * question or send something, unless these are marked as `own`.
 */
export function useOffered(): (action: Action | false | null | undefined) => action is Action {
  const viewsOnly = useDashboard().viewsOnly;
  return (action): action is Action =>
    !!action &&
    !!action.onClick &&
    !(action.opens && !canOpen(action.opens)) &&
    !(viewsOnly && !action.own && (action.question || action.transactionName));
}

/**
 * Runs actions, one at a time. The returned `question` must be rendered in the page. The rows in `about` identify the record: the confirm
 * screen shows them unless the action provides others. The question's heading includes `name`, unless the question itself does.
 */
export function useAction(): { run: (action: Action, about?: SectionedRows, name?: string) => void; busy: boolean; question: ReactNode } {
  const dashboard = useDashboard();
  const [asking, setAsking] = useState<Action | null>(null);
  const about = useRef<SectionedRows>(undefined);
  const showAnew = useContext(Anew);
  const perform = async (action: Action) => {
    try {
      return await action.onClick?.();
    } catch (error) {
      if (error instanceof FailedCall && error.status === 412) showAnew?.();
      throw error;
    }
  };
  const [call, busy] = useCall(async (action: Action) => {
    const rows = about.current;
    const answer = await perform(action);
    setAsking((present) => (present === action ? null : present));
    if (action.transactionName && answer)
      dashboard.loadComponent("confirm-screen", confirmParams(answer as Answer, action, rows), action.flow);
  });
  const ask = (action: Action, name = "") => {
    cancelReadThen(); // otherwise a screen that another row is still loading would open and close the question
    setAsking({ ...action, heading: withLabel(action.heading ?? action.label, !action.question!.includes(name) && name) });
  };
  return {
    run(action, rows, name) {
      about.current = rows;
      return action.question ? ask(action, name) : call(action);
    },
    busy,
    question: asking && (
      <ConfirmDialog
        title={asking.heading!}
        text={asking.question!}
        yes={asking.yes ?? (asking.final ? asking.label : undefined)}
        no={asking.no}
        final={asking.final}
        onYes={() => call(asking)}
        stays={asking.stays}
        busy={busy}
        onClose={() => setAsking(null)}
      />
    ),
  };
}
