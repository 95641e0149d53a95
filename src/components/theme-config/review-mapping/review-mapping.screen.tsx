import { Loaded } from "@/framework/elements/api/calls/loaded";
import { reading } from "@/framework/elements/api/calls/reading";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls as targets } from "@/resources/nls/mapping-target";
import { type BrandMapping, fetchMapping, named, saveMapping } from "../mappings";
import { nls } from "./texts";

/** Shows a new mapping before it is made, and to approvers also one that is to be deleted. */
export default screen(
  ({ params: { data } }: ComponentParams<{ data: BrandMapping | Parameters<typeof fetchMapping>[0]; mode?: "approval" }>) => {
    const found = reading(async () => named(["brandId" in data ? data : await fetchMapping(data)]));
    return { found, opened: () => found.read() };
  },
  ({ found }) => (
    <Loaded reading={found}>
      {([mapping]) => (
        <Review
          transactionName={nls.create}
          banner={nls.review}
          rows={[
            { label: targets.mappingType, value: mapping && targets.types[mapping.mappedType] },
            { label: nls.value, value: mapping?.target },
            { label: nls.brand, value: mapping?.brand },
          ]}
          onConfirm={() => saveMapping(mapping!)}
        />
      )}
    </Loaded>
  ),
);
