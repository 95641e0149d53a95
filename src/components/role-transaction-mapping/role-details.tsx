/*
 * Loads one role and shows it read-only: its general data as labelled rows, then the entitlements
 * it holds at a touch point. The loading is separate from the rendering: it gathers the policy,
 * the names for its codes and the entitlement areas, and its result is the component's only prop.
 * A role with access point type INT gets tabs to switch between its touch points, another role a
 * single table.
 */
import { useState } from "react";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { fetchAccessScopes, fetchEntitlements, fetchUserSegments, fetchUserTypes, type RolePolicy } from "@/records/roles";
import { fetchTouchPoints } from "@/records/touch-points";
import { nls } from "./authorization.texts";
import { EntitlementTable } from "./entitlement-table";
import { areasOf } from "./entitlements";

const texts = nls.common;

/** Loads what is needed to show a role: the names for its codes, and the transactions of its modules. */
export async function readDetails(policy: RolePolicy) {
  const { applicationRoleDTO, modules = [] } = policy;
  // The calls run side by side. If one fails, the whole load fails, so a role isn't shown with
  // names or transactions missing.
  const [userTypes, scopes, segments, touchPoints, groups] = await Promise.all([
    fetchUserTypes(),
    fetchAccessScopes(),
    fetchUserSegments(applicationRoleDTO.enterpriseRole),
    fetchTouchPoints(),
    fetchEntitlements(modules),
  ]);
  return { policy, userTypes, scopes, segments, touchPoints, areas: areasOf(groups) };
}

type Details = Awaited<ReturnType<typeof readDetails>>;

/** A role with its transactions, read-only. */
export function RoleDetails({ of: { policy, userTypes, scopes, segments, touchPoints, areas } }: { of: Details }) {
  const { applicationRoleDTO: role, accessTransactionMapDTO: maps = [], roleSegmentMap = [] } = policy;
  const [opened, setOpened] = useState<string>();
  // Only touch points for which the role has a map get a tab. Their order is that of the fetched
  // list, not of the role.
  const tabs = touchPoints
    .filter(({ id }) => maps.some(({ accessPoint }) => accessPoint === id))
    .map(({ id, description }) => ({ id, label: description }));
  // The first tab counts as open until the user picks one. With no tabs, the fallback equals the
  // default that table() gives a map without an accessPoint, so such a map is still found.
  const chosen = opened ?? tabs[0]?.id ?? "";
  const table = (id: string) => {
    const map = maps.find(({ accessPoint = "" }) => accessPoint === id);
    return map && <EntitlementTable areas={areas} held={new Set(map.entitlementIds)} />;
  };
  return (
    <>
      <RowSections
        rows={[
          { heading: texts.appRoleDetails },
          { label: texts.appRoleName, value: role.applicationRoleName },
          { label: texts.desc, value: role.applicationRoleDescription },
          { label: texts.userType, value: role.enterpriseRole, options: userTypes },
          { label: texts.userSegment, value: roleSegmentMap.map(({ segmentCode }) => segmentCode), options: segments },
          { label: texts.accessType, value: role.accessPointType === "INT" ? texts.menu.internal : texts.menu.external },
          { label: texts.scopeName, value: role.accessPointScope, options: scopes },
        ]}
      />
      {role.accessPointType === "INT" ? (
        <NavBar label={texts.accessPoint} options={tabs} value={chosen} onChange={setOpened}>
          {table}
        </NavBar>
      ) : (
        table(chosen)
      )}
    </>
  );
}
