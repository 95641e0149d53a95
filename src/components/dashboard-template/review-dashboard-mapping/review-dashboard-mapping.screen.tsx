import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { Review } from "@/framework/elements/api/forms/review";
import { nameOfTarget } from "@/framework/elements/api/people/mapping-targets";
import { type ComponentParams, screen } from "@/framework/screen";
import { fetchDashboardTemplate, nameOfTemplate, type TemplateMapping } from "@/records/dashboards";
import { nls as targets } from "@/resources/nls/mapping-target";
import { createMapping, findMapping } from "../mappings";
import { templateRows } from "../template-rows";
import { nls } from "./texts";

/** A new mapping, one that is to be deleted, or a template that is to be applied to everybody for whom it was designed. */
type Mapped = TemplateMapping | { mappingId: string } | { dashboardId: string };

async function rowsOf(data: Mapped): Promise<SectionedRows> {
  if ("dashboardId" in data && !("mappedType" in data)) return templateRows(await fetchDashboardTemplate(data.dashboardId));
  const mapping = "mappingId" in data ? (await findMapping(data.mappingId))! : data;
  const [target, template] = await Promise.all([nameOfTarget(mapping), nameOfTemplate(mapping.dashboardId)]);
  return [
    { label: targets.mappingType, value: targets.types[mapping.mappedType] },
    { label: nls.value, value: target },
    { label: nls.template, value: template },
  ];
}

/** The review of a new mapping. Approvers also see here which mapping is to be deleted, or which template is to be applied. */
export default screen(
  ({ params: { data } }: ComponentParams<{ data: Mapped; mode?: "approval" }>) => ({ data, rows: reading(() => rowsOf(data)) }),
  ({ data, rows }) => (
    <Loaded reading={rows}>
      {(known) => (
        <Review
          transactionName={nls.transactionName}
          heading={nls.heading}
          banner={nls.review}
          rows={known}
          onConfirm={"mappedType" in data ? () => createMapping(data) : undefined}
        />
      )}
    </Loaded>
  ),
  { reads: "rows" },
);
