/*
 * Checks which mapping `inForce` picks for a retail user when several could apply, and that
 * switching off a segment ends both its mappings and its limits. The mappings are built by a small
 * helper, while users and segments come from the sandbox's own data.
 */
import { expect, test } from "vitest";
import { segments } from "../data/roles";
import { users } from "../data/users";
import { assignedTo } from "../limits/data/limit-packages";
import { inForce } from "./data/mappings";

/**
 * The name is the type unless it's given, so an expected name tells which kind of mapping won. Two
 * mappings of the same type need names of their own.
 */
const mapping = (mappedType: "USER" | "PARTY" | "SEGMENT" | "ROLE" | "BANK", mappedValue: string, name: string = mappedType) => ({
  mappedType,
  mappedValue,
  name,
});
const retail = users.find(({ userName }) => userName === "retail")!;
const everybody = mapping("BANK", "QUMA_BU");

// Together the cases fix the order: user before segment, segment before role, role before bank.
// Between equals the later one in the list counts as the newest.
test.each([
  ["none if all are for other users", [mapping("USER", "maker"), mapping("ROLE", "corporateuser")], undefined],
  ["that of the whole bank", [everybody], "BANK"],
  ["that of the type of user", [mapping("ROLE", "retailuser"), everybody], "ROLE"],
  ["that of the segment", [mapping("ROLE", "retailuser"), mapping("SEGMENT", "MASS")], "SEGMENT"],
  ["the user's own", [mapping("USER", "retail"), mapping("PARTY", retail.party.id.value), mapping("SEGMENT", "MASS")], "USER"],
  ["the newest of two", [mapping("SEGMENT", "MASS", "old"), mapping("SEGMENT", "MASS", "new")], "new"],
])("the mapping that applies is %s", (_, mappings, name) => expect(inForce(mappings, retail)?.name).toBe(name));

test("a segment's mappings and limits don't apply any more once it's switched off", () => {
  const mass = segments.find(({ code }) => code === "MASS")!;
  const limitPackage = { key: { id: "RETAIL_CAREFUL" } };
  mass.limits.push({ targetUnit: "QUMA_BU", entityLimitPackageMappingDTO: [{ limitPackage }] });
  // A function, because the same two questions are asked before and after the segment is disabled.
  const given = () => [
    inForce([everybody, mapping("SEGMENT", "MASS")], retail)?.name,
    assignedTo(retail).some(({ key }) => key.id === "RETAIL_CAREFUL"),
  ];
  expect(given()).toEqual(["SEGMENT", true]);
  mass.status = "DISABLED";
  // The mapping falls back to that of the bank, so a disabled segment is passed over and doesn't
  // end the search.
  expect(given()).toEqual(["BANK", false]);
});
