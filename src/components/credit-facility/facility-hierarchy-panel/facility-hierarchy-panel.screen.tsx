import { type ComponentParams, screen } from "@/framework/screen";
import type { FacilityNode } from "../facilities";
import { FacilityTree } from "../facility-tree";

/** Shows a main line with all facilities below it, in a panel next to the overview. */
export default screen(
  ({ rootModel }: ComponentParams<object, { facilityData: FacilityNode }>) => rootModel,
  ({ facilityData }) => <FacilityTree tree={[facilityData]} />,
);
