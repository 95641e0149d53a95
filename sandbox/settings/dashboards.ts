/*
 * Serves the dashboards that users see, lets them design one of their own, and lets administrators
 * maintain templates and map them to users. A user's own dashboard is stored by user, so there is
 * at most one. Templates reach users through mappings, which `map` makes both for a direct mapping
 * and for applying a template, after checking that the template suits the target's type of user.
 * Deleting a template removes its mappings, too, because listing them looks up each template.
 */
import type { DashboardClass, DashboardEntry, DashboardLayout, DashboardTemplate } from "@/records/dashboards";
import type { MappedTarget } from "@/records/mapping-targets";
import { day } from "../data/dates";
import { enterpriseRoleOf, enterpriseRoles, segments } from "../data/roles";
import { type User, users } from "../data/users";
import { fileRequest, kindOf, sentBack, takePlace } from "../server/approval";
import { digits } from "../server/digits";
import { discard, findOrRefuse, where } from "../server/records";
import { refuse, say } from "../server/refusal";
import { by, get, own, post, put, remove, task } from "../server/resource";
import { listOf, oneOf, type Shaped } from "../server/shape";
import { checkTarget, targetFields } from "./data/mappings";
import { dashboardMappings, dashboardOf, originalOf, ownDashboards, templates } from "./data/templates";

const entries = listOf({ componentName: "text", module: "text", data: "text", style: "text" });

/**
 * Users and administrators send these same fields. A class is only accepted for templates, which
 * add it below.
 */
const ownFields = {
  dashboardName: "text",
  "dashboardDescription?": "text",
  layout: { layout: { large: entries, medium: entries, small: entries }, "name?": "text", "titleName?": "text" },
} as const;

const templateFields = {
  ...ownFields,
  dashboardClass: oneOf("SEGMENT", "APPLICATION_ROLE", "MODULE", "USER_TYPE"),
  dashboardClassValue: "text",
  enterpriseRole: "text",
} as const;

/**
 * Derived from the request's fields, so the type follows when they change.
 */
type SentLayout = Shaped<typeof ownFields>["layout"];

/** Returns a layout as it's stored. Entries can contain others, but those that users design never do. */
function layoutIn({ layout, ...titles }: SentLayout): DashboardLayout {
  // Only the list for large screens must have an entry. The medium and small ones can be empty.
  if (!layout.large.length) refuse("PERN_DSB_0001", "A dashboard needs at least one widget for the desktop.");
  // Stored entries need a list of children, which requests don't contain, so each gets an empty
  // one.
  const kept = (list: SentLayout["layout"]["large"]): DashboardEntry[] => list.map((entry) => ({ ...entry, childPanel: [] }));
  return { ...titles, layout: { large: kept(layout.large), medium: kept(layout.medium), small: kept(layout.small) } };
}

const find = (dashboardId: string) => findOrRefuse(templates, dashboardId, "dashboardId");

/**
 * Without an ID, returns whatever dashboard the user has. With one, it must match: a user whose
 * dashboard is "123456" gets undefined for "999999".
 */
const ownOf = (user: User, dashboardId?: string) => {
  const own = ownDashboards.get(user);
  return own && dashboardId !== undefined && own.dashboardId !== dashboardId ? undefined : own;
};
/**
 * Searches only the user's own entry, so another user's dashboard and one that doesn't exist give
 * the same 404.
 */
const ownOrRefuse = (user: User, dashboardId: string) =>
  ownOf(user, dashboardId) ?? refuse("PERN_COM_0404", say`You have no dashboard "${dashboardId}".`, 404);

/** The original home pages of each group of users, one for each role. */
const originals: Record<string, string[]> = {
  RETAIL: ["home"],
  CORPORATE: ["maker", "checker", "viewer", "corporateadminmaker", "corporateadminchecker"],
  ADMIN: ["adminmaker", "adminchecker"],
};

