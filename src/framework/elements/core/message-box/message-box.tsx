import { Alert } from "@mantine/core";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useLayoutEffect, useState } from "react";
import { closeMessage, type Message, messages } from "@/framework/base-models/messages";
import { nls } from "@/resources/nls/generic";
import styles from "./message-box.module.css";

const colours: Record<string, string> = { error: "red", warn: "yellow", warning: "yellow", success: "green", confirmation: "green" };

/** A window over the page, with the last message before those that belong to it. */
interface Place {
  since: number;
}

/** The one in front is the last. */
const windows = observable.array<Place>([], { deep: false });

/** What goes wrong in a window is said there: it hides the page. Once it is closed, the page says it. */
const placeOf = ({ id, severity }: Message) => (severity === "error" ? windows.findLast(({ since }) => since < id) : undefined);

/** What the server and the screens have to say. Errors stay until they are closed. */
export const MessageBox = observer(({ place }: { place?: Place }) => (
  <div id={place ? undefined : "message-box"} className={styles.messages} aria-live="polite">
    {messages
      .filter((message) => placeOf(message) === place)
      .map((message) => (
        <Alert
          key={message.id}
          color={colours[message.severity] ?? "blue"}
          role={message.severity === "error" ? "alert" : "status"}
          withCloseButton
          closeButtonLabel={nls.common.clear}
          onClose={() => closeMessage(message)}
        >
          {message.detail}
        </Alert>
      ))}
  </div>
));

/** The messages of a window, without those from before it, unless `earlier` ones are about it, too. */
export function WindowMessages({ earlier = false }: { earlier?: boolean }) {
  const [place] = useState(() => ({ since: earlier ? 0 : (messages.at(-1)?.id ?? 0) }));
  useLayoutEffect(() => {
    windows.push(place);
    return () => void windows.remove(place);
  }, [place]);
  return <MessageBox place={place} />;
}
