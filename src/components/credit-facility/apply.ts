import type { SegmentContainerParams } from "@/components/process-management/segment-container/view-model";
import type { Facility } from "@/records/facilities";

/** The segments of an application: for a change to a facility, and for a new one. */
export const segments = {
  amendment: ["tervask-ds-facility-application", "tervask-ds-collaterals", "tervask-ds-upload-documents"],
  newFacility: ["tervask-ds-facility-application-create", "tervask-ds-collaterals", "tervask-ds-upload-documents"],
} as const;

const module = "QZCFPM";

/** Returns the parameters that open the application to change a facility, or to add another one below it. */
export const amending = (facility: Facility): SegmentContainerParams => ({
  productId: "facilityAmend",
  dataSegments: segments.amendment,
  data: { module, ...facility },
});

export const applyingAnew = (): SegmentContainerParams => ({
  productId: "facility",
  dataSegments: segments.newFacility,
  data: { module },
});
