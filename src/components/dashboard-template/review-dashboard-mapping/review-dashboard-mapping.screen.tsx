import { Loaded } from "@/framework/elements/api/calls/loaded";
import { reading } from "@/framework/elements/api/calls/reading";
import { Review } from "@/framework/elements/api/forms/review";
import { nameOfTarget } from "@/framework/elements/api/people/mapping-targets";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls as targets } from "@/resources/nls/mapping-target";
import { nameOfTemplate } from "../dashboards";
import { createMapping, findMapping, type TemplateMapping } from "../mappings";
import { nls } from "./texts";

/** Shows a new mapping before it is made, and to approvers also one that is to be deleted. */
export default screen(
  ({ params: { data } }: ComponentParams<{ data: TemplateMapping | { mappingId: string }; mode?: "approval" }>) => {
    const known = reading(async () => {
      const mapping = "dashboardId" in data ? data : (await findMapping(data.mappingId))!;
      const [target, template] = await Promise.all([nameOfTarget(mapping), nameOfTemplate(mapping.dashboardId)]);
      return { mapping, target, template };
    });
    return { known, opened: () => void known.read() };
  },
  ({ known }) => (
    <Loaded reading={known}>
      {({ mapping, target, template }) => (
        <Review
          transactionName={nls.transactionName}
          banner={nls.review}
          rows={[
            { label: targets.mappingType, value: targets.types[mapping.mappedType] },
            { label: nls.value, value: target },
            { label: nls.template, value: template },
          ]}
          onConfirm={() => createMapping(mapping)}
        />
      )}
    </Loaded>
  ),
);
