import { ActionIcon, Indicator } from "@mantine/core";
import { IconBell } from "@tabler/icons-react";
import { reaction } from "mobx";
import { type ReactNode, useEffect, useRef, useState } from "react";
import { readForEntry } from "@/base-models/calls/read-for-entry";
import { configuration } from "@/base-models/constants/constants";
import { whenAnswered } from "@/base-models/service-base";
import { isAuthorised } from "@/framework/component";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { nls } from "@/resources/nls/header";
import styles from "./header.module.css";
import { MailButton } from "./mail-button";
import { fetchMailCount } from "./model";

const { labels } = nls.topProfile;

const Count = ({ unread, children }: { unread: number; children: ReactNode }) => (
  <Indicator label={<span className="badge">{unread}</span>} size={16} disabled={unread === 0} offset={6}>
    {children}
  </Indicator>
);

const none = { M: 0, A: 0, B: 0 };

/**
 * Shows the numbers of unread mails and alerts, and of notices, on the buttons that open them. They are read again if the mailbox sends
 * `notificationUpdated`, and when the user returns to the home, as others may have written in the meantime.
 */
export function UnreadCount({ dashboard }: { dashboard: DashboardModel }) {
  const holder = useRef<HTMLDivElement>(null);
  const [unread, setUnread] = useState(none);
  useEffect(() => {
    const count = () =>
      readForEntry(
        () => configuration.currentEntity,
        () => fetchMailCount({ query: { msgFlag: "T" }, showMessage: false, throttle: false }),
        (items) => setUnread({ ...none, ...Object.fromEntries(items.map((item) => [item.messageType, item.unReadCount])) }),
      ).catch(() => {});
    whenAnswered().then(count); // the home comes first
    const stop = reaction(
      () => dashboard.isDashboard && dashboard.ready, // also changes when the user switches to another business unit
      (isHome) => isHome && count(),
    );
    const place = holder.current;
    place?.addEventListener("notificationUpdated", count);
    return () => {
      stop();
      place?.removeEventListener("notificationUpdated", count);
    };
  }, [dashboard]);
  return (
    <div id="mailbox-holder" ref={holder} className={styles.unread}>
      <Count unread={unread.M + unread.A}>
        <MailButton />
      </Count>
      {isAuthorised("notification-list") && (
        <Count unread={unread.B}>
          <ActionIcon
            variant="subtle"
            color="gray"
            size="lg"
            aria-label={labels.notifications}
            onClick={() => dashboard.loadNamed("notification-list")}
          >
            <IconBell />
          </ActionIcon>
        </Count>
      )}
    </div>
  );
}
