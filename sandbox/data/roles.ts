import type { Segment } from "@/framework/constants/constants";
import { stored } from "../server/state";

/** The kinds of user that staff know. A company's administrator is one of its users, by his role. */
export const enterpriseRoles = [
  { enterpriseRoleId: "administrator", enterpriseRoleName: "Administrator" },
  { enterpriseRoleId: "corporateuser", enterpriseRoleName: "Corporate User" },
  { enterpriseRoleId: "retailuser", enterpriseRoleName: "Retail User" },
];

export const enterpriseRoleOf: Record<Segment, string> = {
  RETAIL: "retailuser",
  CORP: "corporateuser",
  CORPADMIN: "corporateuser",
  ADMIN: "administrator",
};

export const companyAdministrator = "Company Administrator";

const role = (enterpriseRole: string, applicationRoleId: string, applicationRoleName = applicationRoleId) => ({
  enterpriseRole,
  applicationRoleId,
  applicationRoleName,
});

export const applicationRoles = stored(() => [
  role("retailuser", "Customer"),
  role("corporateuser", "Maker"),
  role("corporateuser", "Checker"),
  role("corporateuser", "Viewer"),
  role("corporateuser", "CorporateAdmin", companyAdministrator),
  role("administrator", "AdminMaker", "Admin Maker"),
  role("administrator", "AdminChecker", "Admin Checker"),
]);

const segment = (enterpriseRole: string, code: string, name: string, ...roles: string[]) => ({
  enterpriseRole,
  code,
  name,
  status: "ENABLED",
  roles: roles.map((appRoleId) => ({ appRoleId })),
});

export const segments = stored(() => [
  segment("retailuser", "MASS", "Mass", "Customer"),
  segment("retailuser", "PREMIUM", "Premium", "Customer"),
  segment("retailuser", "SENIOR", "Senior Citizens"),
  segment("corporateuser", "SME", "Small and Medium Enterprises", "Maker", "Checker"),
  segment("corporateuser", "LARGE", "Large Corporates", "Maker", "Checker", "Viewer"),
]);

/** The ways into the bank. */
export const accessPoints = stored(() => [
  { id: "APINTERNET", description: "Internet Banking", accessType: "INT", status: "Y" },
  { id: "APMOBAPP", description: "Mobile Application", accessType: "INT", status: "Y" },
  { id: "APMOBRESP", description: "Mobile Browser", accessType: "INT", status: "Y" },
  { id: "APPARTNER", description: "Partner Application", accessType: "EXT", status: "Y" },
]);

export const accessPointGroups = stored(() => [
  { accessPointGroupId: "MOBILE", description: "Mobile", accessPoints: ["APMOBAPP", "APMOBRESP"] },
]);

const limitPackage = (enterpriseRole: string, id: string, description: string) => ({ key: { id }, description, enterpriseRole });

export const limitPackages = stored(() => [
  limitPackage("retailuser", "RETAIL_STANDARD", "Retail Standard"),
  limitPackage("retailuser", "RETAIL_PREMIUM", "Retail Premium"),
  limitPackage("corporateuser", "CORPORATE_STANDARD", "Corporate Standard"),
  limitPackage("corporateuser", "CORPORATE_HIGH", "Corporate High Value"),
]);
