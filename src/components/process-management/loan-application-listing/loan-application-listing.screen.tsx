/*
 * Lists the loan applications of one company that have one status, and begins or opens
 * applications. Choosing another status or company asks the bank again, while the type and the
 * period merely narrow the list that has been loaded. Both `begin` and `open` wait for
 * `applyingForLoan`, which finds out the segments and documents of the loan type, before they move
 * on to another page. A draft continues in the form, and an application with another status goes
 * to the page with its details.
 */
import { Button, Menu } from "@mantine/core";
import { readThen } from "@/base-models/calls/read-then";
import { reading, rowsFrom } from "@/base-models/calls/reading";
import { dayOf, getDate } from "@/base-models/dates";
import { type Duration, periodStart } from "@/components/trade-finance/periods";
import { optionsFrom, optionsOf } from "@/framework/elements/api/display/options";
import { SearchBox } from "@/framework/elements/api/display/search-box";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { canOpen } from "@/framework/elements/api/links/offered";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { CreditApplication, CreditProcess, CreditProcessStatus } from "@/records/credit-applications";
import { fetchTradeCustomers } from "@/records/trade-parties";
import { fetchLoanApplications, readApplication, withApplicant } from "../applications";
import { draftActions } from "../draft-actions";
import { nls } from "../loan-application-listing.texts";
import { nls as confirmation } from "../loan-origination-confirm/texts";
import { applyingForLoan, type LoanType } from "../loan-products";

/**
 * The tabs follow the order of the keys in the texts, and a status without a text gets no tab.
 */
const statuses = Object.keys(nls.processStatus) as CreditProcessStatus[];
/**
 * The menu for new applications is built from these keys. The cast isn't checked, so they have to
 * match those of `productCodes`.
 */
const loans = Object.keys(nls.requestType) as LoanType[];

/** The period for each option. */
const durations: Record<keyof typeof nls.duration, Duration> = {
  sevenDays: "7D",
  fifteenDays: "15D",
  oneMonth: "1M",
  threeMonths: "3M",
  sixMonths: "6M",
  oneYear: "1Y",
};

/**
 * The option that switches the filter by type off. It's compared in `narrowed` and isn't sent to
 * the bank.
 */
const all = "ALL";

/**
 * Applies the two filters that the bank isn't asked about. An application has to pass both.
 */
const narrowed = (applications: readonly CreditProcess[], type: string, duration: keyof typeof durations | "") => {
  // The period is counted back from the current date, such as `7D` for `sevenDays`. Without a
  // chosen duration, there is no start, and the comparison below lets the dates through.
  const first = duration && periodStart(durations[duration], getDate());
  // The first day of the period still counts, as the comparison includes it.
  return applications.filter((one) => (type === all || one.type === type) && dayOf(one.creationDate) >= first);
};

