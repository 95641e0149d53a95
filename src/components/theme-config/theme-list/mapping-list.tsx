/*
 * Shows the assignments of brands for one type of target, with a way to delete them or to open the
 * screen for a new one. The type in filter drives the data: when it changes, the component renders
 * again and its effect replaces the rows. A deletion reads the rows of the same type once more.
 */
import { Stack } from "@mantine/core";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { reading } from "@/base-models/calls/reading";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { fetchMappingTypes } from "@/framework/elements/api/people/mapping-targets";
import type { MappingType } from "@/records/mapping-targets";
import { nls as targets } from "@/resources/nls/mapping-target";
import { deleteMapping, fetchBrandMappings, named } from "../mappings";
import { nls } from "./texts";

/** Lists which brands are assigned to whom, for one type of target at a time. */
export const MappingList = observer(() => {
  const types = useReading(fetchMappingTypes);
  // Starts with a type, so that the table has something to read before the user chooses.
  const [filter] = useState(() => observable({ type: "USER" as MappingType }));
  const [mappings] = useState(() => reading(async (type: MappingType) => named(await fetchBrandMappings(type))));
  // Reading the type while rendering makes the observer follow it and gives the effect a plain
  // value to depend on.
  const { type } = filter;
  useEffect(() => {
    // Clearing comes first, so that rows of the previous type don't stand under the new one in the
    // meantime.
    mappings.clear();
    mappings.read(type);
  }, [mappings, type]);
  return (
    <Stack gap="md" align="stretch">
      <ScreenButton to="create-mapping" style={{ alignSelf: "start" }}>
        {nls.createMapping}
      </ScreenButton>
      <FormSection>
        <SelectField label={targets.mappingType} placeholder={nls.selectMapping} required options={types} {...field(filter, "type")} />
      </FormSection>
      <Table
        label={nls.alts.brandMapping}
        rows={mappings}
        columns={[
          { key: "mappedType", label: nls.tableHeaders.mappingType, value: ({ mappedType }) => targets.types[mappedType] },
          { key: "target", label: nls.tableHeaders.mappedValue, rowHeader: true },
          { key: "brand", label: nls.brand },
        ]}
        actions={(mapping) => [
          {
            label: nls.alts.deleteMapping,
            final: true,
            question: nls.deleteMsg,
            onClick: async () => {
              // The list is read only after the deletion has finished, as it could otherwise still
              // contain the deleted row. If the deletion fails, the list isn't read again.
              await deleteMapping(mapping);
              await mappings.read(type);
            },
          },
        ]}
      />
    </Stack>
  );
});
