/*
 * Picks the first of the dashboard's notices that may appear on the present screen and shows it in
 * a window. What the window says and does comes from a table with one function for each kind of
 * notice. Closing removes the notice from the dashboard's list, which lets the next one appear. A
 * notice that has to wait stays in the list and is considered again at the next rendering.
 */
import { Anchor, Button, Group } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useEffect, useReducer, useRef } from "react";
import { withLimits } from "@/base-models/bank-limits";
import { format } from "@/base-models/formatters";
import { openWindow } from "@/base-models/portal";
import { clickGuard } from "@/framework/elements/api/calls/click-guard";
import { Modal } from "@/framework/elements/api/display/modal";
import { canOpen } from "@/framework/elements/api/links/offered";
import { openWindows } from "@/framework/elements/core/message-box/windows";
import { signOut } from "@/framework/session/sign-out";
import type { DashboardModel } from "../dashboard";
import { isAskedFor, type Notice } from "./notice";
import { nls } from "./texts";

/** True while the user is choosing from a field's list. A window would take the key press that is meant for the list. */
const isChoosing = (): boolean => !!document.activeElement?.matches("[data-expanded]");

/**
 * Shows the dashboard's notices one after the other, once no other window is open. Notices from the login appear only at the home, so that
 * they interrupt no screen.
 */
export default observer(({ dashboard }: { dashboard: DashboardModel }) => {
  // The notice that the last rendering showed, or undefined if it showed none.
  const shown = useRef<Notice>(undefined);
  const notice = dashboard.notices.find((one) => dashboard.isDashboard || isAskedFor(one));
  // A notice that is already open stays, even if the menu or a panel opens meanwhile. Only a new
  // one has to wait.
  const isKept = !!notice && notice === shown.current;
  const chooses = !isKept && !!notice && isChoosing();
  const isBusy = chooses || (!isKept && (openWindows.length > 0 || dashboard.menuOpen || !!dashboard.panel));
  // The focused element isn't observable state, so nothing would render again when the user leaves
  // the list. Counting up forces that.
  const [, lookAgain] = useReducer((times: number) => times + 1, 0);
  // Listens only while a field's list holds the notice back. If the list is still open after a key
  // or click, `chooses` stays true and the listeners remain for the next one. Aborting removes
  // both at once.
  useEffect(() => {
    if (!chooses) return;
    const chosen = new AbortController();
    for (const end of ["keyup", "click"]) addEventListener(end, lookAgain, { signal: chosen.signal });
    return () => chosen.abort();
  }, [chooses]);
  // A notice that is held back isn't remembered, so it has to pass the same checks again next
  // time.
  shown.current = isBusy ? undefined : notice;
  if (!notice || isBusy) return null;
  const { title, text, proceed, skip } = contents[notice.kind](notice, dashboard);
  const close = () => void dashboard.notices.remove(notice);
  return (
    <Modal key={notice.kind} title={title} onClose={close} size="sm">
      {text}
      <Group justify="end" mt="md">
        {skip && (
          <Button variant="default" onClick={close}>
            {skip}
          </Button>
        )}
        <Button
          data-autofocus
          onClick={() => {
            // The notice is removed first, so it's already gone when `run` opens another screen.
            // Without `proceed`, the button merely closes the window.
            close();
            proceed?.run();
          }}
          {...(proceed?.logsOut && clickGuard)}
        >
          {proceed?.label ?? nls.ok}
        </Button>
      </Group>
    </Modal>
  );
});

/**
 * What a window shows. Without `proceed` its button just says OK, and without `skip` there is no
 * second button. `logsOut` adds the click guard to the main button.
 */
interface Content {
  title: string;
  text: React.ReactNode;
  proceed?: { label: string; run: () => unknown; logsOut?: boolean };
  skip?: string;
}

const { loanModal, redirectModal, verifyEmailModal } = nls;

