/*
 * Lets bank staff pick one of four reports, search it and download the result as a PDF. The view
 * model keeps a separate pair of criteria and reading for each report, and its `name` selects the
 * pair and the page component to show. The page's fields write straight into the criteria, and
 * SearchPage gets these together with the reading that runs the search. Switching reports
 * therefore loses neither what was entered nor what was found.
 */
import { observable, toJS } from "mobx";
import { observer } from "mobx-react-lite";
import { reading } from "@/base-models/calls/reading";
import { useDashboard } from "@/framework/component";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import type { Column } from "@/framework/elements/api/display/columns";
import { optionsOf } from "@/framework/elements/api/display/options";
import type { ValueFormat } from "@/framework/elements/api/display/value";
import { DateRange } from "@/framework/elements/api/fields/date-range";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { screen, viewModel } from "@/framework/screen";
import type { ListedWallet } from "@/records/wallets";
import { type Activity, downloadPDF, type Movement, type ReportName, reports, type WalletReportCriteria } from "./model";
import { nls } from "./texts";

/**
 * All reports share this full set of criteria, though a page has fields for only some of them.
 * Criteria without a field keep the values set here.
 */
const noCriteria = (): WalletReportCriteria => ({
  emailId: "",
  mobileNumber: "",
  status: "",
  transactionType: "",
  fromDate: "",
  toDate: "",
});

/** Returns the criteria and results of a report. Each report has its own. */
const newSearch = <Row extends object>(search: (criteria: WalletReportCriteria) => Promise<readonly Row[]>) => ({
  criteria: observable(noCriteria()),
  found: reading(search),
});

/**
 * The keys of the four searches must equal the report names, because the screen looks up the
 * current one with `vm[vm.name]`. The cast keeps `name` open to all report names instead of a
 * plain string.
 */
const report = () =>
  viewModel({
    name: "kyc" as ReportName,
    kyc: newSearch<ListedWallet>(reports.kyc),
    openToday: newSearch<ListedWallet>(reports.openToday),
    transactionActivity: newSearch<Movement>(reports.transactionActivity),
    useractivity: newSearch<Activity>(reports.useractivity),
    // Repeats the KYC search only if there's a result already, so nothing is searched before the
    // user asks for it. An empty list counts as a result too. The other reports keep what they
    // found.
    opened() {
      if (this.kyc.found.value) this.kyc.found.retry(); // the KYC status of a wallet may have changed
    },
  });

type Report = ReturnType<typeof report>;

/** Returns a column that shows "-" for missing values. */
const text = <Row extends object>(key: keyof Row & string, label: string, manner: ValueFormat = {}): Column<Row> => ({
  key,
  label,
  // `||` replaces an empty string as well as null and undefined. The cast is for the compiler
  // only: a value of another type is passed on as it is. `manner` is spread last, so its settings
  // win over those above it.
  value: (row) => (row[key] as string) || "-",
  ...manner,
});

/**
 * Typed by these three keys instead of a whole record, so that the same columns fit the rows of
 * both ListedWallet and Activity.
 */
const person: Column<Pick<ListedWallet, "firstName" | "lastName" | "emailId">>[] = [
  text("firstName", nls.firstName),
  text("lastName", nls.lastName),
  text("emailId", nls.email),
];

/**
 * The criteria are read while this component renders, so it has to be an observer itself to show
 * what is typed. It writes to the object it's given, which keeps the reports apart.
 */
const Holder = observer(({ criteria }: { criteria: WalletReportCriteria }) => (
  <>
    <TextField label={nls.email} {...field(criteria, "emailId")} />
    <TextField label={nls.mobileNumber} inputMode="numeric" {...field(criteria, "mobileNumber")} />
  </>
));

/**
 * The status options serve twice: they translate the codes in the column and fill the filter.
 * Opening a row hands the listed wallet to the wallet-kyc component.
 */
