import { observable, observableRef } from "mobx";
import type { Identifier } from "@/base-models/values";
import type { ViewState } from "@/framework/component";
import { findComponent } from "@/framework/registry";
import type { ComponentParams } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import { canOpen } from "../links/offered";
import { tabsOf } from "./tabs";

/** Beside these, the record holds what the screens in the area are to receive. */
interface Params {
  /** The family of the screens. */
  applicationType: string;
  defaultTab: string;
  /** The list of the accounts that they are about, below "accounts/". */
  moduleURL?: string;
  /** The account to begin with. */
  id?: Identifier;
  [passedOn: string]: unknown;
}

export const manageAccounts = ({ params, dashboard }: ComponentParams<Params>) => {
  const { applicationType, defaultTab, moduleURL, id } = params;
  const tabs = tabsOf(applicationType, defaultTab);
  /** Each tab's screen stays as the user left it. */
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
