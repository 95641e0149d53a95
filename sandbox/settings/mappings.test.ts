import { expect, test } from "vitest";
import { users } from "../data/users";
import { inForce } from "./data/mappings";

const mapping = (mappedType: "USER" | "PARTY" | "SEGMENT" | "ROLE" | "BANK", mappedValue: string, name: string = mappedType) => ({
  mappedType,
  mappedValue,
  name,
});
const retail = users.find(({ userName }) => userName === "retail")!;
const everybody = mapping("BANK", "QUMA_BU");

test.each([
  ["nothing for others", [mapping("USER", "maker"), mapping("ROLE", "corporateuser")], undefined],
  ["the whole bank's", [everybody], "BANK"],
  ["that of the type of user", [mapping("ROLE", "retailuser"), everybody], "ROLE"],
  ["that of the segment", [mapping("ROLE", "retailuser"), mapping("SEGMENT", "MASS")], "SEGMENT"],
  ["the own one", [mapping("USER", "retail"), mapping("PARTY", retail.party.id.value), mapping("SEGMENT", "MASS")], "USER"],
  ["the newest of two", [mapping("SEGMENT", "MASS", "old"), mapping("SEGMENT", "MASS", "new")], "new"],
])("of all mappings counts %s", (_, mappings, name) => expect(inForce(mappings, retail)?.name).toBe(name));
