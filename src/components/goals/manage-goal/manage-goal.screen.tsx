import type { ComponentType } from "react";
import { reading } from "@/base-models/calls/reading";
import { forConfirmation } from "@/base-models/calls/unless-late";
import { showMessages } from "@/base-models/messages";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchGoal, type WholeGoal } from "../model";
import { GoalOverview } from "./goal-overview";
import { GoalTransactions } from "./goal-transactions";
import { GoalPayout } from "./payout";
import { GoalPicture } from "./picture";
import { Standing } from "./standing";
import { nls } from "./texts";
import { TopUp } from "./top-up";
import { Withdraw } from "./withdraw";

const texts = nls.manageGoal;

/** The properties of each part of the screen. */
export interface PartProps {
  goal: WholeGoal;
  /** The goal before the last change. */
  before?: WholeGoal;
  /** Waits for a request, reads the goal again, and shows that the request was successful. */
  run: (call: Promise<unknown>, done: string) => Promise<void>;
}

type Part = keyof typeof texts.tabs;

const parts: Record<Part, { show: ComponentType<PartProps>; isFor?: (goal: WholeGoal) => boolean }> = {
  topUp: { show: TopUp, isFor: (goal) => goal.isTopupAllowed },
  withdraw: { show: Withdraw },
  standing: { show: Standing, isFor: (goal) => goal.isTopupAllowed },
  payout: { show: GoalPayout },
  picture: { show: GoalPicture },
  transactions: { show: GoalTransactions },
};

/** Returns the parts that are offered for a goal. If it's closed, there are only its transactions. */
const partsFor = (goal: WholeGoal): Part[] =>
  goal.status === "CLOSED" ? ["transactions"] : (Object.keys(parts) as Part[]).filter((part) => parts[part].isFor?.(goal) ?? true);

interface Params {
  id: string;
  /** The status of the goals in the list from which this one was opened. */
  status?: WholeGoal["status"];
}

/** One goal, and all that can be done with it. */
export default screen(
  ({ params: { id, status } }: ComponentParams<Params>) =>
    viewModel({
      goal: reading(() => fetchGoal(id, status)),
      part: null as Part | null,
      before: undefined as WholeGoal | undefined,
      /** The number of changes so far. After each one, the part is created again, so that its form is empty. */
      changes: 0,
      async run(call: Promise<unknown>, done: string) {
        const { part, goal } = this;
        const before = goal.value;
        await call.finally(() => forConfirmation(goal.read)); // also after a failure, since the goal may have changed elsewhere
        this.before = before;
        // If the user has opened another part in the meantime, their entries there are kept.
        if (part === this.part) {
          this.changes++;
          if (goal.busy) goal.value = undefined; // the previous amounts would look as if nothing had changed
        }
        showMessages(null, [done], "SUCCESS");
      },
    }),
  (vm) => (
    <Loaded reading={vm.goal}>
      {(goal) => {
        const offered = partsFor(goal);
        const part = offered.find((one) => one === vm.part) ?? offered[0]!;
        const { show: Part } = parts[part];
        return (
          <>
            <GoalOverview goal={goal} />
            <NavBar
              label={texts.header}
              options={offered.map((id) => ({ id, label: texts.tabs[id] }))}
              value={part}
              onChange={(next) => {
                vm.part = next;
              }}
            >
              <Part key={`${part} ${vm.changes}`} goal={goal} before={vm.before} run={vm.run} />
            </NavBar>
          </>
        );
      }}
    </Loaded>
  ),
  { heading: texts.header, reads: "goal" },
);
