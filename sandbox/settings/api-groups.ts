/*
 * Lets administrators maintain groups of APIs and the services in them, and generates SQL scripts
 * for REST services. A service points to its group by groupId, and both kinds are kept in stored
 * lists. Passwords and tokens of groups are masked by toGroup on the way out, and change
 * recognises the mask when a form sends it back. A script is created by one call, which returns
 * its ID, and downloaded by another.
 */
import { digits } from "../server/digits";
import { file } from "../server/document";
import { findOrRefuse, where } from "../server/records";
import { refuse } from "../server/refusal";
import { by, get, post, put, task } from "../server/resource";
import { listOf, oneOf, type Shaped } from "../server/shape";
import { stored } from "../server/state";

/** Stands for a stored secret in responses. If a form sends it back, the secret stays the same. */
const hidden = "********";

/**
 * The body for adding and for changing a group. The ID is optional because the server doesn't take
 * it from here: a new group gets a generated one, and a change uses the one in the path.
 */
const group = {
  "id?": "text",
  groupName: "text",
  groupDescription: "text",
  endPoint: "text",
  hostIp: "text",
  hostPort: "text",
  authorizationRequired: oneOf("Y", "N"),
  "authorizationType?": oneOf("BASIC", "BEARER"),
  "userName?": "text",
  "password?": "text",
  "token?": "text",
} as const;
/**
 * Unlike the body, a stored group must have an ID.
 */
type Group = Shaped<typeof group> & { id: string };

/**
 * Adding and changing a service share this shape, and its ID is treated like that of a group.
 */
const service = {
  "id?": "text",
  groupId: "text",
  serviceUrl: "text",
  serviceId: "text",
  serviceName: "text",
  methodType: oneOf("GET", "PUT", "POST", "DELETE", "PATCH"),
  "headers?": listOf({ key: "text", value: "text" }),
  "transactionType?": "text",
  taskCode: "text",
  "fileName?": "text",
  "fileContent?": "text",
  "redactionType?": "text",
  "dynamicPolicy?": oneOf("Y", "N"),
  "taskAspects?": listOf("text"),
  "moduleName?": "text",
  "categoryName?": "text",
  "actionType?": "text",
  "partyPath?": "text",
  "accountPath?": "text",
  "amountPath?": "text",
  "currencyPath?": "text",
  alertsRequired: oneOf("Y", "N"),
  "errorCode?": "text",
} as const;
type Service = Shaped<typeof service> & { id: string };

const groups = stored((): Group[] => [
  {
    id: "1",
    groupName: "Rates",
    groupDescription: "Rates of the treasury's system",
    endPoint: "HOST",
    hostIp: "10.0.0.9",
    hostPort: "443",
    authorizationRequired: "Y",
    authorizationType: "BEARER",
    token: "rates-secret",
  },
  {
    id: "2",
    groupName: "Weather",
    groupDescription: "Nothing uses it yet",
    endPoint: "THIRD",
    hostIp: "10.0.0.10",
    hostPort: "80",
    authorizationRequired: "N",
  },
]);
/**
 * The groupId has to match the ID of an entry in groups.
 */
const services = stored((): Service[] => [
  {
    id: "1",
    groupId: "1",
    serviceUrl: "/rates/{currency}",
    serviceId: "RATES.READ",
    serviceName: "Read a rate",
    methodType: "GET",
    headers: [{ key: "Accept", value: "application/json" }],
    transactionType: "INQUIRY",
    taskCode: "FX_I_RTE",
    alertsRequired: "N",
  },
]);

/** A group as it's returned. Each one is a module of its own. */
const toGroup = ({ password, token, ...rest }: Group) => ({
  ...rest,
  moduleName: rest.groupName,
  categoryName: "Pass Through API",
  password: password && hidden,
  token: token && hidden,
});

/**
 * Policies can arrive as a single name, as a list or as both; scriptOf puts them together.
 */
const script = {
  uri: "text",
  methodType: "text",
  serviceId: "text",
  restId: "text",
  "extension?": "text",
  "domain?": "text",
  "repositoryId?": "text",
  "repositoryAdapter?": "text",
  read: oneOf("Y", "N"),
  "businessPolicy?": "text",
  "businessPolicies?": listOf({ name: "text" }),
} as const;
/**
 * Finished scripts by ID, kept as text so that a download returns exactly what was generated.
 */
const scripts = stored(() => new Map<string, string>());

