import { Anchor } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { askUser } from "@/framework/base-models/questions";
import { onTFAScreen } from "@/framework/base-models/second-factor";
import { hasSession, sessionExpired } from "@/framework/base-models/service-base";
import { Component, Dashboard, later } from "@/framework/component";
import { signedInUser } from "@/framework/elements/api/access/visitor";
import { Content } from "@/framework/elements/core/dashboard/content";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { MessageBox } from "@/framework/elements/core/message-box/message-box";
import { NewRelease } from "@/framework/elements/core/new-release/new-release";
import { signOut } from "@/framework/view-model/sign-out";
import { bank } from "@/resources/bank";
import { nls } from "@/resources/nls/header";
import { Heading } from "./heading";
import { LanguageChoice } from "./language-choice";
import { Progress } from "./progress";
import styles from "./shell.module.css";

const SessionExpired = later(() => import("./session-expired"));

/** The page before anybody has signed in. */
export const PublicShell = observer(({ dashboard }: { dashboard: DashboardModel }) =>
  sessionExpired.get() ? <SessionExpired /> : <Page dashboard={dashboard} />,
);

/** A visitor leaves nothing open of what he has begun, such as an application: the browser's way back would show it to whoever comes next. */
async function leave(dashboard: DashboardModel): Promise<void> {
  const { application, currentRole } = dashboard;
  if (!hasSession() || (await signedInUser())) return dashboard.switchModule(currentRole);
  if (application === currentRole || (await askUser(nls.leaveVisit.title, nls.leaveVisit.text))) await signOut();
}

const Page = observer(({ dashboard }: { dashboard: DashboardModel }) => (
  <Dashboard.Provider value={dashboard}>
    <Progress opening={dashboard.opening} />
    <NewRelease />
    <div className={styles.page}>
      <header className={styles.publicHeader}>
        <Anchor
          component="button"
          type="button"
          underline="never"
          className={styles.publicName}
          title={nls.topProfile.labels.logo_login_title}
          onClick={() => leave(dashboard)}
        >
          {bank.name}
        </Anchor>
        <LanguageChoice />
      </header>
      <div className={styles.work}>
        <MessageBox />
        <Content dashboard={dashboard}>{dashboard.headerName && <Heading dashboard={dashboard} />}</Content>
      </div>
    </div>
    {onTFAScreen.get() && <Component name="generic-authentication" family="2fa" />}
  </Dashboard.Provider>
));
