import { useDashboard } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { fetchLimitCatalogue, fetchUnitPackages, limitPlaceOf } from "@/records/limit-packages";
import type { SegmentRecord } from "@/records/segments";
import { nls } from "../segments.texts";

const texts = nls.SegmentDefinition;

/** What a segment's users get, by name. */
export function SegmentDetails({ segment: { limits } }: { segment: SegmentRecord }) {
  const { accessibleEntityDTOs: units = [] } = useDashboard().userData.userProfile ?? {};
  const chosen = (limits ?? []).map(({ targetUnit, entityLimitPackageMappingDTO }) => ({
    unit: targetUnit,
    ids: entityLimitPackageMappingDTO.map(({ limitPackage }) => limitPackage.key.id),
  }));
  const details = useReading(async () => {
    const [packages, catalogue] = await Promise.all([fetchUnitPackages(chosen.map(({ unit }) => unit)), fetchLimitCatalogue()]);
    return { packages, catalogue };
  });
  return (
    <Loaded reading={details}>
      {({ packages, catalogue }) => (
        <RowSections
          rows={[
            chosen.length ? { heading: texts.limitHeader } : { label: texts.limitHeader, value: texts.noLimitsAssigned },
            ...chosen.flatMap(({ unit, ids }) => [
              { heading: units.find(({ entityId }) => entityId === unit)?.entityName ?? unit },
              ...ids.map((id) => {
                const found = packages[unit]?.find(({ key }) => key?.id === id);
                return { label: found ? limitPlaceOf(catalogue, found) : texts.limitHeader, value: found?.description ?? id };
              }),
            ]),
          ]}
        />
      )}
    </Loaded>
  );
}
