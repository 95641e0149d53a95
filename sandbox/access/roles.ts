/*
 * Lists access points and the groups they form, with filters taken from the query. Groups store
 * only the IDs of their members, which `withMembers` replaces before a group is sent.
 */
import { accessPointGroups, accessPoints } from "../data/roles";
import { touchPoint } from "../payments/data/limit-use";
import { findOrRefuse, where } from "../server/records";
import { get } from "../server/resource";

/**
 * Members come in the order of `accessPoints`, not in the group's own order, and an ID without an
 * access point is dropped.
 */
const withMembers = ({ accessPoints: members, ...group }: (typeof accessPointGroups)[number]) => ({
  ...group,
  accessPoints: accessPoints.filter(({ id }) => members.includes(id)).map(({ id, description }) => ({ id, description })),
});

export default [
  get("accessPoints", ({ query }) => ({
    accessPointListDTO: where(accessPoints, query, {
      // "All" switches this filter off.
      accessType: ({ type }, wanted) => wanted === "All" || type === wanted,
      accessPointStatus: ({ status }, wanted) => status === wanted,
    }).map((point) => ({ ...point, currentLoggedIn: point.id === touchPoint })),
  })),
  get("accessPointGroups", ({ query }) => ({
    accessPointGroupListDTO: where(accessPointGroups, query, "description~", {
      // Matches any part of the group's ID, ignoring case.
      code: ({ accessPointGroupId }, code) => accessPointGroupId.toLowerCase().includes(code.toLowerCase()),
    }).map(withMembers),
  })),
  get("accessPointGroups/{groupId}", ({ groupId }) => ({
    accessPointGroupDTO: withMembers(findOrRefuse(accessPointGroups, groupId, "accessPointGroupId")),
  })),
];
