import { addEvent } from "./events";

let topic = "";

/** Says what the current screen is about. */
export function setwebhelpID(id: string): void {
  topic = id;
}

/** Has F1 open the app's help in place of the browser's. */
export const showWebHelp = (): void =>
  addEvent("web-help", {
    element: window,
    eventName: "keydown",
    async eventHandler(event) {
      if (event.key !== "F1") return;
      event.preventDefault();
      const { openWebHelpWindow } = await import("./web-help-page");
      openWebHelpWindow(topic);
    },
  });
