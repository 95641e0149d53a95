/*
 * Checks what a dependent field reports while an earlier look-up is pending; the test answers that
 * look-up by hand.
 */
import { observable } from "mobx";
import { expect, test, vi } from "vitest";
import type { Option } from "../display/options";
import { dependentOptions } from "./dependent-options";

test("if a form is filled in while its first options are loading, those of the next field count as loading, too", async () => {
  const place = observable({ country: "", state: "" });
  let answer!: (countries: Option[]) => void;
  const countries = new Promise<Option[]>((resolve) => {
    answer = resolve;
  });
  const choices = dependentOptions(place, { country: () => countries, state: async () => [{ value: "MH", label: "Maharashtra" }] });
  // Written straight to the record, the values bypass the fields' change handler, which would
  // clear the state. Once the countries arrive, reading goes on to the states.
  Object.assign(place, { country: "IN", state: "MH" });
  expect(choices.field("state").options).toMatchObject({ value: undefined, busy: true });
  answer([{ value: "IN", label: "India" }]);
  await vi.waitFor(() => expect(choices.field("state").options).toMatchObject({ value: [{ value: "MH" }], busy: false }));
});
