import { expect, test } from "vitest";
import { accountType } from "./account-type";

test.each([
  ["104", "NO"],
  ["103", "NR"],
  ["105", "SB"],
  ["140", "SB"],
  ["0105", "SB"],
  ["0100", "NA"],
  ["141", "NA"],
  ["214", "CA"],
  ["2000", "OD"],
  ["1126", "NA"],
])("an account of the product %s is of the type %s", (productId, type) => expect(accountType(productId)).toBe(type));
