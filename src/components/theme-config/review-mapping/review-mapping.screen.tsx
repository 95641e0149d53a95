import { Loaded } from "@/framework/elements/api/calls/loaded";
import { reading } from "@/framework/elements/api/calls/reading";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls as targets } from "@/resources/nls/mapping-target";
import { type BrandMapping, named, saveMapping } from "../mappings";
import { nls } from "./texts";

/** Shows a new mapping before it is made, and to approvers also one that is to be deleted. */
export default screen(
  ({ params: { data } }: ComponentParams<{ data: BrandMapping; mode?: "approval" }>) => {
    const found = reading(() => named([data]));
    return { data, found, opened: () => found.read() };
  },
  ({ data, found }) => (
    <Loaded reading={found}>
      {([mapping]) => (
        <Review
          transactionName={nls.create}
          banner={nls.review}
          rows={[
            { label: targets.mappingType, value: targets.types[data.mappedType] },
            { label: nls.value, value: mapping?.target },
            { label: nls.brand, value: mapping?.brand },
          ]}
          onConfirm={() => saveMapping(data)}
        />
      )}
    </Loaded>
  ),
);
