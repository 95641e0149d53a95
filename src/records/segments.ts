import { enumeration } from "@/base-models/calls/enumeration";
import { unlessLate } from "@/base-models/calls/unless-late";
import { baseService, fetchList } from "@/base-models/service-base";
import type { UserType } from "@/records/users";

/** A named group of users of one type, as the bank keeps it. */
export interface SegmentRecord {
  code: string;
  name: string;
  enterpriseRole: UserType | (string & {});
  status: "ENABLED" | "DISABLED";
  roles?: { appRoleId: string }[];
  limits?: {
    targetUnit: string;
    entityLimitPackageMappingDTO: { limitPackage: { key: { id: string; determinantValue: string } } }[];
  }[];
  version?: number;
}

export const oneSegment = { url: "segments/{code}" } as const;

/** Criteria for a search for segments. Missing ones are ignored. */
export interface SegmentCriteria {
  code?: string;
  name?: string;
  enterpriseRole?: string;
  status?: "ENABLED";
}

export const fetchSegments = (criteria: SegmentCriteria = {}): Promise<readonly SegmentRecord[]> =>
  fetchList("segmentdtos", { url: "segments", query: { ...criteria }, lists: ["limits.entityLimitPackageMappingDTO"] });

export const fetchSegment = (code: string): Promise<SegmentRecord> =>
  baseService.fetch({ ...oneSegment, lists: ["limits.entityLimitPackageMappingDTO"] }, { code });

export const nameOfSegment = async (code: string): Promise<string> => (await unlessLate(() => fetchSegment(code)))?.name ?? code;

/** Returns the name of the category of customers, or of the segment of users, that deposit products are assigned to. */
export async function nameOfMapped(userSegmentId: string): Promise<string> {
  const categories = await unlessLate(() => enumeration("depositCategory"), []);
  return categories.find(({ code }) => code === userSegmentId)?.description ?? nameOfSegment(userSegmentId);
}
