/*
 * Pins down two rules of shapes: what `keepable` leaves of a request that is to be stored, and
 * which kinds `shaped` accepts as an empty string.
 */
import { expect, test } from "vitest";
import { keepable, listOf, shaped } from "./shape";

test("what is stored of a request has no secrets at any depth, and only the names of files", () => {
  const shape = {
    "cardNo?": "text",
    "pin?": "secret",
    holders: listOf({ name: "text", "cvv?": "secret" }),
    papers: listOf("file"),
  } as const;
  const papers = [new File(["x"], "passport.pdf")];
  // `remarks` isn't in the shape, so it is read as `any`, yet the file inside it must still shrink
  // to its name.
  const sent = { cardNo: "4000", pin: "9999", holders: [{ name: "Asha", cvv: "123" }], papers, remarks: { scan: papers[0] } };
  expect(keepable(shape, sent)).toEqual({
    cardNo: "4000",
    holders: [{ name: "Asha" }],
    papers: ["passport.pdf"],
    remarks: { scan: "passport.pdf" },
  });
});

test("an empty string is accepted as a text, but not as a date, number or account", () => {
  const shape = { "until?": "date", "count?": "number", "accountId?": "id", "remarks?": "text" } as const;
  // Null and an empty text both count as empty, so neither field appears in the result.
  expect(shaped(shape, { until: null, remarks: "" })).toEqual({});
  expect(() => shaped(shape, { until: "", count: "", accountId: "" })).toThrow(
    /until must be null or an ISO date; count must be null or a number; accountId must be null or an identifier/,
  );
});
