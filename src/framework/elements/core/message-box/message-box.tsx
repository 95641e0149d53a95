import { Alert } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { closeMessage, messages } from "@/framework/base-models/messages";
import { onTFAScreen } from "@/framework/base-models/second-factor";
import { nls } from "@/resources/nls/generic";
import styles from "./message-box.module.css";

const colours: Record<string, string> = { error: "red", warn: "yellow", warning: "yellow", success: "green", confirmation: "green" };

/**
 * What the server and the screens have to say. Errors stay until they are closed. While the user is asked for a second factor they stand
 * in that window, which hides the page.
 */
export const MessageBox = observer(({ inWindow = false }: { inWindow?: boolean }) => (
  <div id={inWindow ? undefined : "message-box"} className={styles.messages} aria-live="polite">
    {messages
      .filter(({ severity }) => inWindow === (onTFAScreen.get() && severity === "error"))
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
