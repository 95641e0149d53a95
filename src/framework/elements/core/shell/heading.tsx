/*
 * Renders the title row of the present screen from the dashboard's state and keeps the browser's
 * tab title in step with it. As an observer, it renders again when the title, the caption or the
 * permission to go back changes.
 */
import { ActionIcon } from "@mantine/core";
import { IconArrowLeft } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { device } from "@/base-models/device";
import { bidi } from "@/base-models/formatters";
import { pageTitle } from "@/base-models/page";
import { Breadcrumb } from "@/framework/elements/core/breadcrumb/breadcrumb";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { bank } from "@/resources/bank";
import { nls } from "@/resources/nls/header";
import styles from "./shell.module.css";

const { labels } = nls.topProfile;

/** Shows the present screen's title, with the breadcrumb and the button that goes back. */
export const Heading = observer(({ dashboard }: { dashboard: DashboardModel }) => {
  const { title, headerCaption, backAllowed } = dashboard;
  // When the title changes, React first runs the old cleanup, which puts back `pageTitle`, and
  // then sets the new one. The cleanup also runs when the heading is removed, so that no screen's
  // title outlives it in the tab.
  useEffect(() => {
    document.title = title ? bidi`${title} - ${bank.name}` : pageTitle;
    return () => {
      document.title = pageTitle;
    };
  }, [title]);
  return (
    <div className={styles.heading}>
      {device.large && <Breadcrumb dashboard={dashboard} />}
      {backAllowed && (
        <ActionIcon
          variant="subtle"
          color="gray"
          size="lg"
          aria-label={labels.back_alt}
          title={labels.back_title}
          onClick={dashboard.hideDetails}
        >
          <IconArrowLeft className={styles.mirrored} />
        </ActionIcon>
      )}
      {title && <h1>{title}</h1>}
      {headerCaption && <p>{headerCaption}</p>}
    </div>
  );
});