/** The type of user that a target belongs to. Parties and business units aren't in here, because they can have users of several types. */
const typesOf: Partial<Record<MappedTarget["mappedType"], (value: string) => string>> = {
  // Goes from the user to the segment and from there to the type of user. An unknown name is
  // refused on the way.
  USER: (userName) => enterpriseRoleOf[findOrRefuse(users, userName, "userName").segment],
  SEGMENT: (code) => findOrRefuse(segments, code, "code").enterpriseRole,
  // The value already is the type of user. The lookup only makes sure that it exists.
  ROLE: (id) => findOrRefuse(enterpriseRoles, id, "enterpriseRoleId").enterpriseRoleId,
};

/**
 * Maps a template to a target and returns the new mapping's ID. Everything that can refuse the
 * request comes before the list is changed.
 */
function map(dashboardId: string, { mappedType, mappedValue }: MappedTarget): object {
  checkTarget({ mappedType, mappedValue });
  const type = typesOf[mappedType]?.(mappedValue);
  // For parties and business units `type` is undefined, so nothing is compared. A template for
  // retail users can't be mapped to a company's user such as "maker".
  if (type && type !== find(dashboardId).enterpriseRole) refuse("PERN_DSB_0002", "This dashboard is for users of another type.");
  // If the same mapping already exists, it becomes the newest one.
  const same = dashboardMappings.findIndex(
    (one) => one.dashboardId === dashboardId && one.mappedType === mappedType && one.mappedValue === mappedValue,
  );
  // The old entry is removed and a new one is added at the end, with a new ID and today's date.
  if (same >= 0) dashboardMappings.splice(same, 1);
  const mapping = { mappingId: digits(6), dashboardId, mappedType, mappedValue, creationDate: day(0) };
  dashboardMappings.push(mapping);
  return { mappingId: mapping.mappingId };
}

/**
 * The users that a template is mapped to when it's applied. If it's for a role or a module, the template itself determines for which one.
 */
const audienceOf = ({ dashboardClass, dashboardClassValue, enterpriseRole }: DashboardTemplate): MappedTarget =>
  dashboardClass === "SEGMENT"
    ? { mappedType: "SEGMENT", mappedValue: dashboardClassValue }
    : { mappedType: "ROLE", mappedValue: enterpriseRole };

/**
 * Refuses an unknown ID, so a mapping whose template is gone would make the whole list of mappings
 * fail.
 */
const detailsOf = (dashboardId: string): { dashboardName: string; dashboardClass: DashboardClass } => {
  const { dashboardName, dashboardClass } = find(dashboardId);
  return { dashboardName, dashboardClass };
};

