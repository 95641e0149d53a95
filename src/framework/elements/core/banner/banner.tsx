/*
 * Reads the announcements once per mount, keeps those with a body and draws the first. The button
 * for more hands the whole kept list to `banner-list`. Loading, a failed read and closing all
 * leave the list empty, and then nothing is drawn.
 */
import { Button, CloseButton } from "@mantine/core";
import { useEffect, useState } from "react";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { useDashboard } from "@/framework/component";
import { Markup } from "@/framework/elements/api/display/markup";
import { fetchReceivedMailers } from "@/records/received-mailers";
import styles from "./banner.module.css";
import { nls } from "./texts";

export interface BannerMessage {
  content: string;
  mapId: string;
}

export const fetchMessages = () => fetchReceivedMailers({ query: { isBanner: true }, showMessage: false, selfLoader: true });

/**
 * The banner closes only after this has resolved, so it stays in view if the update fails.
 */
const dismiss = (mapId: string): Promise<Answer> =>
  baseService.update({ url: "mailbox/mailers/{mapId}", body: { dismissed: "true" } }, { mapId });

/**
 * Shows the first of the bank's announcements, with a button that lists them all. If the user only closes it, it appears again on the next
 * page; a dismissed one doesn't.
 */
export default function Banner() {
  const dashboard = useDashboard();
  const [messages, setMessages] = useState<BannerMessage[]>([]);
  // Empties the whole list, because removing only the first entry would bring up the next
  // announcement.
  const close = () => setMessages([]);
  useEffect(() => {
    // Entries without content are dropped: of one with only a `mapId` and one that also has a
    // `bannerBody`, just the second stays. The empty handler lets the page go on without a banner
    // if the read fails.
    fetchMessages().then(
      (found) => setMessages(found.flatMap(({ bannerBody: content, mapId }) => (content ? { content, mapId } : []))),
      () => {},
    );
  }, []);
  const [first] = messages;
  if (!first) return null;
  return (
    <aside className={styles.banner}>
      <Markup html={first.content} />
      <Button variant="subtle" size="compact-sm" onClick={() => dashboard.loadComponent("banner-list", messages)}>
        {nls.showAll}
      </Button>
      <Button variant="subtle" size="compact-sm" onClick={() => dismiss(first.mapId).then(close)}>
        {nls.dismiss}
      </Button>
      <CloseButton aria-label={nls.close} onClick={close} />
    </aside>
  );
}
