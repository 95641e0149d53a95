/*
 * Lets administrators maintain groups of APIs and the services in them. A group holds the address
 * and credentials of a system, and each service refers to its group by groupId. Groups leave the
 * server only through shown, which masks their secrets, and change recognizes the mask when it
 * comes back.
 */
import { digits } from "./server/digits";
import { one, where } from "./server/records";
import { refuse } from "./server/refusal";
import { by, get, post, put, task } from "./server/resource";
import { listOf, oneOf, type Shaped } from "./server/shape";
import { stored } from "./server/state";

/** Nobody reads a stored secret. What stands for it comes back where it wasn't changed. */
const hidden = "********";

/**
 * Describes the body for both creating and changing a group. The stored type is derived from it.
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
 * The id is optional in a request but required once stored, as the server sets it.
 */
type Group = Shaped<typeof group> & { id: string };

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

/**
 * A missing secret stays undefined, so the mask also tells that a secret is set.
 */
const shown = ({ password, token, ...rest }: Group) => ({ ...rest, password: password && hidden, token: token && hidden });

/**
 * Changes a group without losing its secrets. If a client reads a group, edits its description and
 * sends everything back, the token arrives as the mask and the stored one stays. Any other text
 * replaces it.
 */
function change(id: string, body: Shaped<typeof group>): void {
  const kept = one(groups, id);
  // A secret that's left out of the body counts as unchanged.
  const { password = kept.password, token = kept.token } = body;
  // The last object wins over the body. It keeps the mask from being stored as a secret, and the
  // id in the address from being replaced by one in the body.
  Object.assign(kept, body, { id, password: password === hidden ? kept.password : password, token: token === hidden ? kept.token : token });
}

/**
 * The role applies to reading as well as to changes.
 */
export default by(
  ["ADMIN"],
  [
    get("apiGroups", () => ({ groups: groups.map(shown) })),
    get("apiGroups/{id}", ({ id }) => ({ group: shown(one(groups, id)) })),
    task("AP_M_GRP", "API Group Maintenance", [
      post("apiGroups", group, ({ body }) => {
        if (groups.some(({ groupName }) => groupName === body.groupName)) refuse("PERN_API_0001", "There is a group of this name already.");
        // The id comes after the body, so an id sent by the client is ignored.
        groups.push({ ...body, id: digits(6) });
      }),
      put("apiGroups/{id}", group, ({ id, body }) => change(id, body)),
    ]),
    get("apiServices", ({ query }) => ({ services: where(services, query, "groupId") })),
    get("apiServices/{id}", ({ id }) => ({ service: one(services, id) })),
    task("AP_M_SRV", "API Service Maintenance", [
      post("apiServices", service, ({ body }) => {
        // The result isn't used. The call is there to stop a service whose group doesn't exist.
        one(groups, body.groupId);
        // Compares with the services of all groups, not only those of the same group.
        if (services.some(({ serviceId }) => serviceId === body.serviceId))
          refuse("PERN_API_0002", "There is a service of this id already.");
        services.push({ ...body, id: digits(6) });
      }),
      put("apiServices/{id}", service, ({ id, body }) => void Object.assign(one(services, id), body, { id })),
    ]),
  ],
);
