import { UnstyledButton } from "@mantine/core";
import { useEffect, useState } from "react";
import { format, formatDate } from "@/base-models/formatters";
import { lastUpdated } from "@/base-models/service-base";
import styles from "./offline-notification.module.css";
import { nls } from "./texts";

const fullFor = 5000;
/** How long the notice fades out in the style sheet, in ms. */
const fading = 600;

/** Says that the connection is lost: in full at first, then in one line until it is back. */
export function OfflineNotification() {
  const [state, setState] = useState<"online" | "offline" | "dismissed">(navigator.onLine ? "online" : "offline");
  const [isBack, setBack] = useState(false);
  useEffect(() => {
    const offline = () => {
      setState("offline");
      setBack(false);
    };
    const online = () => setBack(true);
    window.addEventListener("offline", offline);
    window.addEventListener("online", online);
    return () => {
      window.removeEventListener("offline", offline);
      window.removeEventListener("online", online);
    };
  }, []);
  useEffect(() => {
    if (state !== "offline" || isBack) return; // if the connection is lost again, the time starts again
    const timer = setTimeout(() => setState("dismissed"), fullFor);
    return () => clearTimeout(timer);
  }, [state, isBack]);
  useEffect(() => {
    if (!isBack) return;
    const timer = setTimeout(() => {
      setState("online");
      setBack(false);
    }, fading);
    return () => clearTimeout(timer);
  }, [isBack]);
  return (
    <div role="status" className={styles.place} data-back={isBack || undefined}>
      {state === "offline" && (
        <p className={styles.full}>
          {nls.offlineMessage}
          <UnstyledButton onClick={() => setState("dismissed")} title={nls.dismissTitle} className={styles.dismiss}>
            {nls.dismiss}
          </UnstyledButton>
        </p>
      )}
      {state === "dismissed" && (
        <p className={styles.line}>{format(nls.lastActivity, { lat: formatDate(new Date(lastUpdated()), "dateTimeFormat") })}</p>
      )}
    </div>
  );
}
