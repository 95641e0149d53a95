import { Button } from "@mantine/core";
import { IconHelp } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { type ReactNode, useEffect, useState } from "react";
import { getDeviceSize } from "@/base-models/device";
import { useDashboard } from "@/framework/component";
import { hasPartial, Partial } from "@/framework/plugins/partial";
import { locale } from "@/resources/bundle";
import { nls } from "@/resources/nls/help";
import styles from "./help.module.css";
import { Modal } from "./modal";
import { PageSection } from "./page-section";

interface Props {
  /**
   * Usually the component's name. The text is the partial of this name below "help" or, if there is one for the language, below e.g.
   * "help/hi".
   */
  topic: string;
  /** The content that the help explains. */
  children: ReactNode;
}

/** Shows content with its help next to it or, if there isn't enough room, behind a button. */
export const Help = observer(({ topic, children }: Props) => {
  const dashboard = useDashboard();
  const [open, setOpen] = useState(false);
  const own = `help/${locale()}/${topic}`;
  const name = hasPartial(own) ? own : `help/${topic}`;
  const available = hasPartial(name);
  const beside = getDeviceSize() === "xl"; // on smaller screens, a table next to the menu needs the full width
  useEffect(() => {
    dashboard.isHelpAvailable = available;
  }, [dashboard, available]);
  if (!available) return children;
  return (
    <div className={beside ? styles.beside : undefined}>
      {!beside && (
        <Button variant="subtle" className={styles.button} leftSection={<IconHelp size={18} />} onClick={() => setOpen(true)}>
          {nls.help}
        </Button>
      )}
      <div className={styles.about}>{children}</div>
      {beside && (
        <aside>
          <PageSection heading={nls.help}>
            <Partial name={name} />
          </PageSection>
        </aside>
      )}
      {open && (
        <Modal title={nls.help} onClose={() => setOpen(false)}>
          <Partial name={name} />
        </Modal>
      )}
    </div>
  );
});
