/*
 * Shows the annualized returns of one investment account as lines over several periods. The
 * accounts are read first, as the first of them is the initial choice and its id is needed to read
 * the performance. Choosing another account calls `show` again, which replaces the performance but
 * not the accounts.
 */
import { reading } from "@/base-models/calls/reading";
import { plural } from "@/base-models/formatters";
import { Lines } from "@/components/mutual-funds/lines";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { screen, viewModel } from "@/framework/screen";
import { fetchInvestmentAccounts } from "@/records/mutual-funds";
import { nls as generic } from "@/resources/nls/generic";
import { fetchPerformance } from "../model";
import { nls } from "./texts";

const { tenure } = generic.common;

const dataCount = 5;

/**
 * Gives whole years in years and anything else in months: 24 becomes "2 years", 6 becomes "6
 * months", and 18 stays 18 months.
 */
const analysisPeriod = (months: number): string => (months % 12 ? plural(tenure.month, months) : plural(tenure.year, months / 12));

const performanceAnalysis = () =>
  viewModel({
    accounts: reading(fetchInvestmentAccounts),
    account: "",
    performance: reading(fetchPerformance),
    // Must wait for the accounts, since without them there is no id to read the performance with.
    async opened() {
      await this.accounts.readValue();
      // Keeps an account that is already chosen. Without accounts the id stays empty, and `show`
      // then does nothing.
      this.account ||= this.accounts.value?.[0]?.accountId.value ?? "";
      this.show();
    },
    show() {
      // An empty id means that no account is known, so the bank isn't asked.
      if (this.account) this.performance.read(this.account, dataCount);
    },
  });

/** An investment account's annual return over several periods. Shows nothing if the customer has no such account. */
export default screen(performanceAnalysis, (vm) =>
  vm.accounts.value?.length === 0 ? null : (
    <PageSection heading={nls.heading}>
      <Loaded reading={vm.accounts}>
        {(accounts) => (
          <>
            <SelectField
              label={nls.account}
              required
              options={accounts.map(({ accountId }) => ({ value: accountId.value!, label: accountId.displayValue! }))}
              {...field(vm, "account", vm.show)}
            />
            <Loaded reading={vm.performance}>
              {(performance) => (
                <>
                  <Lines
                    label={nls.heading}
                    groups={performance.map(({ months }) => analysisPeriod(months))}
                    series={[{ name: nls.returns, values: performance.map(({ annualizedReturn }) => annualizedReturn) }]}
                    wording={String}
                    along={nls.period}
                  />
                </>
              )}
            </Loaded>
          </>
        )}
      </Loaded>
    </PageSection>
  ),
);
