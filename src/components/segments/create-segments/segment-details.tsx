import { useDashboard } from "@/framework/component";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { fetchLimitCatalogue, fetchUnitPackages, limitPlaceOf } from "@/records/limit-packages";
import type { SegmentRecord } from "@/records/segments";
import { nls } from "../segments.texts";

const texts = nls.SegmentDefinition;

/** Reads the limit packages of a segment's business units, and the catalogue that explains their codes. */
export async function readLimits({ limits = [] }: SegmentRecord) {
  const [packages, catalogue] = await Promise.all([fetchUnitPackages(limits.map(({ targetUnit }) => targetUnit)), fetchLimitCatalogue()]);
  return { packages, catalogue };
}

interface Props {
  segment: SegmentRecord;
  /** If undefined, the packages are shown by their IDs. */
  known?: Awaited<ReturnType<typeof readLimits>>;
}

/** Shows a segment's limit packages by business unit. */
export function SegmentDetails({ segment: { limits = [] }, known }: Props) {
  const { accessibleEntityDTOs: units = [] } = useDashboard().userData.userProfile ?? {};
  return (
    <RowSections
      rows={[
        limits.length ? { heading: texts.limitHeader } : { label: texts.limitHeader, value: texts.noLimitsAssigned },
        ...limits.flatMap(({ targetUnit: unit, entityLimitPackageMappingDTO: mapped }) => [
          { heading: units.find(({ entityId }) => entityId === unit)?.entityName ?? unit },
          ...mapped.map(({ limitPackage: { key } }) => {
            const found = known?.packages[unit]?.find((one) => one.key?.id === key.id);
            return {
              label: known && found ? limitPlaceOf(known.catalogue, found) : texts.limitHeader,
              value: found?.description ?? key.id,
            };
          }),
        ]),
      ]}
    />
  );
}