/** Lists a company's applications for loans by their status. */
export default screen(
  ({ dashboard }: ComponentParams) =>
    viewModel({
      status: "DRAFT" as CreditProcessStatus,
      /** The user's own company, unless another one is chosen. */
      partyID: dashboard.userData.userProfile!.partyId.value,
      type: all,
      duration: "" as keyof typeof nls.duration | "",
      customers: reading(fetchTradeCustomers),
      applications: reading(fetchLoanApplications),
      opened() {
        // The companies don't depend on the filters, so reading them once is enough. Their result
        // isn't returned, so the list doesn't wait for the names.
        this.customers.readOnce();
        return this.read();
      },
      // Passes the current status and company. The type and the duration are left out, as changing
      // them needs no new request.
      read() {
        return this.applications.read(this.status, this.partyID);
      },
      /** Runs when another status or company is chosen. */
      choose() {
        this.applications.clear(); // otherwise, the previous applications would be shown until the bank responds
        return this.read();
      },
      // Begins an application for the company chosen in the filter, which needn't be the user's
      // own. `applyingForLoan` gets no draft here, so the company's ID is added to the payload
      // afterwards.
      begin(type: LoanType) {
        // Taken before the request, so the application stays with the company that was chosen at
        // the click, even if the filter changes while the bank responds.
        const { partyID } = this;
        const isOwn = partyID === dashboard.userData.userProfile!.partyId.value;
        // Only another company's name is passed on. It's undefined for the user's own company, and
        // also if the names haven't loaded.
        const other = isOwn ? undefined : this.customers.value?.find(({ value }) => value === partyID)?.name;
        return readThen(
          () => applyingForLoan(type, undefined, other),
          (loan) =>
            dashboard.loadComponent("segment-container", {
              ...loan,
              payload: { ...loan.payload, partyDemographics: { partyId: partyID } },
            }),
        );
      },
      /**
       * Opens a draft in its form, and other applications for reading only. The current status decides, as a draft may have been submitted
       * in the meantime.
       */
      open({ refId }: CreditProcess) {
        return readThen(
          async () => {
            const application = await readApplication<CreditApplication>(refId);
            // If the names haven't loaded or don't include this company, an empty name is used,
            // and the application still opens.
            const selectedParty = this.customers.value?.find(({ value }) => value === application.partyId.value)?.name ?? "";
            // The application has its contents at the top level, but `applyingForLoan` expects
            // them in `payload.json`. The spread keeps `refId` and `draftName`, which end up in
            // the form's data and tie it to this draft.
            const kept = { ...application, payload: { json: withApplicant(application) } };
            // Needed for any status: the form takes the result as a whole, and the details need
            // its segments and documents.
            return { application, selectedParty, loan: await applyingForLoan(application.type as LoanType, kept, selectedParty) };
          },
          ({ application, selectedParty, loan }) => {
            if (application.status === "DRAFT") return dashboard.loadComponent("segment-container", loan);
            // An application that is just shown needs no form payload, so the segments and the
            // list of documents are picked out and go along with the application.
            const { dataSegments, data } = loan;
            const { dataSegmentDocumentList } = data;
            return dashboard.loadComponent("loan-application-listing-details", {
              application,
              selectedParty,
              dataSegments,
              dataSegmentDocumentList,
            });
          },
        );
      },
    }),
  (vm) => {
    const { applications, status } = vm;
    // Governs the menu for new applications and also whether drafts can be opened, since a draft
    // leads to the form.
    const mayApply = canOpen("apply-new-facility-landing");
    return (
      <>
        <FormSection>
          <SelectField
            label={nls.CustomerName}
            required
            options={optionsFrom(vm.customers, (all) => all.map(({ value, name }) => ({ value, label: name })))}
            {...field(vm, "partyID", vm.choose)}
          />
          <SelectField
            label={nls.RequestType}
            required
            options={[{ value: all, label: nls.all }, ...optionsOf(nls.requestType)]}
            {...field(vm, "type")}
          />
          <SelectField label={nls.durationHeading} options={optionsOf(nls.duration)} {...field(vm, "duration")} />
          {mayApply && (
            <Menu>
              <Menu.Target>
                <Button variant="default" style={{ justifySelf: "start", alignSelf: "end" }}>
                  {confirmation.newLoanApplication}
                </Button>
              </Menu.Target>
              <Menu.Dropdown>
                {loans.map((type) => (
                  <Menu.Item key={type} onClick={() => vm.begin(type)}>
                    {nls.requestType[type]}
                  </Menu.Item>
                ))}
              </Menu.Dropdown>
            </Menu>
          )}
        </FormSection>
        <NavBar
          label={nls.status}
          options={statuses.map((id) => ({ id, label: nls.processStatus[id] }))}
          {...field(vm, "status", vm.choose)}
        >
          <SearchBox<CreditProcess>
            key={status}
            rows={rowsFrom(applications, (found) => narrowed(found, vm.type, vm.duration))}
            searchFields={["refId", "draftName", "midOfficeRefNo"]}
            searchBy={nls.searchFields}
          >
            {(rows) => (
              <Table
                label={nls.header}
                rows={rows}
                empty={nls.Nodata}
                order={{ key: "creationDate", descending: true }}
                columns={[
                  {
                    label: nls.referenceId,
                    key: "refId",
                    // Shows the draft's name if there is one, then the mid-office number, and
                    // `refId` as the last resort. Using `||` also passes over empty texts, which
                    // `??` would show as a blank cell. The search covers the same three fields, so
                    // whichever is shown can be found.
                    value: ({ refId, draftName, midOfficeRefNo }) => draftName || midOfficeRefNo || refId,
                  },
                  { label: nls.RequestType, key: "type", options: optionsOf(nls.requestType) },
                  { label: nls.amount, key: "amount" },
                  { label: status === "DRAFT" ? nls.SavedOn : nls.SubmittedOn, key: "creationDate" },
                ]}
                onOpen={status === "DRAFT" && !mayApply ? undefined : vm.open}
                actions={status === "DRAFT" ? draftActions(applications) : undefined}
              />
            )}
          </SearchBox>
        </NavBar>
      </>
    );
  },
  { heading: nls.header },
);
