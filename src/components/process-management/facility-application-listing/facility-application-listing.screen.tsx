/*
 * Lists facility applications either in tabs by status or, once a filter is applied, in one table
 * for the chosen module and statuses. Two readings supply the rows: all applications for the tabs,
 * and the pending ones of the user's company, which are read only when a module is applied. After
 * either reading, the descriptions of submitted applications are fetched one by one and fill in
 * the rows as they arrive. Opening a row reads the application again and leads to the form or to
 * the status page.
 */
import { observable } from "mobx";
import { readThen } from "@/base-models/calls/read-then";
import { reading, rowsFrom } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { applyingAnew, segments } from "@/components/credit-facility/apply";
import { optionsOf } from "@/framework/elements/api/display/options";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { canOpen } from "@/framework/elements/api/links/offered";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { CreditProcess, CreditProcessStatus, FacilityApplication } from "@/records/credit-applications";
import { nls as generic } from "@/resources/nls/generic";
import { fetchFacilityApplications, fetchPendingApplications, isAmendment, readApplication, withApplicant } from "../applications";
import { draftActions } from "../draft-actions";
import { nls } from "../loan-application-listing.texts";
import { ApplicationFilter, type Filter } from "./application-filter";

/**
 * The statuses that this screen shows, in the order of the tabs. Applications with another status,
 * such as "COMPLETED", are left out even if the bank returns them.
 */
const statuses: CreditProcessStatus[] = ["DRAFT", "IN_PROGRESS", "SUBMITTED"];

/**
 * A function rather than a constant, so that each reset gets a new array that is shared with
 * nobody.
 */
const noFilter = (): Filter => ({ module: "", statuses: [] });