export default own([
  /** One of the user's pages. With the level `CUSTOM`, it's the home page that the user has designed, if there is one. */
  get("dashboards/modules?class={level}&value={module}", ({ user, level, module, headers }) => ({
    dashboardDTO: (level === "CUSTOM" && ownOf(user)) || dashboardOf(user, module, headers.get("X-Target-Unit")),
  })),
  get("dashboards/user/{dashboardId}", ({ user, dashboardId }) => ({ dashboardDTO: ownOrRefuse(user, dashboardId) })),
  post("dashboards/user", ownFields, ({ user, body }) => {
    // A second dashboard isn't created, and the first one isn't overwritten. Changes go through
    // PUT.
    if (ownOf(user)) refuse("PERN_DSB_0003", "You already have your own dashboard.");
    // The layout comes after the body, so the converted one replaces the one that was sent.
    const own = { ...body, dashboardId: digits(6), layout: layoutIn(body.layout) };
    ownDashboards.set(user, own);
    return { dashboardId: own.dashboardId };
  }),
  put("dashboards/user/{dashboardId}", ownFields, ({ user, dashboardId, body }) => {
    // The dashboard is looked up and the layout converted before anything is assigned. The ID
    // stays, because the body has none.
    Object.assign(ownOrRefuse(user, dashboardId), body, { layout: layoutIn(body.layout) });
  }),
  remove("dashboards/user/{dashboardId}", ({ user, dashboardId }) => {
    // The Map is keyed by user alone. Without this check, any ID in the address would delete the
    // user's dashboard.
    ownOrRefuse(user, dashboardId);
    ownDashboards.delete(user);
  }),

  by(
    ["ADMIN"],
    [
      get("dashboards", ({ query }) => ({
        dashboardDTOs: where(templates, query, "enterpriseRole", { class: ({ dashboardClass }, wanted) => dashboardClass === wanted }),
      })),
      get("dashboards/default?segment={group}", ({ group }) => ({
        dashboardDTOs: (originals[group] ?? []).map((module) => ({
          ...originalOf(module),
          dashboardClass: "MODULE",
          dashboardClassValue: module,
        })),
      })),
      get("dashboards/modules?module={module}&segment={group}", ({ module }) => ({ dashboardDTO: originalOf(module) })),
      get("dashboards/{dashboardId}", ({ dashboardId }) => ({ dashboardDTO: find(dashboardId) })),
      task(
        "DB_M_CDB",
        "Create Dashboard Template",
        post("dashboards", templateFields, ({ body }) => {
          // Takes the highest ID plus one, so 1001 and 1004 lead to 1005. The 1000 makes the first
          // ID 1001 if there are no templates.
          const last = Math.max(1000, ...templates.map(({ dashboardId }) => Number(dashboardId)));
          const template = { ...body, dashboardId: `${last + 1}`, creationDate: day(0), layout: layoutIn(body.layout) };
          templates.push(template);
          return { dashboardId: template.dashboardId };
        }),
      ),
      task(
        "DB_M_UDB",
        "Update Dashboard Template",
        put("dashboards/{dashboardId}", templateFields, ({ dashboardId, body }) => {
          // Keeps the ID and the creation date, which aren't among the sent fields. Mappings refer
          // to the ID, so they stay valid.
          Object.assign(find(dashboardId), body, { layout: layoutIn(body.layout) });
        }),
      ),
      task(
        "DB_M_DDB",
        "Delete Dashboard Template",
        remove("dashboards/{dashboardId}", ({ dashboardId }) => {
          discard(templates, dashboardId, "dashboardId");
          const left = dashboardMappings.filter((mapping) => mapping.dashboardId !== dashboardId);
          // Other modules share this array, so its contents are replaced instead of the array
          // itself.
          dashboardMappings.splice(0, dashboardMappings.length, ...left);
        }),
      ),
      /** This request changes something, although it's a GET. Links and images can't cause that, because only pages send the token. */
      get("dashboards/apply/{dashboardId}", async ({ user, dashboardId, headers }) => {
        if (!headers.get("x-nonce")) refuse("PERN_SEC_0001", "The request's token is missing.", 403);
        // The template is looked up before a request is filed, so an unknown ID is refused right
        // away.
        const audience = audienceOf(find(dashboardId));
        // This route isn't wrapped in `task`, so it names the transaction itself. Code and name
        // are the same as for the direct mapping below.
        const mapping = { code: "DB_M_CMP", name: "Dashboard Mapping" };
        const replaced = sentBack(headers, user, kindOf(mapping, user));
        // Filled by the callback when the mapping is really made. While the request waits for
        // approval, it stays empty.
        let made = {};
        const request = await fileRequest(mapping, user, { dashboardId }, {}, () => {
          made = map(dashboardId, audience);
        });
        takePlace(request, replaced);
        const { transactionId, approvalDetails } = request;
        const status = { result: "SUCCESSFUL", referenceNumber: transactionId };
        // A waiting request is answered with 202 and only its status and reference number.
        // Otherwise the new mapping's ID is sent, too.
        return approvalDetails.status === "PENDING_APPROVAL" ? Response.json({ status }, { status: 202 }) : { status, ...made };
      }),

      get("dashboards/mappings?mappingType={mappingType}", ({ mappingType }) => ({
        dashboardDTOs: dashboardMappings
          .filter(({ mappedType }) => mappedType === mappingType)
          .map((mapping) => ({ ...mapping, dashboardDetails: detailsOf(mapping.dashboardId) })),
      })),
      task(
        "DB_M_CMP",
        "Dashboard Mapping",
        post("dashboards/mappings", { dashboardId: "text", ...targetFields }, ({ body }) => map(body.dashboardId, body)),
      ),
      task(
        "DB_M_DMP",
        "Delete Dashboard Mapping",
        remove("dashboards/mappings/{mappingId}", ({ mappingId }) => {
          discard(dashboardMappings, mappingId, "mappingId");
        }),
      ),
    ],
  ),
]);
