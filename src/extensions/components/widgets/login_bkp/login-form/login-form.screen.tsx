import { Anchor } from "@mantine/core";
import { nls } from "@/extensions/resources/nls/login-form";
import { Component } from "@/framework/component";
import { screen } from "@/framework/screen";
import styles from "./login-form.module.css";
import { loginForm } from "./view-model";

const { labels } = nls.loginForm;

/** Where a user gets help who can't sign in. */
const ways = [
  { name: "reset-password", label: labels.forgotPassword, title: nls.forgotPasswordTitle },
  { name: "user-information", label: labels.forgotUsername, title: nls.forgotUserIdTitle },
  { name: "unlock-user", label: labels.unlockUserId, title: nls.unlockUserIdClick },
  { name: "unlock-user", label: labels.activeUserId, title: nls.activeUserIdTitle, params: { mode: "ACTIVATE" } },
  { name: "user-credentials", label: labels.newUser, title: labels.newUser },
];

export default screen(loginForm, (vm, dashboard) => (
  <div className={styles.box}>
    <Component name={vm.type} family="login" rootModel={vm} />
    <ul className={styles.ways}>
      {ways.map(({ name, label, title, params }) => (
        <li key={label}>
          <Anchor component="button" type="button" title={title} onClick={() => dashboard.loadComponent(name, params)}>
            {label}
          </Anchor>
        </li>
      ))}
    </ul>
  </div>
));
