/*
 * Lays out the page around the public screens: the bank's name as a way home, the choice of
 * language, messages and content. Once the session has expired, the notice about it replaces the
 * whole page. The name's button decides where home is, and whether to ask first, from the session,
 * the signed-in user and what has been entered.
 */
import { Anchor, Button } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { switchPage } from "@/base-models/page";
import { onTFAScreen } from "@/base-models/second-factor";
import { hasSession, sessionExpired } from "@/base-models/service-base";
import { Component, Dashboard, lazyComponent } from "@/framework/component";
import { Content } from "@/framework/elements/core/dashboard/content";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { MessageBox } from "@/framework/elements/core/message-box/message-box";
import { NewRelease } from "@/framework/elements/core/new-release/new-release";
import { followSession } from "@/framework/session/other-windows";
import { signOut } from "@/framework/session/sign-out";
import { signedInCustomer, signedInUser } from "@/framework/session/signed-in-user";
import { hasEntered } from "@/framework/session/visit";
import { bank } from "@/resources/bank";
import { nls } from "@/resources/nls/header";
import { Heading } from "./heading";
import { LanguageChoice } from "./language-choice";
import { confirmDiscard, leaveVisit } from "./leave-visit";
import { Progress } from "./progress";
import styles from "./shell.module.css";

const { labels } = nls.topProfile;

const SessionExpired = lazyComponent(() => import("./session-expired"));

/** The public page. */
export const PublicShell = observer(({ dashboard }: { dashboard: DashboardModel }) =>
  sessionExpired.get() ? <SessionExpired /> : <Page dashboard={dashboard} />,
);

/** Leads a signed-in customer to their own home, and visitors to the page's first module, such as the login form. */
async function leave(dashboard: DashboardModel): Promise<void> {
  // Both are read before anything is awaited, so the decision rests on the screen where the button
  // was pressed.
  const { application, currentRole } = dashboard;
  const isAtHome = application === currentRole;
  // Without a session, the user isn't asked for at all. A session alone doesn't make a customer: a
  // visitor can have one, too.
  const isCustomer = hasSession() && (await signedInUser());
  // A customer is only asked if they are away from home and have entered something. A visitor at
  // home, or without a session, goes to the first module directly. A visitor with a session
  // elsewhere goes through `leaveVisit`, which asks and then ends that session's visit.
  if (isCustomer) {
    if (isAtHome || !hasEntered() || (await confirmDiscard())) switchPage({}, true);
  } else if (isAtHome || !hasSession()) dashboard.switchModule(currentRole);
  else await leaveVisit(currentRole);
}

const Page = observer(({ dashboard }: { dashboard: DashboardModel }) => {
  const user = signedInCustomer.get();
  // Runs again when another user signs in or the user is gone, after cleaning up for the one
  // before.
  useEffect(() => followSession(user), [user]);
  // A home sets its title once it has loaded; the space for it is reserved.
  const isNamed = dashboard.headerName || (dashboard.isDashboard && dashboard.layout);
  // The logout button is a child of `LanguageChoice`, so it stays away until the languages are
  // known. If they can't be read, the list is empty and the button still appears, without a
  // choice.
  return (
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
            title={user ? labels.logo_title : labels.logo_login_title}
            onClick={() => leave(dashboard)}
          >
            {bank.name}
          </Anchor>
          <div className={styles.publicWays}>
            <LanguageChoice>
              {user && (
                <Button variant="subtle" title={labels.logoutTitle} onClick={signOut}>
                  {labels.logout}
                </Button>
              )}
            </LanguageChoice>
          </div>
        </header>
        <div className={styles.work}>
          <MessageBox page={dashboard.entry ?? dashboard.holders} />
          <Content dashboard={dashboard}>{isNamed && <Heading dashboard={dashboard} />}</Content>
        </div>
      </div>
      {onTFAScreen.get() && <Component name="generic-authentication" family="2fa" />}
    </Dashboard.Provider>
  );
});
