import { reaction } from "mobx";
import { awaitedWay } from "@/base-models/calls/read-then";
import { addEvent } from "@/base-models/events";
import type { DashboardModel } from "./dashboard";
import "./show-pressed.css";

/** What the user has pressed shows so for as long as the screen that he wants is on its way. A menu or a search is gone by then: the page does instead. */
export function showPressed(dashboard: DashboardModel): void {
  let pressed: Element | null | undefined;
  const isOpening = () => dashboard.opening || awaitedWay() !== null;
  const show = (isWaiting = isOpening()) => pressed?.toggleAttribute("data-pressed", isWaiting);
  addEvent("pressed", {
    element: window,
    eventName: "click",
    eventHandler({ target }) {
      show(false);
      const button = (target as Element).closest("a, button");
      pressed = button?.closest("[role=dialog]") ? document.querySelector("main") : button;
      show();
    },
  });
  reaction(isOpening, () => show());
}
