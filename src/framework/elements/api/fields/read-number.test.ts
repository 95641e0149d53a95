/*
 * Checks how typed text becomes a number and how its decimals are judged. Two tables drive
 * `readNumber`, one of entries with the expected result and one of entries that must give null;
 * both run with a decimal point and with a decimal comma, and with INR as the unit. A last test
 * covers `decimalsFault`, which treats typed text and computed numbers differently.
 */
import { expect, test } from "vitest";
import { decimalsFault, readNumber } from "./read-number";

/** Entries and the numbers that they stand for. If there are two, the second one is for languages with a decimal comma. */
const meant: Record<string, string | [string, string]> = {
  "1250000": "1250000",
  "12,50,000": "1250000",
  "1,250,000": "1250000",
  "1.250.000": "1250000",
  "1 250 000": "1250000",
  "1\u202f250\u202f000": "1250000",
  "1,250": ["1250", "1.250"],
  "1.250": "1.250",
  "12,50": "12.50",
  "1500,50": "1500.50",
  "100,00": "100.00",
  "12.50": "12.50",
  "0,125": "0.125",
  ",5": "0.5",
  "500.": "500",
  "0500.50": "0500.50",
  "1,234.50": "1234.50",
  "1.234,50": "1234.50",
  "1 234,50": "1234.50",
  "1,234,50": "1234.50",
  "1'234.50": "1234.50",
  "1,234.567": "1234.567",
  "12,34,567.50": "1234567.50",
  "500،50": "500.50",
  "-500": "-500",
  "−500": "-500",
  "-₹ 5,00,000.00": "-500000.00",
  " Rs. 500 ": "500",
  "Rs.500/-": "500",
  "रु. 500": "500",
  "د.ك. 500": "500",
  "₹ 500": "500",
  "500 €": "500",
  "500 rs": "500",
  "Rs. 1,500.00 only": "1500.00",
  "1500 Rupees": "1500",
  "Total: 500": "500",
  "500 INR": "500",
  "inr 500": "500",
  "61234567890123.45": "61234567890123.45",
};

test.each(Object.entries(meant))("%s is read as %s", (text, numbers) => {
  // A single string becomes a list of one, so `byComma` is undefined and the same result is
  // expected for both separators. Only "1,250" has a pair: its one comma ends a group if the point
  // is ".", but starts decimals if it's ",".
  const [byPoint, byComma] = [numbers].flat();
  expect([readNumber(text, ".", "INR"), readNumber(text, ",", "INR")]).toEqual([byPoint, byComma ?? byPoint]);
});

test.each([
  ...["", "-", ".", "1,50,00", "1,5,000", "1,50 000", "1500 1600", "5 - 10", "1500.50.25", "1500..50"],
  ...["5k", "5 lakh", "5 LAC", "2 Cr.", "1.25 Cr", "1e5", "(500)", "500-", "500,-", "minus 500", "500 USD", "USD 500", "7 %"],
  "99999999999999.99", // JavaScript would round it to .98
])("%s is refused, as it isn't a number or could stand for another one", (text) => {
  // For example, the last group of "1,50,00" lacks a third digit, so its comma is taken as the
  // decimal separator. That leaves "1,50", which isn't a whole number either.
  expect([readNumber(text, ".", "INR"), readNumber(text, ",", "INR")]).toEqual([null, null]);
});

test("typed zeros count as decimals, and rounding errors of sums don't", () => {
  expect([0.1 + 0.2, "1.50", 1.5].map((number) => decimalsFault(number, 2))).toEqual([false, false, false]);
  expect([1.255, "1.500"].map((number) => decimalsFault(number, 2))).toEqual(Array(2).fill("Please enter at most 2 decimals."));
  expect(decimalsFault("5.0")).toBe("Please enter a whole number. Decimals are not allowed.");
});
