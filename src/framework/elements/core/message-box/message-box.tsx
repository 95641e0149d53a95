import { Alert } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useContext } from "react";
import { closeMessage, type Message, messages } from "@/base-models/messages";
import { Dashboard, later } from "@/framework/component";
import { nls } from "@/resources/nls/generic";
import { keepClear } from "./keep-clear";
import styles from "./message-box.module.css";
import { openWindows, type WindowPlace } from "./windows";

const LookUp = later(() => import("../look-up/look-up"));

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

/** What the server and the screens have to say, on the page or in a window. What has gone well closes by itself. */
export const MessageBox = observer(({ place }: { place?: WindowPlace }) => {
  const dashboard = useContext(Dashboard);
  return (
    <div ref={keepClear} id={place ? undefined : "message-box"} className={styles.messages} aria-live="polite">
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
            {message.toLookUp && dashboard?.userData.userProfile && <LookUp deed={message.toLookUp} />}
          </Alert>
        ))}
    </div>
  );
});
