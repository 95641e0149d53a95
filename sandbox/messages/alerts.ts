/*
 * Lets users choose the alerts they get, lets administrators do so for others, and maintains the
 * alerts themselves. Both kinds of subscription routes share read and save and differ only in
 * whose subscriptions they pass. An alert belongs to a module by the prefix of its id, and this
 * prefix decides which alerts and subscriptions a request can see or replace.
 */
import { type Account, accountOf, accountsOf } from "../data/accounts";
import { alerts, type Subscription, subscriptions } from "../data/alerts";
import { localCurrency } from "../data/market";
import { usersFor } from "../data/user-records";
import type { User } from "../data/users";
import { collection } from "../server/collection";
import { findOrRefuse } from "../server/records";
import { refuse } from "../server/refusal";
import { by, get, put, task } from "../server/resource";
import { listOf, oneOf } from "../server/shape";

/**
 * Shared by subscriptions and the wordings of alerts, so both accept the same channels.
 */
const channel = oneOf("EMAIL", "SMS", "ON_SCREEN", "PUSH");

const takes = {
  subscriptions: listOf({
    alertId: "text",
    description: "text",
    "accountId?": "id",
    channels: listOf(channel),
    "transactionLimit?": "amount",
  }),
} as const;

/**
 * The underscore is part of the prefix: TD finds TD_MATURITY, but not an id that merely begins
 * with the same letters.
 */
const ofModule = (module: string) => alerts.filter(({ id }) => id.startsWith(`${module}_`));

/** The type of account that a module's alerts are about. */
const types: Record<string, Account["type"]> = { CH: "CSA", TD: "TRD", LN: "LON" };

/**
 * Gathers what a user needs to choose from: active accounts of the module's type, its alerts and
 * the present subscriptions. A module without an entry in types, such as PI, matches no account
 * and gets an empty list.
 */
const read = (user: User, module: string) => ({
  accounts: accountsOf(user)
    .filter(({ type, status }) => type === types[module] && status === "ACTIVE")
    .map(({ id, currencyCode }) => ({ ...id, currencyCode })),
  alerts: ofModule(module).map(({ id, name, description, alertType, dataAttributes }) => ({
    id,
    name,
    description,
    alertType,
    /** True if users can set a minimum amount for the alert. */
    takesLimit: dataAttributes.some((attribute) => attribute.name === "amount"),
  })),
  subscriptions: (subscriptions.get(user.userName) ?? []).filter(({ alertId }) => alertId.startsWith(`${module}_`)),
});

/** Replaces the user's subscriptions in one module. Those without any channel are removed. */
function save(user: User, module: string, chosen: Subscription[]) {
  // Every choice is checked before anything is stored, so one bad entry leaves the earlier
  // subscriptions as they were.
  for (const { alertId, accountId, transactionLimit } of chosen) {
    // The alert must belong to the module in the address. Those of type M go to everyone and can't
    // be chosen.
    if (findOrRefuse(ofModule(module), alertId).alertType === "M") refuse("PERN_ALT_0001", "This alert is sent to everyone.");
    // With an account, it must be the user's own and of the module's type, and the limit's
    // currency is passed on to the lookup. Without one, a limit has no account to take its
    // currency from and must be in the local currency.
    if (accountId) accountOf(user, accountId.value, types[module], transactionLimit?.currency);
    else if (transactionLimit && transactionLimit.currency !== localCurrency())
      refuse("PERN_ALT_0002", "Payments are counted in the bank's own currency.");
  }
  // Subscriptions of other modules are set aside, as the list stored covers all modules. If a user
  // has one for LN_DUE and one for TD_MATURITY, saving TD with no choices keeps just LN_DUE.
  const others = (subscriptions.get(user.userName) ?? []).filter(({ alertId }) => !alertId.startsWith(`${module}_`));
  subscriptions.set(user.userName, [...others, ...chosen.filter(({ channels }) => channels.length)]);
}

/**
 * Used by two tasks, the user's own and the administrators', so that both count as the same one.
 */
const code = "AL_M_SUB";
const name = "Alerts Subscription";

/**
 * In the administrators' routes, the user is looked up among usersFor(user), so they reach only
 * the users that this gives them.
 */
export default [
  get("alertSubscriptions/{moduleId}", ({ user, moduleId }) => read(user, moduleId)),
  task(
    code,
    name,
    put("alertSubscriptions/{moduleId}", takes, ({ user, moduleId, body }) => save(user, moduleId, body.subscriptions)),
    // All users send their requests to the same address. To tell these apart, each counts as sent to the user's own address.
    { single: ({ user, moduleId }) => `v1/users/${user.userName}/alertSubscriptions/${moduleId}` },
  ),
  by(
    ["ADMIN", "CORPADMIN"],
    [
      get("users/{userId}/alertSubscriptions/{moduleId}", ({ user, userId, moduleId }) =>
        read(findOrRefuse(usersFor(user), userId, "userName"), moduleId),
      ),
      task(
        code,
        name,
        put("users/{userId}/alertSubscriptions/{moduleId}", takes, ({ user, userId, moduleId, body }) =>
          save(findOrRefuse(usersFor(user), userId, "userName"), moduleId, body.subscriptions),
        ),
      ),
    ],
  ),
  by(
    ["ADMIN"],
    task(
      "AL_M_TPL",
      "Alert Maintenance",
      collection("alerts", {
        records: alerts,
        many: "alerts",
        one: "alert",
        takes: {
          id: "text",
          name: "text",
          description: "text",
          alertType: oneOf("S", "M"),
          wordings: listOf({
            recipientCategory: oneOf("PARTY", "BANKER", "CORPORATE", "EXTERNAL"),
            recipient: oneOf("CUSTOMER", "INITIATOR", "APPROVER", "PREVIOUS_APPROVER", "NEXT_APPROVER", "USER"),
            destinationType: channel,
            locale: "text",
            "subject?": "text",
            message: "text",
          }),
          "dataAttributes?": listOf({ name: "text", "attributeMask?": "text" }),
        },
        filters: ["id~", "name~", "alertType"],
      }),
    ),
  ),
];
