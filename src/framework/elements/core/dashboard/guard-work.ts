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

/** Whether nothing would be lost if all screens were forgotten, or their user gives it up. */
export const mayForget = async (dashboard: DashboardModel): Promise<boolean> => !(hasUnsent() || asksFirst(dashboard)) || confirmDiscard();

/** Asks before entries are lost, by Back or with the page, and has Back close the menu first. */
export function guardWork(dashboard: DashboardModel): void {
  addEvent("unsent", {
    element: window,
    eventName: "beforeunload",
    eventHandler(event) {
      if (!hasSession() || isLoadingAnew()) return; // whoever has signed out, or has chosen another language, was asked before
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
