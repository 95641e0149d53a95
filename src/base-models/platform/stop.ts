/*
 * Ends a start that can't go on: the reason goes to the console, while the user sees a message and
 * a link to the configuration page. The texts also serve the saving of documents on a phone.
 */
import { bundle } from "@/resources/bundle";
import styles from "./stop.module.css";

export const nls = bundle("platform", {
  notSetUp: "This app has not been connected to your bank yet.",
  unreadable: "The app couldn't read its settings.",
  setUp: "Set up the app",
  saved: "No app on your phone can open {name}. It was saved to your documents.",
  notSaved: "The document couldn't be saved. Check your phone's free space and the app's file permissions.",
});

/** Shows why the app doesn't start. Never resolves, so that the start ends there. */
export function stop(reason: string, message: string): Promise<never> {
  console.error(reason);
  const notice = document.createElement("main");
  notice.role = "alert";
  notice.className = styles.notice!;
  const text = document.createElement("p");
  text.textContent = message;
  const link = document.createElement("a");
  link.href = "configuration.html";
  link.textContent = nls.setUp;
  notice.append(text, link);
  // The notice goes after whatever the body already holds, so a second call would add another one.
  document.body.append(notice);
  return new Promise(() => {});
}
