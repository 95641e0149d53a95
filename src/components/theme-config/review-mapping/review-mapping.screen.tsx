import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls as targets } from "@/resources/nls/mapping-target";
import { type BrandMapping, fetchBrandMappings, fetchMapping, type NamedMapping, named, saveMapping } from "../mappings";
import { nls } from "./texts";

const rowsOf = ({ mappedType, target, brand }: NamedMapping) => [
  { label: targets.mappingType, value: targets.types[mappedType] },
  { label: nls.value, value: target },
  { label: nls.brand, value: brand },
];

/** Returns the mapping, followed by the current one that it will replace, if there is one. There can be only one for each user or group. */
async function withPresent(mapping: BrandMapping) {
  const present = (await fetchBrandMappings(mapping.mappedType)).filter(({ mappedValue }) => mappedValue === mapping.mappedValue);
  return named([mapping, ...present]);
}

/** The review of a new mapping. Approvers also see it for a mapping that will be deleted. */
export default screen(
  ({ params: { data } }: ComponentParams<{ data: BrandMapping | Parameters<typeof fetchMapping>[0]; mode?: "approval" }>) => {
    const found = reading(async () => withPresent("brandId" in data ? data : await fetchMapping(data)));
    return { found, opened: () => found.read() };
  },
  ({ found }) => (
    <Loaded reading={found}>
      {([mapping, present]) => (
        <Review
          transactionName={nls.create}
          heading={nls.heading}
          banner={nls.review}
          rows={rowsOf(mapping!)}
          before={present && rowsOf(present)}
          onConfirm={() => saveMapping(mapping!)}
        />
      )}
    </Loaded>
  ),
);
