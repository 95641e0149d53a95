/*
 * Lets administrators read and change two things: the priority of each payment network, and the
 * rules that decide which networks are suggested. Priorities live in the shared
 * `networkPreferences` array and rule values in the shared `configuration` record. Both are
 * changed in place, so the reads here return the new state without any further step. Each change
 * runs inside a `task` with a code of its own.
 */
import { configuration } from "../data/configuration";
import { properties } from "../server/lookup";
import { findOrRefuse } from "../server/records";
import { refuse, say } from "../server/refusal";
import { by, get, post, put, task } from "../server/resource";
import { listOf, oneOf } from "../server/shape";
import { networkPreferences, networks } from "./data/networks";

/**
 * Both a key of `configuration` and a part of the addresses below, so changing it moves the stored
 * values and the routes together.
 */
const category = "NetworkType";

/**
 * Also serves as the list of rules that may be changed: an id without an entry here is refused
 * with 404.
 */
const comments: Record<string, string> = {
  DAILY_MONTHLY_LIMIT: "Networks whose daily or monthly limit is used up aren't suggested.",
  PAYEE_BANK_NETWORK_SUPPORT: "Networks that the beneficiary's bank doesn't take part in aren't suggested.",
  NETWORK_SPECIFIC_LIMIT: "Networks that don't take the amount aren't suggested.",
  WORKING_WINDOW: "Networks that are closed at the time of the payment aren't suggested.",
};

/**
 * Reads the value at the time of the call, so a changed rule shows at once. The comment comes from
 * `comments`, not from the `propertyComments` that a request sends.
 */
const rule = (propertyId: string) => ({
  categoryId: category,
  propertyId,
  propertyValue: configuration[category]![propertyId],
  environmentId: "PROD",
  factoryShippedFlag: "Y",
  propertyComments: comments[propertyId],
  determinantValue: "BRIM",
});

/** Staff maintain how payment networks are suggested: by which rules, and in which order. */
export default [
  properties(category, { DAILY_MONTHLY_LIMIT: "Y", PAYEE_BANK_NETWORK_SUPPORT: "Y", NETWORK_SPECIFIC_LIMIT: "Y", WORKING_WINDOW: "Y" }),
  by(
    ["ADMIN"],
    [
      get("maintenances/payments/networkPreferences", { networkPreferences }),
      task(
        "PC_M_NP",
        "Network Preference Maintenance",
        post(
          "maintenances/payments/networkPreferences",
          { networkPreferences: listOf({ networkType: "text", priority: "number" }) },
          ({ body }) => {
            const priorities = new Set(body.networkPreferences.map(({ priority }) => priority));
            // The set drops duplicates: with three networks, priorities 1, 2, 2 leave two values
            // and are refused. A list with too few entries fails the same check.
            if (priorities.size < networks.length) refuse("PERN_NP_0001", "Same priority cannot be assigned to multiple networks.");
            for (const { networkType, priority } of body.networkPreferences)
              findOrRefuse(networkPreferences, networkType, "networkType").priority = priority;
            // Sorted in place because the read above was given this very array; a sorted copy
            // wouldn't reach it. The lowest number comes first.
            networkPreferences.sort((a, b) => a.priority - b.priority);
          },
        ),
        { single: true },
      ),
      get(`configurations/variable/${category}/properties`, ({ query }) => {
        const wanted = query.get("propertyId");
        // Without `propertyId`, or with an empty one, all rules are returned. An unknown id gives
        // an empty list, not a refusal.
        return {
          configResponseList: Object.keys(configuration[category]!)
            .filter((id) => !wanted || id === wanted)
            .map(rule),
        };
      }),
      task(
        "PC_M_NR",
        "Network Suggestion Configuration",
        put(
          `configurations/variable/${category}/properties`,
          {
            categoryId: "text",
            configRequestList: listOf({
              propertyId: "text",
              propertyValue: "text",
              environmentId: "text",
              factoryShippedFlag: oneOf("Y", "N"),
              propertyComments: "text",
            }),
          },
          ({ body: { configRequestList } }) => {
            const { propertyId, propertyValue } = configRequestList[0]!;
            // The address in `single` names only the first entry, so a request with more would
            // change rules that it doesn't mention.
            if (configRequestList.length > 1) refuse("PERN_NP_0003", "A request can change only one property.");
            if (!comments[propertyId]) refuse("PERN_NP_0002", say`There is no rule ${propertyId}.`, 404);
            configuration[category]![propertyId] = propertyValue;
          },
        ),
        { single: ({ body }) => `v1/configurations/variable/${category}/properties?propertyId=${body.configRequestList[0]?.propertyId}` },
      ),
    ],
  ),
];
