/*
 * Types numbers into a `MobileInput` and checks what `bankNumber` makes of them, and that the list
 * of countries begins with the number's own.
 */
import { screen } from "@testing-library/react";
import { observable } from "mobx";
import { expect, test } from "vitest";
import { type } from "@/test/open";
import { show } from "@/test/show";
import { MobileInput } from "./mobile-input";
import { bankNumber } from "./mobile-number";

// In India, 919800000412 loses its 91 on entry, as ten digits follow, and `bankNumber` puts it
// back. 9180000041 keeps its 91, as only eight follow.
test.each([
  ["IN", "+91 98000 00412", "919800000412"],
  ["IN", "919800000412", "919800000412"],
  ["IN", "9180000041", "919180000041"],
  ["AE", "00971 50 1234567", "00971501234567"],
  ["AE", "501234567", "00971501234567"],
  ["SG", "+6591234567", "006591234567"],
  ["SG", "65123456", "006565123456"],
])("in %s, a number that is written as %s gets its dialling code only once", async (country, written, kept) => {
  const mobile = observable({ country, number: "" });
  show(<MobileInput label="Mobile Number" country="Country" mobile={mobile} />);
  await type("Mobile Number", written);
  expect(bankNumber(mobile)).toBe(kept);
  // The number's country is the first option
  expect(screen.getByRole("combobox", { name: "Country" }).querySelector("option")).toHaveValue(country);
});
