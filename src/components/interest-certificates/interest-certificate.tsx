/*
 * Turns a family of accounts into a screen with a form for the choices and a table of interest.
 * `field` ties each input to a property of the model and takes a handler that removes the
 * certificate shown for earlier choices. Submitting the form makes `Certificate` read the
 * interests for the current ones. An empty list renders as `false`, which gives a note on missing
 * records instead of a download.
 */
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { FieldRow } from "@/framework/elements/api/display/field-row";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { type Screen, screen } from "@/framework/screen";
import { Certificate } from "./certificate";
import { nls } from "./interest-certificates.texts";
import { type Family, interestCertificate } from "./view-model";

/**
 * `as const` keeps the values as literals that fit the model's `deposit`. In requests for all
 * accounts, `TD` becomes the two modules `CON` and `ISL`, while `RD` is sent as it is.
 */
const deposits = [
  { value: "TD", label: nls.termDeposits },
  { value: "RD", label: nls.recurringDeposits },
] as const;
/**
 * With `all`, the account field disappears and the address of the request contains no account.
 */
const numbers = [
  { value: "single", label: nls.specificDeposit },
  { value: "all", label: nls.allDeposits },
] as const;
/**
 * The value decides which fields are shown, and whether `vm.period` comes from the chosen year or
 * from the two dates.
 */
const durations = [
  { value: "financialYear", label: nls.financialYear },
  { value: "duration", label: nls.duration },
] as const;

/** Creates the interest certificate for one account or all accounts of a type, for a financial year or the time between two dates. */
export const interestCertificateScreen = (family: Family): Screen =>
  screen(interestCertificate(family), (vm) => {
    // The years come oldest first and there are three of them, so the first exists. On
    // `2025-01-07` the dates can go back to `2022-04-01`.
    const earliest = vm.financialYears[0]!.fromDate;
    // For fields whose change leaves the other choices standing. The radio fields use handlers of
    // the model instead, which empty the period too.
    const { clear } = vm.interests; // hides the certificate, as the download must match what is shown
    return (
      <Certificate
        reading={vm.interests}
        download={vm.download}
        locked
        fields={
          <>
            {vm.ofDeposits && (
              <RadioField label={nls.labels.depositLabel} options={deposits} {...field(vm, "deposit", vm.depositTypeChanged)} />
            )}
            <RadioField label={nls.selectFor} options={numbers} {...field(vm, "numberOfAccounts", vm.numberOfAccountsHandler)} />
            {vm.numberOfAccounts === "single" && (
              <AccountInput
                key={vm.deposit}
                customURL={vm.accounts}
                taskCode={vm.taskCode}
                required
                preselected={vm.id ?? "none"}
                {...field(vm, "account", clear)}
              />
            )}
            <RadioField label={nls.duration} options={durations} {...field(vm, "duration", vm.reset)} />
            {vm.duration === "financialYear" ? (
              <SelectField label={nls.labels.selectFinancialYear} required options={vm.financialYears} {...field(vm, "years", clear)} />
            ) : (
              <FieldRow>
                <DateField label={nls.fromDate} required min={earliest} max={vm.today} {...field(vm, "fromDate", clear)} />
                <DateField label={nls.toDate} required min={vm.fromDate} max={vm.today} {...field(vm, "toDate", clear)} />
              </FieldRow>
            )}
          </>
        }
      >
        {(interests) =>
          interests.length > 0 && (
            <PageSection heading={nls.interestHeading}>
              <Table
                label={nls.interestCertificateTable}
                rows={interests}
                columns={[
                  { key: "accountId", label: nls.tableHeading.accountNo },
                  { key: "productName", label: nls.tableHeading.productType },
                  { key: "date", label: nls.tableHeading.date },
                  { key: "interestAmount", label: nls.tableHeading.interestCredited },
                ]}
              />
              <p>{vm.certified(interests)}</p>
            </PageSection>
          )
        }
      </Certificate>
    );
  });
