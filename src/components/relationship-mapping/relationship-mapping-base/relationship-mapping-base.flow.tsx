/*
 * Shows the host code of each relationship in a table and lets the user change the codes in a
 * form. `maintenance` gets each step as a function: `fetchMapping` reads the record, `sentOf`
 * reduces it to what is sent, and `saveMapping` sends that. A request has no names or
 * descriptions, so the review lays it over the full record to show them.
 */
import { format } from "@/base-models/formatters";
import type { Answer } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";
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
  /** The relationship's code in the bank's host system. */
  hostCode: string;
}

interface Mapping {
  relationships: Relationship[];
}

const mapping = { url: "relationships" } as const;

const fetchMapping = async (): Promise<Mapping> => ({ relationships: await fetchList("relationships", mapping) });

interface SentMapping {
  relationships: Pick<Relationship, "code" | "hostCode">[];
}

/**
 * Host codes are trimmed here because the form's rule accepts spaces around them: " GRD " is sent
 * as "GRD".
 */
const sentOf = ({ relationships }: Mapping): SentMapping => ({
  relationships: relationships.map(({ code, hostCode }) => ({ code, hostCode: hostCode.trim() })),
});

const saveMapping = (sent: SentMapping): Promise<Answer> => baseService.update({ ...mapping, body: sent });

const nameOf = ({ name, code }: Relationship) =>
  format(nls.relationshipMappingDescription, { relationshipDescrip: name, relationshipId: code });

const title = nls.relationshipMappingMaintenance;

export default maintenance({
  headings: { VIEW: title, EDIT: title },
  banner: nls.reviewHeader,
  read: () => fetchMapping,
  endpoint: () => [mapping],
  isNew: () => false,
  request: sentOf,
  // A mapping that is passed in is used as it is. Without one it's fetched, since the table needs
  // the names in both cases.
  reviewData: async (_, mapping) => ({ known: (mapping ?? (await fetchMapping())).relationships }),
  rows: () => [],
  // The request's values win: a known host code "OLD" and a requested "GRD" give a row with "GRD"
  // and the known name. A relationship that the request doesn't contain keeps its known values.
  details: ({ relationships }, { known }) => (
    <PageSection>
      <Table
        label={nls.relationsipMappingTable}
        rows={known.map((one) => ({ ...one, ...relationships.find(({ code }) => code === one.code) }))}
        columns={[
          { key: "name", label: nls.relationshipId, value: nameOf },
          { key: "description", label: nls.relationshipDescription },
          { key: "hostCode", label: nls.mapRelationship },
        ]}
      />
    </PageSection>
  ),
  // The rule compares records by identity, so an entry never counts as a duplicate of itself. Both
  // codes are trimmed first, so "GRD" and "GRD " are duplicates.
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
