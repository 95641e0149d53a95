/*
 * Shows a form of search criteria and, below it, a table of the audit entries that match. The
 * fields write into the observable `criteria`. Submitting runs `search`, which drops the old
 * results and asks for page 1, while the table's pager calls `turnTo` directly. Both end in
 * `found`, which gets a plain copy of the criteria as its argument but takes the page number from
 * a variable beside the model.
 */
import { Button } from "@mantine/core";
import { observable, toJS } from "mobx";
import { reading, rowsFrom } from "@/base-models/calls/reading";
import { configuration } from "@/base-models/constants/constants";
import { getDate } from "@/base-models/dates";
import { isTime } from "@/components/oauth/duration";
import { Results } from "@/framework/elements/api/calls/results";
import { FieldRow } from "@/framework/elements/api/display/field-row";
import { optionsOf } from "@/framework/elements/api/display/options";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { CheckboxGroup } from "@/framework/elements/api/fields/checkbox-group";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { MultiSelectField } from "@/framework/elements/api/fields/multi-select-field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { PartyInput } from "@/framework/elements/api/people/party-input";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { AuditEntry } from "@/records/audit";
import type { Party } from "@/records/parties";
import { nls as generic } from "@/resources/nls/generic";
import { boundsOf } from "./bounds";
import { type AuditCriteria, fetchActivities, pageSize, searchAudit } from "./model";
import { nls } from "./texts";
import { UserLookup } from "./user-lookup";

const { header, audit } = nls;

/**
 * Builds new arrays on each call, so a reset never hands back lists that were filled before. The
 * four date and time fields can stay blank because `boundsOf` reads them only for the period "dr".
 */
const noCriteria = (partyId = ""): AuditCriteria => ({
  username: "",
  partyId,
  userTypes: [],
  activities: [],
  actions: [],
  statuses: [],
  referenceNo: "",
  dateType: "today",
  fromDate: "",
  fromTime: "",
  toDate: "",
  toTime: "",
});

const auditLog = ({ dashboard }: ComponentParams) => {
  // Not observable: the table shows the page number that came back with the results, so the pager
  // matches the rows on display and not a page still being loaded.
  let page = 1;
  const isCorpAdmin = configuration.userSegment === "CORPADMIN";
  // Only a company's administrator is tied to a party, and `reset` puts it back. For others this
  // is undefined, which makes `noCriteria` fall back to an empty ID.
  const ownParty = isCorpAdmin ? dashboard.userData.userProfile?.partyId.value : undefined;
  return viewModel({
    isCorpAdmin,
    criteria: observable(noCriteria(ownParty)),
    party: null as Party | null,
    /** Counts the resets. Each of them creates the fields again. */
    round: 0,
    activities: reading(fetchActivities),
    found: reading((wanted: AuditCriteria) => searchAudit(wanted, page)),

    // The old party ID has to be tested before it is overwritten. If "ret" was typed while no
    // party was set, choosing 000412 keeps it; going on to 000900 then empties it. Null stands for
    // no party and gives an empty ID.
    chooseParty(party: Party | null) {
      if (this.criteria.partyId) this.criteria.username = ""; // the user belonged to the previous party
      this.criteria.partyId = party?.id.value ?? "";
    },
    search() {
      // Turning a page keeps the old rows in view, but a new search must not, since they answer
      // other criteria.
      this.found.clear();
      return this.turnTo(1);
    },
    /** Loads a page of the results. The previous page stays until then. */
    turnTo(next: number) {
      // Has to come before the read, because `found` picks up the number from this variable.
      page = next;
      return this.found.read(toJS(this.criteria));
    },
    reset() {
      // Copies into the existing object, so that the fields stay bound to the same observable.
      // `party` is kept apart from `criteria.partyId` and needs its own reset.
      Object.assign(this.criteria, noCriteria(ownParty));
      this.party = null;
      this.found.clear();
      // The number is the form's key. A new key makes React discard the form and mount another,
      // which also drops whatever state the fields keep inside themselves.
      this.round++;
    },
  });
};

/**
 * Gives false if there is nothing to object to, so that rules can be chained with `||`.
 */
const time = (text: string) => !isTime(text) && audit.invalidTime;

