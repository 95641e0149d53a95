import { baseService, fetchList } from "@/base-models/service-base";

/** A named group of users of one type, as the bank keeps it. */
export interface SegmentRecord {
  code: string;
  name: string;
  enterpriseRole: string;
  status: "ENABLED" | "DISABLED";
  roles?: { appRoleId: string }[];
  limits?: {
    targetUnit: string;
    entityLimitPackageMappingDTO: { limitPackage: { key: { id: string; determinantValue: string } } }[];
  }[];
  version?: number;
}

export const oneSegment = { url: "segments/{code}" } as const;

/** What segments are looked for by. What is left out doesn't count. */
export interface SegmentCriteria {
  code?: string;
  name?: string;
  enterpriseRole?: string;
  status?: "ENABLED";
}

export const fetchSegments = (criteria: SegmentCriteria = {}): Promise<readonly SegmentRecord[]> =>
  fetchList("segmentdtos", { url: "segments", query: { ...criteria } });

export const fetchSegment = (code: string): Promise<SegmentRecord> => baseService.fetch(oneSegment, { code });
