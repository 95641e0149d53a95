import { reaction } from "mobx";
import { addEvent } from "@/base-models/events";
import { isLoadingAnew } from "@/base-models/page";
import { hasSession } from "@/base-models/service-base";
import { confirmDiscard } from "@/framework/elements/core/shell/leave-visit";
import { cover } from "./covers";
import type { DashboardModel } from "./dashboard";
import { hasUnsent } from "./entries";
import { openersOf } from "./history";

const asksFirst = ({ entry }: DashboardModel) => openersOf(entry).some(({ beforeLoss }) => beforeLoss?.());

/** Returns true if no entries would be lost if all screens were forgotten, or if the user agrees to lose them. */
export const mayForget = async (dashboard: DashboardModel): Promise<boolean> => !(hasUnsent() || asksFirst(dashboard)) || confirmDiscard();

/** Asks before entries are lost, by Back or by leaving the page. Also lets Back close an open menu. */
export function guardWork(dashboard: DashboardModel): void {
  addEvent("unsent", {
    element: window,
    eventName: "beforeunload",
    eventHandler(event) {
      if (!hasSession() || isLoadingAnew()) return; // the user was already asked when they signed out or changed the language
      if (asksFirst(dashboard)) event.preventDefault();
    },
  });
  let uncover = () => {};
  reaction(
    () => dashboard.menuOpen,
    (isOpen) => {
      uncover();
      uncover = isOpen ? cover(() => dashboard.changeMenuState("close")) : () => {};
    },
  );
  let uncoverWork = () => {};
  reaction(
    () => dashboard.beforeBack,
    (question) => {
      uncoverWork();
      const leave = () => {
        if (!dashboard.beforeBack?.()) uncoverWork();
        dashboard.hideDetails();
      };
      uncoverWork = question ? cover(leave) : () => {};
      if (question && dashboard.entry) dashboard.entry.beforeLoss = question;
    },
  );
}
