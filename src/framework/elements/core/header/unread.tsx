import { ActionIcon, Indicator } from "@mantine/core";
import { IconBell } from "@tabler/icons-react";
import { reaction } from "mobx";
import { useEffect, useRef, useState } from "react";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { nls } from "@/resources/nls/header";
import styles from "./header.module.css";
import { MailButton } from "./mail-button";
import { getMailCount } from "./model";

const { labels } = nls.topProfile;

/**
 * Mails and notices that wait. The notification centre tells this place when their number changes. What others have written, or the
 * bank after a transaction, counts when the user is back at home.
 */
export function Unread({ dashboard }: { dashboard: DashboardModel }) {
  const holder = useRef<HTMLDivElement>(null);
  const [unread, setUnread] = useState(0);
  useEffect(() => {
    const count = () =>
      getMailCount().then(
        ({ summary }) => setUnread(summary.items.reduce((sum, item) => sum + item.unReadCount, 0)),
        () => {},
      );
    count();
    const stop = reaction(
      () => dashboard.isDashboard,
      (isHome) => isHome && count(),
    );
    const place = holder.current;
    const changed = (event: Event) => setUnread((event as CustomEvent<number>).detail);
    place?.addEventListener("notificationUpdated", changed);
    return () => {
      stop();
      place?.removeEventListener("notificationUpdated", changed);
    };
  }, [dashboard]);
  return (
    <div id="mailbox-holder" ref={holder} className={styles.unread}>
      <MailButton />
      <Indicator label={<span className="badge">{unread}</span>} size={16} disabled={unread === 0} offset={6}>
        <ActionIcon
          variant="subtle"
          color="gray"
          size="lg"
          aria-label={labels.notifications}
          onClick={() => dashboard.loadNamed("notification-list")}
        >
          <IconBell />
        </ActionIcon>
      </Indicator>
    </div>
  );
}
