/*
 * Lets administrators set the login steps and limit packages for a type of user. Both are stored
 * together by role in `systemRules`, which `stepsOf` also reads, so a change here alters the first
 * login of that role's users. A role without an entry has the usual steps and no limit packages.
 */
import { entities } from "../data/entities";
import { enterpriseRoles } from "../data/roles";
import { limitPackages as packages } from "../limits/data/limit-packages";
import { findOrRefuse } from "../server/records";
import { refuse } from "../server/refusal";
import { by, get, put, task } from "../server/resource";
import { listOf } from "../server/shape";
import { loginSteps, stepsOf, systemRules } from "../sign-in/data/login-steps";

export default by(
  ["ADMIN"],
  [
    get("systemRules/{role}", ({ role }) => {
      findOrRefuse(enterpriseRoles, role, "enterpriseRoleId");
      const steps = stepsOf(role);
      // The role's steps come first, in their own order, then the remaining ones as not selected.
      // If only `CHANGE_PASSWORD` was saved, it's selected and the other two aren't; if nothing
      // was saved, all three are selected.
      return {
        systemRules: {
          enterpriseRole: role,
          limitPackages: systemRules.get(role)?.limitPackages ?? [],
          loginSteps: [
            ...steps.map((step) => ({ ...step, selected: true })),
            ...loginSteps
              .filter(({ loginConfigId }) => !steps.some((step) => step.loginConfigId === loginConfigId))
              .map((step) => ({ ...step, selected: false })),
          ],
        },
      };
    }),
    task(
      "SR_M_RUL",
      "System Rules",
      put(
        "systemRules/{role}",
        {
          limitPackages: listOf({ entity: "text", limitPackage: "text" }),
          loginSteps: listOf({ loginConfigId: "text", mandatory: "flag" }),
        },
        ({ role, body: { limitPackages, loginSteps: steps } }) => {
          const fitting = packages.filter(({ assignableToList }) => assignableToList.some(({ key }) => key.value === role));
          // The units that have at least one package for this role. Only these need a choice,
          // since an administrator couldn't pick anything for the others.
          const served = new Set(fitting.map(({ key }) => key.determinantValue));
          if (entities.some(({ businessUnitCode: unit }) => served.has(unit) && !limitPackages.some(({ entity }) => entity === unit)))
            refuse("PERN_SYS_0001", "Please select the Limit Package for all Entities");
          // Called just to refuse unknown steps. It runs before anything is stored, so a refused
          // request leaves the role's rules as they were.
          for (const { loginConfigId } of steps) findOrRefuse(loginSteps, loginConfigId, "loginConfigId");
          // Replaces the whole entry, so a step that's left out is no longer part of the role's
          // login.
          systemRules.set(role, { steps, limitPackages });
        },
      ),
    ),
  ],
);