/** Lists a company's applications for facilities by status, starting with drafts. */
export default screen(
  ({ dashboard }: ComponentParams) => {
    // An observable map, so that a description that arrives late redraws the table without a new
    // read of the list.
    const descriptions = observable.map<string, string>();
    const describe = (found: readonly CreditProcess[]) => {
      // The calls aren't awaited. They run side by side, and the list is usable in the meantime.
      for (const { refId, status } of found) if (status === "SUBMITTED") describeOne(refId);
    };
    const describeOne = async (refId: string) => {
      // A description is a mere addition, so a failure is kept from the user and the row keeps
      // what the list itself contained.
      const sent = await unlessFailed(() => readApplication<FacilityApplication>(refId, { showMessage: false }));
      const description = sent?.payload.json.facilityDetailsModel?.facilityDescription;
      // An empty description isn't stored, as it would otherwise win over the text from the list.
      if (description) descriptions.set(refId, description);
    };
    return viewModel({
      status: "DRAFT" as CreditProcessStatus,
      /**
       * The descriptions of submitted applications, by their reference. They are read after the list, which only contains those of drafts.
       */
      descriptions,
      applications: reading(fetchFacilityApplications, describe),
      pending: reading(() => fetchPendingApplications(dashboard.userData.userProfile!.partyId.value), describe),
      filter: observable(noFilter()),
      /** The filter that currently replaces the tabs. Null if there is none. */
      applied: null as Filter | null,
      // Makes the choices effective. With no module and no status there is nothing to filter by,
      // so "applied" becomes null and the tabs return.
      apply() {
        const { module, statuses } = this.filter;
        // The statuses are copied so that further ticks in the popover don't change the table
        // before they are applied.
        this.applied = module || statuses.length ? { module, statuses: [...statuses] } : null;
        // Statuses alone can be filtered from the list that is already loaded. Only a module needs
        // the other reading, whose promise is returned to the form.
        return module ? this.pending.read() : undefined;
      },
      // Changes the filter record in place, because the popover's fields are bound to that very
      // object.
      reset() {
        Object.assign(this.filter, noFilter());
        this.applied = null;
      },
      /**
       * Opens a draft in its form, and other applications for reading only. The current status decides, as a draft may have been submitted
       * in the meantime.
       */
      open: (card: CreditProcess) =>
        readThen(
          () => readApplication<FacilityApplication>(card.refId),
          (application) => {
            // The kind of application decides which segments the form or the status page gets, and
            // is taken from the row.
            const dataSegments = isAmendment(card) ? segments.amendment : segments.newFacility;
            if (application.status !== "DRAFT") return dashboard.loadComponent("details-screen", { application, dataSegments });
            // The data of an empty application is set apart so that it can be merged: its defaults
            // stay, and the id and name of the draft are added. Spreading "anew" alone would leave
            // the form without the reference of the draft.
            const { data, ...anew } = applyingAnew();
            return dashboard.loadComponent("segment-container", {
              ...anew,
              dataSegments,
              payload: withApplicant(application),
              data: { ...data, id: card.refId, draftName: application.draftName },
            });
          },
        ),
    });
  },
  (vm) => {
    const { applied, status } = vm;
    // Without a filter, only the status of the tab is wanted. A filter that names a module but no
    // status stands for all three statuses.
    const wanted = applied ? (applied.statuses.length ? applied.statuses : statuses) : [status];
    // Drafts are taken from the full list, so the pending applications serve only if a module is
    // applied and "DRAFT" isn't ticked.
    const applications = applied?.module && !applied.statuses.includes("DRAFT") ? vm.pending : vm.applications;
    const hasDrafts = wanted.includes("DRAFT");
    // Heads the date column to suit the rows: "DRAFT" alone gives the text for saving, "SUBMITTED"
    // alone or with "IN_PROGRESS" the one for submission, and drafts mixed with others a neutral
    // one.
    const since = wanted.length > 1 && hasDrafts ? generic.common.date : hasDrafts ? nls.SavedOn : nls.SubmittedOn;
    // Stays undefined until the list has been read.
    const listed = applications.value?.filter((one) => statuses.includes(one.status));
    // The column for the customer is shown only if the applications belong to more than one party.
    // This is counted before the wanted statuses are picked, so the column doesn't come and go
    // from tab to tab.
    const ofSeveral = new Set(listed?.map(({ partyId }) => partyId.value)).size > 1;
    const list = (
      <Table
        key={wanted.join()}
        label={nls.header}
        rows={rowsFrom(applications, () =>
          listed
            ?.filter((one) => wanted.includes(one.status))
            .map((one) => {
              // The description and the expiry date are stored in one text, separated by a tilde:
              // "Working capital~X" gives "Working capital" and "X". If the text or its second
              // half is missing, the defaults make the values empty. A description that was read
              // separately takes precedence over the first half.
              const [facilityDesc = "", facilityExpiryDate = ""] = (one.otherInformation ?? "").split("~");
              return { ...one, facilityDesc: vm.descriptions.get(one.refId) ?? facilityDesc, facilityExpiryDate };
            }),
        )}
        empty={nls.Nodata}
        order={{ key: "creationDate", descending: true }}
        columns={[
          { label: nls.referenceId, key: "refId", value: ({ refId, draftName, midOfficeRefNo }) => draftName || midOfficeRefNo || refId },
          { label: nls.RequestType, key: "type", value: (one) => (isAmendment(one) ? nls.amendmentFacility : nls.newFacility) },
          !!applied && { label: nls.status, key: "status", options: optionsOf(nls.processStatus) },
          ofSeveral && { label: nls.customerId, key: "partyId" },
          { label: nls.description, key: "facilityDesc" },
          { label: nls.expiryDate, key: "facilityExpiryDate" },
          { label: nls.amount, key: "amount" },
          { label: since, key: "creationDate" },
        ]}
        onOpen={vm.open}
        openable={(one) => one.status !== "DRAFT" || canOpen("apply-new-facility-landing")}
        actions={hasDrafts ? draftActions(applications) : undefined}
      />
    );
    return (
      <>
        <ApplicationFilter filter={vm.filter} statuses={statuses} onApply={vm.apply} onReset={vm.reset} />
        {applied ? (
          list
        ) : (
          <NavBar label={nls.status} options={statuses.map((id) => ({ id, label: nls.processStatus[id] }))} {...field(vm, "status")}>
            {list}
          </NavBar>
        )}
      </>
    );
  },
  { heading: nls.header, reads: "applications" },
);
