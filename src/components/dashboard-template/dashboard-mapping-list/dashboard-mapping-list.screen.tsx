/*
 * Lists the mappings of dashboard templates for one type of target and lets the user delete them
 * or go on to create another. The view model holds the chosen type and two separate readings, one
 * for the options of the type field and one for the rows of the table. Opening the screen starts
 * both, and the type field receives the same read method that fills the table on opening.
 */
import { Stack } from "@mantine/core";
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { fetchMappingTypes } from "@/framework/elements/api/people/mapping-targets";
import { screen, viewModel } from "@/framework/screen";
import type { MappingType } from "@/records/mapping-targets";
import { nls as targets } from "@/resources/nls/mapping-target";
import { nls as types } from "../dashboard-types.texts";
import { deleteMapping, fetchNamedMappings } from "../mappings";
import { nls } from "./texts";

/**
 * The choice starts with USER, so the table has a type to read before the user selects anything.
 */
const mappingList = () =>
  viewModel({
    types: reading(fetchMappingTypes),
    chosen: observable({ type: "USER" as MappingType }),
    mappings: reading(fetchNamedMappings),

    // Neither call is awaited. The mappings don't depend on the list of types, so the two can load
    // side by side.
    opened() {
      this.types.read();
      this.read();
    },
    // Takes the type from the chosen record rather than from an argument, so the new choice must
    // be stored there before this runs.
    read() {
      this.mappings.read(this.chosen.type);
    },
  });

/** The mappings of templates to users and other targets, one type of target at a time. */
export default screen(
  mappingList,
  (vm) => (
    <Stack gap="md">
      <PageSection heading={nls.heading} caption={nls.help}>
        <div>
          <ScreenButton to="dashboard-mapping">{nls.create}</ScreenButton>
        </div>
        <FormSection>
          <SelectField
            label={targets.mappingType}
            placeholder={nls.selectMapping}
            required
            options={vm.types}
            {...field(vm.chosen, "type", vm.read)}
          />
        </FormSection>
      </PageSection>
      <Table
        label={nls.table}
        rows={vm.mappings}
        columns={[
          { key: "mappedType", label: nls.columns.mappedType, value: ({ mappedType }) => targets.types[mappedType] },
          { key: "target", label: nls.columns.target, rowHeader: true },
          { key: "dashboardName", label: nls.columns.dashboardName },
          { key: "dashboardClass", label: nls.columns.dashboardClass, value: ({ dashboardClass }) => types.classes[dashboardClass] },
          { key: "creationDate", label: nls.columns.creationDate },
          { key: "dashboardId", label: nls.columns.dashboardId },
        ]}
        order={{ key: "creationDate", descending: true }}
        actions={({ mappingId }) => [
          {
            label: nls.delete,
            final: true,
            question: nls.confirmDelete,
            transactionName: nls.delete,
            // Needs only the ID of the mapping. The template that it refers to isn't passed on.
            onClick: () => deleteMapping(mappingId),
          },
        ]}
      />
    </Stack>
  ),
  { heading: types.title },
);
