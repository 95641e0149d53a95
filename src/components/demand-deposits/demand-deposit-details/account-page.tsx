/*
 * Lets the user pick an account and shows its nickname, its services and the sections of its
 * details. The picker is bound to the model's `account` and is given `read`, which loads the
 * details of the chosen account. `Loaded` then passes those details on to the services and to the
 * caller's `sections` function, so the services and the sections describe the same loaded account.
 * The nickname component is keyed by the account's id, so React mounts a fresh one for another
 * account instead of keeping what was typed for the previous one.
 */
import { Skeleton } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { Component } from "@/framework/component";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { isShown, Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { Services } from "@/framework/elements/api/links/services";
import styles from "./account-page.module.css";
import type { AccountDetails } from "./model";
import type { Section } from "./sections";
import { servicesOf } from "./services";
import { nls } from "./texts";
import type { AccountPageModel } from "./view-model";

interface Props {
  /**
   * While its `account` is null, nothing below the picker is rendered.
   */
  vm: AccountPageModel;
  /**
   * Receives the loaded details, not the entry from the list. A caller can write `condition &&
   * section`, as `false` is filtered out before the rows are read. A section without a shown row
   * is dropped with its heading. Headings are used as React keys, so they have to differ within
   * one page.
   */
  sections: (account: AccountDetails) => readonly (Section | false)[];
}

/** The page of one account, with its services and all its details. */
export const AccountPage = observer(({ vm, sections }: Props) => (
  <>
    <FormSection>
      <AccountInput label={nls.selectedAccount} required preselected={vm.preselected ?? "none"} {...field(vm, "account", vm.read)} />
    </FormSection>
    {vm.account && (
      <Loaded reading={vm.details}>
        {(account) => (
          <>
            <PageSection>
              <Component
                key={account.id.value}
                name="account-nickname"
                family="accounts"
                params={{ params: account, editable: true }}
                placeholder={<Skeleton h="3.5rem" />}
              />
              <div className={styles.services}>
                <Services label={nls.demandDepositDetails.header} services={servicesOf(account)} />
              </div>
            </PageSection>
            <div className={styles.sections}>
              {sections(account)
                .filter((section) => !!section)
                .filter(({ rows }) => rows.some(isShown))
                .map(({ heading, rows }) => (
                  <div key={heading}>
                    <PageSection heading={heading}>
                      <Rows rows={rows} />
                    </PageSection>
                  </div>
                ))}
            </div>
          </>
        )}
      </Loaded>
    )}
  </>
));
