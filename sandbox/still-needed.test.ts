/*
 * Checks that the bank refuses to delete records that others still depend on, and names the
 * reason. Each case of the table first creates the dependency, then tries the deletion as a member
 * of staff. The last test follows a user's assignment to a branch through several requests. All
 * tests share one bank, which is reset before each of them.
 */
import { beforeEach, expect, test } from "vitest";
import { createBank } from "./bank";
import { enterpriseRoles, segments } from "./data/roles";
import { systemRules } from "./sign-in/data/login-steps";

const bank = createBank();
const { caller } = bank;
const staff: ReturnType<typeof caller> = (...call) => caller("adminapprover")(...call);
beforeEach(() => bank.reset());

const partner = { enterpriseRoleId: "9", enterpriseRoleName: "Partner", description: "Partners", childRoles: [] };
const addRole = () => void enterpriseRoles.push(partner);

// A row holds the title, the preparation, the path to delete and the expected message.
test.each<[what: string, before: () => unknown, removal: string, reason: string]>([
  [
    "a limit package that a customer has from tomorrow on",
    () => caller("retail")("POST cz/v1/customerLimit", { packageId: "RETAIL_CAREFUL" }),
    "limitPackages/RETAIL_CAREFUL",
    "This limit package is still assigned.",
  ],
  [
    "a limit package of a type of user",
    () => systemRules.set("retailuser", { steps: [], limitPackages: [{ entity: "QUMA_SG", limitPackage: "RETAIL_CAREFUL" }] }),
    "limitPackages/RETAIL_CAREFUL",
    "This limit package is still assigned.",
  ],
  [
    "a role with segments",
    () => {
      addRole();
      // Copies an existing segment and changes only its code and role, so that role 9 is in use.
      segments.push({ ...segments[0]!, code: "PARTNERS", enterpriseRole: "9" });
    },
    "enterpriseRoles/9",
    "Application roles or segments belong to this role.",
  ],
  [
    "a role that another one includes",
    () => {
      addRole();
      // Role 9 itself has no segments here, so only its place among the children of role 10 can
      // cause the refusal.
      enterpriseRoles.push({ ...partner, enterpriseRoleId: "10", childRoles: ["9"] });
    },
    "enterpriseRoles/9",
    "Another role includes this one.",
  ],
  ["a group that answers mails", () => undefined, "userGroups/3", 'The mapping "SERVICE" sends mails to this group.'],
])("%s can't be deleted", async (_, before, removal, reason) => {
  // Some preparations send a request and must finish first. For the others, awaiting changes
  // nothing.
  await before();
  expect((await staff(`DELETE ${removal}`)).body.message?.detail).toBe(reason);
});

test("a user who works for a branch can only be assigned to another one once that branch is deleted", async () => {
  const address = { line1: "1 New Road", city: "Pune", country: "IN" };
  const place = { postalAddress: address, geoCoordinate: { latitude: 18, longitude: 73 }, supportedServices: [] };
  const users = [{ userId: "adminbranch" }];
  await staff("POST locator/branches", { id: "1099", name: "New Road", type: "BRANCH", ...place });
  expect((await staff("PUT cz/v1/adminCreateMap/1099", { users })).status).toBe(200);
  // Fails because the assignment to 1099 above is still in force.
  expect((await staff("PUT cz/v1/adminCreateMap/1001", { users })).body.message.detail).toBe("adminbranch works for branch 1099.");
  expect((await staff("DELETE locator/branches/1099")).status).toBe(200);
  expect((await staff("PUT cz/v1/adminCreateMap/1001", { users })).status).toBe(200);
});
