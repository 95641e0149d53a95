import { addEvent } from "./events";

let topic = "";

/** Sets the help topic of the current screen. */
export function setwebhelpID(id: string): void {
  topic = id;
}

/** Makes F1 open the app's help instead of the browser's. */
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