/**
 * Doubles single quotes, since one alone would end the SQL text early: it's becomes 'it''s'. A
 * missing value becomes an empty text, so each column still gets a value.
 */
const quoted = (value = "") => `'${value.replaceAll("'", "''")}'`;
/** The SQL statements that add a REST service to the server. */
function scriptOf({ businessPolicy, businessPolicies = [], ...settings }: Shaped<typeof script>): string {
  // Columns and values come from the same object and are listed in the same order, which keeps
  // them paired. Names of tables and columns aren't quoted, so they must be constants from the
  // code, as they are below.
  const insert = (table: string, values: Record<string, string | undefined>) =>
    `INSERT INTO ${table} (${Object.keys(values).join(", ")}) VALUES (${Object.values(values).map(quoted).join(", ")});`;
  const { uri, methodType, serviceId, restId, extension, domain, repositoryId, repositoryAdapter, read } = settings;
  // The single policy comes first, then those of the list. Missing and empty names are dropped, so
  // without policies the script has just the first two statements.
  const policies = [businessPolicy, ...businessPolicies.map(({ name }) => name)].filter(Boolean);
  return [
    insert("REST_SERVICES", { REST_ID: restId, URI: uri, METHOD: methodType, SERVICE_ID: serviceId, EXTENSION: extension }),
    insert("SERVICE_REPOSITORIES", {
      SERVICE_ID: serviceId,
      REPOSITORY_ID: repositoryId,
      DOMAIN: domain,
      ADAPTER: repositoryAdapter,
      READ_ONLY: read,
    }),
    ...policies.map((policy) => insert("SERVICE_POLICIES", { SERVICE_ID: serviceId, POLICY: policy })),
  ].join("\n");
}

function change(id: string, body: Shaped<typeof group>): void {
  // This is the stored object itself, so assigning to it below updates the list in place.
  const kept = findOrRefuse(groups, id);
  // The defaults apply only to fields that are left out, which therefore keep their secret. An
  // empty text isn't replaced and clears it.
  const { password = kept.password, token = kept.token } = body;
  // The order matters: the ID and the secrets come after the body, or else an ID from the form or
  // the mask itself would be stored. Other optional fields that the body leaves out keep their old
  // values.
  Object.assign(kept, body, { id, password: password === hidden ? kept.password : password, token: token === hidden ? kept.token : token });
}

export default by(
  ["ADMIN"],
  [
    get("apiGroups", () => ({ groups: groups.map(toGroup) })),
    get("apiGroups/{id}", ({ id }) => ({ group: toGroup(findOrRefuse(groups, id)) })),
    task("AP_M_GRP", "API Group Maintenance", [
      post("apiGroups", group, ({ body }) => {
        // Names are compared exactly, so two that differ only in case count as different.
        if (groups.some(({ groupName }) => groupName === body.groupName)) refuse("PERN_API_0001", "A group with this name already exists.");
        // The ID follows the body, so it overrides one that the client may have sent.
        groups.push({ ...body, id: digits(6) });
      }),
      put("apiGroups/{id}", group, ({ id, body }) => change(id, body)),
    ]),
    task(
      "AP_M_COD",
      "Code Generation",
      post("apiScripts", script, ({ body }) => {
        const scriptId = digits(8);
        // The text is generated once, here; the download only reads it and refuses an ID that
        // isn't in the map.
        scripts.set(scriptId, scriptOf(body));
        return { scriptId };
      }),
      { approval: false },
    ),
    get("apiScripts/{scriptId}", ({ scriptId }) =>
      file("service.sql", "application/sql", scripts.get(scriptId) ?? refuse("PERN_COM_0404", "There are no such scripts.", 404)),
    ),
    get("apiServices", ({ query }) => ({ services: where(services, query, "groupId") })),
    get("apiServices/{id}", ({ id }) => ({ service: findOrRefuse(services, id) })),
    task("AP_M_SRV", "API Service Maintenance", [
      post("apiServices", service, ({ body }) => {
        // The group isn't used; the search is there to refuse a service whose group doesn't exist.
        findOrRefuse(groups, body.groupId);
        // This runs only when a service is added, so it compares with all stored services and
        // needs no exception for the service itself.
        if (services.some(({ serviceId }) => serviceId === body.serviceId))
          refuse("PERN_API_0002", "A service with this ID already exists.");
        services.push({ ...body, id: digits(6) });
      }),
      put("apiServices/{id}", service, ({ id, body }) => void Object.assign(findOrRefuse(services, id), body, { id })),
    ]),
  ],
);
