import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { fetchUnitPackages } from "@/records/limit-packages";
import { oneSegment, type SegmentRecord } from "@/records/segments";

export interface EnteredSegment extends Omit<SegmentRecord, "status" | "roles" | "limits"> {
  isEnabled: boolean;
  roles: string[];
  /** The ID of the chosen limit package, by business unit and then by the touch point or group to which it applies. */
  limits: Record<string, Record<string, string>>;
}

export const newSegment = (): EnteredSegment => ({ code: "", name: "", enterpriseRole: "", isEnabled: true, roles: [], limits: {} });

/** Returns true if the segment isn't stored yet. Versions can start at 0. */
export const isNewSegment = ({ version }: Pick<SegmentRecord, "version">): boolean => version == null;

/**
 * Converts a stored segment for the form. A segment only lists its limit packages, so they are loaded to find out to which touch points
 * each applies.
 */
export async function enteredOf({ code, name, enterpriseRole, status, roles, limits, version }: SegmentRecord): Promise<EnteredSegment> {
  const packages = await fetchUnitPackages((limits ?? []).map(({ targetUnit }) => targetUnit));
  const placeOf = (unit: string, id: string) => packages[unit]?.find(({ key }) => key?.id === id)?.accessPointValue ?? id;
  return {
    code,
    name,
    enterpriseRole,
    version,
    isEnabled: status === "ENABLED",
    roles: (roles ?? []).map(({ appRoleId }) => appRoleId),
    limits: Object.fromEntries(
      (limits ?? []).map(({ targetUnit, entityLimitPackageMappingDTO }) => [
        targetUnit,
        Object.fromEntries(entityLimitPackageMappingDTO.map(({ limitPackage: { key } }) => [placeOf(targetUnit, key.id), key.id])),
      ]),
    ),
  };
}

export const segmentOf = ({ isEnabled, roles, limits, ...segment }: EnteredSegment): SegmentRecord => ({
  ...segment,
  code: segment.code.trim(),
  name: segment.name.trim(),
  status: isEnabled ? "ENABLED" : "DISABLED",
  roles: roles.map((appRoleId) => ({ appRoleId })),
  limits: Object.entries(limits)
    .map(([targetUnit, chosen]) => ({
      targetUnit,
      entityLimitPackageMappingDTO: Object.values(chosen)
        .filter(Boolean)
        .map((id) => ({ limitPackage: { key: { id, determinantValue: targetUnit } } })),
    }))
    .filter(({ entityLimitPackageMappingDTO }) => entityLimitPackageMappingDTO.length),
});

export const saveSegment = (segment: SegmentRecord): Promise<Answer> => {
  return isNewSegment(segment)
    ? baseService.add({ url: "segments", body: segment })
    : baseService.update({ ...oneSegment, body: segment }, { code: segment.code });
};
