/*
 * Lets the user search an account's transactions, see their sums and download them. A change of
 * account, period, type or date calls `vm.read`, which fills `entries`; the search words have no
 * such callback and only narrow what was read down to `found`. The sums and the table show
 * `found`, and the lower section only exists while the view model has a query.
 */
import { IconDownload } from "@tabler/icons-react";
import { getDate } from "@/base-models/dates";
import { format } from "@/base-models/formatters";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { Transactions } from "@/framework/elements/api/accounts/transactions";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { DownloadsAll } from "@/framework/elements/api/display/downloads-all";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/account-activity";
import { nls as generic } from "@/resources/nls/generic";
import styles from "./account-transactions.module.css";
import { Sums } from "./sums";
import { accountTransactions } from "./view-model";

/**
 * The values are sent as `searchBy`. "SPD" is compared again below to show the two date fields, so
 * both places must change together.
 */
const periods = [
  { value: "LNT", label: nls.last10 },
  { value: "CPR", label: nls.currentPeriod },
  { value: "L1M", label: nls.PrevMonth },
  { value: "LQT", label: nls.PrevQuarter },
  { value: "SPD", label: nls.DateRange },
] as const;

/**
 * "A" is also compared below, to decide whether the sums cover everything in the period.
 */
const types = [
  { value: "A", label: nls.all },
  { value: "C", label: nls.Credit },
  { value: "D", label: nls.Debit },
] as const;

/**
 * Each entry makes one button and is passed to `vm.download` as it stands; "csv" becomes "CSV" for
 * the label.
 */
const mediaFormats = ["pdf", "csv"] as const;

/**
 * Neither date may be after today, and the end may not be before the start: with a start of 1 Jan
 * 2020, the end can be that day or later.
 */
export default screen(
  accountTransactions,
  (vm) => {
    // The sums count as complete only if the type is "A" and the search left nothing out. Ten
    // found of ten read are complete, three of ten aren't. The type has to be checked too: with
    // credits only, four of four would match in number although the debits are missing.
    const { entries, found } = vm;
    // The table without transactions stands in while the first ones load. During a later read,
    // `aria-busy` marks the entries that are still on view.
    return (
      <>
        <PageSection>
          <div className={styles.choices}>
            <AccountInput
              required
              preselected={vm.id ?? "first"}
              customURL={vm.list}
              balanceText={vm.hasHolds ? nls.availableBalance : undefined}
              {...field(vm, "account", vm.read)}
            />
            <SelectField label={nls.Period} required options={periods} {...field(vm, "searchBy", vm.read)} />
            <SelectField label={nls.type} required options={types} {...field(vm, "transactionType", vm.read)} />
            <TextField label={generic.common.search} {...field(vm, "words")} />
            {vm.searchBy === "SPD" && (
              <>
                <DateField label={nls.fromDate} required max={getDate()} {...field(vm, "fromDate", vm.read)} />
                <DateField label={nls.toDate} required min={vm.fromDate} max={getDate()} {...field(vm, "toDate", vm.read)} />
              </>
            )}
          </div>
        </PageSection>
        {vm.query && (
          <PageSection>
            <Loaded reading={entries} placeholder={<Transactions label={nls.activity} empty="" />}>
              {(all) => (
                <div aria-busy={entries.busy} className={styles.entries}>
                  <div className={styles.head}>
                    <Sums transactions={found} complete={vm.transactionType === "A" && found.length === all.length} />
                    <div className={styles.downloads}>
                      {mediaFormats.map((mediaFormat) => (
                        <CallButton
                          key={mediaFormat}
                          variant="default"
                          leftSection={<IconDownload size={18} />}
                          onClick={() => vm.download(mediaFormat)}
                        >
                          {format(nls.downloadAs, { format: mediaFormat.toUpperCase() })}
                        </CallButton>
                      ))}
                    </div>
                  </div>
                  <DownloadsAll found={found} all={all} />
                  <Transactions label={nls.activity} transactions={found} empty={nls.none} />
                </div>
              )}
            </Loaded>
          </PageSection>
        )}
      </>
    );
  },
  { heading: nls.compName.statement },
);
