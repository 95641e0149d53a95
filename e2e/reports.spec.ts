/*
 * Schedules a daily CSV report for a single biller as a member of staff, waits until it has been
 * processed, and reads the downloaded file to see that no other biller is in it.
 */
import { readFile } from "node:fs/promises";
import { expect, test } from "./journey";
import { find, pick, press, start } from "./signed-in";

test("a scheduled report arrives, and contains only the chosen biller", async ({ page, code }) => {
  await start(page, "adminapprover", code);
  await find(page, "Report Generation");
  await pick(page, "Report Name", "Bill Payment Report");
  await page.getByLabel("Biller Name").fill("hilltop");
  await page.getByRole("radio", { name: "CSV" }).check();
  await pick(page, "Report Frequency", "Daily");
  // Gives a day as YYYY-MM-DD, counted from today in UTC; 86,400,000 ms are one day. With day(0)
  // and day(2), the schedule runs from today to the day after tomorrow.
  const day = (offset: number) => new Date(Date.now() + offset * 86_400_000).toISOString().slice(0, 10);
  await page.getByRole("textbox", { name: "Start Generating" }).fill(day(0));
  await page.getByRole("textbox", { name: "Stop Generating" }).fill(day(2));
  await press(page, "Review");
  await press(page, "Confirm");
  await press(page, "My Reports");
  const arrived = page.getByRole("row", { name: /Bill Payment Report.*Processed/ });
  // Listens before the click. The click itself waits until the row says "Processed", as the
  // locator matches no other state.
  const saved = page.waitForEvent("download");
  await arrived.getByRole("button", { name: "Download" }).click();
  const lines = (await readFile(await (await saved).path(), "utf8")).trim().split("\r\n");
  // every() is true for an empty list, so a file without rows would pass the next check. The first
  // line holds the column names and is left out there.
  expect(lines.length).toBeGreaterThan(10);
  expect(lines.slice(1).every((line) => line.includes("Hilltop Electricity"))).toBe(true);
});
