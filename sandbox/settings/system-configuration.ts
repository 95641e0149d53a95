/*
 * Lets administrators change how the bank is set up and which property values its business units
 * have. The first unit's values are kept in the shared configuration, and those of other units in
 * `values`, with the configuration as the fallback. Saving a unit's properties also adds it to
 * `configured`, from which the first request works out whether the setup is complete.
 */
import { configuration } from "../data/configuration";
import { entities } from "../data/entities";
import { refuse } from "../server/refusal";
import { by, get, put } from "../server/resource";
import { listOf, oneOf } from "../server/shape";
import { stored } from "../server/state";

/** The settings that are made when the bank is installed. */
const installation = stored(() => ({
  host: "CORE",
  multiEntity: "Y" as "Y" | "N",
  dataSharing: "N" as "Y" | "N",
  entities: entities.map(({ businessUnitCode, businessUnitName }, at) => ({
    entityId: businessUnitCode,
    entityName: businessUnitName,
    timeZone: ["Asia/Kolkata", "Asia/Singapore"][at]!,
  })),
}));

/** The properties that every business unit needs, by module. */
const mandatory: Record<string, [category: string, propertyId: string][]> = {
  Payments: [["NetworkType", "DAILY_MONTHLY_LIMIT"]],
  Accounts: [["ExtSystemsConfig", "CZ_CASA_PRODUCTCODE"]],
};
/** The values of properties for business units that have their own. */
const values = stored(() => new Map<string, string>());
/**
 * A unit's own value comes first, even if it's an empty text, then the configuration, then an
 * empty text. The key has no category, so property IDs must differ between categories.
 */
const valueAt = (entity: string, categoryId: string, propertyId: string) =>
  values.get(`${entity} ${propertyId}`) ?? configuration[categoryId]?.[propertyId] ?? "";
/** The business units whose properties an administrator has confirmed. */
export const configured = stored(() => new Set(entities.map(({ businessUnitCode }) => businessUnitCode)));

/**
 * For `isComplete`, the first unit has to be confirmed in any case, because its index 0 is falsy.
 * The others are skipped if `multiEntity` is "N": with two units and only the first confirmed, "N"
 * gives true and "Y" gives false.
 */
export default by(
  ["ADMIN"],
  [
    get("systemConfiguration", () => ({
      installation,
      isComplete: installation.entities.every(({ entityId }, at) => (at && installation.multiEntity === "N") || configured.has(entityId)),
      hosts: [
        { code: "CORE", description: "Core Banking" },
        { code: "THIRD", description: "Third Party Host" },
      ],
    })),
    put(
      "systemConfiguration",
      {
        host: "text",
        multiEntity: oneOf("Y", "N"),
        dataSharing: oneOf("Y", "N"),
        entities: listOf({ entityId: "text", entityName: "text", timeZone: "text" }),
      },
      ({ body }) => {
        // `every` is true for an empty list, so without this a bank with no entities would count
        // as complete.
        if (!body.entities.length) refuse("PERN_SYS_0002", "The bank must have at least one entity.");
        // The entities are replaced as a whole, not merged. `configured` stays as it is, so a unit
        // with a new ID makes the setup incomplete until its properties are saved.
        Object.assign(installation, body);
      },
    ),
    get("systemConfiguration/{entity}/properties", ({ entity }) => ({
      properties: Object.entries(mandatory).flatMap(([module, list]) =>
        list.map(([categoryId, propertyId]) => ({
          module,
          categoryId,
          propertyId,
          propertyValue: valueAt(entity, categoryId, propertyId),
        })),
      ),
    })),
    put(
      "systemConfiguration/{entity}/properties",
      { properties: listOf({ categoryId: "text", propertyId: "text", propertyValue: "text" }) },
      ({ entity, body }) => {
        // The order in the saved installation decides which unit is the first, not its code.
        const [first, ...others] = installation.entities.map(({ entityId }) => entityId);
        for (const { categoryId, propertyId, propertyValue } of body.properties) {
          // This is false for the other units and undefined for a category that the configuration
          // lacks. In both cases the value is stored for the unit alone.
          const category = entity === first && configuration[categoryId];
          if (category) {
            // Customers work in the first unit, so its values change the configuration itself. The other units keep the previous values.
            for (const other of others) values.set(`${other} ${propertyId}`, valueAt(other, categoryId, propertyId));
            // This must follow the loop above, because `valueAt` falls back to the configuration.
            // If the value goes from 5 to 8, a unit without its own value gets 5 stored first; the
            // other way round it would get 8.
            category[propertyId] = propertyValue;
          } else values.set(`${entity} ${propertyId}`, propertyValue);
        }
        // Saving is the confirmation, even if no value differs from before.
        configured.add(entity);
      },
    ),
  ],
);
