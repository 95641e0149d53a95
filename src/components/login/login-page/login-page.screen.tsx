import { Component } from "@/framework/component";
import { type ComponentParams, screen } from "@/framework/screen";
import styles from "./login-page.module.css";

/** The login box beside what the bank tells those who come. Staff have a page of their own. */
const loginPage = ({ params, dashboard }: ComponentParams) => ({
  params,
  family: dashboard.application === "adminlogin" ? "widgets/adminlogin" : "widgets/login_bkp",
});

export default screen(loginPage, ({ params, family }) => (
  <div className={styles.page}>
    <div className={styles.box}>
      <Component name="login-form" family={family} params={params} />
    </div>
    <Component name="product-home" family={family} />
  </div>
));
