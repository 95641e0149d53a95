/*
 * Draws the account field, the tabs and the chosen tab's screen from the view model. The field and
 * the tabs write to `vm.account` and `vm.tab`, from which `vm.screen` derives the name and
 * parameters of the screen below.
 */
import { Skeleton } from "@mantine/core";
import { NamedComponent } from "@/framework/component";
import { AccountInput, AccountsArea } from "@/framework/elements/api/accounts/account-input";
import { field } from "@/framework/elements/api/fields/field";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { screen } from "@/framework/screen";
import styles from "./manage-accounts.module.css";
import { nls } from "./texts";
import { manageAccounts } from "./view-model";

/** Shows an account, and below it the screens for everything that the user can do with it. */
export default screen(manageAccounts, (vm) => {
  // The key mounts a new component for each tab. What was entered outlasts that in the `holder`
  // within `vm.screen`.
  const content = <NamedComponent key={vm.tab} {...vm.screen} placeholder={<Skeleton h="20rem" />} />;
  return (
    <>
      {vm.moduleURL && (
        <div className={styles.account}>
          <AccountInput customURL={vm.moduleURL} preselected={vm.id ?? "first"} required {...field(vm, "account")} />
        </div>
      )}
      {(vm.account || !vm.moduleURL) && (
        <AccountsArea value={vm.account}>
          {vm.tabs.length > 1 ? (
            <NavBar label={nls.tabs} options={vm.tabs} {...field(vm, "tab")}>
              {content}
            </NavBar>
          ) : (
            content
          )}
        </AccountsArea>
      )}
    </>
  );
});
