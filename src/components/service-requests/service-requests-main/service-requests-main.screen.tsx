/*
 * Lets staff search the service requests, with an info view above the criteria and a table of
 * results. The fields are bound to the view model's observable `search` object, which `SearchPage`
 * also receives as its criteria, so both work on the same values. Opening a row calls `vm.show`,
 * which loads the details screen for that request. The catalogue in `vm.definitions` is used
 * twice: for the names in the type column and for the options of the type filter.
 */
import { Component } from "@/framework/component";
import { FieldRow } from "@/framework/elements/api/display/field-row";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { MoreFields } from "@/framework/elements/api/forms/more-fields";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/service-requests-configuration";
import { kindsOf, requestProcessing, statuses } from "./view-model";

/**
 * `labels.status` is itself a group of texts: its entry `status` is the heading, while entries
 * such as `PE` name the codes that a request can have.
 */
const { serviceRequest: labels } = nls;

/**
 * A function, so the two texts are looked up when it is called and not when the module loads.
 */
const help = () => ({ header: nls.note, description: nls.createServiceRequestInfo });

/** The screen on which the bank's staff process the service requests of retail customers. */
export default screen(
  requestProcessing,
  (vm) => {
    // This is the observable itself, not a copy. Reading `search.fromDate` while rendering keeps
    // the `min` of the second date in step with the first. `hasMore` stays outside this object, so
    // whether the extra fields are unfolded isn't one of the criteria.
    const { search } = vm;
    return (
      <>
        <Component name="info-view" family="service-requests" rootModel={help} />
        <SearchPage
          label={labels.header}
          criteria={search}
          results={vm.requests}
          empty={labels.noRecords}
          order={{ key: "creationDate", descending: true }}
          onOpen={vm.show}
          columns={[
            { key: "serviceId", label: labels.refnumber },
            { key: "requestType", label: labels.requesttype, value: vm.nameOf },
            { key: "createdBy", label: labels.requestedby },
            { key: "creationDate", label: labels.date },
            { key: "status", label: labels.status.status, options: statuses },
          ]}
        >
          <TextField label={labels.refnumber} {...field(search, "serviceId")} />
          <SelectField label={labels.status.status} options={statuses} {...field(search, "status")} />
          <SelectField label={labels.requesttype} options={optionsFrom(vm.definitions, kindsOf)} {...field(search, "requestType")} />
          <FieldRow>
            <DateField label={labels.fromDateFilter} {...field(search, "fromDate")} />
            <DateField label={labels.toDateFilter} min={search.fromDate} {...field(search, "toDate")} />
          </FieldRow>
          <MoreFields more={labels.moreOptions} less={labels.lessOptions} {...field(vm, "hasMore")}>
            <TextField label={labels.userid} {...field(search, "createdBy")} />
            <TextField label={labels.partyname} {...field(search, "partyId")} />
            <TextField label={labels.userfirstname} {...field(search, "firstName")} />
            <TextField label={labels.userlastname} {...field(search, "lastName")} />
          </MoreFields>
        </SearchPage>
      </>
    );
  },
  { heading: labels.header },
);
