import { Component } from "@/framework/component";
import { InOrder } from "@/framework/in-order";
import { type ComponentParams, fromAddress, screen } from "@/framework/screen";
import type { LoginParams } from "../sign-in/login-widget";
import styles from "./login-page.module.css";

/**
 * The login form next to information from the bank. Staff have a page of their own. A screen that opens this one can say where the login
 * leads: `{ landingModule, landingComponent }`.
 */
const loginPage = ({ params, rootModel, dashboard }: ComponentParams<LoginParams, { allowSnapshot?: boolean }>) => ({
  params,
  rootModel,
  family: dashboard.application === "adminlogin" ? "widgets/adminlogin" : "widgets/login_bkp",
});

const opened = screen(loginPage, ({ family, ...given }) => (
  <div className={styles.page}>
    <InOrder>
      <div className={styles.box}>
        <Component name="login-form" family={family} {...given} />
      </div>
      <Component name="product-home" family={family} />
    </InOrder>
  </div>
));

export default fromAddress({ module: /[\w-]+/, redirect_url: /.+/, p_error_code: /[\w-]+/ }, opened);
