import { Alert } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useContext, useLayoutEffect, useRef, useState } from "react";
import { closeMessage, type Message, messages } from "@/base-models/messages";
import { Dashboard, lazyComponent } from "@/framework/component";
import { nls } from "@/resources/nls/generic";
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

/** What goes wrong in a window, or is to be done there, is said there: it hides the page. Once it is closed, the page says it. */
const placeOf = ({ id, severity }: Message) =>
  severity === "error" || severity === "info" ? openWindows.findLast(({ since }) => since < id) : undefined;

interface Props {
  /** The window that it belongs to. */
  place?: WindowPlace;
  /** What is shown below it: as long as that is the same, it doesn't move up when a message closes by itself. */
  page?: object;
  /** What will be said in a moment, and for a while. Its room is kept. */
  expected?: string;
}

/** What the server and the screens have to say, on the page or in a window. What has gone well closes by itself. */
export const MessageBox = observer(({ place, page, expected }: Props) => {
  const dashboard = useContext(Dashboard);
  const box = useRef<HTMLDivElement>(null);
  const [closed, setClosed] = useState<Message>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: another page needs no room for it any more, nor does whoever has closed it himself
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
          closeButtonLabel={nls.common.clear}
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
