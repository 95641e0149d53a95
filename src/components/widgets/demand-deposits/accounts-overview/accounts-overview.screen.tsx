/*
 * Shows the customer's accounts summed up by type. The view model reads the summary, and `Loaded`
 * hands its records to the account-overview component, or shows a text if there are none. The link
 * to the module is left out on the module's own dashboard and for users who aren't authorised for
 * it.
 */
import { Anchor, Skeleton } from "@mantine/core";
import { Component, isModuleAuthorised } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/accounts-overview";
import { accountsOverview } from "./view-model";

const { labels } = nls.accountDetails;
/**
 * Compared with the dashboard's application, checked for authorisation and passed to
 * `switchModule`, so it has to suit all three.
 */
const module = "demand-deposits";

export default screen(
  accountsOverview,
  ({ accountDetails, accountType }, dashboard) => (
    <PageSection
      heading={labels.title}
      aside={
        dashboard.application !== module &&
        isModuleAuthorised(module) && (
          <Anchor component="button" type="button" size="sm" onClick={() => dashboard.switchModule(module)}>
            {labels.viewDetails}
          </Anchor>
        )
      }
    >
      <Loaded reading={accountDetails}>
        {(records) =>
          records.length ? (
            <Component
              name="account-overview"
              family="accounts"
              params={{ accountDetails: records, accountType }}
              placeholder={<Skeleton h="6rem" />}
            />
          ) : (
            labels.noCASAAccount
          )
        }
      </Loaded>
    </PageSection>
  ),
  { reads: "accountDetails" },
);
