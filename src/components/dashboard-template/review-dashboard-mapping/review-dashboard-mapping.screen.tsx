import { Loaded } from "@/framework/elements/api/calls/loaded";
import { reading } from "@/framework/elements/api/calls/reading";
import { Review } from "@/framework/elements/api/forms/review";
import { nameOfTarget } from "@/framework/elements/api/people/mapping-targets";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls as targets } from "@/resources/nls/mapping-target";
import { nameOfTemplate } from "../dashboards";
import { createMapping, type TemplateMapping } from "../mappings";
import { nls } from "./texts";

/** Shows a new mapping before it is made, and to approvers also one that is to be deleted. */
export default screen(
  ({ params: { data } }: ComponentParams<{ data: TemplateMapping; mode?: "approval" }>) => {
    const names = reading(() => Promise.all([nameOfTarget(data), nameOfTemplate(data.dashboardId)]));
    return { data, names, opened: () => void names.read() };
  },
  ({ data, names }) => (
    <Loaded reading={names}>
      {([target, template]) => (
        <Review
          transactionName={nls.transactionName}
          banner={nls.review}
          rows={[
            { label: targets.mappingType, value: targets.types[data.mappedType] },
            { label: nls.value, value: target },
            { label: nls.template, value: template },
          ]}
          onConfirm={() => createMapping(data)}
        />
      )}
    </Loaded>
  ),
);