const Kyc = observer(({ vm: { kyc } }: { vm: Report }) => {
  const dashboard = useDashboard();
  return (
    <SearchPage<WalletReportCriteria, ListedWallet>
      label={nls.names.kyc}
      criteria={kyc.criteria}
      results={kyc.found}
      columns={[
        ...person,
        { key: "mobileNo", label: nls.mobileNumber },
        { key: "accountOpeningDate", label: nls.openedOn },
        { key: "kycStatus", label: nls.kycStatus, options: optionsOf(nls.statuses) },
      ]}
      onOpen={(wallet) => dashboard.loadComponent("wallet-kyc", { wallet })}
    >
      <Holder criteria={kyc.criteria} />
      <SelectField label={nls.kycStatus} options={optionsOf(nls.statuses)} {...field(kyc.criteria, "status")} />
      <DateRange from={field(kyc.criteria, "fromDate")} to={field(kyc.criteria, "toDate")} />
    </SearchPage>
  );
});

/**
 * There is nothing to enter here, so the page has null for its fields and searches with the
 * initial criteria.
 */
const OpenToday = observer(({ vm: { openToday } }: { vm: Report }) => (
  <SearchPage<WalletReportCriteria, ListedWallet>
    label={nls.names.openToday}
    criteria={openToday.criteria}
    results={openToday.found}
    columns={[...person, text("mobileNo", nls.mobileNumber)]}
  >
    {null}
  </SearchPage>
));

/**
 * The filter and the column use different lists: `transactionTypes` has the values to search for,
 * `movements` the labels for the values in the rows. They aren't interchangeable.
 */
const TransactionActivity = observer(({ vm: { transactionActivity: search } }: { vm: Report }) => (
  <SearchPage<WalletReportCriteria, Movement>
    label={nls.names.transactionActivity}
    criteria={search.criteria}
    results={search.found}
    columns={[
      text("name", nls.name),
      text("txnRefNumber", nls.reference),
      text("transactionDate", nls.date),
      text("comments", nls.comments),
      text("amountInTransactionCurrency", nls.amount),
      text("transactionType", nls.transactionType, { options: optionsOf(nls.movements) }),
    ]}
  >
    <Holder criteria={search.criteria} />
    <SelectField
      label={nls.transactionType}
      placeholder={nls.allTypes}
      options={optionsOf(nls.transactionTypes)}
      {...field(search.criteria, "transactionType")}
    />
    <DateRange from={field(search.criteria, "fromDate")} to={field(search.criteria, "toDate")} />
  </SearchPage>
));

/**
 * `atLeastOne` is the message for a search without a holder: with both the email and the mobile
 * number left empty, the user sees it instead of results.
 */
const UserActivity = observer(({ vm: { useractivity: search } }: { vm: Report }) => (
  <SearchPage<WalletReportCriteria, Activity>
    label={nls.names.useractivity}
    criteria={search.criteria}
    results={search.found}
    atLeastOne={nls.noHolder}
    columns={[
      ...person,
      text("mobileNo", nls.mobileNumber),
      text("startTime", nls.date, { date: "dateTimeFormat" }),
      text("resourceDesc", nls.activity),
      text("status", nls.status, { options: optionsOf(nls.outcomes) }),
    ]}
  >
    <Holder criteria={search.criteria} />
    <DateRange from={field(search.criteria, "fromDate")} to={field(search.criteria, "toDate")} />
  </SearchPage>
));

/**
 * A new report needs an entry here, a search of the same name in the view model and a label in
 * `nls.names`, which fills the selection.
 */
const pages = { kyc: Kyc, openToday: OpenToday, transactionActivity: TransactionActivity, useractivity: UserActivity };

/** Reports about all wallets for the bank's staff. The KYC report leads to the KYC status of each holder. */
export default screen(
  report,
  (vm) => {
    // Another name gives another component type, so React discards the old page and mounts the new
    // one. Criteria and results survive because they belong to the view model.
    const Page = pages[vm.name];
    const { criteria, found } = vm[vm.name];
    // Before a search the length is undefined and for an empty list it's 0. `!!` makes both false,
    // as React would otherwise print the 0. `toJS` turns the observable criteria into a plain
    // object for the download.
    return (
      <>
        <FormSection>
          <SelectField label={nls.report} required options={optionsOf(nls.names)} {...field(vm, "name")} />
        </FormSection>
        <Page vm={vm} />
        {!!found.value?.length && (
          <CallButton variant="default" mt="md" onClick={() => downloadPDF(vm.name, toJS(criteria))}>
            {nls.downloadPDF}
          </CallButton>
        )}
      </>
    );
  },
  { heading: nls.reports },
);
