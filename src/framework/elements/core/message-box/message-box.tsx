import { Alert } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useContext, useLayoutEffect, useRef, useState } from "react";
import { closeMessage, type Message, messages } from "@/base-models/messages";
import { Dashboard, lazyComponent } from "@/framework/component";
import { nls as generic } from "@/resources/nls/generic";
import { keepClear } from "./keep-clear";
import styles from "./message-box.module.css";
import { openWindows, type WindowPlace } from "./windows";

const LookUp = lazyComponent(() => import("../look-up/look-up"));

const colours: Record<string, string> = {
  error: "red",
  warn: "yellow",
  warning: "yellow",
  success: "green",
  confirmation: "green",
  done: "green",
};

/**
 * Returns the window in which to show a message. Errors and requests to do something appear in the window that was open when they came, as
 * it covers the page. Once it's closed, they appear behind it. Undefined for the page.
 */
const placeOf = ({ id, severity }: Message) =>
  severity === "error" || severity === "info" ? openWindows.findLast(({ since }) => since < id) : undefined;

interface Props {
  /** The window whose messages are shown. Undefined for the page. */
  place?: WindowPlace;
  /** Identifies the content below. While it stays the same, it doesn't move up when a message closes by itself. */
  page?: object;
  /** A text that is about to appear for a while. Its space is reserved. */
  expected?: string;
}

/** Shows the messages of the bank and of the screens, on the page or in a window. Messages about success close by themselves. */
export const MessageBox = observer(({ place, page, expected }: Props) => {
  const dashboard = useContext(Dashboard);
  const box = useRef<HTMLDivElement>(null);
  const [closed, setClosed] = useState<Message>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the space goes when the page changes, or when the user closes a message
  useLayoutEffect(() => keepClear(box.current!), [page, closed]);
  const shown = messages.filter((message) => placeOf(message) === place);
  return (
    <div ref={box} id={place ? undefined : "message-box"} className={styles.messages} aria-live="polite">
      {shown.map((message) => (
        <Alert
          key={message.id}
          color={colours[message.severity] ?? "blue"}
          role={message.severity === "error" ? "alert" : "status"}
          withCloseButton
          closeButtonLabel={generic.common.clear}
          onClose={() => {
            closeMessage(message);
            setClosed(message);
          }}
        >
          {message.detail}
          {message.toLookUp && dashboard?.userData.userProfile && <LookUp deed={message.toLookUp} />}
        </Alert>
      ))}
      {expected && !shown.length && (
        <Alert aria-hidden role="presentation" withCloseButton className={styles.expected}>
          {expected}
        </Alert>
      )}
    </div>
  );
});