/**
 * Makes the entry for a password that expires or has expired. The text and the screen are fixed
 * when the table is built, while the user's profile fills in the text at each rendering. The link
 * appears only if the user can open the screen.
 */
const expiry =
  (text: string, screen: string) =>
  (notice: Notice, dashboard: DashboardModel): Content => ({
    title: nls.alert,
    text: (
      <p>
        {format(text, dashboard.userData.userProfile ?? {})}{" "}
        {canOpen(screen) && (
          <Anchor
            component="button"
            type="button"
            title={nls.changePasswordTitle}
            onClick={() => {
              // The link bypasses the window's own buttons, so it has to remove the notice itself.
              dashboard.notices.remove(notice);
              dashboard.loadNamed(screen);
            }}
          >
            {nls.changePassword}
          </Anchor>
        )}
      </p>
    ),
  });

/**
 * The type demands an entry for each kind, so a new kind in `Notice` doesn't compile until its
 * content is added here.
 */
const contents: Record<Notice["kind"], (notice: Notice, dashboard: DashboardModel) => Content> = {
  applyLoanModal: (_, dashboard) => ({
    title: loanModal.heading,
    text: (
      <>
        <p>{loanModal.message}</p>
        <ol>
          <li>{loanModal.step1}</li>
          <li>{loanModal.step2}</li>
          <li>{loanModal.step3}</li>
        </ol>
      </>
    ),
    proceed: { label: loanModal.continue, run: () => dashboard.loadComponent("apply-loans") },
  }),

  // The notice's name selects the text, and also decides whether going on ends the session.
  redirectModal: ({ name = "", address = "" }) => ({
    title: redirectModal.heading,
    text: <p>{(redirectModal as Record<string, string>)[name]}</p>,
    proceed: {
      label: redirectModal.continue,
      // The external page is opened before the session ends. For "gold-bonds" both happen with one
      // click, for other names the user stays signed in.
      run() {
        openWindow(address);
        if (name === "gold-bonds") signOut();
      },
      logsOut: name === "gold-bonds",
    },
  }),

  // The name has two uses: it's the screen to open, and "update-email" selects another heading and
  // disclaimer and adds a paragraph. Any other name gets the texts for verifying.
  verifyEmailModal: ({ name = "" }, dashboard) => ({
    title: name === "update-email" ? verifyEmailModal.updateHeading : verifyEmailModal.heading,
    text: (
      <>
        <p>{verifyEmailModal.dearCustomer}</p>
        <p>{verifyEmailModal.message}</p>
        {name === "update-email" && <p>{withLimits(verifyEmailModal.emailNotExist)}</p>}
        <p>{withLimits(name === "update-email" ? verifyEmailModal.updateDisclaimer : verifyEmailModal.verifyDisclaimer)}</p>
      </>
    ),
    proceed: { label: verifyEmailModal.continue, run: () => dashboard.loadNamed(name) },
    skip: verifyEmailModal.skip,
  }),

  systemConfigPending: (_, dashboard) => ({
    title: nls.alert,
    text: <p>{nls.systemConfigPending}</p>,
    proceed: { label: nls.setUp, run: () => dashboard.loadNamed("system-configuration-home") },
    skip: verifyEmailModal.skip,
  }),

  reKYCDueDetail: (_, dashboard) => ({
    title: nls.reKYCDueDetail.heading,
    text: <p>{nls.reKYCDueDetail.message}</p>,
    proceed: { label: nls.reKYCDueDetail.continue, run: () => dashboard.loadNamed("update-re-kyc") },
    skip: verifyEmailModal.skip,
  }),

  "pwd-expiry-alert": expiry(nls.passwordWarningMessage, "change-password"),
  "txn-pwd-expiry-alert": expiry(nls.txnPwdWarningMessage, "change-tpin"),
  "txn-pwd-expired": expiry(nls.txnPwdExpired2, "set-tpin"),
};
