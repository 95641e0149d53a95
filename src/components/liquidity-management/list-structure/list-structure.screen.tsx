/*
 * Loads the structures once and narrows them in the browser, first by name and type and then by
 * status. The view model holds the filter and the chosen view, and the render function draws the
 * same filtered list as cards, detailed sections or a table. If nothing was loaded, an empty state
 * replaces the whole page content. If only the filter excludes everything, the filter stays on
 * screen so that the user can loosen it. Opening a structure or creating one leaves for another
 * component through the dashboard.
 */
import { Button, Group, SegmentedControl } from "@mantine/core";
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { containsText } from "@/base-models/contains-text";
import { format } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Card, CardGrid } from "@/framework/elements/api/display/card";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { StatusBadge } from "@/framework/elements/api/display/status-badge";
import { CheckboxGroup } from "@/framework/elements/api/fields/checkbox-group";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { canOpen } from "@/framework/elements/api/links/offered";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { LiquidityStructure, LiquidityStructureStatus } from "@/records/liquidity";
import { fetchStructures, fetchStructureTypes } from "../model";
import { nls as details } from "../view-structure-details.texts";
import { ListStructureTable } from "./list-structure-table";
import { nls } from "./texts";

/**
 * A function and not a constant, so that the initial filter and each reset get their own object
 * and their own statuses array.
 */
const noFilter = () => ({ name: "", type: null as string | null, statuses: [] as LiquidityStructureStatus[] });
/**
 * Badge kind for each status. statusOf looks it up by structureStatus, so a new status needs an
 * entry here.
 */
const kinds = { Resumed: "good", Paused: "waiting", Expired: "neutral" } as const;

/**
 * The views are the keys of the texts, which also feed the switch. A key added there needs its own
 * branch in the render function, or choosing it shows no structures.
 */
type View = keyof typeof nls.view;

const listStructure = ({ dashboard }: ComponentParams) =>
  viewModel({
    structures: reading(() => fetchStructures("", "")),
    types: reading(fetchStructureTypes),
    filter: observable(noFilter()),
    view: "summarized" as View,
    /** The structures that match the name and type. The status filter shows how many of them have each status. */
    get named(): LiquidityStructure[] {
      // A type of null matches structures of every type. Until the structures are loaded, the
      // result is an empty list.
      const { name, type } = this.filter;
      return (this.structures.value ?? []).filter(
        ({ desc, structureType }) => containsText(desc, name) && (!type || type === structureType),
      );
    },
    get found(): LiquidityStructure[] {
      // No ticked status means no restriction. With 3 Resumed and 2 Paused structures in `named`,
      // ticking Paused leaves 2 here, while the filter still shows the counts 3 and 2 because it
      // counts in `named`.
      const { statuses } = this.filter;
      return this.named.filter(({ structureStatus }) => !statuses.length || statuses.includes(structureStatus));
    },
    reset() {
      // Writes into the existing object, because the form fields are bound to vm.filter itself.
      // The chosen view stays as it is.
      Object.assign(this.filter, noFilter());
    },
    // Uses no `this`, so it can be passed on as a bare callback, as the table's onOpen does. The
    // id is null only in a structure that is still being created, so a listed one is expected to
    // have it.
    open: ({ structureKey }: LiquidityStructure) => dashboard.loadComponent("view-structure", { structureId: structureKey.structureId! }),
    // Passes neither a mode nor a structure, so the form starts as a new structure and not as an
    // edit.
    create: () => dashboard.loadComponent("create-structure"),
  });

/**
 * Shared by the cards and the detailed sections. The table shows the status as text from the same
 * labels instead.
 */
const statusOf = ({ structureStatus }: LiquidityStructure) => (
  <StatusBadge kind={kinds[structureStatus]}>{details.structureStatus[structureStatus]}</StatusBadge>
);

/** Lists the structures of the user's company. */
export default screen(
  listStructure,
  (vm) => {
    // False if the user can't open the form, and React then renders nothing in its place. The
    // button appears beside the view switch or, without any structures, in the empty state, so the
    // first one can be created too.
    const create = canOpen("create-structure") && <Button onClick={vm.create}>{nls.createStructure}</Button>;
    const { table } = nls;
    return (
      <Loaded reading={vm.structures}>
        {(all) =>
          all.length ? (
            <>
              <FormSection heading={nls.filter}>
                <TextField label={nls.structureName} {...field(vm.filter, "name")} />
                <SelectField label={nls.structureType} placeholder={nls.pleaseSelect} options={vm.types} {...field(vm.filter, "type")} />
                <CheckboxGroup
                  label={nls.status}
                  options={optionsOf(details.structureStatus).map(({ value, label }) => ({
                    value,
                    label: format(nls.statusCount, {
                      status: label,
                      count: vm.named.filter(({ structureStatus }) => structureStatus === value).length,
                    }),
                  }))}
                  {...field(vm.filter, "statuses")}
                />
                <Button variant="default" w="fit-content" onClick={vm.reset}>
                  {nls.reset}
                </Button>
              </FormSection>
              <Group justify="space-between">
                <SegmentedControl
                  aria-label={nls.views}
                  data={optionsOf(nls.view)}
                  value={vm.view}
                  onChange={(view) => {
                    // Changes only the view. The filter is kept, so the same structures appear in
                    // the new layout.
                    vm.view = view;
                  }}
                />
                {create}
              </Group>
              {!vm.found.length && <EmptyState title={nls.noMatch} />}
              {vm.view === "summarized" && (
                <CardGrid>
                  {vm.found.map((structure) => (
                    <Card
                      key={structure.structureKey.structureId}
                      title={structure.desc!}
                      description={details.structureType[structure.structureType!]}
                      linkText={statusOf(structure)}
                      onClick={() => vm.open(structure)}
                    />
                  ))}
                </CardGrid>
              )}
              {vm.view === "detailed" &&
                vm.found.map((structure) => (
                  <PageSection key={structure.structureKey.structureId} heading={structure.desc!} aside={statusOf(structure)}>
                    <Rows
                      rows={[
                        { label: table.structureId, value: structure.structureKey.structureId },
                        { label: table.type, value: structure.structureType, options: optionsOf(details.structureType) },
                        { label: table.startDate, value: structure.effDate },
                        { label: table.endDate, value: structure.endDate },
                        {
                          label: details.labels.interestMethod,
                          value: structure.interestMethod,
                          options: optionsOf(details.interestMethod),
                        },
                        { label: details.labels.structurePriority, value: structure.priority },
                      ]}
                    />
                    <Button variant="subtle" onClick={() => vm.open(structure)}>
                      {format(nls.viewDetails, { structureName: structure.desc })}
                    </Button>
                  </PageSection>
                ))}
              {vm.view === "tabular" && vm.found.length > 0 && <ListStructureTable structures={vm.found} onOpen={vm.open} />}
            </>
          ) : (
            <EmptyState title={nls.noStructure}>{create}</EmptyState>
          )
        }
      </Loaded>
    );
  },
  { heading: nls.header, reads: ["structures", "types"] },
);
