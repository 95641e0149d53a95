import { reaction } from "mobx";
import { awaitedWay } from "@/base-models/calls/read-then";
import { addEvent } from "@/base-models/events";
import type { DashboardModel } from "./dashboard";
import "./show-pressed.css";

/**
 * Marks what the user has pressed while the screen that it opens is loading. If that was in a window, such as the menu or the search, which
 * has closed by then, the page is marked instead.
 */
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
