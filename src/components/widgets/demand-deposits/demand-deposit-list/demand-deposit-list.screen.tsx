/*
 * Hands the customer's accounts to the accounts-action-card component, or shows a text if there
 * are none. The component also gets the view model's handler for opening an account, but only if
 * the demand-deposits area is offered. Otherwise the handler is undefined.
 */
import { Skeleton } from "@mantine/core";
import { Component } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { isAreaOffered } from "@/framework/elements/api/manage-accounts/tabs";
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/demand-deposit-analysis";
import { demandDepositList } from "./view-model";

/** The placeholder until the accounts and the component that shows them have loaded. */
const place = <Skeleton h="9.25rem" />;

/**
 * `Loaded` passes on the accounts only when they have been read, so the component is never
 * rendered with an empty list.
 */
export default screen(
  demandDepositList,
  (vm) => (
    <Loaded reading={vm.accounts} placeholder={place}>
      {(accounts) =>
        accounts.length ? (
          <Component
            name="accounts-action-card"
            family="accounts"
            placeholder={place}
            rootModel={{ accounts, showSummaryDetails: isAreaOffered("demand-deposits") ? vm.showSummaryDetails : undefined }}
          />
        ) : (
          <PageSection>{nls.analysis.noData}</PageSection>
        )
      }
    </Loaded>
  ),
  { reads: "accounts" },
);
