/*
 * Lists sweeps by structure, status and period. The form writes its entries to wanted; a refresh
 * copies them to shown and reads the sweeps. So the heading, the table and the documents keep to
 * the filter that was last used while the user changes the entries. When the page opens, the
 * current day gives a default period and the first refresh follows by itself.
 */
import { observable, toJS } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { FieldRow } from "@/framework/elements/api/display/field-row";
import { optionsFrom, optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { screen, viewModel } from "@/framework/screen";
import { fetchPeriodDate } from "@/records/business-day";
import type { SweepStatus } from "@/records/liquidity";
import { fetchStructures } from "../model";
import { SweepDocuments } from "../sweep-documents";
import { SweepTable } from "../sweep-table";
import { fetchSweepLogDetails, sweepPeriod } from "../sweeps";
import { nls } from "../view-sweep-log.texts";

const viewSweepLog = () =>
  viewModel({
    structures: reading(() => fetchStructures("", "")),
    wanted: observable({ structureId: null as string | null, status: "S" as SweepStatus, fromDate: "", toDate: "" }),
    today: "",
    /** The filter of the sweeps that are listed. The form may already contain other entries. */
    shown: { structureId: null as string | null, status: "S" as SweepStatus, period: { fromDate: "", toDate: "" } },
    /** The bank returns the description of a sweep's structure, not its ID. */
    sweeps: reading(async (structure: string | undefined, status: SweepStatus, fromDate: string, toDate: string) => {
      const found = await fetchSweepLogDetails(status, { fromDate, toDate });
      // The request carries only the status and the period, so the structure is compared here. If
      // none is given, all the sweeps found are kept.
      return found.filter(({ structureDescription }) => !structure || structureDescription === structure);
    }),
    async opened() {
      this.today = await fetchPeriodDate();
      const { wanted } = this;
      // Dates that are already there are kept; the default needs both to be empty. If only one is
      // filled in, the next line reads nothing and the list waits for the user's refresh.
      if (!wanted.fromDate && !wanted.toDate) Object.assign(wanted, sweepPeriod(wanted.status, this.today));
      if (wanted.fromDate && wanted.toDate) await this.refresh();
    },
    /** Replaces the period by the default one if it can't contain sweeps with the chosen status. */
    statusChosen() {
      const { status, fromDate, toDate } = this.wanted;
      // The dates are compared as text, which works because they start with the year, followed by
      // month and day. Today itself counts as past for upcoming sweeps and as ahead for the
      // others, so a period that merely touches today is replaced as well.
      const isPast = toDate <= this.today;
      const isAhead = fromDate >= this.today;
      // If today is 10 May and the period runs from 10 April to 10 May, choosing upcoming sweeps
      // changes it to 10 May to 10 June. Choosing completed ones again changes it back, as it then
      // starts today. A period from 1 to 20 May suits both and stays. Before opened has set today,
      // nothing is replaced.
      if (this.today && (status === "upcoming" ? isPast : isAhead)) Object.assign(this.wanted, sweepPeriod(status, this.today));
    },
    async refresh() {
      const { structureId, status, fromDate, toDate } = toJS(this.wanted);
      // The old sweeps must go before shown changes, or they would stand under the heading of the
      // new status until the answer arrives.
      this.sweeps.clear();
      this.shown = { structureId, status, period: { fromDate, toDate } };
      // The form holds the ID of a structure, but the sweeps can only be matched by its
      // description, so the one is exchanged for the other here. If no structure is chosen, none
      // is found and the list isn't narrowed.
      const structure = this.structures.value?.find(({ structureKey }) => structureKey.structureId === structureId);
      await this.sweeps.read(structure?.desc ?? undefined, status, fromDate, toDate);
    },
  });

/** Lists the sweeps of the structures: completed, upcoming or failed ones. */
export default screen(
  viewSweepLog,
  ({ wanted, shown, sweeps, structures, refresh, statusChosen }) => (
    <>
      <FormPage losesNothing submit={nls.refresh} onSubmit={refresh} onCancel={null}>
        <FormSection>
          <SelectField
            label={nls.structure}
            options={optionsFrom(structures, (all) =>
              all.flatMap(({ structureKey: { structureId: value }, desc }) => (value ? { value, label: desc || value } : [])),
            )}
            {...field(wanted, "structureId")}
          />
          <SelectField label={nls.status} required options={optionsOf(nls.statuses)} {...field(wanted, "status", statusChosen)} />
          <FieldRow>
            <DateField label={nls.fromDate} required {...field(wanted, "fromDate")} />
            <DateField label={nls.toDate} required min={wanted.fromDate || undefined} {...field(wanted, "toDate")} />
          </FieldRow>
        </FormSection>
      </FormPage>
      <PageSection heading={nls.statuses[shown.status]} aside={!!sweeps.value?.length && <SweepDocuments {...shown} />}>
        <SweepTable status={shown.status} rows={sweeps} />
      </PageSection>
    </>
  ),
  { heading: nls.header, reads: "structures" },
);
