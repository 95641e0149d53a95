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
  /** Says more of it, to whoever points at it. */
  title?: string;
  /** Asked first. */
  question?: string;
  /** The question's heading, where that isn't the label. */
  heading?: string;
  /** The question stays until it is done: after a refusal it can be answered again. */
  stays?: boolean;
  /** The answers' words, where they aren't yes and no. */
  yes?: string;
  no?: string;
  /** It can't be undone: the question's button is red and, unless `yes` says otherwise, named as the action is. */
  final?: boolean;
  /** The screen that it leads to: it isn't there for whoever isn't offered that. */
  opens?: string;
  /** On a phone, a table's row can also be swiped for it: it comes into sight at this end. */
  swipe?: "start" | "end";
  /** What is asked about or sent concerns the user alone: whoever may only view does it, too. */
  own?: boolean;
}

/** Something to do with a record. With a `transactionName`, its answer is shown on the confirm screen. With nothing to do, it isn't there: `onClick: toScreen(…)`. */
export type Action = ActionBase &
  (
    | (Transaction<Answer> & { onClick: () => Promise<Answer | undefined> })
    | { onClick: (() => unknown) | undefined; transactionName?: undefined }
  );

/** Which actions a user is offered. Whoever works as a viewer changes nothing but what is his own. */
export function useOffered(): (action: Action | false | null | undefined) => action is Action {
  const viewsOnly = useDashboard().viewsOnly;
  return (action): action is Action =>
    !!action &&
    !!action.onClick &&
    !(action.opens && !canOpen(action.opens)) &&
    !(viewsOnly && !action.own && (action.question || action.transactionName));
}

/**
 * Runs actions, one at a time. The question must be shown in the page. By what the user knows the record that it is `about`, the confirm screen tells,
 * unless the action says what that is to tell. Of several records the question gives the `name`, where its words don't.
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
    cancelReadThen(); // what another row still waits for would take the question away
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
