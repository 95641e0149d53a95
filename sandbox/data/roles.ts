/*
 * Holds the records that describe who users are and how they reach the bank: types of users,
 * roles, segments and touch points. They refer to each other by plain strings, and nothing here
 * checks that a reference exists. A role and a segment name their type of user by its ID, a
 * segment lists its roles, and a group lists its touch points by ID. The small builders fill in
 * the fields that are the same for all the seeded roles and segments.
 */
import type { ApplicationRole as AppApplicationRole } from "@/records/roles";
import type { SegmentRecord as AppSegmentRecord } from "@/records/segments";
import type { TouchPointGroup, TouchPointRecord } from "@/records/touch-points";
import type { UserSegment } from "@/records/users";
import { stored } from "../server/state";

/** The types of users, as staff see them. A company's administrators are corporate users with a role of their own. */
export const enterpriseRoles = stored(() => [
  { enterpriseRoleId: "administrator", enterpriseRoleName: "Administrator", description: "The bank's staff", childRoles: [] as string[] },
  { enterpriseRoleId: "corporateuser", enterpriseRoleName: "Corporate User", description: "Users of companies", childRoles: [] },
  { enterpriseRoleId: "retailuser", enterpriseRoleName: "Retail User", description: "Customers themselves", childRoles: [] },
]);

/** True if this is one of the bank's original types of users, not one that staff have added. */
export const isLocal = ({ enterpriseRoleId }: { enterpriseRoleId: string }): boolean =>
  ["administrator", "corporateuser", "retailuser"].includes(enterpriseRoleId);

/**
 * Both company segments map to the same type, so the type alone doesn't show who administers a
 * company. `keepUser` in the user records tells them apart by the role's name.
 */
export const enterpriseRoleOf: Record<UserSegment, string> = {
  RETAIL: "retailuser",
  CORP: "corporateuser",
  CORPADMIN: "corporateuser",
  ADMIN: "administrator",
};

/**
 * This is a role's name, not its ID, which is `CorporateAdmin`. Code that checks the roles sent
 * for a user compares names with this constant.
 */
export const companyAdministrator = "Company Administrator";

export interface ApplicationRole extends AppApplicationRole {
  applicationRoleId: string;
  /** `INT` for the bank's own applications, `EXT` for others that use the bank's services. */
  accessPointType: "INT" | "EXT";
}

/**
 * The role policies look roles up by ID, while users' records list them by name, so both matter.
 * `AdminMaker`, for example, has the name "Admin Maker", which the user records also put together
 * from "Admin" and the duty.
 */
const role = (enterpriseRole: string, id: string, name = id, accessPointType: "INT" | "EXT" = "INT"): ApplicationRole => ({
  enterpriseRole,
  applicationRoleId: id,
  applicationRoleName: name,
  applicationRoleDescription: name,
  applicationRoleDisplayName: name,
  accessPointType,
  accessPointScope: "WRITE",
});

export const applicationRoles = stored(() => [
  role("retailuser", "Customer"),
  role("corporateuser", "Maker"),
  role("corporateuser", "Checker"),
  role("corporateuser", "Viewer"),
  role("corporateuser", "CorporateAdmin", companyAdministrator),
  role("administrator", "AdminMaker", "Admin Maker"),
  role("administrator", "AdminChecker", "Admin Checker"),
  role("retailuser", "AccountAggregator", "Account Aggregator", "EXT"),
]);

/**
 * Starts without limits. A segment that needs some spreads the result and sets `limits` after it,
 * as SME does below.
 */
const segment = (enterpriseRole: string, code: string, name: string, ...roles: string[]): SegmentRecord => ({
  enterpriseRole,
  code,
  name,
  status: "ENABLED",
  roles: roles.map((appRoleId) => ({ appRoleId })),
  limits: [],
  version: 1,
});

/** A named group of users of one type, with the roles that they can have and the limits that apply if none were chosen for a user. */
export interface SegmentRecord extends Omit<AppSegmentRecord, "limits"> {
  roles: { appRoleId: string }[];
  limits: {
    targetUnit: string;
    entityLimitPackageMappingDTO: { limitPackage: { key: { id: string; determinantValue?: string } } }[];
  }[];
  version: number;
}

/**
 * SENIOR lists no role. A retail user can still be saved without one, as long as a segment is
 * sent.
 */
export const segments = stored((): SegmentRecord[] => [
  segment("retailuser", "MASS", "Mass", "Customer"),
  segment("retailuser", "PREMIUM", "Premium", "Customer"),
  segment("retailuser", "SENIOR", "Senior Citizens"),
  {
    ...segment("corporateuser", "SME", "Small and Medium Enterprises", "Maker", "Checker"),
    limits: [
      {
        targetUnit: "QUMA_SG",
        entityLimitPackageMappingDTO: [{ limitPackage: { key: { id: "SINGAPORE", determinantValue: "QUMA_SG" } } }],
      },
    ],
  },
  segment("corporateuser", "LARGE", "Large Corporates", "Maker", "Checker", "Viewer"),
]);

/**
 * The role policies refer to `APINTERNET` by this ID: once staff have saved a role's entitlements,
 * only those mapped to it count in `allows`.
 */
export const accessPoints = stored((): TouchPointRecord[] => [
  { id: "APINTERNET", description: "Internet Banking", type: "INT", status: "Y", defaultSelect: true, scope: "WRITE" },
  { id: "APMOBAPP", description: "Mobile Application", type: "INT", status: "Y", defaultSelect: true, scope: "WRITE" },
  { id: "APMOBRESP", description: "Mobile Browser", type: "INT", status: "Y", scope: "WRITE" },
  { id: "APSMS", description: "SMS Banking", type: "INT", status: "N", headlessMode: true, scope: "READ" },
  { id: "APPARTNER", description: "Partner Application", type: "EXT", status: "Y", clientId: "partner-one", scope: "READ" },
]);

export const accessPointGroups = stored((): (Omit<TouchPointGroup, "accessPoints"> & { accessPoints: string[] })[] => [
  { accessPointGroupId: "MOBILE", description: "Mobile", type: "INT", accessPoints: ["APMOBAPP", "APMOBRESP"] },
  { accessPointGroupId: "WEB", description: "Web", type: "INT", accessPoints: ["APINTERNET", "APPARTNER"] },
]);
