import type { ComponentType } from "react";
import { reading } from "@/base-models/calls/reading";
import { unlessLate } from "@/base-models/calls/unless-late";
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

/** What each part of the screen needs. */
export interface PartProps {
  goal: WholeGoal;
  /** As it was before the last change. */
  before?: WholeGoal;
  /** Makes a call, says that it was done, and reads the goal anew. */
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

/** Of a closed goal there is only something to read. */
const partsFor = (goal: WholeGoal): Part[] =>
  goal.status === "CLOSED" ? ["transactions"] : (Object.keys(parts) as Part[]).filter((part) => parts[part].isFor?.(goal) ?? true);

interface Params {
  id: string;
  /** Of which list it is. */
  status?: WholeGoal["status"];
}

/** One goal, and all that can be done with it. */
export default screen(
  ({ params: { id, status } }: ComponentParams<Params>) =>
    viewModel({
      goal: reading(() => fetchGoal(id, status)),
      part: null as Part | null,
      before: undefined as WholeGoal | undefined,
      /** A part begins anew after its change. */
      changes: 0,
      async run(call: Promise<unknown>, done: string) {
        const { part, goal } = this;
        const before = goal.value;
        await call.finally(() => unlessLate(goal.read)); // it may have changed elsewhere
        this.before = before;
        // What is being entered in another part stays.
        if (part === this.part) {
          this.changes++;
          if (goal.busy) goal.value = undefined; // the former amounts would look as if nothing had happened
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
