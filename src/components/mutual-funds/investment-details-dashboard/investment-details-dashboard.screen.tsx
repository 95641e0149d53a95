/*
 * Shows one investment account: a field to choose it, cards with its figures and risk profile, a
 * list of its holdings and a button to download the portfolio. The view model reads the accounts
 * first, settles on one and then reads its summary and details. Choosing another account resets
 * the filters, clears both readings and fills them again, while choosing another list only resets
 * the filters. The holdings themselves are read by `HoldingSummary`, which starts anew whenever
 * its key of list and account changes.
 */
import { Button } from "@mantine/core";
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import type { Identifier } from "@/base-models/values";
import { Component } from "@/framework/component";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchAccountSummary, fetchInvestmentAccounts, fetchRiskCategories, investmentAccountOptions } from "@/records/mutual-funds";
import { AllocationBar } from "../allocation-bar";
import { AssetDistribution, slicesOf } from "../asset-distribution";
import { nls } from "../investment-details.texts";
import { RiskGauge } from "../risk-gauge";
import { AccountsOverview } from "./accounts-overview";
import { everything } from "./holding-list";
import { HoldingSummary } from "./holding-summary";
import styles from "./investment-details-dashboard.module.css";
import { downloadPortfolio, fetchInvestmentDetails } from "./model";
import { type SummaryName, summaries } from "./summaries";

/**
 * `account` holds only the value of the identifier, and "" means that none is chosen yet. The
 * methods here don't read `categories`; the `reads` option of the screen names it instead.
 * `wanted` lives here and not in `HoldingSummary`, since that component is replaced with each
 * change of list.
 */
const investmentDetailsDashboard = ({ params }: ComponentParams<{ investmentAccount?: Identifier }>) =>
  viewModel({
    accounts: reading(fetchInvestmentAccounts),
    account: params.investmentAccount?.value ?? "",
    accountSummary: reading(fetchAccountSummary),
    investmentDetails: reading(fetchInvestmentDetails),
    categories: reading(fetchRiskCategories),
    summary: "portfolio" as SummaryName,
    wanted: observable(everything()),

    async opened() {
      await this.accounts.readValue();
      // An account that is already set, such as the one from the parameters, is kept; otherwise
      // the first in the list is taken. With the accounts A1 and A2, the parameter A2 stays, and
      // no parameter gives A1. The list must have been awaited before this, or there would be no
      // first account to take.
      this.account ||= this.accounts.value?.[0]?.accountId.value ?? "";
      this.show();
    },
    show() {
      // Without any accounts, `account` is still "", and there is nothing to ask for.
      if (!this.account) return;
      this.accountSummary.read(this.account);
      this.investmentDetails.read(this.account);
    },
    /** Clears the filters, since another list contains other schemes. */
    listChanged() {
      // Changes the record in place, so that whoever holds it sees the filters go back to their
      // defaults.
      Object.assign(this.wanted, everything());
    },
    // Runs after the field has set the new account. `show` comes last because it starts the reads
    // for that account, which have to follow the clearing.
    accountChanged() {
      this.listChanged();
      this.accountSummary.clear(); // the previous account's figures must disappear at once
      this.investmentDetails.clear();
      this.show();
    },
  });

type ViewModel = ReturnType<typeof investmentDetailsDashboard>;

/** All about one investment account. */
export default screen(
  investmentDetailsDashboard,
  (vm, dashboard) => (
    <Loaded reading={vm.accounts}>
      {(accounts) => {
        // Finds the full identifier for the chosen value, since the components below need it. If
        // the value isn't among the accounts, the cards and the list are left out, but the field
        // remains so that the user can choose another.
        const investmentAccount = accounts.find(({ accountId }) => accountId.value === vm.account)?.accountId;
        // A user without accounts gets the component for opening one in place of the whole
        // dashboard.
        if (!accounts.length) return <Component name="open-investment-account-landing" />;
        return (
          <>
            <FormSection>
              <SelectField
                label={nls.investmentAccount}
                required
                options={investmentAccountOptions(accounts)}
                {...field(vm, "account", vm.accountChanged)}
              />
            </FormSection>
            {investmentAccount && <Cards vm={vm} investmentAccount={investmentAccount} />}
            {investmentAccount && (
              <NavBar
                label={nls.navDescription}
                options={(Object.keys(summaries) as SummaryName[]).map((id) => ({ id, label: nls.summary[id] }))}
                {...field(vm, "summary", vm.listChanged)}
              >
                <HoldingSummary
                  key={`${vm.summary} ${vm.account}`}
                  name={vm.summary}
                  investmentAccount={investmentAccount}
                  wanted={vm.wanted}
                />
              </NavBar>
            )}
            <div className={styles.buttons}>
              <CallButton variant="default" onClick={() => downloadPortfolio(vm.account)}>
                {nls.download}
              </CallButton>
              <Button variant="subtle" onClick={() => dashboard.switchModule("mutual-funds")}>
                {nls.backToDashboard}
              </Button>
            </div>
          </>
        );
      }}
    </Loaded>
  ),
  { heading: nls.pageHeader, reads: "categories" },
);

/**
 * The summary and the details are separate readings, so each group of cards appears as soon as its
 * own data is there. The risk categories have a `Loaded` of their own inside the details, so the
 * holder's data doesn't wait for them.
 */
const Cards = ({ vm, investmentAccount }: { vm: ViewModel; investmentAccount: Identifier }) => (
  <>
    <div className={styles.cards}>
      <Loaded reading={vm.accountSummary}>
        {(summary) => (
          <>
            <AccountsOverview summary={summary} investmentAccount={investmentAccount} />
            <PageSection heading={nls.assetDistribution.header}>
              <AssetDistribution {...summary} />
            </PageSection>
          </>
        )}
      </Loaded>
      <Loaded reading={vm.investmentDetails}>
        {({ riskProfile, primaryHolderName, holdingPattern, nominees }) => {
          // The risk profile can be missing, and then the code is undefined. The recommended
          // allocation is looked up by this code among the categories; if none matches, the bar
          // gets an empty list. The account's summary may not have arrived by then either, which
          // is why its categories are read with `?.` below.
          const profile = riskProfile?.riskProfileCode;
          return (
            <>
              <PageSection heading={nls.riskProfile.header}>
                <Loaded reading={vm.categories}>{(categories) => <RiskGauge categories={categories} profile={profile} />}</Loaded>
              </PageSection>
              <PageSection heading={nls.recommendedAllocation.header}>
                <Loaded reading={vm.categories}>
                  {(categories) => (
                    <AllocationBar
                      label={nls.recommendedAllocation.header}
                      beside={slicesOf(vm.accountSummary.value?.schemeCategories).map(({ name }) => name)}
                      allocations={
                        categories.find(({ riskProfileCategory }) => riskProfileCategory === profile)?.riskProfileAllocations ?? []
                      }
                    />
                  )}
                </Loaded>
              </PageSection>
              <PageSection heading={nls.holderDetails}>
                <Rows
                  rows={[
                    { label: nls.holder, value: primaryHolderName },
                    { label: nls.holdingPattern, value: holdingPattern },
                    { label: nls.nominees, value: nominees },
                  ]}
                />
              </PageSection>
            </>
          );
        }}
      </Loaded>
    </div>
    <p>{nls.disclaimer}</p>
  </>
);
