import { type ReactNode, useState } from "react";
import type { Answer } from "@/framework/base-models/request";
import { useDashboard } from "@/framework/component";
import type { DashboardContext } from "@/framework/dashboard-context";
import { useCall } from "../calls/use-call";
import { conclude, type Transaction } from "../confirm-screen/conclude";
import { Question } from "./question";

interface Deed {
  label: string;
  /** Asked first. */
  question?: string;
  /** The question's heading, where that isn't the label. */
  heading?: string;
  /** The answers' words, where they aren't yes and no. */
  yes?: string;
  no?: string;
}

/** Something to do with a record. With a `transactionName`, its answer is shown on the confirm screen. */
export type Action = Deed &
  ((Transaction<Answer> & { onClick: () => Promise<Answer | undefined> }) | { onClick: () => unknown; transactionName?: undefined });

/** Who works as a viewer isn't offered transactions: the bank would refuse them in the end. */
export const isOffered = ({ currentRole }: Pick<DashboardContext, "currentRole">, { transactionName }: Action): boolean =>
  !transactionName || currentRole !== "viewer";

/** Runs actions, one at a time. The question must be shown in the page. */
export function useAction(): { run: (action: Action) => void; busy: boolean; question: ReactNode } {
  const dashboard = useDashboard();
  const [asking, setAsking] = useState<Action | null>(null);
  const [call, busy] = useCall(async (action: Action) => {
    const answer = await action.onClick();
    if (action.transactionName && answer) dashboard.loadComponent("confirm-screen", conclude(answer as Answer, action), action.flow);
  });
  return {
    run: (action) => (action.question ? setAsking(action) : call(action)),
    busy,
    question: asking && (
      <Question
        title={asking.heading ?? asking.label}
        text={asking.question!}
        yes={asking.yes}
        no={asking.no}
        onYes={() => call(asking)}
        onClose={() => setAsking(null)}
      />
    ),
  };
}