/**
 * Compares the bounds as text, which works because both have fourteen digits with the year first.
 * On 2024-03-05, from 9:15 to 08:00 gives "20240305091500" and "20240305080059", so the message is
 * returned. Equal times pass, as the end gets 59 seconds and the start none.
 */
function wrongOrder(criteria: AuditCriteria) {
  const { fromDateTime, toDateTime } = boundsOf("dr", criteria);
  return toDateTime < fromDateTime && audit.wrongOrder;
}

/** The log of what users did, searched by user, activity and time. */
export default screen(
  auditLog,
  (vm) => {
    const { criteria, found } = vm;
    // The two dates limit each other: the start may not pass the end date, or today while that is
    // blank, and the end lies between the start and today. The rule for the end time checks its
    // form first and compares the order only if that is right. `Results` gets the current criteria
    // through `by`; the tests expect the table to vanish once a criterion is edited.
    return (
      <>
        <FormPage
          key={vm.round}
          submit={generic.common.search}
          onSubmit={vm.search}
          onCancel={null}
          more={
            <Button variant="default" size="md" onClick={vm.reset}>
              {generic.common.reset}
            </Button>
          }
        >
          <FormSection>
            {!vm.isCorpAdmin && <PartyInput finds {...field(vm, "party", vm.chooseParty)} />}
            <div>
              <TextField label={audit.userID} {...field(criteria, "username")} />
              <UserLookup
                partyId={criteria.partyId}
                username={criteria.username}
                userTypes={criteria.userTypes}
                onChoose={field(criteria, "username").onChange}
              />
            </div>
            {!vm.isCorpAdmin && (
              <CheckboxGroup label={header.userType} options={optionsOf(nls.userTypes)} {...field(criteria, "userTypes")} />
            )}
            <TextField label={header.reference} {...field(criteria, "referenceNo")} />
          </FormSection>
          <FormSection>
            <RadioField label={audit.period} options={optionsOf(nls.periods)} {...field(criteria, "dateType")} />
            {criteria.dateType === "dr" && (
              <>
                <FieldRow>
                  <DateField label={audit.from} required max={criteria.toDate || getDate()} {...field(criteria, "fromDate")} />
                  <TextField label={audit.startTime} rule={time} {...field(criteria, "fromTime")} />
                </FieldRow>
                <FieldRow>
                  <DateField label={audit.to} required min={criteria.fromDate} max={getDate()} {...field(criteria, "toDate")} />
                  <TextField label={audit.endTime} rule={(text) => time(text) || wrongOrder(criteria)} {...field(criteria, "toTime")} />
                </FieldRow>
              </>
            )}
          </FormSection>
          <FormSection>
            <MultiSelectField label={audit.activity} options={vm.activities} {...field(criteria, "activities")} />
            <CheckboxGroup label={header.action} options={optionsOf(nls.actions)} {...field(criteria, "actions")} />
            <CheckboxGroup label={header.status} options={optionsOf(nls.statuses)} {...field(criteria, "statuses")} />
          </FormSection>
        </FormPage>
        <Results reading={found} by={() => toJS(criteria)}>
          <Table<AuditEntry>
            label={header.auditLog}
            rows={rowsFrom(found, ({ auditList = [] }) => auditList)}
            pageSize={pageSize}
            page={{ value: found.value?.page ?? 1, onChange: vm.turnTo }}
            total={found.value?.totalRecords}
            empty={nls.info.noData}
            columns={[
              { key: "transactionDate", label: header.dateTime, date: "dateTimeFormat" },
              { key: "userType", label: header.userType, options: optionsOf(nls.userTypes) },
              { key: "userName", label: header.userName, value: ({ userName, fullName }) => [userName, fullName] },
              { key: "event", label: header.event },
              { key: "action", label: header.action, options: optionsOf(nls.actions) },
              { key: "id", label: header.reference },
              { key: "status", label: header.status, options: optionsOf(nls.statuses) },
              { key: "partyId", label: header.partyData, value: ({ partyId, partyName }) => [partyId, partyName] },
            ]}
            details={(entry) => (
              <Rows
                rows={[
                  { label: header.restUrl, value: entry.restUrl },
                  { label: header.request, value: entry.request },
                  { label: header.response, value: entry.response },
                ]}
              />
            )}
          />
        </Results>
      </>
    );
  },
  { heading: header.auditLog, reads: "activities" },
);
