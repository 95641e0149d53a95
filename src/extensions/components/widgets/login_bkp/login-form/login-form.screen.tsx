/*
 * Shows the login form for customers and, under it, links for those who can't log in. The login
 * widget receives the user restored from a digital signature, and its type decides which form of
 * the "login" family is rendered, with the widget itself as root model. The links number five on
 * the bank's own layer and three elsewhere, with the bank's pair placed before the one for new
 * users.
 */
import { Anchor, Button } from "@mantine/core";
import { digisign } from "@/base-models/digisign";
import { layered } from "@/base-models/layers";
import { loginWidget } from "@/components/login/sign-in/login-widget";
import { NamedComponent } from "@/framework/component";
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/login-form";
import styles from "./login-form.module.css";

const { labels } = nls.loginForm;

/** Only the bank's own layer has these screens. */
const ofBank =
  layered({
    bank: [
      { name: "unlock-user-id", label: labels.unlockUserId, title: nls.unlockUserIdClick },
      { name: "unlock-user-id", label: labels.activeUserId, title: nls.activeUserIdTitle, params: { mode: "ACTIVATE" } },
    ],
  }) ?? [];

/** Screens that help users who can't log in. */
const ways = [
  { name: "user-information", label: labels.forgotPassword, title: nls.forgotPasswordTitle },
  { name: "user-recovery-info", label: labels.forgotUsername, title: nls.forgotUserIdTitle },
  ...ofBank,
  { name: "user-credentials", label: labels.newUser, title: labels.newUser },
];

/**
 * The list items are keyed by label, not by name, because two links open "unlock-user-id" and
 * differ only in their text and the mode they pass.
 */
export default screen(
  loginWidget(() => digisign.restore()),
  (vm, dashboard) => (
    <>
      <NamedComponent name={vm.type} family="login" params={vm.query} rootModel={vm} />
      {dashboard.backAllowed && (
        <Button variant="subtle" fullWidth mt="xs" onClick={dashboard.hideDetails}>
          {labels.cancel}
        </Button>
      )}
      <ul className={styles.ways}>
        {ways.map(({ name, label, title, params }) => (
          <li key={label}>
            <Anchor component="button" type="button" title={title} onClick={() => dashboard.loadNamed(name, params)}>
              {label}
            </Anchor>
          </li>
        ))}
      </ul>
    </>
  ),
);
