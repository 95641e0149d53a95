/*
 * Checks the list helpers for sorting, grouping and looking up codes, and the removal of temporary
 * members. The cases use small literal records and pin down the less obvious rules, such as where
 * empty values go and whether the given data is changed.
 */
import { expect, test } from "vitest";
import { getDescriptionFromCode, groupBy, sortLib } from "./lists";
import { removeTempAttributes } from "./temp-attributes";

test("records are sorted by what their values mean", () => {
  // Each value is wrapped in a record, because `sort` puts bare undefined elements last without
  // asking the comparison.
  const sorted = (values: unknown[], order?: "asc" | "desc") =>
    sortLib(
      values.map((value) => ({ value })),
      "value",
      order,
    ).map(({ value }) => value);
  // Empty values compare as equal and keep their given order, as sorting is stable. Zero counts as
  // a value, but false doesn't. With its offset, 23:59 on 31 December is 18:29 UTC, before
  // February begins. Numbers and dates precede texts, so the date of 3 milliseconds comes before
  // 5.
  const cases: [values: unknown[], ascending: unknown[]][] = [
    [
      ["beta", "Alpha", undefined, "gamma", ""],
      ["Alpha", "beta", "gamma", undefined, ""],
    ],
    [
      ["2021-03-01", "2020-12-31T23:59:00+05:30", "2021-02"],
      ["2020-12-31T23:59:00+05:30", "2021-02", "2021-03-01"],
    ],
    [
      [10, 9, 0, false, -1],
      [-1, 0, 9, 10, false],
    ],
    [
      ["x", 5, new Date(3)],
      [new Date(3), 5, "x"],
    ],
  ];
  for (const [values, ascending] of cases) expect(sorted(values)).toEqual(ascending);
  // Descending order reverses the place of empty values too, so null comes first.
  expect(sorted(["b", null, "a"], "desc")).toEqual([null, "b", "a"]);
});

test("several properties decide in turn, each in its own order", () => {
  const rows = [
    { name: "B", amount: 1 },
    { name: "a", amount: 1 },
    { name: "b", amount: 2 },
  ];
  // Only the name has an order here; the amount falls back to ascending. `toBe` proves that the
  // same array is returned.
  expect(sortLib(rows, ["name", "amount"], ["desc"])).toBe(rows);
  // "B" and "b" are equal without regard to case, so their amounts 1 and 2 decide.
  expect(rows.map(({ name, amount }) => name + amount)).toEqual(["B1", "b2", "a1"]);
  // An empty object passes the check for a missing list and fails only the one for an array.
  expect(() => sortLib({} as object[], "name" as never)).toThrow("Specify the data source as an array");
  expect(() => sortLib([], undefined as never)).toThrow("Specify the data source and atleast one property to sort it by");
});

test("a list is grouped level by level", () => {
  const accounts = [
    { id: 1, party: { id: "P1" }, currency: "INR" },
    { id: 2, party: { id: "P2" }, currency: "INR" },
    { id: 3, party: { id: "P1" }, currency: "USD" },
  ];
  const label = (account: (typeof accounts)[0], path: string) => (path === "currency" ? account.currency : `Party ${account.party.id}`);
  // Accounts 1 and 3 share a group although 2 stands between them. Groups keep the order in which
  // their values first appear.
  expect(groupBy(accounts, ["party.id", "currency"], label)).toEqual([
    {
      label: "Party P1",
      children: [
        { label: "INR", children: [accounts[0]] },
        { label: "USD", children: [accounts[2]] },
      ],
    },
    { label: "Party P2", children: [{ label: "INR", children: [accounts[1]] }] },
  ]);
});

test("a code's description is looked up", () => {
  const states = [{ code: "KA", description: "Karnataka", id: 7 }];
  expect(getDescriptionFromCode(states, "KA")).toBe("Karnataka");
  // The comparison is strict, so the number 7 is found where "7" wouldn't be.
  expect(getDescriptionFromCode(states, 7, "id", "code")).toBe("KA");
  expect(getDescriptionFromCode(states, "XX")).toBe("");
});

test("what only the screen needs isn't sent", () => {
  const applicant = { name: "Asha", temp_years: "2", address: [{ temp_open: true, city: "Pune" }] };
  expect(removeTempAttributes(applicant)).toEqual({ name: "Asha", address: [{ city: "Pune" }] });
  // The given record must keep its temporary members, since the screen goes on using them.
  expect(applicant.temp_years).toBe("2");
});
