import { format } from "@/framework/base-models/formatters";
import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import { nls } from "./texts";

interface Relationship {
  code: string;
  name: string;
  description: string;
  /** How the bank's own books call it. */
  hostCode: string;
}

interface Mapping {
  relationships: Relationship[];
}

async function fetchMapping(): Promise<Mapping> {
  const { relationships }: Mapping = await baseService.fetch({ url: "relationships" });
  return { relationships };
}

const saveMapping = ({ relationships }: Mapping): Promise<Answer> => {
  const data = JSON.stringify({ relationships: relationships.map(({ code, hostCode }) => ({ code, hostCode: hostCode.trim() })) });
  return baseService.update({ url: "relationships", data });
};

/** What was sent has no names. */
async function withNames({ relationships }: Mapping): Promise<Mapping> {
  const known = await fetchMapping();
  return { relationships: known.relationships.map((one) => ({ ...one, ...relationships.find(({ code }) => code === one.code) })) };
}

const nameOf = ({ name, code }: Relationship) =>
  format(nls.relationshipMappingDescription, { relationshipDescrip: name, relationshipId: code });

const title = nls.relationshipMappingMaintenance;

export default maintenance({
  headings: { VIEW: title, EDIT: title },
  banner: nls.reviewHeader,
  read: () => fetchMapping,
  isNew: () => false,
  kept: withNames,
  rows: () => [],
  details: ({ relationships }) => (
    <PageSection>
      <Table
        label={nls.relationsipMappingTable}
        rows={relationships}
        columns={[
          { key: "name", label: nls.relationshipId, value: nameOf },
          { key: "description", label: nls.relationshipDescription },
          { key: "hostCode", label: nls.mapRelationship },
        ]}
      />
    </PageSection>
  ),
  fields: ({ relationships }) => (
    <FormSection heading={nls.mapRelationship}>
      {relationships.map((relationship) => (
        <TextField
          key={relationship.code}
          label={nameOf(relationship)}
          help={relationship.description}
          required={nls.hostCode}
          maxLength={10}
          rule={(code) =>
            (!/^[A-Za-z0-9]+$/.test(code.trim()) ||
              relationships.some((other) => other !== relationship && other.hostCode.trim() === code.trim())) &&
            nls.hostCode
          }
          {...field(relationship, "hostCode")}
        />
      ))}
    </FormSection>
  ),
  send: saveMapping,
});
