/*
 * Shows the advice beside the login form: things to check before logging in, help topics, and
 * links to the products, the branch locator and the help desk. Help topics all open the same
 * "info" component, which is told by its help parameter what to show.
 */
import { Anchor } from "@mantine/core";
import { shellDevice } from "@/base-models/device";
import { layered } from "@/base-models/layers";
import { screen } from "@/framework/screen";
import { bank } from "@/resources/bank";
import { nls as login } from "@/resources/nls/login-form";
import { nls } from "@/resources/nls/product-home";
import styles from "./product-home.module.css";

const { labels, validationMsgs } = login.loginForm;
/**
 * Of these checks only the third appears in the phone app, so a text that mentions addresses
 * belongs in one of the first two.
 */
const { heading, one, two, three } = nls.checkFor;
/** The phone app has no address bar, so the advice about addresses is omitted. */
const checks = shellDevice ? [three] : [one, two, three];

/** Only the bank's own layer has this help. */
const advice = layered({
  bank: [
    { label: labels.securityTips, help: "securityTips" },
    { label: labels.virtualKeyboardHelp, help: "virtualKeyboardHelp" },
  ],
});

/**
 * The view model is empty because the checks and help topics are settled once, when the module
 * loads. Where the layer provides no topics, their whole paragraph is left out.
 */
export default screen(
  () => ({}),
  (_, dashboard) => (
    <aside className={styles.home}>
      <h2>{heading}</h2>
      <ul>
        {checks.map((check) => (
          <li key={check}>{check}</li>
        ))}
      </ul>
      {advice && (
        <p className={styles.links}>
          {advice.map(({ label, help }) => (
            <Anchor key={help} component="button" type="button" onClick={() => dashboard.loadComponent("info", { help })}>
              {label}
            </Anchor>
          ))}
        </p>
      )}
      <p className={styles.links}>
        <Anchor component="button" type="button" onClick={() => dashboard.switchModule("pre-login")}>
          {nls.products}
        </Anchor>
        <Anchor component="button" type="button" onClick={() => dashboard.loadComponent("locator")}>
          {nls.ATMAndBranch}
        </Anchor>
      </p>
      <p>
        <Anchor href={bank.helpDeskLink}>{validationMsgs.migratedNote3}</Anchor>
      </p>
    </aside>
  ),
);
