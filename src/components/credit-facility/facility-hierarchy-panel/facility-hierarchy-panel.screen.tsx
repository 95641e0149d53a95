import { type ComponentParams, screen } from "@/framework/screen";
import type { FacilityNode } from "../facilities";
import { FacilityTree } from "../facility-tree";

/** A main line with all below it, beside the summary. */
export default screen(
  ({ rootModel }: ComponentParams<object, { facilityData: FacilityNode }>) => rootModel,
  ({ facilityData }) => <FacilityTree tree={[facilityData]} />,
);
