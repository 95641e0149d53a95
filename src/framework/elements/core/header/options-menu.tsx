/*
 * Builds the menu behind the header's options button. The choice of unit, About and the logout are
 * independent of whether menu navigation is available; the choice of dashboard and the settings
 * need it. Settings and feedback are filtered by `isOptionOffered` and opened by
 * `profilePopupAction`, which both look up the same screen for a choice, so what is checked is
 * also what opens.
 */
import { Menu } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { configuration } from "@/base-models/constants/constants";
import { format, formatDate } from "@/base-models/formatters";
import { useOpening } from "@/framework/lazy-popup";
import { signOut } from "@/framework/session/sign-out";
import { nls } from "@/resources/nls/header";
import { nls as menu } from "@/resources/nls/menu";
import styles from "./header.module.css";
import { fetchBranchCode } from "./model";
import { isOptionOffered, type Option, profilePopupAction } from "./options";
import { type OptionsProps, optionsButton } from "./options-button";
import { nls as entitySwitch, options } from "./texts";

const { labels } = nls.topProfile;
/**
 * Typed by plain strings so that any dashboard class in the user's data can be looked up. One
 * without a name here is shown by its raw value.
 */
const views: Record<string, string> = menu.roles;

/** The settings that the menu offers. Administrators have fewer, as they have no accounts or transaction password. */
const settings: Option[] = [
  "profile",
  "setAccount",
  "enableFinancialTx",
  "setTxLimits",
  "lockTxPwd",
  "generateNewTxPwd",
  "changeLoginPwd",
  "changeTxPwd",
];
/**
 * For administrators, `options.ts` leads all other settings to the limits, so listing them here
 * would give several items for one screen. The list of the same name there is another one: it
 * holds the choices that keep their own screen.
 */
const forAdministrators: Option[] = ["profile", "setTxLimits"];

/** Shows who is signed in, the choice of business units and dashboards, and everything that concerns the user rather than an account. */
export default observer(({ dashboard, entities }: OptionsProps) => {
  const { userData, appData, menuNavigationAvailable: free, currentRole } = dashboard;
  const administrator = appData.segment === "ADMIN";
  // `Menu.Target` adds its own click handler, so `optionsButton` gets none below, only the ref.
  const { opened, setOpened, ...opening } = useOpening();
  // Stays undefined until the call is answered, if it fails, and for everyone but administrators.
  // The line about the last login then uses the text without a branch.
  const [branchCode, setBranchCode] = useState<string>();
  useEffect(() => {
    if (administrator)
      fetchBranchCode().then(
        (answer) => setBranchCode(answer.branchCode),
        () => {},
      );
  }, [administrator]);
  // A user without dashboard data gets an empty list, and the choice isn't shown.
  const dashboards = (userData.dashboardResponse?.dashboardDTOs ?? []).map(({ dashboardClassValue: value }) => ({
    value,
    label: views[value] ?? value,
  }));
  const isThere = (choice: Option) => isOptionOffered(choice, dashboard);
  // If this comes out empty, the line about the last login is left out.
  const lastLoginDate = formatDate(userData.userProfile?.lastLoginTime ?? "", "dateTimeFormat");
  // The choice of unit marks the first one while `configuration.currentEntity` is empty. Feedback
  // stands apart from the settings, as it is offered even when menu navigation isn't available.
  return (
    <Menu position="bottom-end" width={300} opened={opened} onChange={setOpened}>
      <Menu.Target>{optionsButton(undefined, opening.button)}</Menu.Target>
      <Menu.Dropdown className={styles.options}>
        <div className={styles.user}>
          <strong>{format(nls.welcomeRetail, userData.userProfile ?? {})}</strong>
          {lastLoginDate && <span>{format(branchCode ? nls.lastLoginBranch : nls.lastLogin, { lastLoginDate, branchCode })}</span>}
        </div>
        <Choice
          label={entitySwitch.entity.currentView}
          options={entities}
          value={configuration.currentEntity || entities[0]?.value}
          onChange={dashboard.resetLayout}
        />
        {free && (
          <>
            <Choice label={entitySwitch.entity.userDashboards} options={dashboards} value={currentRole} onChange={dashboard.changeView} />
            <Menu.Divider />
            {(administrator ? forAdministrators : settings).filter(isThere).map((choice) => (
              <Menu.Item key={choice} onClick={() => profilePopupAction(choice, dashboard)}>
                {options[choice]}
              </Menu.Item>
            ))}
          </>
        )}
        <Menu.Divider />
        {!administrator && isThere("feedback") && (
          <Menu.Item onClick={() => profilePopupAction("feedback", dashboard)}>{options.feedback}</Menu.Item>
        )}
        <Menu.Item
          onClick={() => {
            // "about" isn't among the screens in `options.ts`, so it doesn't go through
            // `profilePopupAction`; the dashboard only gets its name here.
            dashboard.modalComponent = "about";
          }}
        >
          {options.about}
        </Menu.Item>
        <Menu.Item onClick={signOut} title={labels.logoutTitle}>
          {labels.logout}
        </Menu.Item>
      </Menu.Dropdown>
    </Menu>
  );
});

interface ChoiceProps {
  label: string;
  /**
   * With fewer than two, the divider and the heading are left out as well.
   */
  options: { value: string; label: string }[];
  value?: string;
  /**
   * Isn't called if the option that is already marked is picked again, so choosing the present
   * business unit doesn't reset the layout. Without a `value`, every pick counts as a change.
   */
  onChange: (value: string) => void;
}

/** A choice between several options. If there is only one, nothing is shown. */
const Choice = ({ label, options, value, onChange }: ChoiceProps) =>
  options.length > 1 && (
    <>
      <Menu.Divider />
      <Menu.Label>{label}</Menu.Label>
      <Menu.RadioGroup value={value} onChange={(chosen) => chosen !== value && onChange(chosen)}>
        {options.map((option) => (
          <Menu.RadioItem key={option.value} value={option.value} closeMenuOnClick>
            {option.label}
          </Menu.RadioItem>
        ))}
      </Menu.RadioGroup>
    </>
  );
