/*
 * Checks the members that `entityFields` builds for a user's units, above all their order, which
 * depends on the type of user and on whether the user is new. The units come from `place`, and
 * `idsOf` reduces the resulting entities to their IDs so that the order can be compared at a
 * glance.
 */
import { expect, test } from "vitest";
import { entityFields, type UnitPlace } from "./entity-fields";

/**
 * Derives the party from the unit, so place("A") has the party "A-1". The display value is the
 * same everywhere, which is enough to see whether it's kept or dropped.
 */
const place = (entityId: string, limits: UnitPlace["limits"] = null): UnitPlace => ({
  entityId,
  entityName: `${entityId} name`,
  party: { value: `${entityId}-1`, displayValue: "x1" },
  partyName: "Asha",
  limits,
});
const [home, one, two] = [place("H"), place("A"), place("B")];
const idsOf = (entities: { entityId: string | null }[]) => entities.map(({ entityId }) => entityId);

test("a customer's home unit is sent first, except in the list of IDs, where it's last", () => {
  const fields = entityFields("retailuser", "asha", home, [one, two], true);
  expect(idsOf(fields.accessibleEntities)).toEqual(["H", "A", "B"]);
  expect(fields.accessibleEntity).toEqual(["A", "B", "H"]);
  // Index 1 is the first other unit, since the home unit leads. For a new user, the party goes
  // without its display value.
  expect(fields.userPartyRelationshipDTOs![1]).toEqual({
    determinantValue: "A",
    partyId: { value: "A-1" },
    userId: "asha",
    relationshipType: "I",
  });
  // A changed user's parties keep the display value, and a type other than "retailuser" gets the
  // relationship "O".
  expect(entityFields("corporateuser", "asha", home, [], false)).toMatchObject({
    partyId: { value: "H-1", displayValue: "x1" },
    userPartyRelationshipDTOs: [{ partyId: { value: "H-1", displayValue: "x1" }, relationshipType: "O" }],
  });
});

test("limit packages are sent for each unit, and not at all if there are none to choose from", () => {
  const choice = { accessPoint: "MOBILE", isGroup: true, selectedLimitPackage: "L1" };
  const unset = { accessPoint: "GLOBAL", isGroup: false, selectedLimitPackage: "" };
  expect(entityFields("retailuser", "asha", home, [], true).limitPackages).toBeNull();
  // Unit A has no choices but still gets an entry with an empty list, and the choice without a
  // package is dropped.
  expect(entityFields("retailuser", "asha", place("H", [choice, unset]), [one], true).limitPackages).toEqual([
    { targetUnit: "A", entityLimitPackageMappingDTO: [] },
    {
      targetUnit: "H",
      entityLimitPackageMappingDTO: [{ limitPackage: { accessPointGroupType: "GROUP", accessPointValue: "MOBILE", key: { id: "L1" } } }],
    },
  ]);
});

test("an administrator's units have no party, and are sent in another order if the user is changed", () => {
  const created = entityFields("administrator", "amit", home, [one], true);
  expect([idsOf(created.accessibleEntities), created.accessibleEntity]).toEqual([
    ["A", "H"],
    ["A", "H"],
  ]);
  expect(created).not.toHaveProperty("limitPackages");
  const changed = entityFields("administrator", "amit", home, [one], false);
  // For a changed administrator a blank entity comes first, hence the null, and the home unit
  // leads the list of IDs.
  expect([idsOf(changed.accessibleEntities), changed.accessibleEntity]).toEqual([
    [null, "A", "H"],
    ["H", "A"],
  ]);
});
