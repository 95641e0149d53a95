/*
 * Lets administrators search, read, create and update touch points and the groups that combine
 * them. Each change is a task with a code of its own, and its body is described by one of two
 * shapes that creating and updating share. The handlers work directly on the shared arrays of
 * records, and do their checks before they add or assign anything. They rely on `refuse` not
 * returning, so a refused request leaves the records as they were.
 */
import { accessPointGroups, accessPoints } from "../data/roles";
import { findOrRefuse, where } from "../server/records";
import { refuse } from "../server/refusal";
import { by, get, post, put, task } from "../server/resource";
import { listOf, oneOf } from "../server/shape";

const point = {
  id: "text",
  description: "text",
  type: oneOf("INT", "EXT"),
  status: oneOf("Y", "N"),
  "details?": "text",
  "clientId?": "text",
  "headlessMode?": "flag",
  "twoFARequired?": "flag",
  "scope?": "text",
  "defaultSelect?": "flag",
  "logo?": "text",
  "selfOnboard?": "flag",
  "skipLoginFlow?": "flag",
} as const;

const group = { accessPointGroupId: "text", description: "text", type: oneOf("INT", "EXT"), accessPoints: listOf("text") } as const;

/**
 * A group needs at least two members, and each must be an existing touch point. Creating and
 * updating both come through here, so a group can't be reduced to one member later.
 */
function checkGroup({ accessPoints: members }: { accessPoints: string[] }): void {
  if (members.length < 2) refuse("PERN_AP_0003", "Please select more than one Touch Points");
  for (const id of members) findOrRefuse(accessPoints, id);
}

/** Resources with which staff maintain touch points and groups of them. */
export default by(
  ["ADMIN"],
  [
    get("accessPoints/search", ({ query }) => ({ accessPointListDTO: where(accessPoints, query, "id~", "description~") })),
    get("accessPoints/{id}", ({ id }) => ({ accessPointDTO: findOrRefuse(accessPoints, id) })),
    task("AP_M_CAP", "Create Touch Point", [
      post("accessPoints", point, ({ body }) => {
        if (accessPoints.some(({ id }) => id === body.id)) refuse("PERN_AP_0001", "A touch point with this ID already exists.");
        accessPoints.push(body);
      }),
    ]),
    task("AP_M_UAP", "Update Touch Point", [
      put("accessPoints/{id}", point, ({ id, body }) => {
        // Only switching this touch point off is refused. Its other fields can still be changed as
        // long as the status stays "Y".
        if (id === "APINTERNET" && body.status === "N") refuse("PERN_AP_0002", "You are currently using this touch point.");
        // The ID from the address is assigned last, so it wins over one in the body. Otherwise an
        // update could rename the touch point, and groups that list the old ID would refer to
        // nothing.
        Object.assign(findOrRefuse(accessPoints, id), body, { id });
      }),
    ]),

    task("AP_M_CAG", "Create Touch Point Group", [
      post("accessPointGroups", group, ({ body }) => {
        if (accessPointGroups.some(({ accessPointGroupId }) => accessPointGroupId === body.accessPointGroupId))
          refuse("PERN_AP_0004", "A group with this code already exists.");
        checkGroup(body);
        accessPointGroups.push(body);
      }),
    ]),
    task("AP_M_UAG", "Update Touch Point Group", [
      put("accessPointGroups/{groupId}", group, ({ groupId, body }) => {
        checkGroup(body);
        // As above, the code in the address overrides the one in the body. Groups have no `id`, so
        // the lookup must name their key.
        Object.assign(findOrRefuse(accessPointGroups, groupId, "accessPointGroupId"), body, { accessPointGroupId: groupId });
      }),
    ]),
  ],
);
