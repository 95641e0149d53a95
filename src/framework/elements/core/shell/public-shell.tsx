import { observer } from "mobx-react-lite";
import { Dashboard } from "@/framework/component";
import { bank } from "@/framework/constants/bank";
import { Content } from "@/framework/elements/core/dashboard/content";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { MessageBox } from "@/framework/elements/core/message-box/message-box";
import { Heading } from "./heading";
import { Progress } from "./progress";
import styles from "./shell.module.css";

/** The page before anybody has signed in. */
export const PublicShell = observer(({ dashboard }: { dashboard: DashboardModel }) => (
  <Dashboard.Provider value={dashboard}>
    <Progress opening={dashboard.opening} />
    <div className={styles.page}>
      <header className={styles.publicHeader}>
        <span className={styles.publicName}>{bank.name}</span>
      </header>
      <div className={styles.work}>
        <MessageBox />
        {dashboard.headerName && <Heading dashboard={dashboard} />}
        <Content dashboard={dashboard} />
      </div>
    </div>
  </Dashboard.Provider>
));
