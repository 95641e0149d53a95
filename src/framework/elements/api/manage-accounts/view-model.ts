import { observable, observableRef } from "mobx";
import type { Identifier } from "@/base-models/values";
import type { ViewState } from "@/framework/component";
import { findComponent } from "@/framework/registry";
import type { ComponentParams } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import { canOpen } from "../links/offered";
import { tabsOf } from "./tabs";

/** The record may also contain parameters for the screens in the tabs. */
interface Params {
  /** The family of the screens. */
  applicationType: string;
  defaultTab: string;
  /** The list from which the account is chosen, below `accounts/`. Without it, no account is chosen above the tabs. */
  moduleURL?: string;
  /** The account that is chosen at first. */
  id?: Identifier;
  [passedOn: string]: unknown;
}

export const manageAccounts = ({ params, dashboard }: ComponentParams<Params>) => {
  const { applicationType, defaultTab, moduleURL, id } = params;
  const tabs = tabsOf(applicationType, defaultTab);
  /** The states of the tabs' screens. The user finds each as they left it. */
  const holders: Record<string, ViewState> = Object.fromEntries(tabs.map((tab) => [tab.id, {}]));
  return observable(
    {
      moduleURL,
      id,
      account: null as Account | null,
      tabs,
      tab: (tabs.find(({ id }) => id === defaultTab) ?? tabs[0]!).id,

      get screen() {
        const { tab, account } = this;
        const family = findComponent(tab, applicationType)?.family;
        return {
          ...(family && !canOpen(tab, family) ? { name: "access-denied", family: "core" } : { name: tab, family }),
          holder: holders[tab],
          params: { ...params, id: account?.id, changeView: dashboard.loadNamed },
        };
      },
    },
    { account: observableRef, tabs: false },
  );
};
