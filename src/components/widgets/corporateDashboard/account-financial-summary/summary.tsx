/*
 * Shows a company's accounts in a tab per account type, with a table of five rows a page and a
 * menu of actions for a row. The view model owns the state: the callbacks here write `chosenType`
 * and `chosenKind`, and its getters work out the tab, the rows and the columns from these two and
 * the accounts read. Opening a row or choosing an action goes through `dashboard.loadNamed` with
 * the account's id. The download covers the type in the open tab, not the whole list.
 */
import { Button, SegmentedControl } from "@mantine/core";
import { bidi } from "@/base-models/formatters";
import { baseService } from "@/base-models/service-base";
import { canUseScreen, detailsOf } from "@/components/accounts/account-pages";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { canOpen } from "@/framework/elements/api/links/offered";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "../../accounts/financial-summary/texts";
import { type AccountsSummary, listedIn } from "./summaries";
import { casa } from "./texts";
import { accountSummary } from "./view-model";

const { accountSummary: texts } = casa;

/**
 * `path` picks the endpoint and `modules` narrows it: recurring deposits request
 * `accounts/deposit` with `module=RD`, while loans request `accounts/loan` and send no module.
 */
const downloadAccounts = ({ path, modules }: AccountsSummary) =>
  baseService.downloadFile({ url: `accounts/${path}`, query: { media: "application/pdf", module: modules } });

/** A company's accounts by type, with the actions for each. `version` is the version of the request that lists the accounts. */
export const accountFinancialSummary = (version?: "v1" | "cz/v1") =>
  screen(
    (params: ComponentParams) => accountSummary(params, version),
    (vm, dashboard) => (
      <>
        <PageSection
          heading={vm.heading}
          aside={
            vm.summary && (
              <CallButton variant="subtle" title={texts.downloadTitle} onClick={() => downloadAccounts(vm.summary!)}>
                {texts.download}
              </CallButton>
            )
          }
        >
          <Loaded reading={vm.accounts}>
            {(accounts) => {
              const { summary, kind } = vm;
              // Reached when the accounts have been read but no type has any. It must come before
              // the table, because `vm.columns` needs a summary.
              if (!summary) return texts.noAccess;
              const { type, title, actions } = summary;
              // `key={type}` below makes React mount a new table when the tab changes, so state
              // held inside the table doesn't pass from one type to the next.
              return (
                <NavBar
                  label={texts.accountType}
                  options={vm.offered.map(({ type }) => ({
                    id: type,
                    label: bidi`${nls.labels[type]} (${listedIn(accounts, type).length})`,
                  }))}
                  value={type}
                  onChange={(chosen) => {
                    vm.chosenType = chosen;
                  }}
                >
                  {vm.kinds.length > 1 && (
                    <SegmentedControl
                      aria-label={texts.kind}
                      mb="md"
                      data={optionsOf(texts.kinds)}
                      value={kind}
                      onChange={(chosen) => {
                        // The choice outlives a change of tab. If the new type has no accounts of
                        // this kind, `kind` falls back to one that it has.
                        vm.chosenKind = chosen;
                      }}
                    />
                  )}
                  <Table
                    key={type}
                    label={title}
                    rows={vm.shown}
                    columns={vm.columns}
                    pageSize={5}
                    onOpen={canOpen(detailsOf(type)) ? ({ id }) => dashboard.loadNamed(detailsOf(type), { id }) : undefined}
                    actions={(account) =>
                      Object.entries(actions)
                        .filter(([name]) => canUseScreen(account, name))
                        .map(([name, label]) => ({
                          label,
                          opens: name,
                          // `td-details` is resolved through `detailsOf`, the lookup that opening
                          // a row also uses; other names are loaded as they stand.
                          onClick: () => dashboard.loadNamed(name === "td-details" ? detailsOf("TRD") : name, { id: account.id }),
                        }))
                    }
                  />
                </NavBar>
              );
            }}
          </Loaded>
        </PageSection>
        {!dashboard.isDashboard && (
          <Button variant="default" mt="md" onClick={() => dashboard.switchModule()}>
            {casa.gotodash}
          </Button>
        )}
      </>
    ),
  );
